/*
 * Runs the session reducer through a series of started requests and checks that the restore
 * transform brings the flags and OTP statuses listed at the end back to rest.
 */
import {
  EmailOtpStatus,
  getAccountStatus,
  initialState,
  PhoneOtpStatus,
  refreshTokenRequest,
  requestEmailOtpRequest,
  requestEmailOtpSuccess,
  sessionReducer,
  unbindSocialLoginRequest,
  updateProfileRequest,
  verifyEmailRequest,
  verifyPhoneOtpRequest,
} from '../../session/sessionState';
import { persistConfig } from './persistConfig';

test.each([requestEmailOtpRequest(false), requestEmailOtpSuccess()])(
  'a restored session has no request under way, nor %j',
  (emailStep) => {
    // The email step differs by run, so that idle is expected both after a code was asked for and
    // after that request succeeded.
    const steps = [
      refreshTokenRequest(),
      updateProfileRequest(),
      verifyEmailRequest(),
      verifyPhoneOtpRequest(),
      unbindSocialLoginRequest(),
      getAccountStatus(),
      emailStep,
    ];
    const busy = steps.reduce(sessionReducer, initialState);
    expect(persistConfig.transforms.session?.restore?.(busy as never)).toMatchObject({
      accountStatus: { isFetching: false },
      fetching: false,
      isUpdating: false,
      isVerifyingEmail: false,
      otp: { email: { status: EmailOtpStatus.idle }, phone: { status: PhoneOtpStatus.idle } },
      unbinding: false,
    });
  },
);
