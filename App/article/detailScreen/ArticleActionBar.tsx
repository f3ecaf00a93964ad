/*
 * Connects the bar of like, comment, bookmark and share buttons to the article's actions and event
 * callbacks. It holds no state: what it draws comes from `getProps` at render, and the press
 * handlers for login, comments and sharing call `getProps` again, so they act on the props of that
 * moment.
 */
import { getBuildConfig } from '../../Config/buildConfig';
import { LCSButtonOption } from '../../stories/lcsBar/barActions';
import { LCSBar } from '../../stories/lcsBar/LCSBar';
import { getArticleRefId } from '../../stories/reactionsState';
import type { ArticleContentCallbacks } from '../content/articleContentCallbacks';
import { loginForReaction, openComments, shareContent, toggleBookmark } from './articleActions';
import type { ArticleDetailScreenProps } from './articleScreenProps';

/** How events name the bar. */
export const ACTION_BAR_POSITION = 'LCSBar';

interface ArticleActionBarProps {
  /** Of the screen. */
  getProps: () => ArticleDetailScreenProps;
  callbacks: ArticleContentCallbacks;
  /**
   * Opening the floating choice of reactions is left to the screen, which keeps that state.
   */
  onLongPressLikeButton: () => void;
}

export function ArticleActionBar({ getProps, callbacks, onLongPressLikeButton }: ArticleActionBarProps) {
  const { article, isBookmarked } = getProps();
  return (
    <LCSBar
      appId={getBuildConfig('SOCIAL_REACTION_CONFIG_APP_ID_PGC')}
      refId={getArticleRefId(article.articleId)}
      onTriggerLogin={() => loginForReaction(getProps())}
      onPressLikeButton={(reactionId, isRevoke) => {
        // The same button press adds or takes back a reaction; `isRevoke` tells which, and both
        // reports name this bar as their position.
        const report = isRevoke ? callbacks.onRevokeReaction : callbacks.onAddReaction;
        report(reactionId, ACTION_BAR_POSITION);
      }}
      onLongPressLikeButton={onLongPressLikeButton}
      onPressCommentButton={() => openComments(getProps(), LCSButtonOption.COMMENT_BUTTON)}
      onPressCommentInputBox={() => openComments(getProps(), LCSButtonOption.COMMENT_BOX)}
      isBookmarked={isBookmarked}
      onPressBookmarkButton={() => toggleBookmark(getProps)}
      onPressShareButton={() => shareContent(getProps())}
      commentCount={article.commentCount}
      disableComment={article.blockComment}
      disableReaction={article.blockReaction}
    />
  );
}
