import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { isImmutable } from 'immutable';
import { getCurrentMSTimeStamp } from '../utilities/dateTime';
import { isMergeError } from './memberErrorCodes';
import {
  decodeLoginProfileData,
  decodeProfileDataExtra,
  isPlainRecord,
  type LoginEntry,
  type LoginReply,
  NO_ACCOUNT_ID,
  type Profile,
  type ProfileReply,
} from './profileDecoders';

export const PhoneOtpStatus = {
  idle: 'idle',
  requesting: 'requesting',
  sent: 'sent',
  requestError: 'requestError',
  validating: 'validating',
  validateSuccess: 'validateSuccess',
  validateError: 'validateError',
  mergeSuccess: 'mergeSuccess',
  mergeError: 'mergeError',
} as const;
export type PhoneOtpStatus = (typeof PhoneOtpStatus)[keyof typeof PhoneOtpStatus];

export const EmailOtpStatus = {
  idle: 'idle',
  requesting: 'requesting',
  sent: 'sent',
  error: 'error',
} as const;
export type EmailOtpStatus = (typeof EmailOtpStatus)[keyof typeof EmailOtpStatus];

export const SocialMethod = { apple: 'apple', facebook: 'facebook', google: 'google' } as const;
export type SocialMethod = (typeof SocialMethod)[keyof typeof SocialMethod];

export const NonSocialMethod = { email: 'email', phone: 'phone' } as const;
export type NonSocialMethod = (typeof NonSocialMethod)[keyof typeof NonSocialMethod];

export type LoginMethod = SocialMethod | NonSocialMethod;

export interface OtpState {
  email: {
    /** The address that the last request was for. */
    authId?: string;
    /** The service's code of a refused request; none when the service couldn't be reached. */
    errorCode?: number;
    status: EmailOtpStatus;
  };
  phone: {
    /** The number that the last step was for. */
    authId?: string;
    /** The service's code of the last failed request or verification, 0 when none. */
    errorCode: number;
    status: PhoneOtpStatus;
    /** Unix seconds of the last request's outcome. */
    timestamp: number;
  };
}

interface OtpStep {
  /** The number or address that the code is for. */
  authId?: string;
}
interface FailedOtpStep extends OtpStep {
  errorCode: number;
}

type EmailOtpRequest = PayloadAction<boolean | undefined, string, OtpStep>;

/** The reader has left the screen, or has asked for another address, before the answer came. */
const isForOtherAddress = (asked: OtpStep, answer?: OtpStep) =>
  answer?.authId !== undefined && answer.authId !== asked.authId;

export interface AccountStatus {
  accountStatusCode?: number;
  errorCode?: number;
  forceLogout: boolean;
  isFetching: boolean;
}

export interface SessionState {
  /** The legacy access token. */
  accessToken?: string;
  accountStatus: AccountStatus;
  /** The names of the outside sign-ins used since the last logout stand in their fields; no token is kept. */
  appleToken?: SocialMethod;
  bindFailed: boolean;
  /** A phone binding asked for by a web page is under way. */
  binding: boolean;
  commentUserJwt?: string;
  error: boolean;
  facebookToken?: SocialMethod;
  fetching: boolean;
  getStreamFeedToken?: string;
  googleToken?: SocialMethod;
  isTokenSyncToKeychain: boolean;
  isUpdating: boolean;
  isVerifyingEmail: boolean;
  lastLoginMedium?: LoginMethod;
  lastUnbindMethod?: LoginMethod;
  /** The service's code of a refused login; 0 or none when the service couldn't be reached. */
  loginErrorCode?: number;
  loginFail: boolean;
  loginSuccess: boolean;
  otp: OtpState;
  /** Absent when logged out. */
  profile?: Profile;
  unbindFail: boolean;
  unbindSuccess: boolean;
  unbinding: boolean;
  verifyEmailError: boolean;
  verifyEmailSuccess: boolean;
}

export const DEFAULT_OTP: OtpState = {
  email: { status: EmailOtpStatus.idle },
  phone: { errorCode: 0, status: PhoneOtpStatus.idle, timestamp: 0 },
};

export const initialState: SessionState = {
  accountStatus: { forceLogout: false, isFetching: false },
  bindFailed: false,
  binding: false,
  error: false,
  fetching: false,
  isTokenSyncToKeychain: false,
  isUpdating: false,
  isVerifyingEmail: false,
  loginFail: false,
  loginSuccess: false,
  otp: DEFAULT_OTP,
  unbindFail: false,
  unbindSuccess: false,
  unbinding: false,
  verifyEmailError: false,
  verifyEmailSuccess: false,
};

/** Records merge field by field; a field that `incoming` carries without a value clears the current one. */
function mergeRecords(current: unknown, incoming: object): Record<string, unknown> {
  const merged: Record<string, unknown> = isPlainRecord(current) ? { ...current } : {};
  for (const [key, value] of Object.entries(incoming)) {
    merged[key] =
      isPlainRecord(value) && isPlainRecord(merged[key]) ? mergeRecords(merged[key], value) : value;
  }
  return merged;
}

/** Replies may lack the account id: the member is still the one whose id is known. */
function mergeProfile(current: Profile | undefined, { accountId, userId, ...fields }: Profile): Profile {
  const hasId = accountId !== undefined && (accountId !== NO_ACCOUNT_ID || current?.accountId === undefined);
  return mergeRecords(current, hasId ? { ...fields, accountId, userId } : fields);
}

function isOtherAccount(left: Profile | undefined, right: Profile): boolean {
  const ids = [left?.accountId ?? 0, right.accountId ?? 0];
  return ids[0] > 0 && ids[1] > 0 && ids[0] !== ids[1];
}

function applyLoginReply(state: SessionState, reply: LoginReply): void {
  const profile = decodeLoginProfileData(reply);
  state.commentUserJwt = reply.tokens?.comment;
  state.accessToken = reply.tokens?.legacy;
  state.getStreamFeedToken = reply.tokens?.getStreamV8;
  // A second member on the same phone must not inherit the first one's fields.
  if (isOtherAccount(state.profile, profile)) {
    state.profile = undefined;
    state.accountStatus = initialState.accountStatus;
  }
  state.profile = mergeProfile(state.profile, profile);
}

function applyProfileFields(state: SessionState, fields: Profile): void {
  state.profile = mergeProfile(state.profile, fields);
  state.isUpdating = false;
  state.error = false;
}

const sessionSlice = createSlice({
  name: 'session',
  initialState,
  reducers: {
    loginRequest(state, { payload }: PayloadAction<{ method: LoginMethod }>) {
      state.fetching = true;
      state.loginSuccess = false;
      state.loginFail = false;
      state.lastLoginMedium = payload.method;
    },
    /** Once more before the reply is stored: the logout of another member has reset the session meanwhile. */
    noteLoginMethod(state, { payload: method }: PayloadAction<LoginMethod>) {
      state.lastLoginMedium = method;
      if (method === SocialMethod.apple) state.appleToken = method;
      if (method === SocialMethod.facebook) state.facebookToken = method;
      if (method === SocialMethod.google) state.googleToken = method;
    },
    loginSuccess(state, { payload }: PayloadAction<LoginReply>) {
      state.fetching = false;
      state.loginSuccess = true;
      applyLoginReply(state, payload);
    },
    loginError(state, { payload }: PayloadAction<{ errorCode: number } | undefined>) {
      state.fetching = false;
      state.loginFail = true;
      state.loginErrorCode = payload?.errorCode;
    },
    // A phone binding goes on through the logout that is part of merging two accounts.
    logoutSuccess: ({ binding }) => ({ ...initialState, binding }),
    clearSession: () => initialState,
    refreshTokenRequest(state) {
      state.fetching = true;
    },
    refreshTokenSuccess(state, { payload }: PayloadAction<LoginReply>) {
      state.fetching = false;
      applyLoginReply(state, payload);
    },
    /** Unless the login is kept, a logout follows, which resets the session. */
    refreshTokenFail(state, { payload }: PayloadAction<{ isLoginKept: boolean } | undefined>) {
      if (payload?.isLoginKept) state.fetching = false;
    },

    requestPhoneOtpRequest({ otp: { phone } }, { payload }: PayloadAction<OtpStep | undefined>) {
      phone.authId = payload?.authId;
      phone.status = PhoneOtpStatus.requesting;
      phone.errorCode = 0;
    },
    requestPhoneOtpSuccess({ otp }, { payload }: PayloadAction<OtpStep | undefined>) {
      const timestamp = getCurrentMSTimeStamp();
      otp.phone = { authId: payload?.authId, status: PhoneOtpStatus.sent, errorCode: 0, timestamp };
    },
    // Each result is a new object: screens show also the second of two equal refusals.
    requestPhoneOtpError({ otp }, { payload: { authId, errorCode } }: PayloadAction<FailedOtpStep>) {
      const timestamp = getCurrentMSTimeStamp();
      otp.phone = { authId, status: PhoneOtpStatus.requestError, errorCode, timestamp };
    },
    requestEmailOtpRequest: {
      prepare: (isResend?: boolean, authId?: string) => ({ payload: isResend, meta: { authId } }),
      reducer({ otp: { email } }, { meta, payload: isResend }: EmailOtpRequest) {
        email.authId = meta.authId;
        if (!isResend) {
          email.status = EmailOtpStatus.requesting;
        }
      },
    },
    requestEmailOtpSuccess({ otp: { email } }, { payload }: PayloadAction<OtpStep | undefined>) {
      if (isForOtherAddress(email, payload)) return;
      email.status = EmailOtpStatus.sent;
    },
    requestEmailOtpError({ otp }, { payload }: PayloadAction<FailedOtpStep | undefined>) {
      if (isForOtherAddress(otp.email, payload)) return;
      otp.email = { ...payload, status: EmailOtpStatus.error };
    },
    resetOtp(state) {
      state.otp = DEFAULT_OTP;
    },

    verifyEmailRequest(state) {
      state.isVerifyingEmail = true;
      state.verifyEmailError = false;
      state.verifyEmailSuccess = false;
    },
    verifyEmailSuccess(state, { payload }: PayloadAction<{ profileData: LoginReply }>) {
      state.isVerifyingEmail = false;
      state.verifyEmailSuccess = true;
      state.verifyEmailError = false;
      state.lastLoginMedium = NonSocialMethod.email;
      applyLoginReply(state, payload.profileData);
    },
    verifyEmailError(state) {
      state.isVerifyingEmail = false;
      state.verifyEmailSuccess = false;
      state.verifyEmailError = true;
    },
    verifyPhoneOtpRequest({ otp: { phone } }, { payload }: PayloadAction<OtpStep | undefined>) {
      phone.authId = payload?.authId;
      phone.status = PhoneOtpStatus.validating;
      phone.errorCode = 0;
    },
    verifyPhoneOtpSuccess(
      state,
      { payload }: PayloadAction<OtpStep & { isMerge?: boolean; profileData: LoginReply }>,
    ) {
      const { phone } = state.otp;
      phone.authId = payload.authId;
      phone.status = payload.isMerge ? PhoneOtpStatus.mergeSuccess : PhoneOtpStatus.validateSuccess;
      phone.errorCode = 0;
      state.lastLoginMedium = NonSocialMethod.phone;
      applyLoginReply(state, payload.profileData);
    },
    verifyPhoneOtpError({ otp }, { payload: { authId, errorCode } }: PayloadAction<FailedOtpStep>) {
      const status = isMergeError(errorCode) ? PhoneOtpStatus.mergeError : PhoneOtpStatus.validateError;
      otp.phone = { ...otp.phone, authId, status, errorCode };
    },

    bindSocialLoginRequest(state) {
      state.fetching = true;
      state.error = false;
      state.bindFailed = false;
    },
    bindSocialLoginSuccess(state, { payload }: PayloadAction<{ logins?: LoginEntry[] }>) {
      state.fetching = false;
      state.loginSuccess = true;
      applyProfileFields(state, { logins: payload.logins });
    },
    bindSocialLoginError(state) {
      state.error = true;
      state.fetching = false;
      state.bindFailed = true;
    },
    unbindSocialLoginRequest(state) {
      state.error = false;
      state.unbinding = true;
      state.unbindFail = false;
      state.unbindSuccess = false;
    },
    unbindSocialLoginSuccess(
      state,
      { payload }: PayloadAction<{ logins?: LoginEntry[]; method: LoginMethod }>,
    ) {
      state.unbinding = false;
      state.unbindSuccess = true;
      state.unbindFail = false;
      state.lastUnbindMethod = payload.method;
      applyProfileFields(state, { logins: payload.logins });
    },
    unbindSocialLoginError(state) {
      state.fetching = false;
      state.error = true;
      state.unbindSuccess = false;
      state.unbindFail = true;
    },
    setBindingStatus(state, { payload }: PayloadAction<boolean>) {
      state.binding = payload;
    },

    setFacebookToken(state, { payload }: PayloadAction<SocialMethod | undefined>) {
      state.facebookToken = payload;
    },
    setGoogleToken(state, { payload }: PayloadAction<SocialMethod | undefined>) {
      state.googleToken = payload;
    },
    setAppleToken(state, { payload }: PayloadAction<SocialMethod | undefined>) {
      state.appleToken = payload;
    },
    setIsTokenSyncToKeychain(state) {
      state.isTokenSyncToKeychain = true;
    },

    getProfileSuccess(state, { payload }: PayloadAction<ProfileReply>) {
      applyProfileFields(state, decodeProfileDataExtra(payload));
    },
    updateProfile(state, { payload }: PayloadAction<LoginReply>) {
      applyLoginReply(state, payload);
    },
    updateProfileFields(state, { payload }: PayloadAction<Profile>) {
      applyProfileFields(state, payload);
    },
    updateProfileRequest(state) {
      state.isUpdating = true;
      state.error = false;
      state.loginFail = false;
    },
    updateProfileSuccess(state, { payload }: PayloadAction<ProfileReply>) {
      applyProfileFields(state, decodeProfileDataExtra(payload));
    },
    updateProfileError(state) {
      state.isUpdating = false;
      state.error = true;
    },
    updateAccessToken(state, { payload }: PayloadAction<{ accessToken?: string }>) {
      state.accessToken = payload.accessToken;
    },
    updateGetStreamFeedToken(state, { payload }: PayloadAction<{ getStreamFeedToken?: string }>) {
      state.getStreamFeedToken = payload.getStreamFeedToken;
    },

    getAccountStatus({ accountStatus }) {
      accountStatus.isFetching = true;
    },
    getAccountStatusSuccess(
      state,
      { payload }: PayloadAction<{ accountStatus: Pick<AccountStatus, 'accountStatusCode' | 'forceLogout'> }>,
    ) {
      const { accountStatusCode, forceLogout } = payload.accountStatus;
      state.accountStatus = { accountStatusCode, errorCode: 0, forceLogout, isFetching: false };
    },
    getAccountStatusError(state, { payload }: PayloadAction<{ errorCode: number }>) {
      state.accountStatus = { errorCode: payload.errorCode, forceLogout: false, isFetching: false };
    },
  },
});

export const sessionReducer = sessionSlice.reducer;

export const {
  loginRequest,
  noteLoginMethod,
  loginSuccess,
  loginError,
  logoutSuccess,
  clearSession,
  refreshTokenRequest,
  refreshTokenSuccess,
  refreshTokenFail,
  requestPhoneOtpRequest,
  requestPhoneOtpSuccess,
  requestPhoneOtpError,
  requestEmailOtpRequest,
  requestEmailOtpSuccess,
  requestEmailOtpError,
  resetOtp,
  verifyEmailRequest,
  verifyEmailSuccess,
  verifyEmailError,
  verifyPhoneOtpRequest,
  verifyPhoneOtpSuccess,
  verifyPhoneOtpError,
  bindSocialLoginRequest,
  bindSocialLoginSuccess,
  bindSocialLoginError,
  unbindSocialLoginRequest,
  unbindSocialLoginSuccess,
  unbindSocialLoginError,
  setBindingStatus,
  setFacebookToken,
  setGoogleToken,
  setAppleToken,
  setIsTokenSyncToKeychain,
  getProfileSuccess,
  updateProfile,
  updateProfileFields,
  updateProfileRequest,
  updateProfileSuccess,
  updateProfileError,
  updateAccessToken,
  updateGetStreamFeedToken,
  getAccountStatus,
  getAccountStatusSuccess,
  getAccountStatusError,
} = sessionSlice.actions;

/** Run on the stored session when it is restored: a code request or binding that the process didn't survive ends. */
export function persistOutboundTransform(stored: SessionState): SessionState {
  // A session of an older version is an immutable record, which the store's migration turns into this form.
  if (!stored || isImmutable(stored)) {
    return stored;
  }
  const otp = isPlainRecord(stored.otp?.phone) ? stored.otp : DEFAULT_OTP;
  const isStale = otp.phone.errorCode > 0 || otp.phone.status === PhoneOtpStatus.sent;
  return {
    ...stored,
    // Older versions saved the tokens themselves.
    appleToken: stored.appleToken && SocialMethod.apple,
    facebookToken: stored.facebookToken && SocialMethod.facebook,
    googleToken: stored.googleToken && SocialMethod.google,
    binding: false,
    otp: isStale ? { ...otp, phone: { ...otp.phone, errorCode: 0, status: PhoneOtpStatus.idle } } : otp,
  };
}
