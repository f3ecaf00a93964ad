import { useEffect } from 'react';
import { accountIdSelector } from '../session/sessionSelectors';
import { commentTokenSelector } from '../session/tokens/tokenSelectors';
import { useAppDispatch, useAppSelector } from '../shell/store/hooks';
import { getCommentUserId, updateUserInfo, ZELO_COMMENT } from './commentsState';

/** Keeps the commenter in step with the login. */
export function ZeloCommentUserInfoNotifier() {
  const accountId = useAppSelector(accountIdSelector);
  const userToken = useAppSelector(commentTokenSelector);
  const userId = accountId && getCommentUserId(ZELO_COMMENT, accountId);
  return <CommentUserInfoNotifier appType={ZELO_COMMENT} userId={userId} userToken={userToken} />;
}

interface CommentUserInfoNotifierProps {
  appType: string;
  userId?: string;
  userToken?: string;
}

function CommentUserInfoNotifier({ appType, userId, userToken }: CommentUserInfoNotifierProps) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const userInfo = userId && userToken ? { userId, userToken } : null;
    dispatch(updateUserInfo({ appType, userInfo }));
  }, [appType, userId, userToken, dispatch]);
  return null;
}
