/*
 * Builds the header options of a phone number route: its own title wins, and the translated
 * 'bindPhoneNumber' stands in without one.
 */
import { HeaderTitle } from '../../design/header/HeaderTitle';
import { t } from '../../localisation/i18n';
import type { RouteOptions } from '../../shell/navigation/routeOptions';
import type { PhoneNumberParams } from '../routeParams';

export const bindPhoneNumberNavigationOptions = (route: { params?: PhoneNumberParams }): RouteOptions => ({
  headerTitle: HeaderTitle,
  title: route.params?.title ?? t('bindPhoneNumber'),
});
