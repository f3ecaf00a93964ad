/*
 * Pairs the light and the dark version of each themed picture under one key, so that a component
 * can name the picture and pick the side by theme. The pairs are plain data, resolved when the
 * module loads.
 */
import type { ImageRequireSource } from 'react-native';

/** A picture for each theme. */
export type ImagePair = { light?: ImageRequireSource; dark?: ImageRequireSource };

/**
 * The paths must stay literal, because the bundler resolves each require at build time and can't
 * follow a path put together at run time. The dark names keep to no single pattern
 * (searchNoResultDark, clearGray, crossCommentPopupWhite), so both files are spelled out for every
 * key.
 */
export const ThemeImages = {
  searchNoResult: { light: require('./searchNoResult.png'), dark: require('./searchNoResultDark.png') },
  searchError: { light: require('./searchError.png'), dark: require('./searchErrorDark.png') },
  ottServerMaintenance: {
    light: require('./ottServerMaintenance.png'),
    dark: require('./ottServerMaintenanceDark.png'),
  },
  notificationCenterLoginPromptBackground: {
    light: require('./notiCenterLoginPromptBackground.png'),
    dark: require('./notiCenterLoginPromptBackgroundDark.png'),
  },
  noNotification: { light: require('./noNotification.png'), dark: require('./noNotificationDark.png') },
  clear: { light: require('./clear.png'), dark: require('./clearGray.png') },
  more: { light: require('./icoBtnMore.png'), dark: require('./icoBtnMoreDark.png') },
  webChannelSkeleton: {
    light: require('./webChannelSkeleton.png'),
    dark: require('./webChannelSkeletonDark.png'),
  },
  zeloLogo: { light: require('./ZeloLogoLight.png'), dark: require('./ZeloLogoDark.png') },
  commentPopupClose: {
    light: require('./crossCommentPopup.png'),
    dark: require('./crossCommentPopupWhite.png'),
  },
  emptyStateNews: { light: require('./emptyStateNews.png'), dark: require('./emptyStateNewsDarkMode.png') },
  icoMemberPoint: { light: require('./icoZeloPointLight.png'), dark: require('./icoZeloPointDark.png') },
  meScreenProfileBackground: {
    light: require('./bgMeScreenProfileLight.png'),
    dark: require('./bgMeScreenProfileDark.png'),
  },
  emptyMember: { light: require('./emptyMember.png'), dark: require('./emptyMemberDark.png') },
  errorMember: { light: require('./errorMember.png'), dark: require('./errorMemberDark.png') },
  hashtagThumbnail: { light: require('./hashtagThumbnail.png'), dark: require('./hashtagThumbnailDark.png') },
};
