import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import type { AppDispatch } from '../shell/store/hooks';
import type { RootState } from '../shell/store/rootState';
import { performCommonActionsUponSuccessfulLogin } from './loginFollowUp';
import { logOutOnPhone, logoutApi } from './logout/logoutEndpoints';
import type { LoginReply } from './profileDecoders';
import { profileSelector } from './sessionSelectors';

let begun = 0;
let latestStored = 0;

type Logins = LoginReply['logins'];

const haveCommonLogin = (left: Logins, right: Logins) =>
  left?.some(
    ({ authId, method }) =>
      authId && right?.some((other) => other.authId === authId && other.method === method),
  ) ?? false;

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
  const isOtherMemberThere = ({ accountId, logins }: LoginReply) => {
    const profile = profileSelector(now());
    if (!profile) return false;
    const areIdsKnown = Number(accountId) > 0 && Number(profile.accountId) > 0;
    // Without both account ids only a common address or number tells that it is the same member.
    return areIdsKnown ? accountId !== profile.accountId : !haveCommonLogin(profile.logins, logins);
  };

  return async (reply: LoginReply, store: () => void): Promise<boolean> => {
    if (number >= latestStored && isOtherMemberThere(reply)) {
      await dispatch(logoutApi.endpoints.logout.initiate());
    }
    // That has failed, or yet another member has logged in meanwhile.
    if (number >= latestStored && isOtherMemberThere(reply)) await logOutOnPhone(dispatch);
    if (number < latestStored) return false;
    latestStored = number;
    store();
    performCommonActionsUponSuccessfulLogin(dispatch, now());
    return true;
  };
}
