import { listenToHost } from './browser/hostEvents';
import type { linking as AndroidLinking } from './linking';

/** The page's address may carry a launch link as `?link=…`; later ones come as the host event "url". */
export const linking: typeof AndroidLinking = {
  getInitialURL: async () => new URLSearchParams(location.search).get('link'),
  addURLListener: (listener) => listenToHost<string>('url', listener),
  openURL: async (url) => {
    if (!/^(https?|mailto|tel|sms):/i.test(url)) throw new Error(`No app for ${url}`);
    window.open(url, '_blank', 'noopener');
  },
};
