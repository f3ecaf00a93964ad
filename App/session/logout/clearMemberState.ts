import { removePubmaticExternalUserId } from '../../ads/pubmaticExternalUserId';
import { Tracker } from '../../analytics/Tracker';
import { AppActions } from '../../Config/appState';
import { SSOConfigSelector } from '../../Config/configSelectors';
import { getDeviceId } from '../../Config/deviceIdentity';
import { CommonListActions } from '../../lists/commonListActions';
import { ListType } from '../../lists/listTypes';
import { resetMyMembershipPoint } from '../../member/myMembershipPointState';
import { notificationCenterApi } from '../../notifications/notificationCenterApi';
import { updateThirdPartySetting } from '../../notifications/updateThirdPartySetting';
import { removeAllBookmark } from '../../personalLists/bookmarkState';
import { MyContentActions } from '../../personalLists/myContentState';
import { clearMyReactions } from '../../reactions/reactionsState';
import type { AppDispatch } from '../../shell/store/hooks';
import type { RootState } from '../../shell/store/rootState';
import { clearLoginTokensFromKeyChain } from '../loginTokenKeychain';
import { clearCookieOnLogout } from '../ssoCookies';
import { TokenActions } from '../tokens/tokensState';
import { dropMemberResults } from './dropMemberResults';

const ignoreFailure = () => undefined;

/** Clears everything outside the session that belongs to the member. */
export function clearMemberState(dispatch: AppDispatch, state: RootState): void {
  Tracker.setProfile({ accountId: '' });
  clearCookieOnLogout(SSOConfigSelector(state), false).catch(ignoreFailure);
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
  dispatch(AppActions.getAspSegmentIds({ deviceId: getDeviceId() }));
}
