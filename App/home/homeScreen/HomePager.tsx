import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { type ReactElement, useDeferredValue } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ArticleVideoListSkeleton } from '../../design/skeletons';
import { Metrics } from '../../design/styles/Metrics';
import { TabBarItem } from '../../design/tabBar/TabBarItem';
import { TabBarLabel } from '../../design/tabBar/TabBarLabel';
import { Tabbar, type TabbarProps } from '../../design/tabBar/Tabbar';
import { tabPagerStyle } from '../../design/tabBar/tabPagerStyle';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { prepareSkeletonItems } from '../../lists/listAddressing';
import { screenLayout } from '../../shell/boundaries/ScreenBoundary';
import type { ScreenNavigation } from '../../shell/navigation/navigation';
import type { CollapsibleAnimation } from '../header/useCollapsibleHeader';
import type { MenuItem } from '../homeMenu/menuMapping';
import { getTabRouteName } from './homeTabs';
import { keepTabs } from './keepTabs';

interface HomePagerProps {
  menuItems: readonly MenuItem[];
  collapsibleAnimation: CollapsibleAnimation;
  enableGriefMode: boolean;
  /** Drawn above the tab bar, with which it slides away. */
  renderHeader: (navigation: ScreenNavigation) => ReactElement;
  renderTab: (index: number) => ReactElement | null;
  /** Runs before the tab changes. */
  onTabPress: (index: number) => void;
  onTabChange: (index: number) => void;
}

const Tab = createMaterialTopTabNavigator();
/** It lies still, so cards below the screen's edge would never be seen. */
const SMALLEST_CARD_HEIGHT = 300;

/**
 * Lies under all tabs and shows through those that haven't been drawn yet, however many of them fly past.
 * The tab in view covers it and is drawn first.
 */
function Placeholder({ contentPaddingTop }: { contentPaddingTop: number }) {
  const isDue = useDeferredValue(true, false);
  const shownCount = Math.ceil(useWindowDimensions().height / SMALLEST_CARD_HEIGHT);
  return isDue ? (
    <View aria-hidden style={StyleSheet.absoluteFill}>
      <ArticleVideoListSkeleton
        contentContainerStyle={{ paddingTop: contentPaddingTop }}
        itemData={prepareSkeletonItems().slice(0, shownCount)}
      />
    </View>
  ) : null;
}

/** Labels given as options would stay in memory, one more for each press and with all that was drawn with them. */
const renderTabBarItem: TabbarProps['renderTabBarItem'] = ({ key, ...item }) => {
  const index = item.navigationState.routes.findIndex((route) => route.key === item.route.key);
  return (
    <TabBarItem
      key={key}
      {...item}
      label={({ focused, labelText = '' }) => (
        <TabBarLabel index={index} label={labelText} focused={focused} />
      )}
    />
  );
};

/** The tabs of the home menu, to swipe or to tap. */
export function HomePager(props: HomePagerProps) {
  const { collapsibleAnimation, enableGriefMode, menuItems } = props;
  const { animationDistance, contentPaddingTop } = collapsibleAnimation;
  const style = useThemeStyle(tabPagerStyle);

  return (
    <>
      <Placeholder contentPaddingTop={contentPaddingTop} />
      <Tab.Navigator
        screenLayout={screenLayout}
        UNSTABLE_router={keepTabs as never}
        backBehavior="none"
        initialLayout={{ width: Metrics.screenWidth }}
        tabBar={(tabBar) => (
          <Tabbar
            {...tabBar}
            collapsibleAnimation={collapsibleAnimation}
            header={props.renderHeader(tabBar.navigation)}
            headerScrollRange={animationDistance}
            renderTabBarItem={renderTabBarItem}
          />
        )}
        screenListeners={{
          state: ({ data }) => props.onTabChange((data as { state: { index: number } }).state.index),
        }}
        screenOptions={{
          lazy: true,
          sceneStyle: transparent,
          tabBarScrollEnabled: true,
          tabBarStyle: style.bar,
          tabBarContentContainerStyle: style.barContent,
          tabBarItemStyle: style.item,
          tabBarIndicatorStyle: enableGriefMode ? style.griefIndicator : style.indicator,
        }}
      >
        {menuItems.map((item, index) => (
          <Tab.Screen
            key={getTabRouteName(item, index)}
            name={getTabRouteName(item, index)}
            listeners={{ tabPress: () => props.onTabPress(index) }}
            initialParams={{ actionLink: item.actionLink, actionType: item.actionType }}
            options={{ title: item.name }}
          >
            {() => <View style={[fill, style.page]}>{props.renderTab(index)}</View>}
          </Tab.Screen>
        ))}
      </Tab.Navigator>
    </>
  );
}

const fill = { flex: 1 } as const;
const transparent = { backgroundColor: 'transparent' };
