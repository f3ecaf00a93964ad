/*
 * Starts the one-time work of the main UI: hot tags, review and history upkeep, tokens, the push
 * switch and, where allowed, a location event. The steps do not wait for each other, and requests
 * still open when onMount returns finish by themselves.
 */
import { pushService } from '../../../platform/pushService';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { browsingHistoryLimitSelector } from '../../Config/configSelectors';
import {
  checkPermission,
  PERMISSION_RESPONSES,
  shouldAskForPermission,
} from '../../design/permission/permissionChecks';
import { PERMISSION_TYPES } from '../../design/permission/permissionTable';
import { trimReadPromptMessages } from '../../engagement/promptMessages/promptMessageState';
import { updateLastAppOpenAtIfNeeded } from '../../engagement/review/reviewState';
import { cleanUpBrowsingHistory } from '../../personal/browsingHistoryState';
import { newsFeedApi } from '../../search/newsFeedApi';
import { getGeolocation } from '../../utilities/geolocation';
import type { AppStore } from '../store/hooks';
import { handleNotificationSubscriptionChanged, renewServiceTokensIfNeeded } from './appStateChanges';

/** Only where the reader has allowed it already; nobody is asked here. */
async function handleGeolocationGATracking() {
  const status = await checkPermission(PERMISSION_TYPES.LOCATION);
  if (shouldAskForPermission(status, new Date(), 0) !== PERMISSION_RESPONSES.AUTHORIZED) return;
  const { latitude, longitude } = await getGeolocation();
  Tracker.trackEvent(EVT_CATEGORY.SESSION, EVT_ACTION.GEOLOCATION, { lat: latitude, lon: longitude });
}

/** What the main UI sets off once, when it comes up. */
export function onMount(store: AppStore): void {
  const { dispatch, getState } = store;
  // AppLifeCycle has subscribed to the store before this, so already these dispatches run its
  // change handler, and with it the first check for an update.
  dispatch(newsFeedApi.endpoints.getHotTags.initiate(undefined, { subscribe: false }));
  dispatch(updateLastAppOpenAtIfNeeded());
  // Not awaited: finding the position must not hold up the steps below.
  handleGeolocationGATracking();
  renewServiceTokensIfNeeded(store);
  handleNotificationSubscriptionChanged(store);
  // A config without a limit is passed on as null, not undefined.
  dispatch(cleanUpBrowsingHistory(browsingHistoryLimitSelector(getState()) ?? null));
  dispatch(trimReadPromptMessages());
  pushService.addInAppMessageTrigger('PushPermissionPrompt', 'true');
}
