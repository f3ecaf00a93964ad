/*
 * Reads the comment state of one app type and, within it, of one commented item. Each exported
 * function takes the app type, often with an item or a form category, and returns a selector over
 * the whole store; what isn't there yet gives undefined, null or a neutral default.
 * commentsSelector builds the shown threads: it takes ids from a list, looks up their records and
 * hangs the answers under them. Its results keep their identity as long as their parts do, which
 * rests on the reducers leaving untouched objects as they are.
 */
import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '../shell/store/rootState';
import {
  type CommentId,
  type CommentListInfo,
  type CommentRecord,
  type CommentSortType,
  type EmoticonMap,
  PREVIEW_PAGE_SIZE,
  type ReplyInfo,
  type ReportType,
  type SelectedComment,
  type StickerSet,
} from './commentTypes';

const NO_IDS: CommentId[] = [];
/**
 * The fallbacks are shared constants, because a literal inside a selector would be a new object at
 * each call and look like a change to whoever compares by reference.
 */
const NO_COMMENTS: SelectedComment[] = [];
const NO_STICKERS: StickerSet[] = [];
const NO_EMOTICONS: EmoticonMap = {};

const appOf = (state: RootState, appType: string) => state.comments[appType];

export const accessTokenSelector = (appType: string) => (state: RootState) =>
  appOf(state, appType)?.accessToken;
export const apiDomainSelector = (appType: string) => (state: RootState) => appOf(state, appType)?.apiDomain;
export const appIdSelector = (appType: string) => (state: RootState) => appOf(state, appType)?.appId;
export const emotionCategoryIdSelector = (appType: string) => (state: RootState) =>
  appOf(state, appType)?.emotionCategoryId;
export const userTokenSelector = (appType: string) => (state: RootState) =>
  appOf(state, appType)?.userInfo?.userToken;
/** The reader may write comments while this is there. */
export const userIdSelector = (appType: string) => (state: RootState) =>
  appOf(state, appType)?.userInfo?.userId ?? null;
export const commentInfosSelector = (appType: string) => (state: RootState) =>
  appOf(state, appType)?.commentInfos;
export const commentMapSelector = (appType: string) => (state: RootState) =>
  appOf(state, appType)?.commentMap;
const replyInfosSelector = (appType: string) => (state: RootState) => appOf(state, appType)?.replyInfos;

const listOf = (state: RootState, appType: string, mainId: string): CommentListInfo | undefined =>
  appOf(state, appType)?.commentInfos[mainId];
export const loadMoreKeySelector = (appType: string, mainId: string) => (state: RootState) =>
  listOf(state, appType, mainId)?.loadMoreKey ?? '';
export const commentCountSelector = (appType: string, mainId: string) => (state: RootState) =>
  listOf(state, appType, mainId)?.count ?? 0;
export const isFetchingCommentsSelector = (appType: string, mainId: string) => (state: RootState) =>
  listOf(state, appType, mainId)?.isFetchingComments ?? false;
export const isEndOfCommentsSelector = (appType: string, mainId: string) => (state: RootState) =>
  listOf(state, appType, mainId)?.isEndOfComments ?? false;

export const hasFailedCommentsSelector = (appType: string, mainId: string) => (state: RootState) =>
  listOf(state, appType, mainId)?.hasFailed ?? false;
/** The order of the comments that are there; nothing as long as there are none. */
export const listedSortTypeSelector = (appType: string, mainId: string) => (state: RootState) => {
  // A list can exist with no ids, for instance while its first page is being fetched, so the
  // length is asked and not just the list.
  const list = listOf(state, appType, mainId);
  return list?.commentIds.length ? (list.sortType as CommentSortType | undefined) : undefined;
};

export const stickersSelector = (appType: string) => (state: RootState) =>
  appOf(state, appType)?.stickers ?? NO_STICKERS;
export const reactionsSelector = (appType: string) => (state: RootState) =>
  appOf(state, appType)?.reactions ?? NO_EMOTICONS;
/**
 * Null means that nothing was stored for the category; a stored empty list comes back as an empty
 * list.
 */
export const reportTypesSelector =
  (appType: string, formCategoryId: string) =>
  (state: RootState): ReportType[] | null =>
    appOf(state, appType)?.reportTypes[formCategoryId] ?? null;
export const sortTypeSelector = (appType: string) => (state: RootState) =>
  appOf(state, appType)?.sortType ?? '';

type Records = Record<string, CommentRecord>;
type Threads = Record<string, ReplyInfo>;

/**
 * Compares by identity, position by position. No answers and an empty list of answers count as the
 * same.
 */
const areSame = (some: SelectedComment[] = [], others: SelectedComment[] = []) =>
  some.length === others.length && some.every((comment, index) => comment === others[index]);

/** Gives the same object again for a comment with which nothing has happened, so that its row isn't redrawn. */
function createPicker() {
  // Keyed by the record object and not by its id: an edited comment has a new record and so
  // misses, and entries of dropped records can be collected.
  const picked = new WeakMap<CommentRecord, SelectedComment>();
  return (ids: CommentId[], records: Records, threads: Threads, isPreview: boolean) => {
    const pick = (id: CommentId): SelectedComment[] => {
      const record = records[id];
      // An id without a record is left out, so lists may still name a comment that the map no
      // longer holds.
      if (!record) return [];
      const replyInfo = threads[id];
      const replies = replyInfo && !isPreview ? replyInfo.commentIds.flatMap(pick) : undefined;
      const known = picked.get(record);
      // If answer 12 under comment 1 changes, 12 gets a new object, and so does 1 because its
      // answers differ; answer 11 and comment 2 come back as the same objects.
      if (known && known.replyInfo === replyInfo && areSame(known.replies, replies)) return [known];
      const comment = { ...record, ...(replyInfo && { replyInfo }), ...(replies && { replies }) };
      picked.set(record, comment);
      return [comment];
    };
    return ids.flatMap(pick);
  };
}

/** The comments of an item as they are shown. Made once by its reader, since it remembers its last result. */
export function commentsSelector(appType: string, mainId: string, isPreview = false) {
  const pickComments = createPicker();
  return createSelector(
    commentInfosSelector(appType),
    commentMapSelector(appType),
    replyInfosSelector(appType),
    (infos, records, threads) => {
      const info = infos?.[mainId];
      if (!info || !records || !threads) return NO_COMMENTS;
      // A preview is cut before the records are looked up: of five ids the first three are taken,
      // and if one of them has no record, two are shown.
      const ids = isPreview
        ? (info.previewCommentIds ?? NO_IDS).slice(0, PREVIEW_PAGE_SIZE)
        : info.commentIds;
      return pickComments(ids, records, threads, isPreview);
    },
  );
}
