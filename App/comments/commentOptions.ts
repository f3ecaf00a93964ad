import type { ActionSheetCallback, ActionSheetOptions } from '../design/widgets/actionSheetTypes';
import { t } from '../localisation/i18n';
import { type CommentRecord, SORT_BY_POPULARITY, SORT_BY_TIME } from './commentTypes';

export interface OptionEntry {
  key: string;
  title: string;
  callBack?: () => void;
  /** The choice also closes the comments. */
  isCloseComment?: boolean;
  /** The choice opens the comments anew. */
  isOpenComment?: boolean;
}
export type ShowOptions = (entries: OptionEntry[], title?: string) => void;

type Handler = (comment: CommentRecord) => void;

export function getCommentOptions(
  comment: CommentRecord,
  handlers: { deleteComment?: Handler; editComment?: Handler; reportComment?: Handler },
  userId: string | null,
): OptionEntry[] {
  const { deleteComment, editComment, reportComment } = handlers;
  const entry = (key: string, title: string, handler?: Handler): OptionEntry[] =>
    handler ? [{ key, title: t(title), callBack: () => handler(comment) }] : [];
  if (comment.authorUserId !== userId) return entry('report', 'commentKit.report', reportComment);
  return [
    ...(comment.content ? entry('edit', 'commentKit.editComment', editComment) : []),
    ...entry('delete', 'commentKit.deleteComment', deleteComment),
  ];
}

export const getDeleteOptions = (callBack: () => void): OptionEntry[] => [
  { key: 'delete', title: t('commentKit.delete'), callBack },
];

export const getEditOptions = (
  discardCallBack: () => void,
  isCloseComment: boolean,
  isOpenComment: boolean,
  continueCallBack: () => void,
): OptionEntry[] => [
  { key: 'delete', title: t('commentKit.discard'), callBack: discardCallBack, isCloseComment },
  { key: 'cancel', title: t('commentKit.continueEdit'), callBack: continueCallBack, isOpenComment },
];

const SORT_TYPES = [SORT_BY_POPULARITY, SORT_BY_TIME];

export function showCommentSortingOption(
  showSheet: (options: ActionSheetOptions, callback: ActionSheetCallback) => void,
  onSelect: (sortType: string) => void,
): void {
  const options = [t('commentSorting.sortByPopularity'), t('commentSorting.sortByTime'), t('cancel')];
  showSheet({ options, cancelButtonIndex: 2, title: t('commentSorting.title') }, (index = -1) => {
    if (SORT_TYPES[index]) onSelect(SORT_TYPES[index]);
  });
}
