/*
 * Builds the entries of the menus around a comment: what can be done with it, the confirmation of
 * a deletion, the choice on leaving an edit, and the sort order. The first three return plain
 * entries for a caller to show, each with its callback inside. Sorting opens the sheet itself and
 * translates the chosen index back into a sort type.
 */
import type { ActionSheetCallback, ActionSheetOptions } from '../design/widgets/actionSheetTypes';
import { t } from '../localisation/i18n';
import { type CommentRecord, CommentSortType } from './commentTypes';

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
  // An action without a handler gives an empty list, so it disappears from the menu when spread.
  const entry = (key: string, title: string, handler?: Handler): OptionEntry[] =>
    handler ? [{ key, title: t(title), callBack: () => handler(comment) }] : [];
  // Another member's comment can be reported only, and one's own can be edited or deleted but not
  // reported.
  if (comment.authorUserId !== userId) return entry('report', 'commentKit.report', reportComment);
  // A comment of one's own without content offers no editing, just deletion.
  return [
    ...(comment.content ? entry('edit', 'commentKit.editComment', editComment) : []),
    ...entry('delete', 'commentKit.deleteComment', deleteComment),
  ];
}

export const getDeleteOptions = (callBack: () => void): OptionEntry[] => [
  { key: 'delete', title: t('commentKit.delete'), callBack },
];

/**
 * The key 'cancel' belongs to going on with the edit, while 'delete' throws the draft away. Each
 * flag goes to one entry: closing to the discard, reopening to the continuation.
 */
export const getEditOptions = (
  discardCallBack: () => void,
  isCloseComment: boolean,
  isOpenComment: boolean,
  continueCallBack: () => void,
): OptionEntry[] => [
  { key: 'delete', title: t('commentKit.discard'), callBack: discardCallBack, isCloseComment },
  { key: 'cancel', title: t('commentKit.continueEdit'), callBack: continueCallBack, isOpenComment },
];

const SORT_DETAILS: Record<CommentSortType, { titleKey: string; trackingId: string }> = {
  [CommentSortType.SORT_BY_POPULARITY]: {
    titleKey: 'commentSorting.sortByPopularity',
    trackingId: 'trending',
  },
  [CommentSortType.SORT_BY_TIME]: { titleKey: 'commentSorting.sortByTime', trackingId: 'latest' },
};
export const getSortTitle = (sortType: CommentSortType) => t(SORT_DETAILS[sortType].titleKey);
export const getSortTrackingId = (sortType: CommentSortType) => SORT_DETAILS[sortType].trackingId;

export function showCommentSortingOption(
  showSheet: (options: ActionSheetOptions, callback: ActionSheetCallback) => void,
  onSelect: (sortType: CommentSortType) => void,
): void {
  // The titles and the lookup below share this array, so an index in the sheet is also an index
  // here. Cancel comes last: with two sort types its index is 2.
  const sortTypes = Object.values(CommentSortType);
  const options = [...sortTypes.map(getSortTitle), t('cancel')];
  const sheet = { options, cancelButtonIndex: sortTypes.length, title: t('commentSorting.title') };
  // Cancel and a missing index both find no sort type, so onSelect isn't called.
  showSheet(sheet, (index = -1) => {
    if (sortTypes[index]) onSelect(sortTypes[index]);
  });
}
