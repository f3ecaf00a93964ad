import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '../shell/store/rootState';

/** The request whose cached answer every part of the app reads. */
const USER_FEED_REQUEST = 'getGetStreamNotifications({"feed":"userfeed"})';

export const unreadNotificationCountSelector = createSelector(
  (state: RootState) => state.notificationCenterApi.queries[USER_FEED_REQUEST]?.data,
  (entries): number => ((entries ?? []) as { isRead: boolean }[]).filter(({ isRead }) => !isRead).length,
);
