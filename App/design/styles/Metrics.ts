/*
 * Derives layout sizes from the window's two sides and adds fixed spacings and bar heights. The
 * shorter side counts as the width, so turning the device changes nothing.
 */
import { Dimensions } from 'react-native';

const REFERENCE_TITLE_LINE_HEIGHT = 23;
const REFERENCE_TITLE_FONT_SIZE = 18;

/**
 * Drops the fraction: a width of 360 gives 202, not 202.5.
 */
export const getHeight16To9 = (width: number) => Math.trunc((width * 9) / 16);

/** Layout constants for a window, the same whichever way the device is held. */
export function createMetrics(window: { width: number; height: number }) {
  const screenWidth = Math.min(window.width, window.height);
  const screenHeight = Math.max(window.width, window.height);
  const contentWidth = screenWidth - 24;
  const smallImageWidth = (screenWidth - 4) / 3;
  const titleLineHeight = Math.trunc((smallImageWidth * 3) / 4) / 4;
  // Scales the font along with the line. It uses the unrounded height: 25.5 / 23 * 18 is about
  // 19.96, returned as 19, while the returned line height is cut to 25.
  const titleRatio = titleLineHeight / REFERENCE_TITLE_LINE_HEIGHT;

  return {
    screenWidth,
    screenHeight,
    ratioHeight16To9: getHeight16To9(screenWidth),
    ratioHeight4To3: Math.trunc((screenWidth * 3) / 4),
    headerIconSize: screenWidth > 360 ? 24 : 20,
    articleDetail: { maxThemedUrlLength: screenWidth - 30, blockHorizontalMargin: 15 },
    commonList: {
      firstQuater: screenHeight / 4,
      thirdQuater: (screenHeight * 3) / 4,
      Top30Percent: screenHeight * 0.3,
    },
    listItem: {
      containerVerticalMargin: 12,
      containerWidth: contentWidth,
      contentWidth,
      contentHeight: getHeight16To9(contentWidth),
      smallImageWidth,
      smallImageHeight16To9: getHeight16To9(smallImageWidth),
      titleLineHeight: Math.trunc(titleLineHeight),
      titleRatio,
      titleFontSize: Math.trunc(REFERENCE_TITLE_FONT_SIZE * titleRatio),
      badgePadding: 4,
    },
    dot: { small: 8, large: 12 },
    icons: { large: 24, medium: 20, small: 16 },
    headerHeight: 48,
    navBarHeight: 54,
    menuBarTabHeight: 40,
    menubarTabIndicatorHeight: 2,
    lcsBarHeight: 40,
    searchHeaderBarHeight: 48,
    searchHeaderBarShadowHeight: 4,
    snackBarMinHeight: 48,
    headerFullHeight: 166,
    headerFullHeightWithEmptyShortcut: 142,
    channelDetail: { headerFullHeight: 40 },
    webViewNavigationBar: { navBarHeight: 48, spaceHorizontal: 12, forwardButtonMarginLeft: 48 },
    spaceHorizontal: 12,
    borderHeight: 1,
    dividerHeight: 1,
    myAccountRowHeight: 43,
    flashListOnEndReachedThreshold: 3,
    imageSpace: 2,
    listMarginTop: 1,
    newMember: { marginBottom: 10 },
    xxsmallSpace: 8,
    xsmallSpace: 10,
    smallSpace: 12,
    mediumSpace: 16,
    largeSpace: 24,
    xlargeSpace: 32,
    smallIconDimen: 24,
    mediumIconDimen: 32,
    largeIconDimen: 48,
    xlargeIconDimen: 64,
    smallRedDotDimen: 8,
  };
}

/**
 * Measured once when the module loads; a window resized later leaves these values as they are.
 */
export const Metrics = createMetrics(Dimensions.get('window'));
