/**
 * Takes touches away from the scrolling list under them while `isHeld` gives true. A browser asks when a touch
 * begins who may stop it from scrolling, so this has to listen before anything is held.
 */
export function watchHeldTouches(isHeld: () => boolean) {
  const listeners = new AbortController();
  const keep = (event: Event) => {
    if (isHeld() && event.cancelable) event.preventDefault();
  };
  for (const type of ['touchmove', 'contextmenu', 'selectstart']) {
    document.addEventListener(type, keep, { passive: false, signal: listeners.signal });
  }
  return () => listeners.abort();
}
