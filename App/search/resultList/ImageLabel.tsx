import { Text, View } from 'react-native';
import { badgeStyle } from '../../lists/cards/badges';

/** Names the kind of an item over its picture. */
export const ImageLabel = ({ text }: { text: string }) => (
  <View style={badgeStyle.chip}>
    <Text allowFontScaling={false} style={[badgeStyle.text, { marginLeft: 0 }]}>
      {text}
    </Text>
  </View>
);
