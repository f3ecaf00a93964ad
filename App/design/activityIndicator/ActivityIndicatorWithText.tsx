/*
 * Draws a spinner and, if there is a description, a text below it in a padded box. The box and the
 * text take their colours from the light palette in either theme.
 */
import { ActivityIndicator, type ActivityIndicatorProps, StyleSheet, Text, View } from 'react-native';
import { type AppDesign, lightColor, useAppDesign } from '../kit';

type ActivityIndicatorWithTextProps = ActivityIndicatorProps & { description?: string };

/**
 * `animating` comes after the caller's props, so they can't stop the spinner. An empty description
 * counts as none; `Boolean` keeps the empty string itself from being drawn in a `View`, where
 * React Native allows no bare text.
 */
export function ActivityIndicatorWithText({ description, ...props }: ActivityIndicatorWithTextProps) {
  const { style } = useAppDesign(createStyle);
  return (
    <View style={[style.box, Boolean(description) && style.describedBox]}>
      <ActivityIndicator {...props} animating />
      {Boolean(description) && (
        <Text allowFontScaling={false} style={style.description}>
          {description}
        </Text>
      )}
    </View>
  );
}

const createStyle = ({ cornerRadius, spacing, typography }: AppDesign) =>
  StyleSheet.create({
    box: { alignItems: 'center', justifyContent: 'center', borderRadius: cornerRadius.m },
    describedBox: {
      minWidth: 120,
      padding: spacing.m,
      backgroundColor: lightColor.typographyAndIcon.P2,
    },
    description: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      marginTop: spacing.xs,
      textAlign: 'center',
      color: lightColor.static.white,
    },
  });
