/*
 * Draws the allowed reactions side by side in a rounded bar laid over the content, with room for
 * further children at its end. Config and counts come from withReaction, and the caller's onPress
 * gets the outcome of useReactionPicker's press along with the id. The caller's style comes after
 * the bar's own, so it can move the bar or change its look.
 */
import type { ReactNode } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { sumCounts } from '../reactionSelectors';
import { isLike } from '../reactionsState';
import { ReactionItem } from './ReactionItem';
import { type OnLoggedIn, type ReactionPickerProps, useReactionPicker } from './useReactionPicker';
import { withReaction } from './withReaction';

interface FloatingReactionBarProps extends ReactionPickerProps {
  style?: StyleProp<ViewStyle>;
  /**
   * Colours that win over the theme's for the totals: reactedTextColor for a reaction the reader
   * has given, countTextColor for the others. An unset one leaves the theme's colour.
   */
  lcsBarStyle?: { countTextColor?: ColorValue; reactedTextColor?: ColorValue };
  /** `isRevoke` tells whether the press took the reaction back; nothing when it changed nothing. */
  onPress?: (reactionId: string, onLoggedIn: OnLoggedIn, isRevoke?: boolean) => void;
  /** Drawn within the bar, after the reactions. */
  children?: ReactNode;
}

/**
 * Side of a given reaction's picture, and of the place that ReactionItem keeps free for a picture
 * in either state.
 */
const GIVEN_SIZE = 44;

/** The choice of all reactions, over what lies under it. */
export const FloatingReactionBar = withReaction<FloatingReactionBarProps>(
  function FloatingReactionBar(props) {
    const { reactionConfig, myCounts, totalCounts, lcsBarStyle, onPress } = props;
    const { sizing, style } = useAppDesign(createStyle);
    const { press, onLoggedIn } = useReactionPicker(props);
    // Totals of 10, 5, 0 and 0 draw four numbers, zeros included. When the sum is 0 the items get
    // undefined, which leaves out the text and makes the bar lower.
    const hasTotals = sumCounts(totalCounts) > 0;
    return (
      <View style={[style.bar, props.style]}>
        {reactionConfig.allowedReactions?.map((reaction) => {
          const { reactionId } = reaction;
          const isGiven = isLike(myCounts[reactionId]);
          return (
            <ReactionItem
              key={reactionId}
              reaction={reaction}
              isGiven={isGiven}
              size={sizing.l}
              givenSize={GIVEN_SIZE}
              total={hasTotals ? String(totalCounts[reactionId]) : undefined}
              totalStyle={
                isGiven
                  ? [
                      style.givenTotal,
                      lcsBarStyle?.reactedTextColor && { color: lcsBarStyle.reactedTextColor },
                    ]
                  : [style.total, lcsBarStyle?.countTextColor && { color: lcsBarStyle.countTextColor }]
              }
              onPress={() => onPress?.(reactionId, onLoggedIn, press(reactionId))}
            />
          );
        })}
        {props.children}
      </View>
    );
  },
);

/**
 * With left and right both set, the bar spans its parent less the margins. Its height above the
 * content is left to the caller's style.
 */
const createStyle = ({ shadow, spacing, theme: { colors, colorScheme } }: AppDesign) =>
  StyleSheet.create({
    bar: {
      ...shadow.m,
      position: 'absolute',
      right: spacing.m,
      left: spacing.m,
      flexDirection: 'row',
      justifyContent: 'space-evenly',
      paddingHorizontal: spacing.m,
      paddingVertical: spacing.xs,
      borderRadius: 120,
      backgroundColor: colorScheme === 'dark' ? colors.background.L4 : colors.background.L1,
    },
    total: { color: colors.typographyAndIcon.P1 },
    givenTotal: { color: colors.button.P1 },
  });
