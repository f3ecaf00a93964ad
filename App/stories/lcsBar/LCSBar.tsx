/*
 * Lays out the action bar of a content screen and passes presses on to the screen's handlers. The
 * reaction data and the functions that change it come from the withReaction wrapper, not from the
 * screen, and go on to the like button. Counts, the bookmark state and all other actions come in
 * as props, so the bar holds no state of its own. Optional styles from the screen are split up
 * among the parts.
 */
import { StyleSheet, View } from 'react-native';
import { accessibilityLabels } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { sumCounts } from '../reactionSelectors';
import { withReaction } from '../reactionWidgets/withReaction';
import { CommentInputBox } from './CommentInputBox';
import { ImageButton } from './ImageButton';
import { LCSShareButton } from './LCSShareButton';
import { LikeButton } from './LikeButton';
import type { LCSBarStyle } from './lcsBarStyle';

interface LCSBarProps {
  /** Told after the like button gave a reaction or took one back. */
  onPressLikeButton?: (reactionId: string, isRevoke: boolean) => void;
  onLongPressLikeButton?: () => void;
  onTriggerLogin: () => void;
  /**
   * The input and the comment button have separate handlers, so a screen can open the comments for
   * writing or for reading.
   */
  onPressCommentInputBox: () => void;
  onPressCommentButton: () => void;
  commentCount?: number;
  isBookmarked: boolean;
  onPressBookmarkButton: () => void;
  onPressShareButton: () => void;
  /**
   * Takes away both the input and the comment button instead of greying them out.
   */
  disableComment?: boolean;
  /**
   * Takes away the like button; the parts after it move up.
   */
  disableReaction?: boolean;
  lcsBarStyle?: LCSBarStyle;
}

/**
 * Lets the style's fields be read without a check: each is then undefined, and the parts fall back
 * to their own look.
 */
const NO_STYLE: LCSBarStyle = {};

/** Like, comment, bookmark and share along the bottom edge of a content screen. */
export const LCSBar = withReaction<LCSBarProps>(function LCSBar(props) {
  const { commentCount = 0, disableComment, disableReaction, isBookmarked, lcsBarStyle = NO_STYLE } = props;
  const { style } = useAppDesign(createStyle);
  // Shared by the like and comment buttons, so that their counts look alike.
  const badgeStyles = {
    countBadgeContainerStyle: lcsBarStyle.countBadgeBackground,
    countBadgeTextStyle: lcsBarStyle.countBadgeText,
  };
  // The comment input stretches over the free width. Without it an empty view with the same flex
  // takes its place, or bookmark and share would slide to the left. A comment count of 0 shows no
  // badge.
  return (
    <View style={[style.bar, lcsBarStyle.innerContainer]}>
      {!disableReaction && (
        <LikeButton
          reactionConfig={props.reactionConfig}
          myCounts={props.myCounts}
          reactionCount={sumCounts(props.totalCounts)}
          isLoggedIn={props.isLoggedIn}
          doAddCount={props.doAddCount}
          doReduceCount={props.doReduceCount}
          onLikePress={props.onPressLikeButton}
          onLongPress={props.onLongPressLikeButton}
          onTriggerLogin={props.onTriggerLogin}
          nonHighlightStyle={lcsBarStyle.button}
          {...badgeStyles}
        />
      )}
      {disableComment ? (
        <View style={style.room} />
      ) : (
        <>
          <CommentInputBox onPress={props.onPressCommentInputBox} lcsBarCommentInputStyle={lcsBarStyle} />
          <ImageButton
            source={Images.icoBtnComment}
            nonHighlightStyle={lcsBarStyle.button}
            count={commentCount}
            showCountBadge={commentCount > 0}
            {...badgeStyles}
            testPropsId={t('comment')}
            onPress={props.onPressCommentButton}
          />
        </>
      )}
      <ImageButton
        source={isBookmarked ? Images.icoBookmark.on : Images.icoBookmark.off}
        isHighlight={isBookmarked}
        highlightStyle={lcsBarStyle.highlightStyle}
        nonHighlightStyle={lcsBarStyle.button}
        testPropsId={
          isBookmarked ? accessibilityLabels.LCS_BAR.BOOKMARK : accessibilityLabels.LCS_BAR.UNBOOKMARK
        }
        spokenName={t('bookmark')}
        onPress={props.onPressBookmarkButton}
      />
      <LCSShareButton onPress={props.onPressShareButton} shareButtonStyle={lcsBarStyle.shareButton} />
    </View>
  );
});

/**
 * Called while the bar renders, when the module has fully loaded, so it may use the height
 * declared below it.
 */
const createStyle = ({ spacing, theme: { colors, colorScheme } }: AppDesign) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.s,
      height: LCS_BAR_HEIGHT,
      paddingHorizontal: spacing.xs,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.stroke.S1,
      backgroundColor: colorScheme === 'dark' ? colors.background.L3 : colors.background.L1,
    },
    room: { flex: 1 },
  });

/**
 * Leaves about 8 points above and below the comment input of 32, the room its touch area reaches
 * into. A change here should go with one to that box.
 */
export const LCS_BAR_HEIGHT = 48;
