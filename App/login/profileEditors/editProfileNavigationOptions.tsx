/*
 * Builds the header options of the two profile editors from their route params. The answer screen
 * needs only its names, while the text editor also gets a "finish" button whose state and action
 * the screen writes into the params.
 */
import { accessibilityLabels } from '../../design/accessibility/testProps';
import { HeaderTextButton } from '../../design/header/HeaderTextButton';
import { t } from '../../localisation/i18n';
import type { RouteOptionsCreator } from '../../shell/navigation/routeOptions';
import type { EditProfileMenuRowParams, EditProfileTextParams } from '../routeParams';

export const editProfileMenuRowScreenNavigationOptions: RouteOptionsCreator = ({ route }) => {
  const { screenName, title } = route.params as EditProfileMenuRowParams;
  return { screenName, title };
};

export const editProfileTextNavigationOptions: RouteOptionsCreator = ({ route }) => {
  const params = route.params as EditProfileTextParams;
  return {
    // `handleSave` is looked up on pressing; until the screen has set it, a press does nothing.
    headerRight: () => (
      <HeaderTextButton
        disabled={params.isHeaderButtonDisabled}
        handlePressed={() => params.handleSave?.()}
        isLoading={params.isUpdating}
        nickNameIsEmpty={params.displayNameIsEmpty}
        testPropsId={accessibilityLabels.EDIT_PROFILE.COMPLETE}
        text={t('finish')}
      />
    ),
    screenName: params.screenName,
    title: params.title,
  };
};
