/*
 * Shows the member zone as swipeable tabs under a collapsing header. The current tab is state of
 * this screen, set by links and by the navigator; an effect on it tracks the view, brings the
 * header back and tells useMemberZonePages which tab to load. That hook's items belong to one tab
 * at a time, so only the tab in front draws a list and the others draw a skeleton. Presses on
 * cards come back from the list as links, which are dispatched to the store.
 */
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { screenNames } from '../../analytics/screenNames';
import { Tracker } from '../../analytics/Tracker';
import { accessibilityLabels, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { MemberZoneListSkeleton } from '../../design/skeletons';
import { Metrics } from '../../design/styles/Metrics';
import { Tabbar } from '../../design/tabBar/Tabbar';
import { ToastrBar } from '../../design/toast/ToastrBar';
import { Header } from '../../home/header/Header';
import { useCollapsibleHeader } from '../../home/header/useCollapsibleHeader';
import { isInternetReachableSelector } from '../../network/networkSelectors';
import { screenLayout } from '../../shell/boundaries/ScreenBoundary';
import { updateInternalDeepLink } from '../../shell/deepLink/deepLinkState';
import type { RouteParams } from '../../shell/navigation/routeParams';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { MemberTabLabel } from './MemberTabLabel';
import { LIST_PADDING, MemberZoneList } from './MemberZoneList';
import { isMemberZoneTab, MEMBER_ZONE_TAB_LIST, type MemberZoneTab } from './memberZone';
import { getTabTitle, trackTabPress } from './memberZoneEvents';
import { useMemberZonePages } from './useMemberZonePages';

const Tab = createMaterialTopTabNavigator();

/**
 * Also the height of the tab bar with its top margin: 4 + 44.
 */
const COLLAPSE_DISTANCE = 48;
/**
 * Given to the header hook and to the skeletons alike.
 */
const CONTENT_PADDING_TOP = 100;

/** The member zone: offers, rewards, tasks that earn points, and events. */
export function MemberScreen({ route }: { route: { params?: RouteParams['Member'] } }) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { screenSize, style } = useAppDesign(createStyle);
  const isConnected = useAppSelector(isInternetReachableSelector);
  const collapsibleAnimation = useCollapsibleHeader(COLLAPSE_DISTANCE, CONTENT_PADDING_TOP);
  // The hook is told of the connection, so that the tab in view can load again after an outage.
  const pages = useMemberZonePages(isConnected);

  const { deepLinkQuery, screen } = route.params ?? {};
  // An unknown or missing screen name falls back to the recommend tab, on the first render only.
  const [currentTab, setCurrentTab] = useState<MemberZoneTab>(isMemberZoneTab(screen) ? screen : 'recommend');
  // Every link that names a tab brings a query of its own, and opens the tab afresh.
  const [openedLink, setOpenedLink] = useState(deepLinkQuery);
  // Setting state while rendering makes React render again at once, before any effect runs.
  // Storing the query makes the condition false the next time; without that the render would loop.
  if (deepLinkQuery && openedLink !== deepLinkQuery) {
    setOpenedLink(deepLinkQuery);
    // When the screen is no tab, the one in front stays.
    if (isMemberZoneTab(screen)) setCurrentTab(screen);
  }

  // Starts unset, unlike openedLink, so that the query of the link that first opened the screen
  // still counts as new.
  const lastDeepLinkQuery = useRef<typeof deepLinkQuery>(undefined);
  // An effect event sees the latest query, pages and animation without being run by their changes.
  // As plain dependencies they would track another screen view and activate the tab again whenever
  // they changed.
  const onTabFocus = useEffectEvent((tab: MemberZoneTab) => {
    // A link's query is tracked with one view only. A link with query q to the point tab tracks q;
    // a swipe to reward afterwards finds q in the ref and tracks undefined.
    const newQuery = deepLinkQuery === lastDeepLinkQuery.current ? undefined : deepLinkQuery;
    lastDeepLinkQuery.current = deepLinkQuery;
    Tracker.trackScreenView(screenNames.MEMBER[tab], newQuery);
    collapsibleAnimation.resetHeaderPosition();
    // Runs for a repeated link as well, since openedLink changes even when the tab does not; this
    // is what reloads a tab already in front.
    pages.activate(tab);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another link opens the same tab again
  useEffect(() => onTabFocus(currentTab), [currentTab, openedLink]);

  // Both conditions are needed. Just after a switch, currentTab is already the new tab while
  // pages.tab is still the old one until activate has run; without the second check the new tab
  // would show the old tab's cards for a moment. Leaving a tab also unmounts its list, and with it
  // the scroll position.
  const renderTab = (tab: MemberZoneTab) =>
    tab === currentTab && tab === pages.tab ? (
      <MemberZoneList
        collapsibleAnimation={collapsibleAnimation}
        error={pages.hasFailed}
        fetching={pages.fetching}
        isConnected={isConnected}
        isEndOfList={pages.isEndOfList}
        listItem={pages.items}
        numColumns={tab === 'point' ? 1 : 2}
        onRefresh={pages.onRefresh}
        retrieveMore={pages.retrieveMore}
        tabLabel={tab}
        updateInternalDeepLink={(link) => dispatch(updateInternalDeepLink(link))}
      />
    ) : (
      <MemberZoneListSkeleton tabLabel={tab} style={style.placeholder} />
    );

  return (
    <SafeAreaView
      {...testProps(accessibilityLabels.MEMBER_ZONE.SCREEN)}
      accessible={false}
      edges={['top']}
      style={style.screen}
    >
      <View style={style.page}>
        <Tab.Navigator
          screenLayout={screenLayout}
          backBehavior="none"
          initialLayout={{ width: screenSize.width }}
          initialRouteName={currentTab}
          tabBar={(tabBar) => (
            <Tabbar
              {...tabBar}
              collapsibleAnimation={collapsibleAnimation}
              header={<Header navigation={navigation} screenName="memberScreen" showSearchInput />}
              headerScrollRange={COLLAPSE_DISTANCE}
            />
          )}
          screenListeners={{
            // Swipes and tab presses both change the navigator's state, so this one listener
            // covers them.
            state: ({ data }) => {
              const { index } = (data as { state: { index: number } }).state;
              // The index fits because the screens below are made from this same list, in its
              // order.
              setCurrentTab(MEMBER_ZONE_TAB_LIST[index]);
            },
          }}
          screenOptions={{
            sceneStyle: style.scene,
            tabBarIndicatorStyle: style.indicator,
            tabBarItemStyle: style.item,
            tabBarStyle: style.bar,
          }}
        >
          {MEMBER_ZONE_TAB_LIST.map((tab) => {
            const { FOCUS_TAB, UNFOCUS_TAB } = accessibilityLabels.MEMBER_ZONE;
            // Serves as accessibility label and test id, so both change with the focus: the point
            // tab in front gets the focus prefix followed by -point.
            const label = `${tab === currentTab ? FOCUS_TAB : UNFOCUS_TAB}-${tab}`;
            return (
              <Tab.Screen
                key={tab}
                name={tab}
                listeners={{ tabPress: () => trackTabPress(tab) }}
                options={{
                  title: getTabTitle(tab),
                  tabBarAccessibilityLabel: label,
                  tabBarButtonTestID: label,
                  tabBarLabel: ({ focused }) => <MemberTabLabel focused={focused} label={getTabTitle(tab)} />,
                }}
              >
                {() => renderTab(tab)}
              </Tab.Screen>
            );
          })}
        </Tab.Navigator>
      </View>
      <ToastrBar containerStyle={style.toast} />
    </SafeAreaView>
  );
}

/**
 * Sizes depend on the screen: at a width of 360 the indicator is 60 wide however many tabs there
 * are, and the automatic margins centre it in its tab.
 */
const createStyle = ({ screenSize, theme: { colors, colorScheme } }: AppDesign) => {
  const tabWidth = screenSize.width / MEMBER_ZONE_TAB_LIST.length;
  const indicatorWidth = screenSize.width / 6;
  return StyleSheet.create({
    screen: {
      flex: 1,
      backgroundColor: colorScheme === 'dark' ? colors.background.L3 : colors.background.L1,
    },
    page: { flex: 1, overflow: 'hidden' },
    scene: { backgroundColor: colors.background.L0 },
    placeholder: { marginTop: CONTENT_PADDING_TOP, paddingHorizontal: LIST_PADDING },
    bar: {
      height: 44,
      marginTop: COLLAPSE_DISTANCE - 44,
      elevation: 0,
      boxShadow: 'none',
      backgroundColor: 'transparent',
    },
    item: { width: tabWidth, minHeight: 44, paddingVertical: 0, paddingHorizontal: 0 },
    indicator: {
      width: indicatorWidth,
      height: Metrics.menubarTabIndicatorHeight,
      marginHorizontal: 'auto',
      bottom: 4,
      backgroundColor: colors.typographyAndIcon.F1,
    },
    toast: { bottom: 0 },
  });
};
