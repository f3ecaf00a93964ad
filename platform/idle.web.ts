const LIMIT_MS = 500;

/** Runs something once animations and touches have left the script time. Gives the function that calls it off. */
export function runWhenIdle(work: () => void): () => void {
  if (!('requestIdleCallback' in window)) {
    const timer = setTimeout(work, 0);
    return () => clearTimeout(timer);
  }
  const handle = requestIdleCallback(work, { timeout: LIMIT_MS });
  return () => cancelIdleCallback(handle);
}
