/*
 * Draws a title that screen readers announce as a heading. The same themed style goes to the text
 * and to getMultiplier, so the limit on enlarging the font is worked out from the style that is
 * really drawn.
 */
import { StyleSheet, Text } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';

export function ListHeader({ title }: { title: string }) {
  const { style } = useAppDesign(createStyle);
  return (
    <Text accessibilityRole="header" maxFontSizeMultiplier={getMultiplier(style.title)} style={style.title}>
      {title}
    </Text>
  );
}

const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    title: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H4,
      marginTop: spacing.m,
      marginBottom: spacing.xs,
      marginHorizontal: spacing.s,
      color: colors.typographyAndIcon.P1,
    },
  });
