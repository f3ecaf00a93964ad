import { getNotificationsEnabled } from '../../platform/hostApp';

/** Whether the system lets the app post notifications. */
export const isAppNotificationsEnabled = (): Promise<boolean> =>
  new Promise((resolve) => getNotificationsEnabled((isEnabled) => resolve(isEnabled === true)));

/** Finer choices about notifications, such as sounds; none, as Android tells an app only whether it may post. */
export const getNotificationSettings = async (): Promise<Record<string, unknown> | null> => null;
