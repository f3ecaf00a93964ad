import type { orientation as AndroidOrientation, ScreenOrientationName } from './orientation';

export type { ScreenOrientationName };

/** A phone held sideways; a desktop window is as good as upright, whatever its shape. */
const landscape = window.matchMedia('(orientation: landscape) and (pointer: coarse)');

const read = (): ScreenOrientationName => (landscape.matches ? 'LANDSCAPE' : 'PORTRAIT');

export const orientation: typeof AndroidOrientation = {
  /** Browsers lock only pages in full screen. */
  lockToPortrait: () => undefined,
  unlock: () => undefined,
  get: async () => read(),
  addListener(listener) {
    const report = () => listener(read());
    landscape.addEventListener('change', report);
    return () => landscape.removeEventListener('change', report);
  },
};
