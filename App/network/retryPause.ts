/** Doubled before the first retry, and before each one after it. */
const BASE_MS = 300;
/** The same while a reader who has pressed something waits. */
const AWAITED_BASE_MS = 50;

/** Random, so that a service that comes back isn't asked by every phone at the same moment. */
export const pickRetryPauseMs = (retry: number, isAwaited: boolean): number =>
  (0.4 + Math.random()) * (isAwaited ? AWAITED_BASE_MS : BASE_MS) * 2 ** retry;
