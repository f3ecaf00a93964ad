/*
 * Sends the first requests in one pass and does not await them. Four go out for everybody and five
 * more for a logged-in user. The task then counts as running until the store says that the home
 * menu has been fetched.
 */
import { homeMenuApi } from '../../../home/homeMenu/homeMenuApi';
import { isHomeMenuFetchedSelector } from '../../../home/homeMenu/homeMenuState';
import { shortcutApi } from '../../../home/shortcut/shortcutApi';
import { bookmarkApi } from '../../../personal/bookmarkApi';
import { MyContentActions } from '../../../personal/myContentState';
import { authApi } from '../../../session/authApi';
import { membershipApi } from '../../../session/membershipApi';
import { isLoggedInSelector } from '../../../session/sessionSelectors';
import { TokenActions } from '../../../session/tokens/tokensState';
import { reactionApi } from '../../../stories/reactionApi';
import { useAppStore } from '../../store/hooks';
import { useReduxStateTaskRunner } from '../taskManager';

/**
 * The request goes out even if an answer is cached, and no subscription is left behind that would
 * keep the cache entry alive.
 */
const ONCE = { forceRefetch: true, subscribe: false };

/** The first data requests. Only the very first start waits for one of them, the home menu. */
export function useFetchApiTask() {
  const { dispatch, getState } = useAppStore();

  const start = () => {
    dispatch(homeMenuApi.endpoints.getHomeMenu.initiate(undefined, ONCE));
    dispatch(reactionApi.endpoints.getConfigs.initiate(undefined, ONCE));
    dispatch(TokenActions.getCommentAccessTokenRequest());
    dispatch(shortcutApi.endpoints.allShortcuts.initiate(undefined, ONCE));
    // Login is judged at this moment; the task waits for neither keyChain nor refreshToken.
    if (!isLoggedInSelector(getState())) return true;
    dispatch(authApi.endpoints.checkForceLogoutStatus.initiate(undefined, ONCE));
    dispatch(membershipApi.endpoints.getProfile.initiate(undefined, ONCE));
    dispatch(bookmarkApi.endpoints.getSimpleBookmarkList.initiate(undefined, ONCE));
    dispatch(reactionApi.endpoints.loadMyReactions.initiate(undefined, ONCE));
    dispatch(MyContentActions.getChannelSubscriptionListRequest());
    return true;
  };
  // The runner redraws on every store change, so the arrival of the menu is noticed without any
  // watched values.
  useReduxStateTaskRunner('fetchAPI', start, [], () => isHomeMenuFetchedSelector(getState()));
}
