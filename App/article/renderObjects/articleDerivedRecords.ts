/*
 * Derives from an article the smaller records that other screens need: its list, its comments, its
 * share text, its web address and its screen name. All are computed on demand from the article
 * passed in. Since that may be partly loaded, most missing fields become empty texts, while a
 * screen name is withheld altogether.
 */
import { EVT_CATEGORY } from '../../analytics/events';
import { getBuildConfig } from '../../Config/buildConfig';
import { ZELO_COMMENT } from '../../comments/commentIdentity';
import type { ListInfo } from '../../lists/listTypes';
import { type ArticleRenderObject, ChannelListType } from './articleRenderObject';

type Article = Partial<ArticleRenderObject>;

export const getListInfoFromArticle = (article: Article): ListInfo => ({
  fetching: article.fetching,
  listId: article.mainCategoryId,
  listName: article.mainCategory,
  listIcon: article.mainCategoryIcon,
  listType:
    article.type === ChannelListType.VIDEO_STORY ? ChannelListType.VIDEO_STORY : ChannelListType.CATEGORY,
});

/** What the comment screen needs to know of an article. */
export interface CommentInfo {
  appType: string;
  mainId: string;
  commentUrl: string;
  formCategoryId: string | number;
  commentTitle: string;
  trackingValues: { screen: string; item_source: string; item_id: string };
  article?: Article;
  /**
   * Null where the comment screen gets no ad parameters: on a screen outside COMMENT_AD_SCREENS,
   * or for an article with blockAd set.
   */
  adParams?: Pick<Article, 'articleId' | 'mainCategoryId' | 'tags' | 'categories'> | null;
}

/**
 * Typed as string[] so that includes accepts any screen name.
 */
const COMMENT_AD_SCREENS: string[] = [EVT_CATEGORY.ARTICLE, EVT_CATEGORY.ALBUM_VIEW];

export function getArticleCommentInfo(article: Article, screen: string = EVT_CATEGORY.ARTICLE): CommentInfo {
  const { articleId, mainCategoryId, tags, categories } = article;
  return {
    appType: ZELO_COMMENT,
    mainId: articleId ?? '',
    commentUrl: article.comment?.url ?? '',
    formCategoryId: article.comment?.categoryId ?? '',
    commentTitle: article.title ?? '',
    trackingValues: { screen, item_source: 'media_cms', item_id: articleId ?? '' },
    article,
    adParams:
      COMMENT_AD_SCREENS.includes(screen) && !article.blockAd
        ? { articleId, mainCategoryId, tags, categories }
        : null,
  };
}

/**
 * The path must begin with a slash, as none is added here. The hostname is read at each call.
 */
const siteUrl = (path: string) => `https://www.${getBuildConfig('WEB_HOSTNAME')}${path}`;

export const getArticleUrlById = (id: string | number) => siteUrl(`/article/${id}`);
export const getIssueUrlById = (id: string | number) => siteUrl(`/issue/${id}`);

interface ShareInfo {
  url: string;
  message: string;
  footer: string;
}

/**
 * Always returns a full record, with three empty texts for no article. The footer needs both
 * hasFootnote and a footnote of the main category.
 */
export function getArticleShareInfo(article?: Article | null): ShareInfo {
  if (!article) return { url: '', message: '', footer: '' };
  return {
    url: getArticleUrlById(article.articleId ?? ''),
    message: article.title ?? '',
    footer: (article.hasFootnote && article.mainCategoryFootnote) || '',
  };
}

/**
 * Category "News", id 12 and title "Hi" give "News/12/Hi". Without a category or title the result
 * is null, not a name with gaps.
 */
export const getScreenName = ({ mainCategory, articleId, title }: Article): string | null =>
  mainCategory && title ? `${mainCategory}/${articleId}/${title}` : null;
