import branch from 'react-native-branch';

export interface OpenedLink {
  error?: unknown;
  /** What the service delivered with the link, the link itself under `link`. */
  params?: Record<string, unknown>;
}

/** The link-attribution service. */
export const linkService = {
  /** Reports every opened link, the one that started the app included. */
  subscribe: (listener: (opened: OpenedLink) => void): (() => void) =>
    branch.subscribe(({ error, params }) => listener({ error, params })),
  setIdentity: (identity: string): void => branch.setIdentity(identity),
  /** Hands a link of the service back to it: what it leads to comes through `subscribe`. */
  openURL: (url: string): void => branch.openURL(url, { newActivity: true }),
};
