/*
 * Sends requests to the comment service and turns its answers into actions on the comments and the
 * editor. An endpoint's queryFn reads tokens, app id and domain from the store, sends an encoded
 * request through the token renewal helpers, judges the answer by its application code, then
 * decodes it and dispatches what it found. The data handed back to RTK Query is null, so results
 * are read from the store and not from its cache. Adding, editing, deleting and reporting note
 * their change before they dispatch it, and the loads of comments and answers go through the same
 * record of changes. Work that belongs to a member checks after the wait that the same member is
 * still there.
 */
import type { ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import { createApi, type FetchBaseQueryError, fetchBaseQuery } from '@reduxjs/toolkit/query/react';
import mapValues from 'lodash/mapValues';
import { addToast } from '../../design/toast/toastrState';
import { t } from '../../localisation/i18n';
import { isUnauthorized } from '../../network/serviceBaseQuery';
import { isSameMember } from '../../session/sameMember';
import { sendWithCommentAccess, sendWithRenewal } from '../../session/tokens/renewal';
import { COMMENT_ACCESS, endPause, mayAskForToken } from '../../session/tokens/tokenPauses';
import { TokenActions } from '../../session/tokens/tokensState';
import { startAppListening } from '../../shell/store/listenerMiddleware';
import type { RootState } from '../../shell/store/rootState';
import {
  accessTokenSelector,
  apiDomainSelector,
  appIdSelector,
  commentMapSelector,
  emotionCategoryIdSelector,
  listedSortTypeSelector,
  loadMoreKeySelector,
  userTokenSelector,
} from '../commentsSelectors';
import {
  addCommentReactionRequest,
  addCommentSuccess,
  addReplySuccess,
  deleteCommentSuccess,
  editCommentSuccess,
  getCommentFailure,
  getCommentReportTypesSuccess,
  getCommentRequest,
  getCommentSuccess,
  getEmotionIconSuccess,
  getReplyFailure,
  getReplyRequest,
  getReplySuccess,
  initAppTypeRequest,
  reportCommentSuccess,
  revokeCommentReactionRequest,
} from '../commentsState';
import { type CommentThread, sendBegin, sendFailure, sendSuccess } from '../commentsUIState';
import {
  CommentDisplayMode,
  type CommentId,
  type CommentRecord,
  NORMAL_PAGE_SIZE,
  PREVIEW_PAGE_SIZE,
  type ReportType,
  SORT_BY_POPULARITY,
} from '../commentTypes';
import {
  decodeComment,
  decodeCommentPage,
  decodeReactions,
  decodeReplyPage,
  decodeReportTypes,
  decodeStickerSets,
  encodeCommentPostData,
  type WireComment,
} from './commentWire';
import {
  beginListRequest,
  beginReactionChange,
  noteWritten,
  sendReactionInTurn,
  writtenChanges,
} from './threadRequests';

/**
 * Also taken for an answer that carries no code, so it proves nothing unless the error has been
 * looked at too.
 */
export const API_SUCCESS_CODE = 'P0000';
const MEMBER_TOKEN_EXPIRED_CODE = 'P0026';
/** The comment was taken, and is shown once it has been approved. */
const IN_REVIEW_CODES: readonly (string | undefined)[] = ['P0022', 'P0023'];

interface OfApp {
  appType: string;
}
/**
 * Handed to the successCallback of addComment once the service has returned the stored comment.
 * replyComment is the comment that was answered, and is missing or null for a top-level one.
 */
export interface AddedComment {
  commentUrl: string;
  isStickerComment: boolean;
  newAddComment: CommentRecord;
  replyComment?: CommentRecord | null;
}
interface GetComments extends CommentThread {
  commentUrl: string;
  displayMode: CommentDisplayMode;
  formCategoryId: string;
  /**
   * Leaves the stored loadMoreKey out of the request, so the list is not continued from where it
   * stood.
   */
  isReload?: boolean;
  sortType?: string;
}
interface GetReplies extends OfApp {
  commentId: CommentId;
  formCategoryId: string;
  /**
   * Names the page to fetch, and is compared with the key of the stored thread when the answer
   * comes, to notice that the thread has changed meanwhile.
   */
  loadMoreKey: string;
  pageSize?: number;
}
interface AddComment extends CommentThread {
  commentAttachment?: string;
  commentContent?: string;
  commentTitle: string;
  commentUrl: string;
  formCategoryId: string;
  /**
   * Decides the parent and reply ids that are sent, and whether the new comment is stored as an
   * answer or as a top-level comment.
   */
  replyComment?: CommentRecord | null;
  successCallback?: (added: AddedComment) => void;
}
interface OfComment extends CommentThread {
  comment: CommentRecord;
}
interface EditComment extends OfComment {
  commentUrl: string;
  formCategoryId: string;
  textContent: string;
}
interface ReportComment extends OfComment {
  /**
   * When this is empty, the title of the report type is sent in its place.
   */
  reportContent: string;
  reportType: ReportType;
}
interface ChangeReaction extends OfApp {
  commentId: CommentId;
  reactionId: number;
}

/**
 * Fits an answer of fetchBaseQuery as well as NOT_SENT, so that a request that never went out is
 * judged by the same functions.
 */
type Result = { data?: unknown; error?: unknown };
type Request = (args: Parameters<ReturnType<typeof fetchBaseQuery>>[0]) => PromiseLike<Result> | Result;
type Outcome = { isSuccess: true } | { isSuccess: false; errorMsg: string };

/**
 * The code may stand in the body of a success or in the body that fetchBaseQuery puts under
 * error.data, so both are tried. A timeout or a lost connection has no body, and NOT_SENT is a
 * plain text: these give undefined.
 */
function getApplicationCode({ data, error }: Result): string | undefined {
  const answer = (data ?? (error as FetchBaseQueryError | undefined)?.data) as
    | { applicationCode?: string }
    | null
    | undefined;
  return answer?.applicationCode;
}

/** The service tells a refusal by a code of its own; an answer without one is a success. */
export function commentApiResponseHandling(result: Result): Outcome {
  const { error } = result;
  // A timeout has no code and gets the success code here, but its error keeps it from passing the
  // next line. It ends with isSuccess false and the text for P0000 or, if there is no such text,
  // the general retry message followed by (P0000).
  const code = getApplicationCode(result) ?? API_SUCCESS_CODE;
  if (!error && code === API_SUCCESS_CODE) return { isSuccess: true };
  const errorMsg = t(`commentKit.errorCodeMap.${code}`, {
    defaultValue: `${t('commentKit.errorRetry')} (${code})`,
  });
  return { isSuccess: false, errorMsg };
}

/**
 * A comment held for approval has isSuccess false, as its code is not the success code. isInReview
 * is what lets send tell it from a real failure.
 */
const getOutcome = (result: Result) => ({
  ...commentApiResponseHandling(result),
  isInReview: IN_REVIEW_CODES.includes(getApplicationCode(result)),
});
type CommandOutcome = ReturnType<typeof getOutcome>;

/** Without an end to the waiting, a silent service would keep the list and the editor locked. */
const REQUEST_TIMEOUT_MS = 30_000;
/**
 * The content type matches the name=value pairs that encodeCommentPostData joins with an
 * ampersand.
 */
const HEADERS = { 'Cache-Control': 'no-cache', 'Content-Type': 'application/x-www-form-urlencoded' };
/**
 * A queryFn has to return either data or an error; null is the result type the endpoints declare.
 */
const DONE = { data: null };
/** What a command ends with that couldn't be sent. */
const NOT_SENT: Result = { error: 'no access token' };

type Field = Parameters<typeof encodeCommentPostData>[0][string];
/** A field that is a selector is read when the request goes out, which may be again with a new token. */
type Fields = Record<string, Field | ((state: RootState) => Field)>;
/**
 * Dispatch is typed for thunks here, so that addComment can start getComments and wait for it.
 */
type Api = Pick<BaseQueryApi, 'getState' | 'signal'> & {
  dispatch: ThunkDispatch<RootState, unknown, UnknownAction>;
};

/**
 * The state is typed as unknown by RTK Query, hence the cast. Call this again after an await: a
 * state taken earlier doesn't show what was dispatched meanwhile.
 */
const stateOf = (api: Api) => api.getState() as RootState;

const encodeFields = (fields: Fields, state: RootState) =>
  encodeCommentPostData(mapValues(fields, (value) => (typeof value === 'function' ? value(state) : value)));

/** Sends a request, and once more with a new token when the app's own or the member's has run out. */
function sendWithTokens(api: Api, request: Request, build: (state: RootState) => Parameters<Request>[0]) {
  // The request is built anew from the current state at each attempt. This is how a renewed token
  // gets into the body and the Authorization header.
  const send = () => request(build(stateOf(api)));
  const isAppRefused = (result: Result) => isUnauthorized(result as { error?: FetchBaseQueryError });
  // Two renewals are nested. The inner one handles the app's token, whose refusal shows as an
  // unauthorized result; the outer one handles the member's token, whose expiry shows as a code in
  // the body.
  return sendWithRenewal(
    api,
    'comments',
    () => sendWithCommentAccess(api, send, isAppRefused),
    (result) => getApplicationCode(result) === MEMBER_TOKEN_EXPIRED_CODE,
  );
}

/** Nothing goes out before the service has let the app in. */
async function command(api: Api, request: Request, appType: string, fields: Fields) {
  // This is the selector and not the token itself: it goes into the fields as it is, and
  // encodeFields calls it with the state of the attempt.
  const accessToken = accessTokenSelector(appType);
  const result = accessToken(stateOf(api))
    ? await sendWithTokens(api, request, (state) => ({
        url: `${apiDomainSelector(appType)(state)}/api`,
        method: 'POST',
        headers: HEADERS,
        body: encodeFields({ access_token: accessToken, ...fields }, state),
      }))
    : NOT_SENT;
  // The reply is an empty object when there is no data, so callers can destructure it without a
  // check. A failure looks the same, which is why the outcome has to be read first.
  return { outcome: getOutcome(result), reply: result.data ?? {} };
}

/**
 * Takes a finished text, as errorMsg is translated already, whereas showSuccess takes a
 * translation key.
 */
const showFailure = (api: Api, title: string) => api.dispatch(addToast({ title, toastrType: 'ERROR' }));
const showSuccess = (api: Api, key: string) =>
  api.dispatch(addToast({ title: t(key), toastrType: 'SUCCESS' }));

/** Every answer hangs under a top-level comment; one to another answer names that too. */
function getReplyTarget(target?: CommentRecord | null) {
  if (!target) return { parent_id: '0', reply_id: '0', to_user_id: '0' };
  // Answering the top-level comment 7 gives parent_id '7' and reply_id '0'.
  if (target.parentId === null) return { parent_id: String(target.id), reply_id: '0', to_user_id: '0' };
  // Answering comment 9, itself an answer under 7, gives parent_id '7', reply_id '9' and the
  // author of 9. The new answer thus joins the thread of 7 and opens no deeper level.
  return { parent_id: target.parentId, reply_id: String(target.id), to_user_id: target.authorUserId };
}

/**
 * The editor is locked while its text is sent, and let go with the text if that fails, for whatever reason. After
 * a logout it is another member's.
 */
async function send(
  api: Api,
  { appType, mainId }: CommentThread,
  attempt: (isCurrent: () => boolean) => Promise<CommandOutcome>,
) {
  // Taken before the request goes out, so that a change of member during the wait can be noticed.
  const isCurrent = isSameMember(api);
  api.dispatch(sendBegin({ appType, mainId }));
  // Whatever the attempt throws, while sending or while handling the answer, becomes a failed
  // outcome. Otherwise the steps below would be skipped and the editor would stay locked.
  const outcome = await attempt(isCurrent).catch((error) => getOutcome({ error }));
  // No state is changed and no toast shown for a member who has left. Success is forced to false
  // so that the caller doesn't announce it either.
  if (!isCurrent()) return { ...outcome, isSuccess: false };
  // The attempt has dispatched its own success action by now, since it knows what was stored.
  if (outcome.isSuccess) return outcome;
  // The text was taken, so the editor is let go as after a success and the message for the code
  // appears as a success toast. isSuccess stays false in the returned outcome, because no comment
  // was stored here.
  if (outcome.isInReview) {
    api.dispatch(sendSuccess({ appType, mainId }));
    api.dispatch(addToast({ title: outcome.errorMsg, toastrType: 'SUCCESS' }));
  } else {
    api.dispatch(sendFailure({ appType, mainId }));
    showFailure(api, outcome.errorMsg);
  }
  return outcome;
}

/**
 * Shows a changed reaction at once, and what the service holds as soon as it has answered every change of it:
 * the reader may have pressed again before a refusal came.
 */
async function changeReaction(
  api: Api,
  request: Request,
  { appType, commentId }: ChangeReaction,
  change: UnknownAction,
  fields: Fields,
) {
  const isCurrent = isSameMember(api);
  // Reads the store at each call. It gives null both when the reader has no reaction and when the
  // comment isn't loaded.
  const getShown = () =>
    commentMapSelector(appType)(stateOf(api))?.[commentId]?.socialReactions.userReaction ?? null;
  // Has to come before the dispatch: it is given the reaction as it stood before this change.
  const endChange = beginReactionChange(commentId, getShown());
  api.dispatch(change);
  // Read back once the change is in the store, and later given to endChange along with the outcome
  // as the reaction this request asked for.
  const changed = getShown();
  const state = stateOf(api);
  // Changes of one comment's reaction wait their turn, so quick presses don't overtake each other
  // on the way to the service. The member's token is passed as a selector and is read when the
  // request is built, not when the button was pressed.
  const answer = await sendReactionInTurn(commentId, () =>
    command(api, request, appType, {
      emoticon_cate_id: emotionCategoryIdSelector(appType)(state),
      id: commentId,
      user_id: userTokenSelector(appType),
      ...fields,
    }),
  );
  // Without an answer, or with another member signed in, the shown reaction is left as it is.
  if (!answer || !isCurrent()) return DONE;
  const { outcome } = answer;
  const answered = endChange(outcome.isSuccess, changed);
  // Say the store shows 5 and endChange tells that 3 is held: the add action for 3 puts it back.
  // If null is held, the reaction is taken away instead. When both agree, nothing is dispatched.
  if (answered && answered.held !== getShown()) {
    api.dispatch(
      answered.held === null
        ? revokeCommentReactionRequest({ appType, commentId })
        : addCommentReactionRequest({ appType, commentId, reactionId: answered.held }),
    );
  }
  if (!outcome.isSuccess) showFailure(api, outcome.errorMsg);
  return DONE;
}

/** Tells every outcome by the comments' and the editor's state and by toasts; its callers get nothing back. */
export const commentApi = createApi({
  reducerPath: 'commentApi',
  baseQuery: fetchBaseQuery({ timeout: REQUEST_TIMEOUT_MS }),
  // getComments and getReplies are mutations although they read: a mutation runs at each call,
  // whereas a query may be answered from the cache without running its queryFn, which is what
  // fills the store.
  endpoints: (build) => ({
    getComments: build.mutation<null, GetComments>({
      queryFn: async (wanted, api, _options, request) => {
        const { appType, commentUrl, displayMode, formCategoryId, mainId } = wanted;
        const { isReload = false, sortType = SORT_BY_POPULARITY } = wanted;
        const isPreview = displayMode === CommentDisplayMode.PREVIEW;
        // A preview doesn't mark the list as being fetched, and accordingly reports no
        // getCommentFailure further down.
        if (!isPreview) {
          api.dispatch(getCommentRequest({ appType, mainId }));
          // A preview comes with every article; whoever opens the comments wants them now.
          endPause(COMMENT_ACCESS);
        }
        const state = stateOf(api);
        // The list stays marked as being fetched: it is asked for again when the token comes.
        if (!accessTokenSelector(appType)(state)) {
          // A preview may be held back here by the pause, while a normal load has just ended it.
          if (mayAskForToken(COMMENT_ACCESS)) api.dispatch(TokenActions.getCommentAccessTokenRequest());
          return DONE;
        }

        // The display mode is part of the key, so a preview and the opened list of one article are
        // tracked apart. This comes after the token check, so a load that stops there doesn't
        // count as the latest one.
        const { isLatest, keepReactions, keepWritten } = beginListRequest(
          `${appType}/${displayMode}/${mainId}`,
        );
        // The app id and the loadMoreKey are fixed from the state at the start, while user_id is a
        // selector and is read again if the request is repeated.
        const query: Fields = {
          app_id: appIdSelector(appType)(state),
          do: 'get_article_comment_info',
          form_category_id: formCategoryId,
          key: commentUrl,
          loadMoreKey: isReload || isPreview ? '' : loadMoreKeySelector(appType, mainId)(state),
          sort_type: sortType,
          sum: isPreview ? PREVIEW_PAGE_SIZE : NORMAL_PAGE_SIZE,
          user_id: userTokenSelector(appType),
        };
        // Unlike command, this is a GET: the fields go into the query string and the app's token
        // into a header.
        const ask = () =>
          sendWithTokens(api, request, (now) => ({
            url: `${apiDomainSelector(appType)(now)}/comments?${encodeFields(query, now)}`,
            headers: { ...HEADERS, Authorization: `Bearer ${accessTokenSelector(appType)(now)}` },
          }));
        // The request is handed over as a function, together with the check whether its answer is
        // still wanted. Edits, deletions and reports are noted on the same object.
        const result = await writtenChanges.ask(ask, isLatest);
        // A newer load of the same list has taken over, so neither the page nor an error of this
        // one is shown.
        if (!isLatest()) return DONE;
        const outcome = commentApiResponseHandling(result);
        if (!outcome.isSuccess) {
          if (!isPreview) api.dispatch(getCommentFailure({ appType, mainId }));
          showFailure(api, outcome.errorMsg);
          return DONE;
        }
        const { commentInfo, comments, replyInfos } = decodeCommentPage(result.data ?? {});
        // For a preview the ids are also kept as the service sent them, before keepWritten is
        // applied. Otherwise this is undefined, which spreads to nothing and leaves the field out.
        const previewCommentIds = isPreview ? { previewCommentIds: commentInfo.commentIds } : undefined;
        // Read after the wait, because comments written and reactions pressed meanwhile are
        // missing from the state taken at the start.
        const known = stateOf(api).comments[appType];
        // The page is not stored as it came: ids go through keepWritten, for the list as well as
        // for each thread of answers, and reactions go through keepReactions, both with what the
        // store holds now.
        api.dispatch(
          getCommentSuccess({
            appType,
            commentInfo: {
              ...commentInfo,
              ...previewCommentIds,
              commentIds: keepWritten(commentInfo.commentIds, known?.commentInfos[mainId]?.commentIds),
            },
            comments: keepReactions(comments, known?.commentMap),
            displayMode,
            isReload,
            mainId,
            replyInfos: mapValues(replyInfos, (thread, id) => ({
              ...thread,
              commentIds: keepWritten(thread.commentIds, known?.replyInfos[id]?.commentIds),
            })),
            sortType,
          }),
        );
        return DONE;
      },
    }),
    getReplies: build.mutation<null, GetReplies>({
      queryFn: async (wanted, api, _options, request) => {
        const { appType, commentId, formCategoryId, loadMoreKey, pageSize = NORMAL_PAGE_SIZE } = wanted;
        api.dispatch(getReplyRequest({ appType, commentId }));
        const state = stateOf(api);
        // Looked up at each call, since the thread may be replaced or vanish during the wait.
        const getThread = () => stateOf(api).comments[appType]?.replyInfos[commentId];
        const ask = () =>
          command(api, request, appType, {
            app_id: appIdSelector(appType)(state),
            do: 'get_article_son_comment_info',
            form_category_id: formCategoryId,
            loadMoreKey,
            main_id: commentId,
            sum: pageSize,
            user_id: userTokenSelector(appType),
          });
        // After a reload has begun the thread anew this page would leave a gap.
        const isNextPage = () => getThread()?.loadMoreKey === loadMoreKey;
        const { outcome, reply } = await writtenChanges.ask(ask, isNextPage);
        // Say the page after key k2 was asked for, and a reload has set the thread back to k1. The
        // answer is then dropped although it succeeded, and the request ends as failed without a
        // toast.
        if (outcome.isSuccess && isNextPage()) {
          api.dispatch(getReplySuccess({ appType, commentId, ...decodeReplyPage(reply) }));
        } else {
          api.dispatch(getReplyFailure({ appType, commentId }));
          if (!outcome.isSuccess) showFailure(api, outcome.errorMsg);
        }
        return DONE;
      },
    }),
    addComment: build.mutation<null, AddComment>({
      queryFn: async (added, api, _options, request) => {
        const { appType, commentUrl, mainId, replyComment, successCallback } = added;
        const state = stateOf(api);
        // The attempt is begun and failed at once, so the editor gets its text back as after any
        // failed sending. Going on to command would fail too, but with an error toast.
        if (!accessTokenSelector(appType)(state)) {
          api.dispatch(sendBegin({ appType, mainId }));
          api.dispatch(sendFailure({ appType, mainId }));
          return DONE;
        }
        // Set when the service has returned the stored comment. It stays undefined after a
        // failure, an approval notice or a reload, and the callback is then not called.
        let comment: CommentRecord | undefined;
        await send(api, added, async (isCurrent) => {
          const { outcome, reply } = await command(api, request, appType, {
            app_id: appIdSelector(appType)(state),
            comment_article_id: mainId,
            comment_attachment: added.commentAttachment,
            comment_title: added.commentTitle,
            comment_url: commentUrl,
            content: added.commentContent,
            device: 'mobile',
            do: 'insert_comment_info',
            form_category_id: added.formCategoryId,
            ...getReplyTarget(replyComment),
            user_id: userTokenSelector(appType),
          });
          // After a change of member, the comment must not enter the new member's state; send then
          // turns the outcome into a failure.
          if (!outcome.isSuccess || !isCurrent()) return outcome;
          const wire = (reply as { comment?: WireComment | null }).comment;
          if (!wire?.id) {
            // It is stored all the same, and would be there twice if it were sent again.
            writtenChanges.note();
            api.dispatch(sendSuccess({ appType, mainId }));
            showSuccess(api, 'commentKit.addCommentSuccess');
            // The reload keeps the sort order the list is shown in, and brings the stored comment
            // from the service.
            const list = {
              appType,
              commentUrl,
              displayMode: CommentDisplayMode.NORMAL,
              formCategoryId: added.formCategoryId,
              isReload: true,
              mainId,
              sortType: listedSortTypeSelector(appType, mainId)(stateOf(api)),
            };
            // With track: false, RTK Query keeps no entry for this call in its state. It is
            // awaited, so addComment ends after the list has been handled.
            await api.dispatch(commentApi.endpoints.getComments.initiate(list, { track: false }));
            return outcome;
          }
          comment = decodeComment(wire);
          // The id is noted before the comment enters the store, as a page under way may have been
          // put together without it.
          noteWritten(comment.id);
          // Both actions take the same payload; replyComment alone chooses between them, as it did
          // for the ids that were sent.
          api.dispatch((replyComment ? addReplySuccess : addCommentSuccess)({ appType, comment, mainId }));
          return outcome;
        });
        // Runs after send has returned, so an error thrown by the callback can't be mistaken for a
        // failed sending.
        if (comment) {
          successCallback?.({
            commentUrl,
            isStickerComment: Boolean(comment.attachmentUrl),
            newAddComment: comment,
            replyComment,
          });
        }
        return DONE;
      },
    }),
    editComment: build.mutation<null, EditComment>({
      queryFn: async (edit, api, _options, request) => {
        const { appType, comment, commentUrl, formCategoryId, textContent } = edit;
        await send(api, edit, async (isCurrent) => {
          const { outcome } = await command(api, request, appType, {
            comment_url: commentUrl,
            content: textContent,
            do: 'edit_comment_info',
            form_category_id: formCategoryId,
            id: comment.id,
            user_id: userTokenSelector(appType),
          });
          // The new text is stored from the request itself, as the reply is not used. If the
          // member has changed, the edit is neither noted nor stored.
          if (outcome.isSuccess && isCurrent()) {
            writtenChanges.note();
            api.dispatch(editCommentSuccess(edit));
          }
          return outcome;
        });
        return DONE;
      },
    }),
    deleteComment: build.mutation<null, OfComment>({
      queryFn: async (deleted, api, _options, request) => {
        const { appType, comment } = deleted;
        // Deleting doesn't go through send: the editor isn't locked and its text is left alone, so
        // the check for the member has to be made here.
        const isCurrent = isSameMember(api);
        const { outcome } = await command(api, request, appType, {
          comment_user_id: userTokenSelector(appType),
          do: 'delete_comment_info',
          id: comment.id,
        });
        if (!isCurrent()) return DONE;
        if (outcome.isSuccess) {
          writtenChanges.note();
          api.dispatch(deleteCommentSuccess(deleted));
          showSuccess(api, 'commentKit.deleteCommentSuccess');
        } else {
          showFailure(api, outcome.errorMsg);
        }
        return DONE;
      },
    }),
    reportComment: build.mutation<null, ReportComment>({
      queryFn: async (report, api, _options, request) => {
        const { appType, comment, reportContent, reportType } = report;
        // Reporting locks the editor by way of send, which shows failures but no toast for a plain
        // success. That one follows below.
        const { isSuccess } = await send(api, report, async (isCurrent) => {
          const { outcome } = await command(api, request, appType, {
            comment_id: comment.id,
            do: 'report_comment_info',
            report_content: reportContent || reportType.title,
            report_from_uid: userTokenSelector(appType),
            report_idtype: reportType.id,
          });
          if (outcome.isSuccess && isCurrent()) {
            writtenChanges.note();
            api.dispatch(reportCommentSuccess(report));
          }
          return outcome;
        });
        if (isSuccess) showSuccess(api, 'commentKit.reportSuccess');
        return DONE;
      },
    }),
    addCommentReaction: build.mutation<null, ChangeReaction>({
      queryFn: (add, api, _options, request) =>
        changeReaction(api, request, add, addCommentReactionRequest(add), {
          do: 'support_comment_expression_info',
          emoticon_id: add.reactionId,
        }),
    }),
    revokeCommentReaction: build.mutation<null, ChangeReaction>({
      // The reactionId travels in the store action, but the service is told just the comment.
      queryFn: (revoke, api, _options, request) =>
        changeReaction(api, request, revoke, revokeCommentReactionRequest(revoke), {
          do: 'unsupport_comment_expression_info',
        }),
    }),
    getCommentReportTypes: build.mutation<null, OfApp & { formCategoryId: string }>({
      queryFn: async ({ appType, formCategoryId }, api, _options, request) => {
        const fields = { do: 'get_report_category', form_category_id: formCategoryId };
        const { outcome, reply } = await command(api, request, appType, fields);
        // A failure ends quietly here: no toast appears and the stored report types stay as they
        // are.
        if (outcome.isSuccess) {
          const commentReportTypes = decodeReportTypes(reply);
          api.dispatch(getCommentReportTypesSuccess({ appType, commentReportTypes, formCategoryId }));
        }
        return DONE;
      },
    }),
    getEmotionIcons: build.query<null, OfApp>({
      queryFn: async ({ appType }, api, _options, request) => {
        const { outcome, reply } = await command(api, request, appType, {
          do: 'get_emoticon_info',
          emoticon_cate_id: emotionCategoryIdSelector(appType)(stateOf(api)),
        });
        // This endpoint does return an error, because showWithEmoticons reads isSuccess to choose
        // between showing its content and a toast.
        if (!outcome.isSuccess) return { error: { status: 'CUSTOM_ERROR', error: outcome.errorMsg } };
        // Either part may be missing; its decoder then gives an empty map or an empty list.
        const { list, sticker } = reply as {
          list?: Parameters<typeof decodeReactions>[0];
          sticker?: Parameters<typeof decodeStickerSets>[0];
        };
        api.dispatch(
          getEmotionIconSuccess({
            appType,
            reactions: decodeReactions(list),
            stickers: decodeStickerSets(sticker),
          }),
        );
        return DONE;
      },
    }),
  }),
});

startAppListening({
  actionCreator: initAppTypeRequest,
  effect: ({ payload: { appType } }, { dispatch }) => {
    // Without forceRefetch, a cached result would skip the queryFn and with it the dispatch that
    // fills the store. If there is no access token yet, the load fails, and useEmoticons asks
    // again once there is one.
    dispatch(commentApi.endpoints.getEmotionIcons.initiate({ appType }, { forceRefetch: true }));
  },
});
