import { isInternalLink, parseLink } from './webLink';

export type WebSource =
  { uri: string; headers?: Record<string, string> } | { html: string; baseUrl?: string };

const LOOPBACK = /^(localhost|127(\.\d+){3}|\[::1\])$/;

/** Nobody on the way can read what is sent there. */
function isPrivate(uri: string): boolean {
  const { host = '', protocol } = parseLink(uri) ?? {};
  return protocol === 'https:' || (protocol === 'http:' && LOOPBACK.test(host));
}

/** Adds the member's token to requests for the service's own pages, and to no others. */
export const getSourceWithToken = (
  source: WebSource,
  headerName: string,
  token?: string | null,
): WebSource =>
  'uri' in source && headerName && token && isInternalLink(source.uri) && isPrivate(source.uri)
    ? { ...source, headers: { [headerName]: token } }
    : source;
