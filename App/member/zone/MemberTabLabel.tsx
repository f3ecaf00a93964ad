/*
 * Draws a tab's title on one line, in a stronger colour and medium font when the tab is in front.
 */
import { StyleSheet, Text } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';

export function MemberTabLabel({ focused, label }: { focused: boolean; label: string }) {
  const { style } = useAppDesign(createStyle);
  return (
    <Text allowFontScaling={false} numberOfLines={1} style={[style.label, focused && style.focused]}>
      {label}
    </Text>
  );
}

/**
 * The focused entry lies over label and replaces its colour and font, so it holds only what
 * differs.
 */
const createStyle = ({ theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    label: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      color: colors.typographyAndIcon.P2,
    },
    focused: { ...typography.font.medium, color: colors.typographyAndIcon.P1 },
  });
