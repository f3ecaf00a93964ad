/*
 * Gathers what the store already holds about an article from three places and returns the first
 * hit: rows of loaded lists, then related articles of opened articles, then the browsing history.
 * A later place is searched only when the earlier ones give nothing, and the result is `undefined`
 * when none knows the id.
 */
import { ListItemType } from '../../lists/listTypes';
import type { RootState } from '../../shell/store/rootState';
import {
  type ArticleRenderObject,
  getRenderArticleFromNewsfeedApiResp,
} from '../renderObjects/articleRenderObject';

type KnownArticle = Partial<ArticleRenderObject>;

function findInLists({ commonList }: RootState, articleId: string): KnownArticle | undefined {
  for (const { listItemInfos } of commonList.values()) {
    for (const item of listItemInfos) {
      const isArticle = item.type === ListItemType.ARTICLE || item.type === ListItemType.VIDEO_STORY;
      // The first match wins: of two lists holding the article, the one met earlier in
      // `commonList` supplies the data.
      if (isArticle && item.id === articleId) return item.data;
    }
  }
  return undefined;
}

function findInRelatedLists({ article }: RootState, articleId: string): KnownArticle | undefined {
  for (const { relatedArticlesFromApi = [] } of article.data.values()) {
    // `String` lets an id that arrives as the number 12 match '12', which strict equality alone
    // would refuse.
    const found = relatedArticlesFromApi.find(({ data }) => String(data.articleId) === articleId);
    if (found) return getRenderArticleFromNewsfeedApiResp(found.data);
  }
  return undefined;
}

function findInHistory({ browsingHistory }: RootState, articleId: string): KnownArticle | undefined {
  const record = Object.values(browsingHistory.browsingHistoryDetails).find(
    ({ itemId, type }) => itemId === articleId && type !== 'issue',
  );
  if (!record) return undefined;
  const { title, mainImage, mainCategory, publishTime, type } = record;
  return { title, mainImage, mainCategory, publishTime, type };
}

/** What the app can show of an article before it is loaded: whatever list it was opened from knows it. */
export const findKnownArticle = (state: RootState, articleId: string): KnownArticle | undefined =>
  findInLists(state, articleId) ?? findInRelatedLists(state, articleId) ?? findInHistory(state, articleId);
