/*
 * Draws a text input over a line whose colour and thickness show its state, with a clear button
 * while it is focused and filled. Typing and clearing both set the component's own text, and one
 * effect passes that text on to the caller. The caller's props are spread first, so the fixed
 * settings after them, such as no automatic correction, can't be overridden.
 */
import { memo, useEffect, useRef, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, type TextStyle, View } from 'react-native';
import { focusField } from '../../../platform/focusField';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { ClearButton } from '../../design/widgets/FieldButton';

interface UnderlineTextInputProps extends Omit<TextInputProps, 'value' | 'style'> {
  isError?: boolean;
  /**
   * Told by the caller, not read from the input; a later change to true alters the look but
   * doesn't move the focus.
   */
  isFocused?: boolean;
  /**
   * Makes the field read-only and outranks both error and focus in the look of the line.
   */
  isPending?: boolean;
  isShowClear?: boolean;
  onClear?: () => void;
  style?: TextStyle;
}

/**
 * A text field with a coloured line under it. It keeps its own text, starting from `defaultValue`, and reports
 * every change.
 */
export const UnderlineTextInput = memo(function UnderlineTextInput({
  defaultValue,
  isError = false,
  isFocused = false,
  isPending = false,
  isShowClear = false,
  onChangeText,
  onClear,
  style: ownStyle,
  ...props
}: UnderlineTextInputProps) {
  const { style, theme } = useAppDesign(createStyle);
  const { button, typographyAndIcon } = theme.colors;
  const input = useRef<TextInput>(null);
  // `defaultValue` counts at the first render only; a later change of it doesn't reach the field.
  const [text, setText] = useState(defaultValue);

  useEffect(() => {
    // Runs on mount too, so a default text is reported at once, and again whenever `onChangeText`
    // is another function. Callers should keep that function stable, or their renders report the
    // same text anew. An empty text is reported, a missing one isn't.
    if (text !== undefined) onChangeText?.(text);
  }, [text, onChangeText]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only the first look takes the focus
  useEffect(() => {
    if (isFocused) focusField(input);
  }, []);

  // The first match wins: a focused field with an error gets the error colour, but keeps the
  // 2-point line of the focus.
  const lineColor = () => {
    if (isPending) return typographyAndIcon.S2;
    if (isError) return button.D1;
    return isFocused ? button.P1 : typographyAndIcon.P1;
  };

  return (
    <View
      style={[
        style.container,
        { borderBottomColor: lineColor(), borderBottomWidth: isFocused && !isPending ? 2 : 1 },
      ]}
    >
      <TextInput
        {...props}
        ref={input}
        allowFontScaling={false}
        autoCapitalize="none"
        autoCorrect={false}
        editable={!isPending}
        placeholderTextColor={typographyAndIcon.S2}
        style={[style.input, ownStyle, { color: isFocused ? typographyAndIcon.P1 : typographyAndIcon.S1 }]}
        underlineColorAndroid="transparent"
        value={text ?? ''}
        onChangeText={setText}
      />
      {isFocused && !isPending && isShowClear && Boolean(text) && (
        <ClearButton
          onPress={() => {
            // The effect reports the empty text to `onChangeText` after this handler has run, so
            // `onClear` comes first.
            setText('');
            onClear?.();
          }}
        />
      )}
    </View>
  );
});

const createStyle = ({ typography }: AppDesign) =>
  StyleSheet.create({
    container: { flexDirection: 'row', alignItems: 'center' },
    input: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      flex: 1,
      height: 40,
      padding: 0,
    },
  });
