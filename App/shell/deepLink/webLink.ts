import { URL } from '../../../platform/url';
import { getBuildConfig } from '../../Config/buildConfig';
import { getAppVersionNumber } from '../../Config/deviceIdentity';

/** Decodes once; a text with a malformed escape stays as it is. */
export function decodeURIComponentSafely(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** Undoes the encoding of a whole link. Any other stays as it is: its values are decoded apart, and once. */
export const unwrapLink = (link: string): string => (toUrl(link) ? link : decodeURIComponentSafely(link));

export interface ParsedLink {
  /** In lower case with its colon, such as "https:". */
  protocol: string;
  /** In lower case, without the port. */
  host: string;
  path: string;
  /** The texts between the slashes of the path. */
  segments: string[];
  query: Partial<Record<string, string>>;
  /** With its "#"; empty when there is none. */
  fragment: string;
}

/**
 * Every decision about where a link leads is taken on this one reading of it, the same as a browser's: a
 * backslash or a user name in front of the host fools no check.
 */
export function parseLink(link: string | null | undefined): ParsedLink | null {
  const url = toUrl(link);
  if (!url) return null;
  const path = decodeURIComponentSafely(url.pathname);
  return {
    protocol: url.protocol,
    host: url.hostname.toLowerCase(),
    path,
    segments: url.pathname.split('/').slice(1).map(decodeURIComponentSafely),
    query: Object.fromEntries(url.searchParams),
    fragment: decodeURIComponentSafely(url.hash),
  };
}

function toUrl(link: string | null | undefined) {
  try {
    return link ? new URL(link) : null;
  } catch {
    return null;
  }
}

/** The given values win; a fragment takes the place of the URL's own, none removes it. */
export function appendParams(
  url: string,
  params: Record<string, string | number>,
  fragment?: string | null,
): string {
  const result = toUrl(url);
  if (!result) return url;
  for (const [name, value] of Object.entries(params)) result.searchParams.set(name, String(value));
  result.hash = fragment ?? '';
  return result.href;
}

/** Tells a page of the service that the app shows it. */
export const withCommonParams = (url: string): string =>
  appendParams(url, { appVersion: getAppVersionNumber(), os: 'android', platform: 'app' }, toUrl(url)?.hash);

export function getUrlWithProtocol(url: string): string {
  if (url.startsWith('http')) return url;
  return url.startsWith('//') ? `https:${url}` : `https://${url}`;
}

const HTTP_PROTOCOLS = ['http:', 'https:'];

export const isHttpProtocol = (url: string | null | undefined): boolean =>
  HTTP_PROTOCOLS.includes(toUrl(url)?.protocol ?? '');

/** Whether the URL's host is one of the domains or lies below one. */
export function isInDomainList(
  domains: readonly string[] | null | undefined,
  url: string | null | undefined,
): boolean {
  const host = parseLink(url)?.host;
  return Boolean(
    host && domains?.some((domain) => domain && (host === domain || host.endsWith(`.${domain}`))),
  );
}

export function isInternalLink(url: string | null | undefined): boolean {
  const ownHost = getBuildConfig('WEB_HOSTNAME');
  return ownHost !== undefined && isInDomainList([ownHost], url);
}

const LOOPBACK = /^(localhost|127(\.\d+){3}|\[::1\])$/;

/** Nobody on the way can read what is sent there, or change what comes from there. */
export function isPrivateLink(url: string | null | undefined): boolean {
  const { host = '', protocol } = parseLink(url) ?? {};
  return protocol === 'https:' || (protocol === 'http:' && LOOPBACK.test(host));
}

/** A link of the link-attribution service. */
export function isBranchUrl(url: string | null | undefined): boolean {
  const host = parseLink(url)?.host;
  return Boolean(
    host && [getBuildConfig('BRANCH_BASE_DOMAIN'), getBuildConfig('BRANCH_CUSTOM_DOMAIN')].includes(host),
  );
}

/** Whether the scheme is the app's own. */
export function isOwnScheme(protocol: string): boolean {
  const start = getBuildConfig('URL_SCHEME_PROTOCOL_STARTS_WITH');
  return Boolean(start && protocol.startsWith(start));
}

const getScheme = (text: string) => text.match(/^[a-z][a-z\d+.-]*:/i)?.[0].toLowerCase();

/** An entry without a scheme of its own ends the search. */
export function parseUrlProtocol(scheme: string, schemes: readonly string[]): boolean {
  for (const entry of schemes) {
    if (entry === scheme) return true;
    const entryScheme = getScheme(entry);
    if (!entryScheme) return false;
    if (scheme.endsWith(entryScheme)) return true;
  }
  return false;
}

/** Whether the link belongs to another app of the phone. */
export function handleExternalApp(url: string, schemes: readonly string[]): boolean {
  const protocol = toUrl(url)?.protocol;
  return Boolean(protocol && !HTTP_PROTOCOLS.includes(protocol) && parseUrlProtocol(protocol, schemes));
}
