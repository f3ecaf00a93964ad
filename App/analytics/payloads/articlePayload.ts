/*
 * Builds the analytics record of a related article from the article, its place in a list and the
 * screen it is on.
 */
import { getArticleLevel, type ScreenWithNavigation } from '../../article/articleRoutes';

/**
 * A source that is missing or not listed here is reported as an empty string.
 */
const FEED_SOURCES: Record<string, string | undefined> = {
  pick: 'blue_link',
  media: 'media_team_api',
  data: 'data_team_api',
};

/** A related article as a reader meets or opens it. */
export function trackArticleDetailData(
  accountId: string | number | null | undefined,
  article: { articleId?: string | number; mainCategory?: string },
  source: string | undefined,
  item_pos: number,
  list_length: number,
  screenProps?: ScreenWithNavigation,
) {
  return {
    accountId,
    articleId: article.articleId,
    article_level: getArticleLevel(screenProps),
    category: article.mainCategory,
    feed_source: FEED_SOURCES[source ?? ''] ?? '',
    fromArticleId: article.articleId,
    item_pos,
    list_length,
  };
}
