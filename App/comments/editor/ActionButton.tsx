/*
 * Draws a button that is only an image and picks the image by colour scheme and disabled state.
 * Missing variants fall back to ones that are given, so imageSource alone is enough.
 */
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';
import { spokenText, testProps } from '../../design/accessibility/testProps';
import { useAppDesign } from '../../design/kit';

interface ActionButtonProps {
  imageSource: ImageSourcePropType;
  disabledImageSource?: ImageSourcePropType;
  darkImageSource?: ImageSourcePropType;
  darkDisabledImageSource?: ImageSourcePropType;
  disabled?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  testPropsId?: string;
  /** What the button does, where its label doesn't tell. */
  spokenName?: string;
}

export function ActionButton(props: ActionButtonProps) {
  const { darkDisabledImageSource, darkImageSource, disabled, disabledImageSource, imageSource } = props;
  const { theme } = useAppDesign(() => null);
  const light = (disabled && disabledImageSource) || imageSource;
  // The light disabled image isn't used in the dark: a disabled button without a dark disabled
  // image shows the dark one, or else imageSource.
  const dark = (disabled && darkDisabledImageSource) || darkImageSource || imageSource;
  return (
    <TouchableOpacity
      {...testProps(props.testPropsId)}
      {...spokenText(props.spokenName)}
      accessibilityRole="button"
      disabled={disabled}
      hitSlop={8}
      style={props.style}
      onPress={props.onPress}
    >
      <Image source={theme.colorScheme === 'dark' ? dark : light} style={[style.image, props.imageStyle]} />
    </TouchableOpacity>
  );
}

/**
 * With 8 points of hitSlop on each side, the default size can be touched within 48 by 48.
 */
const style = StyleSheet.create({ image: { width: 32, height: 32 } });
