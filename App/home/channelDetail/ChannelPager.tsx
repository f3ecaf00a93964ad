/*
 * Builds a top tab navigator with one screen per menu item and hands the drawing of each page back
 * to the caller by index. Route names come from getTabRouteName with the item and its index, and
 * ChannelDetailView uses the same function to navigate, so the two must stay in step. A press is
 * reported through onTabPress, and a change of the navigator's state through onTabChange.
 */
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import type { ReactElement } from 'react';
import { ArticleVideoListSkeleton } from '../../design/skeletons';
import { Metrics } from '../../design/styles/Metrics';
import { TabBarLabel } from '../../design/tabBar/TabBarLabel';
import { Tabbar } from '../../design/tabBar/Tabbar';
import { tabPagerStyle } from '../../design/tabBar/tabPagerStyle';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { prepareSkeletonItems } from '../../lists/listAddressing';
import { ListItemType } from '../../lists/listTypes';
import { screenLayout } from '../../shell/boundaries/ScreenBoundary';
import type { MenuItem } from '../homeMenu/menuMapping';
import { getTabRouteName } from '../homeScreen/homeTabs';

interface ChannelPagerProps {
  menuItems: readonly MenuItem[];
  /**
   * An index into menuItems, read when the navigator mounts; a later value does not move the tabs.
   */
  initialTab: number;
  renderTab: (index: number) => ReactElement | null;
  /** Runs before the tab changes. */
  onTabPress: (index: number) => void;
  onTabChange: (index: number) => void;
}

/**
 * Created once at module level, since a navigator made during render would be a new type each time
 * and lose its state.
 */
const Tab = createMaterialTopTabNavigator();
const placeholderRows = prepareSkeletonItems(ListItemType.SKELETON_ARTICLE);
/**
 * Pushes the skeleton down by the header's height, the same measure that ChannelTab uses for its
 * web and issue pages.
 */
const placeholderStyle = { paddingTop: Metrics.channelDetail.headerFullHeight };
/** Keeps the names apart from the header's line. */
const barSpace = { marginTop: 4 };
/**
 * Stands in for a page that has not been visited yet, because lazy puts off the real one until its
 * tab is opened.
 */
const renderTabLazyPlaceholder = () => (
  <ArticleVideoListSkeleton contentContainerStyle={placeholderStyle} itemData={placeholderRows} />
);

/** The channels inside a channel, to swipe or to tap. */
export function ChannelPager({
  menuItems,
  initialTab,
  renderTab,
  onTabPress,
  onTabChange,
}: ChannelPagerProps) {
  const style = useThemeStyle(tabPagerStyle);
  return (
    <Tab.Navigator
      screenLayout={screenLayout}
      backBehavior="none"
      initialLayout={{ width: Metrics.screenWidth }}
      initialRouteName={getTabRouteName(menuItems[initialTab], initialTab)}
      tabBar={(tabBar) => <Tabbar {...tabBar} />}
      screenListeners={{
        // The event's data is loosely typed, hence the cast. The index is a position in menuItems,
        // as the screens are declared in that order.
        state: ({ data }) => onTabChange((data as { state: { index: number } }).state.index),
      }}
      screenOptions={{
        lazy: true,
        lazyPlaceholder: renderTabLazyPlaceholder,
        sceneStyle: style.page,
        tabBarScrollEnabled: true,
        tabBarStyle: [style.bar, barSpace],
        tabBarContentContainerStyle: style.barContent,
        tabBarItemStyle: style.item,
        tabBarIndicatorStyle: style.indicator,
      }}
    >
      {menuItems.map((item, index) => (
        <Tab.Screen
          key={getTabRouteName(item, index)}
          name={getTabRouteName(item, index)}
          listeners={{ tabPress: () => onTabPress(index) }}
          options={{
            title: item.name,
            tabBarLabel: ({ focused }) => <TabBarLabel index={index} label={item.name} focused={focused} />,
          }}
        >
          {() => renderTab(index)}
        </Tab.Screen>
      ))}
    </Tab.Navigator>
  );
}
