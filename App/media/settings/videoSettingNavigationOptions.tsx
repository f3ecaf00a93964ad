import { HeaderLeft } from '../../design/header/HeaderLeft';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import type { RouteOptionsCreator } from '../../shell/navigation/routeOptions';

/** A page of the settings, or a sheet that rises over the player. */
export const videoSettingNavigationOptions: RouteOptionsCreator = ({ route }) => {
  const { mode } = (route.params ?? {}) as { mode?: string };
  return mode === 'page'
    ? {
        title: t('videoSetting.page.title'),
        animation: 'slide_from_right',
        presentation: 'card',
        headerLeft: () => <HeaderLeft iconSource={Images.icoBack} />,
      }
    : {
        title: t('videoSetting.panel.title'),
        // The sheet's own height instead of the pages'.
        headerStyle: { height: undefined } as object,
        headerLeft: () => <HeaderLeft iconSource={Images.galleryCloseBtn} />,
      };
};
