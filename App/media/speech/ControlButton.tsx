/*
 * A pressable icon for the speech controls, drawn in static white whatever the theme. Test and
 * accessibility props pass through to the touchable; without an image it stays pressable but
 * empty.
 */
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';
import type { TestProps } from '../../design/accessibility/testProps';
import { darkColor } from '../../design/kit';
import { tokens } from '../../design/kit/AppDesignContext';

interface ControlButtonProps extends TestProps {
  image?: ImageSourcePropType;
  onPress: () => void;
  customStyle?: StyleProp<ViewStyle>;
}

export const ControlButton = ({ image, onPress, customStyle, ...test }: ControlButtonProps) => (
  <TouchableOpacity {...test} accessibilityRole="button" style={customStyle} onPress={onPress}>
    {image !== undefined && <Image source={image} style={iconStyle} />}
  </TouchableOpacity>
);

const { s } = tokens.sizing;
/**
 * Stands below the component, which reads it only when drawn, after the module has loaded.
 */
const iconStyle = { width: s, height: s, tintColor: darkColor.static.white };
