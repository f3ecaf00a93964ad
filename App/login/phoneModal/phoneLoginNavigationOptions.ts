/*
 * Fixed options for the phone login route; the title is translated once, when the module loads.
 */
import { screenNames } from '../../analytics/screenNames';
import { t } from '../../localisation/i18n';
import type { RouteOptions } from '../../shell/navigation/routeOptions';

export const phoneLoginNavigationOptions: RouteOptions = {
  headerShown: true,
  screenName: screenNames.PHONE_LOGIN,
  title: t('newLogin.loginVerification'),
};
