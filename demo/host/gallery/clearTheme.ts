import { DefaultTheme } from '@react-navigation/native';

/** Lets the card under a small navigator shine through. */
export const clearTheme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, background: 'transparent' },
};
