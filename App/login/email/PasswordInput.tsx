/*
 * Draws a password field with a clear button and a switch between hidden and readable text. The
 * field holds its own text; the parent hears of it through onChangePassword and steers only the
 * colour of the bottom border. Typing and clearing both go through the same state, and a single
 * effect passes that state on.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Text, TextInput, View } from 'react-native';
import { accessibilityLabels, spokenText, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { ClearButton, FieldButton } from '../../design/widgets/FieldButton';
import { t } from '../../localisation/i18n';

interface PasswordInputProps {
  /**
   * False changes the border colour and nothing else: the typed text stays for the reader to mend.
   */
  isCorrect: boolean;
  /** The text to start with. */
  password?: string;
  onChangePassword: (text: string) => void;
}

const labels = accessibilityLabels.PASSWORD_INPUT;

export function PasswordInput({ isCorrect, password = '', onChangePassword }: PasswordInputProps) {
  const { style, theme } = useAppDesign(createStyle);
  const { button, typographyAndIcon } = theme.colors;
  // The password prop is read on the first render only; a later change of it doesn't replace what
  // has been typed.
  const [text, setText] = useState(password);
  const [isHidden, setIsHidden] = useState(true);
  // Calls the parent's latest callback without making it a dependency, so a parent that passes a
  // new function on each render doesn't set off the effect below.
  const report = useEffectEvent(onChangePassword);
  // Also runs after the first render, so the parent learns the starting text before anything is
  // typed.
  useEffect(() => report(text), [text]);

  // Names what a press will do, not the present state: hidden text offers 'show'.
  const toggleText = t(isHidden ? 'show' : 'hide');
  return (
    <View style={[style.row, { borderBottomColor: isCorrect ? button.P1 : button.D1 }]}>
      <TextInput
        {...testProps(labels.SECURE_TEXT_ENTRY)}
        allowFontScaling={false}
        autoCapitalize="none"
        autoCorrect={false}
        autoFocus
        placeholder={t('password')}
        placeholderTextColor={typographyAndIcon.S2}
        secureTextEntry={isHidden}
        style={style.field}
        underlineColorAndroid="transparent"
        value={text}
        onChangeText={setText}
      />
      {text !== '' && <ClearButton onPress={() => setText('')} />}
      <View style={style.separator} />
      <FieldButton
        {...testProps(labels.DISPLAY_PASSWORD)}
        {...spokenText(toggleText)}
        onPress={() => setIsHidden(!isHidden)}
      >
        <Text accessibilityLiveRegion="polite" allowFontScaling={false} style={style.toggle}>
          {toggleText}
        </Text>
      </FieldButton>
    </View>
  );
}

const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  ({
    row: { flexDirection: 'row', alignItems: 'center', borderBottomWidth: 2 },
    field: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      flex: 1,
      height: 48,
      padding: 0,
      color: colors.typographyAndIcon.P1,
    },
    separator: { width: 1, height: 20, marginHorizontal: spacing.s, backgroundColor: colors.stroke.S1 },
    toggle: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      color: colors.typographyAndIcon.F1,
    },
  }) as const;
