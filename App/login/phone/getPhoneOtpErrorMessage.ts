/*
 * Turns the error code of a phone code request into a text for the reader, by way of a table of
 * translation keys.
 */
import { t } from '../../localisation/i18n';
import {
  BIND_PHONE_USED,
  REQUEST_OTP_ACCOUNT_IS_BANNED,
  REQUEST_OTP_ACCOUNT_IS_DEACTIVATED,
  REQUEST_OTP_ACCOUNT_IS_INVALID,
} from '../../session/memberErrorCodes';

/**
 * A code that isn't listed gets the text for an incorrect number, so a new kind of refusal needs a
 * row here to be told apart.
 */
const TEXT_KEYS: Partial<Record<number, string>> = {
  [BIND_PHONE_USED]: 'newLogin.accountAlreadyExists',
  [REQUEST_OTP_ACCOUNT_IS_BANNED]: 'otp.errorMessage.accountBanned',
  [REQUEST_OTP_ACCOUNT_IS_DEACTIVATED]: 'otp.errorMessage.accountDeactivated',
  [REQUEST_OTP_ACCOUNT_IS_INVALID]: 'otp.errorMessage.accountInvalid',
};

/** Why no code was sent; empty when the service gave no reason. */
export const getPhoneOtpErrorMessage = (errorCode: number): string =>
  errorCode === 0 ? '' : t(TEXT_KEYS[errorCode] ?? 'incorrectPhoneNumberMessage');
