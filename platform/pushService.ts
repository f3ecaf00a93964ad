import { type NotificationClickEvent, OneSignal } from 'react-native-onesignal';

export interface PushNotification {
  body?: string;
  launchURL?: string;
  /** The sender's own data. */
  additionalData?: { url?: string; push_id?: string };
}

/** Of this device; null while it has none. */
export const getOneSignalSubscriptionId = (): Promise<string | null> =>
  OneSignal.User.pushSubscription.getIdAsync();

export const pushService = {
  initialize: (appId: string): void => OneSignal.initialize(appId),
  /** Gives the function that stops the listening. */
  addClickListener(listener: (notification: PushNotification) => void): () => void {
    const onClick = ({ notification }: NotificationClickEvent) => listener(notification);
    OneSignal.Notifications.addEventListener('click', onClick);
    return () => OneSignal.Notifications.removeEventListener('click', onClick);
  },
  /** The tags of this device's reader. */
  getTags: (): Promise<Record<string, string>> => OneSignal.User.getTags(),
  /** Asks the reader to allow notifications; where the system no longer asks, its settings may open. */
  requestPermission: (fallbackToSettings: boolean): Promise<boolean> =>
    OneSignal.Notifications.requestPermission(fallbackToSettings),
  addTag: (name: string, value: string): void => OneSignal.User.addTag(name, value),
  removeTag: (name: string): void => OneSignal.User.removeTag(name),
  /** In-app messages that wait for the trigger may come up. */
  addInAppMessageTrigger: (name: string, value: string): void =>
    OneSignal.InAppMessages.addTrigger(name, value),
};
