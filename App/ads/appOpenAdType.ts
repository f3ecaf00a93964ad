/** How the reader came to a content screen. */
export const APP_OPEN_AD_TYPE = {
  DEEPLINK: 'deeplink',
  NONE: 'none',
  PUSH: 'push notification',
} as const;
export type AppOpenAdType = (typeof APP_OPEN_AD_TYPE)[keyof typeof APP_OPEN_AD_TYPE];
