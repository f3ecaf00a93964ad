import type { ShownList } from './shownList';

/** What becomes of the rows that aren't there yet. */
export type ListOutlook = 'loading' | 'offline' | 'failed' | 'end';

export function getListOutlook(
  { fetching, error, isEndOfList }: Pick<ShownList, 'fetching' | 'error' | 'isEndOfList'>,
  isInternetReachable: boolean | null,
): ListOutlook {
  if (isEndOfList && !error && !fetching) return 'end';
  // Requests wait for the network by themselves.
  if (isInternetReachable === false) return 'offline';
  return error && !fetching ? 'failed' : 'loading';
}
