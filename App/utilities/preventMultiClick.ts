/** Runs the handler for the first press and drops those that follow within the restore time. */
export function PreventMultiClickFunc<Args extends unknown[]>(
  handler: (...args: Args) => unknown,
  restoreTimeMs = 800,
): (...args: Args) => void {
  let lastAcceptedMs: number | undefined;
  return (...args) => {
    if (lastAcceptedMs === undefined || Date.now() - lastAcceptedMs > restoreTimeMs) {
      handler(...args);
      lastAcceptedMs = Date.now();
    }
  };
}
