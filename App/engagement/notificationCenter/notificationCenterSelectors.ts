import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '../../shell/store/rootState';
import { notificationCenterApi } from './notificationCenterApi';
import { DEFAULT_FEED } from './notificationCenterConstants';

/** The one cached list that every part of the app reads. */
const listSelector = notificationCenterApi.endpoints.getGetStreamNotifications.select({ feed: DEFAULT_FEED });

export const unreadNotificationCountSelector = createSelector(
  listSelector,
  ({ data = [] }) => data.filter(({ isRead }) => !isRead).length,
);

/** When the list was last read, in milliseconds; 0 for never. */
export const lastCheckUnseenNotificationSelector = (state: RootState): number =>
  listSelector(state).fulfilledTimeStamp ?? 0;
