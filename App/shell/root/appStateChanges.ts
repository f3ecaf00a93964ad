/*
 * Holds what the app does when it comes to the front and when it leaves. The two halves meet in
 * the store: onLeave stamps the time and lowers the reload flag, and onForeground works out the
 * absence from that stamp and may raise the flag. Token renewal and the push switch are exported
 * as well, because onMount needs them when no return has happened yet.
 */
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { appConfigSelector } from '../../Config/configSelectors';
import { isInTtsWhitelist } from '../../Config/deviceIdentity';
import {
  backgroundTimeSelector,
  notificationSubscriptionChanged,
  shouldAppReload,
  startToReloadSelector,
  stayInBackground,
} from '../../Config/userSetting';
import { isAppNotificationsEnabled } from '../../engagement/notificationSettings';
import { updateLastAppOpenAtIfNeeded } from '../../engagement/review/reviewState';
import { TTSPlayer } from '../../media/speech/TTSPlayer';
import { authApi } from '../../session/authApi';
import { isLoggedInSelector, refreshTokenSelector } from '../../session/sessionSelectors';
import { heldTokensUpdatedSelector } from '../../session/tokens/tokenSelectors';
import { TokenActions } from '../../session/tokens/tokensState';
import { updateServiceTokensIfNeeded } from '../../session/tokens/updateServiceTokensIfNeeded';
import { getActiveRoute } from '../navigation/navigation';
import type { AppStore } from '../store/hooks';

const FORCE_LOGOUT_CHECK_DELAY_MS = 600;

export function renewServiceTokensIfNeeded({ dispatch, getState }: AppStore): void {
  // One snapshot, so that the login, the tokens and their age belong together.
  const state = getState();
  updateServiceTokensIfNeeded({
    appConfig: appConfigSelector(state),
    isLoggedIn: isLoggedInSelector(state),
    tokensLastUpdated: heldTokensUpdatedSelector(state),
    generateTokensRequest: () => dispatch(TokenActions.generateTokensRequest()),
    refreshToken: refreshTokenSelector(state),
  });
}

/** Keeps the push switch of the settings like the system's. */
export async function handleNotificationSubscriptionChanged({ dispatch }: AppStore): Promise<void> {
  dispatch(notificationSubscriptionChanged({ isPushEnabled: await isAppNotificationsEnabled() }));
}

/** Whole seconds since the app left the foreground; nothing when it never has. */
export function getSecondsInBackground({ getState }: AppStore): number | undefined {
  const leftAt = backgroundTimeSelector(getState());
  // Rounded down: 3599.9 s count as 3599, which is still below a limit of 3600.
  return leftAt ? Math.floor((Date.now() - leftAt) / 1000) : undefined;
}

/** After a long stay in the background the lists of the screen in front load again. */
function decideReload(store: AppStore) {
  const { reloadAppTime } = appConfigSelector(store.getState());
  const seconds = getSecondsInBackground(store);
  // No earlier leave or no limit in the config means no reload; a stay equal to the limit is
  // enough.
  if (seconds !== undefined && reloadAppTime !== undefined && seconds >= reloadAppTime) {
    store.dispatch(shouldAppReload(true));
  }
}

export function onForeground(store: AppStore, checkForUnseenNotification: () => void): void {
  const { dispatch, getState } = store;
  renewServiceTokensIfNeeded(store);
  dispatch(updateLastAppOpenAtIfNeeded());
  // Runs synchronously, so listeners called later for the same event already find the flag.
  decideReload(store);
  checkForUnseenNotification();
  Tracker.trackEvent(EVT_CATEGORY.APP_STATE, EVT_ACTION.APP_STATE_FOREGROUND, {
    last_background_ts: Date.now(),
  });
  Tracker.dispatchEvents();
  handleNotificationSubscriptionChanged(store);
  if (isLoggedInSelector(getState())) {
    setTimeout(() => {
      const { checkForceLogoutStatus } = authApi.endpoints;
      // Without forceRefetch a cached answer could stand in for a new one; without a subscription
      // there is nothing to release afterwards.
      dispatch(checkForceLogoutStatus.initiate(undefined, { forceRefetch: true, subscribe: false }));
    }, FORCE_LOGOUT_CHECK_DELAY_MS);
  }
}

/** Android may report "inactive" on the way to "background", or by itself. */
export function onLeave(next: 'background' | 'inactive', { dispatch, getState }: AppStore): void {
  // Read before stayInBackground below replaces it.
  const previousBackgroundTime = backgroundTimeSelector(getState());
  // Lowered on leaving and not on return, so the flag stays up for the whole visit.
  if (startToReloadSelector(getState())) dispatch(shouldAppReload(false));
  // Stamped for both states: after inactive at 10 s and background at 12 s, the absence counts
  // from 12.
  dispatch(stayInBackground(Date.now()));
  if (next !== 'background') return;

  Tracker.trackEvent(EVT_CATEGORY.APP_STATE, EVT_ACTION.APP_STATE_BACKGROUND, {
    last_foreground_ts: previousBackgroundTime ?? null,
  });
  Tracker.dispatchEvents();
  const { isTtsEnabled, ttsWhitelist } = appConfigSelector(getState());
  if (isTtsEnabled && isInTtsWhitelist(ttsWhitelist ?? []) && getActiveRoute()?.name === 'ArticleDetail') {
    TTSPlayer.pause();
  }
}
