/*
 * Lets a reader log in with an email address, taken from the route, and a password typed here.
 * PasswordInput owns the text and reports each change; the copy kept here feeds the login request
 * and dims the button while it is empty. A refusal isn't returned to the press handler but read
 * from the session, and it shows as an error line and a differently coloured field. The reset link
 * gives way to a countdown once a reset mail has been asked for, and a last line leads back to
 * logging in by mail.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { Keyboard, Text, TouchableOpacity } from 'react-native';
import { showAlert } from '../../../platform/alert';
import { RESEND_COUNTDOWN_IN_SECONDS } from '../../Config/constants';
import { accessibilityLabels, spokenText, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { useTakesTaps } from '../../design/widgets/useTakesTaps';
import { t } from '../../localisation/i18n';
import { useLoginMutation, useRequestAuthOtpRequestMutation } from '../../session/authApi';
import { isLoginRefusedSelector } from '../../session/sessionSelectors';
import { NonSocialMethod } from '../../session/sessionState';
import { useAppSelector } from '../../shell/store/hooks';
import type { AuthScreens } from '../routeParams';
import { Countdown } from '../widgets/Countdown';
import { FormPage } from '../widgets/FormPage';
import { SubmitButton } from '../widgets/SubmitButton';
import { PasswordInput } from './PasswordInput';

const labels = accessibilityLabels.EMAIL_PASSWORD;

export function EmailPasswordScreen({
  navigation,
  route,
}: NativeStackScreenProps<AuthScreens, 'LoginWithEmailPassword'>) {
  const { style } = useAppDesign(createStyle);
  const { email, successAction } = route.params;
  const [login] = useLoginMutation();
  const [requestMail] = useRequestAuthOtpRequestMutation();
  const [authSecret, setAuthSecret] = useState('');
  // The session may still hold the refusal of an earlier visit.
  const [hasTried, setHasTried] = useState(false);
  const takesTaps = useTakesTaps();
  // Both halves must hold. A refusal left from an earlier visit gives true && false, so nothing is
  // marked until this visit's first attempt.
  const isRefused = useAppSelector(isLoginRefusedSelector) && hasTried;
  // While true, the countdown stands in place of the reset link, so no second mail can be asked
  // for until onFinish clears it.
  const [isResetSent, setIsResetSent] = useState(false);

  const logIn = () => {
    // The button is only dimmed without a password, not disabled, so this check is what keeps an
    // empty password from being sent.
    if (authSecret === '') {
      if (takesTaps) showAlert('', t('noPassword'), [{ text: t('confirm') }]);
      return;
    }
    setHasTried(true);
    login({ authId: email, authSecret, method: NonSocialMethod.email });
  };
  const resetPassword = () => {
    Keyboard.dismiss();
    // The keyboard is already closed by now, even when there is no address and nothing gets sent.
    if (!email) return;
    requestMail({ action: 'forget_password', authId: email, method: NonSocialMethod.email });
    // Set without waiting for the request, so the countdown begins whatever the answer turns out
    // to be.
    setIsResetSent(true);
  };
  // popTo returns to the email step already in the stack instead of piling up another one;
  // successAction is handed on so that it isn't lost on the way.
  const goToOtpEmailFlow = () =>
    navigation.popTo('LoginWithEmail', { isAuthenticateAction: true, successAction, title: t('emailLogin') });

  return (
    <FormPage label={labels.SCREEN}>
      <PasswordInput isCorrect={!isRefused} onChangePassword={setAuthSecret} />
      {isRefused && (
        <Text accessibilityLiveRegion="polite" allowFontScaling={false} style={style.error}>
          {t('invalidEmailOrPasswordMessage')}
        </Text>
      )}
      {isResetSent ? (
        <Countdown
          count={RESEND_COUNTDOWN_IN_SECONDS}
          customStyle={style.reset}
          message="resendResetPasswordEmail"
          onFinish={() => setIsResetSent(false)}
        />
      ) : (
        <TouchableOpacity
          {...testProps(labels.RESEND_PASSWORD)}
          {...spokenText(t('resetPassword'))}
          accessibilityRole="button"
          style={style.resetLink}
          onPress={resetPassword}
        >
          <Text allowFontScaling={false} style={[style.reset, style.link]}>
            {t('resetPassword')}
          </Text>
        </TouchableOpacity>
      )}
      <SubmitButton
        label={labels.LOGIN}
        style={authSecret === '' && style.withoutPassword}
        text={t('loginBtn')}
        onPress={logIn}
      />
      <Text allowFontScaling={false} style={style.otherWay}>
        {t('tiredOfTypingPassword1')}
        <Text {...testProps(labels.OTP_EMAIL)} style={style.link} onPress={goToOtpEmailFlow}>
          {t('tiredOfTypingPassword2')}
        </Text>
        {t('tiredOfTypingPassword3')}
      </Text>
    </FormPage>
  );
}

const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) => {
  // Spread first in the styles below, so their own margins and colours win over the shared font
  // settings.
  const text = { ...typography.font.regular, ...typography.sizeAndSpacing.body.B3 };
  return {
    error: { ...text, marginTop: spacing.xs, color: colors.button.D1 },
    reset: { ...text, marginVertical: spacing.m },
    resetLink: { alignSelf: 'flex-start' },
    link: { color: colors.typographyAndIcon.F1 },
    withoutPassword: { opacity: 0.4 },
    otherWay: {
      ...text,
      marginTop: spacing.l,
      textAlign: 'center',
      color: colors.typographyAndIcon.S1,
    },
  } as const;
};
