/*
 * Header options for two email steps. The first is a function because its title may come with the
 * route; the second is the same for every visit, so a plain object will do.
 */
import { screenNames } from '../../analytics/screenNames';
import { HeaderTitle } from '../../design/header/HeaderTitle';
import { t } from '../../localisation/i18n';
import type { RouteOptions } from '../../shell/navigation/routeOptions';
import type { EmailParams } from '../routeParams';

export const bindEmailNavigationOptions = ({ route }: { route: { params?: EmailParams } }): RouteOptions => ({
  headerTitle: HeaderTitle,
  title: route.params?.title ?? t('bindEmailScreen'),
});

export const emailPasswordNavigationOptions: RouteOptions = {
  headerTitle: HeaderTitle,
  screenName: screenNames.EMAILPASSWORD_LOGIN,
  title: t('emailLogin'),
};
