/*
 * Header options for the login screen, built per route because the opener may pass a title;
 * without one the standard title is used.
 */
import { screenNames } from '../../analytics/screenNames';
import { HeaderTitle } from '../../design/header/HeaderTitle';
import { t } from '../../localisation/i18n';
import type { RouteOptions } from '../../shell/navigation/routeOptions';
import type { LoginParams } from '../routeParams';

export const loginNavigationOptions = ({ route }: { route: { params?: LoginParams } }): RouteOptions => ({
  headerTitle: HeaderTitle,
  screenName: screenNames.LOGIN,
  title: route.params?.title ?? t('loginTitle'),
});
