/*
 * Offers the sizes, weights and colours that text can have, and merges a choice of them into one
 * flat style. The palette is bound first, and the function that comes back can then be called many
 * times; a colour option reaches the palette through `colorRoles`.
 */
import type { TextStyle } from 'react-native';
import type { ThemeColors } from './themeColors';

export const TextSizeOptions = {
  h1: { fontSize: 22, lineHeight: 32 },
  h3: { fontSize: 18, lineHeight: 24 },
  p1: { fontSize: 16, lineHeight: 24 },
  p2: { fontSize: 14, lineHeight: 24 },
  p3: { fontSize: 12, lineHeight: 16 },
};

export const TextWeightOptions = {
  regular: { fontFamily: 'PingFangHK-Regular', textAlign: 'justify' },
  light: { fontFamily: 'PingFangHK-Light', fontWeight: '300' },
  bold: { fontFamily: 'PingFangHK-Medium', fontWeight: 'bold' },
} as const;

export const TextColorOptions = {
  primary: 'primary',
  secondary: 'secondary',
  secondary2: 'secondary2',
  highlight: 'highlight',
} as const;

type TextColorOption = keyof typeof TextColorOptions;
type TextStyleOptions = { size?: TextStyle; color?: TextColorOption; weight?: TextStyle };
export type TextStyleFunction = (options?: TextStyleOptions) => TextStyle;

const colorRoles = {
  primary: 'primaryText',
  secondary: 'secondaryText',
  secondary2: 'secondaryText2',
  highlight: 'highlight',
} as const;

export function textStyleFactory(colors: ThemeColors): TextStyleFunction {
  // Later spreads win, so a weight's family replaces the Regular default. `{ size: p2, color:
  // 'secondary2' }` gives 14 on 24 in `secondaryText2`; without a size, no fontSize is set at all.
  return ({ size, color = 'primary', weight } = {}) => ({
    fontFamily: 'PingFangHK-Regular',
    color: colors[colorRoles[color] ?? 'primaryText'],
    ...size,
    ...weight,
  });
}
