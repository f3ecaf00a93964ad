import union from 'lodash/union';
import { createLocalChanges } from '../../network/localChanges';
import { onLoginEnd } from '../../session/sameMember';
import type { CommentId, CommentRecord } from '../commentTypes';

/** What readers write, edit, delete and hide. Reactions are followed comment by comment, see below. */
export const writtenChanges = createLocalChanges();

/** Counts what is asked for and what the reader changes: replies may come in any order. */
let clock = 0;
/** When each list was asked for last. */
const listRequests = new Map<string, number>();

/** When each comment of the reader's own was stored in this run. */
const writtenAt = new Map<CommentId, number>();

/** To be told of a new comment before it is shown. */
export function noteWritten(id: CommentId): void {
  clock += 1;
  writtenAt.set(id, clock);
  writtenChanges.note();
}

type Reaction = number | null;
interface ReactionChanges {
  /** What the service holds. */
  held: Reaction;
  underWay: number;
  changedAt: number;
}
const reactionChanges = new Map<string, ReactionChanges>();
onLoginEnd(() => reactionChanges.clear());
const reactionTurns = createLocalChanges();

/** A comment's changes go out one after the other; none of a member who has logged out by then. */
export const sendReactionInTurn = <Reply>(commentId: CommentId, request: () => Promise<Reply>) =>
  reactionTurns.inTurn([String(commentId)], request);

/** To be told before the shown reaction changes. The function given back takes the service's answer. */
export function beginReactionChange(commentId: CommentId, shown: Reaction) {
  clock += 1;
  const begun = clock;
  const id = String(commentId);
  const former = reactionChanges.get(id);
  const changes = former && former.underWay > 0 ? former : { held: shown, underWay: 0, changedAt: begun };
  changes.underWay += 1;
  changes.changedAt = begun;
  reactionChanges.set(id, changes);

  /** Gives what the service holds, once it has answered every change; the reader sees his latest one until then. */
  return (isAccepted: boolean, changed: Reaction): { held: Reaction } | undefined => {
    clock += 1;
    changes.changedAt = clock;
    changes.underWay -= 1;
    if (isAccepted) changes.held = changed;
    return changes.underWay === 0 ? { held: changes.held } : undefined;
  };
}

type Records = Record<string, CommentRecord>;

/** Taken when a list is asked for. */
export function beginListRequest(list: string) {
  clock += 1;
  const begun = clock;
  listRequests.set(list, begun);
  const isReactionNewer = (id: string) => {
    const changes = reactionChanges.get(id);
    return changes !== undefined && (changes.underWay > 0 || changes.changedAt > begun);
  };
  return {
    /** Whether the list hasn't been asked for again meanwhile. */
    isLatest: () => listRequests.get(list) === begun,
    /** With what was written meanwhile in front, as it is shown: its place may be on a later page. */
    keepWritten: (ids: CommentId[], known: CommentId[] = []): CommentId[] =>
      union(
        known.filter((id) => (writtenAt.get(id) ?? 0) > begun),
        ids,
      ),
    /** The records of the reply, with the reactions that are newer than it. */
    keepReactions: (comments: Records, known: Records = {}): Records =>
      Object.fromEntries(
        Object.entries(comments).map(([id, comment]) => {
          const kept = isReactionNewer(id) ? known[id] : undefined;
          return [id, kept ? { ...comment, socialReactions: kept.socialReactions } : comment];
        }),
      ),
  };
}
