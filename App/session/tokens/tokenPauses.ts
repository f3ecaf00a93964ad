const FIRST_PAUSE_MS = 30_000;
const LONGEST_PAUSE_MS = 10 * 60_000;

/** The comment service's access for the app itself, with a member or without. */
export const COMMENT_ACCESS = 'commentAccess';

/** By the service, or by the operation, for which a token is asked for. */
const pauses = new Map<unknown, { endsAt: number; lengthMs: number }>();

/** Not so where none was to be had, or a new one was refused, a moment ago. */
export const mayAskForToken = (service: unknown): boolean => Date.now() >= (pauses.get(service)?.endsAt ?? 0);

/** Told how the asking for a token has ended: each failure doubles the pause after it. */
export function noteNewToken(service: unknown, hasFailed: boolean): void {
  if (!hasFailed) {
    pauses.delete(service);
    return;
  }
  // What fails during a pause was sent before it began.
  if (!mayAskForToken(service)) return;
  const lengthMs = Math.min((pauses.get(service)?.lengthMs ?? FIRST_PAUSE_MS / 2) * 2, LONGEST_PAUSE_MS);
  pauses.set(service, { endsAt: Date.now() + lengthMs, lengthMs });
}

/** For an answer that won't change: only the reader's own wish brings about another try. */
export const endAskingForToken = (service: unknown): unknown =>
  pauses.set(service, { endsAt: Number.POSITIVE_INFINITY, lengthMs: LONGEST_PAUSE_MS });

/** The next member's tokens may be taken. */
export const forgetRefusedTokens = (): void => pauses.clear();
