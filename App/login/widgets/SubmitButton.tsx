/*
 * Draws a form's main button as a rounded frame around a pressable that holds either the text or a
 * spinner. The frame carries the look and the pressable the behaviour. Both follow from the same
 * few flags, which are worked out once at the top.
 */
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { spokenText, testProps } from '../../design/accessibility/testProps';
import { ActivityIndicatorWithText } from '../../design/activityIndicator/ActivityIndicatorWithText';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { RippleEffectButton } from './RippleEffectButton';

interface SubmitButtonProps {
  text: string;
  onPress: () => void;
  /** Dimmed, and doesn't answer a press. */
  disabled?: boolean;
  /** Dimmed, but answers a press. */
  isDimmed?: boolean;
  /**
   * Shows a spinner in place of the text, and blocks presses so that the form can't be sent again
   * from here meanwhile.
   */
  isLoading?: boolean;
  /** An outline only, beside a more likely button. */
  isPlain?: boolean;
  /**
   * Takes the place of the text in `testProps`; the text itself then goes to `spokenText`.
   */
  label?: string;
  /**
   * Applied to the frame after everything else, so it can override the height, the colours and
   * even the dimming.
   */
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** The main button of a login form. */
export function SubmitButton(props: SubmitButtonProps) {
  const { disabled = false, isDimmed = false, isLoading = false, isPlain = false, label, text } = props;
  const { style, theme } = useAppDesign(createStyle);
  // `isDimmed` has no part in this: such a button looks the same as a disabled one but still calls
  // `onPress`.
  const isInactive = disabled || isLoading;
  return (
    <View
      style={[
        style.frame,
        isPlain && style.plainFrame,
        (isInactive || isDimmed) && style.dimmed,
        props.style,
      ]}
    >
      <RippleEffectButton
        {...testProps(label ?? text)}
        {...spokenText(label && text)}
        accessibilityState={{ busy: isLoading, disabled: isInactive }}
        disabled={isInactive}
        style={style.button}
        onPress={props.onPress}
      >
        {isLoading ? (
          <ActivityIndicatorWithText color={theme.colors.static.white} />
        ) : (
          <Text allowFontScaling={false} style={[style.text, isPlain && style.plainText, props.textStyle]}>
            {text}
          </Text>
        )}
      </RippleEffectButton>
    </View>
  );
}

/**
 * The radius is half the height, 44 / 2 = 22, which makes the ends round; a caller that changes
 * the height through `style` has to change the radius too. `flex: 1` lets the pressable fill the
 * frame, so that a press near the edge counts as well.
 */
const createStyle = ({ theme: { colors }, typography }: AppDesign) =>
  ({
    // The ripple ends at the rounded edge of the view around it.
    frame: { height: 44, borderRadius: 22, overflow: 'hidden', backgroundColor: colors.button.P1 },
    plainFrame: { borderWidth: 1, borderColor: colors.button.P1, backgroundColor: 'transparent' },
    dimmed: { opacity: 0.6 },
    button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    text: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B2,
      color: colors.static.white,
    },
    plainText: { color: colors.button.P1 },
  }) as const;
