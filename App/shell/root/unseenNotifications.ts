import { isLoggedInSelector } from '../../session/sessionSelectors';
import type { AppStore } from '../store/hooks';
import {
  CHECK_UNSEEN_INTERVAL_MS,
  DEFAULT_FEED,
  lastCheckUnseenNotificationSelector,
  subscribeToNotifications,
} from './unbuiltServices';

/** Reads a member's notifications again when they are old. */
export function createUnseenNotificationCheck({ dispatch, getState }: AppStore) {
  let subscription: { refetch: () => void } | undefined;

  return function checkForUnseenNotificationIfNeeded() {
    const state = getState();
    const isOld = Date.now() - lastCheckUnseenNotificationSelector(state) > CHECK_UNSEEN_INTERVAL_MS;
    if (!isLoggedInSelector(state) || !isOld) return;
    if (subscription) subscription.refetch();
    else subscription = subscribeToNotifications(dispatch, DEFAULT_FEED);
  };
}
