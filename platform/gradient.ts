import type { ViewStyle } from 'react-native';

/** A background that changes its colour, for example "linear-gradient(black, transparent)". */
export const gradientBackground = (gradient: string): ViewStyle => ({
  experimental_backgroundImage: gradient,
});
