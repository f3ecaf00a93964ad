/*
 * Adds the `Comment` route to the shared `RouteParams` by module augmentation, so the navigation
 * module needn't import anything from the comments.
 */
import type { CommentRecord } from './commentTypes';
import type { CommentPanelInfo } from './modal/commentPanelInfo';

declare module '../shell/navigation/routeParams' {
  interface RouteParams {
    Comment: {
      commentInfo: Partial<CommentPanelInfo>;
      shouldOpenKeyboard?: boolean;
      /** The comment to answer. */
      targetComment?: CommentRecord;
      onCloseCommentPanel?: () => void;
    };
  }
}
