/*
 * Holds the typed address and the outcome of asking for a mail. Local state covers what can be
 * judged here, such as a malformed or already bound address, while progress and the service's
 * errors come from the session store. A screen calls changeText while the reader types,
 * checkAddress to judge the address without sending, and submit to send.
 */
import { useCallback, useState } from 'react';
import { t } from '../../localisation/i18n';
import { useRequestAuthOtpRequestMutation } from '../../session/authApi';
import { useRequestEmailOtpMutation } from '../../session/membershipApi';
import { successToast } from '../../session/sessionFeedback';
import {
  emailOtpErrorSelector,
  emailOtpStatusSelector,
  isLoggedInSelector,
  loggedInEmailAddressSelector,
} from '../../session/sessionSelectors';
import { EmailOtpStatus, NonSocialMethod } from '../../session/sessionState';
import { useAppSelector, useAppStore } from '../../shell/store/hooks';
import { validateEmail } from '../widgets/validateEmail';

/**
 * 'duplicate' means the address is the one already bound to the account; 'invalid' means
 * validateEmail turned it down.
 */
type Problem = 'duplicate' | 'invalid';

/** Has the link mailed that logs the reader in, or binds the address to the member's account. */
export function useEmailRequest(isAuthenticateAction: boolean) {
  const store = useAppStore();
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const boundAddress = useAppSelector(loggedInEmailAddressSelector);
  const status = useAppSelector(emailOtpStatusSelector);
  const errorCode = useAppSelector(emailOtpErrorSelector);
  const [authId, setAuthId] = useState('');
  const [problem, setProblem] = useState<Problem>();
  const [isSubmitted, setIsSubmitted] = useState(false);
  const [requestLoginMail] = useRequestAuthOtpRequestMutation();
  const [requestMemberMail] = useRequestEmailOtpMutation();

  const request = async (isResend: boolean) => {
    if (isAuthenticateAction) {
      await requestLoginMail({ action: 'authenticate', authId, isResend, method: NonSocialMethod.email });
    } else if (isLoggedIn) {
      // A member with a bound address asks to change it, one without asks to bind a first one.
      await requestMemberMail({ action: boundAddress ? 'change' : 'bind', authId, isResend });
    }
    // Read straight from the store: status and errorCode above belong to the render that started
    // the request and would be out of date after the await.
    const state = store.getState();
    const outcome = emailOtpStatusSelector(state);
    // An error with code 0 counts as no answer, which is also why isWrong leaves code 0 out.
    const isUnanswered = outcome === EmailOtpStatus.error && emailOtpErrorSelector(state) === 0;
    if (isUnanswered || outcome === EmailOtpStatus.idle) {
      // The service wasn't reached, or another login has begun since: the same address may be sent again.
      setIsSubmitted(false);
    } else if (isResend && outcome === EmailOtpStatus.sent) {
      store.dispatch(successToast(t('verificationEmailAlreadyResent')));
    }
  };

  return {
    authId,
    errorMessage: t(problem === 'duplicate' ? 'duplicateEmailMessage' : 'incorrectEmailMessage'),
    isLoading: status === EmailOtpStatus.requesting,
    isSent: status === EmailOtpStatus.sent,
    isWrong: problem !== undefined || (status === EmailOtpStatus.error && errorCode !== 0),
    changeText: useCallback((text: string) => {
      // A new text clears the submitted mark and the problem, so the edited address may be sent
      // and is no longer shown as wrong.
      setAuthId(text);
      setIsSubmitted(false);
      setProblem(undefined);
    }, []),
    /** Whether the address can be one; the reader is told otherwise. */
    checkAddress() {
      const isValid = validateEmail(authId);
      if (!isValid) {
        setIsSubmitted(false);
        setProblem('invalid');
      }
      return isValid;
    },
    submit(isResend: boolean) {
      // Compared before the format is checked, so a member's own address is reported as a
      // duplicate and no request goes out.
      if (authId === boundAddress) {
        setProblem('duplicate');
      } else if (!validateEmail(authId)) {
        setProblem('invalid');
      } else if (!isSubmitted || isResend) {
        // Marks the address as sent before the request starts, so a later submit of the same text
        // does nothing unless it is a resend.
        setIsSubmitted(true);
        request(isResend);
      }
    },
  };
}
