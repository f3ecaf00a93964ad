import type { NavigationState, Route } from '@react-navigation/native';
import { APP_OPEN_AD_TYPE } from '../../ads/appOpenAdType';
import { Tracker } from '../../analytics/Tracker';
import { articleRoutes } from '../../article/articleRoutes';
import { getAppOpenAdType } from '../deepLink/linkOrigin';
import type { DeepLinkQuery } from '../deepLink/parseDeepLink';
import { getActiveRoute, isTabHomeRoute, navigationRef } from '../navigation/navigation';
import type { RouteOptions } from '../navigation/routeOptions';

type AnyRoute = Route<string, object | undefined>;

export interface RouteMemory {
  /** The focused route at the last change of the navigation. */
  last?: Pick<AnyRoute, 'name' | 'params'>;
  /** The screen in front was opened by a link from outside, and shows an ad of its own. */
  isDeepLinkToShowArticleAOAPage: boolean;
}

export const createRouteMemory = (): RouteMemory => ({ isDeepLinkToShowArticleAOAPage: false });

/** Reports the screen that came to the front. */
export function onNavigationStateChange(
  state: NavigationState | undefined,
  memory: RouteMemory,
  checkForUnseenNotification: () => void,
): void {
  if (!state || !navigationRef.current) return;
  const route = getActiveRoute();
  const { screenName } = (navigationRef.getCurrentOptions() ?? {}) as RouteOptions;
  if (route?.name !== memory.last?.name) {
    if (screenName) {
      const { deepLinkQuery } = (route?.params ?? {}) as { deepLinkQuery?: DeepLinkQuery };
      Tracker.trackScreenView(screenName, { ...deepLinkQuery });
    }
    if (isTabHomeRoute(state)) checkForUnseenNotification();
  }
  memory.last = { name: route?.name ?? '', params: route?.params };
  const showsContent = [...articleRoutes, 'WebView'].includes(memory.last.name);
  memory.isDeepLinkToShowArticleAOAPage = showsContent && getAppOpenAdType(route) !== APP_OPEN_AD_TYPE.NONE;
}
