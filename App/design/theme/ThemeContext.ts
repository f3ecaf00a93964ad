/*
 * Carries the current theme down the tree; without a provider above it, a component gets the light
 * theme.
 */
import { createContext } from 'react';
import { type Theme, themes } from './themes';

export const ThemeContext = createContext<Theme>(themes.light);
export const ThemeProvider = ThemeContext.Provider;
export const ThemeConsumer = ThemeContext.Consumer;
