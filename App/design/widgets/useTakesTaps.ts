import { useEffect, useState } from 'react';

/** The second tap of a double one comes within this time. */
export const DOUBLE_TAP_MS = 400;

/**
 * False at first, and each time that something is shown again: the second tap of a double one was meant for what
 * the first has pressed, not for what has taken its place.
 */
export function useTakesTaps(isShown = true): boolean {
  const [takesTaps, setTakesTaps] = useState(false);
  useEffect(() => {
    if (!isShown) return;
    const timer = setTimeout(() => setTakesTaps(true), DOUBLE_TAP_MS);
    return () => {
      clearTimeout(timer);
      setTakesTaps(false);
    };
  }, [isShown]);
  return takesTaps;
}
