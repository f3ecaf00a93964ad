import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import type { ParamListBase, RouteProp } from '@react-navigation/native';
import type { ImageSourcePropType } from 'react-native';
import { accessibilityLabels } from '../../design/accessibility/accessibilityLabels';
import { TabIcon } from './TabIcon';

interface TabItemOptions extends BottomTabNavigationOptions {
  /** The name under which analytics know the screen. */
  screenName?: string;
}
type Screen = { route: RouteProp<ParamListBase>; navigation: unknown };
export type TabScreenOptions = TabItemOptions | ((screen: Screen) => TabItemOptions);

/** A tab's options: those of its screen, with the label and the icon of the bar. */
export const createTabItemOption =
  (
    title: string,
    focusIcon: ImageSourcePropType,
    icon: ImageSourcePropType,
    screenOptions?: TabScreenOptions,
  ) =>
  (screen: Screen): TabItemOptions => {
    const label = `${accessibilityLabels.BOTTOM_NAVIGATION_TAB}-${title}`;
    return {
      ...(typeof screenOptions === 'function' ? screenOptions(screen) : screenOptions),
      title,
      tabBarIcon: ({ focused }) => <TabIcon focused={focused} focusIcon={focusIcon} icon={icon} />,
      tabBarAccessibilityLabel: label,
      tabBarButtonTestID: label,
    };
  };
