import type { CommentRecord, ReportType } from '../commentTypes';

/** What the send button will do. */
export const EditorMode = {
  Idle: 'idle',
  Comment: 'comment',
  Reply: 'reply',
  Edit: 'edit',
  Report: 'report',
} as const;
export type EditorMode = (typeof EditorMode)[keyof typeof EditorMode];

export const KeyboardAction = { Dismiss: 'dismiss', Focus: 'focus' } as const;
export type KeyboardAction = (typeof KeyboardAction)[keyof typeof KeyboardAction];

/** A request to ask the reader whether to give up an edit, and what then becomes of the panel. */
export const ShowEditSheetAction = {
  None: 'none',
  KeepInPanel: 'keepInPanel',
  ClosePanel: 'closePanel',
  ClosePanelWithOpen: 'closePanelWithOpen',
} as const;
export type ShowEditSheetAction = (typeof ShowEditSheetAction)[keyof typeof ShowEditSheetAction];

export const EditorAction = {
  CancelEdit: 'cancelEdit',
  DismissKeyboard: 'dismissKeyboard',
  EditComment: 'editComment',
  EnterKeyboardMode: 'enterKeyboardMode',
  EnterStickerMode: 'enterStickerMode',
  FocusKeyboard: 'focusKeyboard',
  Init: 'init',
  InputGotFocus: 'inputGotFocus',
  KeyboardWillShow: 'keyboardWillShow',
  Logout: 'logout',
  ReplyComment: 'replyComment',
  ReportComment: 'reportComment',
  SendBegin: 'sendBegin',
  SendFailure: 'sendFailure',
  SendSuccess: 'sendSuccess',
  TextInput: 'textInput',
} as const;
export type EditorAction = (typeof EditorAction)[keyof typeof EditorAction];

export interface EditorState {
  mode?: EditorMode;
  /** What changed the editor last. */
  lastAction?: EditorAction;
  /** Asks the input once to take or leave the focus. */
  keyboardAction?: KeyboardAction | null;
  stickerMode?: boolean;
  /** What the input has handed up; it follows the typing with a pause. */
  text?: string;
  /** The comment that is answered, edited or reported. */
  comment?: CommentRecord | null;
  reportType?: ReportType;
  showEditSheet?: ShowEditSheetAction;
  sending?: boolean;
  /** The text could not be sent: it stays until the reader has sent or emptied it. */
  isUnsent?: boolean;
}

export const DEFAULT_EDITOR_STATE: Readonly<EditorState> = {
  lastAction: EditorAction.Init,
  mode: EditorMode.Idle,
  stickerMode: false,
  text: '',
};

/** What is on its way to the service counts as saved, and does so no more if that fails. */
export const hasUnsavedEdit = ({ comment, mode, sending, text }: EditorState): boolean =>
  mode === EditorMode.Edit && !sending && Boolean(text) && text !== comment?.content;

type EditorButton = 'send' | 'keyboard' | 'sticker';

/** The one button beside the input, and whether it can be pressed. */
export function getEditorButton(state: EditorState): { button: EditorButton; isEnabled: boolean } {
  const { comment, mode, sending = false, stickerMode, text = '' } = state;
  if (!text && mode !== EditorMode.Report) {
    return { button: stickerMode ? 'keyboard' : 'sticker', isEnabled: !sending };
  }
  const trimmed = text.trim();
  const isWorthSending =
    mode === EditorMode.Report ||
    (trimmed !== '' && (mode !== EditorMode.Edit || trimmed !== comment?.content.trim()));
  return { button: 'send', isEnabled: !sending && isWorthSending };
}
