/*
 * Shows the reactions to an article as a row of pictures with totals, or hands over to the
 * one-button control when the config asks for a single reaction. The outer component only chooses
 * between the two. The row draws from the counts that withReaction gives it and sends presses
 * through useReactionPicker, whose changes to the store bring new counts back in. As long as the
 * totals add up to 0, an invitation stands below the pictures instead of numbers.
 */
import { StyleSheet, Text, View } from 'react-native';
import { accessibilityLabels, spokenText, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { t } from '../../localisation/i18n';
import { sumCounts } from '../reactionSelectors';
import { isLike, ReactionMode } from '../reactionsState';
import { ArticleReactionCount } from './ArticleReactionCount';
import { ReactionItem } from './ReactionItem';
import { type OnLoggedIn, type ReactionPickerProps, useReactionPicker } from './useReactionPicker';
import { type ReactionData, type ReactionTarget, withReaction } from './withReaction';

interface ArticleReactionProps extends ReactionPickerProps {
  /** Not called when the press took a reaction back. */
  onPress?: (reactionId: string, onLoggedIn: OnLoggedIn) => void;
}

const LABELS = accessibilityLabels.ARTICLE_DETAIL.REACTION_COUNT_BAR;

/** The reactions under an article. */
export const ArticleReactionCountBar = withReaction<ArticleReactionProps & ReactionTarget>(
  function ArticleReactionCountBar(props) {
    // Config, counts and handlers are not passed on to ArticleReactionCount: it is wrapped in
    // withReaction too and reads them itself for the same appId and refId.
    const { appId, refId, disableCount, onAddReaction, onPress, onRevokeReaction } = props;
    return props.reactionConfig.mode === ReactionMode.SINGLE ? (
      <ArticleReactionCount {...{ appId, refId, disableCount, onAddReaction, onPress, onRevokeReaction }} />
    ) : (
      <ReactionRow {...props} />
    );
  },
);

/**
 * The row is a component of its own because it calls hooks. When the mode changes, React swaps one
 * component for the other, and neither sees its number of hooks change.
 */
function ReactionRow(props: ArticleReactionProps & ReactionData) {
  const { reactionConfig, myCounts, totalCounts, onPress } = props;
  const { allowedReactions = [], ctaMessage } = reactionConfig;
  const invitation = ctaMessage || t('likeFirstDescription');
  const { sizing, style } = useAppDesign(createStyle);
  const { press, onLoggedIn } = useReactionPicker(props);
  // The sum decides for the whole row. With totals of 3 and 0 both numbers are drawn, the second
  // as "0"; with 0 and 0 each item gets an empty text and the invitation appears.
  const hasTotals = sumCounts(totalCounts) > 0;
  return (
    <View style={style.container}>
      <View style={style.row}>
        {allowedReactions.map((reaction) => {
          const { reactionId } = reaction;
          const isGiven = isLike(myCounts[reactionId]);
          return (
            <ReactionItem
              key={reactionId}
              reaction={reaction}
              isGiven={isGiven}
              size={sizing.m}
              givenSize={sizing.xl}
              total={hasTotals ? String(totalCounts[reactionId]) : ''}
              totalStyle={isGiven ? style.givenTotal : style.total}
              totalTestProps={testProps(`${LABELS.BTN_TEXT}-${reactionId}`)}
              testPropsId={`${LABELS.BTN}-${reactionId}`}
              onPress={() => {
                // A press that took the reaction back returns true and ends here; one that gave a
                // reaction or changed nothing is passed on.
                if (!press(reactionId)) onPress?.(reactionId, onLoggedIn);
              }}
            />
          );
        })}
      </View>
      {!hasTotals && (
        <Text
          {...testProps(LABELS.CTA)}
          {...spokenText(invitation)}
          maxFontSizeMultiplier={getMultiplier(style.invitation)}
          style={style.invitation}
        >
          {invitation}
        </Text>
      )}
    </View>
  );
}

const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    container: { paddingHorizontal: spacing.m, paddingVertical: spacing.s },
    row: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-evenly' },
    total: { color: colors.typographyAndIcon.S1 },
    givenTotal: { color: colors.button.P1 },
    invitation: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      color: colors.typographyAndIcon.S1,
      textAlign: 'center',
    },
  });
