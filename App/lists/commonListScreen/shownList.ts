import type { RootState } from '../../shell/store/rootState';
import {
  cacheDataSelector,
  convertApiToCommonListDataSelector,
  getCacheDataByTypeSelector,
  getListFromState,
} from '../commonListSelectors';
import type { CommonListFields } from '../commonListState';
import { type AdListRow, type ListItem, ListItemType, type ListParams } from '../listTypes';

export type ShownRow = ListItem | AdListRow;

/** What a list shows at the moment. */
export interface ShownList
  extends Pick<
    CommonListFields,
    'fetching' | 'error' | 'currentPage' | 'nextOffset' | 'isEndOfList' | 'source'
  > {
  listItems: readonly ShownRow[];
}

/** The list itself or, while it is empty, the first page of an earlier run: that one can't be paged. */
export function shownListSelector(
  state: RootState,
  listParams: ListParams,
  isChannelDetail: boolean,
): ShownList {
  const list = getListFromState(state, listParams, isChannelDetail);
  const ownRows = convertApiToCommonListDataSelector(state, listParams, isChannelDetail);
  const cachedRows = ownRows.length === 0 ? cacheDataSelector(state, listParams.listType) : undefined;
  const { currentPage, nextOffset, isEndOfList, source } =
    (cachedRows && getCacheDataByTypeSelector(state, listParams.listType)) || list;
  return {
    listItems: cachedRows ?? ownRows,
    // A request is always one for the list itself.
    fetching: list.fetching,
    error: list.error,
    currentPage,
    nextOffset,
    isEndOfList,
    source,
  };
}

const rowId = (row: ShownRow): string | undefined => (row.type === ListItemType.AD ? undefined : row.id);

export const rowKey = (row: ShownRow, index: number) => `${row.type}_${rowId(row) ?? ''}_${index}`;

export const isSameRow = (one: ShownRow, other: ShownRow) =>
  one.type === other.type && rowId(one) === rowId(other);
