/*
 * Draws a pressable picture and, on request, lays a count badge over it. The caller hands in both
 * the count and the flag that shows it, since the component keeps no state of its own. The flag
 * governs what is spoken as well as what is seen: while it is off, `spokenText` gets `false` in
 * place of the number.
 */
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { spokenText, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { CountBadge } from '../../stories/CountBadge';

export interface ImageButtonWithCountBadgeProps {
  source: ImageSourcePropType;
  onPress?: () => void;
  onLongPress?: () => void;
  disabled?: boolean;
  /**
   * Left out, it counts as 0. The value alone doesn't hide the badge: with `showCountBadge` on, a
   * 0 is still handed to `CountBadge`.
   */
  count?: number;
  showCountBadge?: boolean;
  /**
   * Comes after the built-in style in the array, so a width or height given here replaces the 32.
   */
  buttonContainerStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  countBadgeContainerStyle?: StyleProp<ViewStyle>;
  countBadgeTextStyle?: StyleProp<TextStyle>;
  testPropsId?: string;
  /** What the button is, where its label doesn't tell. */
  spokenName?: string;
}

export function ImageButtonWithCountBadge({
  source,
  onPress,
  onLongPress,
  disabled,
  count = 0,
  showCountBadge = false,
  buttonContainerStyle,
  imageStyle,
  countBadgeContainerStyle,
  countBadgeTextStyle,
  testPropsId,
  spokenName,
}: ImageButtonWithCountBadgeProps) {
  const { style } = useAppDesign(createStyle);
  return (
    <TouchableOpacity
      {...testProps(testPropsId)}
      {...spokenText(spokenName, showCountBadge && count)}
      accessibilityRole="button"
      disabled={disabled}
      hitSlop={{ top: 8, bottom: 8 }}
      onPress={onPress}
      onLongPress={onLongPress}
      style={[style.button, buttonContainerStyle]}
    >
      <View>
        <Image source={source} style={[style.icon, imageStyle]} />
        {showCountBadge && (
          <CountBadge
            count={count}
            extraContainerStyles={countBadgeContainerStyle}
            extraTextStyles={countBadgeTextStyle}
          />
        )}
      </View>
    </TouchableOpacity>
  );
}

/**
 * With the 8 points of `hitSlop` above and below, the 32-point box takes presses over a height of
 * 48, as far as its parent's bounds reach.
 */
const createStyle = ({ sizing, theme: { colors } }: AppDesign) =>
  StyleSheet.create({
    button: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
    icon: {
      width: sizing.s,
      height: sizing.s,
      resizeMode: 'contain',
      tintColor: colors.typographyAndIcon.P2,
    },
  });
