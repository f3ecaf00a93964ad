/*
 * Shows a hint bubble with a triangular pointer on one side, fades it in on mount and out after
 * its time, and then tells the owner. One mount means one run: later changes of the message or the
 * time are not a reason to play it again, so a new showing needs a new mount.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { type AppDesign, darkColor, useAppDesign } from '../kit';
import { fadeInAndOut } from './fadeInAndOut';

interface TooltipProps {
  message: string;
  /**
   * Counted from mounting to the start of the fade out.
   */
  dismissInSec: number;
  /** The side on which the pointer stands. */
  arrowOption?: 'right' | 'left';
  /**
   * Applied after the container's own style and before the opacity, so it can change the layout
   * but not disturb the fade.
   */
  customStyle?: StyleProp<ViewStyle>;
  onDismissed?: () => void;
}

/** A hint with a pointer that its owner places beside a control; it goes by itself. */
export function Tooltip({
  message,
  dismissInSec,
  arrowOption = 'right',
  customStyle,
  onDismissed,
}: TooltipProps) {
  const { style } = useAppDesign(createStyle);
  const [opacity] = useState(() => new Animated.Value(0));
  // As an effect event it may read the props without listing them, which lets the effect below
  // keep its empty dependencies and run on mount alone.
  const start = useEffectEvent(() => fadeInAndOut(opacity, dismissInSec).start(() => onDismissed?.()));
  useEffect(() => start(), []);

  const isRight = arrowOption === 'right';
  return (
    <Animated.View style={[style.container, customStyle, { opacity }]}>
      {!isRight && <View style={[style.arrow, style.leftArrow]} />}
      <View style={style.bubble}>
        <Text maxFontSizeMultiplier={MAX_GROWTH} style={style.message}>
          {message}
        </Text>
      </View>
      {isRight && <View style={[style.arrow, style.rightArrow]} />}
    </Animated.View>
  );
}

/** It stands within a header, one line high. */
const MAX_GROWTH = 1.1;
/**
 * The pointer is a box without size, drawn by its borders. Transparent borders of 8 above and
 * below make the base of 16, and the coloured side border gives the depth of 8.
 */
const ARROW_BASE = 16;
const ARROW_HEIGHT = 8;

/**
 * The coloured border is the one facing the bubble, in the bubble's colour, so the tip points away
 * from it: the left arrow colours its right border.
 */
const createStyle = ({ shadow, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    container: { flexDirection: 'row', alignItems: 'center', pointerEvents: 'none' },
    bubble: {
      ...shadow.m,
      flexShrink: 1,
      paddingHorizontal: spacing.s,
      paddingVertical: spacing.xs,
      borderRadius: 10,
      backgroundColor: colors.button.P2,
    },
    message: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B3,
      color: darkColor.static.white,
    },
    arrow: {
      width: 0,
      height: 0,
      borderTopWidth: ARROW_BASE / 2,
      borderBottomWidth: ARROW_BASE / 2,
      borderTopColor: 'transparent',
      borderBottomColor: 'transparent',
    },
    leftArrow: { borderRightWidth: ARROW_HEIGHT, borderRightColor: colors.button.P2 },
    rightArrow: { borderLeftWidth: ARROW_HEIGHT, borderLeftColor: colors.button.P2 },
  });
