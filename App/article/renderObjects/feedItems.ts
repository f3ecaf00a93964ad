/*
 * Turns the items of a feed into the rows that lists render. handleFeedItems passes each item to
 * handleArticleData, which picks a branch by the item's type, reads the data with the matching
 * reader, and converts it into a render object. Items without a known type, and articles or issues
 * without an id, become null and are filtered out. The remaining helpers derive list details,
 * reaction totals and screen names from the converted records.
 */
import type { ListInfo, ListItem } from '../../lists/listTypes';
import type { ReactionTotals } from '../../stories/reactionsState';
import { keepShape } from '../../utilities/keepShape';
import {
  ChannelListType,
  convertNewsfeedMediaResp,
  type FeedArticle,
  getRenderArticleFromNewsfeedApiResp,
  photoStoryViewName,
} from './articleRenderObject';
import type {
  BuCardRenderObject,
  FeedBuCard,
  FeedPromotion,
  IssueRenderObject,
  PromotionRenderObject,
} from './feedRecords';
import { PHOTOSTORY_SUBVIEW, type PhotoStorySubview } from './mediaImages';
import { readArticle, readBuCard, readIssue, readPromotion } from './readReply';

export { getIssueUrlById } from './articleDerivedRecords';

/** The numbers belong to the older feeds, the texts to the newer ones. */
export const FeedItemType = {
  ARTICLE: 1,
  ISSUE: 2,
  VIDEO: 3,
  R_FEED_V2: {
    PGC: {
      ARTICLE: 'zelopgc_article',
      ISSUE: 'zelopgc_issue',
      VIDEO_STORY: 'zelopgc_videostory',
      PHOTO_STORY: 'zelopgc_photostory',
    },
    BU: 'businessUnit',
    PROMOTION_ITEM: {
      TITLE_ONLY: 'titleOnlyPromotion',
      IMAGE_PROMOTION: 'imagePromotion',
      MULTI_TEXT_FIELD: 'multiTextFieldPromotion',
    },
  },
} as const;

const { PGC, BU, PROMOTION_ITEM } = FeedItemType.R_FEED_V2;

export interface FeedItem {
  type: string | number;
  id?: string | number;
  data?: unknown;
  labels?: string[];
}

/**
 * A missing issue still gives an object, with an empty mainImage, so callers can read its fields
 * without a check.
 */
export const getRenderIssueFromNewsfeedApiResp = (issue?: IssueRenderObject): IssueRenderObject => ({
  ...issue,
  mainImage: convertNewsfeedMediaResp(issue?.mainImage),
});

/**
 * Lifts the button's text and link to the top level. A card without a button gets an empty text
 * and a null link; no card at all gives null.
 */
export const getRenderBuCardFromApiResp = (card?: FeedBuCard | null): BuCardRenderObject | null =>
  card
    ? {
        ...card,
        actionButtonText: card.actionButton?.text ?? '',
        actionLink: card.actionButton?.appUrl ?? null,
      }
    : null;

/**
 * The default covers undefined but not null. An empty item has no type and so ends as an empty
 * object.
 */
export function getRenderPromotionItemFromNewsfeedApiResp(item: FeedPromotion = {}): PromotionRenderObject {
  const common = {
    source: item.source ?? '',
    promotionItemId: item.sourceId,
    contentType: item.type,
    title: item.title,
  };
  // Looks at the type inside the promotion's own data, not at that of the feed item around it. If
  // the data lacks it, the row exists but its data is empty.
  switch (item.type) {
    case PROMOTION_ITEM.TITLE_ONLY:
    case PROMOTION_ITEM.MULTI_TEXT_FIELD:
      return {
        ...common,
        displayMode: 'small_card',
        actionButtonMain: item.actionButton,
        textFields: item.textFields ?? [],
      };
    // The right button becomes the main one and the left the other. Only the first thumbnail is
    // used, with an empty text when there is none.
    case PROMOTION_ITEM.IMAGE_PROMOTION:
      return {
        ...common,
        displayMode: 'big_card',
        actionButtonMain: item.rightButton,
        actionButtonOther: item.leftButton,
        image: item.thumbnails?.[0]?.url ?? '',
        description: item.description,
      };
    default:
      return {};
  }
}

/**
 * 77 becomes "77" and 0 becomes "0", while null and undefined become an empty text instead of the
 * words "null" or "undefined".
 */
const idText = (id?: string | number | null) => String(id ?? '');

/** One row of a list from one item of a feed; null for an item that lists don't show. */
export function handleArticleData(item?: FeedItem | null): ListItem | null {
  if (!item) return null;
  const { type } = item;
  const labels = keepShape(item.labels, ['text']);
  switch (type) {
    case FeedItemType.ARTICLE:
    case PGC.ARTICLE:
    case PGC.PHOTO_STORY:
    case PGC.VIDEO_STORY: {
      const article = readArticle(item.data as FeedArticle | undefined);
      // Without an id there is nothing to open.
      if (!article?.articleId) return null;
      // Photo stories become plain "article" rows and only PGC.VIDEO_STORY gives "videostory".
      // typeId keeps the feed's own type, so the difference isn't lost.
      return {
        id: idText(article.articleId),
        type: type === PGC.VIDEO_STORY ? 'videostory' : 'article',
        typeId: type,
        data: getRenderArticleFromNewsfeedApiResp(article),
        labels,
      };
    }
    case FeedItemType.ISSUE:
    case PGC.ISSUE: {
      const issue = readIssue(item.data as IssueRenderObject | undefined);
      if (!issue?.issueId) return null;
      return {
        id: idText(issue.issueId),
        type: 'issue',
        typeId: type,
        data: getRenderIssueFromNewsfeedApiResp(issue),
        labels,
      };
    }
    // The id comes from the item itself, not from its data. Unlike articles and issues, the row is
    // kept even when id or card is missing; its id is then an empty text or its data null.
    case BU:
      return {
        id: idText(item.id),
        type: 'buCard',
        typeId: type,
        data: getRenderBuCardFromApiResp(readBuCard(item.data as FeedBuCard)),
        labels,
      };
    case PROMOTION_ITEM.TITLE_ONLY:
    case PROMOTION_ITEM.IMAGE_PROMOTION:
    case PROMOTION_ITEM.MULTI_TEXT_FIELD: {
      // A promotion without a sourceId also stays in the list, with an empty id, so such rows can
      // share the same one.
      const promotion = readPromotion(item.data as FeedPromotion);
      return {
        id: idText(promotion?.sourceId),
        type: 'promotionItem',
        data: getRenderPromotionItemFromNewsfeedApiResp(promotion),
        labels,
      };
    }
    default:
      return null;
  }
}

/**
 * Keeps the order of the feed. A missing list gives an empty one, so callers can go on without a
 * check.
 */
export const handleFeedItems = (items?: readonly (FeedItem | null)[] | null): ListItem[] =>
  (items ?? []).map(handleArticleData).filter((row) => row !== null);

export const getListInfoFromIssue = (issue: IssueRenderObject): ListInfo => ({
  listId: issue.zoneId,
  listName: issue.zonePublishName,
  listIcon: issue.zoneIcon,
  listType: ChannelListType.ZONE,
});

export const getReactionList = (items: readonly ListItem[]): ReactionTotals[] =>
  items.flatMap(({ data }) => {
    // Rows hold different records, so the key is tested before it is read; this also narrows the
    // type. Returning an empty array makes flatMap drop the row. Article 12 with one reaction
    // gives the refId "article/12", without reactions nothing.
    if (!data || !('articleId' in data) || !data.articleId || !data.socialReactions?.length) return [];
    return [{ refId: `article/${data.articleId}`, reactions: data.socialReactions }];
  });

/**
 * The counterpart for issues of the article function with the same name. An issue with id 3, title
 * "x" and no type name starts with "議題/3/x/", followed by the view and, in the photo view, the
 * picture's index. Without an issueId it is null.
 */
export const getScreenNameInPhotoStory = (
  issue: IssueRenderObject | null | undefined,
  subview: PhotoStorySubview = PHOTOSTORY_SUBVIEW.PHOTOVIEW,
  index = 0,
): string | null =>
  issue?.issueId
    ? `${issue.issueType?.publishName ?? '議題'}/${issue.issueId}/${issue.title ?? ''}/${photoStoryViewName(subview, index)}`
    : null;
