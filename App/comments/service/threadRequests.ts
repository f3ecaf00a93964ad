import type { CommentId, CommentRecord } from '../commentTypes';

/** Counts what is asked for and what the reader changes: replies may come in any order. */
let clock = 0;
/** When each list was asked for last. */
const listRequests = new Map<string, number>();
/** When the reader's reaction to each comment changed last. */
const reactionChanges = new Map<string, number>();

/** To be told when a reaction changes, and again when the service knows it. */
export function noteReaction(commentId: CommentId): void {
  clock += 1;
  reactionChanges.set(String(commentId), clock);
}

type Records = Record<string, CommentRecord>;

/** Taken when a list is asked for. */
export function beginListRequest(list: string) {
  clock += 1;
  const begun = clock;
  listRequests.set(list, begun);
  return {
    /** Whether the list hasn't been asked for again meanwhile. */
    isLatest: () => listRequests.get(list) === begun,
    /** The records of the reply, with the reactions that are newer than it. */
    keepReactions: (comments: Records, known: Records = {}): Records =>
      Object.fromEntries(
        Object.entries(comments).map(([id, comment]) => {
          const isNewer = (reactionChanges.get(id) ?? 0) > begun && known[id];
          return [id, isNewer ? { ...comment, socialReactions: known[id].socialReactions } : comment];
        }),
      ),
  };
}
