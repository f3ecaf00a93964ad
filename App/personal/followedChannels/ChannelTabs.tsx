/*
 * Sets up the two tabs of the channel list and draws their bar, while the caller supplies the page
 * of each tab. The tab items drive everything: the screens, the labels, the width of a label and
 * the name reported when the tab changes.
 */
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import type { ReactElement } from 'react';
import { StyleSheet, Text } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { Metrics } from '../../design/styles/Metrics';
import { Tabbar } from '../../design/tabBar/Tabbar';
import { t } from '../../localisation/i18n';
import { screenLayout } from '../../shell/boundaries/ScreenBoundary';

/**
 * Made once outside the component, since a navigator created during a render would be a new
 * component each time and lose its state.
 */
const Tab = createMaterialTopTabNavigator();

/**
 * The order here is the order of the tabs, and the first is the one shown at the start.
 */
const tabItems = [
  { name: 'all', title: t('myContent.all') },
  { name: 'subscribed', title: t('myContent.subscribed') },
] as const;
/**
 * Follows from the list above, so it is 'all' or 'subscribed' and grows with a new item.
 */
export type ChannelTabName = (typeof tabItems)[number]['name'];

interface ChannelTabsProps {
  renderTab: (name: ChannelTabName) => ReactElement;
  onTabChange: (name: ChannelTabName) => void;
}

/**
 * With backBehavior "none" the back action does not return to the tab seen before. The initial
 * width lets the pages be laid out before they have been measured.
 */
export function ChannelTabs({ renderTab, onTabChange }: ChannelTabsProps) {
  const { screenSize, style } = useAppDesign(createStyle);
  return (
    <Tab.Navigator
      screenLayout={screenLayout}
      backBehavior="none"
      initialLayout={{ width: screenSize.width }}
      tabBar={(tabBar) => <Tabbar {...tabBar} />}
      screenListeners={{
        // The listener's data is untyped, hence the cast. The index can be used on tabItems
        // because the screens are made from it in the same order: index 1 reports 'subscribed'.
        state: ({ data }) => onTabChange(tabItems[(data as { state: { index: number } }).state.index].name),
      }}
      screenOptions={{
        sceneStyle: style.page,
        tabBarStyle: style.bar,
        tabBarIndicatorStyle: style.indicator,
        tabBarItemStyle: style.item,
      }}
    >
      {tabItems.map(({ name, title }) => (
        <Tab.Screen
          key={name}
          name={name}
          options={{
            title,
            // Drawn here because the focused label changes its font as well.
            tabBarLabel: ({ focused }) => (
              <Text allowFontScaling={false} style={[style.label, focused && style.focusedLabel]}>
                {title}
              </Text>
            ),
          }}
        >
          {() => renderTab(name)}
        </Tab.Screen>
      ))}
    </Tab.Navigator>
  );
}

/**
 * The items share the width evenly, so a screen of 390 gives 195 to each of two tabs.
 */
const createStyle = ({ screenSize, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    page: { backgroundColor: colors.background.L0 },
    bar: {
      height: Metrics.menuBarTabHeight,
      elevation: 0,
      boxShadow: 'none',
      backgroundColor: colors.background.L2,
      borderBottomWidth: Metrics.borderHeight,
      borderBottomColor: colors.stroke.S1,
    },
    item: {
      width: screenSize.width / tabItems.length,
      minHeight: 0,
      // The item is as high as its content, however high the bar.
      paddingVertical: spacing.xs,
    },
    indicator: { height: Metrics.menubarTabIndicatorHeight, backgroundColor: colors.button.P1 },
    label: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      color: colors.typographyAndIcon.P2,
    },
    focusedLabel: typography.font.medium,
  });
