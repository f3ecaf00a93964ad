/*
 * Draws the address field with its error and hint, and on request the two buttons for logging in
 * by password or by mail. The address, the error and the loading state come from the parent, and
 * each action goes back through a callback. The only state kept here is whether the field has the
 * focus. The buttons are disabled by an empty address alone; whether the address is well formed is
 * for the parent to decide.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { accessibilityLabels, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { t } from '../../localisation/i18n';
import { SubmitButton } from '../widgets/SubmitButton';
import { UnderlineTextInput } from '../widgets/UnderlineTextInput';

interface EmailFormProps {
  /**
   * Reaches the field as its defaultValue, so the parent supplies the starting text, and decides
   * here whether the buttons are disabled.
   */
  email: string;
  emailError: boolean;
  /**
   * Shown only while emailError is true, so a text left over from an earlier error stays
   * invisible.
   */
  emailErrorMessage: string;
  isLoading: boolean;
  /**
   * When false, the form has no way to submit by itself. BindEmailScreen sets it when its route
   * has a title, and offers a button in the header as well.
   */
  shouldShowActionButton: boolean;
  /** Must stay the same function: a new one hears the present text again. */
  onChangeText: (text: string) => void;
  onPressEmailPasswordLogin: () => void;
  onPressRequestEmailOtp: () => void;
}

const labels = accessibilityLabels.BIND_EMAIL;

export function EmailForm(props: EmailFormProps) {
  const { email, emailError, isLoading } = props;
  const { style, typography } = useAppDesign(createStyle);
  // Starts as true, so the field is drawn as focused before any focus event has arrived.
  const [isFocused, setIsFocused] = useState(true);
  // While a request runs, the mail button shows the loading state and the password button is only
  // dimmed. The error is a polite live region, so a screen reader announces it without
  // interrupting.
  return (
    <View>
      <UnderlineTextInput
        {...testProps(labels.INPUT)}
        defaultValue={email}
        isError={emailError}
        isFocused={isFocused}
        isPending={isLoading}
        isShowClear
        keyboardType="email-address"
        placeholder={t('emailAddress')}
        onBlur={() => setIsFocused(false)}
        onChangeText={props.onChangeText}
        onFocus={() => setIsFocused(true)}
      />
      {emailError && (
        <Text accessibilityLiveRegion="polite" allowFontScaling={false} style={style.error}>
          {props.emailErrorMessage}
        </Text>
      )}
      <Text maxFontSizeMultiplier={getMultiplier(typography.sizeAndSpacing.body.B3, 4)} style={style.tip}>
        {t('bindEmailTipAndroid')}
      </Text>
      {props.shouldShowActionButton && (
        <View style={style.buttons}>
          <SubmitButton
            disabled={email === ''}
            isDimmed={isLoading}
            isPlain
            label={labels.USE_PASSWORD_LOGIN}
            style={style.button}
            textStyle={style.buttonText}
            text={t('usePasswordLogin')}
            onPress={props.onPressEmailPasswordLogin}
          />
          <SubmitButton
            disabled={email === ''}
            isLoading={isLoading}
            label={labels.USE_OTP_EMAIL}
            style={style.longButton}
            textStyle={style.buttonText}
            text={t('useOtpEmail')}
            onPress={props.onPressRequestEmailOtp}
          />
        </View>
      )}
    </View>
  );
}

/**
 * as const keeps values such as 'row' as literal types; widened to string they would not fit the
 * style types.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) => {
  // Shared by the error and the hint, and spread first so that each adds its own margin and
  // colour. The flex values further down divide the row 1 to 1.5: with 300 left after the gap, the
  // buttons get 120 and 180.
  const text = { ...typography.font.regular, ...typography.sizeAndSpacing.body.B3 };
  return {
    error: { ...text, marginTop: spacing.xs, color: colors.button.D1 },
    tip: { ...text, marginVertical: spacing.m, color: colors.typographyAndIcon.S1 },
    buttons: { flexDirection: 'row', gap: spacing.s, marginTop: spacing.xs },
    button: { flex: 1 },
    // Its text is nearly twice as long, and would touch the edges on a narrow phone.
    longButton: { flex: 1.5 },
    buttonText: typography.sizeAndSpacing.body.B3,
  } as const;
};
