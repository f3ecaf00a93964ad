/*
 * Holds, for each app type and commented item, the state of the comment editor and the comment to
 * be highlighted after sending. Editor events go through tellEditor, which asks the transition
 * table for a change and merges it into the stored state. Sending has its own path: the begin and
 * failure actions merge, so the text survives, while a success replaces the state with an idle,
 * empty editor. Confirmed comments, answers and edits from the comments slice end the sending here
 * too, so one action updates both slices.
 */
import { createSlice, type PayloadAction, type ThunkAction, type UnknownAction } from '@reduxjs/toolkit';
import { logoutSuccess } from '../session/sessionState';
import type { RootState } from '../shell/store/rootState';
import {
  addCommentSuccess,
  addReplySuccess,
  editCommentSuccess,
  reportCommentSuccess,
} from './commentsState';
import type { CommentRecord } from './commentTypes';
import {
  DEFAULT_EDITOR_STATE,
  EditorAction,
  EditorMode,
  type EditorState,
  KeyboardAction,
} from './editor/editorState';
import { type EditorEvent, type EventDetails, editorTransitions } from './editor/editorTransitions';

interface AppCommentUIState {
  /** By the id of the commented item. */
  editorState: Record<string, EditorState>;
  /** The comment that was sent last, until it has been shown. */
  latestComment: Record<string, CommentRecord>;
}
export type CommentsUIState = Record<string, AppCommentUIState>;

/** The comments of one item. */
export interface CommentThread {
  appType: string;
  mainId: string;
}

export const initialState: CommentsUIState = {};

/**
 * Makes the entry when it is missing, so that no action depends on initAppTypeRequest having come
 * first.
 */
function entryOf(state: CommentsUIState, appType: string) {
  state[appType] ??= { editorState: {}, latestComment: {} };
  return state[appType];
}

/**
 * Fields not named in the change stay, so a field is cleared only by naming it. For an item
 * without state the result holds just the change, and editorStateSelector doesn't fill it up with
 * the defaults.
 */
function merge(state: CommentsUIState, { appType, mainId }: CommentThread, change: EditorState) {
  const { editorState } = entryOf(state, appType);
  const merged = { ...editorState[mainId], ...change };
  // The unsent mark needs text to go with it: after a failed send of 'hi' it is on, and emptying
  // the text turns it off for good.
  editorState[mainId] = { ...merged, isUnsent: merged.isUnsent && Boolean(merged.text) };
}

/**
 * Replaces the state instead of merging, so the unsent mark and the last keyboard action vanish as
 * well.
 */
function endSending(state: CommentsUIState, { appType, mainId }: CommentThread) {
  entryOf(state, appType).editorState[mainId] = {
    mode: EditorMode.Idle,
    text: '',
    stickerMode: false,
    sending: false,
    lastAction: EditorAction.SendSuccess,
  };
}

function endSendingAndHighlight(
  state: CommentsUIState,
  { payload }: PayloadAction<CommentThread & { comment: CommentRecord }>,
) {
  endSending(state, payload);
  entryOf(state, payload.appType).latestComment[payload.mainId] = payload.comment;
}

const commentsUISlice = createSlice({
  name: 'commentsUI',
  initialState,
  reducers: {
    // Has its namesake in the comments slice, but the type begins with another slice name:
    // dispatching one doesn't run the other.
    initAppTypeRequest: (state, { payload }: PayloadAction<{ appType: string }>) => {
      state[payload.appType] = { editorState: {}, latestComment: {} };
    },
    setEditorState: (state, { payload }: PayloadAction<CommentThread & { editorState: EditorState }>) =>
      merge(state, payload, payload.editorState),
    sendBegin: (state, { payload }: PayloadAction<CommentThread>) =>
      merge(state, payload, {
        sending: true,
        keyboardAction: KeyboardAction.Dismiss,
        lastAction: EditorAction.SendBegin,
      }),
    // The text isn't touched, so the reader can send it again.
    sendFailure: (state, { payload }: PayloadAction<CommentThread>) =>
      merge(state, payload, {
        sending: false,
        isUnsent: true,
        keyboardAction: KeyboardAction.Dismiss,
        lastAction: EditorAction.SendFailure,
      }),
    sendSuccess: (state, { payload }: PayloadAction<CommentThread>) => endSending(state, payload),
    sendSuccessAndHighlight: endSendingAndHighlight,
    // Until this is dispatched the comment stays the latest one, unless a newer one of the same
    // item takes its place.
    clearLatestComment: (state, { payload }: PayloadAction<CommentThread>) => {
      delete entryOf(state, payload.appType).latestComment[payload.mainId];
    },
  },
  extraReducers: (builder) =>
    builder
      // What one member has written is not for the next one.
      .addCase(logoutSuccess, () => initialState)
      .addCase(reportCommentSuccess, (state, { payload }) => endSending(state, payload))
      .addCase(addCommentSuccess, endSendingAndHighlight)
      .addCase(addReplySuccess, endSendingAndHighlight)
      .addCase(editCommentSuccess, endSendingAndHighlight),
});

export const {
  initAppTypeRequest,
  setEditorState,
  sendBegin,
  sendFailure,
  sendSuccess,
  sendSuccessAndHighlight,
  clearLatestComment,
} = commentsUISlice.actions;
export const { reducer } = commentsUISlice;

export const editorStateSelector = (appType: string, mainId: string) => (state: RootState) =>
  state.commentsUI[appType]?.editorState[mainId] ?? DEFAULT_EDITOR_STATE;
export const latestCommentSelector =
  (appType: string, mainId: string) =>
  (state: RootState): CommentRecord | undefined =>
    state.commentsUI[appType]?.latestComment[mainId];

/** Tells the editor what has happened. */
export const tellEditor =
  <Event extends EditorEvent>(
    { appType, mainId }: CommentThread,
    event: Event,
    ...details: EventDetails<Event>
  ): ThunkAction<void, RootState, unknown, UnknownAction> =>
  (dispatch, getState) => {
    const state = editorStateSelector(appType, mainId)(getState());
    // The table's functions differ in their details, which the compiler can't match for a generic
    // event. The check is made at the caller instead, where EventDetails ties the details to the
    // event.
    const transition = editorTransitions[event] as (...args: unknown[]) => EditorState | undefined;
    const editorState = transition(state, ...details);
    // A transition that returns nothing leaves the store alone, so no reader is told of a change.
    if (editorState) dispatch(setEditorState({ appType, mainId, editorState }));
  };
