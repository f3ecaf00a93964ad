/*
 * Maps each event of the editor to the fields it changes, as functions that touch neither the
 * store nor the keyboard. A field left out of the result is meant to stay as it is, and undefined
 * means no change at all. What has to happen outside is left in the state as a request:
 * `keyboardAction` for the focus, `showEditSheet` for the question about an unsaved edit. Events
 * that would take the text away therefore look at `sending` and `hasUnsavedEdit` first where the
 * text has to survive.
 */
import type { CommentRecord, ReportType } from '../commentTypes';
import {
  EditorAction,
  EditorMode,
  type EditorState,
  hasUnsavedEdit,
  KeyboardAction,
  ShowEditSheetAction,
} from './editorState';

/** The changed fields; nothing when the event changes nothing. */
type Change = EditorState | undefined;

const { Comment, Edit, Idle, Reply, Report } = EditorMode;
const { Dismiss, Focus } = KeyboardAction;
const { ClosePanel, KeepInPanel, None } = ShowEditSheetAction;

/**
 * Doesn't clear `comment`, so code that reads `comment` has to look at the mode too.
 */
const EMPTY = { mode: Idle, text: '', stickerMode: false } as const;

/**
 * Moves between Idle and Comment alone: Idle with '一' becomes Comment, and Comment with '' becomes
 * Idle. Reply, Edit and Report keep their purpose even when emptied.
 */
function modeForText(mode: EditorMode, text: string): EditorMode {
  if (mode === Idle && text) return Comment;
  return mode === Comment && !text ? Idle : mode;
}

/**
 * Everything that can happen to the editor of one item's comments, and what it changes. Sending itself is told
 * by the requests. While one is under way no other purpose takes over, so that its text is there if it fails.
 */
export const editorTransitions = {
  textHandedUp({ mode: former = Idle, stickerMode }: EditorState, text: string): Change {
    const mode = modeForText(former, text);
    // Otherwise an empty text from the idle input would close the stickers through the change
    // below.
    if (!text && mode === Idle && stickerMode) return undefined;
    return { text, mode, stickerMode: false, keyboardAction: null, lastAction: EditorAction.TextInput };
  },
  // Refused while there is text; with the stickers already open there is nothing to change.
  stickersWanted: ({ stickerMode, text }: EditorState): Change =>
    text || stickerMode
      ? undefined
      : { stickerMode: true, keyboardAction: Dismiss, lastAction: EditorAction.EnterStickerMode },
  keyboardWanted: (): Change => ({
    stickerMode: false,
    keyboardAction: Focus,
    lastAction: EditorAction.EnterKeyboardMode,
  }),
  // The focus is there, so a pending request for the keyboard is settled in both cases.
  inputFocused: ({ stickerMode }: EditorState): Change =>
    stickerMode
      ? { stickerMode: false, keyboardAction: null, lastAction: EditorAction.InputGotFocus }
      : { keyboardAction: null, lastAction: EditorAction.FocusKeyboard },
  inputBlurred: (): Change => ({ keyboardAction: null, lastAction: EditorAction.DismissKeyboard }),
  keyboardWillShow: ({ stickerMode }: EditorState): Change =>
    stickerMode
      ? { stickerMode: false, keyboardAction: null, lastAction: EditorAction.KeyboardWillShow }
      : undefined,
  // Sets the request back to null so that the same one can be made again later.
  keyboardActionDone: (_state: EditorState, done: KeyboardAction): Change => ({
    keyboardAction: null,
    lastAction: done === Focus ? EditorAction.FocusKeyboard : EditorAction.DismissKeyboard,
  }),

  cancelled(state: EditorState): Change {
    // Asks and changes nothing else, so the edit is still whole if the reader goes on with it.
    if (hasUnsavedEdit(state)) return { keyboardAction: Dismiss, showEditSheet: KeepInPanel };
    // An answer's text lives on as a new comment: '一' in Reply gives Comment with the focus kept.
    // The text of an unchanged edit or of a report is dropped, which gives Idle without the
    // keyboard.
    const text = state.mode === Reply ? (state.text ?? '') : '';
    return {
      comment: null,
      text,
      mode: text ? Comment : Idle,
      keyboardAction: text ? Focus : Dismiss,
      lastAction: EditorAction.CancelEdit,
    };
  },
  editDiscarded: (): Change => ({
    comment: null,
    text: '',
    mode: Idle,
    showEditSheet: None,
    keyboardAction: Dismiss,
    lastAction: EditorAction.CancelEdit,
  }),
  // Mode, comment and text are left out, so the edit goes on where it stopped.
  editContinued: (): Change => ({
    showEditSheet: None,
    keyboardAction: Focus,
    lastAction: EditorAction.EditComment,
  }),

  // Asks nothing, even about an unsaved edit.
  commenterGone: (): Change => ({ ...EMPTY, keyboardAction: Dismiss, lastAction: EditorAction.Logout }),
  /** Text that is still there failed to be sent after the panel was closed. */
  openedToWrite(state: EditorState, target?: CommentRecord): Change {
    if (state.sending) return undefined;
    if (target) {
      if (hasUnsavedEdit(state)) return { showEditSheet: KeepInPanel };
      // Text of a new comment or another answer is carried over. That of an unchanged edit or a
      // report belongs to its own purpose and is replaced by ''.
      const text = state.mode === Comment || state.mode === Reply ? state.text : '';
      return {
        mode: Reply,
        comment: target,
        text,
        stickerMode: false,
        keyboardAction: Focus,
        lastAction: EditorAction.ReplyComment,
      };
    }
    // With text left, the spread adds nothing, so mode and text stay; without text the editor
    // starts empty.
    return {
      ...(!state.text && EMPTY),
      keyboardAction: Focus,
      lastAction: EditorAction.EnterKeyboardMode,
    };
  },
  closeWanted(state: EditorState): Change {
    const lastAction = EditorAction.DismissKeyboard;
    // Comes first because `hasUnsavedEdit` is false during sending, and the text would fall
    // through to the clearing at the end.
    if (state.sending) return { keyboardAction: Dismiss, lastAction };
    if (hasUnsavedEdit(state)) return { keyboardAction: Dismiss, showEditSheet: ClosePanel, lastAction };
    // Follows the check for an edit, so a changed edit that failed to be sent is asked about,
    // while other unsent text simply stays.
    if (state.isUnsent) return { keyboardAction: Dismiss, stickerMode: false, lastAction };
    return { ...EMPTY, keyboardAction: Dismiss, lastAction };
  },

  // Only asks about an unsaved edit; the answer itself starts with `replyBegun`.
  replyWanted: (state: EditorState): Change =>
    hasUnsavedEdit(state) ? { showEditSheet: KeepInPanel } : undefined,
  optionsWanted(state: EditorState): Change {
    if (hasUnsavedEdit(state)) return { showEditSheet: KeepInPanel };
    // An edit on its way to the service isn't unsaved either, so `sending` is checked here to keep
    // it from being ended.
    if (state.mode !== Edit || state.sending) return undefined;
    return { comment: null, text: '', mode: Idle, showEditSheet: None, lastAction: EditorAction.CancelEdit };
  },
  /** With the text and the stickers as they were when "reply" was pressed. */
  replyBegun: (
    { sending }: EditorState,
    comment: CommentRecord,
    { stickerMode, text }: Pick<EditorState, 'stickerMode' | 'text'>,
  ): Change =>
    sending
      ? undefined
      : {
          mode: Reply,
          comment,
          text,
          stickerMode,
          keyboardAction: Focus,
          lastAction: EditorAction.ReplyComment,
        },
  // The text becomes the comment's own, so the mark for unsent text no longer applies and is taken
  // off.
  editBegun: ({ sending }: EditorState, comment: CommentRecord): Change =>
    sending
      ? undefined
      : {
          mode: Edit,
          comment,
          text: comment.content,
          isUnsent: false,
          stickerMode: false,
          showEditSheet: None,
          keyboardAction: Focus,
          lastAction: EditorAction.EditComment,
        },
  // Leaves `text` out, so what was already typed becomes the reason of the report.
  reportBegun: ({ sending }: EditorState, comment: CommentRecord, reportType: ReportType): Change =>
    sending
      ? undefined
      : {
          mode: Report,
          comment,
          reportType,
          stickerMode: false,
          keyboardAction: Focus,
          lastAction: EditorAction.ReportComment,
        },
};

type EditorTransitions = typeof editorTransitions;
/**
 * A new entry in the table is at once an event that can be told, and its parameters after the
 * state become the details.
 */
export type EditorEvent = keyof EditorTransitions;
/** What an event brings with it. */
export type EventDetails<Event extends EditorEvent> =
  Parameters<EditorTransitions[Event]> extends [unknown, ...infer Details] ? Details : [];
