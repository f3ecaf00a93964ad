import type { CommentReactions, EmoticonMap } from '../commentTypes';

const SHOWN = 3;

/** The pictures of the emoticons that were given most. */
export const getTopEmoticons = (reactions: EmoticonMap, { reactionCounts }: CommentReactions): string[] =>
  reactionCounts
    .filter(({ count }) => count > 0)
    .sort((a, b) => b.count - a.count)
    .slice(0, SHOWN)
    .flatMap(({ id }) => reactions[id]?.imageUrl || []);
