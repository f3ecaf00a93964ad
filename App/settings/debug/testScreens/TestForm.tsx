/*
 * Wraps the platform's text input and the common button in one fixed look for the debug forms.
 * Callers pass the usual props for behaviour, but the styles set here win.
 */
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { type AppDesign, useAppDesign } from '../../../design/kit';
import { CommonButton, type CommonButtonProps } from './CommonButton';

/** The field and the button that the test screens share. */
export function TestInput(props: TextInputProps) {
  // Props are spread after the defaults and before style. A caller can thus replace the
  // placeholder colour or autoCorrect, but a style it passes is overridden.
  const { style, theme } = useAppDesign(createStyle);
  return (
    <TextInput
      autoCapitalize="none"
      autoCorrect={false}
      placeholderTextColor={theme.colors.typographyAndIcon.S2}
      {...props}
      style={style.input}
    />
  );
}

export function TestButton(props: CommonButtonProps) {
  const { style } = useAppDesign(createStyle);
  // Both styles follow the spread, so a caller's own are replaced. CommonButton then lays this
  // height of 50 over its 44.
  return <CommonButton {...props} containerStyle={style.button} titleStyle={style.buttonTitle} />;
}

const createStyle = ({ cornerRadius, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    input: {
      height: 40,
      marginHorizontal: 10,
      marginBottom: 10,
      paddingHorizontal: 10,
      borderRadius: cornerRadius.s,
      backgroundColor: '#E6E7E8',
      color: colors.static.black,
    },
    button: {
      height: 50,
      marginHorizontal: 10,
      borderColor: colors.button.P1,
      backgroundColor: colors.button.P1,
    },
    buttonTitle: { ...typography.sizeAndSpacing.body.B2, color: colors.static.white },
  });
