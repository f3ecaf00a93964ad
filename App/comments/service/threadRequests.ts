import { CommentDisplayMode } from '../commentTypes';

interface Latest {
  number: number;
  isRunning: boolean;
}

/** The latest request for the list of an item's comments, by the item. */
const latest = new Map<string, Latest>();

/**
 * Taken when a request for a list starts; the function given back tells, once, whether its reply still counts.
 * Replies may come in any order: the list that was asked for last holds. The short list under an article never
 * disturbs the one that is being read.
 */
export function beginThreadRequest(key: string, displayMode: CommentDisplayMode): () => boolean {
  const before = latest.get(key);
  if (displayMode === CommentDisplayMode.PREVIEW) {
    return () => latest.get(key) === before && !before?.isRunning;
  }
  const own = { number: (before?.number ?? 0) + 1, isRunning: true };
  latest.set(key, own);
  return () => {
    own.isRunning = false;
    return latest.get(key) === own;
  };
}
