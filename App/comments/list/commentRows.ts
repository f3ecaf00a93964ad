import type { SelectedComment } from '../commentTypes';

interface RowBase {
  key: string;
  comment: SelectedComment;
}
export type CommentRow =
  | (RowBase & { type: 'comment'; testPropsId: string })
  | (RowBase & { type: 'reply'; testPropsId: string; isFirst: boolean })
  /** Closes a comment with its answers. */
  | (RowBase & { type: 'end'; canLoadReplies: boolean; hasGap: boolean; isLast: boolean });

/** Each comment, the answers that are loaded, and the way to the others. */
export const getCommentRows = (comments: readonly SelectedComment[]): CommentRow[] =>
  comments.flatMap((comment, index): CommentRow[] => {
    const { id, replies = [], replyInfo } = comment;
    const isLast = index === comments.length - 1;
    const isComplete = replyInfo?.isEndOfComments ?? false;
    return [
      { type: 'comment', key: `${id}`, comment, testPropsId: `${index}` },
      ...replies.map(
        (reply, place): CommentRow => ({
          type: 'reply',
          key: `${id}_${reply.id}`,
          comment: reply,
          testPropsId: `${index}-${place}`,
          isFirst: place === 0,
        }),
      ),
      {
        type: 'end',
        key: `${id}_end`,
        comment,
        canLoadReplies: replyInfo !== undefined && !isComplete,
        hasGap: !isComplete || (!isLast && replies.length === 0),
        isLast,
      },
    ];
  });

/** The row to put at the top of the list so that the comment can be read: an answer stands right below it. */
export function findRowAbove(rows: readonly CommentRow[], id: SelectedComment['id']): number {
  const index = rows.findIndex(({ comment, type }) => type !== 'end' && String(comment.id) === String(id));
  return rows[index]?.type === 'reply' ? index - 1 : index;
}
