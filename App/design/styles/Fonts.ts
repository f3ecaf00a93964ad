/**
 * Collects font sizes, weights and ready text styles around one font family.
 */
const type = { base: 'PingFang HK' };

const size = { h1: 23, h2: 20, input: 18, regular: 18, medium: 15, small: 10, tiny: 8.5 };

const normal = { fontFamily: type.base, fontSize: size.regular, lineHeight: 25 };

/**
 * `headerText` spreads `normal` and changes just the size, so it keeps the line height of 25 with
 * text of 16.
 */
const style = {
  h1: { fontFamily: type.base, fontSize: size.h1, lineHeight: 36, letterSpacing: 1 },
  normal,
  suppText: { fontFamily: type.base, fontSize: size.small, lineHeight: 11 },
  headerText: { ...normal, fontSize: 16 },
};

const fontWeight = {
  Thin: '100',
  UltraLight: '200',
  Light: '300',
  Regular: '400',
  Medium: '500',
  Semibold: '600',
  Bold: '700',
  Heavy: '800',
  Black: '900',
} as const;

export const Fonts = { type, size, style, fontWeight };
