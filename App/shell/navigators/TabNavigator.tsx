/*
 * Builds the bottom tab bar from a list of rows, and reports presses on it to analytics. Each
 * render makes the rows anew from the login state, and createTabItemOption joins a row's label and
 * icons with the options of its screen. A press also drives the interstitial ad of the main page:
 * it is requested when the reader leaves the home tab and shown when they come back. The ref with
 * the last pressed tab ties these two steps together.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { type ComponentType, useRef } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { InterstitialAdTypeOptions, requestAdWithType, showAd } from '../../ads/interstitials';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { type AppDesign, darkColor, useAppDesign } from '../../design/kit';
import { Metrics } from '../../design/styles/Metrics';
import { HomeScreen, homeScreenNavigationOptions } from '../../home/homeScreen/HomeScreen';
import { serviceNavigationOptions } from '../../home/services/serviceNavigationOptions';
import { ottVideoListNavigationOptions } from '../../home/videoTab/ottVideoListNavigationOptions';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { meScreenNavigationOptions } from '../../member/me/meScreenNavigationOptions';
import { memberNavigationOptions } from '../../member/zone/memberNavigationOptions';
import { accountIdSelector, isLoggedInSelector } from '../../session/sessionSelectors';
import { screenLayout } from '../boundaries/ScreenBoundary';
import { type BottomTabRoute, bottomTabRoutes } from '../navigation/tabRoutes';
import { useAppSelector } from '../store/hooks';
import { createTabItemOption, type TabScreenOptions } from './createTabItemOption';

/**
 * One tab of the bar. The route serves as the screen's name, as its React key and as the key for
 * its press action, so it must be unique among the rows.
 */
interface TabRow {
  route: BottomTabRoute;
  // biome-ignore lint/suspicious/noExplicitAny: each screen names the parameters it takes
  getComponent: () => ComponentType<any>;
  label: string;
  icon: ImageSourcePropType;
  focusIcon: ImageSourcePropType;
  /**
   * Spread before the label and icons of the row, so a title or tabBarIcon given here is
   * overridden.
   */
  screenOptions?: TabScreenOptions;
}

const { tabBarIcon, tabBarIconOn } = Images;
const { home, me, member, services, video } = bottomTabRoutes;

/**
 * The order of the rows is the order in the bar. As a function it lets the labels follow the login
 * state: the last tab reads 'profile' for a member and 'notLoggedIn' for anyone else.
 */
const getTabs = (isLoggedIn: boolean): TabRow[] => [
  {
    route: home,
    // Home is the tab drawn first, so its module is imported at the top and nothing is gained by a
    // late require.
    getComponent: () => HomeScreen,
    label: t('homeScreen'),
    icon: tabBarIcon.home,
    focusIcon: tabBarIconOn.home,
    screenOptions: homeScreenNavigationOptions,
  },
  {
    route: member,
    // Required only when the tab is first drawn. The options come from a module of their own,
    // since the bar needs them before the screen is loaded.
    getComponent: () =>
      (require('../../member/zone/MemberScreen') as typeof import('../../member/zone/MemberScreen'))
        .MemberScreen,
    label: t('memberScreen'),
    icon: tabBarIcon.member,
    focusIcon: tabBarIconOn.member,
    screenOptions: memberNavigationOptions,
  },
  {
    route: video,
    getComponent: () =>
      (require('../../home/videoTab/OTTVideoList') as typeof import('../../home/videoTab/OTTVideoList'))
        .OTTVideoList,
    label: t('ottVideoListScreen'),
    icon: tabBarIcon.ott,
    focusIcon: tabBarIconOn.ott,
    screenOptions: ottVideoListNavigationOptions,
  },
  {
    route: services,
    getComponent: () =>
      (require('../../home/services/Services') as typeof import('../../home/services/Services')).Services,
    label: t('services'),
    icon: tabBarIcon.services,
    focusIcon: tabBarIconOn.services,
    screenOptions: serviceNavigationOptions,
  },
  {
    route: me,
    getComponent: () =>
      (require('../../member/me/MeScreen') as typeof import('../../member/me/MeScreen')).MeScreen,
    label: t(isLoggedIn ? 'profile' : 'notLoggedIn'),
    icon: tabBarIcon.profile,
    focusIcon: tabBarIconOn.profile,
    screenOptions: meScreenNavigationOptions,
  },
];

/**
 * Keyed by route name, not by the keys of bottomTabRoutes. Partial makes a lookup possibly
 * undefined, which the function below turns into an empty string.
 */
const PRESS_ACTIONS: Partial<Record<string, string>> = {
  [home]: EVT_ACTION.TAP_HOME,
  [video]: EVT_ACTION.TAP_ZELOTV,
  [services]: EVT_ACTION.TAP_SERVICE,
  [me]: EVT_ACTION.TAP_ME,
  [member]: EVT_ACTION.TAP_MEMBER_ZONE,
};

/** Empty for a tab whose presses aren't reported. */
const getButtonPressTrackingAction = (tab: string) => PRESS_ACTIONS[tab] ?? '';

const Tab = createBottomTabNavigator();

export function TabNavigator() {
  const accountId = useAppSelector(accountIdSelector);
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const { style, theme } = useAppDesign(createStyles);
  // Starts as home because that is the initial route, so the first press on another tab already
  // counts as leaving home. A ref is enough, since nothing drawn depends on it.
  const lastPressedTab = useRef<string>(home);

  const tabTrackListener = (tab: string, isFocused: boolean) => {
    // A press on the tab already open neither requests nor shows an ad, but is still reported
    // below.
    if (!isFocused) {
      const { MainPage } = InterstitialAdTypeOptions;
      // For example, Home to Video finds home here and requests the ad; Video back to Home finds
      // video, requests nothing and shows the ad.
      if (lastPressedTab.current === home) requestAdWithType(MainPage);
      if (tab === home) showAd(MainPage);
    }
    const action = getButtonPressTrackingAction(tab);
    // An empty or missing account id is sent as null.
    if (action) Tracker.trackEvent(EVT_CATEGORY.TAB_BAR, action, { accountId: accountId || null });
    // Must come last: set any earlier, the check for leaving home would compare against the new
    // tab.
    lastPressedTab.current = tab;
  };

  return (
    <Tab.Navigator
      screenLayout={screenLayout}
      initialRouteName={home}
      screenOptions={{
        tabBarActiveTintColor: theme.colors.button.P1,
        tabBarInactiveTintColor: theme.colors.typographyAndIcon.P2,
        tabBarAllowFontScaling: false,
        tabBarLabelStyle: style.label,
        tabBarStyle: style.tabBarContainer,
      }}
    >
      {getTabs(isLoggedIn).map(({ route, getComponent, label, icon, focusIcon, screenOptions }) => (
        <Tab.Screen
          key={route}
          name={route}
          getComponent={getComponent}
          options={createTabItemOption(label, focusIcon, icon, screenOptions)}
          listeners={({ navigation }) => ({
            // React Navigation emits tabPress before it switches, so isFocused still tells the
            // state before the press: false for a tab about to open, true for the one already in
            // front.
            tabPress: () => tabTrackListener(route, navigation.isFocused()),
          })}
        />
      ))}
    </Tab.Navigator>
  );
}

/**
 * Only the 'dark' scheme takes the dark palette's L3; any other gets static white.
 */
const createStyles = ({ theme, typography }: AppDesign) => ({
  label: typography.sizeAndSpacing.body.B5,
  tabBarContainer: {
    backgroundColor: theme.colorScheme === 'dark' ? darkColor.background.L3 : theme.colors.static.white,
    borderTopColor: theme.colors.stroke.S1,
    borderTopWidth: Metrics.borderHeight,
  },
});
