import { useCallback, useEffect, useRef } from 'react';

const DEFAULT_PERIOD_MS = 3000;

/** Runs `fn` on the first call and drops the calls of the following period. */
export function useThrottle<Args extends unknown[]>(
  fn: (...args: Args) => unknown,
  ms = DEFAULT_PERIOD_MS,
): (...args: Args) => void {
  const timer = useRef<ReturnType<typeof setTimeout> | null>(null);
  useEffect(
    () => () => {
      if (timer.current) clearTimeout(timer.current);
    },
    [],
  );
  return useCallback(
    (...args: Args) => {
      if (timer.current) return;
      timer.current = setTimeout(() => {
        timer.current = null;
      }, ms);
      fn(...args);
    },
    [fn, ms],
  );
}
