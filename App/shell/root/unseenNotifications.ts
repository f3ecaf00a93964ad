/*
 * Reads the notification feed again for a logged-in member whose last check is older than the
 * interval. The first due call starts the query and keeps its handle in the closure, which the
 * later ones use.
 */
import { notificationCenterApi } from '../../engagement/notificationCenter/notificationCenterApi';
import {
  CHECK_UNSEEN_INTERVAL_MS,
  DEFAULT_FEED,
} from '../../engagement/notificationCenter/notificationCenterConstants';
import { lastCheckUnseenNotificationSelector } from '../../engagement/notificationCenter/notificationCenterSelectors';
import { isLoggedInSelector } from '../../session/sessionSelectors';
import type { AppStore } from '../store/hooks';

const { getGetStreamNotifications } = notificationCenterApi.endpoints;

/** Reads a member's notifications again when they are old. The list stays in use from the first time on. */
export function createUnseenNotificationCheck({ dispatch, getState }: AppStore) {
  let subscription: { refetch: () => unknown } | undefined;

  return function checkForUnseenNotificationIfNeeded() {
    const state = getState();
    const isOld = Date.now() - lastCheckUnseenNotificationSelector(state) > CHECK_UNSEEN_INTERVAL_MS;
    if (!isLoggedInSelector(state) || !isOld) return;
    // Initiating a second time would add another subscription to the same list; the kept handle
    // reads it again under the first.
    if (subscription) subscription.refetch();
    else subscription = dispatch(getGetStreamNotifications.initiate({ feed: DEFAULT_FEED }));
  };
}
