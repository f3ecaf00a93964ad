import type { orientation as AndroidOrientation, ScreenOrientationName } from './orientation';

export type { ScreenOrientationName };

/** A phone held sideways; a desktop window is as good as upright, whatever its shape. */
const landscape = window.matchMedia('(orientation: landscape) and (pointer: coarse)');

/**
 * The app's screen turns with the phone only while it is unlocked, for a video in full screen. A browser can't
 * keep the page from turning: outside of that, a wide page counts as an upright one with little height.
 */
let isLocked = true;
const listeners = new Set<(name: ScreenOrientationName) => void>();

const read = (): ScreenOrientationName => (!isLocked && landscape.matches ? 'LANDSCAPE' : 'PORTRAIT');

function report(): void {
  for (const listener of listeners) listener(read());
}
landscape.addEventListener('change', report);

function setLocked(isNowLocked: boolean): void {
  if (isLocked === isNowLocked) return;
  isLocked = isNowLocked;
  if (landscape.matches) report();
}

export const orientation: typeof AndroidOrientation = {
  lockToPortrait: () => setLocked(true),
  unlock: () => setLocked(false),
  get: async () => read(),
  addListener(listener) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
