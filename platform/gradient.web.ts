/*
 * Hands the gradient to the browser as its CSS background image.
 */
import type { ViewStyle } from 'react-native';

export const gradientBackground = (gradient: string) => ({ backgroundImage: gradient }) as ViewStyle;
