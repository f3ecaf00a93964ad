/*
 * Builds both themes once, when the module loads, each from a name and a palette. The Theme type
 * is derived from createTheme, so a field added there becomes part of it.
 */
import { createStyle } from './createStyle';
import { textStyleFactory } from './textStyleFactory';
import { darkColors, lightColors, type ThemeColors } from './themeColors';

export type ThemeName = 'light' | 'dark';

function createTheme(name: ThemeName, colors: ThemeColors) {
  const textStyle = textStyleFactory(colors);
  return {
    name,
    colors,
    style: createStyle(textStyle, colors),
    textStyleFactory: textStyle,
    // Falls back to null, not to the other theme's value; 0, false and an empty string are
    // returned as they are.
    getValue: <Value>(values: { [Name in ThemeName]?: Value | null }): Value | null => values[name] ?? null,
  };
}

export type Theme = ReturnType<typeof createTheme>;

export const themes = {
  light: createTheme('light', lightColors),
  dark: createTheme('dark', darkColors),
};
