/*
 * Draws one comment: avatar, name, text or sticker, and a row of tools to reply and react. The
 * data comes in through the props and what the reader does goes out through the handlers, so
 * nothing here changes the comment or its counts. The one shared state is which comment has its
 * bar of emoticons open. It lives in `useEmoticonBar`, so a reply or a reaction in one comment
 * also closes a bar left open in another. A long press goes to the owner first, which receives the
 * function that opens or closes the bar.
 */
import { memo } from 'react';
import { Image, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { spokenText, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { ClosedByBackKey } from '../../design/widgets/ClosedByBackKey';
import { FastImage } from '../../design/widgets/FastImage';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { getUrlWithProtocol } from '../../shell/deepLink/webLink';
import { distanceFromNow } from '../../utilities/dateTime';
import type { EmoticonMap, SelectedComment } from '../commentTypes';
import { CommentReactionCountBar, type ReactionHandler } from '../reactions/CommentReactionCountBar';
import { ReactionButton } from '../reactions/ReactionButton';
import { ReadMoreText } from './ReadMoreText';
import { closeOpenBar, useEmoticonBar } from './useEmoticonBar';

/** What follows when the reader presses something in a comment. */
export interface CommentItemHandlers {
  /**
   * Called with the id of the comment first and that of the reaction second, as is
   * `onRevokeReaction`.
   */
  onAddReaction: ReactionHandler;
  onRevokeReaction: ReactionHandler;
  /** Asked before the choice of emoticons opens or closes, which `toggle` then does. */
  onPressCommentReaction: (show: boolean, comment: SelectedComment, toggle: () => void) => void;
  /**
   * The reply button is drawn without it, too: a press then does no more than close an open bar.
   */
  onPressReplyButton?: (comment: SelectedComment) => void;
  /** Without it there are no options. */
  onClickOptionButton?: (comment: SelectedComment) => void;
}

interface CommentItemProps extends CommentItemHandlers {
  comment: SelectedComment;
  reactions: EmoticonMap;
  testPropsId?: string;
}

/**
 * `memo` compares the props one by one. A new handler function draws the item again, while a
 * comment that was changed in place, and so is still the same object, does not.
 */
export const CommentItem = memo(function CommentItem(props: CommentItemProps) {
  const { comment, onClickOptionButton, testPropsId = '' } = props;
  const { attachmentUrl, content, isEdited, userImageUrl, userName } = comment;
  const { style } = useAppDesign(createStyle);
  // A comment with an `attachmentUrl` shows that picture and leaves its `content` out. The text
  // has its content as `key`, so an edited text is mounted anew: it starts cut again and is
  // measured again. An empty `userImageUrl` is passed on as it is, without a protocol put before
  // it.
  return (
    <View style={style.item}>
      <FastImage
        source={{ uri: userImageUrl && getUrlWithProtocol(userImageUrl) }}
        defaultSource={Images.defaultAvatar}
        style={style.avatar}
      />
      <View style={style.column}>
        <View style={style.nameLine}>
          <Text numberOfLines={1} maxFontSizeMultiplier={getMultiplier(style.name)} style={style.name}>
            {userName}
          </Text>
          {onClickOptionButton && (
            <TouchableOpacity
              {...testProps(`comment-option-touch-${testPropsId}`)}
              {...spokenText(t('moreOptions'))}
              accessibilityRole="button"
              hitSlop={12}
              onPress={() => onClickOptionButton(comment)}
            >
              <Image source={Images.icoOption} style={style.option} />
            </TouchableOpacity>
          )}
        </View>
        <View testID={`comment-content-view-${testPropsId}`}>
          {attachmentUrl ? (
            <Image source={{ uri: attachmentUrl }} resizeMode="contain" style={style.sticker} />
          ) : (
            <ReadMoreText key={content} text={content} style={style.text} />
          )}
        </View>
        {isEdited && (
          <Text maxFontSizeMultiplier={getMultiplier(style.edited)} style={style.edited}>
            {t('commentKit.edited')}
          </Text>
        )}
        <ToolRow {...props} testPropsId={testPropsId} />
      </View>
    </View>
  );
});

/** When the comment was written, and the ways to respond to it. */
function ToolRow(props: CommentItemProps & { testPropsId: string }) {
  const { comment, onAddReaction, onRevokeReaction, reactions, testPropsId } = props;
  const { createdAt, id, socialReactions } = comment;
  const { reactionCounts, totalCount, userReaction } = socialReactions;
  const { style } = useAppDesign(createStyle);
  const { isBarOpen, toggleBar } = useEmoticonBar();
  // A reaction the reader gave is shown by its title. When `reactions` has no entry for it, or one
  // without a title, the general word for liking stands in.
  const likeText = reactions[userReaction ?? '']?.title || t('commentKit.like');
  // Spread into each text of the row. The like text sets a `style` after the spread, which
  // replaces this one as a whole, and so has to name `style.tool` again.
  const tool = { maxFontSizeMultiplier: getMultiplier(style.tool), style: style.tool };
  const dot = (
    <Text {...tool} importantForAccessibility="no">
      ・
    </Text>
  );

  // A short press works as a switch. With entries `a` and `b` in `reactionCounts` and no reaction
  // of the reader's, it adds `a`, the first one. When the reader has given `b`, it takes `b` back
  // and adds nothing.
  const pressLike = () => {
    // Without entries there is no first id to add, and reading it would throw. This return also
    // skips the closing below, so an open bar stays open.
    if (reactionCounts.length === 0) return;
    if (userReaction === null) onAddReaction(id, reactionCounts[0].id);
    else onRevokeReaction(id, userReaction);
    closeOpenBar();
  };
  // Nothing opens or closes until the owner calls `toggleBar`, be it at once, later or not at all.
  // `toggleBar` goes by the shared state at the moment of that call, not by the `show` that is
  // passed here.
  const holdLike = () => props.onPressCommentReaction(!isBarOpen, comment, toggleBar);

  const pressReply = () => {
    props.onPressReplyButton?.(comment);
    closeOpenBar();
  };

  // The like text and the `ReactionButton` get the same two handlers, so they answer to a press
  // alike. The bar is a child of this row: its `bottom: '100%'` puts it right above the tools,
  // however many lines they wrap to. `ClosedByBackKey` is mounted only as long as the bar is.
  return (
    <View style={style.tools}>
      <Text {...tool}>{distanceFromNow(createdAt, t('commentKit.listingDateFormat'))}</Text>
      {dot}
      <TouchableOpacity accessibilityRole="button" hitSlop={HIT_SLOP} onPress={pressReply}>
        <Text {...tool} {...testProps(`comment-reply-${testPropsId}`)} {...spokenText(t('commentKit.reply'))}>
          {t('commentKit.reply')}
        </Text>
      </TouchableOpacity>
      {dot}
      <TouchableOpacity
        {...testProps(`comment-likeButton-touch-${testPropsId}`)}
        {...spokenText(likeText)}
        accessibilityRole="button"
        accessibilityState={{ selected: userReaction !== null }}
        hitSlop={HIT_SLOP}
        onPress={pressLike}
        onLongPress={holdLike}
      >
        <Text {...tool} style={[style.tool, userReaction !== null && style.given]}>
          {likeText}
        </Text>
      </TouchableOpacity>
      {totalCount > 0 && (
        <>
          {dot}
          <ReactionButton
            reactions={reactions}
            socialReactions={socialReactions}
            testPropsId={testPropsId}
            onPress={pressLike}
            onLongPress={holdLike}
          />
        </>
      )}
      {isBarOpen && (
        <View style={style.bar}>
          <ClosedByBackKey onClose={closeOpenBar} />
          <CommentReactionCountBar
            commentId={id}
            reactionConfig={reactions}
            socialReactions={socialReactions}
            onAddReaction={onAddReaction}
            onRevokeReaction={onRevokeReaction}
            onReactSuccess={closeOpenBar}
          />
        </View>
      )}
    </View>
  );
}

/**
 * Less at the sides than above and below, because the next tool is near there and wider areas
 * would run into each other.
 */
const HIT_SLOP = { top: 10, bottom: 10, left: 4, right: 4 };

/**
 * Both components take their styles from here. `flex: 1` gives the column the width beside the
 * avatar, and the name the width that the option button leaves. The negative sides of `bar` make
 * it wider than the row of tools: by 56 on the left, towards the avatar, and by 12 on the right.
 */
const createStyle = ({ sizing, spacing, theme: { colors }, typography }: AppDesign) => {
  const { P1, P2 } = colors.typographyAndIcon;
  return StyleSheet.create({
    item: { flexDirection: 'row' },
    avatar: { width: 32, height: 32, marginTop: spacing.s, marginRight: spacing.s, borderRadius: 16 },
    column: { flex: 1, paddingTop: spacing.s, paddingBottom: spacing.xs },
    nameLine: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
    name: {
      ...typography.font.medium,
      flex: 1,
      fontSize: typography.size.m,
      lineHeight: typography.lineHeight.m,
      color: P2,
    },
    option: { width: sizing.s, height: sizing.s, tintColor: P1 },
    sticker: { width: 120, height: 120, marginVertical: spacing.xxs },
    text: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      color: P1,
      textAlign: 'justify',
    },
    edited: { ...typography.font.regular, fontSize: typography.size.m, color: P2 },
    tools: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      rowGap: spacing.xxs,
      marginTop: spacing.xxs,
    },
    tool: {
      ...typography.font.regular,
      fontSize: typography.size.s,
      lineHeight: typography.lineHeight.s,
      color: P2,
    },
    given: { color: colors.button.P1 },
    bar: { position: 'absolute', right: -12, bottom: '100%', left: -56, marginBottom: spacing.xs },
  });
};
