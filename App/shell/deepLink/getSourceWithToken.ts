import { isInternalLink, isPrivateLink } from './webLink';

type WebSource = { uri: string; headers?: Record<string, string> } | { html: string; baseUrl?: string };

/** Whether a page is loaded with the member's token: the service's own are, and no others. */
export const takesToken = (url = '') => isInternalLink(url) && isPrivateLink(url);

export const getSourceWithToken = (
  source: WebSource,
  headerName: string,
  token?: string | null,
): WebSource =>
  'uri' in source && headerName && token && takesToken(source.uri)
    ? { ...source, headers: { [headerName]: token } }
    : source;
