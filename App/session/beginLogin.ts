import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import type { AppDispatch } from '../shell/store/hooks';
import type { RootState } from '../shell/store/rootState';
import { performCommonActionsUponSuccessfulLogin } from './loginFollowUp';
import { logoutApi } from './logout/logoutEndpoints';
import type { LoginReply } from './profileDecoders';
import { isOwnerPresent, profileSelector } from './sessionSelectors';

let begun = 0;
let latestStored = 0;

/**
 * Called when a login is asked for; the function given back stores its reply. Another member who is still there
 * is logged out first, so that nothing of theirs stays; the same member keeps everything. Of overlapping logins
 * the one asked for last wins: an older one resolves with false.
 */
export function beginLogin({
  dispatch,
  getState,
}: { dispatch: AppDispatch } & Pick<BaseQueryApi, 'getState'>) {
  begun += 1;
  const number = begun;
  const now = () => getState() as RootState;
  // Without an account id nobody knows whether it is the same member.
  const isOtherMemberThere = ({ accountId }: LoginReply) =>
    profileSelector(now()) !== undefined && !(accountId && isOwnerPresent(now(), String(accountId)));

  return async (reply: LoginReply, store: () => void): Promise<boolean> => {
    while (number >= latestStored && isOtherMemberThere(reply)) {
      await dispatch(logoutApi.endpoints.logout.initiate());
    }
    if (number < latestStored) return false;
    latestStored = number;
    store();
    performCommonActionsUponSuccessfulLogin(dispatch, now());
    return true;
  };
}
