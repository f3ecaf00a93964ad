import { showAlert } from '../../platform/alert';
import { addToast } from '../design/toast/toastrState';
import { t } from '../localisation/i18n';
import {
  errorCodeToErrorMessage,
  REQUEST_OTP_ACCOUNT_IS_BANNED,
  REQUEST_OTP_ACCOUNT_IS_DEACTIVATED,
  REQUEST_OTP_ACCOUNT_IS_INVALID,
} from './memberErrorCodes';

const REFUSED_ACCOUNT_TEXT_KEYS: Partial<Record<number, string>> = {
  [REQUEST_OTP_ACCOUNT_IS_BANNED]: 'otp.errorMessage.accountBanned',
  [REQUEST_OTP_ACCOUNT_IS_DEACTIVATED]: 'otp.errorMessage.accountDeactivated',
  [REQUEST_OTP_ACCOUNT_IS_INVALID]: 'otp.errorMessage.accountInvalid',
};

export const errorToast = (title: string) => addToast({ title, toastrType: 'ERROR' });
/** For a request without an error code: the service wasn't reached, or is in trouble. */
export const unreachedToast = () => errorToast(t('networkIssue'));
export const successToast = (title: string) => addToast({ title, toastrType: 'SUCCESS' });

/** The toast for an account that may not ask for a one-time code; none for other failures. */
export function refusedAccountToast(errorCode: number) {
  const textKey = REFUSED_ACCOUNT_TEXT_KEYS[errorCode];
  return textKey ? errorToast(t(textKey)) : undefined;
}

export function showVerificationAlert(errorCode: number, method: 'email' | 'phone'): void {
  showAlert('', errorCodeToErrorMessage(errorCode, method), [{ text: t('confirm') }]);
}
