/**
 * Plain design constants for distances, shadows, corners, lines and text, independent of the
 * colour scheme. Styles read single steps from the scales or spread whole entries. A shadow
 * carries `elevation` for Android next to the offset, opacity and radius that iOS uses.
 */
export const spacing = { xxs: 4, xs: 8, s: 12, m: 16, l: 24, xl: 32, xxl: 40 };

/** `s` is the deeper of the two: it spreads evenly on all sides. */
export const shadow = {
  m: {
    elevation: 4,
    shadowColor: '#000000',
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.1,
    shadowRadius: 4,
  },
  s: {
    elevation: 8,
    shadowColor: '#000000',
    shadowOffset: { width: 0, height: 0 },
    shadowOpacity: 0.1,
    shadowRadius: 8,
  },
};

export const cornerRadius = { s: 4, m: 8, l: 16 };

/**
 * The same key means a different number in each scale: `m` is 24 here, 16 in `spacing`, 8 in
 * `cornerRadius` and 2 in `stroke`.
 */
export const sizing = { xs: 16, s: 20, m: 24, l: 32, xl: 48 };

export const stroke = { s: 1, m: 2 };

/**
 * `as const` keeps weights such as '700' literal, since the text style type rejects a plain
 * string. A `font` entry is meant to be spread together with a `sizeAndSpacing` entry: heavy with
 * title H2 gives weight 900, size 22 and line height 33.
 */
export const typography = {
  font: {
    regular: { fontFamily: 'PingFangHK-Regular', fontWeight: '400' },
    medium: { fontFamily: 'PingFangHK-Medium', fontWeight: '700' },
    heavy: { fontFamily: 'PingFangHK-Medium', fontWeight: '900' },
  },
  size: { xxs: 10, xs: 12, s: 14, m: 16, l: 18, xl: 20, xxl: 22 },
  lineHeight: { xxs: 12, xs: 16, s: 20, m: 24, l: 28, xl: 32 },
  sizeAndSpacing: {
    title: {
      H1: { fontSize: 24, lineHeight: 36 },
      H2: { fontSize: 22, lineHeight: 33 },
      H3: { fontSize: 20, lineHeight: 30 },
      H4: { fontSize: 18, lineHeight: 27 },
      H5: { fontSize: 16, lineHeight: 24 },
      H6: { fontSize: 14, lineHeight: 21 },
    },
    body: {
      B1: { fontSize: 18, lineHeight: 27 },
      B2: { fontSize: 16, lineHeight: 24 },
      B3: { fontSize: 14, lineHeight: 21 },
      B4: { fontSize: 12, lineHeight: 18 },
      B5: { fontSize: 10, lineHeight: 12 },
    },
    label: {
      L1: { fontSize: 16, lineHeight: 16 },
      L2: { fontSize: 14, lineHeight: 14 },
      L3: { fontSize: 12, lineHeight: 12 },
      L4: { fontSize: 10, lineHeight: 10 },
    },
    article: {
      H1: { fontSize: 22, lineHeight: 33 },
      H2: { fontSize: 20, lineHeight: 30 },
      H3: { fontSize: 19, lineHeight: 29 },
      B1: { fontSize: 18, lineHeight: 32 },
    },
  },
} as const;
