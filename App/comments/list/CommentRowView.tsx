/*
 * Draws one row as `getCommentRows` describes it. The caller's `renderComments` draws the comments
 * and answers, and this adds what lies around them: indent, lines, backdrop and the button for
 * more answers. Each row brings its own flags, so nothing here has to know its neighbours. A press
 * on the button hands the parent comment to `getReplies`, and the progress comes back through the
 * `replyInfo` of that comment.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { t } from '../../localisation/i18n';
import type { CommentRecord, SelectedComment } from '../commentTypes';
import { CommentBackdrop } from './CommentBackdrop';
import type { CommentRow } from './commentRows';

export interface CommentRowProps {
  row: CommentRow;
  /**
   * The id is the place in the list: `2` for the third comment, `2-0` for its first answer.
   */
  renderComments: (comment: SelectedComment, isTopLevel: boolean, testPropsId: string) => ReactNode;
  getReplies: (comment: SelectedComment) => void;
  latestComment?: CommentRecord;
}

/** One row of a list of comments, whatever its kind. */
export function CommentRowView({ getReplies, latestComment, renderComments, row }: CommentRowProps) {
  const { comment } = row;
  const { style } = useAppDesign(createStyle);
  switch (row.type) {
    // No backdrop here: for a comment at the top it stands in the row that closes it.
    case 'comment':
      return renderComments(comment, true, row.testPropsId);
    // `comment` is the answer itself here, not its parent. The first answer has no line above it.
    case 'reply':
      return (
        <View>
          {!row.isFirst && <View style={style.replyLine} />}
          <View style={style.reply}>
            <CommentBackdrop {...{ comment, latestComment }} />
            {renderComments(comment, false, row.testPropsId)}
          </View>
        </View>
      );
    // `comment` is the parent again. If it is the last one and has answers still to load, it gets
    // the button and the gap but no line.
    case 'end':
      return (
        <View style={style.end}>
          <CommentBackdrop {...{ comment, latestComment }} />
          {row.canLoadReplies && (
            <MoreReplies
              isLoading={comment.replyInfo?.isFetchingComments ?? false}
              onPress={() => getReplies(comment)}
            />
          )}
          {row.hasGap && <View style={style.gap} />}
          {!row.isLast && <View style={style.line} />}
        </View>
      );
  }
}

/**
 * Disabled while answers are loading, so that a second press doesn't ask for them again.
 */
function MoreReplies({ isLoading, onPress }: { isLoading: boolean; onPress: () => void }) {
  const { style, theme } = useAppDesign(createStyle);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityState={{ busy: isLoading }}
      disabled={isLoading}
      hitSlop={8}
      style={style.more}
      onPress={onPress}
    >
      <Text maxFontSizeMultiplier={getMultiplier(style.moreText)} style={style.moreText}>
        {t('commentKit.loadMoreReplies')}
      </Text>
      {isLoading && <ActivityIndicator size="small" color={theme.colors.button.P1} />}
    </TouchableOpacity>
  );
}

/**
 * The left margin of answers, of the button and of the line between comments. The latter two stand
 * further in, as the `end` row adds its padding.
 */
const INDENT = 44;

const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) => {
  const line = { height: 1, backgroundColor: colors.stroke.S1 };
  return StyleSheet.create({
    reply: { marginLeft: INDENT },
    replyLine: { ...line, marginLeft: 100, marginRight: spacing.s },
    end: { paddingHorizontal: spacing.s },
    more: {
      flexDirection: 'row',
      alignItems: 'center',
      alignSelf: 'flex-start',
      gap: spacing.xs,
      marginTop: spacing.xs,
      marginLeft: INDENT,
    },
    moreText: {
      ...typography.font.regular,
      fontSize: typography.size.s,
      lineHeight: typography.lineHeight.s,
      color: colors.button.P1,
    },
    gap: { height: 12 },
    line: { ...line, marginLeft: INDENT },
  });
};
