/*
 * Draws a small badge with an abbreviated count, positioned absolutely so that it takes no room in
 * its parent's layout. It draws for whatever number it gets, zero included, so the caller decides
 * whether to show it.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { type AppDesign, useAppDesign } from '../design/kit';
import { convertAbbrNumber } from '../utilities/numberText';

interface CountBadgeProps {
  count: number;
  extraContainerStyles?: StyleProp<ViewStyle>;
  extraTextStyles?: StyleProp<TextStyle>;
}

/** A count over the top right corner of what it stands in. */
export function CountBadge({ count, extraContainerStyles, extraTextStyles }: CountBadgeProps) {
  const { style } = useAppDesign(createStyle);
  return (
    <View style={[style.container, extraContainerStyles]}>
      <Text allowFontScaling={false} numberOfLines={1} style={[style.text, extraTextStyles]}>
        {convertAbbrNumber(count)}
      </Text>
    </View>
  );
}

/**
 * The radius is half of the fixed height, so a short count sits in a 16 by 16 circle and a longer
 * one widens it into a pill. Font scaling is off above because the height can't grow with the
 * text.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    container: {
      position: 'absolute',
      top: -4,
      right: -2,
      height: 16,
      minWidth: 16,
      paddingHorizontal: spacing.xxs,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 8,
      backgroundColor: colors.background.L6,
    },
    text: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B5,
      color: colors.typographyAndIcon.P2,
    },
  });
