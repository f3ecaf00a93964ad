import { useEffect } from 'react';
import { accountIdSelector } from '../session/sessionSelectors';
import { commentTokenSelector } from '../session/tokens/tokenSelectors';
import { useAppDispatch, useAppSelector } from '../shell/store/hooks';
import { getCommentUserId, updateUserInfo, ZELO_COMMENT } from './commentsState';

/** Keeps the commenter in step with the login. */
export function ZeloCommentUserInfoNotifier() {
  const dispatch = useAppDispatch();
  const accountId = useAppSelector(accountIdSelector);
  const userToken = useAppSelector(commentTokenSelector);

  useEffect(() => {
    const userInfo =
      accountId && userToken ? { userId: getCommentUserId(ZELO_COMMENT, accountId), userToken } : null;
    dispatch(updateUserInfo({ appType: ZELO_COMMENT, userInfo }));
  }, [accountId, userToken, dispatch]);

  return null;
}
