/*
 * Draws a sideways scrolling strip of tabs and brings the current one into view. The caller owns
 * the current index and hears of presses through onPressTab; the strip itself remembers only where
 * each tab lies. Layout events fill in those positions, and an effect reads them when the index
 * changes.
 */
import { useEffect, useRef } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { spacing } from '../../design/kit/tokens';
import { Metrics } from '../../design/styles/Metrics';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useTheme } from '../../design/theme/useThemeStyle';
import type { IssueRecord } from '../issueRecord';
import type { MenuTab } from './issueRows';

interface IssueMenuProps {
  issue: IssueRecord;
  tabs: readonly MenuTab[];
  /**
   * An index into tabs. A value such as -1 marks no tab and sends the strip back to its start.
   */
  currentTabIndex: number;
  onPressTab: (tab: MenuTab, index: number) => void;
}

/**
 * React Native counts a border as part of a view's height, so the divider is added to leave the
 * tabs their full height.
 */
export const ISSUE_MENU_HEIGHT = Metrics.menuBarTabHeight + Metrics.dividerHeight;

/** The titled blocks of an issue. The strip follows the current one. */
export function IssueMenu({ issue, tabs, currentTabIndex, onPressTab }: IssueMenuProps) {
  const { theme, style } = useTheme(themeStyles);
  const strip = useRef<ScrollView>(null);
  // Holds the left edge of each tab by index. It is a ref because a new measurement needs no
  // render.
  const tabOffsets = useRef<number[]>([]);
  const indicatorColor = issue.theme?.[theme.name]?.selectedMenuItemColor ?? theme.colors.highlight;

  useEffect(() => {
    // Moves the current tab to the left edge as far as the strip can scroll: with offsets 4, 90
    // and 180, index 2 scrolls to 180. A tab that hasn't been measured yet counts as 0.
    strip.current?.scrollTo({ x: tabOffsets.current[currentTabIndex] ?? 0 });
  }, [currentTabIndex]);

  return (
    <View style={style.bar}>
      <ScrollView
        ref={strip}
        accessibilityRole="tablist"
        contentContainerStyle={style.tabs}
        horizontal
        showsHorizontalScrollIndicator={false}
      >
        {tabs.map((tab, index) => {
          const isCurrent = index === currentTabIndex;
          return (
            <Pressable
              key={tab.menuTabId}
              accessibilityRole="tab"
              accessibilityState={{ selected: isCurrent }}
              onLayout={({ nativeEvent }) => {
                // The position is relative to the scrolled content, so it doesn't change while the
                // strip moves and can serve directly as a scroll target.
                tabOffsets.current[index] = nativeEvent.layout.x;
              }}
              onPress={() => onPressTab(tab, index)}
              style={style.tab}
            >
              <Text
                allowFontScaling={false}
                numberOfLines={1}
                style={[style.title, isCurrent && style.currentTitle]}
              >
                {tab.title}
              </Text>
              {isCurrent && <View style={[style.indicator, { backgroundColor: indicatorColor }]} />}
            </Pressable>
          );
        })}
      </ScrollView>
    </View>
  );
}

/**
 * The indicator is inset by the same spacing as the tab's padding, so it is as wide as the title.
 * Titles stop at 108 points and are cut to one line.
 */
const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  bar: {
    height: ISSUE_MENU_HEIGHT,
    borderBottomWidth: Metrics.dividerHeight,
    borderBottomColor: colors.divider,
    backgroundColor: colors.foreground,
  },
  tabs: { paddingHorizontal: spacing.xxs },
  tab: { height: Metrics.menuBarTabHeight, justifyContent: 'center', paddingHorizontal: spacing.s },
  title: {
    maxWidth: 108,
    fontSize: 16,
    lineHeight: 24,
    fontFamily: 'PingFangHK-Regular',
    color: colors.secondaryText,
  },
  currentTitle: { fontFamily: 'PingFangHK-Medium', fontWeight: 'bold', color: colors.primaryText },
  indicator: {
    position: 'absolute',
    right: spacing.s,
    bottom: 0,
    left: spacing.s,
    height: Metrics.menubarTabIndicatorHeight,
    borderRadius: 1,
  },
}));
