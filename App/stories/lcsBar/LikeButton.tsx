/*
 * Shows the reader's own reaction, or an empty like icon, with the total count, and turns a press
 * into one of three outcomes. A logged-out press asks for login, a press with a held reaction
 * takes it back, and any other press gives the first allowed reaction. The counts change through
 * the `do...` functions passed in, and `onLikePress` is told afterwards.
 */
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { getMyReaction } from '../reactionSelectors';
import type { ReactionData } from '../reactionWidgets/withReaction';
import { ImageButton } from './ImageButton';
import type { IconTint } from './lcsBarStyle';

interface LikeButtonProps
  extends Pick<ReactionData, 'doAddCount' | 'doReduceCount' | 'isLoggedIn' | 'myCounts' | 'reactionConfig'> {
  /** Of all readers. */
  reactionCount: number;
  /**
   * Draws the button as if the reader held no reaction, and without the count badge.
   */
  disableReaction?: boolean;
  /**
   * Gets the id that was given or taken back, but no call for a logged-out press.
   */
  onLikePress?: (reactionId: string, isRevoke: boolean) => void;
  onLongPress?: () => void;
  onTriggerLogin: () => void;
  nonHighlightStyle?: IconTint;
  countBadgeContainerStyle?: StyleProp<ViewStyle>;
  countBadgeTextStyle?: StyleProp<TextStyle>;
}

/** Gives the first reaction, or takes back the one that the reader holds. */
export function LikeButton(props: LikeButtonProps) {
  const { disableReaction = false, isLoggedIn, reactionConfig, reactionCount, onLikePress } = props;
  const myReaction = disableReaction ? undefined : getMyReaction(props.myCounts, reactionConfig);

  function press() {
    if (!isLoggedIn) {
      props.onTriggerLogin();
    } else if (myReaction) {
      props.doReduceCount(myReaction.reactionId);
      onLikePress?.(myReaction.reactionId, true);
    } else {
      // With no allowed reaction the id is empty: nothing is added, yet `onLikePress` still hears
      // of the press.
      const reactionId = reactionConfig.allowedReactions?.[0]?.reactionId ?? '';
      if (reactionId) props.doAddCount(reactionId, 1);
      onLikePress?.(reactionId, false);
    }
  }

  // The picture of a held reaction keeps its own colours, so tinting is switched off for it.
  return (
    <ImageButton
      source={myReaction ? { uri: myReaction.imgAfterReactionUrls } : Images.icoBtnLikeEmpty}
      isHighlight={myReaction !== undefined}
      withoutTintColor={myReaction !== undefined}
      nonHighlightStyle={props.nonHighlightStyle}
      count={reactionCount}
      showCountBadge={!disableReaction && reactionCount > 0}
      countBadgeContainerStyle={props.countBadgeContainerStyle}
      countBadgeTextStyle={props.countBadgeTextStyle}
      testPropsId={myReaction?.reactionName ?? t('like')}
      onPress={press}
      onLongPress={isLoggedIn ? props.onLongPress : props.onTriggerLogin}
    />
  );
}
