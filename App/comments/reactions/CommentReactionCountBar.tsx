/*
 * Draws one `ReactionItem` per configured emoticon and turns a press into adding or revoking that
 * reaction. It keeps no state: counts and the reader's own reaction come in through
 * `socialReactions`, so a press shows its effect once the parent passes new values.
 */
import { StyleSheet, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import type { CommentId, CommentReactions, EmoticonMap } from '../commentTypes';
import { ReactionItem } from './ReactionItem';

export type ReactionHandler = (commentId: CommentId, reactionId: number) => void;

interface CommentReactionCountBarProps {
  commentId: CommentId;
  reactionConfig: EmoticonMap;
  socialReactions: CommentReactions;
  onAddReaction: ReactionHandler;
  onRevokeReaction: ReactionHandler;
  /**
   * Called straight after the add or revoke handler; no result is awaited.
   */
  onReactSuccess?: () => void;
  /** Presses do nothing. */
  disableCount?: boolean;
}

/** All emoticons that a comment can get. */
export function CommentReactionCountBar(props: CommentReactionCountBarProps) {
  const { commentId, reactionConfig, socialReactions } = props;
  // The config decides which emoticons appear, the counts only their numbers: an emoticon without
  // an entry shows 0.
  const { reactionCounts, userReaction } = socialReactions;
  const { style } = useAppDesign(createStyle);
  return (
    <View style={style.bar}>
      {Object.values(reactionConfig).map((reaction) => {
        // If `userReaction` is 2, pressing emoticon 2 revokes it, while pressing 3 only adds 3; no
        // separate revoke of 2 is sent from here.
        const isReacted = reaction.id === userReaction;
        return (
          <ReactionItem
            key={reaction.id}
            reaction={reaction}
            count={reactionCounts.find(({ id }) => id === reaction.id)?.count ?? 0}
            isReacted={isReacted}
            onPress={(reactionId) => {
              if (props.disableCount) return;
              (isReacted ? props.onRevokeReaction : props.onAddReaction)(commentId, reactionId);
              props.onReactSuccess?.();
            }}
          />
        );
      })}
    </View>
  );
}

/**
 * The radius of 26 is half the height of 52, which makes the ends fully round.
 */
const createStyle = ({ shadow, spacing, theme: { colors, colorScheme } }: AppDesign) =>
  StyleSheet.create({
    bar: {
      ...shadow.m,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      height: 52,
      padding: spacing.xs,
      borderRadius: 26,
      // On the dark page the shadow alone doesn't lift it.
      backgroundColor: colorScheme === 'dark' ? colors.background.L3 : colors.background.L1,
    },
  });
