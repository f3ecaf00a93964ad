/*
 * Offers the push service in a browser: clicks come from host events, permission from the
 * Notification API, and tags stay in memory until the page is reloaded.
 */
import { listenToHost } from './browser/hostEvents';
import { openNotificationSetting } from './hostApp.web';
import type { pushService as AndroidPushService, PushNotification } from './pushService';

export type { PushNotification };

const tags: Record<string, string> = {};

export const getOneSignalSubscriptionId = async (): Promise<string | null> => 'browser';

/** A click on a notification comes as the host event "push-click". */
export const pushService: typeof AndroidPushService = {
  initialize: () => undefined,
  addClickListener: (listener) => listenToHost<PushNotification>('push-click', listener),
  // A copy, so that changes to the answer don't reach the stored tags.
  getTags: async () => ({ ...tags }),
  async requestPermission(shouldFallBackToSettings) {
    // After its first answer a browser asks no more.
    const canAsk = 'Notification' in window && Notification.permission !== 'denied';
    if (canAsk) return (await Notification.requestPermission()) === 'granted';
    // The settings aren't waited for: the answer is false whatever the reader changes there.
    if (shouldFallBackToSettings) openNotificationSetting();
    return false;
  },
  addTag: (name, value) => {
    tags[name] = value;
  },
  removeTag: (name) => {
    delete tags[name];
  },
  addInAppMessageTrigger: () => undefined,
};
