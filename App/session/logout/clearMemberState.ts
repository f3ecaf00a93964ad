/*
 * Clears the traces of a member that lie outside the session itself: in third-party services,
 * cookies, the keychain and several store slices. It runs through without waiting; cookies and
 * keychain are cleared in the background. logOutOnPhone reaches it through a mutation and
 * dispatches logoutSuccess only afterwards.
 */
import { removePubmaticExternalUserId } from '../../ads/pubmaticExternalUserId';
import { Tracker } from '../../analytics/Tracker';
import { AppActions } from '../../Config/appState';
import { SSOConfigSelector } from '../../Config/configSelectors';
import { getDeviceId } from '../../Config/deviceIdentity';
import { notificationCenterApi } from '../../engagement/notificationCenter/notificationCenterApi';
import { updateThirdPartySetting } from '../../engagement/updateThirdPartySetting';
import { CommonListActions } from '../../lists/commonListActions';
import { ListType } from '../../lists/listTypes';
import { resetMyMembershipPoint } from '../../member/points/myMembershipPointState';
import { removeAllBookmark } from '../../personal/bookmarkState';
import { MyContentActions } from '../../personal/myContentState';
import type { AppDispatch } from '../../shell/store/hooks';
import type { RootState } from '../../shell/store/rootState';
import { clearMyReactions } from '../../stories/reactionsState';
import { clearLoginTokensFromKeyChain } from '../loginTokenKeychain';
import { endLogin } from '../sameMember';
import { clearCookieOnLogout } from '../ssoCookies';
import { TokenActions } from '../tokens/tokensState';
import { dropMemberResults } from './dropMemberResults';

/**
 * For the clearing in the background: a failure there must not surface as an unhandled rejection.
 */
const ignoreFailure = () => undefined;

/** Clears everything outside the session that belongs to the member. */
export function clearMemberState(dispatch: AppDispatch, state: RootState): void {
  endLogin();
  Tracker.setProfile({ accountId: '' });
  clearCookieOnLogout(SSOConfigSelector(state), false).catch(ignoreFailure);
  // The deletion joins the keychain's queue: it follows a write already asked for and precedes one
  // asked for later, so nothing here has to wait for it.
  clearLoginTokensFromKeyChain().catch(ignoreFailure);
  updateThirdPartySetting();
  removePubmaticExternalUserId();
  dispatch(removeAllBookmark());
  dispatch(notificationCenterApi.endpoints.resetNotification.initiate());
  dispatch(MyContentActions.reset());
  dispatch(CommonListActions.clearList({ listType: ListType.BOOKMARK_ARTICLE }));
  dispatch(TokenActions.resetTokens());
  dispatch(resetMyMembershipPoint());
  dispatch(clearMyReactions());
  dropMemberResults(dispatch);
  // With the member gone the segments are asked for by device; the follow-up of a login asks by
  // account.
  dispatch(AppActions.getAspSegmentIds({ deviceId: getDeviceId() }));
}
