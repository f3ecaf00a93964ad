/*
 * Draws a chip with the pictures of a comment's leading reactions and their total.
 * `getTopEmoticons` picks at most three that were given at least once, most given first; what a
 * press or a long press does is up to the parent.
 */
import { Image, StyleSheet, Text, TouchableOpacity } from 'react-native';
import { spokenText, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import type { CommentReactions, EmoticonMap } from '../commentTypes';
import { getTopEmoticons } from './topEmoticons';

interface ReactionButtonProps {
  reactions: EmoticonMap;
  socialReactions: CommentReactions;
  onPress: () => void;
  onLongPress: () => void;
  /**
   * Ends the test id, as in `comment-reaction-7`, so that chips can be told apart.
   */
  testPropsId: string;
}

/** What readers think of a comment, in one chip. */
export function ReactionButton(props: ReactionButtonProps) {
  // Pictures and total are independent: the total is shown as it comes, not summed from the
  // pictures. When no reaction has a count above 0, the chip has no pictures but still shows the
  // total.
  const { reactions, socialReactions, testPropsId } = props;
  const { style } = useAppDesign(createStyle);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      hitSlop={8}
      style={style.chip}
      onPress={props.onPress}
      onLongPress={props.onLongPress}
    >
      {getTopEmoticons(reactions, socialReactions).map((uri) => (
        <Image key={uri} source={{ uri }} style={style.icon} />
      ))}
      <Text
        {...testProps(`comment-reaction-${testPropsId}`)}
        {...spokenText(socialReactions.totalCount)}
        maxFontSizeMultiplier={getMultiplier(style.total)}
        style={style.total}
      >
        {socialReactions.totalCount}
      </Text>
    </TouchableOpacity>
  );
}

const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    chip: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.xxs,
      paddingHorizontal: spacing.xs,
      borderWidth: 0.5,
      borderRadius: 11,
      borderColor: colors.stroke.P1,
    },
    icon: { width: 12, height: 12 },
    total: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B4,
      color: colors.typographyAndIcon.P1,
    },
  });
