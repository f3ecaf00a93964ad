/*
 * Turns the reaction data supplied by withReaction into one of two views: a count bar once the
 * summed counts are above zero, a plain image button otherwise. Both views share the same press
 * function, so a tap gives or revokes the reader's reaction whichever one is drawn, and a long
 * press calls onPress without details. Counts are changed first through doAddCount or
 * doReduceCount, then the parent is told.
 */
import { memo } from 'react';
import { Images } from '../../../Images/images';
import { t } from '../../../localisation/i18n';
import { getMyReaction, sumCounts, topReactionSelector } from '../../../stories/reactionSelectors';
import { type ReactionData, withReaction } from '../../../stories/reactionWidgets/withReaction';
import { convertAbbrNumber } from '../../../utilities/numberText';
import type { ReactionPress } from '../cardPresses';
import { ImageButton } from './ImageButton';
import { ReactionCountBar } from './ReactionCountBar';

const TOP_REACTIONS = 3;

interface ReactionImageButtonProps {
  /** Without details the reader asks for the choice of reactions. */
  onPress: (details?: Omit<ReactionPress, 'refId'>) => void;
}

/** The like button of a card; once somebody has reacted, the reactions given most often. */
export const ReactionImageButton = withReaction<ReactionImageButtonProps>(
  memo(function ReactionImageButton(props: ReactionImageButtonProps & ReactionData) {
    const { reactionConfig, myCounts, totalCounts, isLoggedIn, doAddCount, doReduceCount, onPress } = props;
    const myReaction = getMyReaction(myCounts, reactionConfig);
    const reactionCount = sumCounts(totalCounts);

    function press() {
      if (!isLoggedIn) {
        onPress();
      } else if (myReaction) {
        // The reactionCount passed on was summed during render, so it is the total before this
        // press: revoking one of 5 reactions still reports 5, with isRevoke set.
        doReduceCount(myReaction.reactionId);
        onPress({ reactionId: myReaction.reactionId, isRevoke: true, reactionCount });
      } else {
        const { reactionId = '' } = props;
        // Without an id no count changes, yet onPress still receives details, unlike the bare call
        // for a logged-out reader.
        if (reactionId) doAddCount(reactionId, 1);
        onPress({ reactionId, reactionCount });
      }
    }

    if (reactionCount > 0) {
      return (
        <ReactionCountBar
          myReaction={myReaction}
          reactionCount={convertAbbrNumber(reactionCount)}
          topReactionIcons={topReactionSelector(totalCounts, TOP_REACTIONS, myReaction)(reactionConfig)}
          onPress={press}
          onLongPress={() => onPress()}
        />
      );
    }
    return (
      <ImageButton
        imageLeftSource={myReaction ? { uri: myReaction.imgAfterReactionUrls } : Images.icoBtnLikeEmpty}
        disableImageTintColor={myReaction !== undefined}
        isTextHighlighted={myReaction !== undefined}
        text={myReaction?.reactionName ?? t('like')}
        onPress={press}
        onLongPress={() => onPress()}
      />
    );
  }),
);
