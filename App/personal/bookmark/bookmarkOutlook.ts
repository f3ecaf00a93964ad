import type { ListOutlook } from '../../lists/commonListScreen/listOutlook';

/** What becomes of the bookmarks that aren't there yet. */
export function getBookmarkOutlook(
  status: 'loading' | 'failed' | 'loaded',
  isEndOfList: boolean,
  isOffline: boolean,
): ListOutlook {
  if (status === 'loaded' && isEndOfList) return 'end';
  if (isOffline) return 'offline';
  return status === 'failed' ? 'failed' : 'loading';
}
