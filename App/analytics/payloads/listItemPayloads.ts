/*
 * Derives what analytics report about a list item: its id, source, type, labels and kind of card.
 * The functions are independent of each other and share only dataOf, which turns missing data into
 * an empty record.
 */
import isEmpty from 'lodash/isEmpty';
import { ArticleContentType, ListItemType } from '../../lists/listTypes';

/** What is read of a list item; which fields `data` has depends on the item's type. */
interface TrackedListItem {
  type: string;
  data?: object | null;
  labels?: readonly string[];
}

interface TrackedData {
  source?: string;
  sourceType?: string;
  contentType?: string;
  isSponsored?: boolean;
  video?: { type?: string } | null;
  gallery?: unknown;
  imageCount?: number;
}

const ID_FIELDS = ['articleId', 'issueId', 'sourceId', 'promotionItemId'];

const dataOf = (listItem: TrackedListItem) => (listItem.data ?? {}) as TrackedData;

export function getItemId(listItem: TrackedListItem): string | number | null | undefined {
  const data = dataOf(listItem) as Record<string, string | number | null>;
  // Takes the first name of the list that is present, even if its value is null: data with issueId
  // 3 and sourceId 9 gives 3, and data with none of them gives -1.
  const field = ID_FIELDS.find((name) => name in data);
  return field === undefined ? -1 : data[field];
}

export function getTrackingItemSource(listItem: TrackedListItem): string | undefined {
  const data = dataOf(listItem);
  // A present but undefined source is returned as such; the default is only for data without the
  // key.
  return 'source' in data ? data.source : 'media_cms';
}

export function getTrackingItemType(listItem: TrackedListItem): string | undefined {
  const data = dataOf(listItem);
  if ('sourceType' in data) {
    return data.sourceType;
  }
  return 'contentType' in data ? data.contentType : listItem.type;
}

export function getTrackingItemLabels(listItem: TrackedListItem): readonly string[] {
  const labels = listItem.labels ?? [];
  return dataOf(listItem).isSponsored === true ? [...labels, 'is_sponsored'] : labels;
}

export function getTrackingUiLabel(listItem: TrackedListItem): string {
  const { type } = listItem;
  const { contentType, gallery, imageCount, video } = dataOf(listItem);
  // The order of the checks decides: a video outranks promotion and gallery, except for photo
  // stories and issues, which go on to the later checks.
  if (video?.type && contentType !== ArticleContentType.PHOTOSTORY && type !== ListItemType.ISSUE) {
    return 'video_card';
  }
  if (type === ListItemType.PROMOTION_ITEM) {
    return 'promotion_card';
  }
  if (type === ListItemType.BU_CARD) {
    return 'bu_card';
  }
  // With a filled gallery, an unknown image count still makes a gallery card; only a count of
  // exactly 1 does not.
  if (!isEmpty(gallery) && imageCount !== 1) {
    return 'gallery_card';
  }
  return type === ListItemType.ISSUE ? 'issue_card' : 'article_card';
}
