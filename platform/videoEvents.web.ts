import type { TextTrack, VideoEvent, VideoTrack } from './videoEvents';

export type { TextTrack, VideoEvent, VideoTrack };

const listeners = new Set<(event: VideoEvent) => void>();

/** Gives the function that ends the subscription. */
export function addVideoEventListener(listener: (event: VideoEvent) => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** The browser's player reports through this, as the native module does on a phone. */
export function emitVideoEvent(event: VideoEvent): void {
  for (const listener of listeners) {
    listener(event);
  }
}
