import { onLoginEnd } from '../sameMember';

const FIRST_PAUSE_MS = 30_000;
/** Not long, since a reader who tries again when all is well should soon be served. */
const LONGEST_PAUSE_MS = 2 * 60_000;
/** For what every phone asks for by itself, while whoever wants it doesn't wait for the pause to end. */
export const LONGEST_PAUSE_UNASKED_MS = 5 * 60_000;

/** The comment service's access for the app itself, with a member or without. */
export const COMMENT_ACCESS = 'commentAccess';

/** By the service, or by the operation, for which a token is asked for. */
const pauses = new Map<unknown, { begunAt: number; lengthMs: number }>();

/** Not so where none was to be had, or a new one was refused, a moment ago. */
export function mayAskForToken(service: unknown): boolean {
  const pause = pauses.get(service);
  if (!pause) return true;
  const passedMs = Date.now() - pause.begunAt;
  // A clock that was set back would make the pause longer.
  return passedMs < 0 || passedMs >= pause.lengthMs;
}

/** For what the reader asks for: the service may have recovered. */
export const endPause = (service: unknown): boolean => pauses.delete(service);

/** Told how the asking for a token has ended: each failure doubles the pause after it. */
export function noteNewToken(service: unknown, hasFailed: boolean, longestMs = LONGEST_PAUSE_MS): void {
  if (!hasFailed) {
    endPause(service);
    return;
  }
  // What fails during a pause was sent before it began.
  if (!mayAskForToken(service)) return;
  const lengthMs = Math.min((pauses.get(service)?.lengthMs ?? FIRST_PAUSE_MS / 2) * 2, longestMs);
  pauses.set(service, { begunAt: Date.now(), lengthMs });
}

/** For a refusal, which time alone won't change: the reader's own wish or return brings about another try. */
export const endAskingForToken = (service: unknown): unknown =>
  pauses.set(service, { begunAt: Date.now(), lengthMs: Number.POSITIVE_INFINITY });

/** For the reader's return to the app: a refusal may have been taken back, while other pauses go on. */
export function endRefusal(service: unknown): void {
  if (pauses.get(service)?.lengthMs === Number.POSITIVE_INFINITY) endPause(service);
}

/** The next member's tokens may be taken. */
export const forgetRefusedTokens = (): void => pauses.clear();
onLoginEnd(forgetRefusedTokens);
