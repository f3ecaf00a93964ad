/*
 * Defines the design that components read from context: fixed tokens together with the window size
 * and the theme.
 */
import { createContext } from 'react';
import { Dimensions } from 'react-native';
import { lightColor, type Palette } from './palette';
import { cornerRadius, shadow, sizing, spacing, stroke, typography } from './tokens';

export const tokens = { cornerRadius, shadow, sizing, spacing, stroke, typography };

export type AppDesign = typeof tokens & {
  screenSize: { height: number; width: number };
  theme: { colorScheme?: 'light' | 'dark'; colors: Palette };
};

/** The system has a dark mode that the reader can follow. */
export { hasSystemDarkMode as isNativeSystemDarkMode } from '../../../platform/colorScheme';

/**
 * Read once, when the module loads; these numbers don't follow a rotation.
 */
const { height, width } = Dimensions.get('window');

/**
 * This default holds only where no provider lies above, and is always light.
 */
export const AppDesignContext = createContext<AppDesign>({
  ...tokens,
  screenSize: { height, width },
  theme: { colorScheme: 'light', colors: lightColor },
});
