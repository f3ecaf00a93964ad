import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, TextInput, type TextStyle } from 'react-native';
import { focusField } from '../../../platform/focusField';
import { growingInput } from '../../../platform/growingInput';
import { testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { t } from '../../localisation/i18n';

/** How long the typing rests before the text is handed up. */
const HAND_UP_DELAY_MS = 500;

export const TextInputLineHeight = 24;
const TextInputMinHeight = 24;
const TextInputMaxLines = 5;

export interface CommentInputHandle {
  focus(): void;
  blur(): void;
  isFocused(): boolean;
  /** Hands up at once what was typed. */
  handUp(): void;
}

interface CommentInputProps {
  ref?: Ref<CommentInputHandle>;
  value: string;
  onChangeText: (text: string) => void;
  /** Whether the rest of the editor has to know of the text before the typing rests. */
  isUrgent: (text: string) => boolean;
  onFocus: () => void;
  onBlur: () => void;
  disabled: boolean;
  isLoggedIn: boolean;
  hasComments: boolean;
  /** The reader alone may write here. */
  isPuaOwner: boolean;
  /** The text is the reason of a report. */
  reportMode: boolean;
}

function getPlaceholder({ hasComments, isLoggedIn, isPuaOwner, reportMode }: CommentInputProps) {
  if (!isLoggedIn) return 'commentKit.loginToPostComment';
  if (reportMode) return 'commentKit.reportReason';
  if (isPuaOwner) return 'commentKit.ownerOnlyComment';
  return hasComments ? 'commentKit.postComment' : 'commentKit.beFirstToComment';
}

/** Keeps the typing to itself, so that nothing around it is redrawn with every letter. */
export function CommentInput(props: CommentInputProps) {
  const { disabled, isUrgent, onBlur, onFocus, value } = props;
  const { style, theme } = useAppDesign(createStyle);
  const inputRef = useRef<TextInput>(null);
  const [text, setText] = useState(value);

  // What the editor decides on takes the place of what was typed.
  const [lastValue, setLastValue] = useState(value);
  if (value !== lastValue) {
    setLastValue(value);
    setText(value);
  }

  const handUp = () => {
    if (text !== value) props.onChangeText(text);
  };
  const handUpLater = useEffectEvent(handUp);
  // biome-ignore lint/correctness/useExhaustiveDependencies: every letter begins the rest anew
  useEffect(() => {
    const timer = setTimeout(handUpLater, HAND_UP_DELAY_MS);
    return () => clearTimeout(timer);
  }, [text]);

  useImperativeHandle(props.ref, () => ({
    focus: () => focusField(inputRef),
    blur: () => inputRef.current?.blur(),
    isFocused: () => inputRef.current?.isFocused() ?? false,
    handUp,
  }));

  return (
    <TextInput
      {...testProps('comment-editor-textInput')}
      ref={inputRef}
      allowFontScaling={false}
      editable={!disabled}
      multiline
      placeholder={t(getPlaceholder(props))}
      placeholderTextColor={theme.colors.typographyAndIcon.S2}
      style={[style.input, growingInput as TextStyle]}
      value={text}
      onBlur={onBlur}
      onChangeText={(typedText) => {
        setText(typedText);
        if (isUrgent(typedText)) props.onChangeText(typedText);
      }}
      onFocus={onFocus}
    />
  );
}

const createStyle = ({ theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    input: {
      ...typography.font.regular,
      minHeight: TextInputMinHeight,
      maxHeight: TextInputLineHeight * TextInputMaxLines,
      padding: 0,
      fontSize: typography.size.m,
      lineHeight: TextInputLineHeight,
      color: colors.typographyAndIcon.P1,
      textAlignVertical: 'center',
    },
  });
