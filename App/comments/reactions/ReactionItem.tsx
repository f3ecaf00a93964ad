/*
 * Draws one emoticon with its count as a button, with another icon size and text colour when it is
 * the reader's own reaction. A press reports the emoticon's id; the parent decides whether that
 * adds or revokes.
 */
import { Image, StyleSheet, Text, TouchableOpacity } from 'react-native';
import { spokenText, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import type { Emoticon } from '../commentTypes';

interface ReactionItemProps {
  reaction: Emoticon;
  count: number;
  /**
   * Also goes out as the `selected` accessibility state, so that a screen reader can tell what is
   * otherwise shown only by size and colour.
   */
  isReacted: boolean;
  onPress: (reactionId: number) => void;
}

export function ReactionItem({ reaction, count, isReacted, onPress }: ReactionItemProps) {
  const { style } = useAppDesign(createStyle);
  return (
    <TouchableOpacity
      {...testProps(reaction.title)}
      {...spokenText(count)}
      accessibilityRole="button"
      accessibilityState={{ selected: isReacted }}
      style={style.item}
      onPress={() => onPress(reaction.id)}
    >
      <Image source={{ uri: reaction.imageUrl }} style={isReacted ? style.reactedIcon : style.icon} />
      <Text
        numberOfLines={1}
        maxFontSizeMultiplier={getMultiplier(style.count)}
        style={[style.count, isReacted && style.reactedCount]}
      >
        {count}
      </Text>
    </TouchableOpacity>
  );
}

/**
 * Items may shrink to fit a narrow row. Tabular figures are equally wide, so a count going from 10
 * to 11 doesn't shift its neighbours.
 */
const createStyle = ({ sizing, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    item: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
    icon: { width: sizing.l, height: sizing.l, marginHorizontal: spacing.xs },
    reactedIcon: { width: 44, height: 44, marginHorizontal: spacing.xs },
    count: {
      ...typography.font.regular,
      fontSize: typography.size.s,
      color: colors.typographyAndIcon.P1,
      fontVariant: ['tabular-nums'],
    },
    reactedCount: { color: colors.button.P1 },
  });
