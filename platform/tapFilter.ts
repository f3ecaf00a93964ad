import type { ViewProps } from 'react-native';

export interface Tap {
  x: number;
  y: number;
  /** By the clock of the touch screen. */
  timeInMs: number;
}

/** Props of the app's outermost view; what `isIgnored` gives true for presses nothing inside. Scrolling stays. */
export function useTapFilter(isIgnored: (tap: Tap) => boolean): ViewProps {
  return {
    onStartShouldSetResponderCapture: ({ nativeEvent: { pageX, pageY, timestamp } }) =>
      isIgnored({ x: pageX, y: pageY, timeInMs: timestamp }),
  };
}
