/*
 * Turns an arrived link into a route that carries its own origin. The link is unwrapped, read by
 * the web reader or the app-scheme reader, and the result gets a deepLinkQuery among its params.
 * Links of other schemes, and links without a route, give undefined.
 */
import { DeepLinkFormatOption, type DeepLinkSource } from './deepLinkState';
import type { LinkRoute } from './linkRoute';
import { readUrl } from './parseUrl';
import { type LinkOptions, readUrlScheme } from './parseUrlScheme';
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
  const isWebLink = isHttpProtocol(link);
  if (!isWebLink && !isOwnScheme(parseLink(link)?.protocol ?? '')) return undefined;
  // The query is taken below from read.link rather than from link. Format and source are written
  // after it, so parameters of the same name in a link cannot replace them.
  const read = isWebLink ? readUrl(link) : readUrlScheme(link, options);
  return (
    read && {
      name: read.route.name,
      params: {
        ...read.route.params,
        deepLinkQuery: {
          ...parseLink(read.link)?.query,
          deeplinkFormat: isWebLink ? DeepLinkFormatOption.Link : DeepLinkFormatOption.UrlScheme,
          deeplinkSource: source,
        },
      },
    }
  );
}
