/*
 * Supplies the analytics name and translated title, looked up anew at each call.
 */
import { screenNames } from '../../analytics/screenNames';
import { t } from '../../localisation/i18n';
import type { RouteOptions } from '../../shell/navigation/routeOptions';

export const boundAccountsNavigationOptions = (): RouteOptions => ({
  screenName: screenNames.BIND_ACCOUNTS,
  title: t('boundAccounts'),
});
