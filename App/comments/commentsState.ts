/*
 * Keeps, for each app type, the comments loaded from the service and the access data needed to ask
 * for them. Records lie flat in one map, while item lists and answer threads hold only ids, so an
 * edit or a reaction touches one place. Requests mark a list or thread as being fetched, and
 * successes join the new ids to the known ones and end the fetching. An item's count includes
 * answers, so adding or deleting an answer changes both its thread and the item. Reducers change
 * drafts, which lets untouched parts keep their identity for the selectors.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import uniqBy from 'lodash/uniqBy';
import { type ServiceToken, type TokenActions, TokenTypes } from '../session/tokens/tokensState';
import { ZELO_COMMENT } from './commentIdentity';
import {
  CommentDisplayMode,
  type CommentId,
  type CommentListInfo,
  type CommentRecord,
  type CommentUserInfo,
  EMOTION_CATE_ID,
  type EmoticonMap,
  type ReplyInfo,
  type ReportType,
  SORT_BY_TIME,
  type StickerSet,
} from './commentTypes';

interface AppCommentState {
  /** The app's own, not the reader's. */
  accessToken: string;
  apiDomain: string;
  appId: number | string;
  /** By the id of the commented item. */
  commentInfos: Record<string, CommentListInfo>;
  /**
   * Top-level comments and answers side by side, by their own id. Taking an id out of the lists is
   * enough to hide a comment.
   */
  commentMap: Record<string, CommentRecord>;
  emotionCategoryId: number;
  reactions: EmoticonMap;
  /** By the id of the comment that is answered. */
  replyInfos: Record<string, ReplyInfo>;
  /** By form category. */
  reportTypes: Record<string, ReportType[]>;
  /** Of the list that came last. */
  sortType: string;
  stickers: StickerSet[];
  userInfo: CommentUserInfo | null;
}
export type CommentsState = Record<string, AppCommentState>;

export const INITIAL_APP_COMMENT_STATE: AppCommentState = {
  accessToken: '',
  apiDomain: '',
  appId: -1,
  commentInfos: {},
  commentMap: {},
  emotionCategoryId: EMOTION_CATE_ID,
  reactions: {},
  replyInfos: {},
  reportTypes: {},
  sortType: SORT_BY_TIME,
  stickers: [],
  userInfo: null,
};
export const initialState: CommentsState = {};

interface OfApp {
  appType: string;
}
interface OfItem extends OfApp {
  mainId: string;
}
interface OfComment extends OfItem {
  comment: CommentRecord;
}

interface InitAppTypePayload extends OfApp {
  /**
   * Keys that are left out keep their starting values, but a key given as undefined would
   * overwrite them.
   */
  data: Partial<
    Pick<AppCommentState, 'accessToken' | 'apiDomain' | 'appId' | 'emotionCategoryId' | 'userInfo'>
  >;
}
interface CommentPage extends OfItem {
  commentInfo: {
    commentCount: number;
    commentIds: CommentId[];
    hasMore: boolean;
    loadMoreKey: string;
    previewCommentIds?: CommentId[];
  };
  comments: Record<string, CommentRecord>;
  replyInfos: Record<string, ReplyInfo>;
  displayMode: CommentDisplayMode;
  isReload: boolean;
  sortType: string;
}
interface ReplyPage extends OfApp {
  commentId: CommentId;
  replies: Record<string, CommentRecord>;
  replyIds: CommentId[];
  hasMore: boolean;
  loadMoreKey: string;
}

/** Every app type gets maps and lists of its own. */
const freshAppCommentState = (): AppCommentState => ({
  ...INITIAL_APP_COMMENT_STATE,
  commentInfos: {},
  commentMap: {},
  reactions: {},
  replyInfos: {},
  reportTypes: {},
  stickers: [],
});
/**
 * The fetching flag starts on; whoever makes a list or thread with no request running has to
 * switch it off, as newThread does.
 */
const newListInfo = (): CommentListInfo => ({
  commentIds: [],
  count: 0,
  isEndOfComments: false,
  isFetchingComments: true,
  loadMoreKey: '',
});
const newThread = (): ReplyInfo => ({ ...newListInfo(), isFetchingComments: false });
/**
 * For a thread known to be complete: of a comment just sent, or of one whose first known answer
 * was just sent. Nothing more is to be loaded, so the count is the number of ids.
 */
const finishedThread = (commentIds: CommentId[] = []): ReplyInfo => ({
  ...newThread(),
  commentIds,
  count: commentIds.length,
  isEndOfComments: true,
});

/** Pages overlap when comments came in between them: each is listed where it stood first. */
const joinIds = (...lists: CommentId[][]) => uniqBy(lists.flat(), String);
const without = (ids: CommentId[], id: CommentId) => ids.filter((other) => String(other) !== String(id));
/** A list that was loaded before the send was confirmed may hold, and count, the new comment already. */
const isListed = ({ commentIds, previewCommentIds = [] }: CommentListInfo, id: CommentId) =>
  [...commentIds, ...previewCommentIds].some((other) => String(other) === String(id));
/**
 * The service's count can be smaller than what is taken away, so it is held at zero: 2 less 4
 * gives 0.
 */
const lower = (count: number, by: number) => Math.max(0, count - by);

/** The item under which a comment or the one it answers is listed. */
function findMainId({ commentInfos }: AppCommentState, { id, parentId }: CommentRecord) {
  // Item lists hold top-level comments only, so an answer is searched for by the comment it
  // answers.
  const listed = String(parentId ?? id);
  return Object.keys(commentInfos).find((mainId) => isListed(commentInfos[mainId], listed)) ?? '';
}

function endInFailure(list: CommentListInfo | undefined) {
  // Only a list with an open request can fail. This matters when a token failure goes through all
  // lists: those already loaded keep their state.
  if (!list?.isFetchingComments) return;
  list.isFetchingComments = false;
  list.hasFailed = true;
}

/**
 * Takes a comment out of its lists, the counts and the map. For an answer the thread is that of
 * its parent, for a top-level comment its own; without a thread nothing is changed. So when a
 * parent has gone first, its answers don't lower the item's count a second time.
 */
function deleteComment(app: AppCommentState, comment: CommentRecord, mainId: string) {
  const thread = app.replyInfos[comment.parentId ?? comment.id];
  if (!thread) return;
  const list = app.commentInfos[mainId];
  if (comment.parentId !== null) {
    thread.commentIds = without(thread.commentIds, comment.id);
    thread.count = lower(thread.count, 1);
    if (list) list.count = lower(list.count, 1);
  } else {
    if (list) {
      list.commentIds = without(list.commentIds, comment.id);
      list.previewCommentIds &&= without(list.previewCommentIds, comment.id);
      // The thread's answers leave with the comment: a count of 20 with five answers becomes 14.
      // If one answer was deleted before, 19 less 5 gives 14 as well. The thread must be read
      // before it is removed below.
      list.count = lower(list.count, thread.count + 1);
    }
    delete app.replyInfos[comment.id];
  }
  // Answers of a deleted comment stay in the map, but no thread leads to them any more.
  delete app.commentMap[comment.id];
}

/**
 * Takes back the reader's own reaction and lowers both counts by one. It does nothing when the
 * comment is unknown, has no own reaction or doesn't list that emoticon.
 */
function revokeReaction(app: AppCommentState, commentId?: CommentId) {
  const reactions = app.commentMap[commentId ?? '']?.socialReactions;
  const own = reactions?.reactionCounts.find(({ id }) => id === reactions.userReaction);
  if (!own) return;
  own.count -= 1;
  reactions.totalCount -= 1;
  reactions.userReaction = null;
}

const commentsSlice = createSlice({
  name: 'comments',
  initialState,
  reducers: (create) => {
    /** A change of one app type's entry, which is there from its first change on. */
    const change = <Payload extends OfApp>(apply: (app: AppCommentState, payload: Payload) => void) =>
      create.reducer((state: CommentsState, { payload }: PayloadAction<Payload>) => {
        state[payload.appType] ??= freshAppCommentState();
        apply(state[payload.appType], payload);
      });

    return {
      initAppTypeRequest: create.reducer((state, { payload }: PayloadAction<InitAppTypePayload>) => {
        // Starts the app type afresh: lists, records and threads loaded before are dropped.
        state[payload.appType] = { ...freshAppCommentState(), ...payload.data };
      }),
      updateUserInfo: change<OfApp & { userInfo: CommentUserInfo | null }>((app, { userInfo }) => {
        // Null signs the reader out of the comments. A user with only an id or only a token is
        // ignored, and the present one stays.
        if (!userInfo || (userInfo.userId && userInfo.userToken)) app.userInfo = userInfo;
      }),

      getCommentRequest: change<OfItem>((app, { mainId }) => {
        app.commentInfos[mainId] ??= newListInfo();
        app.commentInfos[mainId].isFetchingComments = true;
        delete app.commentInfos[mainId].hasFailed;
      }),
      getCommentSuccess: change<CommentPage>((app, page) => {
        const { commentInfo, displayMode, isReload, mainId } = page;
        Object.assign(app.commentMap, page.comments);
        // A preview returns before the fetching flag is cleared below, so a list made here must
        // not start with it on.
        app.commentInfos[mainId] ??= { ...newListInfo(), isFetchingComments: false };
        const list = app.commentInfos[mainId];
        // The service's number replaces whatever was added or taken away here in the meantime.
        list.count = commentInfo.commentCount;
        if (displayMode === CommentDisplayMode.PREVIEW) {
          // The long list and its threads stay as they are: they may be on screen, read far beyond these few.
          list.previewCommentIds = joinIds(commentInfo.previewCommentIds ?? []);
          // The order of the two matters: threads already known win, and the page only adds those
          // that are missing.
          app.replyInfos = { ...page.replyInfos, ...app.replyInfos };
          return;
        }
        // With 1 and 2 listed, a page of 2 and 3 gives 1, 2, 3; on a reload it gives just 2 and 3.
        list.commentIds = joinIds(isReload ? [] : list.commentIds, commentInfo.commentIds);
        list.isEndOfComments = !commentInfo.hasMore;
        list.isFetchingComments = false;
        delete list.hasFailed;
        list.loadMoreKey = commentInfo.loadMoreKey;
        list.sortType = page.sortType;
        // Here, the other way round than for a preview, the page's threads replace those known
        // under the same ids.
        Object.assign(app.replyInfos, page.replyInfos);
        app.sortType = page.sortType;
      }),
      getCommentFailure: change<OfItem>((app, { mainId }) => endInFailure(app.commentInfos[mainId])),

      getReplyRequest: change<OfApp & { commentId: CommentId }>((app, { commentId }) => {
        app.replyInfos[commentId] ??= newThread();
        app.replyInfos[commentId].isFetchingComments = true;
      }),
      getReplySuccess: change<ReplyPage>((app, { commentId, hasMore, loadMoreKey, replies, replyIds }) => {
        Object.assign(app.commentMap, replies);
        // The count is kept as it was, since it stands for all answers and not for the loaded
        // ones: a thread may count five and hold two. New ids go behind those already there.
        const thread = app.replyInfos[commentId] ?? newThread();
        app.replyInfos[commentId] = {
          ...thread,
          commentIds: joinIds(thread.commentIds, replyIds),
          isEndOfComments: !hasMore,
          isFetchingComments: false,
          loadMoreKey,
        };
      }),
      getReplyFailure: change<OfApp & { commentId: CommentId }>((app, { commentId }) => {
        const thread = app.replyInfos[commentId];
        if (thread) thread.isFetchingComments = false;
      }),

      addCommentSuccess: change<OfComment>((app, { comment, mainId }) => {
        if (!mainId) return;
        app.commentInfos[mainId] ??= newListInfo();
        const list = app.commentInfos[mainId];
        // Has to be asked before the id is joined in below; afterwards the comment would be found
        // each time and the count would never rise.
        if (!isListed(list, comment.id)) list.count += 1;
        list.commentIds = joinIds([comment.id], list.commentIds);
        // Fields of the sent comment win, and those that only the known record has are kept.
        app.commentMap[comment.id] = { ...app.commentMap[comment.id], ...comment };
        // deleteComment does nothing without a thread, so a new comment needs an empty one to be
        // deletable.
        app.replyInfos[comment.id] ??= finishedThread();
      }),
      addReplySuccess: change<OfComment>((app, { comment, mainId }) => {
        if (comment.parentId === null) return;
        const thread = app.replyInfos[comment.parentId];
        // Stored before the check below, so that an answer already listed still gets its newest
        // fields.
        app.commentMap[comment.id] = { ...app.commentMap[comment.id], ...comment };
        if (thread && isListed(thread, comment.id)) return;
        if (thread) {
          thread.commentIds = joinIds([comment.id], thread.commentIds);
          thread.count += 1;
        } else {
          app.replyInfos[comment.parentId] = finishedThread([comment.id]);
        }
        // The item counts answers too, so both counts rise together, and only for an answer that
        // wasn't listed.
        if (app.commentInfos[mainId]) app.commentInfos[mainId].count += 1;
      }),
      editCommentSuccess: change<
        OfComment & { textContent: string; commentUrl: string; formCategoryId: string }
      >((app, { comment, textContent }) => {
        // A comment that isn't in the map is stored from the one handed over; otherwise the known
        // record keeps its other fields, such as its reactions.
        app.commentMap[comment.id] = {
          ...(app.commentMap[comment.id] ?? comment),
          content: textContent,
          isEdited: true,
        };
      }),
      deleteCommentSuccess: change<OfComment>((app, { comment, mainId }) =>
        deleteComment(app, comment, mainId),
      ),
      /** Hides everything that the reported reader wrote. */
      reportCommentSuccess: change<OfComment & { reportContent: string; reportType: ReportType }>(
        (app, { comment: { authorUserId } }) => {
          // Collected before the loop, since deleteComment takes records out of the map. The item
          // is looked up anew for each record, as the reader may have written under several.
          const own = Object.values(app.commentMap).filter((other) => other.authorUserId === authorUserId);
          for (const other of own) deleteComment(app, other, findMainId(app, other));
        },
      ),

      addCommentReactionRequest: change<OfApp & { commentId: CommentId; reactionId: number }>(
        (app, { commentId, reactionId }) => {
          const reactions = app.commentMap[commentId]?.socialReactions;
          if (!reactions || !reactionId) return;
          // The old reaction goes first, so the total changes by one at most. Moving from an
          // emoticon with 3 to one with 1 gives 2 and 2, and the total goes from 4 to 3 to 4.
          // Choosing the same one again ends where it began.
          revokeReaction(app, commentId);
          const added = reactions.reactionCounts.find(({ id }) => id === reactionId);
          // For an emoticon that the comment doesn't list, the old reaction stays withdrawn and
          // none takes its place.
          if (!added) return;
          added.count += 1;
          reactions.totalCount += 1;
          reactions.userReaction = reactionId;
        },
      ),
      revokeCommentReactionRequest: change<OfApp & { commentId: CommentId }>((app, { commentId }) =>
        revokeReaction(app, commentId),
      ),

      getEmotionIconSuccess: change<OfApp & { reactions: EmoticonMap; stickers: StickerSet[] }>(
        (app, { reactions, stickers }) => {
          app.reactions = reactions;
          app.stickers = stickers;
        },
      ),
      getCommentReportTypesSuccess: change<
        OfApp & { formCategoryId: string; commentReportTypes: ReportType[] }
      >((app, { commentReportTypes, formCategoryId }) => {
        app.reportTypes[formCategoryId] = [...commentReportTypes];
      }),
    };
  },
  extraReducers: (builder) =>
    builder
      // What waited for the service's access waits in vain.
      .addCase(TokenTypes.GET_COMMENT_ACCESS_TOKEN_FAILURE, (state) => {
        for (const { commentInfos } of Object.values(state)) {
          Object.values(commentInfos).forEach(endInFailure);
        }
      })
      // Renewed tokens are there for the very next request.
      .addCase(
        TokenTypes.GET_COMMENT_ACCESS_TOKEN_SUCCESS,
        (state, { accessToken }: ReturnType<typeof TokenActions.getCommentAccessTokenSuccess>) => {
          const app = state[ZELO_COMMENT];
          // Only replaces a token that is there: an app type not yet set up stays without one, and
          // an empty new token is ignored.
          if (app?.accessToken && accessToken) app.accessToken = accessToken;
        },
      )
      .addCase(
        TokenTypes.GENERATE_TOKENS_SUCCESS,
        (state, { tokens }: ReturnType<typeof TokenActions.generateTokensSuccess>) => {
          const user = state[ZELO_COMMENT]?.userInfo;
          const { token } = (tokens.comment ?? {}) as ServiceToken;
          // Changes the token of the present user only; when nobody is signed in or no comment
          // token came along, nothing happens.
          if (user && token) user.userToken = token;
        },
      ),
});

export const {
  initAppTypeRequest,
  updateUserInfo,
  getCommentRequest,
  getCommentSuccess,
  getCommentFailure,
  getReplyRequest,
  getReplySuccess,
  getReplyFailure,
  addCommentSuccess,
  addReplySuccess,
  editCommentSuccess,
  deleteCommentSuccess,
  reportCommentSuccess,
  addCommentReactionRequest,
  revokeCommentReactionRequest,
  getEmotionIconSuccess,
  getCommentReportTypesSuccess,
} = commentsSlice.actions;
export const { reducer } = commentsSlice;
