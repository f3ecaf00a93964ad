/*
 * Draws the small button on an offer's card, with its caption cut to a few characters, and passes
 * each press to the caller.
 */
import { StyleSheet, Text, TouchableOpacity } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';

/**
 * Counted by slice in UTF-16 units: five Chinese characters lose the last one.
 */
const MAX_CAPTION_LENGTH = 4;

interface CardButtonProps {
  /**
   * The parameter default covers only a missing caption; a null is turned into empty text when
   * rendering.
   */
  caption?: string;
  onPress: () => void;
}

/** What to do with a card's offer. */
export function CardButton({ caption = '', onPress }: CardButtonProps) {
  const { style } = useAppDesign(createStyle);
  return (
    <TouchableOpacity accessibilityRole="button" hitSlop={8} style={style.button} onPress={onPress}>
      <Text allowFontScaling={false} numberOfLines={1} style={style.caption}>
        {String(caption ?? '').slice(0, MAX_CAPTION_LENGTH)}
      </Text>
    </TouchableOpacity>
  );
}

/**
 * The radius is half the height, which rounds the ends fully. With a hitSlop of 8 on each side, 64
 * by 28 takes touches on up to 80 by 44.
 */
const createStyle = ({ theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    button: {
      width: 64,
      height: 28,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 14,
      backgroundColor: colors.button.P1,
    },
    caption: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B4,
      color: colors.static.white,
    },
  });
