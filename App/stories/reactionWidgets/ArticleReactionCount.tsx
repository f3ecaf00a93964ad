/*
 * Draws the first allowed reaction of a target as one button with a picture and a line of text.
 * The counts and the config come from withReaction, and the press of useReactionPicker gives the
 * reaction, takes it back or changes nothing. Picture, colour and number follow from the counts,
 * so a press shows once the store has changed.
 */
import { Image, StyleSheet, Text, TouchableOpacity } from 'react-native';
import { accessibilityLabels, spokenText, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { t } from '../../localisation/i18n';
import { convertAbbrNumber } from '../../utilities/numberText';
import { isLike } from '../reactionsState';
import { type OnLoggedIn, type ReactionPickerProps, useReactionPicker } from './useReactionPicker';
import { withReaction } from './withReaction';

interface ArticleReactionCountProps extends ReactionPickerProps {
  /** Not called when the press took the reaction back. */
  onPress?: (reactionId: string, onLoggedIn: OnLoggedIn) => void;
}

/** One wide button, for content that knows a single reaction. */
export const ArticleReactionCount = withReaction<ArticleReactionCountProps>(
  function ArticleReactionCount(props) {
    const { reactionConfig, myCounts, totalCounts, onPress } = props;
    const { style } = useAppDesign(createStyle);
    const { press, onLoggedIn } = useReactionPicker(props);
    // Further entries of the list are ignored, and an empty or unset list draws nothing. The check
    // comes after the hooks, since React needs the same hooks in the same order on each render.
    const reaction = reactionConfig.allowedReactions?.[0];
    if (!reaction) return null;

    const { reactionId } = reaction;
    const isGiven = isLike(myCounts[reactionId]);
    const total = totalCounts[reactionId];
    // At a total of 0 the number gives way to the config's invitation, or to the default one when
    // ctaMessage is unset or empty.
    const text = total
      ? `${t('like')} ${convertAbbrNumber(total)}`
      : reactionConfig.ctaMessage || t('likeFirstDescription');
    return (
      <TouchableOpacity
        {...testProps(accessibilityLabels.ARTICLE_DETAIL.REACTION_BTN)}
        {...spokenText(text)}
        accessibilityRole="button"
        accessibilityState={{ selected: isGiven }}
        onPress={() => {
          // False, for a reaction just given, and undefined, for a press that changed nothing,
          // both go on to onPress. That is how a reader who isn't logged in gets there, with
          // onLoggedIn at hand for the time after the login.
          if (!press(reactionId)) onPress?.(reactionId, onLoggedIn);
        }}
        style={[style.button, isGiven && style.givenButton]}
      >
        <Image
          fadeDuration={0}
          source={{ uri: isGiven ? reaction.imgAfterReactionUrls : reaction.imgBeforeReactionUrl }}
          style={style.icon}
        />
        <Text
          adjustsFontSizeToFit
          minimumFontScale={0.5}
          numberOfLines={1}
          style={[style.text, isGiven && style.givenText]}
        >
          {text}
        </Text>
      </TouchableOpacity>
    );
  },
);

/**
 * The text may shrink within the row, which gives adjustsFontSizeToFit a width to fit into.
 * Without flexShrink a long invitation could run past the border.
 */
const createStyle = ({ cornerRadius, sizing, spacing, stroke, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.xs,
      minHeight: 44,
      marginHorizontal: spacing.m,
      paddingHorizontal: spacing.m,
      paddingVertical: spacing.xs,
      borderWidth: stroke.s,
      borderRadius: cornerRadius.s,
      borderColor: colors.stroke.P1,
    },
    givenButton: { borderColor: colors.button.P1 },
    icon: { width: sizing.m, height: sizing.m },
    text: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B2,
      flexShrink: 1,
      color: colors.typographyAndIcon.P2,
    },
    givenText: { color: colors.button.P1 },
  });
