import type { ListOffset } from '../commonListState';
import { dispatchGetItemsAction } from '../listAddressing';
import { ListType } from '../listTypes';
import { trackLoadMoreEvent } from './listEvents';
import type { ListHost } from './listHost';

const OFFSET_PAGED: readonly ListType[] = [
  ListType.RECOMMEND,
  ListType.HOT_ARTICLE,
  ListType.CATEGORY_ARTICLE,
  ListType.ISSUE,
  ListType.ISSUE_MORE,
  ListType.TAG,
  ListType.MY_CONTENT,
  ListType.ZONE,
  ListType.OTT_VIDEO,
];

/** Asks for a page, unless the host holds requests back. */
export function getListItemsFromApi(host: ListHost, page = 1, offset: ListOffset = null) {
  const { props, listType, listParams, isChannelDetail } = host.now();
  if (props.shouldDelayApiLoad) return;
  if (listType === ListType.ISSUE_MORE && listParams.blockId === undefined) return;
  dispatchGetItemsAction(host.dispatch, listType, listParams, page, offset, isChannelDetail);
}

export function requestNextPage(host: ListHost) {
  const { listType, list } = host.now();
  if (list.source !== 'API' || list.listItems.length === 0 || list.fetching || list.isEndOfList) return;
  if (OFFSET_PAGED.includes(listType)) getListItemsFromApi(host, list.currentPage, list.nextOffset);
  else getListItemsFromApi(host, list.currentPage + 1);
  trackLoadMoreEvent(host);
}

/** After a failure: what the reader waits for is the next page, or the first when there is none yet. */
export function retryRequest(host: ListHost) {
  const { list } = host.now();
  if (list.source === 'API' && list.listItems.length > 0) requestNextPage(host);
  else getListItemsFromApi(host);
}
