import { getDayDiffFromNow } from '../../utilities/dateTime';
import { LATEST_NOTIFICATION_DAYS } from './notificationCenterConstants';
import type { NotificationEntry } from './notificationGroup';

const isLatest = ({ updatedAt }: NotificationEntry) =>
  getDayDiffFromNow(updatedAt) < LATEST_NOTIFICATION_DAYS;

/** The last week's notifications and the older ones, each section named by the key of its heading. */
export const getNotificationSections = (notifications: readonly NotificationEntry[]) =>
  [
    { key: 'notificationLatest', data: notifications.filter(isLatest) },
    { key: 'notificationOneWeekEarlier', data: notifications.filter((entry) => !isLatest(entry)) },
  ].filter(({ data }) => data.length > 0);
