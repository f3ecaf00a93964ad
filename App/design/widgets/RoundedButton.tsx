/*
 * Draws a filled button with a one-line title in the colours of the current design. The caller's
 * styles come last in each list, so they win over the defaults.
 */
import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';
import { accessibilityLabels, testProps } from '../accessibility/testProps';
import { type AppDesign, darkColor, useAppDesign } from '../kit';

interface RoundedButtonProps {
  /**
   * Also part of the test id, so another wording or language changes the id that tests look for.
   */
  title: string;
  onPress?: (event: GestureResponderEvent) => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export function RoundedButton({ title, onPress, style: buttonStyle, textStyle }: RoundedButtonProps) {
  const { style } = useAppDesign(createStyle);
  return (
    <TouchableOpacity
      {...testProps(`${accessibilityLabels.ROUND_BUTTON}-${title}`)}
      accessibilityRole="button"
      style={[style.button, buttonStyle]}
      onPress={onPress}
    >
      <Text allowFontScaling={false} numberOfLines={1} style={[style.title, textStyle]}>
        {title}
      </Text>
    </TouchableOpacity>
  );
}

/**
 * The height is fixed, which works because the title neither wraps nor scales with the reader's
 * font size. The title's colour comes from the dark palette in both schemes: P2 in the dark one,
 * P1 otherwise.
 */
const createStyle = ({ sizing, theme: { colors, colorScheme }, typography }: AppDesign) =>
  StyleSheet.create({
    button: {
      height: 32,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: 22,
      borderRadius: sizing.s,
      backgroundColor: colors.button.P1,
    },
    title: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B2,
      color: colorScheme === 'dark' ? darkColor.typographyAndIcon.P2 : darkColor.typographyAndIcon.P1,
    },
  });
