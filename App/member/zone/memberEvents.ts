/*
 * Turns a reply of the news feed into a page of event cards: each item is read as an article,
 * those without an id are dropped, and the rest are tagged with the event card type. A missing
 * reply gives an empty page that is also the last.
 */
import {
  type ArticleRenderObject,
  type FeedArticle,
  getRenderArticleFromNewsfeedApiResp,
} from '../../article/renderObjects/articleRenderObject';
import { readArticle } from '../../article/renderObjects/readReply';
import type { ListOffset } from '../../lists/commonListActions';
import type { FeedReply } from '../../lists/feedClient';
import { MEMBER_ZONE_CARD_LIST } from './memberZone';

/** An event for members: an article of the news feed. */
export interface EventCardItem extends ArticleRenderObject {
  cardType: typeof MEMBER_ZONE_CARD_LIST.EVENT_CARD;
}

export interface MemberEventsPage {
  listData: EventCardItem[];
  isEndOfList: boolean;
  nextOffset?: ListOffset;
}

const PAGE_LENGTH = 20;

export function toMemberEventsPage(reply: FeedReply | null | undefined): MemberEventsPage {
  const items = reply?.items ?? [];
  const articles = items.flatMap((item) => readArticle(item?.data as FeedArticle | undefined) ?? []);
  // A null offset becomes undefined, since the end test below compares with undefined alone.
  const nextOffset = reply?.nextOffset ?? undefined;
  // The end is judged by the raw items: 20 items of which 17 are usable still allow a next page,
  // if an offset came.
  return {
    listData: articles
      .filter(({ articleId }) => Boolean(articleId))
      .map((article) => ({
        ...getRenderArticleFromNewsfeedApiResp(article),
        cardType: MEMBER_ZONE_CARD_LIST.EVENT_CARD,
      })),
    isEndOfList: nextOffset === undefined || items.length < PAGE_LENGTH,
    nextOffset,
  };
}
