import { listenToHost } from './browser/hostEvents';
import type { pushService as AndroidPushService, PushNotification } from './pushService';

export type { PushNotification };

const tags: Record<string, string> = {};

export const getOneSignalSubscriptionId = async (): Promise<string | null> => 'browser';

/** A click on a notification comes as the host event "push-click". */
export const pushService: typeof AndroidPushService = {
  initialize: () => undefined,
  addClickListener: (listener) => listenToHost<PushNotification>('push-click', listener),
  getTags: async () => ({ ...tags }),
  requestPermission: async () => (await Notification.requestPermission()) === 'granted',
  addTag: (name, value) => {
    tags[name] = value;
  },
  removeTag: (name) => {
    delete tags[name];
  },
  addInAppMessageTrigger: () => undefined,
};
