/*
 * Holds the navigation options of the debug screens: mostly a tracked screen name with a title.
 * The translated titles are resolved once, when the module loads.
 */
import { screenNames } from '../../analytics/screenNames';
import { t } from '../../localisation/i18n';
import type { RouteOptions, RouteOptionsCreator } from '../../shell/navigation/routeOptions';

export const debugCookieNavigationOptions: RouteOptions = { screenName: screenNames.DEBUG_COOKIE, title: '' };

/**
 * The title comes from whoever opens the screen, as in openInfo of the debug menu. Without params
 * it is undefined and nothing throws.
 */
export const setCommonInfoScreenNavigationOptions: RouteOptionsCreator = ({ route }) => ({
  title: (route.params as { title?: string } | undefined)?.title,
});

export const webViewTestNavigationOptions: RouteOptions = {
  screenName: screenNames.WEBVIEW_TEST,
  title: t('debug.debugModeWebview'),
};

export const debugModeSegmentNavigationOptions: RouteOptions = {
  screenName: screenNames.SYNCED_SEGMENT_TEST,
  title: t('debug.debugModeSyncedSegment'),
};

export const debugModeWeChatNavigationOptions: RouteOptions = {
  screenName: screenNames.WECHAT_TEST,
  title: t('debug.debugModeWeChat'),
};
