/*
 * Draws a line one unit high, whose height and colour the style can override.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Colors } from '../styles/Colors';

export const Divider = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[{ height: 1, backgroundColor: Colors.border }, style]} />
);
