/*
 * Reads the account id and the comment token from the store and hands them to the general notifier
 * under this app's own type.
 */
import { accountIdSelector } from '../session/sessionSelectors';
import { commentTokenSelector } from '../session/tokens/tokenSelectors';
import { useAppSelector } from '../shell/store/hooks';
import { CommentUserInfoNotifier } from './CommentUserInfoNotifier';
import { getCommentUserId, ZELO_COMMENT } from './commentIdentity';

/** Keeps the commenter in step with the login. */
export function ZeloCommentUserInfoNotifier() {
  const accountId = useAppSelector(accountIdSelector);
  const userToken = useAppSelector(commentTokenSelector);
  // Without an account no name is built, so the notifier reports no commenter.
  const userId = accountId && getCommentUserId(ZELO_COMMENT, accountId);
  return <CommentUserInfoNotifier appType={ZELO_COMMENT} userId={userId} userToken={userToken} />;
}
