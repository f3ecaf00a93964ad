/*
 * Draws a text button for a header, or a spinner in its place while something loads. Whether it
 * can be pressed and how it looks are separate matters: `disabled` stops presses,
 * `nickNameIsEmpty` picks the text style.
 */
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { accessibilityLabels, spokenText, testProps } from '../accessibility/testProps';
import { ActivityIndicatorWithText } from '../activityIndicator/ActivityIndicatorWithText';
import { type AppDesign, useAppDesign } from '../kit';

interface HeaderTextButtonProps {
  text: string;
  handlePressed: () => void;
  disabled?: boolean;
  isLoading?: boolean;
  /** Greys the text; `disabled` alone keeps the colour. */
  nickNameIsEmpty?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /**
   * Applies whenever `nickNameIsEmpty` is false, so also to a disabled button.
   */
  enableTextStyle?: StyleProp<TextStyle>;
  /**
   * Applies only with `nickNameIsEmpty`, on top of the grey.
   */
  disableTextStyle?: StyleProp<TextStyle>;
  testPropsId?: string;
}

export function HeaderTextButton({
  text,
  handlePressed,
  disabled = false,
  isLoading = false,
  nickNameIsEmpty = false,
  style: containerStyle,
  textStyle,
  enableTextStyle,
  disableTextStyle,
  testPropsId = accessibilityLabels.HEADER.TEXT_BTN,
}: HeaderTextButtonProps) {
  const { style, theme } = useAppDesign(createStyle);
  // The button is gone while loading, so it can't be pressed a second time. `containerStyle` goes
  // to both forms.
  if (isLoading) {
    return (
      <View style={[style.spinner, containerStyle]}>
        <ActivityIndicatorWithText color={theme.colors.button.P1} />
      </View>
    );
  }
  // Later styles win: the base text, then this one, then `textStyle`. A colour in `textStyle`
  // therefore also hides the grey.
  const stateStyle = nickNameIsEmpty ? [style.greyedText, disableTextStyle] : enableTextStyle;
  return (
    <TouchableOpacity
      {...testProps(testPropsId)}
      {...spokenText(text)}
      accessibilityRole="button"
      disabled={disabled}
      hitSlop={8}
      style={[style.container, containerStyle]}
      onPress={handlePressed}
    >
      <Text allowFontScaling={false} style={[style.text, stateStyle, textStyle]}>
        {text}
      </Text>
    </TouchableOpacity>
  );
}

const createStyle = ({ theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    container: { justifyContent: 'center', paddingHorizontal: 15 },
    text: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      paddingBottom: 5,
      color: colors.typographyAndIcon.F1,
    },
    greyedText: { color: colors.typographyAndIcon.S2 },
    spinner: { marginRight: 10 },
  });
