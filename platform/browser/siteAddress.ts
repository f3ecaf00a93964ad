import { buildConfig } from '../buildConfig';

const { WEB_HOSTNAME, WEBVIEW_BASE_URL } = buildConfig;

const isOnSite = ({ hostname }: URL) =>
  WEB_HOSTNAME !== undefined && (hostname === WEB_HOSTNAME || hostname.endsWith(`.${WEB_HOSTNAME}`));

const getRest = ({ pathname, search, hash }: URL) => `${pathname}${search}${hash}`;

/** Pages of the service's web site come from the back end that the app was built for. */
export function getFrameAddress(url: string): string {
  if (!WEBVIEW_BASE_URL || !URL.canParse(url) || !isOnSite(new URL(url))) return url;
  return `${WEBVIEW_BASE_URL}${getRest(new URL(url))}`;
}

/** The name under which the app knows an address that a page of `pageUrl` leads to. */
export function getPageUrl(address: string, pageUrl: string): string {
  if (!WEBVIEW_BASE_URL || !URL.canParse(pageUrl) || !isOnSite(new URL(pageUrl))) return address;
  return address.startsWith(WEBVIEW_BASE_URL)
    ? `${new URL(pageUrl).origin}${address.slice(WEBVIEW_BASE_URL.length) || '/'}`
    : address;
}
