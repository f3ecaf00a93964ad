import type { FeedArticle } from './renderObjects/articleRenderObject';

/** One entry of an article's related list, as the feed sends it. */
export interface RelatedFeedItem {
  id?: string | number;
  type?: string | number;
  data: FeedArticle;
  /** Who picked it: "pick", "media" or "data". */
  source?: string;
}
