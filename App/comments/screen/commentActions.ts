/*
 * Turns what a reader does among the comments of an item into requests, editor events and tracking
 * events. `createCommentActions` closes over the store and over `getHost`, which is asked anew
 * when an action runs, so an action works with the item and callbacks of that moment. Lists are
 * loaded through `load`, which fetches and then lets `loadWanted` serve a wish for more that came
 * up meanwhile; that wish is the one variable kept here, everything else is read from the store.
 * Editing, reporting and replying begin by telling the editor, and the `on…Request` functions send
 * what the reader has written.
 */
import { addToast } from '../../design/toast/toastrState';
import { t } from '../../localisation/i18n';
import { TokenActions } from '../../session/tokens/tokensState';
import type { AppStore } from '../../shell/store/hooks';
import { getCommentOptions, getDeleteOptions, type ShowOptions } from '../commentOptions';
import {
  accessTokenSelector,
  hasFailedCommentsSelector,
  isEndOfCommentsSelector,
  isFetchingCommentsSelector,
  listedSortTypeSelector,
  reportTypesSelector,
  userIdSelector,
} from '../commentsSelectors';
import {
  type CommentThread,
  clearLatestComment,
  editorStateSelector,
  latestCommentSelector,
  tellEditor,
} from '../commentsUIState';
import { CommentTrackingAction } from '../commentTracker';
import {
  CommentDisplayMode,
  type CommentRecord,
  HIGHLIGHT_COMMENT_STYLE_TIME,
  type ReportType,
  type SelectedComment,
  type Sticker,
  type StickerSet,
} from '../commentTypes';
import { hasUnsavedEdit } from '../editor/editorState';
import { type AddedComment, commentApi } from '../service/commentApi';
import { type CommentHost, createReactionHandlers, doAsCommenter } from './reactionHandlers';

/** The comments of one item, as its screen was given them. */
export interface CommentScreenHost extends CommentHost, CommentThread {
  commentUrl: string;
  commentTitle: string;
  formCategoryId: string;
  /**
   * The order the reader wants; the list on show may still have another one until it is reloaded.
   */
  sortType: string;
  showActionSheet: ShowOptions;
  /**
   * Not called here but handed to the `addComment` endpoint as `successCallback`.
   */
  addCommentSuccessCallback?: (added: AddedComment) => void;
}

/**
 * RTK Query then keeps no entry for the call in its cache, so nobody has to reset one; what came
 * of it is read from the comments state.
 */
const UNTRACKED = { track: false };

/** What follows when the reader does something on the screen of an item's comments. */
export function createCommentActions(store: AppStore, getHost: () => CommentScreenHost) {
  const { dispatch, getState } = store;
  const { endpoints } = commentApi;
  const track = (action: CommentTrackingAction, fields?: object) =>
    getHost().tracker.trackEvent({ action, ...fields });
  // Reads the editor at the moment of the call, so a caller that needs the state from before an
  // event has to call this first.
  const getEditor = () => {
    const { appType, mainId } = getHost();
    return editorStateSelector(appType, mainId)(getState());
  };

  // A reload takes the order the host wants, a further page the order of the list on show. If '1'
  // is listed and the host has changed to '0', the next page is asked for with '1' and a reload
  // with '0'; mixing them would put pages of two orders in one list.
  function fetchComments(isReload: boolean): Promise<unknown> {
    const { appType, commentUrl, formCategoryId, mainId, sortType: wantedSortType } = getHost();
    // The next page continues what is on show.
    const listed = isReload ? undefined : listedSortTypeSelector(appType, mainId)(getState());
    // With nothing listed yet, a further page falls back on the wanted order as well.
    const sortType = listed ?? wantedSortType;
    track(CommentTrackingAction.FETCH_COMMENTS, {
      displayMode: CommentDisplayMode.NORMAL,
      isReload,
      sortType,
    });
    return dispatch(
      endpoints.getComments.initiate(
        {
          appType,
          commentUrl,
          displayMode: CommentDisplayMode.NORMAL,
          formCategoryId,
          isReload,
          mainId,
          sortType,
        },
        UNTRACKED,
      ),
    );
  }

  /** The list tells only once that its end is near, which may be while it is being loaded. */
  let isMoreWanted = false;
  // Does one of three things: nothing for an empty or finished list, a note in `isMoreWanted`
  // while a load is under way, or a load of the next page.
  function loadMore() {
    const { appType, mainId } = getHost();
    const state = getState();
    // An empty list is always at its end.
    if (!state.comments[appType]?.commentInfos[mainId]?.commentIds.length) return;
    if (isFetchingCommentsSelector(appType, mainId)(state)) isMoreWanted = true;
    else if (!isEndOfCommentsSelector(appType, mainId)(state)) load(false);
  }
  // The promise of `initiate` resolves after a failure too, so `loadWanted` gets its turn however
  // the load ends.
  async function load(isReload: boolean) {
    await fetchComments(isReload);
    loadWanted();
  }
  function loadWanted() {
    const { appType, mainId } = getHost();
    // When two loads overlap, the one that ends first finds the list still being fetched and
    // leaves the wish to the other.
    if (!isMoreWanted || isFetchingCommentsSelector(appType, mainId)(getState())) return;
    // Taken back before `loadMore`, which may set it again, and also after a failure, so that a
    // failing service is not asked over and over.
    isMoreWanted = false;
    if (!hasFailedCommentsSelector(appType, mainId)(getState())) loadMore();
  }
  const reload = () => load(true);

  function editComment(comment: CommentRecord) {
    // Only opens the edit; the request goes out from `onEditCommentRequest` with the new text.
    dispatch(tellEditor(getHost(), 'editBegun', comment));
    track(CommentTrackingAction.PRESS_EDIT_COMMENT, { comment });
  }
  function deleteComment(comment: CommentRecord) {
    const { appType, mainId, showActionSheet } = getHost();
    // Uses the `appType` and `mainId` from when the sheet was opened, so a late confirmation still
    // deletes under the right item.
    const confirm = () => {
      dispatch(endpoints.deleteComment.initiate({ appType, comment, mainId }, UNTRACKED));
      track(CommentTrackingAction.DELETE_COMMENT, { comment });
    };
    showActionSheet(getDeleteOptions(confirm), t('commentKit.deleteCommentSheetTitle'));
    track(CommentTrackingAction.SHOW_DELETE_CONFIRMATION_BOX, { comment });
  }
  async function reportComment(comment: CommentRecord) {
    const { appType, formCategoryId, showActionSheet } = getHost();
    // A function and not a value, because the reasons have to be read again after the request
    // below.
    const getReportTypes = () => reportTypesSelector(appType, formCategoryId)(getState());
    // The screen has asked for them once, which may have failed.
    if (!getReportTypes()) {
      await dispatch(endpoints.getCommentReportTypes.initiate({ appType, formCategoryId }, UNTRACKED));
    }
    const reportTypes = getReportTypes();
    // The request has failed as well, so there is nothing to choose from and the sheet stays
    // closed.
    if (!reportTypes) {
      dispatch(addToast({ title: t('commentKit.errorRetry'), toastrType: 'ERROR' }));
      return;
    }
    // Picking a reason sends nothing yet; the editor gets the comment and the reason, and
    // `onReportCommentRequest` sends the report.
    const choose = (reportType: ReportType) => {
      dispatch(tellEditor(getHost(), 'reportBegun', comment, reportType));
      track(CommentTrackingAction.PRESS_REPORT_COMMENT_WITH_TYPE, { comment, reportType });
    };
    showActionSheet(
      reportTypes.map((reportType) => ({
        key: String(reportType.id),
        title: reportType.title,
        callBack: () => choose(reportType),
      })),
    );
    track(CommentTrackingAction.PRESS_REPORT_COMMENT, { comment });
  }

  async function showOptions(comment: SelectedComment) {
    const { appType, onLoginRequest, showActionSheet } = getHost();
    // Read again after the login, so that the options are made for the member who has just come in
    // and not for a guest.
    const getUserId = () => userIdSelector(appType)(getState());
    if (getUserId() === null) {
      try {
        await onLoginRequest();
      } catch {
        // Without a login the press ends here, before the editor hears of it.
        return;
      }
    }
    // Has to be read before the editor is told, as the event may change its state. The editor
    // hears of the press even when an unsaved edit keeps the sheet closed.
    const isBlocked = hasUnsavedEdit(getEditor());
    dispatch(tellEditor(getHost(), 'optionsWanted'));
    if (isBlocked) return;
    showActionSheet(getCommentOptions(comment, { deleteComment, editComment, reportComment }, getUserId()));
  }

  function reply(comment: SelectedComment) {
    // The state from before 'replyWanted' decides whether the reply may begin, and goes along with
    // 'replyBegun', even if a login takes place in between.
    const editor = getEditor();
    dispatch(tellEditor(getHost(), 'replyWanted'));
    if (hasUnsavedEdit(editor)) return;
    doAsCommenter(store, getHost(), 'PRESS_REPLY', { comment }, () =>
      dispatch(tellEditor(getHost(), 'replyBegun', comment, editor)),
    );
  }

  // Sends a text or a sticker, as an answer when `replyComment` is given. The host is read once,
  // so the callback and the item belong together though the screen may change while the request
  // runs.
  async function addComment(
    content: { commentContent: string } | { commentAttachment: string },
    replyComment?: CommentRecord | null,
  ) {
    const host = getHost();
    const { addCommentSuccessCallback: successCallback, appType, commentTitle, commentUrl } = host;
    const { formCategoryId, mainId } = host;
    // Kept instead of awaited at once, so that the tracking event goes out when the sending starts
    // and not when the answer comes.
    const sending = dispatch(
      endpoints.addComment.initiate(
        {
          ...content,
          appType,
          commentTitle,
          commentUrl,
          formCategoryId,
          mainId,
          replyComment,
          successCallback,
        },
        UNTRACKED,
      ),
    );
    track(CommentTrackingAction.POST_COMMENT, {
      comment: replyComment,
      isSticker: 'commentAttachment' in content,
    });
    await sending;
    // The list may have been loaded anew for it.
    loadWanted();
  }

  return {
    reload,
    /** The reader may also ask the service again to let the app in. */
    refresh() {
      // The token is only requested here, not awaited, so the reload below starts without waiting
      // for it.
      if (!accessTokenSelector(getHost().appType)(getState())) {
        dispatch(TokenActions.getCommentAccessTokenRequest());
      }
      reload();
    },
    loadMore,
    getReplies(comment: SelectedComment) {
      const { appType, formCategoryId } = getHost();
      const { replyInfo } = comment;
      // A second press while answers are on their way would ask for the same `loadMoreKey` again.
      if (!replyInfo || replyInfo.isFetchingComments) return;
      const { loadMoreKey } = replyInfo;
      dispatch(
        endpoints.getReplies.initiate(
          { appType, commentId: comment.id, formCategoryId, loadMoreKey },
          UNTRACKED,
        ),
      );
      track(CommentTrackingAction.FETCH_REPLIES, { comment });
    },
    /** The mark of a comment that was sent goes after a while, unless another one has taken its place. */
    endHighlight(comment: CommentRecord) {
      // Kept from now, so the timer clears the mark in this item even if the screen shows another
      // one by then.
      const thread = getHost();
      setTimeout(() => {
        // Compared by identity when the time is up. If A is sent and then B, the timer of A finds
        // B and leaves its mark alone.
        const latest = latestCommentSelector(thread.appType, thread.mainId)(getState());
        if (latest === comment) dispatch(clearLatestComment(thread));
      }, HIGHLIGHT_COMMENT_STYLE_TIME);
    },

    item: {
      ...createReactionHandlers(store, getHost),
      onPressReplyButton: reply,
      onClickOptionButton: showOptions,
    },

    onSendRequest: (commentContent: string, replyComment?: CommentRecord | null) =>
      addComment({ commentContent }, replyComment),
    onSendStickerRequest(
      { imageEndPoint }: Sticker,
      _stickerPack: StickerSet,
      replyComment?: CommentRecord | null,
    ) {
      // A sticker without an image has nothing to send, so the press is dropped.
      if (imageEndPoint) addComment({ commentAttachment: imageEndPoint }, replyComment);
    },
    onEditCommentRequest(comment: CommentRecord, textContent: string) {
      const { appType, commentUrl, formCategoryId, mainId } = getHost();
      const edit = { appType, comment, commentUrl, formCategoryId, mainId, textContent };
      // Not awaited: the tracking event follows at once and tells of the attempt, not of its
      // success.
      dispatch(endpoints.editComment.initiate(edit, UNTRACKED));
      track(CommentTrackingAction.EDIT_COMMENT, { comment });
    },
    onReportCommentRequest(comment: CommentRecord, reportType: ReportType, reportContent: string) {
      const { appType, mainId } = getHost();
      const report = { appType, comment, mainId, reportContent, reportType };
      dispatch(endpoints.reportComment.initiate(report, UNTRACKED));
      track(CommentTrackingAction.REPORT_COMMENT, { comment, reportContent, reportType });
    },
  };
}
