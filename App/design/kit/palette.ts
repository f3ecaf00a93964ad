/**
 * Holds the light and the dark colours under the same groups and roles, so a component names a
 * role once and gets a fitting colour in either scheme. The light set defines the shape, and the
 * dark one is typed against it.
 */
export const lightColor = {
  background: {
    L0: '#F5F6FA',
    L1: '#FFFFFF',
    L2: '#FFFFFF',
    L3: '#F2F2F2',
    L4: '#F2F2F2',
    L5: '#CCDFFF',
    L6: '#EBF2FF',
  },
  button: {
    D1: '#CE2B37',
    P1: '#0033E8',
    P2: '#6685F1',
    S1: '#F2F2F2',
  },
  static: {
    black: '#000000',
    transparent: 'transparent',
    white: '#FFFFFF',
  },
  stroke: {
    P1: '#00000066',
    S1: '#0000001F',
  },
  typographyAndIcon: {
    F1: '#0033E8',
    P1: '#000000',
    P2: '#000000C7',
    S1: '#00000099',
    S2: '#00000066',
    S3: '#0000001F',
  },
};

type Groups = typeof lightColor;
/**
 * Keeps the keys but widens the values to string; a role missing from `darkColor`, or added only
 * there, fails to compile.
 */
export type Palette = { [G in keyof Groups]: { [R in keyof Groups[G]]: string } };

/**
 * Eight-digit values end in the alpha: '#FFFFFF61' is white at 97/255, about 38%.
 */
export const darkColor: Palette = {
  background: {
    L0: '#121212',
    L1: '#1E1E1E',
    L2: '#242424',
    L3: '#2C2C2C',
    L4: '#3C3C3C',
    L5: '#2C4671',
    L6: '#243654',
  },
  button: {
    D1: '#FF6261',
    P1: '#5294FF',
    P2: '#6685F1',
    S1: '#3C3C3C',
  },
  static: {
    black: '#000000',
    transparent: 'transparent',
    white: '#FFFFFF',
  },
  stroke: {
    P1: '#FFFFFF61',
    S1: '#FFFFFF14',
  },
  typographyAndIcon: {
    F1: '#5294FF',
    P1: '#FFFFFF',
    P2: '#FFFFFFDE',
    S1: '#FFFFFF99',
    S2: '#FFFFFF61',
    S3: '#FFFFFF14',
  },
};
