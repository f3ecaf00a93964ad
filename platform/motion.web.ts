const reducedMotion = window.matchMedia('(prefers-reduced-motion: reduce)');

/** How long an animation of that length runs here: no time at all for readers who asked for reduced motion. */
export const motionMs = (durationMs: number): number => (reducedMotion.matches ? 0 : durationMs);
