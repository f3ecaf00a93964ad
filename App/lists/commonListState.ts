/*
 * Keeps the state of all article lists in one immutable map, a record for each list key. A request
 * action marks its list as fetching, and a success or failure action later ends that; pages by
 * offset and pages by number are stored in separate ways. Storing an offset page relies on the
 * fetching flag set before it, and replacing a row relies on the indexes given when pages were
 * stored. First pages of two lists are also copied under cache keys, and the persistence
 * transforms save and restore just these.
 */
import { Map as ImmutableMap, Record as ImmutableRecord, isMap, isRecord } from 'immutable';
import type { UnknownAction } from 'redux';
import type { MenuItem } from '../home/homeMenu/menuMapping';
import { toPlain } from '../shell/persistence/immutableText';
import { type CommonListAction, CommonListTypes, type ListError, type ListOffset } from './commonListActions';
import { getListKey } from './listAddressing';
import { type ListInfo, type ListItem, ListItemType, ListType } from './listTypes';

export {
  CommonListActions,
  CommonListTypes,
  type ListError,
  type ListOffset,
} from './commonListActions';

export interface CommonListFields {
  fetching: boolean;
  error: ListError;
  /** Only of lists that are paged by number. */
  currentPage: number;
  /**
   * CACHE marks rows of an earlier run; the next offset page that is stored sets it back to API.
   */
  source: 'API' | 'CACHE';
  nextOffset: ListOffset;
  /**
   * Kept apart from nextOffset, since a list that was never loaded has no next offset either and
   * yet is not at its end.
   */
  isEndOfList: boolean;
  listItemInfos: readonly ListItem[];
  listInfo: ListInfo | null;
  menuItems: readonly MenuItem[] | null;
}

export const CommonListRecord = ImmutableRecord<CommonListFields>(
  {
    fetching: false,
    error: null,
    currentPage: 1,
    source: 'API',
    nextOffset: null,
    isEndOfList: false,
    listItemInfos: [],
    listInfo: null,
    menuItems: null,
  },
  'CommonListRecord',
);
export type CommonListRecord = ReturnType<typeof CommonListRecord>;
export type CommonListState = ImmutableMap<string, CommonListRecord>;

export const commonListInitialState: CommonListState = ImmutableMap();
/**
 * One shared record stands for every absent list, so reading such a list twice gives the same
 * references.
 */
const EMPTY_LIST = CommonListRecord();

export const getListRecord = (state: CommonListState, key: string): CommonListRecord =>
  state.get(key, EMPTY_LIST);

/** One request kind serves all of these; '' is a category without an id. Other lists have a kind each. */
const CATEGORY_REQUEST_KEYS = ['', 'categoryArticles', 'hotArticles', 'issues', 'recommend', 'myContent'];

/**
 * The kind comes from the part before the first hyphen: 'categoryArticles-4' gives
 * 'categoryArticles' and so 'category', while 'tag-7' stays 'tag'.
 */
function requestKindOfKey(key: string): string {
  const [prefix] = key.split('-', 1);
  return CATEGORY_REQUEST_KEYS.includes(prefix) ? 'category' : prefix;
}

/**
 * Only the latest request of a kind keeps running, and the one it cancels reports nothing. The list
 * that waited for it stops fetching here, so that it can ask again.
 */
function markRequested(state: CommonListState, key: string): CommonListState {
  // The requested list keeps its rows and offset while it loads; just the flag and the old error
  // change.
  const kind = requestKindOfKey(key);
  return state
    .map((list, otherKey) =>
      list.fetching && otherKey !== key && requestKindOfKey(otherKey) === kind
        ? list.set('fetching', false)
        : list,
    )
    .set(key, getListRecord(state, key).merge({ fetching: true, error: null }));
}

/** How many article rows stand before an article row. Any other row has the index of the last article above it. */
function numberByArticles(rows: readonly ListItem[], base: number): ListItem[] {
  // Counts the non-article rows so far, the current one included. With base 2, an article, a
  // promotion and an article get 2 + 0 - 0 = 2, 2 + 1 - 1 = 2 and 2 + 2 - 1 = 3. A promotion that
  // opens a list with base 0 gets -1.
  let otherRows = 0;
  return rows.map((row, position) => {
    if (row.type !== ListItemType.ARTICLE) otherRows += 1;
    return { ...row, itemIndex: base + position - otherRows };
  });
}

function hasNewRow(page: readonly ListItem[], stored: readonly ListItem[]): boolean {
  // Type and id together make the key, since rows of different types may carry the same id. An
  // empty page has nothing new.
  const known = new Set(stored.map(({ id, type }) => `${type}-${id}`));
  return page.some(({ id, type }) => !known.has(`${type}-${id}`));
}

const CACHE_KEYS: { [Type in ListType]?: string } = {
  [ListType.RECOMMEND]: ListType.RECOMMEND_CACHE,
  [ListType.HOT_ARTICLE]: ListType.HOTARTICLES_CACHE,
};

type ActionOf<Type extends CommonListAction['type']> = Extract<CommonListAction, { type: Type }>;

function storeOffsetPage(state: CommonListState, action: ActionOf<'CATEGORY_LIST_SUCCESS'>) {
  const { listParams, listItemInfos, nextOffset, offset, listInfo, menuItems, isChannelDetail } = action;
  const listType = listParams.listType ?? ListType.CATEGORY_ARTICLE;
  const key = getListKey({ ...listParams, listType }, isChannelDetail);
  const previous = getListRecord(state, key);
  // 0 is a valid offset of a later page. A plain falsy check would take it for a first page and
  // throw the stored rows away.
  const isFirstPage = offset === null || offset === undefined;
  // The list was emptied while its next page was on the way.
  if (!isFirstPage && !previous.fetching && previous.listItemInfos.length === 0) return state;
  const storedRows = isFirstPage ? [] : previous.listItemInfos;
  // Numbering goes on after the last stored row: index 1 gives base 2. If the list so far holds
  // just an opening promotion with -1, the base is 0, as for the first article.
  const base = storedRows.length > 0 ? (storedRows[storedRows.length - 1].itemIndex ?? -1) + 1 : 0;
  const list = previous
    .merge({
      source: 'API',
      fetching: false,
      nextOffset,
      // A page that leads to itself and brings the same again would be asked for without end.
      isEndOfList:
        nextOffset === null ||
        nextOffset === undefined ||
        (nextOffset === offset && !hasNewRow(listItemInfos, storedRows)),
    })
    .set('listItemInfos', [...storedRows, ...numberByArticles(listItemInfos, base)])
    .set('listInfo', listInfo ?? previous.listInfo)
    .set('menuItems', menuItems ?? previous.menuItems);
  // Later pages leave the cache alone, so rows and next offset in it belong together: a restored
  // list goes on with its second page.
  const cacheKey = isFirstPage ? CACHE_KEYS[listType] : undefined;
  // The same record is stored twice, marked CACHE under the cache key and API under the list's
  // own.
  return (cacheKey ? state.set(cacheKey, list.set('source', 'CACHE')) : state).set(key, list);
}

function storeNumberedPage(state: CommonListState, action: ActionOf<'COMMON_LIST_SUCCESS'>) {
  const { listParams, listItemInfos, currentPage, totalPages } = action;
  const key = getListKey(listParams);
  const previous = getListRecord(state, key);
  // Page 1 replaces the rows, any other page is appended to them.
  const storedRows = currentPage === 1 ? [] : previous.listItemInfos;
  // Here every row counts, whatever its type, so the index equals the position: after 20 stored
  // rows the next one gets 20.
  const rows = listItemInfos.map((row, position) => ({ ...row, itemIndex: storedRows.length + position }));
  return state.set(
    key,
    previous
      .merge({ fetching: false, currentPage, isEndOfList: currentPage === totalPages })
      .set('listItemInfos', [...storedRows, ...rows]),
  );
}

function replaceRow(state: CommonListState, { item, listParams }: ActionOf<'UPDATE_ARTICLE'>) {
  const key = getListKey(listParams);
  const list = getListRecord(state, key);
  // A promotion that opens its list has the index -1.
  const from = Math.max(item.itemIndex ?? 0, 0);
  // A row's index is never greater than its position, so starting there skips no match. An article
  // at position 5 below two promotions has the index 3 and is found on the third look.
  const position = list.listItemInfos.findIndex((row, index) => index >= from && row.id === item.id);
  // Without a match the same state goes back, so nothing is drawn anew. Otherwise with() puts the
  // row into a copy of the array, which identity checks on the rows depend on.
  return position < 0
    ? state
    : state.set(key, list.set('listItemInfos', list.listItemInfos.with(position, item)));
}

export function commonListReducer(
  state: CommonListState = commonListInitialState,
  unknownAction: UnknownAction,
): CommonListState {
  // The cast is unchecked: actions of other reducers arrive here too and leave through the default
  // case.
  const action = unknownAction as CommonListAction;
  switch (action.type) {
    case CommonListTypes.CATEGORY_ARTICLE_LIST_REQUEST: {
      const { listType, categoryId, isChannelDetail } = action;
      return markRequested(state, getListKey({ listType, categoryId }, isChannelDetail));
    }
    case CommonListTypes.MY_CONTENT_ARTICLE_LIST_REQUEST:
      return markRequested(state, getListKey({ listType: ListType.MY_CONTENT }));
    case CommonListTypes.OTT_VIDEO_LIST_REQUEST:
      return markRequested(state, getListKey({ listType: ListType.OTT_VIDEO }));
    case CommonListTypes.BOOKMARK_LIST_REQUEST:
      return markRequested(state, getListKey({ listType: ListType.BOOKMARK_ARTICLE }));
    case CommonListTypes.ISSUE_RELATED_BLOCK_ITEMS_REQUEST: {
      const { listType, issueId, blockId } = action;
      return markRequested(state, getListKey({ listType, issueId, blockId }));
    }
    case CommonListTypes.TAG_LIST_REQUEST:
      return markRequested(
        state,
        getListKey({ listType: ListType.TAG, tagId: action.tagId }, action.isChannelDetail),
      );
    case CommonListTypes.ZONE_ARTICLE_LIST_REQUEST:
      return markRequested(
        state,
        getListKey({ listType: ListType.ZONE, zoneId: action.zoneId }, action.isChannelDetail),
      );
    case CommonListTypes.CATEGORY_LIST_SUCCESS:
      return storeOffsetPage(state, action);
    case CommonListTypes.COMMON_LIST_SUCCESS:
      return storeNumberedPage(state, action);
    case CommonListTypes.COMMON_LIST_FAILURE: {
      const key = getListKey(action.listParams, action.isChannelDetail);
      // Rows and next offset stay, so the reader keeps the list and the failed page can be asked
      // for again.
      return state.set(key, getListRecord(state, key).merge({ fetching: false, error: action.error }));
    }
    case CommonListTypes.CLEAR_LIST:
      // The empty record is also not fetching. storeOffsetPage needs both facts to drop a page
      // that arrives after the clearing.
      return state.set(getListKey(action.listParams, action.isChannelDetail), EMPTY_LIST);
    case CommonListTypes.TAG_INFO_SUCCESS: {
      // Tag information goes to the channel detail list alone. It may come before any rows; the
      // record then holds just this, and a first page without information of its own keeps it.
      const key = getListKey({ listType: ListType.TAG, tagId: action.tagInfo.listId ?? '' }, true);
      return state.set(key, getListRecord(state, key).set('listInfo', action.tagInfo));
    }
    case CommonListTypes.UPDATE_ARTICLE:
      return replaceRow(state, action);
    default:
      return state;
  }
}

/** Of all lists only the cached first pages are saved; the recommended one also opens the next start. */
export function persistInboundTransform(state: CommonListState): CommonListState {
  if (state.isEmpty()) return state;
  const recommended = state.get(ListType.RECOMMEND_CACHE);
  const popular = state.get(ListType.HOTARTICLES_CACHE);
  return commonListInitialState.withMutations((saved) => {
    // 'recommend' is the key under which the running list is looked up, so the next start finds
    // rows there before any request. Its record keeps the source CACHE.
    if (recommended) saved.set('recommend', recommended).set(ListType.RECOMMEND_CACHE, recommended);
    if (popular) saved.set(ListType.HOTARTICLES_CACHE, popular);
  });
}

/** Restored entries arrive as maps, records or plain objects, whichever release saved them. */
export function persistOutboundTransform(stored: unknown): CommonListState {
  // This unwraps the outer level alone; toPlain handles each list below. Text, undefined or null
  // fails the next check and gives an empty state.
  const entries = isMap(stored) || isRecord(stored) ? stored.toSeq().toObject() : stored;
  if (typeof entries !== 'object' || entries === null) return commonListInitialState;
  // The record factory fills in defaults for fields the saved entry lacks and ignores names it
  // doesn't know.
  return ImmutableMap(
    Object.entries(entries).map(([key, list]) => [key, CommonListRecord(toPlain(list) as CommonListFields)]),
  );
}
