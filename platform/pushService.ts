import { OneSignal } from 'react-native-onesignal';

export const pushService = {
  /** The tags of this device's reader. */
  getTags: (): Promise<Record<string, string>> => OneSignal.User.getTags(),
  addTag: (name: string, value: string): void => OneSignal.User.addTag(name, value),
  removeTag: (name: string): void => OneSignal.User.removeTag(name),
};
