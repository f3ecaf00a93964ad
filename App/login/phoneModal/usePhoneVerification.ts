/*
 * Runs the phone verification form: it keeps the input, sends the two requests and turns their
 * results into flags and messages for the screen. The answers do not come from the mutation calls
 * but through usePhoneOtpResult, which hands the state for the current `authId` to `react`.
 * `isWaiting` guards that path, so a result counts only after this screen has asked for something.
 * Editing the number or country code starts the attempt anew, while editing the code clears just
 * its own error.
 */
import { useEffect, useRef, useState } from 'react';
import { getBuildConfig } from '../../Config/buildConfig';
import { t } from '../../localisation/i18n';
import { getErrorStringKey } from '../../member/accountMergePopup';
import { useVerifyPhoneOtpRequestMutation } from '../../session/authApi';
import { useRequestPhoneOtpMutation } from '../../session/membershipApi';
import { type OtpState, PhoneOtpStatus, resetOtp } from '../../session/sessionState';
import { useAppDispatch } from '../../shell/store/hooks';
import { getPhoneOtpErrorMessage } from '../phone/getPhoneOtpErrorMessage';
import { keepDigits, toAuthId } from '../phone/phoneNumber';
import { usePhoneOtpResult } from '../phone/usePhoneOtpResult';
import { isCodeComplete, isCountryCodeValid, isPhoneValid } from './phoneRules';

const CODE_LENGTH = 6;
const FOCUS_DELAY_MS = 100;
const UNTOUCHED = { isTried: false, isRequesting: false, phoneError: false, errorText: '', codeError: '' };

interface Callbacks {
  onVerified: () => void;
  focusCode: () => void;
  focusPhoneNumber: () => void;
}

/** A number, the code sent to it, and what came of both. */
export function usePhoneVerification({ onVerified, focusCode, focusPhoneNumber }: Callbacks) {
  const dispatch = useAppDispatch();
  const [countryCode, setCountryCode] = useState(() => getBuildConfig('DEFAULT_COUNTRY_CODE') ?? '');
  const [number, setNumber] = useState('');
  const [code, setCode] = useState('');
  const [progress, setProgress] = useState(UNTOUCHED);
  const [isCountingDown, setIsCountingDown] = useState(false);
  const [isVerifyingShown, setIsVerifyingShown] = useState(false);
  const [requestCode] = useRequestPhoneOtpMutation();
  const [verify, { isLoading: isVerifying }] = useVerifyPhoneOtpRequestMutation();
  /** Whether this screen has asked for something since the last edit. */
  const isWaiting = useRef(false);
  const focusTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Without this, a code field that is already gone could be focused after the screen closes.
  useEffect(() => () => clearTimeout(focusTimer.current), []);

  const isNumberValid = isPhoneValid(countryCode, number) && isCountryCodeValid(countryCode);
  const canContinue = isNumberValid && isCodeComplete(code);
  const authId = toAuthId({ countryCode, nationalNumber: number });
  // Merges into the latest state, so several calls in one handler add up: `requestCode` sets
  // `isTried` first and `isRequesting` after it, and both hold.
  const update = (changes: Partial<typeof UNTOUCHED>) => setProgress((last) => ({ ...last, ...changes }));

  const react = ({ errorCode, status }: OtpState['phone']) => {
    // Stands before the guard, so that even an ignored result cancels a pending move of the focus.
    clearTimeout(focusTimer.current);
    if (!isWaiting.current) return;
    switch (status) {
      case PhoneOtpStatus.idle:
        isWaiting.current = false;
        update({ isRequesting: false });
        setIsVerifyingShown(false);
        break;
      // `isWaiting` stays true here, since the result of checking the code comes in by the same
      // path.
      case PhoneOtpStatus.sent:
        update({ isRequesting: false });
        setIsCountingDown(true);
        focusTimer.current = setTimeout(focusCode, FOCUS_DELAY_MS);
        break;
      case PhoneOtpStatus.requestError:
        update({ isRequesting: false, phoneError: true, errorText: getPhoneOtpErrorMessage(errorCode) });
        break;
      case PhoneOtpStatus.validateError:
      case PhoneOtpStatus.mergeError:
        setIsVerifyingShown(false);
        // An error code of 0 closes the popup but shows no message.
        if (errorCode === 0) break;
        update({
          codeError: t(
            status === PhoneOtpStatus.mergeError
              ? getErrorStringKey(errorCode)
              : 'incorrectVerificationCodeMessage',
          ),
        });
        break;
      case PhoneOtpStatus.validateSuccess:
        setIsVerifyingShown(false);
        onVerified();
    }
  };
  usePhoneOtpResult(authId, react);

  // Ends the wait before the reset is dispatched, so a result of the old attempt can't change the
  // emptied form. The countdown is left running, so changing the number does not allow an earlier
  // request.
  const startAnew = () => {
    isWaiting.current = false;
    setProgress(UNTOUCHED);
    setCode('');
    setIsVerifyingShown(false);
    dispatch(resetOtp());
  };

  // A server error comes first. The form's own hint waits for the first request, so nobody is
  // corrected while still typing: after it, an empty number gives the placeholder text and, in
  // production, "1234" gives the error text.
  const getPhoneHint = () => {
    if (progress.phoneError) return progress.errorText;
    if (!progress.isTried || isNumberValid) return '';
    return t(number === '' ? 'newLogin.phonePlaceholder' : 'newLogin.phoneError');
  };

  return {
    canContinue,
    canRequest: !progress.isRequesting && !isCountingDown,
    code,
    codeError: progress.codeError,
    countryCode,
    isCountingDown,
    isPhoneError: progress.phoneError,
    isRequesting: progress.isRequesting,
    isVerifying,
    isVerifyingShown,
    number,
    phoneHint: getPhoneHint(),
    changeCode(text: string) {
      update({ codeError: '' });
      // Cuts after the filtering, so characters that are dropped do not use up the six places.
      setCode(keepDigits(text).slice(0, CODE_LENGTH));
    },
    changeCountryCode(text: string) {
      startAnew();
      setCountryCode(keepDigits(text));
    },
    changeNumber(text: string) {
      startAnew();
      setNumber(keepDigits(text));
    },
    endCountdown: () => setIsCountingDown(false),
    hideVerifying: () => setIsVerifyingShown(false),
    /** Gives whether there is a number to ask for. */
    requestCode() {
      update({ isTried: true, codeError: '', phoneError: false, errorText: '' });
      if (!isNumberValid) {
        focusPhoneNumber();
        return false;
      }
      // Must be set before the request goes out, or `react` would ignore its result.
      isWaiting.current = true;
      update({ isRequesting: true });
      requestCode({ action: 'bind', authId, isCheckUsed: '1' });
      return true;
    },
    verify() {
      // The code may be one that was sent before the number was typed again.
      isWaiting.current = true;
      // Separate from `isVerifying`: the popup can be dismissed while the request still runs, and
      // the submit button stays disabled until it ends.
      setIsVerifyingShown(true);
      verify({ authId, isMerge: false, token: code });
    },
  };
}
