/*
 * Runs the steps between a typed number and the code screen, and gives the number page its error
 * text, loading flags and merge offer. A request first remembers its number and then fires; the
 * answer comes back through the phone OTP state, where a listener turns it into a message, a merge
 * offer or the opening of the code screen. Confirming the offer sends a second request for the
 * same number, and cancelling it resets the state.
 */
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { EVT_ACTION } from '../../analytics/events';
import { t } from '../../localisation/i18n';
import { BIND_PHONE_USED } from '../../session/memberErrorCodes';
import { useRequestPhoneOtpMutation } from '../../session/membershipApi';
import { isLoggedInSelector, loggedInPhoneSelector } from '../../session/sessionSelectors';
import { type OtpState, PhoneOtpStatus, resetOtp } from '../../session/sessionState';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { logInFirst } from '../loginStack/logInFirst';
import type { AuthScreens, PhoneNumberParams } from '../routeParams';
import { getPhoneOtpErrorMessage } from './getPhoneOtpErrorMessage';
import { isValidNumber, type PhoneNumber, toAuthId } from './phoneNumber';
import { useLoginCodeRequest } from './useLoginCodeRequest';
import { usePhoneOtpResult } from './usePhoneOtpResult';
import { useTrackAccountMerge } from './useTrackAccountMerge';

type Navigation = Pick<NativeStackNavigationProp<AuthScreens>, 'isFocused' | 'navigate' | 'replace'>;

/** From a number to its code: for a login, for binding or changing a member's phone, or for merging accounts. */
export function usePhoneCodeRequest(number: PhoneNumber, navigation: Navigation, params: PhoneNumberParams) {
  const { isAuthenticateAction = false, successAction } = params;
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const hasPhone = useAppSelector(loggedInPhoneSelector) !== undefined;
  const trackMerge = useTrackAccountMerge();
  const [errorText, setErrorText] = useState('');
  const [isLoading, setIsLoading] = useState(false);
  const [isMergeOffered, setIsMergeOffered] = useState(false);
  const [isMergeLoading, setIsMergeLoading] = useState(false);
  const [requestMemberCode] = useRequestPhoneOtpMutation();
  const requestLoginCode = useLoginCodeRequest(navigation, setIsLoading);
  /** The number whose code is on its way, so that no other answer opens the code screen. */
  const requested = useRef<PhoneNumber & { isMergeAction: boolean }>(undefined);

  const openCodeScreen = () => {
    // A resend on the code screen passes through the same state and is heard here too. With
    // nothing remembered, or another page in front, it doesn't open a second code screen.
    if (requested.current && navigation.isFocused()) {
      navigation.navigate('LoginVerifyPhoneNumber', {
        ...requested.current,
        isAuthenticateAction,
        successAction,
        title: t(isAuthenticateAction ? 'phoneLogin' : 'bindPhoneNumber'),
      });
    }
    // Dropped even when the page wasn't in front, so a later 'sent' can't open the screen for an
    // old request.
    requested.current = undefined;
  };

  const react = ({ errorCode, status }: OtpState['phone']) => {
    // Not an answer yet: the loading flags were turned on with the request and have to stay on.
    if (status === PhoneOtpStatus.requesting) return;
    setIsMergeLoading(false);
    // Reached after a reset, by cancelMerge or by the code screen as it unmounts. The error text
    // and isLoading are left as they are.
    if (status === PhoneOtpStatus.idle) {
      setIsMergeOffered(false);
      return;
    }
    setIsLoading(false);
    if (status !== PhoneOtpStatus.requestError) {
      setErrorText('');
      setIsMergeOffered(false);
    } else if (errorCode === BIND_PHONE_USED) {
      setIsMergeOffered(true);
    } else {
      // The reason would stand behind the dialog.
      setIsMergeOffered(false);
      setErrorText(getPhoneOtpErrorMessage(errorCode));
    }
    if (status === PhoneOtpStatus.sent) openCodeScreen();
  };
  usePhoneOtpResult(toAuthId(number), react);

  // Tied to the flag and not to the answers, this counts an offer once: a repeated refusal while
  // the dialog is open leaves the flag true and tracks nothing.
  const onMergeOffered = useEffectEvent(() => trackMerge(EVT_ACTION.ACCOUNT_MERGE_TRIGGER));
  useEffect(() => {
    if (isMergeOffered) onMergeOffered();
  }, [isMergeOffered]);

  return {
    errorText,
    isLoading,
    isMergeLoading,
    isMergeOffered,
    clearError: () => setErrorText(''),
    requestCode() {
      // Comes before the login check, so a guest with a number that is too short sees the error
      // and isn't sent to log in first.
      if (!isValidNumber(number)) {
        setErrorText(t('incorrectPhoneNumberMessage'));
        return;
      }
      // Binding or changing a phone needs an account. The route and its params go along to
      // logInFirst, and no request is made now.
      if (!isAuthenticateAction && !isLoggedIn) {
        logInFirst(navigation, { name: 'LoginWithPhoneNumber', params });
        return;
      }
      setIsLoading(true);
      // Has to be set before the request, as openCodeScreen does nothing without it. The copy
      // keeps the number that was asked for.
      requested.current = { ...number, isMergeAction: false };
      const authId = toAuthId(number);
      // Only a login takes the way past the captcha. A member's request goes out directly, as
      // 'change' when the account has a phone and as 'bind' when it doesn't.
      if (isAuthenticateAction) requestLoginCode(authId);
      else requestMemberCode({ action: hasPhone ? 'change' : 'bind', authId, isCheckUsed: '1' });
    },
    confirmMerge() {
      trackMerge(EVT_ACTION.ACCOUNT_MERGE_CLICK, { item_text: t('accountMerge.confirmMerge') });
      setIsMergeLoading(true);
      requested.current = { ...number, isMergeAction: true };
      // By now the number is known to be in use, so isCheckUsed is '0' here, where the first
      // request sent '1'.
      requestMemberCode({ action: 'merge', authId: toAuthId(number), isCheckUsed: '0' });
    },
    cancelMerge() {
      trackMerge(EVT_ACTION.ACCOUNT_MERGE_CLICK, { item_text: t('accountMerge.cancelMerge') });
      // Doesn't clear the offer itself: the listener does, once it hears the idle status.
      dispatch(resetOtp());
    },
  };
}
