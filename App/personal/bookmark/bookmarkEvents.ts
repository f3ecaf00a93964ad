/*
 * Reports what the reader does in the bookmark list: rows seen, taps and further pages. Each
 * report goes through `track`, which sets the category, and carries the app's bucket id. Rows are
 * read loosely, because ads and articles differ in the data they bring.
 */
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { TapItemType } from '../../lists/cards/normalItem/NormalImageItem';
import { type AdListRow, ArticleContentType, type ListItem } from '../../lists/listTypes';

/** A row's place counts the ads between the articles. */
type PlacedRow = { row: ListItem | AdListRow; position: number };

const track = (action: string, payload: object) =>
  Tracker.trackEvent(EVT_CATEGORY.BOOKMARK_LIST, action, { ...payload });

/**
 * Data may be missing, as an ad needn't have any. `shownId` falls back to the issue's id, while
 * `articleId` stays undefined for an issue.
 */
function getIds({ data }: ListItem | AdListRow) {
  const { articleId, issueId } = (data ?? {}) as { articleId?: string | number; issueId?: string | number };
  return { articleId, shownId: articleId ?? issueId };
}

/**
 * Rows without either id, such as an ad that brings none, are left out, but the positions of the
 * others still count them.
 */
export function trackReach(appBucketId: string, rows: readonly PlacedRow[]): void {
  for (const { row, position } of rows) {
    const { shownId } = getIds(row);
    if (shownId) {
      track(EVT_ACTION.REACH, { appBucketId, articleId: String(shownId), itemPosition: position });
    }
  }
}

/**
 * The content type goes before the image: a photo story with a big image is reported as a photo
 * story.
 */
function getTapAction(row: ListItem, imageKind: TapItemType): string {
  const { contentType } = (row.data ?? {}) as { contentType?: string };
  if (contentType === ArticleContentType.PHOTOSTORY) return EVT_ACTION.TAP_PHOTOSTORY;
  if (imageKind === TapItemType.VideoBigImage) return EVT_ACTION.TAP_INLINE_VIDEO;
  return imageKind === TapItemType.BigImage
    ? EVT_ACTION.TAP_ARTICLE_BIG_IMAGE
    : EVT_ACTION.TAP_ARTICLE_LEFT_IMAGE;
}

/**
 * The area ends the action's name, so a tap on a photo story's title gives the `TAP_PHOTOSTORY`
 * action followed by `_Text`.
 */
export function trackTap(
  appBucketId: string,
  row: ListItem,
  itemPosition: number,
  area: 'Text' | 'Image',
  imageKind: TapItemType,
): void {
  const { articleId } = getIds(row);
  track(`${getTapAction(row, imageKind)}_${area}`, { appBucketId, articleId, itemPosition });
}

export const trackLoadMore = (appBucketId: string): void => track(EVT_ACTION.LOAD_MORE, { appBucketId });
