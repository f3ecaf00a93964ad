import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useAppDesign } from '../kit';
import { Colors } from '../styles/Colors';

export function Divider({ style: ownStyle }: { style?: StyleProp<ViewStyle> }) {
  const { style } = useAppDesign(({ theme: { colors, colorScheme } }) => ({
    // The light line would glare between dark rows.
    line: { height: 1, backgroundColor: colorScheme === 'dark' ? colors.stroke.S1 : Colors.border },
  }));
  return <View style={[style.line, ownStyle]} />;
}
