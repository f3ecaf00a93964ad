import type { AllSegments } from '../../Config/appSelectors';
import type { ScreenNavigation } from '../../shell/navigation/navigation';
import type { ArticleEntry } from '../articleState';
import type { ArticleRenderObject, RelatedFeedItem } from '../renderObjects/articleRenderObject';
import type { ArticleContentCallbacks } from './articleContentCallbacks';

export interface ArticleDetailProps extends ArticleContentCallbacks {
  article: ArticleEntry;
  /** What lists tell of the article, shown until it is loaded. */
  knownArticle?: Partial<ArticleRenderObject>;
  /** From the route. */
  articleId: string;
  /** An article request is running, for this article or another. */
  isLoading: boolean;
  getArticle: (articleId: string) => void;
  getRelatedArticles: (articleId: string) => void;
  relatedArticlesFromApi: readonly RelatedFeedItem[];
  /** The article's id when a link from outside the app opened it. */
  openViaDeeplink?: string | null;
  /** False while an ad comes first. */
  canShowArticleContent: boolean;
  /** The page is in front and no ad covers it. */
  isCurrentScreen: boolean;
  enableVideoStickyInArticle: boolean;
  commentCount: number;
  isLoggedIn: boolean;
  isReactionEnable: boolean;
  hotlineEntrance: { isEnabled?: boolean; bannerImageUrl?: string | null };
  fontScale: number;
  webViewBaseUrl: string;
  adSegments: AllSegments;
  navigation: ScreenNavigation;
}

export interface ArticleDetailHandle {
  pauseVideo(): void;
  updateServiceWidget(): void;
  refreshCommentPreview(): void;
}
