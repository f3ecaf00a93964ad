import { type NotificationClickEvent, OneSignal } from 'react-native-onesignal';

export interface PushNotification {
  body?: string;
  launchURL?: string;
  /** The sender's own data. */
  additionalData?: { url?: string; push_id?: string };
}

type ClickListener = (notification: PushNotification) => void;

let clickListener: ClickListener | undefined;
/** After the back key no view listens until the click itself has opened the app again. */
let missedClick: PushNotification | undefined;
let isHearingClicks = false;

function hearClicks(): void {
  if (isHearingClicks) return;
  isHearingClicks = true;
  OneSignal.Notifications.addEventListener('click', ({ notification }: NotificationClickEvent) => {
    if (clickListener) clickListener(notification);
    else missedClick = notification;
  });
}

/** Of this device; null while it has none. */
export const getOneSignalSubscriptionId = (): Promise<string | null> =>
  OneSignal.User.pushSubscription.getIdAsync();

export const pushService = {
  initialize: (appId: string): void => OneSignal.initialize(appId),
  /** Also tells of the last click that nobody heard. Gives the function that stops the listening. */
  addClickListener(listener: ClickListener): () => void {
    hearClicks();
    clickListener = listener;
    const missed = missedClick;
    missedClick = undefined;
    if (missed) listener(missed);
    return () => {
      if (clickListener === listener) clickListener = undefined;
    };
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
