/*
 * Joins the home screen's view to the store, the theme, the app's configuration and navigation.
 * HomeScreen takes navigation and route from hooks and hands them to the connected component;
 * store values are added there and pass with them through the wrappers down to HomeScreenView.
 * What the view reads beyond these, such as collapsibleAnimation, appConfig and themeStyle, has to
 * come from the wrappers, so none can be dropped without checking the view's props.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { connect } from 'react-redux';
import { screenNames } from '../../analytics/screenNames';
import {
  enableGriefModeSelector,
  webViewChannelsSelector,
  webViewZonesSelector,
} from '../../Config/configSelectors';
import { withTheme } from '../../design/theme/withTheme';
import { connectActionSheet } from '../../design/widgets/connectActionSheet';
import { bookmarkApi } from '../../personal/bookmarkApi';
import { isMyContentFirstVisitPopupOpen } from '../../personal/myContentState';
import { accountIdSelector, isLoggedInSelector } from '../../session/sessionSelectors';
import { withAppConfig } from '../../shell/context/withAppConfig';
import { withScreenState } from '../../shell/context/withScreenState';
import { deeplinkSelector } from '../../shell/deepLink/deepLinkState';
import type { AppDispatch } from '../../shell/store/hooks';
import type { RootState } from '../../shell/store/rootState';
import { withHomeScreenCollapsibleHeaderHOC } from '../header/withCollapsibleHeader';
import { homeTabsSelector, searchPlaceholderSelector } from '../homeMenu/homeMenuState';
import { hasMyContentSubscriptionsSelector } from '../shortcut/channelMenuSelectors';
import { getSubsribedChannelTitleSelector } from '../shortcut/subscribedChannels';
import { HomeScreenView } from './HomeScreenView';
import type { HomeNavigation, HomeStoreProps } from './homeScreenProps';
import { homeScreenStyle } from './homeScreenStyle';

export const homeScreenNavigationOptions = { headerShown: false, screenName: screenNames.HOME_SCREEN };

/**
 * HomeScreenView compares menuItems by identity to notice a new menu, so the selector should
 * return the same array while the menu is unchanged.
 */
const mapState = (state: RootState): Omit<HomeStoreProps, 'getBookmarkArticleIds'> => ({
  menuItems: homeTabsSelector(state),
  searchPlaceholder: searchPlaceholderSelector(state),
  isLoggedIn: isLoggedInSelector(state),
  accountId: accountIdSelector(state),
  hasMyContentSubscriptions: hasMyContentSubscriptionsSelector(state),
  subscribedChannelName: getSubsribedChannelTitleSelector(state),
  isMyContentFirstVisitPopupOpen: isMyContentFirstVisitPopupOpen(state),
  webViewChannelIds: webViewChannelsSelector(state),
  webViewZoneIds: webViewZonesSelector(state),
  enableGriefMode: enableGriefModeSelector(state),
  deeplinkForStore: deeplinkSelector(state),
});

/**
 * forceRefetch asks the server even when an answer is cached. Without a subscription there is
 * nothing to release when the screen goes away.
 */
const mapDispatch = (dispatch: AppDispatch): Pick<HomeStoreProps, 'getBookmarkArticleIds'> => ({
  getBookmarkArticleIds: () =>
    dispatch(
      bookmarkApi.endpoints.getSimpleBookmarkList.initiate(undefined, {
        forceRefetch: true,
        subscribe: false,
      }),
    ),
});

const ThemedHomeScreen = connectActionSheet(withTheme(homeScreenStyle)(HomeScreenView));
const StatefulHomeScreen = withScreenState(withAppConfig(ThemedHomeScreen));

const ConnectedHomeScreen = connect(
  mapState,
  mapDispatch,
)(withHomeScreenCollapsibleHeaderHOC(StatefulHomeScreen));

/** The first bottom tab: one page for each entry of the home menu under a header that slides away. */
export function HomeScreen() {
  // New params arrive as a new route prop, which the view compares with the previous one in
  // componentDidUpdate.
  const navigation = useNavigation<HomeNavigation>();
  const route = useRoute();
  return <ConnectedHomeScreen navigation={navigation} route={route} />;
}
// Statics of the wrapped class don't reach this function by themselves.
HomeScreen.trackingCategory = HomeScreenView.trackingCategory;
