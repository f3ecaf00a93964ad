/*
 * Locks and unlocks the screen's turning through react-native-orientation-director and reduces its
 * orientations to two names. The one-time read and the listener share the same mapping, so they
 * can't name one orientation differently.
 */
import RNOrientationDirector, { Orientation } from 'react-native-orientation-director';

export type ScreenOrientationName = 'PORTRAIT' | 'LANDSCAPE';

const LANDSCAPES = [Orientation.landscape, Orientation.landscapeLeft, Orientation.landscapeRight];

/**
 * Whatever isn't in the list counts as portrait, so callers need no third case.
 */
const nameOf = (orientation: Orientation): ScreenOrientationName =>
  LANDSCAPES.includes(orientation) ? 'LANDSCAPE' : 'PORTRAIT';

export const orientation = {
  lockToPortrait: (): void => RNOrientationDirector.lockTo(Orientation.portrait),
  /** Lets the screen turn with the phone. */
  unlock: (): void => RNOrientationDirector.unlock(),
  get: async (): Promise<ScreenOrientationName> =>
    nameOf(await RNOrientationDirector.getInterfaceOrientation()),
  /** Gives the function that stops the listening. */
  addListener(listener: (name: ScreenOrientationName) => void): () => void {
    const subscription = RNOrientationDirector.listenForInterfaceOrientationChanges((event) =>
      listener(nameOf(event.orientation)),
    );
    return () => subscription.remove();
  },
};
