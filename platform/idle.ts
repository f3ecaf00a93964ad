/** However busy the app is, the work starts after this time. */
const LIMIT_MS = 500;

/** Runs something once animations and touches have left the script time. Gives the function that calls it off. */
export function runWhenIdle(work: () => void): () => void {
  const handle = requestIdleCallback(work, { timeout: LIMIT_MS });
  return () => cancelIdleCallback(handle);
}
