import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { type ReactElement, useDeferredValue } from 'react';
import { ArticleVideoListSkeleton } from '../../design/skeletons';
import { Metrics } from '../../design/styles/Metrics';
import { TabBarLabel } from '../../design/tabBar/TabBarLabel';
import { Tabbar } from '../../design/tabBar/Tabbar';
import { tabPagerStyle } from '../../design/tabBar/tabPagerStyle';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { prepareSkeletonItems } from '../../lists/listAddressing';
import type { ScreenNavigation } from '../../shell/navigation/navigation';
import type { CollapsibleAnimation } from '../header/useCollapsibleHeader';
import type { MenuItem } from '../homeMenu/menuMapping';
import { getTabRouteName } from './homeTabs';

interface HomePagerProps {
  menuItems: readonly MenuItem[];
  activeTab: number;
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
const placeholderRows = prepareSkeletonItems();

/** Stands beside the tab in view, whose own content is drawn first. */
function TabPlaceholder({ contentPaddingTop }: { contentPaddingTop: number }) {
  const isDue = useDeferredValue(true, false);
  return isDue ? (
    <ArticleVideoListSkeleton
      contentContainerStyle={{ paddingTop: contentPaddingTop }}
      itemData={placeholderRows}
    />
  ) : null;
}

/** The tabs of the home menu, to swipe or to tap. */
export function HomePager(props: HomePagerProps) {
  const { activeTab, collapsibleAnimation, enableGriefMode, menuItems } = props;
  const { animationDistance, contentPaddingTop } = collapsibleAnimation;
  const style = useThemeStyle(tabPagerStyle);

  // Only the neighbours of the active tab can come into view before they are drawn.
  const renderPlaceholder = (index: number) =>
    Math.abs(index - activeTab) > 1 ? null : <TabPlaceholder contentPaddingTop={contentPaddingTop} />;

  return (
    <Tab.Navigator
      backBehavior="none"
      initialLayout={{ width: Metrics.screenWidth }}
      tabBar={(tabBar) => (
        <Tabbar
          {...tabBar}
          collapsibleAnimation={collapsibleAnimation}
          header={props.renderHeader(tabBar.navigation)}
          headerScrollRange={animationDistance}
        />
      )}
      screenListeners={{
        state: ({ data }) => props.onTabChange((data as { state: { index: number } }).state.index),
      }}
      screenOptions={{
        lazy: true,
        sceneStyle: style.page,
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
          options={{
            title: item.name,
            lazyPlaceholder: () => renderPlaceholder(index),
            tabBarLabel: () => <TabBarLabel index={index} label={item.name} focused={index === activeTab} />,
          }}
        >
          {() => props.renderTab(index)}
        </Tab.Screen>
      ))}
    </Tab.Navigator>
  );
}
