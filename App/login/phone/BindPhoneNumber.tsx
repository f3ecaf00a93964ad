/*
 * Takes a phone number and asks for a code to be sent to it, with wording and screen name chosen
 * by whether the reader is logged in. The number lives here as state and goes into
 * usePhoneCodeRequest on each render; that hook gives back the error text, the loading state and
 * the offer to merge accounts, which this screen only displays. The continue button is put into
 * the header through setOptions and has to be renewed when its state changes. Leaving the screen
 * for good resets the code request and the binding status.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { Text } from 'react-native';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { screenNames } from '../../analytics/screenNames';
import { Tracker } from '../../analytics/Tracker';
import { accountMergeTextSelector } from '../../Config/configSelectors';
import { HeaderTextButton } from '../../design/header/HeaderTextButton';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { t } from '../../localisation/i18n';
import { accountIdSelector, isLoggedInSelector } from '../../session/sessionSelectors';
import { resetOtp, setBindingStatus } from '../../session/sessionState';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import type { AuthScreens } from '../routeParams';
import { FormPage } from '../widgets/FormPage';
import { TAndCContent } from '../widgets/TAndCContent';
import { useTermsPages } from '../widgets/useTermsPages';
import { PhoneNumberInput } from './PhoneNumberInput';
import { PopupAccountMergePrompt } from './PopupAccountMergePrompt';
import { canContinueWith, keepDigits, type PhoneNumber } from './phoneNumber';
import { usePhoneCodeRequest } from './usePhoneCodeRequest';

/**
 * Also marks an untouched form: the object itself is compared, not its content.
 */
const EMPTY_NUMBER: PhoneNumber = { countryCode: '852', nationalNumber: '' };

/** Takes the phone number for a login, or the one to bind to the member's account. */
export function BindPhoneNumber({
  navigation,
  route: { params = {} },
}: NativeStackScreenProps<AuthScreens, 'LoginWithPhoneNumber'>) {
  const { style, typography } = useAppDesign(createStyle);
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const accountId = useAppSelector(accountIdSelector);
  const mergeText = useAppSelector(accountMergeTextSelector);
  const { openPrivacy, openTerms } = useTermsPages();
  const [number, setNumber] = useState(EMPTY_NUMBER);
  const request = usePhoneCodeRequest(number, navigation, params);
  const { errorText, isLoading } = request;
  // An untouched form leaves the button enabled. Each edit makes a new object, so after typing a
  // digit and deleting it the content equals EMPTY_NUMBER again, yet canContinueWith now decides.
  const isDisabled = number !== EMPTY_NUMBER && !canContinueWith(number);

  // Lays the changed part over the current number: { nationalNumber: '9123' } keeps the country
  // code 852. Both parts pass through keepDigits, and an error about the former number is taken
  // away.
  const edit = (change: Partial<PhoneNumber>) => {
    const { countryCode, nationalNumber } = { ...number, ...change };
    setNumber({ countryCode: keepDigits(countryCode), nationalNumber: keepDigits(nationalNumber) });
    request.clearError();
  };

  const handleContinue = useEffectEvent(() => {
    Tracker.trackEvent(EVT_CATEGORY.MOBILE_LOGIN, EVT_ACTION.TAP_MOBILE_LOGIN_CONTINUE);
    // Recorded in addition to the general event, under the view that sent the reader here, and
    // with the account.
    if (params.originateFromView) {
      Tracker.trackEvent(params.originateFromView, EVT_ACTION.TAP_MOBILE_LOGIN_CONTINUE, { accountId });
    }
    request.requestCode();
  });
  // Typing renews the header only when isDisabled or isLoading changes. The button still sends the
  // current number, because handleContinue is an effect event and reads the latest state. As a
  // layout effect it runs before the screen is painted.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <HeaderTextButton
          disabled={isDisabled}
          handlePressed={() => handleContinue()}
          isLoading={isLoading}
          nickNameIsEmpty={isDisabled}
          text={t('continue')}
        />
      ),
    });
  }, [isDisabled, isLoading, navigation]);

  // Read once at opening, so a login or logout during the visit records no second screen view.
  const onOpen = useEffectEvent(() =>
    Tracker.trackScreenView(isLoggedIn ? screenNames.BIND_PHONE_NUMBER : screenNames.PHONE_NUMBER_LOGIN),
  );
  // Reads the params as they are at the end, so an unmountCallback that was set or changed during
  // the visit is the one called.
  const onClose = useEffectEvent(() => {
    dispatch(resetOtp());
    // A web page that asked for the phone waits for this.
    dispatch(setBindingStatus(false));
    params.unmountCallback?.();
  });
  // Bound to mounting, not to focus. The code screen pushed on top leaves this one mounted and the
  // code request intact, while going back, or the replace in logInFirst, runs onClose.
  useEffect(() => {
    onOpen();
    return () => onClose();
  }, []);

  return (
    <FormPage>
      <PhoneNumberInput
        code={number.countryCode}
        number={number.nationalNumber}
        isPending={isLoading}
        isPhoneError={errorText !== ''}
        handleCountryCodeInputChange={(countryCode) => edit({ countryCode })}
        handleNationalNumberChange={(nationalNumber) => edit({ nationalNumber })}
        handleClearPhoneNumberPress={() => setNumber({ ...number, nationalNumber: '' })}
      />
      {errorText !== '' && (
        <Text accessibilityLiveRegion="polite" style={style.error}>
          {errorText}
        </Text>
      )}
      <Text maxFontSizeMultiplier={getMultiplier(typography.sizeAndSpacing.body.B3, 2)} style={style.tip}>
        {t(isLoggedIn ? 'bindPhoneNumberTip' : 'loginByPhoneTip')}
      </Text>
      <TAndCContent handleTapTNC={openTerms} handleTapPrivacyTerms={openPrivacy} />
      {mergeText && (
        <PopupAccountMergePrompt
          accountMergeText={mergeText}
          isOpen={request.isMergeOffered}
          isLoading={request.isMergeLoading}
          onPressCancel={request.cancelMerge}
          onPressConfirm={request.confirmMerge}
        />
      )}
    </FormPage>
  );
}

const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) => {
  // Shared by the error and the tip, which differ in margins and colour.
  const text = { ...typography.font.regular, ...typography.sizeAndSpacing.body.B3 };
  return {
    error: { ...text, marginTop: spacing.xs, color: colors.button.D1 },
    tip: { ...text, marginVertical: spacing.m, color: colors.typographyAndIcon.S1 },
  };
};
