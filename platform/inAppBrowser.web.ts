/*
 * Opens the link in a new tab that gets no reference to this page.
 */
import type { inAppBrowser as AndroidInAppBrowser } from './inAppBrowser';

export const inAppBrowser: typeof AndroidInAppBrowser = {
  isAvailable: async () => true,
  open: async (url) => {
    window.open(url, '_blank', 'noopener');
    return { type: 'opened' };
  },
};
