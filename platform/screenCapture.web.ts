import { listenToHost } from './browser/hostEvents';
import type { ScreenCaptureEvent } from './screenCapture';

export type { ScreenCaptureEvent };

let stop: (() => void) | undefined;

/** A browser tells no page about screenshots: the host page reports them in its place. */
export const ScreenCaptureUtil = {
  startListener(callback: (event: ScreenCaptureEvent) => void): void {
    stop?.();
    stop = listenToHost('screen-capture', callback);
  },
  stopListener(): void {
    stop?.();
    stop = undefined;
  },
  clearCache: (callback: (outcome: unknown) => void): void => callback(undefined),
  screenCapture: (callback: (outcome: unknown) => void): void =>
    callback(new Error('A page cannot take a picture of the screen')),
};
