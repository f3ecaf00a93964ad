import { listenToHost } from './browser/hostEvents';
import type { linkService as AndroidLinkService, OpenedLink } from './linkService';

export type { OpenedLink };

/** Opened links come as the host event "link-service". */
export const linkService: typeof AndroidLinkService = {
  subscribe: (listener) => listenToHost<OpenedLink>('link-service', listener),
  setIdentity: () => undefined,
  openURL: () => undefined,
};
