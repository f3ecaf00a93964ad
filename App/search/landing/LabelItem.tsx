/*
 * Draws a text as a pill that can be tapped, cut to one line and untouched by the system's font
 * scaling.
 */
import { StyleSheet, Text, TouchableOpacity } from 'react-native';
import { accessibilityLabels, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';

interface LabelItemProps {
  text: string;
  /**
   * Gets the pill's own text, so one handler can serve many pills.
   */
  onItemTapped: (text: string) => void;
}

export function LabelItem({ text, onItemTapped }: LabelItemProps) {
  const { style } = useAppDesign(createStyle);
  return (
    <TouchableOpacity
      {...testProps(`${accessibilityLabels.SEARCH_LABEL}-${text}`)}
      accessibilityRole="button"
      onPress={() => onItemTapped(text)}
      style={style.pill}
    >
      <Text allowFontScaling={false} numberOfLines={1} style={style.text}>
        {text}
      </Text>
    </TouchableOpacity>
  );
}

/**
 * The maximum width keeps a long text within the parent, where the single line then ends in an
 * ellipsis.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    pill: {
      maxWidth: '100%',
      paddingHorizontal: spacing.s,
      paddingVertical: 7,
      borderWidth: 1,
      borderRadius: 18,
      borderColor: colors.stroke.S1,
      backgroundColor: colors.background.L1,
    },
    text: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      color: colors.typographyAndIcon.P2,
    },
  });
