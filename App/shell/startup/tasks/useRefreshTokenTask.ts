/*
 * Decides once per start what happens to the login: renew the tokens, log out, renew only the UID2
 * token, or nothing. The decision is made from one snapshot of the store, and the task ends when
 * no token fetch is under way.
 */
import { useRefreshTokenMutation } from '../../../ads/uid2Api';
import { EVT_ACTION, EVT_CATEGORY } from '../../../analytics/events';
import { Tracker } from '../../../analytics/Tracker';
import { authApi } from '../../../session/authApi';
import { getJwtExpTsInMS } from '../../../session/jwt';
import {
  accountIdSelector,
  allowToRefreshTokenSelector,
  isLoggedInSelector,
  isTokenFetchingSelector,
  isUserJwtExpiredSelector,
  refreshTokenSelector,
} from '../../../session/sessionSelectors';
import {
  tokensLastUpdatedSelector,
  uid2RefreshResponseKeySelector,
} from '../../../session/tokens/tokenSelectors';
import { useAppStore } from '../../store/hooks';
import type { RootState } from '../../store/rootState';
import { appBuildNumberFromStoreSelector, forceRefreshTokenVersionNumberSelector } from '../startupSelectors';
import { useCompletionCheck, useReduxStateTaskRunner } from '../taskManager';

function trackExpiredLogin(state: RootState) {
  const expiryMs = getJwtExpTsInMS(refreshTokenSelector(state));
  // The expiry is turned from milliseconds into seconds, and is null when the token has none that
  // can be read.
  Tracker.trackEvent(EVT_CATEGORY.SESSION, EVT_ACTION.LOGIN_EXPIRED, {
    accountId: accountIdSelector(state),
    refresh_token_expiry_ts: expiryMs === undefined ? null : Math.floor(expiryMs / 1000),
    refresh_token_request_ts: tokensLastUpdatedSelector(state),
  });
}

/** Whether this build asks for new login tokens once, however long the old ones are good for. */
function isRefreshForced(state: RootState, buildNumber: number) {
  // With 90 stored, build 100 running and a limit of 95, the refresh is forced. Once 100 has been
  // stored the numbers are equal and it is not asked for again. A missing stored number counts as
  // 0.
  const storedBuildNumber = appBuildNumberFromStoreSelector(state);
  const forcedBelow = forceRefreshTokenVersionNumberSelector(state) ?? 0;
  return storedBuildNumber !== buildNumber && forcedBelow > (storedBuildNumber ?? 0);
}

export function useRefreshTokenTask(buildNumber: number) {
  const { dispatch, getState } = useAppStore();
  const areCompleted = useCompletionCheck();
  const [refreshUid2Token] = useRefreshTokenMutation();

  const start = () => {
    // The configuration brings the limit for forced refreshes, tracking has to be ready for the
    // expiry event, and the keychain comparison should see the tokens from before the refresh.
    if (!areCompleted('tracking', 'firebaseRemoteConfig', 'keyChain')) return false;
    const state = getState();
    const isLoggedIn = isLoggedInSelector(state);
    const isExpired = isUserJwtExpiredSelector(state);
    // A forced refresh comes first and does not ask for an expired token. An expired login that
    // may not be refreshed ends in a logout.
    if (
      (isLoggedIn && isRefreshForced(state, buildNumber)) ||
      (isExpired && allowToRefreshTokenSelector(state))
    ) {
      dispatch(authApi.endpoints.requestColdStartRefreshAccount.initiate());
    } else if (isExpired) {
      trackExpiredLogin(state);
      dispatch(authApi.endpoints.logout.initiate());
    } else if (isLoggedIn && uid2RefreshResponseKeySelector(state)) {
      refreshUid2Token();
    }
    return true;
  };
  // Only the end of the fetch counts, not whether it brought new tokens.
  useReduxStateTaskRunner('refreshToken', start, [], () => !isTokenFetchingSelector(getState()));
}
