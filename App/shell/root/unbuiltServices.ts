import type { AppDispatch } from '../store/hooks';
import type { RootState } from '../store/rootState';

/** Operations that the root container calls and later work brings. Each answers as if it had nothing to do. */

export const DEFAULT_FEED = 'userfeed';
export const CHECK_UNSEEN_INTERVAL_MS = 300000;

/** When the notification feed was last read, in milliseconds; 0 for never. */
export const lastCheckUnseenNotificationSelector = (_state: RootState): number => 0;

/** Reads the feed, and keeps it in use from then on. */
export const subscribeToNotifications = (
  _dispatch: AppDispatch,
  _feed: string,
): { refetch: () => void } | undefined => undefined;
