import { APP_OPEN_AD_TYPE, type AppOpenAdType } from '../../ads/appOpenAdType';
import { type DeepLinkSource, DeepLinkSourceOption } from './deepLinkState';
import type { DeepLinkQuery } from './parseDeepLink';

type OpenedRoute = { params?: object } | null | undefined;

const getSource = (route: OpenedRoute): DeepLinkSource | undefined =>
  (route?.params as { deepLinkQuery?: DeepLinkQuery } | undefined)?.deepLinkQuery?.deeplinkSource;

export function getAppOpenAdType(route: OpenedRoute): AppOpenAdType {
  switch (getSource(route)) {
    case DeepLinkSourceOption.Onesignal:
      return APP_OPEN_AD_TYPE.PUSH;
    case DeepLinkSourceOption.Linking:
    case DeepLinkSourceOption.Branch:
      return APP_OPEN_AD_TYPE.DEEPLINK;
    default:
      return APP_OPEN_AD_TYPE.NONE;
  }
}

/** Whether a link from outside the app opened the route. */
export const isOpenViaDeeplink = (route: OpenedRoute): boolean =>
  getAppOpenAdType(route) !== APP_OPEN_AD_TYPE.NONE;

/** The issue page shows its interstitial only to readers who came from inside the app. */
export function shouldIssuePageSplashBeDisplay(route: OpenedRoute): boolean {
  const source = getSource(route);
  return source === undefined || source === DeepLinkSourceOption.Internal;
}
