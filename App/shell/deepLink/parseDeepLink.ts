import { DeepLinkFormatOption, type DeepLinkSource } from './deepLinkState';
import type { LinkRoute } from './linkRoute';
import { parseUrl } from './parseUrl';
import { type LinkOptions, parseUrlScheme } from './parseUrlScheme';
import { isHttpProtocol, isOwnScheme, parseLink, unwrapLink } from './webLink';

/** Travels with every route that a link opens: the link's own parameters, and where it came from. */
export type DeepLinkQuery = Partial<Record<string, string>> & {
  deeplinkFormat?: string;
  deeplinkSource?: DeepLinkSource;
};

export interface DeepLinkRoute extends LinkRoute {
  params: Record<string, unknown> & { deepLinkQuery: DeepLinkQuery };
}

export function parseDeepLink(
  arrivedLink: string,
  source?: DeepLinkSource,
  options?: LinkOptions,
): DeepLinkRoute | undefined {
  const link = unwrapLink(arrivedLink);
  const parsed = parseLink(link);
  if (!parsed) return undefined;

  const withQuery = (route: LinkRoute | undefined, deeplinkFormat: string): DeepLinkRoute | undefined =>
    route && {
      name: route.name,
      params: {
        ...route.params,
        deepLinkQuery: { ...parsed.query, deeplinkFormat, deeplinkSource: source },
      },
    };
  if (isHttpProtocol(link)) return withQuery(parseUrl(link), DeepLinkFormatOption.Link);
  return isOwnScheme(parsed.protocol)
    ? withQuery(parseUrlScheme(link, options), DeepLinkFormatOption.UrlScheme)
    : undefined;
}
