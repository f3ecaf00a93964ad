import type { ListingRow } from '../ads/adConfigTypes';
import type { ArticleRenderObject, ChannelListType } from '../article/renderObjects/articleRenderObject';
import type {
  BuCardRenderObject,
  IssueRenderObject,
  PromotionRenderObject,
} from '../article/renderObjects/feedRecords';

type ValueOf<T> = T[keyof T];

export const ListType = {
  CATEGORY_ARTICLE: 'categoryArticle',
  HOT_ARTICLE: 'hotArticle',
  ISSUE: 'issue',
  RECOMMEND: 'recommend',
  MY_CONTENT: 'myContent',
  TAG: 'tag',
  ZONE: 'zone',
  OTT_VIDEO: 'ottVideo',
  ISSUE_MORE: 'issueMore',
  ISSUE_BLOCK: 'issueBlock',
  BOOKMARK_ARTICLE: 'bookmarkArticle',
  VIDEO: 'video',
  /** List keys of the cached first pages, not lists of a screen. */
  RECOMMEND_CACHE: 'RECOMMEND_CACHE',
  HOTARTICLES_CACHE: 'HOTARTICLES_CACHE',
  /** Lists of channels that a reader can follow. */
  SUBSCRIBLED_LIST_TYPES: ['categoryArticle', 'zone'],
} as const;
export type ListType = Exclude<ValueOf<typeof ListType>, readonly string[]>;

export const ListItemType = {
  ARTICLE: 'article',
  ISSUE: 'issue',
  VIDEO_STORY: 'videostory',
  PROMOTION_ITEM: 'promotionItem',
  BU_CARD: 'buCard',
  AD: 'ad',
  SKELETON_ARTICLE: 'skeletonArticle',
  SKELETON_CARD: 'skeletonCard',
  SKELETON_VIDEO: 'skeletonVideo',
  SKELETON_OTT_VIDEO: 'skeletonOttVideo',
} as const;
export type ListItemType = ValueOf<typeof ListItemType>;

export const ArticleContentType = { ARTICLE: 'article', PHOTOSTORY: 'photostory' } as const;
export type ArticleContentType = ValueOf<typeof ArticleContentType>;

/** Menus and links carry ids as text, feed replies as numbers; both stay as given. */
export type ListId = string | number;

export interface ListParams {
  listType?: ListType;
  categoryId?: ListId;
  issueId?: ListId;
  blockIndex?: ListId;
  blockId?: ListId;
  tagId?: ListId;
  zoneId?: ListId;
}

/** The channel that a list or a card belongs to. */
export interface ListInfo {
  listType?: ChannelListType;
  listId?: ListId;
  listName?: string;
  listIcon?: string;
  /** The service's own description of the channel, kept whole. */
  data?: unknown;
  /** The source of this description is still loading. */
  fetching?: boolean;
}

interface ListItemBase<Type extends ListItemType, Data> {
  id: string;
  type: Type;
  data: Data;
  /** The feed's own type of the item. */
  typeId?: string | number;
  labels?: readonly string[];
  /** How many article rows stand before this one in its list. */
  itemIndex?: number;
}

export type ArticleListItem = ListItemBase<'article' | 'videostory', ArticleRenderObject>;
export type IssueListItem = ListItemBase<'issue', IssueRenderObject>;
export type PromotionListItem = ListItemBase<'promotionItem', PromotionRenderObject>;
export type BuCardListItem = ListItemBase<'buCard', BuCardRenderObject | null>;

/** A row as the feed gave it: what the list state stores and a card draws. */
export type ListItem = ArticleListItem | IssueListItem | PromotionListItem | BuCardListItem;

export interface AdListRow {
  type: 'ad';
  data: Omit<ListingRow, 'position'>;
}

export interface SkeletonListRow {
  type: 'skeletonArticle' | 'skeletonCard' | 'skeletonVideo' | 'skeletonOttVideo';
  /** 1 for the first placeholder. */
  data: number;
}

export type ListRow = ListItem | AdListRow | SkeletonListRow;
