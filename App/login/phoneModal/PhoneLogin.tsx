/*
 * Draws the phone login page and joins usePhoneVerification, which holds the number, the code and
 * their state, to the fields, buttons, header and analytics. Edits go from the inputs to the hook,
 * and its flags and texts come back as props, so the component keeps no form state of its own. The
 * usual course is a number, a tap that asks for a code, a countdown before the next request, the
 * code, and then the continue button. When the hook reports success, the route's success action
 * runs and this screen leaves the stack.
 */
import { StackActions } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useLayoutEffect, useRef } from 'react';
import { ActivityIndicator, Text, TextInput, View } from 'react-native';
import { focusField } from '../../../platform/focusField';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { getLoginViewPayload } from '../../analytics/payloads';
import { Tracker } from '../../analytics/Tracker';
import { RESEND_COUNTDOWN_IN_SECONDS } from '../../Config/constants';
import { HeaderLeft } from '../../design/header/HeaderLeft';
import { useThemedScreenOptions } from '../../design/header/useThemedScreenOptions';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { PopupMessage } from '../../design/popUpMessage/PopupMessage';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import type { RouteParams } from '../../shell/navigation/routeParams';
import { useAppDispatch } from '../../shell/store/hooks';
import { runSuccessAction } from '../loginStack/runSuccessAction';
import { Countdown } from '../widgets/Countdown';
import { FormPage } from '../widgets/FormPage';
import { RippleEffectButton } from '../widgets/RippleEffectButton';
import { SubmitButton } from '../widgets/SubmitButton';
import { TAndCContent } from '../widgets/TAndCContent';
import { useTermsPages } from '../widgets/useTermsPages';
import { PhoneNumberInput, type PhoneNumberInputHandle } from './PhoneNumberInput';
import { usePhoneVerification } from './usePhoneVerification';

const trackView = (action: string) =>
  Tracker.trackEvent(EVT_CATEGORY.LOGIN_VIEW, action, getLoginViewPayload({}));
const trackTap = (action: string) => Tracker.trackEvent(EVT_CATEGORY.MOBILE_LOGIN, action);

/** Asks a member for a verified phone number, on one page. */
export function PhoneLogin({
  navigation,
  route,
}: NativeStackScreenProps<Pick<RouteParams, 'PhoneLogin'>, 'PhoneLogin'>) {
  const { style, theme } = useAppDesign(createStyle);
  const { screenOptions } = useThemedScreenOptions(true);
  const dispatch = useAppDispatch();
  const { openPrivacy, openTerms } = useTermsPages();
  // Both refs reach the hook wrapped in functions, so `current` is read when the focus moves and
  // not during the first draw, when it is still null.
  const phoneInput = useRef<PhoneNumberInputHandle>(null);
  const codeInput = useRef<TextInput>(null);
  const phone = usePhoneVerification({
    focusCode: () => focusField(codeInput),
    focusPhoneNumber: () => phoneInput.current?.focusPhoneNumber(),
    onVerified() {
      // The action goes first and may open a screen, so a plain pop could take the wrong one.
      // Dispatching through this screen's navigation adds its route key as the source, and the
      // stack router heeds that source only when the target is the stack's own key.
      runSuccessAction(route.params?.successAction, dispatch);
      // Only this screen goes, not one that the action has opened over it.
      navigation.dispatch({ ...StackActions.pop(), target: navigation.getState().key });
    },
  });

  // The header's colours follow the theme.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the options are made anew on every draw
  useLayoutEffect(() => {
    const close = () => {
      navigation.goBack();
      trackView(EVT_ACTION.LOGIN_VIEW_TAP_CLOSE);
    };
    // A layout effect sets the header before the screen is painted. `headerLeft` comes after the
    // spread, so it wins over a left button in the shared options.
    navigation.setOptions({
      ...screenOptions,
      headerLeft: () => <HeaderLeft iconSource={Images.icoCloseBar} onPress={close} />,
    });
  }, [navigation, theme]);

  // Counts the tap only when a code was really asked for. With an invalid number the hook moves
  // the focus to the number field and returns false.
  const request = () => {
    if (phone.requestCode()) trackTap(EVT_ACTION.TAP_MOBILE_LOGIN_CONTINUE);
  };
  // The tap is counted before the outcome is known, so a wrong code counts too. `verify` does not
  // check the input again; the disabled submit button is what keeps an incomplete number or code
  // from getting here.
  const goOn = () => {
    trackTap(EVT_ACTION.TAP_MOBILE_LOGIN_LOGIN);
    phone.verify();
  };
  // The spinner comes before the countdown, and the plain label is left for when neither applies.
  // The countdown is mounted only while it counts, so the next code that is sent starts a new one.
  // Its `onFinish` is what makes the button usable again.
  const renderRequestText = () => {
    if (phone.isRequesting) return <ActivityIndicator color={theme.colors.static.white} size="small" />;
    if (!phone.isCountingDown) {
      return (
        <Text allowFontScaling={false} style={style.requestText}>
          {t('newLogin.requestVerificationCode')}
        </Text>
      );
    }
    return (
      <Countdown
        count={RESEND_COUNTDOWN_IN_SECONDS}
        customStyle={style.requestText}
        message="newLogin.resendVerificationCode"
        onFinish={phone.endCountdown}
      />
    );
  };

  // `isPending` is fixed at false, so the number stays editable during a request, and such an edit
  // makes the hook ignore the answer. Both message lines stay mounted while empty, so that a
  // screen reader on Android can announce their text when it changes.
  return (
    <>
      <FormPage>
        <PhoneNumberInput
          ref={phoneInput}
          code={phone.countryCode}
          isPending={false}
          isPhoneError={phone.isPhoneError}
          number={phone.number}
          handleClearPhoneNumberPress={() => phone.changeNumber('')}
          handleCountryCodeInputChange={phone.changeCountryCode}
          handleNationalNumberChange={phone.changeNumber}
        />
        <Text accessibilityLiveRegion="polite" allowFontScaling={false} style={style.hint}>
          {phone.phoneHint}
        </Text>
        <View style={style.codeRow}>
          <TextInput
            ref={codeInput}
            accessibilityLabel={t('verificationCode')}
            allowFontScaling={false}
            keyboardType="number-pad"
            maxLength={6}
            placeholder={t('newLogin.verificationCodePlaceholder')}
            placeholderTextColor={theme.colors.typographyAndIcon.S2}
            style={style.code}
            underlineColorAndroid="transparent"
            value={phone.code}
            onChangeText={phone.changeCode}
          />
          <View style={[style.request, !phone.canRequest && style.inactive]}>
            <RippleEffectButton disabled={!phone.canRequest} style={style.requestArea} onPress={request}>
              {renderRequestText()}
            </RippleEffectButton>
          </View>
        </View>
        <View style={style.divider} />
        <Text accessibilityLiveRegion="polite" allowFontScaling={false} style={style.hint}>
          {phone.codeError}
        </Text>
        <View style={style.terms}>
          <TAndCContent
            isAlignCenter
            handleTapPrivacyTerms={() => openPrivacy() && trackView(EVT_ACTION.LOGIN_VIEW_TAP_TERMS)}
            handleTapTNC={() => openTerms() && trackView(EVT_ACTION.LOGIN_VIEW_TAP_TNC)}
          />
        </View>
        <SubmitButton
          disabled={!phone.canContinue || phone.isVerifying}
          style={style.submit}
          text={t('newLogin.continueButton')}
          onPress={goOn}
        />
      </FormPage>
      {phone.isVerifyingShown && (
        <PopupMessage message={t('newLogin.loginVerifying')} onDismissed={phone.hideVerifying} />
      )}
    </>
  );
}

/**
 * `as const` keeps values such as 'row' as literal types, which the style props need because the
 * object does not go through StyleSheet.create. `hint` has a least height so that an empty message
 * still takes up room. `request` is a pill, its radius of 16 being half its height of 32, and it
 * clips what the button inside draws.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) => {
  const text = { ...typography.font.regular, ...typography.sizeAndSpacing.body.B3 };
  return {
    hint: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B4,
      minHeight: 18,
      marginTop: spacing.xxs,
      marginBottom: spacing.xs,
      color: colors.button.D1,
    },
    codeRow: { flexDirection: 'row', alignItems: 'center', paddingBottom: spacing.xxs },
    code: { ...text, flex: 1, height: 33, padding: 0, color: colors.typographyAndIcon.P1 },
    request: {
      width: 112,
      height: 32,
      borderRadius: 16,
      overflow: 'hidden',
      backgroundColor: colors.button.P1,
    },
    requestArea: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    requestText: { ...text, color: colors.static.white },
    inactive: { opacity: 0.6 },
    divider: { height: 1, backgroundColor: colors.typographyAndIcon.P2 },
    terms: { marginVertical: spacing.m },
    submit: { width: 351, maxWidth: '100%', alignSelf: 'center' },
  } as const;
};
