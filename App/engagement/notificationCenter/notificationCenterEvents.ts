/*
 * Builds the payloads of the notification centre's tracking events and sends them. The payload
 * functions only compute and can be used on their own; the track functions pair each payload with
 * an action and go through one helper, which fixes the category. Each payload names the default
 * feed as its tab.
 */
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { DEFAULT_FEED } from './notificationCenterConstants';
import type { NotificationEntry } from './notificationGroup';

export const payloadForTabView = (source: string, unreadCount: number) => ({
  source,
  tab_id: DEFAULT_FEED,
  unread_count: unreadCount,
});
export const payloadForMarkAllAsReadButtonClick = () => ({
  button: 'mark_all_read',
  tab_id: DEFAULT_FEED,
});
export const payloadForLoginButtonClick = () => ({ button: 'login', tab_id: DEFAULT_FEED });
/**
 * An empty url or icon is sent as null, not as an empty string.
 */
export const payloadForItemClick = ({ icon, id, url }: NotificationEntry) => ({
  button: 'notification',
  notification_id: id,
  redirect_url: url || null,
  service_type: icon || null,
  tab_id: DEFAULT_FEED,
});

/**
 * The spread gives Tracker a fresh object, separate from the payload passed in.
 */
const track = (action: string, payload: object) =>
  Tracker.trackEvent(EVT_CATEGORY.NOTIFICATION_CENTER, action, { ...payload });

export const trackView = (source: string, unreadCount: number) =>
  track(EVT_ACTION.VIEW, payloadForTabView(source, unreadCount));
export const trackMarkAllAsRead = () => track(EVT_ACTION.CLICK, payloadForMarkAllAsReadButtonClick());
export const trackLogin = () => track(EVT_ACTION.CLICK, payloadForLoginButtonClick());
export const trackItemClick = (notification: NotificationEntry) =>
  track(EVT_ACTION.CLICK, payloadForItemClick(notification));
