/*
 * Draws nothing and dispatches the commenter's identity to the store, on mounting and whenever the
 * identity or the app type changes.
 */
import { useEffect } from 'react';
import { useAppDispatch } from '../shell/store/hooks';
import { updateUserInfo } from './commentsState';

interface CommentUserInfoNotifierProps {
  appType: string;
  userId?: string;
  userToken?: string;
}

/** Tells the comments of one app type who comments. */
export function CommentUserInfoNotifier({ appType, userId, userToken }: CommentUserInfoNotifierProps) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    // Half an identity counts as none: without both id and token, null is dispatched.
    const userInfo = userId && userToken ? { userId, userToken } : null;
    dispatch(updateUserInfo({ appType, userInfo }));
  }, [appType, userId, userToken, dispatch]);
  return null;
}
