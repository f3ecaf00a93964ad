import { Tracker } from '../analytics/Tracker';
import { AppActions } from '../Config/appState';
import { notificationCenterApi } from '../engagement/notificationCenter/notificationCenterApi';
import { updateThirdPartySetting } from '../engagement/updateThirdPartySetting';
import { bookmarkApi } from '../personal/bookmarkApi';
import { MyContentActions } from '../personal/myContentState';
import type { AppDispatch } from '../shell/store/hooks';
import type { RootState } from '../shell/store/rootState';
import { dropMemberResults } from './logout/dropMemberResults';
import { membershipApi } from './membershipApi';
import { accountIdSelector } from './sessionSelectors';
import { TokenActions } from './tokens/tokensState';

/** Tells the trackers, the push service and the crash reporter whose session this is. */
export function announceAccount(accountId: string | undefined): void {
  updateThirdPartySetting(accountId);
  Tracker.setProfile({ accountId });
}

/** Runs after every login, with the state read right after the action that stored it. */
export function performCommonActionsUponSuccessfulLogin(dispatch: AppDispatch, state: RootState): void {
  const accountId = accountIdSelector(state);
  // The login may follow an expired one of the same member, without a logout in between.
  dropMemberResults(dispatch);
  dispatch(TokenActions.generateTokensRequest());
  announceAccount(accountId);
  dispatch(membershipApi.endpoints.getProfile.initiate());
  dispatch(bookmarkApi.endpoints.getSimpleBookmarkList.initiate());
  dispatch(notificationCenterApi.endpoints.resetNotification.initiate());
  if (accountId) {
    dispatch(AppActions.getAspSegmentIds({ accountId }));
  }
  dispatch(MyContentActions.getChannelSubscriptionListRequest());
}
