/*
 * Draws a pill-shaped button with a one-line label, in the colour of the service if one is given
 * and in the theme's button colour otherwise.
 */
import { StyleSheet, Text, TouchableOpacity } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';

interface ServiceButtonProps {
  label: string;
  /**
   * An empty string counts as no colour, too.
   */
  color?: string;
  onPress: () => void;
}

/** Leads from a card to the service that it is about. */
export function ServiceButton({ label, color, onPress }: ServiceButtonProps) {
  const { style } = useAppDesign(createStyle);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={onPress}
      style={[style.button, color ? { backgroundColor: color } : null]}
    >
      <Text allowFontScaling={false} numberOfLines={1} style={style.buttonText}>
        {label}
      </Text>
    </TouchableOpacity>
  );
}

/**
 * The radius of 18 is half the height of 36, which makes the ends half circles. The size is fixed,
 * so the label doesn't grow with the system's font size.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    button: {
      width: 160,
      height: 36,
      paddingHorizontal: spacing.s,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 18,
      backgroundColor: colors.button.P1,
    },
    buttonText: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B3,
      color: colors.static.white,
    },
  });
