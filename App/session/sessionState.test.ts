import { Record as ImmutableRecord } from 'immutable';
import type { LoginReply } from './profileDecoders';
import {
  bindSocialLoginSuccess,
  getAccountStatusSuccess,
  getProfileSuccess,
  initialState,
  loginSuccess,
  logoutSuccess,
  persistOutboundTransform,
  refreshTokenSuccess,
  requestEmailOtpRequest,
  requestEmailOtpSuccess,
  requestPhoneOtpError,
  type SessionState,
  sessionReducer,
  updateProfileFields,
  verifyPhoneOtpError,
} from './sessionState';

const reply: LoginReply = {
  accountId: 7,
  firstName: '小明',
  dob: '1990-05',
  logins: [
    { method: 'email', authId: 'a@b.hk', verified: true },
    { method: 'phone', authId: '+85291234567', verified: true, nationalNumber: '91234567' },
  ],
  referral: { code: 'R', link: 'https://r' },
  tokens: { member: 'jwt', refreshToken: 'refresh', legacy: 'old', getStreamV8: 'feed' },
};

const after = (...actions: Parameters<typeof sessionReducer>[1][]): SessionState =>
  actions.reduce(sessionReducer, initialState as SessionState);

test('a login fills the profile and the tokens', () => {
  expect(after(loginSuccess(reply))).toMatchObject({
    accessToken: 'old',
    getStreamFeedToken: 'feed',
    loginSuccess: true,
    profile: {
      accountId: 7,
      userId: '7',
      authId: 'a@b.hk',
      name: '小明',
      dob: '199005',
      email: { address: 'a@b.hk', isVerified: true },
      phone: { countryCode: '', nationalNumber: '91234567', isVerified: true },
      userJwt: 'jwt',
      refreshToken: 'refresh',
    },
  });
});

test('the second of two equal refusals is a result of its own', () => {
  const first = after(requestPhoneOtpError({ errorCode: 40013 }));
  const second = sessionReducer(first, requestPhoneOtpError({ errorCode: 40013 }));
  expect(second.otp.phone).not.toBe(first.otp.phone);
});

test('a profile reply clears what it has no value for and keeps what it does not carry', () => {
  const { profile } = after(
    loginSuccess(reply),
    updateProfileFields({ gender: 'M' }),
    getProfileSuccess({ account_id: 7, nickname: '明', email: 'new@b.hk', gender: null }),
  );
  expect(profile).toMatchObject({
    name: '明',
    firstName: '小明',
    email: { address: 'new@b.hk', isVerified: true },
    referral: { code: 'R', link: 'https://r' },
    userJwt: 'jwt',
  });
  expect(profile?.gender).toBeUndefined();
  expect(profile?.phone).toBeUndefined();
});

test('a reply without the account id leaves the one that is known', () => {
  const { accountId: _, ...refreshed } = reply;
  const { profile } = after(
    loginSuccess(reply),
    refreshTokenSuccess(refreshed),
    getProfileSuccess({ nickname: '明' }),
  );
  expect(profile).toMatchObject({ accountId: 7, userId: '7', name: '明' });
  expect(after(loginSuccess(refreshed)).profile).toMatchObject({ accountId: -1, userId: '-1' });
});

test('a referral in a profile reply is taken over', () => {
  const { profile } = after(getProfileSuccess({ account_id: 7, referral: { link: 'https://new' } }));
  expect(profile?.referral).toMatchObject({ link: 'https://new' });
});

test('another member inherits nothing from the one before', () => {
  const first = [loginSuccess(reply), updateProfileFields({ gender: 'M' })];
  const relogin = after(...first, loginSuccess({ ...reply, accountId: 7 }));
  const flag = getAccountStatusSuccess({ accountStatus: { forceLogout: true } });
  const other = after(...first, flag, loginSuccess({ ...reply, accountId: 8 }));
  expect(relogin.profile?.gender).toBe('M');
  expect(other.profile).toMatchObject({ accountId: 8 });
  expect(other.accountStatus.forceLogout).toBe(false);
  expect(other.profile).not.toHaveProperty('gender');
});

test('an empty login list replaces the stored one, and a logout resets all', () => {
  const bound = after(loginSuccess(reply), bindSocialLoginSuccess({ logins: [] }));
  expect(bound.profile?.logins).toEqual([]);
  expect(sessionReducer(bound, logoutSuccess())).toEqual(initialState);
});

test('a resent e-mail code keeps the status until its reply', () => {
  expect(after(requestEmailOtpSuccess(), requestEmailOtpRequest(true)).otp.email.status).toBe('sent');
  expect(after(requestEmailOtpSuccess(), requestEmailOtpRequest(false)).otp.email.status).toBe('requesting');
});

test.each([
  [30016, 'mergeError'],
  [30003, 'validateError'],
  [0, 'validateError'],
])('phone code error %d ends as %s', (errorCode, status) => {
  expect(after(verifyPhoneOtpError({ errorCode })).otp.phone).toMatchObject({ errorCode, status });
});

describe('restore', () => {
  const stored = (phone: Partial<SessionState['otp']['phone']>): SessionState => ({
    ...initialState,
    binding: true,
    otp: { ...initialState.otp, phone: { errorCode: 0, status: 'idle', timestamp: 9, ...phone } },
  });

  test.each([
    [{ status: 'sent' } as const, { status: 'idle', errorCode: 0, timestamp: 9 }],
    [{ status: 'requestError', errorCode: 40013 } as const, { status: 'idle', errorCode: 0, timestamp: 9 }],
    [{ status: 'validating' } as const, { status: 'validating', errorCode: 0, timestamp: 9 }],
  ])('phone state %j comes back as %j', (before, expected) => {
    const restored = persistOutboundTransform(stored(before));
    expect(restored.otp.phone).toEqual(expected);
    expect(restored.binding).toBe(false);
  });

  test('a session of an older version is left to its migration', () => {
    const old = ImmutableRecord({ profile: null })() as unknown as SessionState;
    expect(persistOutboundTransform(old)).toBe(old);
  });
});
