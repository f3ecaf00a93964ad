import type { ReactNode } from 'react';
import {
  type LayoutChangeEvent,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { spokenText } from '../accessibility/testProps';

interface TabRoute {
  key: string;
  name: string;
}

/** What the framework's bar gives each of its items. */
export interface TabBarItemProps {
  route: TabRoute;
  navigationState: { index: number; routes: readonly TabRoute[] };
  label?: (props: { route: TabRoute; focused: boolean; color: string; labelText?: string }) => ReactNode;
  labelText?: string;
  accessibilityLabel?: string;
  activeColor?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  onLayout?: (event: LayoutChangeEvent) => void;
  onPress: () => void;
  onLongPress: () => void;
}

/**
 * One tab of a bar. The framework's own item draws each label twice and fades between the two, which only
 * shows with labels that change their colour, and costs a menu full of tabs a good part of each start.
 */
export function TabBarItem(props: TabBarItemProps) {
  const { accessibilityLabel, activeColor = '', label, labelText, navigationState, route } = props;
  const focused = navigationState.routes[navigationState.index].key === route.key;
  return (
    <Pressable
      android_ripple={RIPPLE}
      aria-label={accessibilityLabel ?? labelText}
      aria-selected={focused}
      role="tab"
      {...spokenText(accessibilityLabel && labelText)}
      testID={props.testID}
      onLayout={props.onLayout}
      onLongPress={props.onLongPress}
      onPress={props.onPress}
    >
      <View style={[styles.item, props.style]}>
        {label?.({ route, focused, color: activeColor, labelText })}
      </View>
    </Pressable>
  );
}

const RIPPLE = { borderless: true };

const styles = StyleSheet.create({
  item: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 10, pointerEvents: 'none' },
});
