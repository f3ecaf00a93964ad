import type { ReactElement, ReactNode } from 'react';
import type { ArticleRenderObject } from '../../article/renderObjects/articleRenderObject';
import type { CommentThread } from '../commentsUIState';
import type { AddedComment } from '../service/commentApi';

type Article = Partial<ArticleRenderObject>;

/** Whose comments to show, and with what around them. */
export interface CommentPanelInfo extends CommentThread {
  commentUrl: string;
  formCategoryId: string | number;
  commentTitle: string;
  /** Go with everything that is tracked here. */
  trackingValues: object;
  article?: Article;
  /** For the ad above the comments; null for none. */
  adParams?: Pick<Article, 'articleId' | 'mainCategoryId' | 'tags' | 'categories'> | null;
  renderHeader?: () => ReactElement;
  renderExtraBar?: () => ReactNode;
  puaAuthorId?: string;
  addCommentSuccessCallback?: (added: AddedComment) => void;
}
