import { getDayDiffFromNow } from '../../utilities/dateTime';
import {
  LATEST_NOTIFICATION_DAYS,
  SECTION_KEY_EARLIER,
  SECTION_KEY_LATEST,
} from './notificationCenterConstants';
import type { NotificationEntry } from './notificationGroup';

const isLatest = ({ updatedAt }: NotificationEntry) =>
  getDayDiffFromNow(updatedAt) < LATEST_NOTIFICATION_DAYS;

/** The last week's notifications and the older ones, each section named by the key of its heading. */
export const getNotificationSections = (notifications: readonly NotificationEntry[]) =>
  [
    { key: SECTION_KEY_LATEST, data: notifications.filter(isLatest) },
    { key: SECTION_KEY_EARLIER, data: notifications.filter((entry) => !isLatest(entry)) },
  ].filter(({ data }) => data.length > 0);
