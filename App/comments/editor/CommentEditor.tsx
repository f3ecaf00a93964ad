/*
 * Draws the panel in which comments, answers, edits and reports are written, and carries out what
 * the stored editor state asks for. What happens here is told to the store as events through
 * `tell`, and the changed state comes back through the selector. Keyboard requests and the
 * question about an unsaved edit are fields of that state, which effects turn into focus, blur or
 * an action sheet. The input keeps the newest typing to itself for a while, so code that sends or
 * cancels must read the state through `getEditor`. The requests themselves are left to the
 * callbacks in the props.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { ActivityIndicator, Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { isLoggedInSelector } from '../../session/sessionSelectors';
import { useAppDispatch, useAppSelector, useAppStore } from '../../shell/store/hooks';
import { getEditOptions, type ShowOptions } from '../commentOptions';
import { editorStateSelector, tellEditor } from '../commentsUIState';
import { type CommentTracker, CommentTrackingAction } from '../commentTracker';
import type { CommentRecord, ReportType, Sticker, StickerSet } from '../commentTypes';
import { showWithEmoticons } from '../service/emoticons';
import { StickersKeyboard } from '../stickers/StickersKeyboard';
import { ActionButton } from './ActionButton';
import { CommentInput, type CommentInputHandle, TextInputLineHeight } from './CommentInput';
import {
  EditorAction,
  EditorMode,
  type EditorState,
  getEditorButton,
  hasUnsavedEdit,
  KeyboardAction,
  ShowEditSheetAction,
} from './editorState';
import type { EditorEvent, EventDetails } from './editorTransitions';
import { StateBar } from './StateBar';

interface CommentEditorProps {
  appType: string;
  mainId: string;
  hasComments: boolean;
  isLoggedIn: boolean;
  /** The reader alone may write here. */
  isPuaOwner: boolean;
  stickers: StickerSet[];
  tracker: CommentTracker;
  showActionSheet: ShowOptions;
  renderExtraBar?: () => ReactNode;
  /**
   * Gets `replyComment` when the text answers a comment; a new comment comes without it.
   */
  onSendRequest: (text: string, replyComment?: CommentRecord | null) => void;
  onSendStickerRequest: (
    sticker: Sticker,
    stickerPack: StickerSet,
    replyComment?: CommentRecord | null,
  ) => void;
  onEditCommentRequest: (comment: CommentRecord, text: string) => void;
  onReportCommentRequest: (comment: CommentRecord, reportType: ReportType, text: string) => void;
  /**
   * A rejection is swallowed where this is called, so whoever provides it has to report a failed
   * login.
   */
  onLoginRequest: () => Promise<void>;
}

/**
 * Idle and Comment have no entry, so cancelling in them is not tracked.
 */
const CANCELLED: Partial<Record<EditorMode, CommentTrackingAction>> = {
  [EditorMode.Reply]: CommentTrackingAction.CANCEL_REPLY,
  [EditorMode.Edit]: CommentTrackingAction.CANCEL_EDIT,
  [EditorMode.Report]: CommentTrackingAction.CANCEL_REPORT,
};

/**
 * After a blur `lastAction` is DismissKeyboard, and the bar stays away until another action
 * follows. In Idle a pending keyboard request hides it too, until that request is cleared.
 */
const mayShowExtraBar = ({ keyboardAction, lastAction, mode, stickerMode }: EditorState) =>
  !stickerMode &&
  lastAction !== EditorAction.DismissKeyboard &&
  (mode === EditorMode.Comment || (mode === EditorMode.Idle && !keyboardAction));

/**
 * Picks the request by mode and changes no state itself. The text goes out untrimmed. An edit
 * without text or comment sends nothing, whereas a report may go with an empty text, in line with
 * `getEditorButton`, which enables the button for it. In Idle nothing is sent.
 */
function send(props: CommentEditorProps, { comment, mode, reportType, text = '' }: EditorState) {
  if (mode === EditorMode.Comment) props.onSendRequest(text);
  else if (mode === EditorMode.Reply) props.onSendRequest(text, comment);
  else if (mode === EditorMode.Edit && comment && text) props.onEditCommentRequest(comment, text);
  else if (mode === EditorMode.Report && comment && reportType) {
    props.onReportCommentRequest(comment, reportType, text);
  }
}

/** Where comments are written, under the list of them. */
export function CommentEditor(props: CommentEditorProps) {
  const { appType, isLoggedIn, mainId, tracker } = props;
  const { style } = useAppDesign(createStyle);
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const input = useRef<CommentInputHandle>(null);
  const editorState = useAppSelector(editorStateSelector(appType, mainId));
  const { keyboardAction, mode, sending = false, showEditSheet, stickerMode, text = '' } = editorState;

  const tell = <Event extends EditorEvent>(event: Event, ...details: EventDetails<Event>) =>
    dispatch(tellEditor({ appType, mainId }, event, ...details));
  /** With all that was typed. */
  const getEditor = () => {
    // The input may hold typing that the store does not know yet. Once it is handed up,
    // `editorState` is still that of the last render, so the state is read afresh from the store.
    input.current?.handUp();
    return editorStateSelector(appType, mainId)(store.getState());
  };

  const followKeyboardAction = useEffectEvent((action: KeyboardAction) => {
    if (action === KeyboardAction.Focus) input.current?.focus();
    else input.current?.blur();
    // Clears the request. The effect below runs when `keyboardAction` changes, so a second Focus
    // would go unnoticed if the first were still in the state.
    tell('keyboardActionDone', action);
  });
  useEffect(() => {
    if (keyboardAction) followKeyboardAction(keyboardAction);
  }, [keyboardAction]);

  // A keyboard that comes up while the stickers are open closes them; without stickers the event
  // changes nothing.
  const followSystemKeyboard = useEffectEvent(() => {
    // The notice may come when the stickers have already sent the keyboard away again.
    if (input.current?.isFocused()) tell('keyboardWillShow');
  });
  useEffect(() => {
    // Subscribed once per mount; through the effect event the listener still works with the latest
    // `appType` and `mainId`.
    const subscription = Keyboard.addListener('keyboardDidShow', () => followSystemKeyboard());
    return () => subscription.remove();
  }, []);

  // A member whose access has to be renewed keeps what he has typed.
  const isMember = useAppSelector(isLoggedInSelector);
  // With `isLoggedIn` false but `isMember` true the text stays, while the pressable over the panel
  // still asks for a login. With both false the editor is emptied, also on mount.
  const isGuest = !isLoggedIn && !isMember;
  useEffect(() => {
    if (isGuest) dispatch(tellEditor({ appType, mainId }, 'commenterGone'));
  }, [appType, dispatch, isGuest, mainId]);

  const askAboutEdit = useEffectEvent((request: ShowEditSheetAction) => {
    // Kept for the tracking after an answer, because `editDiscarded` sets the comment in the state
    // to null.
    const { comment } = editorState;
    const track = (action: CommentTrackingAction) => tracker.trackEvent({ action, comment });
    const discard = () => {
      tell('editDiscarded');
      track(CommentTrackingAction.CANCEL_EDIT);
    };
    const goOn = () => {
      tell('editContinued');
      track(CommentTrackingAction.CONTINUE_EDIT);
    };
    const isReopening = request === ShowEditSheetAction.ClosePanelWithOpen;
    // ClosePanel means closing without reopening, ClosePanelWithOpen means both, and KeepInPanel
    // neither.
    const isClosing = isReopening || request === ShowEditSheetAction.ClosePanel;
    props.showActionSheet(
      getEditOptions(discard, isClosing, isReopening, goOn),
      t('commentKit.editCommentSheetTitle'),
    );
    track(CommentTrackingAction.SHOW_EDIT_CONFIRMATION_BOX);
  });
  // The request alone is not enough: during sending `hasUnsavedEdit` is false and nothing is
  // asked. A render that leaves this flag and the request as they were opens no second sheet. Both
  // answers set the request to None, so that the next one asks again.
  const isAsking =
    Boolean(showEditSheet) && showEditSheet !== ShowEditSheetAction.None && hasUnsavedEdit(editorState);
  useEffect(() => {
    if (isAsking && showEditSheet) askAboutEdit(showEditSheet);
  }, [isAsking, showEditSheet]);

  const cancel = () => {
    // Read before the event, which may set `comment` to null; the tracking below still needs it.
    const before = getEditor();
    tell('cancelled');
    const action = CANCELLED[before.mode ?? EditorMode.Idle];
    // With an unsaved edit the event has merely requested the sheet, and `discard` tracks the
    // cancelling if that is chosen.
    if (action && before.comment && !hasUnsavedEdit(before)) {
      tracker.trackEvent({ action, comment: before.comment });
    }
  };
  const openStickers = () => {
    // Stickers need an empty input, and text typed a moment ago counts as well because `getEditor`
    // hands it up first.
    if (getEditor().text) return;
    const open = () => {
      // The panel may have been closed before the stickers came.
      if (!input.current) return;
      tell('stickersWanted');
      tracker.trackEvent({ action: CommentTrackingAction.SWITCH_TO_STICKER_KEYBOARD });
    };
    dispatch(showWithEmoticons(appType, open));
  };
  const openKeyboard = () => {
    // The focus isn't taken here: the event stores a Focus request, which the effect on
    // `keyboardAction` carries out.
    tell('keyboardWanted');
    tracker.trackEvent({ action: CommentTrackingAction.SWITCH_TO_TEXT_KEYBOARD });
  };

  // Worked out from the text that was handed up, so `isUrgent` has to let through typing that
  // would change either value.
  const { button, isEnabled } = getEditorButton(editorState);
  return (
    <View style={style.bar}>
      <StateBar editorState={editorState} onCancel={cancel} />
      <View style={style.row}>
        <View style={style.frame}>
          <CommentInput
            ref={input}
            value={text}
            disabled={sending}
            isLoggedIn={!isGuest}
            hasComments={props.hasComments}
            isPuaOwner={props.isPuaOwner}
            reportMode={mode === EditorMode.Report}
            isUrgent={(typed) => {
              // It outlives the panel, which may be closed before the typing rests.
              if (editorState.isUnsent) return true;
              // In an empty idle editor the first letter turns "sticker" into "send" and is handed
              // up at once. A second letter leaves "send" enabled as it was, so it waits for the
              // pause. A leading space gives a disabled "send", and the letter after it is urgent
              // again because it enables the button.
              const next = getEditorButton({ ...editorState, text: typed });
              return next.button !== button || next.isEnabled !== isEnabled;
            }}
            onChangeText={(typed) => tell('textHandedUp', typed)}
            onFocus={() => {
              // Taking the focus closes open stickers and settles a pending keyboard request.
              tell('inputFocused');
              tracker.trackEvent({ action: CommentTrackingAction.FOCUS_INPUT });
            }}
            onBlur={() => tell('inputBlurred')}
          />
        </View>
        {sending && <Sending />}
        {!sending && button === 'send' && (
          <ActionButton
            imageSource={Images.send}
            disabledImageSource={Images.sendDisabled}
            darkImageSource={Images.sendPale}
            disabled={!isEnabled}
            testPropsId={t('feedback.send')}
            onPress={() => send(props, getEditor())}
          />
        )}
        {!sending && button === 'keyboard' && (
          <ActionButton
            imageSource={Images.keyboard}
            darkImageSource={Images.keyboardWhite}
            testPropsId={t('commentKit.keyboard')}
            onPress={openKeyboard}
          />
        )}
        {!sending && button === 'sticker' && (
          <ActionButton
            imageSource={Images.sticker}
            darkImageSource={Images.stickerWhite}
            testPropsId="comment-send-touch"
            spokenName={t('commentKit.stickers')}
            onPress={openStickers}
          />
        )}
      </View>
      {mayShowExtraBar(editorState) && props.renderExtraBar?.()}
      {stickerMode && (
        <StickersKeyboard
          stickers={props.stickers}
          tracker={tracker}
          onPressSticker={(sticker, stickerPack) => {
            // `comment` is also set while editing or reporting, so it counts as the answered one
            // in Reply mode alone.
            const { comment, mode: sentAs } = getEditor();
            props.onSendStickerRequest(sticker, stickerPack, sentAs === EditorMode.Reply ? comment : null);
          }}
        />
      )}
      {!isLoggedIn && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('commentKit.loginToPostComment')}
          style={StyleSheet.absoluteFill}
          onPress={() => props.onLoginRequest().catch(() => undefined)}
        />
      )}
      {sending && <View style={style.cover} />}
    </View>
  );
}

/**
 * Stands in for the button during sending, in a square of BUTTON_SIZE, which is also the least
 * height of the frame beside it.
 */
function Sending() {
  const { style, theme } = useAppDesign(createStyle);
  return (
    <View style={style.sending}>
      <ActivityIndicator size="small" color={theme.colors.button.P1} />
    </View>
  );
}

/**
 * The frame's padding is derived from this: (32 - 24) / 2 - 1 = 3, where the 1 makes room for the
 * border. One line of text then gives 24 + 2 * 3 + 2 * 1 = 32, level with the button.
 */
const BUTTON_SIZE = 32;

/**
 * `cover` fills the panel during sending and is drawn last, so touches land on it instead of on
 * the controls below.
 */
const createStyle = ({ cornerRadius, spacing, theme: { colors, colorScheme } }: AppDesign) =>
  StyleSheet.create({
    bar: {
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.stroke.S1,
      backgroundColor: colorScheme === 'dark' ? colors.background.L3 : colors.background.L1,
    },
    row: {
      flexDirection: 'row',
      alignItems: 'flex-end',
      gap: spacing.xs,
      paddingHorizontal: spacing.s,
      paddingVertical: spacing.xs,
    },
    frame: {
      flex: 1,
      minHeight: BUTTON_SIZE,
      justifyContent: 'center',
      paddingHorizontal: spacing.s,
      paddingVertical: (BUTTON_SIZE - TextInputLineHeight) / 2 - 1,
      borderWidth: 1,
      borderRadius: cornerRadius.l,
      borderColor: colorScheme === 'dark' ? colors.typographyAndIcon.S2 : colors.typographyAndIcon.S3,
    },
    sending: { width: BUTTON_SIZE, height: BUTTON_SIZE, justifyContent: 'center' },
    cover: { ...StyleSheet.absoluteFill, cursor: 'auto' },
  });
