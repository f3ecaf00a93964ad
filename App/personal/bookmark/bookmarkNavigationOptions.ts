/*
 * Gives the bookmark route its tracking name and title, as a function so that the title is
 * translated at each call.
 */
import { screenNames } from '../../analytics/screenNames';
import { t } from '../../localisation/i18n';
import type { RouteOptions } from '../../shell/navigation/routeOptions';

export const bookmarkNavigationOptions = (): RouteOptions => ({
  screenName: screenNames.BOOKMARK,
  title: t('bookmarkScreen'),
});
