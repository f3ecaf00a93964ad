/** Doubled before the first retry, and before each one after it. */
const BASE_MS = 300;
/** The same while a reader who has pressed something waits, and after a refusal, which no pause mends. */
const SHORT_BASE_MS = 50;

/** Random, so that a service that comes back isn't asked by every phone at the same moment. */
export const pickRetryPauseMs = (retry: number, isShort: boolean): number =>
  (0.4 + Math.random()) * (isShort ? SHORT_BASE_MS : BASE_MS) * 2 ** retry;
