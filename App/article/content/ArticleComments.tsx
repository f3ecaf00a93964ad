/*
 * Shows the comment preview under an article and links it to the page: the page's ref lets a
 * refresh reach the preview, and its requests go out through the page's callbacks or to the login.
 */
import { useMemo } from 'react';
import { ZELO_COMMENT } from '../../comments/commentIdentity';
import { getCommentTracker } from '../../comments/commentTracker';
import { loginForComments } from '../../comments/loginForComments';
import { CommentPreview } from '../../comments/preview/CommentPreview';
import { useAppStore } from '../../shell/store/hooks';
import type { ArticlePage } from './ArticlePageContext';

export function ArticleComments({ page }: { page: ArticlePage }) {
  const { article, articleId, callbacks, navigation } = page;
  const store = useAppStore();
  // Kept while the callbacks object stays the same, so a new render doesn't ask for another
  // tracker.
  const tracker = useMemo(() => getCommentTracker(callbacks.onTrackCommentEvent), [callbacks]);
  return (
    <CommentPreview
      ref={page.commentPreview}
      appType={ZELO_COMMENT}
      mainId={articleId}
      commentUrl={article.comment?.url ?? ''}
      formCategoryId={String(article.comment?.categoryId ?? '')}
      tracker={tracker}
      onDisplayPopUpRequest={(comment) => {
        // With a comment the reader is replying to it; without one they asked for the whole list.
        callbacks.onTrackCommentEvent({ button: comment ? 'reply_comment' : 'more_comments' });
        callbacks.openCommentPopUpFromPreview(comment);
      }}
      onLoginRequest={() => loginForComments(navigation, store, ZELO_COMMENT)}
    />
  );
}
