/*
 * Builds the options of the phone verification route: a shared header title component, a fixed
 * screen name, and a title that is undefined without route params.
 */
import { screenNames } from '../../analytics/screenNames';
import { HeaderTitle } from '../../design/header/HeaderTitle';
import type { RouteOptions } from '../../shell/navigation/routeOptions';
import type { VerifyPhoneNumberParams } from '../routeParams';

export const verifyPhoneNumberNavigationOptions = (route: {
  params?: VerifyPhoneNumberParams;
}): RouteOptions => ({
  headerTitle: HeaderTitle,
  screenName: screenNames.VERIFY_PHONE_NUMBER,
  title: route.params?.title,
});
