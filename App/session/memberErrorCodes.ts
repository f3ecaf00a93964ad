/*
 * Reduces a failed request to one number and turns that number into a localised text. getErrorCode
 * reads the failure, isMergeError sorts the code, and errorCodeToErrorMessage looks up its text
 * key and translates it. The number 0 runs through all of this as the mark for "no refusal": it
 * has no entry in either table and so ends in the general retry text.
 */
import { t } from '../localisation/i18n';

export const CLOCK_OUT_OF_SYNC = 3004;
export const BIND_PHONE_USED = 40013;
export const ALREADY_HAS_PHONE = 30015;
export const LOGIN_NOT_FOUND = 30016;
export const LOGIN_SAVE_FAILED = 30017;
export const VERIFY_OTP_MERGE_TARGET_ACCOUNT_BANNED = 30018;
export const ACCOUNT_IS_BANNED = 11003;
export const ACCOUNT_IS_DEACTIVATED = 11004;
export const AUTHENTICATE_FAILED = 20003;
export const ACCOUNT_NOT_FOUND = 11001;
export const REQUEST_OTP_ACCOUNT_IS_BANNED = 40016;
export const REQUEST_OTP_ACCOUNT_IS_DEACTIVATED = 40017;
export const REQUEST_OTP_ACCOUNT_IS_INVALID = 40018;
export const CANNOT_UNBIND_LAST_LOGIN_METHOD = 65005;

/**
 * BIND_PHONE_USED isn't in this list, so isMergeError(40013) is false; neither is 0, so an
 * unreached service doesn't count as a merge error.
 */
const MERGE_ERROR_CODES: readonly number[] = [
  ALREADY_HAS_PHONE,
  LOGIN_NOT_FOUND,
  LOGIN_SAVE_FAILED,
  VERIFY_OTP_MERGE_TARGET_ACCOUNT_BANNED,
  ACCOUNT_IS_BANNED,
  ACCOUNT_IS_DEACTIVATED,
];

interface Failure {
  /**
   * Typed as unknown because the body comes from outside: getErrorCode checks that it is an array
   * before it indexes it.
   */
  data?: { errors?: unknown } | null;
  status?: unknown;
}

/**
 * The code that the app acts on: the first of the reply body's `errors`. 0 when there is none: then nothing was
 * refused, but the service wasn't reached or is in trouble.
 */
export function getErrorCode(failure: unknown): number {
  // A null or undefined failure becomes an empty record, so callers may pass the error of a
  // successful request and get 0.
  const { data, status } = (failure ?? {}) as Failure;
  // Errors [40013, 1] give 40013; an empty or absent list gives 0. With status 503, errors [503]
  // give 0 as well, whereas status 400 with [400] stays 400.
  const code = (Array.isArray(data?.errors) && data.errors[0]) || 0;
  // A server in trouble may repeat its HTTP status there.
  return code === status && code >= 500 ? 0 : code;
}

export function isMergeError(code: number): boolean {
  return MERGE_ERROR_CODES.includes(code);
}

/**
 * A Map compares keys without converting them: the string '30003' finds nothing here, where a
 * plain object would have matched it.
 */
const TEXT_KEYS = new Map<number, string>([
  [1000, 'authorize.error.invalidAuthorizeRequest'],
  [3000, 'authorize.error.invalidAuthorizeRequest'],
  [CLOCK_OUT_OF_SYNC, 'authorize.error.clockOutOfSync'],
  [8011, 'editProfile.gender.error.codeMemGenderInvalid'],
  [8013, 'editProfile.dob.error.codeMemDateOfBirthInvalid'],
  [8014, 'editProfile.district.error.codeMemDistrictInvalid'],
  [8019, 'editProfile.nickName.error.codeMemNickNameInvalid'],
  [8022, 'editProfile.edm.error.codeMemPromotionInvalid'],
  [8023, 'editProfile.maritalStatus.error.codeMemMaritalStatusInvalid'],
  [8024, 'editProfile.educationLevel.error.codeMemEducationLevelInvalid'],
  [8025, 'editProfile.childUnder18.error.codeMemChildUnder18Invalid'],
  [8026, 'editProfile.residence.error.codeMemResidenceInvalid'],
  [8027, 'editProfile.driverLicense.error.codeMemDriverLicenseInvalid'],
  [8028, 'editProfile.incomeLevel.error.codeMemIncomeLevelInvalid'],
  [10002, 'editProfile.error.codeInvalidParam'],
  [11001, 'editProfile.error.codeAccountNotFound'],
  [11003, 'editProfile.error.codeAccountIsBanned'],
  [30003, 'emailVerificationCodeNotFoundOrUsed'],
  [30004, 'incorrectPhoneNumberMessage'],
  [30012, 'phoneNumberIsBound'],
  [52001, 'emailInUse'],
  [62002, 'editProfile.error.codeUpdateAccountSaveFailed'],
  [62003, 'editProfile.dob.error.codeUpdateAccountInvalidDate'],
  [62004, 'blockedNickname.containsBadWords'],
  [62006, 'editProfile.gender.error.codeUpdateAccountInvalidGender'],
  [62007, 'blockedNickname.excessMaxLength'],
  [62009, 'editProfile.district.error.codeUpdateAccountInvalidDistrict'],
  [62010, 'editProfile.residence.error.codeUpdateAccountInvalidResidence'],
  [62012, 'editProfile.maritalStatus.error.codeUpdateAccountInvalidMaritalStatus'],
  [62013, 'editProfile.educationLevel.error.codeUpdateAccountInvalidEducationLevel'],
  [62014, 'editProfile.incomeLevel.error.codeUpdateAccountInvalidIncomeLevel'],
  [63004, 'socialLoginAlreadyBinded'],
]);

/**
 * Only the codes whose text differs for a phone number; the others fall through to TEXT_KEYS.
 */
const PHONE_TEXT_KEYS = new Map<number, string>([
  [30003, 'phoneNumberVerificationCodeNotFoundOrUsed'],
  [52001, 'phoneNumberInUse'],
]);

export function errorCodeToErrorMessage(code: number, method?: string): string {
  // Code 30003 with 'phone' takes the phone text; with another method, or none, it takes the email
  // text.
  const phoneKey = method === 'phone' ? PHONE_TEXT_KEYS.get(code) : undefined;
  return t(phoneKey ?? TEXT_KEYS.get(code) ?? 'errorHappenRetry');
}
