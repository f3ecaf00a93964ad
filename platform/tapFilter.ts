import type { GestureResponderEvent } from 'react-native';

/** Where a tap lands, in the window. */
export type TapPlace = Pick<GestureResponderEvent['nativeEvent'], 'pageX' | 'pageY'>;

/** Gives the properties of a view that keeps taps from what is in it while `isRefused` gives true. */
export function useTapFilter(isRefused: (place: TapPlace) => boolean) {
  return {
    onStartShouldSetResponderCapture: ({ nativeEvent }: GestureResponderEvent) => isRefused(nativeEvent),
  };
}
