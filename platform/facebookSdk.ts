/*
 * Turns on advertiser tracking and starts the Facebook SDK, as two separate calls.
 */
import { Settings } from 'react-native-fbsdk-next';

export const facebookSdk = {
  allowAdvertiserTracking: async (): Promise<void> => {
    await Settings.setAdvertiserTrackingEnabled(true);
  },
  initialize: (): void => Settings.initializeSDK(),
};
