/*
 * Draws the row of tabs above the shortcut lists and reports taps to its parent. It keeps no tab
 * state itself: activeTab comes in through the props, a tap goes through one throttled handler to
 * the tracker and then to goToPage, and the marker moves once the parent passes a new index. While
 * isEditing is set every tab is disabled and the inactive labels are dimmed.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { Metrics } from '../../design/styles/Metrics';
import { useThrottle } from '../../design/widgets/useThrottle';
import { TRIGGER_RESTORE_TAB_CLICK_MS } from '../../engagement/notificationCenter/notificationCenterConstants';

interface ShortCutCenterTabBarProps {
  /**
   * Each label also serves as the React key of its tab, so two tabs must not share one.
   */
  tabs: readonly string[];
  activeTab: number;
  goToPage: (index: number) => void;
  /** The tabs can't be changed meanwhile. */
  isEditing: boolean;
  /**
   * Gets the tab being left and the one tapped, which are equal when the active tab is tapped
   * again.
   */
  trackTabClick?: (activeTab: number, index: number) => void;
}

export function ShortCutCenterTabBar(props: ShortCutCenterTabBarProps) {
  const { tabs, activeTab, goToPage, isEditing, trackTabClick } = props;
  const { style } = useAppDesign(createStyle);
  // All tabs share this one throttle, so a tap on one tab counts against a quick tap on another.
  const press = useThrottle((index: number) => {
    trackTabClick?.(activeTab, index);
    goToPage(index);
  }, TRIGGER_RESTORE_TAB_CLICK_MS);

  return (
    <View accessibilityRole="tablist" style={style.bar}>
      {tabs.map((label, index) => {
        const isActive = index === activeTab;
        return (
          <Pressable
            key={label}
            accessibilityRole="tab"
            accessibilityState={{ selected: isActive, disabled: isEditing }}
            disabled={isEditing}
            onPress={() => press(index)}
            style={style.tab}
          >
            <Text
              allowFontScaling={false}
              style={[style.label, isActive ? style.activeLabel : isEditing && style.dimmedLabel]}
            >
              {label}
            </Text>
            {isActive && <View style={style.indicator} />}
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * activeLabel has to follow label in the style array, because its medium font overrides the
 * regular one.
 */
const createStyle = ({ theme: { colors, colorScheme }, typography }: AppDesign) =>
  StyleSheet.create({
    bar: {
      height: Metrics.menuBarTabHeight,
      flexDirection: 'row',
      borderBottomWidth: Metrics.borderHeight,
      borderBottomColor: colors.stroke.S1,
      backgroundColor: colors.background.L2,
    },
    tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    label: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      color: colors.typographyAndIcon.P2,
    },
    activeLabel: typography.font.medium,
    dimmedLabel: { opacity: colorScheme === 'dark' ? 0.38 : 0.12 },
    indicator: {
      position: 'absolute',
      bottom: 0,
      width: '100%',
      height: Metrics.menubarTabIndicatorHeight,
      backgroundColor: colors.button.P1,
    },
  });
