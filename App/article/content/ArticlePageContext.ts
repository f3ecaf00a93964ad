import { createContext, type RefObject } from 'react';
import type { CommentPreviewHandle } from '../../comments/preview/CommentPreview';
import type { ServiceConnectWidgetHandle } from '../../Modules/ConnectAppWidget/ServiceConnectWidget';
import type { ArticleRenderObject } from '../renderObjects/articleRenderObject';
import type { ArticleContentCallbacks } from './articleContentCallbacks';
import type { ArticleDetailProps } from './articleDetailProps';

/** What the rows of an article's page draw with. */
export interface ArticlePage
  extends Pick<
    ArticleDetailProps,
    | 'adSegments'
    | 'articleId'
    | 'commentCount'
    | 'fontScale'
    | 'hotlineEntrance'
    | 'isCurrentScreen'
    | 'isLoggedIn'
    | 'navigation'
    | 'webViewBaseUrl'
  > {
  article: Partial<ArticleRenderObject>;
  callbacks: ArticleContentCallbacks;
  isTopVideoPinned: boolean;
  /** No ad comes first, the page is in front, and the article is there or isn't waited for any longer. */
  canPlayVideo: boolean;
  toggleTopVideoPinned: () => void;
  /** Why there is no body: it is on its way, or won't come without the reader. */
  outlook: 'loading' | 'offline' | 'failed';
  retry: () => void;
  serviceCards: RefObject<ServiceConnectWidgetHandle | null>;
  commentPreview: RefObject<CommentPreviewHandle | null>;
}

export const ArticlePageContext = createContext<ArticlePage | null>(null);
