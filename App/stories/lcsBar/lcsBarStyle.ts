import type { ColorValue, StyleProp, TextStyle, ViewStyle } from 'react-native';

export type IconTint = { tintColor?: ColorValue };

/** What a screen may draw in colours of its own. */
export interface LCSBarStyle {
  innerContainer?: StyleProp<ViewStyle>;
  button?: IconTint;
  highlightStyle?: IconTint;
  countBadgeBackground?: StyleProp<ViewStyle>;
  countBadgeText?: StyleProp<TextStyle>;
  inputContainer?: StyleProp<ViewStyle>;
  inputPlaceholder?: StyleProp<TextStyle>;
  shareButton?: StyleProp<ViewStyle>;
}
