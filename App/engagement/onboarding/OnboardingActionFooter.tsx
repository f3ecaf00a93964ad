/*
 * Draws the main button with a plain text button under it and passes presses on to its caller. It
 * keeps no state; titles, callbacks and extra style all come in as props.
 */
import { type StyleProp, StyleSheet, Text, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { accessibilityLabels, spokenText, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { RoundedButton } from '../../design/widgets/RoundedButton';

interface OnboardingActionFooterProps {
  primaryButtonTitle: string;
  cancelButtonTitle: string;
  onPrimaryButtonClick: () => void;
  onCancelButtonClick: () => void;
  /**
   * Applied after the footer's own style, so it wins where both set the same property.
   */
  style?: StyleProp<ViewStyle>;
}

/**
 * The caller's flex share and the minimum height here work together: in a column of 490 points a
 * share of 1.6 out of 9.8 would be 80, so the footer takes its 88 and the other parts divide the
 * rest.
 */
export function OnboardingActionFooter(props: OnboardingActionFooterProps) {
  const { style } = useAppDesign(createStyle);
  return (
    <View style={[style.footer, props.style]}>
      <RoundedButton
        style={style.primary}
        title={props.primaryButtonTitle}
        onPress={props.onPrimaryButtonClick}
      />
      <TouchableOpacity
        {...testProps(accessibilityLabels.ONBOARD.CANCEL)}
        {...spokenText(props.cancelButtonTitle)}
        accessibilityRole="button"
        hitSlop={12}
        style={style.cancel}
        onPress={props.onCancelButtonClick}
      >
        <Text allowFontScaling={false} style={style.cancelText}>
          {props.cancelButtonTitle}
        </Text>
      </TouchableOpacity>
    </View>
  );
}

const createStyle = ({ theme: { colors } }: AppDesign) =>
  StyleSheet.create({
    // The buttons' own height: a low window takes from the pages instead.
    footer: { minHeight: 88 },
    primary: { height: 40, alignSelf: 'center', marginBottom: 24 },
    cancel: { alignSelf: 'center' },
    cancelText: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: colors.typographyAndIcon.S1 },
  });
