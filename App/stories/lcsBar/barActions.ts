/*
 * Carries out what the buttons of the action bar stand for: opening comments, tracking likes,
 * changing bookmarks and sharing. The functions keep no state; navigation, login status and the
 * store's bookmark functions are handed in by the caller. Writing a comment and adding a bookmark
 * pass through `navigateToLoginHandler`, which gets the real action as a callback. Both share
 * functions end in `shareContent`, which builds the tracked link.
 */
import {
  EVT_ACTION,
  EVT_CATEGORY,
  UTM_TRACK_SHARE_PARAM,
  UTM_TRACK_SHARE_SCREEN_CAP_PARAM,
} from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { type CommentInfo, getArticleShareInfo } from '../../article/renderObjects/articleDerivedRecords';
import type { ArticleRenderObject } from '../../article/renderObjects/articleRenderObject';
import { getIssueUrlById } from '../../article/renderObjects/feedItems';
import type { IssueRenderObject } from '../../article/renderObjects/feedRecords';
import {
  getMediaHashId,
  getMediaHashName,
  type PhotoStoryRow,
} from '../../article/renderObjects/mediaImages';
import type { CommentRecord } from '../../comments/commentTypes';
import { appendParams } from '../../shell/deepLink/webLink';
import { navigateToLoginHandler, type ScreenNavigation } from '../../shell/navigation/navigation';
import { type ShareRequest, share } from '../../utilities/shareSheet';

/**
 * May be missing, for instance on a screen that has only an issue; the actions below then return
 * without effect.
 */
type Article = Partial<ArticleRenderObject> | null | undefined;
type Navigation = Pick<ScreenNavigation, 'navigate'>;

/** The comment control that was pressed. */
export const LCSButtonOption = { COMMENT_BOX: 'commentBox', COMMENT_BUTTON: 'commentButton' } as const;
export type LCSButtonOption = (typeof LCSButtonOption)[keyof typeof LCSButtonOption];

export function openCommentPopUp(
  commentInfo: Partial<CommentInfo> | null | undefined,
  navigation: Navigation,
  shouldOpenKeyboard = false,
  targetComment?: CommentRecord,
  onCloseCommentPanel?: () => void,
): void {
  // An empty object is refused like a missing one, as it would give the Comment route nothing to
  // show.
  if (!commentInfo || Object.keys(commentInfo).length === 0) return;
  navigation.navigate('Comment', { commentInfo, onCloseCommentPanel, shouldOpenKeyboard, targetComment });
}

/** Anyone may read comments; the input box is for members. */
export function openCommentPopUpFromActionBar(
  commentInfo: Partial<CommentInfo> | null | undefined,
  isLoggedIn: boolean,
  navigation: Navigation,
  option: LCSButtonOption,
  onCloseCommentPanel?: () => void,
): void {
  // Only the box needs a login and the keyboard. For a logged-out reader the button passes `false
  // || true`, so no login is asked for, while the box passes `false || false`.
  const isWriting = option === LCSButtonOption.COMMENT_BOX;
  const open = () => openCommentPopUp(commentInfo, navigation, isWriting, undefined, onCloseCommentPanel);
  navigateToLoginHandler(navigation, isLoggedIn || !isWriting, open);
}

/** Only tracks: the like button has changed the reaction itself. */
export function onPressLikeButton(article: Article, isRevoke: boolean, reactionId: string): void {
  if (!article) return;
  const { articleId, mainCategory, socialReactions = [] } = article;
  // A missing `totalCount` adds 0, so counts of 3, none and 2 are sent as 5. A revoke sends the
  // word instead of the reaction's id.
  Tracker.trackEvent(EVT_CATEGORY.ALBUM_VIEW, EVT_ACTION.CLICK, {
    article_id: articleId,
    button: 'reaction',
    button_id: isRevoke ? 'revoke' : reactionId,
    button_position: 'LCSBar',
    category: mainCategory,
    reaction_count: socialReactions.reduce((sum, { totalCount }) => sum + (totalCount ?? 0), 0),
  });
}

/**
 * Toggles the bookmark. Exactly one of the three callbacks fits each outcome: removed, added while
 * logged in, or added by way of a login.
 */
export function onPressBookmarkButton(
  article: Article,
  isBookmarked: boolean,
  isLoggedIn: boolean,
  navigation: Navigation,
  addBookmark: (id: number) => void,
  removeBookmark: (id: number) => void,
  onLoginSuccess?: () => void,
  onBookmarkCallback?: () => void,
  onUnBookmarkCallback?: () => void,
): void {
  if (!article?.articleId) return;
  const { articleId } = article;
  const id = Number(articleId);
  // Removal needs both flags, so a logged-out press goes down the adding path even if
  // `isBookmarked` is set.
  if (isLoggedIn && isBookmarked) {
    removeBookmark(id);
    onUnBookmarkCallback?.();
    return;
  }
  // Sent before the login step, so it also counts readers who turn back there.
  Tracker.trackEvent(EVT_CATEGORY.BOOKMARK_LIST, EVT_ACTION.ATTEMPT, { articleId });
  navigateToLoginHandler(navigation, isLoggedIn, () => {
    addBookmark(id);
    // `isLoggedIn` is the value from the moment of the press. If it is false when this runs, the
    // reader came through the login step.
    (isLoggedIn ? onBookmarkCallback : onLoginSuccess)?.();
  });
}

/** The link leads to the picture or video on show. */
function shareContent(
  content: Pick<ShareRequest, 'footer' | 'message'> & { url: string },
  imageUrl?: string,
  media?: PhotoStoryRow | null,
  onSharedCallback?: () => void,
) {
  // An image means that the share began with a screen capture, and the link then carries the other
  // set of tracking parameters.
  const tracking = imageUrl ? UTM_TRACK_SHARE_SCREEN_CAP_PARAM : UTM_TRACK_SHARE_PARAM;
  const hash = media ? `${getMediaHashName(media)}=${getMediaHashId(media)}` : undefined;
  const url = appendParams(content.url, tracking, hash);
  // `url` stands after the spread so that the tracked link replaces the plain one in `content`.
  return share({ ...content, imageUrl, messageSeparator: '\n', url }, () => onSharedCallback?.());
}

export function onPressShareButton(
  article: Article,
  imageUrl?: string,
  media?: PhotoStoryRow | null,
  onSharedCallback?: () => void,
): void {
  if (article) shareContent(getArticleShareInfo(article), imageUrl, media, onSharedCallback);
}

export function onPressShareButtonForIssue(
  issue: IssueRenderObject | null | undefined,
  imageUrl?: string,
  media?: PhotoStoryRow | null,
  onSharedCallback?: () => void,
): void {
  if (!issue) return;
  // An issue has no ready share info, so the same shape is put together here, with empty text for
  // a missing id or title.
  const content = { url: getIssueUrlById(issue.issueId ?? ''), message: issue.title ?? '', footer: '' };
  shareContent(content, imageUrl, media, onSharedCallback);
}
