/** How long an animation of that length runs here: Android applies the reader's motion settings by itself. */
export const motionMs = (durationMs: number): number => durationMs;
