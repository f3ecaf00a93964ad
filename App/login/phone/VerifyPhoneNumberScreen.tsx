/*
 * Lets the reader type the code, sends it for verification with the number from the route, and
 * offers another code once a countdown has run out. Outcomes aren't read from the mutations but
 * from the phone OTP state in the store: a wrong code is derived from it on each render, and a
 * failed merge is heard as an event that opens a pop-up. Leaving the screen resets that state.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useCallback, useEffect, useState } from 'react';
import { Text, TouchableOpacity } from 'react-native';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { RESEND_COUNTDOWN_IN_SECONDS } from '../../Config/constants';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { t } from '../../localisation/i18n';
import { useRequestAuthOtpRequestMutation, useVerifyPhoneOtpRequestMutation } from '../../session/authApi';
import { loggedInPhoneSelector, phoneOtpSelector } from '../../session/sessionSelectors';
import { NonSocialMethod, type OtpState, PhoneOtpStatus, resetOtp } from '../../session/sessionState';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import type { AuthScreens, VerifyPhoneNumberParams } from '../routeParams';
import { Countdown } from '../widgets/Countdown';
import { FormPage } from '../widgets/FormPage';
import { SubmitButton } from '../widgets/SubmitButton';
import { UnderlineTextInput } from '../widgets/UnderlineTextInput';
import { toAuthId } from './phoneNumber';
import { useMergeResult } from './useMergeResult';
import { isForNumber, usePhoneOtpResult } from './usePhoneOtpResult';

/**
 * Applied twice, as the field's maxLength and by the slice in the change handler, which would keep
 * 123456 of a text like 12345678.
 */
const CODE_LENGTH = 6;

/**
 * The order matters: a login wins over the merge flag, and the account's phone counts only when
 * neither is set. A member who has a phone then gets 'change', one without gets 'bind'.
 */
function getPurpose({ isAuthenticateAction, isMergeAction }: VerifyPhoneNumberParams, hasPhone: boolean) {
  if (isAuthenticateAction) return 'authenticate';
  if (isMergeAction) return 'merge';
  return hasPhone ? 'change' : 'bind';
}

/** Takes the code that was sent by SMS, and finishes what the reader gave the number for. */
export function VerifyPhoneNumberScreen({
  navigation,
  route,
}: NativeStackScreenProps<AuthScreens, 'LoginVerifyPhoneNumber'>) {
  const { style } = useAppDesign(createStyle);
  const { countryCode, isAuthenticateAction, isMergeAction, nationalNumber } = route.params;
  const dispatch = useAppDispatch();
  const hasPhone = useAppSelector(loggedInPhoneSelector) !== undefined;
  // Country code 852 with 12345678 gives +85212345678, the id that is sent with each request and
  // against which answers are matched.
  const authId = toAuthId(route.params);
  // A state that carries no authId passes isForNumber too, so a validation error without one is
  // shown here as well.
  const otp = useAppSelector(phoneOtpSelector);
  // Without an error code the service wasn't reached, and the code may well be right.
  const isCodeWrong =
    otp.status === PhoneOtpStatus.validateError && otp.errorCode !== 0 && isForNumber(otp, authId);
  const [verify, { isLoading: isPending }] = useVerifyPhoneOtpRequestMutation();
  const [requestCode] = useRequestAuthOtpRequestMutation();
  const { showFailure } = useMergeResult(navigation, route);
  const [code, setCode] = useState('');
  const [isFocused, setIsFocused] = useState(true);
  // True from the start, since the number page opens this screen only after a code was sent. A
  // resend mounts a new Countdown, which begins at the full count.
  const [isCountingDown, setIsCountingDown] = useState(true);

  // A wrong code is left to isCodeWrong and its text under the field. Being called per answer and
  // not per render, this opens one pop-up for each failed merge.
  const react = ({ errorCode, status }: OtpState['phone']) => {
    if (status === PhoneOtpStatus.mergeError) showFailure(errorCode);
  };
  usePhoneOtpResult(authId, react);
  useEffect(
    () => () => {
      // Runs on unmount only, as dispatch keeps its identity. Without it, an old validateError
      // would still be in the store and mark the empty field as wrong when the reader returns with
      // the same number.
      dispatch(resetOtp());
    },
    [dispatch],
  );

  const submit = () => {
    Tracker.trackEvent(EVT_CATEGORY.MOBILE_LOGIN, EVT_ACTION.TAP_MOBILE_LOGIN_LOGIN);
    // The button asks only for a code that isn't empty, so one with fewer than six characters is
    // sent too and left to the service to refuse.
    verify({ authId, isMerge: isMergeAction, token: code });
  };
  const resend = () => {
    // The route carries flags, not the purpose itself, so it is worked out again for each resend.
    const action = getPurpose(route.params, hasPhone);
    requestCode({ action, authId, method: NonSocialMethod.phone });
    Tracker.trackEvent(EVT_CATEGORY.MOBILE_LOGIN, EVT_ACTION.LOGIN_VIEW_TAP_RETRY_SMS);
    // Starts the wait without knowing the answer, so after a failed request the reader also sits
    // out the countdown before another try.
    setIsCountingDown(true);
  };

  return (
    <FormPage>
      <Text allowFontScaling={false} style={style.tip}>
        {t('verificationCodeSentMessage')}
      </Text>
      <Text allowFontScaling={false} style={style.number}>
        {`(${countryCode}) ${nationalNumber}`}
      </Text>
      <UnderlineTextInput
        accessibilityLabel={t('verificationCode')}
        isError={isCodeWrong}
        isFocused={isFocused}
        isPending={isPending}
        isShowClear
        keyboardType="phone-pad"
        maxLength={CODE_LENGTH}
        placeholder={t('verificationCode')}
        onBlur={() => setIsFocused(false)}
        onChangeText={useCallback((text: string) => setCode(text.slice(0, CODE_LENGTH)), [])}
        onFocus={() => setIsFocused(true)}
      />
      {isCodeWrong && (
        <Text accessibilityLiveRegion="polite" allowFontScaling={false} style={style.error}>
          {t('incorrectVerificationCodeMessage')}
        </Text>
      )}
      {isCountingDown ? (
        <Countdown
          count={RESEND_COUNTDOWN_IN_SECONDS}
          customStyle={style.resend}
          message="resendVerificationCodeCountdownMessage"
          onFinish={() => setIsCountingDown(false)}
        />
      ) : (
        <TouchableOpacity accessibilityRole="button" style={style.resendLink} onPress={resend}>
          <Text allowFontScaling={false} style={[style.resend, style.link]}>
            {t('resendVerificationCode')}
          </Text>
        </TouchableOpacity>
      )}
      <SubmitButton
        disabled={code === ''}
        isLoading={isPending}
        style={style.submit}
        text={t(isAuthenticateAction ? 'loginBtn' : 'finish')}
        onPress={submit}
      />
    </FormPage>
  );
}

/**
 * The countdown and the resend link share the resend style and thus its font and margins; link
 * adds only the colour.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) => {
  const text = { ...typography.font.regular, ...typography.sizeAndSpacing.body.B3 };
  return {
    tip: { ...text, color: colors.typographyAndIcon.S1 },
    number: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H4,
      marginTop: spacing.xxs,
      marginBottom: spacing.l,
      color: colors.typographyAndIcon.P1,
    },
    error: { ...text, marginTop: spacing.xs, color: colors.button.D1 },
    resend: { ...text, marginVertical: spacing.m },
    resendLink: { alignSelf: 'flex-start' },
    link: { color: colors.typographyAndIcon.F1 },
    submit: { width: 183, alignSelf: 'center', marginTop: spacing.m },
  } as const;
};
