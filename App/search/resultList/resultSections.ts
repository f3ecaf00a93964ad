/*
 * Defines the shape of search results and builds their sections from two sources: hits of the
 * search indexes and the recommended list in the store. Both end up as the same kind of row,
 * holding the data to draw, the parameters to open it and the section title for tracking. The list
 * components then need to look only at the types of a row and of its data. Helpers for keys and
 * for one-line texts are shared with those components.
 */
import { createSelector } from '@reduxjs/toolkit';
import type { ViewToken } from 'react-native';
import type { ArticleVideo } from '../../article/renderObjects/media';
import { getListFromState } from '../../lists/commonListSelectors';
import type { CommonListRecord } from '../../lists/commonListState';
import { type ListItem, ListItemType, ListType } from '../../lists/listTypes';
import { t } from '../../localisation/i18n';
import type { RootState } from '../../shell/store/rootState';
import { HIT_TYPE_COUPON, ListTypeOption, TYPE_RECOMMEND } from '../searchConstants';

/** A record of the search indexes. Times are Unix seconds. */
export interface SearchHit {
  objectID: string;
  id?: string | number;
  title?: string;
  type?: string;
  url?: string;
  main_image?: string;
  /** Seconds. */
  video_length?: number;
  is_featured?: boolean;
  is_sponsor?: boolean;
  main_category?: string;
  zone_name?: string;
  channel_id?: number;
  publish_start_at_ts?: number;
  is_free_redeem?: boolean;
  is_popular?: boolean;
}

export interface RecommendedArticle {
  type: typeof TYPE_RECOMMEND;
  title: string;
  image: string;
  isFeatured: boolean;
  isSponsored: boolean;
  mainCategory: string;
  mainCategoryId: number | null;
  /** Unix seconds; 0 for none. */
  publishTime: number;
  video: ArticleVideo | null;
}

/**
 * One result, whatever its source. data.type decides how it is drawn, while navigationParam.type
 * says what it opens.
 */
export interface SearchListItemProps {
  type: 'item';
  key: string;
  data: SearchHit | RecommendedArticle;
  navigationParam: { id: string; title?: string; type: string; url: string };
  trackingData: { section: string };
}

/**
 * A single row that holds all the items of a sideways list.
 */
interface GridRow {
  type: 'list';
  key: string;
  data: SearchListItemProps[];
}

export type SearchResultRow = SearchListItemProps | GridRow;

export interface SearchResultSection {
  /** The tab that has all of it. */
  tabId?: string;
  header: { text: string; supplementaryText?: string };
  data: readonly SearchResultRow[];
  showSeparator?: boolean;
  footer?: { text: string };
}

export type ViewabilityHandler = (report: { viewableItems: ViewToken<SearchResultRow>[] }) => void;

export type PressedArea = 'image' | 'text' | 'button';
export type ResultPressHandler = (row: SearchResultRow, area: PressedArea, position: number) => void;

/**
 * Turns only null and undefined into an empty string, so an id of 0 becomes '0'.
 */
const text = (value?: string | number | null) => String(value ?? '');

/**
 * The key comes from objectID, which each record has, while navigation uses id, which may be
 * missing and is then an empty string.
 */
const rowOfHit = (section: string, hit: SearchHit): SearchListItemProps => ({
  type: 'item',
  key: text(hit.objectID),
  data: hit,
  navigationParam: {
    id: text(hit.id),
    title: text(hit.title),
    type: text(hit.type),
    url: text(hit.url),
  },
  trackingData: { section },
});

/**
 * The title is also the tracking section of each row. The count is given apart from the hits
 * because it is the number shown in the header and may be larger than the hits at hand.
 */
export function getListSection(
  title: string,
  hits: readonly SearchHit[],
  count: number,
  listType: ListTypeOption,
): SearchResultSection {
  const rows = hits.map((hit) => rowOfHit(title, hit));
  // In the vertical form each hit is a row; in the other form there is one row around them, so 20
  // hits give a data length of 1. The first hit decides on separators for the whole section:
  // coupons have none, and without hits the flag is true.
  return {
    header: { text: title, supplementaryText: t('noOfSearchResult', { count }) },
    data: listType === ListTypeOption.VERTICAL ? rows : [{ type: 'list', key: `list-${title}`, data: rows }],
    showSeparator: hits[0]?.type !== HIT_TYPE_COUPON,
  };
}

/** The list that the recommended tab of the home screen shows too. */
export const RECOMMENDED_LIST = { listType: ListType.RECOMMEND, categoryId: 'app_suggest' } as const;

export const recommendListSelector = (state: RootState): CommonListRecord =>
  getListFromState(state, RECOMMENDED_LIST);

const SHOWN_TYPES: readonly string[] = [ListItemType.ARTICLE, ListItemType.VIDEO_STORY, ListItemType.ISSUE];

/**
 * Returns an array of one row or none, so that flatMap drops the types that are not shown.
 */
function rowOfListItem(section: string, item: ListItem): SearchListItemProps[] {
  if (!SHOWN_TYPES.includes(item.type)) return [];
  // The cast tells the compiler what to expect but checks nothing, so each field is treated as
  // possibly missing. The two flags may be numbers, and 1 becomes true, 0 false.
  const data: Partial<Omit<RecommendedArticle, 'isFeatured' | 'isSponsored'>> & {
    mainImage?: { cdnUrl?: string };
    isFeatured?: boolean | number;
    isSponsored?: boolean | number;
    publishUrl?: string;
  } = item.data as object;
  // The drawn data always has the recommended type, and the item's real type is kept in
  // navigationParam. Without that, opening the row could not tell an article from an issue.
  return [
    {
      type: 'item',
      key: text(item.id),
      data: {
        type: TYPE_RECOMMEND,
        title: text(data.title),
        image: text(data.mainImage?.cdnUrl),
        isFeatured: Boolean(data.isFeatured),
        isSponsored: Boolean(data.isSponsored),
        mainCategory: text(data.mainCategory),
        mainCategoryId: data.mainCategoryId ?? null,
        publishTime: data.publishTime ?? 0,
        video: data.video ?? null,
      },
      navigationParam: { id: text(item.id), type: item.type, url: text(data.publishUrl) },
      trackingData: { section },
    },
  ];
}

/**
 * Computed again only when listItemInfos is another array, so until then callers get the same
 * section and row objects, which lets the memoised items skip rendering.
 */
export const recommendListDataSelector = createSelector(
  (state: RootState) => recommendListSelector(state).listItemInfos,
  (items): SearchResultSection => {
    const title = t('uniSearchRecommendList');
    return { header: { text: title }, data: items.flatMap((item) => rowOfListItem(title, item)) };
  },
);

/**
 * The position keeps keys distinct when a record occurs twice: 'a' at 0 and 3 gives 'a-0' and
 * 'a-3'.
 */
export const keyExtractor = ({ key }: SearchResultRow, position: number): string => `${key}-${position}`;

/** The first line, with a sign that more follow. */
export function trimMultiLine(lines?: string | null): string | null {
  if (lines === undefined || lines === null) return null;
  // Handles both kinds of line ending. 'News \r\nLocal' gives 'News...', and a single trailing
  // line break adds the dots too, since an empty second part counts.
  const [first, ...others] = lines.split(/\r?\n/);
  return others.length > 0 ? `${first.trimEnd()}...` : first;
}
