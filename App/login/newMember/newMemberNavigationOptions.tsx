/*
 * Builds the header of the NewMember screen from its route params, through which the screen hands
 * over its submit function and whether the button is disabled.
 */
import { screenNames } from '../../analytics/screenNames';
import { HeaderTextButton } from '../../design/header/HeaderTextButton';
import { t } from '../../localisation/i18n';
import type { RouteOptions } from '../../shell/navigation/routeOptions';
import type { NewMemberParams } from '../routeParams';

export const newMemberNavigationOptions = ({
  route: { params = {} },
}: {
  route: { params?: NewMemberParams };
}): RouteOptions => ({
  // Renders nothing in place of the back arrow, so the header offers no way back into the login
  // screens.
  headerLeft: () => null,
  headerRight: () => (
    <HeaderTextButton
      disabled={params.isHeaderButtonDisabled}
      handlePressed={() => params.handleSubmitEditing?.()}
      nickNameIsEmpty={params.isHeaderButtonDisabled}
      text={t('finish')}
    />
  ),
  screenName: screenNames.NEW_MEMBER,
  title: t('personalInfo'),
});
