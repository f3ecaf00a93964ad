/*
 * Builds the Redux actions through which a list is asked for, filled, failed, cleared and changed.
 * A request says which list is wanted and from which offset; the success or failure of a page
 * names its list through `listParams`, so the store can tell whose page it is. The creators are
 * pure: they put their arguments into an object next to a `type` from CommonListTypes. The union
 * of actions is derived from the creators, so code that handles an action can narrow on `type`.
 */
import type { MenuItem } from '../home/homeMenu/menuMapping';
import type { ListId, ListInfo, ListItem, ListParams, ListType } from './listTypes';

/** The feed's position of a page, sent back unchanged; null asks for the first page. */
export type ListOffset = string | number | null | undefined;

/** A problem code of the HTTP client, or the HTTP status of a server failure. */
export type ListError = string | number | null;

type Nullable<T> = T | null | undefined;

/**
 * `as const` keeps the values literal types. Without it they would widen to `string`, and the
 * union of actions could no longer be narrowed by `type`.
 */
export const CommonListTypes = {
  CATEGORY_ARTICLE_LIST_REQUEST: 'CATEGORY_ARTICLE_LIST_REQUEST',
  MY_CONTENT_ARTICLE_LIST_REQUEST: 'MY_CONTENT_ARTICLE_LIST_REQUEST',
  OTT_VIDEO_LIST_REQUEST: 'OTT_VIDEO_LIST_REQUEST',
  BOOKMARK_LIST_REQUEST: 'BOOKMARK_LIST_REQUEST',
  ISSUE_RELATED_BLOCK_ITEMS_REQUEST: 'ISSUE_RELATED_BLOCK_ITEMS_REQUEST',
  TAG_INFO_REQUEST: 'TAG_INFO_REQUEST',
  TAG_LIST_REQUEST: 'TAG_LIST_REQUEST',
  ZONE_ARTICLE_LIST_REQUEST: 'ZONE_ARTICLE_LIST_REQUEST',
  CATEGORY_LIST_SUCCESS: 'CATEGORY_LIST_SUCCESS',
  COMMON_LIST_SUCCESS: 'COMMON_LIST_SUCCESS',
  COMMON_LIST_FAILURE: 'COMMON_LIST_FAILURE',
  CLEAR_LIST: 'CLEAR_LIST',
  TAG_INFO_SUCCESS: 'TAG_INFO_SUCCESS',
  UPDATE_ARTICLE: 'UPDATE_ARTICLE',
} as const;

export const CommonListActions = {
  // When `categoryId` is left out, the action still has the key, with the value undefined.
  categoryArticleListRequest: (
    listType: ListType,
    offset: ListOffset,
    categoryId?: Nullable<ListId>,
    isChannelDetail = false,
  ) => ({
    type: CommonListTypes.CATEGORY_ARTICLE_LIST_REQUEST,
    listType,
    offset,
    categoryId,
    isChannelDetail,
  }),
  myContentArticleListRequest: (offset: ListOffset) => ({
    type: CommonListTypes.MY_CONTENT_ARTICLE_LIST_REQUEST,
    offset,
  }),
  ottVideoListRequest: (categoryId: Nullable<ListId>, offset: ListOffset) => ({
    type: CommonListTypes.OTT_VIDEO_LIST_REQUEST,
    categoryId,
    offset,
  }),
  bookmarkListRequest: (offset: ListOffset, limit?: number) => ({
    type: CommonListTypes.BOOKMARK_LIST_REQUEST,
    offset,
    limit,
  }),
  issueRelatedBlockItemsRequest: (
    listType: ListType,
    offset: ListOffset,
    issueId: Nullable<ListId>,
    blockId: Nullable<ListId>,
  ) => ({
    type: CommonListTypes.ISSUE_RELATED_BLOCK_ITEMS_REQUEST,
    listType,
    offset,
    issueId,
    blockId,
  }),
  tagInfoRequest: (tagId: ListId) => ({ type: CommonListTypes.TAG_INFO_REQUEST, tagId }),
  tagListRequest: (offset: ListOffset, tagId: ListId, isChannelDetail = false) => ({
    type: CommonListTypes.TAG_LIST_REQUEST,
    offset,
    tagId,
    isChannelDetail,
  }),
  zoneArticleListRequest: (offset: ListOffset, zoneId: ListId, isChannelDetail = false) => ({
    type: CommonListTypes.ZONE_ARTICLE_LIST_REQUEST,
    offset,
    zoneId,
    isChannelDetail,
  }),
  // `nextOffset` comes before `offset`, and both have the same type, so swapped arguments would
  // compile. `offset` is where this page began, `nextOffset` where the following one begins: a
  // page stored with offset 20 and nextOffset 40 leads to a request for 40.
  categoryListSuccess: (
    listParams: ListParams,
    listItemInfos: readonly ListItem[],
    nextOffset: ListOffset,
    offset: ListOffset,
    listInfo?: ListInfo | null,
    menuItems?: readonly MenuItem[] | null,
    isChannelDetail = false,
  ) => ({
    type: CommonListTypes.CATEGORY_LIST_SUCCESS,
    listParams,
    listItemInfos,
    nextOffset,
    offset,
    listInfo,
    menuItems,
    isChannelDetail,
  }),
  // Describes the position by page numbers instead of offsets, and has no `isChannelDetail`.
  commonListSuccess: (
    listParams: ListParams,
    listItemInfos: readonly ListItem[],
    currentPage: number,
    totalPages: number,
  ) => ({ type: CommonListTypes.COMMON_LIST_SUCCESS, listParams, listItemInfos, currentPage, totalPages }),
  commonListFailure: (listParams: ListParams, error: ListError, isChannelDetail = false) => ({
    type: CommonListTypes.COMMON_LIST_FAILURE,
    listParams,
    error,
    isChannelDetail,
  }),
  clearList: (listParams: ListParams, isChannelDetail = false) => ({
    type: CommonListTypes.CLEAR_LIST,
    listParams,
    isChannelDetail,
  }),
  tagInfoSuccess: (tagInfo: ListInfo, isChannelDetail = false) => ({
    type: CommonListTypes.TAG_INFO_SUCCESS,
    tagInfo,
    isChannelDetail,
  }),
  updateArticle: (item: ListItem, listParams: ListParams) => ({
    type: CommonListTypes.UPDATE_ARTICLE,
    item,
    listParams,
  }),
};

/**
 * Indexing by the object's own keys gives the union of the creators, and ReturnType spreads over
 * it, so a creator added above joins without a change here.
 */
export type CommonListAction = ReturnType<(typeof CommonListActions)[keyof typeof CommonListActions]>;
