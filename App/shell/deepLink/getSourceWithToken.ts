import { isInternalLink, isPrivateLink } from './webLink';

type WebSource = { uri: string; headers?: Record<string, string> } | { html: string; baseUrl?: string };

/** Adds the member's token to requests for the service's own pages, and to no others. */
export const getSourceWithToken = (
  source: WebSource,
  headerName: string,
  token?: string | null,
): WebSource =>
  'uri' in source && headerName && token && isInternalLink(source.uri) && isPrivateLink(source.uri)
    ? { ...source, headers: { [headerName]: token } }
    : source;
