/*
 * Draws the name of one tab on a single line that shrinks to fit and ignores the system's text
 * size. It is memoised, so a tab whose label, focus and index stay the same is not drawn again
 * when its parent renders.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../kit';

interface TabBarLabelProps {
  label: string;
  focused: boolean;
  index: number;
}

/**
 * Later styles win: the first tab gets a larger size, and focus then changes the font but keeps
 * that size.
 */
export const TabBarLabel = memo(({ label, focused, index }: TabBarLabelProps) => {
  const { style } = useAppDesign(createStyle);
  return (
    <View style={style.container}>
      <Text
        adjustsFontSizeToFit
        allowFontScaling={false}
        numberOfLines={1}
        style={[style.text, index === 0 && style.firstTab, focused && style.focused]}
      >
        {label}
      </Text>
    </View>
  );
});
// The memoised arrow function has no name of its own for developer tools to show.
TabBarLabel.displayName = 'TabBarLabel';

const createStyle = ({ screenSize, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    container: {
      height: '100%',
      justifyContent: 'center',
      backgroundColor: 'transparent',
    },
    text: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      marginHorizontal: -10,
      // The text reaches over the sides of its box, which would cut it in a browser.
      maxWidth: screenSize.width,
      paddingHorizontal: spacing.xs,
      color: colors.typographyAndIcon.P1,
    },
    firstTab: { fontSize: typography.size.xl, lineHeight: typography.lineHeight.l },
    focused: typography.font.medium,
  });
