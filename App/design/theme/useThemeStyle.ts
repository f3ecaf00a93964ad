/*
 * Hooks that take the theme from the context and ask a style factory for its styles, so a
 * component renders again with new styles when the provided theme changes.
 */
import { useContext } from 'react';
import type { StyleFactory } from './StyleFactory';
import { ThemeContext } from './ThemeContext';
import type { Theme } from './themes';

export function useTheme<Style>(styleFactory: StyleFactory<Style>): { theme: Theme; style: Style } {
  const theme = useContext(ThemeContext);
  return { theme, style: styleFactory.getStyle(theme) };
}

export function useThemeStyle<Style>(styleFactory: StyleFactory<Style>): Style {
  return useTheme(styleFactory).style;
}
