import { MaterialTopTabBar, type MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import { type ReactElement, type ReactNode, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { type AppDesign, darkColor, lightColor, useAppDesign } from '../kit';
import { TabBarItem, type TabBarItemProps } from './TabBarItem';

interface CollapsibleAnimation {
  /** The current page's vertical scroll offset, never below 0. */
  scrollY?: Animated.Value | Animated.AnimatedInterpolation<number>;
  /** Moves the header block up by what is hidden of it. */
  headerTranslateYStyle?: Animated.WithAnimatedValue<StyleProp<ViewStyle>>;
}

export interface TabbarProps extends MaterialTopTabBarProps {
  /** Lets the bar float over the pages, under `header`, and slide away with it. */
  collapsibleAnimation?: CollapsibleAnimation;
  header?: ReactNode;
  /** The scroll offset at which the background has become solid. */
  headerScrollRange?: number;
  renderTabBarItem?: (item: TabBarItemProps & { key: string }) => ReactElement;
}

/** The framework's bar hands this on, though its types don't tell. */
const ownItems = {
  renderTabBarItem: ({ key, ...item }: TabBarItemProps & { key: string }) => (
    <TabBarItem key={key} {...item} />
  ),
};

export function Tabbar(props: TabbarProps) {
  const { collapsibleAnimation, header, headerScrollRange = 1 } = props;
  const { style } = useAppDesign(createStyle);
  const [noScroll] = useState(() => new Animated.Value(0));
  if (!collapsibleAnimation) return <MaterialTopTabBar {...ownItems} {...props} />;

  const { headerTranslateYStyle, scrollY = noScroll } = collapsibleAnimation;
  const backgroundColor = scrollY.interpolate({
    inputRange: [0, headerScrollRange],
    outputRange: style.backgroundRange,
    extrapolate: 'clamp',
  });
  return (
    <Animated.View style={[style.container, { backgroundColor }, headerTranslateYStyle]}>
      {header}
      <MaterialTopTabBar {...ownItems} {...props} />
    </Animated.View>
  );
}

const createStyle = ({ theme: { colors, colorScheme } }: AppDesign) => ({
  ...StyleSheet.create({ container: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 } }),
  backgroundRange:
    colorScheme === 'light'
      ? [darkColor.stroke.S1, colors.background.L2]
      : [lightColor.stroke.S1, colors.background.L3],
});
