/*
 * Turns the description of a list into the things the rest of the app needs to reach it: its
 * parameters, its key in the list state, the action that requests a page, and its placeholder
 * rows. A screen's properties go through getListParams first, and the result feeds both getListKey
 * and dispatchGetItemsAction. Further helpers read the channel out of a card or a feed reply, and
 * getListParamsFromWrappedListInfo turns such a channel back into list parameters. Everything here
 * is stateless; the only effect is the dispatch passed in.
 */
import type { Dispatch } from 'redux';
import { ChannelListType } from '../article/renderObjects/articleRenderObject';
import { CommonListActions, type ListOffset } from './commonListActions';
import {
  type ListId,
  type ListInfo,
  type ListItem,
  ListItemType,
  type ListParams,
  ListType,
  type SkeletonListRow,
} from './listTypes';

/**
 * Only these fields are copied out of a screen's properties, so a new id in ListParams has to be
 * added here or it is lost on the way to the key and the request.
 */
const LIST_PARAM_FIELDS = [
  'listType',
  'categoryId',
  'issueId',
  'blockIndex',
  'blockId',
  'tagId',
  'zoneId',
] as const;

/**
 * Tests for null and undefined alone: 0 and '' are valid ids here, and a plain truth test would
 * drop them.
 */
const isPresent = <T>(value: T | null | undefined): value is T => value !== null && value !== undefined;

type LooseListParams = { [Field in keyof ListParams]: ListParams[Field] | null };

/** Properties of a list screen: the list is named by the host or by the route it stands on. */
type ListParamsSource = LooseListParams & {
  route?: { params?: object };
};

export function getListParams(properties: ListParamsSource): ListParams {
  const routeParams = properties.route?.params as { listParams?: ListParams } | undefined;
  // A listType among the properties decides for the whole set; the two sources are never mixed.
  // With zone as own type and a tag in the route, the tagId of the route is ignored.
  const source: ListParamsSource = properties.listType ? properties : (routeParams?.listParams ?? {});
  // Absent fields are left out instead of being set to undefined, so { listType: 'zone', zoneId:
  // null } becomes { listType: 'zone' }.
  return Object.fromEntries(
    LIST_PARAM_FIELDS.map((field) => [field, source[field]]).filter(([, value]) => isPresent(value)),
  );
}

/**
 * The key of a list in the list state. A channel page keeps a copy of its own, so that the same
 * channel can stand in a home tab at the same time.
 */
export function getListKey(listParams: LooseListParams, isChannelDetail = false): string {
  // An empty key means that the type is unknown or an id it needs is absent. Types without an id
  // in their key share one list, so 'recommend' with categoryId 5 is still 'recommend'.
  const { listType, categoryId, issueId, blockId, blockIndex, tagId, zoneId } = listParams;
  const copy = isChannelDetail ? '-channelDetail' : '';
  switch (listType) {
    case ListType.CATEGORY_ARTICLE:
      return isPresent(categoryId) ? `categoryArticles-${categoryId}${copy}` : '';
    case ListType.HOT_ARTICLE:
      return 'hotArticles';
    case ListType.ISSUE:
      return 'issues';
    case ListType.ISSUE_BLOCK:
      return isPresent(issueId) ? `issueBlocks-${issueId}` : '';
    case ListType.VIDEO:
      return 'videos';
    case ListType.OTT_VIDEO:
      return 'ottVideos';
    case ListType.BOOKMARK_ARTICLE:
      return 'bookmarkArticles';
    case ListType.RECOMMEND:
      return 'recommend';
    case ListType.ISSUE_MORE: {
      // The block id wins over the index. Because ?? passes over only null and undefined, issue 3
      // with blockIndex 0 gives 'issueMore-3-0'.
      const block = blockId ?? blockIndex;
      return isPresent(issueId) && isPresent(block) ? `issueMore-${issueId}-${block}` : '';
    }
    case ListType.TAG:
      return isPresent(tagId) ? `tag-${tagId}${copy}` : '';
    case ListType.MY_CONTENT:
      return 'myContent';
    case ListType.ZONE:
      return isPresent(zoneId) ? `zone-${zoneId}${copy}` : '';
    default:
      return '';
  }
}

/** Asks for a page of a list; `offset` null is the first page. */
export function dispatchGetItemsAction(
  dispatch: Dispatch,
  listType: ListType,
  listParams: ListParams,
  _page: number | null | undefined,
  offset: ListOffset,
  isChannelDetail = false,
) {
  // Absent ids become the value that each action takes for "none": null for category, issue and
  // block, 0 for a tag, '' for a zone.
  const { categoryId = null, issueId = null, blockId = null, tagId = 0, zoneId = '' } = listParams;
  switch (listType) {
    case ListType.CATEGORY_ARTICLE:
    case ListType.HOT_ARTICLE:
    case ListType.ISSUE:
    case ListType.RECOMMEND:
    case ListType.MY_CONTENT:
      return dispatch(
        CommonListActions.categoryArticleListRequest(listType, offset, categoryId, isChannelDetail),
      );
    case ListType.BOOKMARK_ARTICLE:
      return dispatch(CommonListActions.bookmarkListRequest(offset));
    case ListType.OTT_VIDEO:
      return dispatch(CommonListActions.ottVideoListRequest(categoryId, offset));
    case ListType.ISSUE_MORE:
      return dispatch(CommonListActions.issueRelatedBlockItemsRequest(listType, offset, issueId, blockId));
    case ListType.TAG:
      return dispatch(CommonListActions.tagListRequest(offset, tagId, isChannelDetail));
    case ListType.ZONE:
      return dispatch(CommonListActions.zoneArticleListRequest(offset, zoneId, isChannelDetail));
    // The remaining types, such as 'video' and 'issueBlock', have no request here: nothing is
    // dispatched and the caller gets undefined.
    default:
      return undefined;
  }
}

export const VIDEO_SKELETON_ITEM = 'videoSkeletonItem';

/**
 * Gives one row for the OTT list, three for videos and eight cards for anything else, undefined
 * included. Rows count from 1, so the video rows carry data 1, 2 and 3.
 */
export function prepareSkeletonItems(
  kind?: ListType | ListItemType | typeof VIDEO_SKELETON_ITEM,
): SkeletonListRow[] {
  const rows = (type: SkeletonListRow['type'], count: number) =>
    Array.from({ length: count }, (_, index) => ({ type, data: index + 1 }));
  if (kind === ListType.OTT_VIDEO) return rows(ListItemType.SKELETON_OTT_VIDEO, 1);
  if (kind === ListType.VIDEO || kind === VIDEO_SKELETON_ITEM) return rows(ListItemType.SKELETON_VIDEO, 3);
  return rows(ListItemType.SKELETON_CARD, 8);
}

/** The channel of a card. */
export function getListInfoFromListItem(item: ListItem | { type: string }): ListInfo | null {
  // The cast only lets the switch narrow the type. Rows of other kinds, such as ads or
  // placeholders, fall through to null, so data is read just for the kinds named below.
  const listItem = item as ListItem;
  switch (listItem.type) {
    case ListItemType.ARTICLE:
    case ListItemType.VIDEO_STORY:
      return {
        listType: ChannelListType.CATEGORY,
        listId: listItem.data?.mainCategoryId,
        listName: listItem.data?.mainCategory,
        listIcon: listItem.data?.mainCategoryIcon,
      };
    case ListItemType.ISSUE:
      return {
        listType: ChannelListType.ZONE,
        listId: listItem.data?.zoneId,
        listName: listItem.data?.zonePublishName,
        listIcon: listItem.data?.zoneIcon,
      };
    case ListItemType.BU_CARD:
      return {
        listType: ChannelListType.BU,
        listId: listItem.data?.meta?.codeName,
        listName: listItem.data?.meta?.displayName,
        listIcon: listItem.data?.meta?.iconUrl,
      };
    default:
      return null;
  }
}

/** The `category` object of a feed reply. */
export interface FeedChannel {
  id?: ListId;
  categoryId?: ListId;
  publishName?: string;
  icon?: string;
}

export function getListInfoFromNewsFeedApi(category?: FeedChannel | null): ListInfo | null {
  if (!category) return null;
  const { id, categoryId, publishName: listName, icon: listIcon } = category;
  // A zone id takes precedence over a category id. Both tests are by truth, so { id: 0,
  // categoryId: 4 } becomes category 4, and 0 in both gives null.
  if (id) return { listType: ChannelListType.ZONE, listId: id, listName, listIcon, data: category };
  if (categoryId) {
    return { listType: ChannelListType.CATEGORY, listId: categoryId, listName, listIcon, data: category };
  }
  return null;
}

export const getZoneListInfoFromItems = (zone: {
  zoneId?: ListId;
  publishName?: string;
  icon?: string;
}): ListInfo => ({
  listType: ChannelListType.ZONE,
  listId: zone.zoneId,
  listName: zone.publishName,
  listIcon: zone.icon,
});

/**
 * Goes from a channel back to the parameters of its list. A zone channel with listId 7 gives {
 * listType: 'zone', zoneId: 7 }, whose key is 'zone-7'. A missing channel or a kind without a list
 * of its own, such as BU, gives null.
 */
export function getListParamsFromWrappedListInfo(listInfo?: ListInfo | null): ListParams | null {
  switch (listInfo?.listType) {
    case ChannelListType.ZONE:
      return { listType: ListType.ZONE, zoneId: listInfo.listId };
    case ChannelListType.CATEGORY:
      return { listType: ListType.CATEGORY_ARTICLE, categoryId: listInfo.listId };
    case ChannelListType.TAG:
      return { listType: ListType.TAG, tagId: listInfo.listId };
    default:
      return null;
  }
}

export const shouldShowIdentity = (itemType: string) => itemType !== ListItemType.PROMOTION_ITEM;
export const shouldShowFooter = (itemType: string) => itemType !== ListItemType.PROMOTION_ITEM;
