/*
 * Draws the label of one tab on a single line, in a heavier font while the tab is in view. A long
 * label shrinks instead of wrapping, and the system's font scale is ignored.
 */
import { StyleSheet, Text } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';

export function TabBarLabel({ label, focused }: { label: string; focused: boolean }) {
  const { style } = useAppDesign(createStyle);
  return (
    <Text
      adjustsFontSizeToFit
      allowFontScaling={false}
      numberOfLines={1}
      style={[style.label, focused && style.focused]}
    >
      {label}
    </Text>
  );
}

/**
 * `focused` follows `label` in the style array, so its font overrides the regular one.
 */
const createStyle = ({ screenSize, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    label: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      marginHorizontal: -spacing.xs,
      // The text reaches over the sides of its box, which would cut it in a browser.
      maxWidth: screenSize.width,
      paddingHorizontal: 14,
      color: colors.typographyAndIcon.P1,
    },
    focused: typography.font.heavy,
  });
