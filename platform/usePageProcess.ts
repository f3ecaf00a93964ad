import { useCallback, useEffect, useState } from 'react';

/** Before each new attempt. After the last one the reader has to ask. */
const PAUSES_MS = [500, 2000, 8000];
/** A page that stood for so long didn't break its process itself. */
const SOUND_AFTER_MS = 60_000;

/**
 * The system may end the process that draws a web page, for want of memory or since the page broke it. The page's view
 * is of no use then: another one takes its place.
 */
export function usePageProcess() {
  const [{ attempt, isGone }, setProcess] = useState(() => ({
    attempt: 0,
    begunAt: Date.now(),
    isGone: false,
  }));
  const pauseMs = PAUSES_MS[attempt];
  const begin = useCallback(
    (nextAttempt = 0) => setProcess({ attempt: nextAttempt, begunAt: Date.now(), isGone: false }),
    [],
  );
  const end = () =>
    setProcess((last) => ({
      ...last,
      attempt: Date.now() - last.begunAt > SOUND_AFTER_MS ? 0 : last.attempt,
      isGone: true,
    }));

  useEffect(() => {
    if (!isGone || pauseMs === undefined) return undefined;
    const timer = setTimeout(() => begin(attempt + 1), pauseMs);
    return () => clearTimeout(timer);
  }, [attempt, begin, isGone, pauseMs]);

  return { isGone, hasGivenUp: isGone && pauseMs === undefined, begin, end };
}
