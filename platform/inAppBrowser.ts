import { InAppBrowser } from 'react-native-inappbrowser-reborn';

/** A tab of the phone's browser that opens over the app. */
export const inAppBrowser = {
  isAvailable: (): Promise<boolean> => InAppBrowser.isAvailable(),
  // Without an entry in the list of recent apps, the tab closes as soon as the reader looks into another app.
  open: (url: string, options: Record<string, unknown>): Promise<unknown> =>
    InAppBrowser.open(url, { ...options, showInRecents: true }),
};
