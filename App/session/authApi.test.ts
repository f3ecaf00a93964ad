/*
 * Runs the auth endpoints against faked services and checks what reaches the session store, the
 * toasts and the spinner. Most cases start with a handshake at `authorize`, whose token the
 * following call carries. `fakeServices` maps calls to answers and records what was sent. Retries
 * and time-outs run on fake timers, and gates hold back a reply until the test releases it, which
 * shows what a late answer does.
 */
import { createHmac } from 'node:crypto';
import { showAlert } from '../../platform/alert';
import { getBuildConfig } from '../Config/buildConfig';
import { getBundleId } from '../Config/deviceIdentity';
import { t } from '../localisation/i18n';
import { networkReturned } from '../network/networkState';
import { authApi } from './authApi';
import { membershipApi } from './membershipApi';
import { isLoggedInSelector, isLoginRefusedSelector, profileSelector } from './sessionSelectors';
import { loginSuccess, resetOtp } from './sessionState';
import { createGate, createSessionStore, fakeServices, flushReplies, loginReply } from './sessionTestSupport';

jest.mock('../../platform/alert');

/**
 * The answer to the first call in most tests. Its token is expected again in the call that
 * follows, as a bearer header or as the field `authJwt`.
 */
const HANDSHAKE = { body: { accessToken: 'handshake' } };
const {
  login,
  logout,
  requestAuthOtpRequest,
  requestAuthOtpRequestV3,
  requestRefreshToken,
  verifyEmailOtpRequest,
  verifyPhoneOtpRequest,
} = authApi.endpoints;

/**
 * Reads the toast on show. Further ones would wait in `toastr.messages`, so tests that expect a
 * single message also check that this list is empty.
 */
const toastTitle = (store: ReturnType<typeof createSessionStore>) =>
  store.getState().toastr.currentMessage.message.title;

describe('login', () => {
  it('signs the handshake, sends its token once and starts the follow-up', async () => {
    const { sent, count } = fakeServices({
      'POST /auth/v2/authorize': HANDSHAKE,
      'POST /auth/v2/authenticate': { body: loginReply(7) },
      'GET /membership/member/profile_extra': { body: { account_id: 7, nickname: '阿明' } },
      'GET /membership/member/bookmark': { body: { items: [] } },
    });
    const store = createSessionStore();
    await store.dispatch(login.initiate({ authId: 'google-token', method: 'google' }));
    // Gives the follow-up requests time to be answered before the name and the bookmark call are
    // checked.
    await flushReplies();

    const [handshake, authenticate] = sent;
    // The time is part of the signed text and the clock runs freely here, so the test takes it
    // from the request itself.
    const timestamp = handshake.headers.get('x-zelo-timestamp');
    // The signature is a hexadecimal HMAC-SHA256 over device id, bundle id, app version and
    // timestamp, joined by hyphens. A change in their order or in the separator gives another
    // digest.
    expect(handshake.headers.get('x-zelo-signature')).toBe(
      createHmac('sha256', getBuildConfig('AUTH_API_SECRET_KEY') ?? '')
        .update(`test-device-${getBundleId()}-40203-${timestamp}`)
        .digest('hex'),
    );
    expect(authenticate.headers.get('authorization')).toBe('Bearer handshake');
    // Compares the whole set of fields, so an additional one with a value fails the test as well.
    expect(authenticate.fields).toEqual({
      appv: '40203',
      authId: 'google-token',
      deviceId: 'test-device',
      method: 'google',
      platform: 'android',
      productId: '1',
    });
    expect(isLoggedInSelector(store.getState())).toBe(true);
    expect(profileSelector(store.getState())?.name).toBe('阿明');
    expect(count('GET /membership/member/bookmark')).toBe(1);
    expect(store.actions).toEqual(expect.arrayContaining(['GENERATE_TOKENS_REQUEST', 'GET_ASP_SEGMENT_IDS']));
    expect(store.getState().ui.overlayActivityIndicator.isShown).toBe(false);
  });

  // Each row names the failure, the call that it strikes, the answer and the key of the text that
  // the reader should see.
  it.each([
    [
      'a clock out of sync',
      'authorize',
      { status: 400, body: { errors: [3004] } },
      'authorize.error.clockOutOfSync',
    ],
    ['a refusal that is a web page', 'authorize', { status: 400, text: '<html>' }, 'errorHappenRetry'],
    ['a handshake that fails', 'authorize', { status: 503, text: '' }, 'networkIssue'],
    ['a service in trouble', 'authenticate', { status: 500, body: { errors: [500] } }, 'networkIssue'],
    ['a wrong password', 'authenticate', { status: 401, body: { errors: [20003] } }, 'loginFail'],
  ])('reports %s and hides the spinner', async (_name, path, failure, textKey) => {
    // Must come before the login starts, or the waits between its tries would run on the real
    // clock.
    jest.useFakeTimers();
    // The computed key comes last. For `authorize` it replaces the good handshake, and for
    // `authenticate` it adds the failing second step.
    const { count } = fakeServices({
      'POST /auth/v2/authorize': HANDSHAKE,
      [`POST /auth/v2/${path}`]: failure,
    });
    const store = createSessionStore();
    const running = store.dispatch(login.initiate({ authId: 'a@b.hk', authSecret: 'x', method: 'email' }));
    await jest.advanceTimersByTimeAsync(10_000);
    await running;
    jest.useRealTimers();

    expect(toastTitle(store)).toBe(t(textKey));
    expect(store.getState().toastr.messages).toEqual([]);
    expect(store.getState().session).toMatchObject({ fetching: false, loginFail: true });
    expect(store.getState().ui.overlayActivityIndicator.isShown).toBe(false);
    // Of these failures just the wrong password counts as a refusal and is asked once. The others
    // are asked six times: a first try and five more.
    const isRefused = textKey === 'loginFail';
    expect(isLoginRefusedSelector(store.getState())).toBe(isRefused);
    // An answer that can't change isn't asked for again.
    expect(count(`POST /auth/v2/${path}`)).toBe(isRefused ? 1 : 6);
  });
});

// Each row lays wrong fields over a good reply and says whether the login still holds. A missing
// account id or optional fields of the wrong kind are tolerated, but an empty member token isn't.
it.each([
  ['without the account', { accountId: null }, true],
  ['without a token', { tokens: { member: '' } }, false],
  [
    'with fields of the wrong kind',
    { dob: 19900101, logins: 'email', referral: [], isNewMember: 'no' },
    true,
  ],
])('a login reply %s leaves no login pending', async (_case, wrong, isLoggedIn) => {
  fakeServices({
    'POST /auth/v2/authorize': HANDSHAKE,
    'POST /auth/v2/authenticate': { body: { ...loginReply(7), ...wrong } },
  });
  const store = createSessionStore();
  await store.dispatch(login.initiate({ authId: 'google-token', method: 'google' }));
  // `fetching` has to be false in both outcomes, since a login left pending would never end for
  // the reader.
  expect(store.getState().session).toMatchObject({ fetching: false, loginFail: !isLoggedIn });
  expect(isLoggedInSelector(store.getState())).toBe(isLoggedIn);
});

describe('one-time codes', () => {
  it('asks for a new password by e-mail', async () => {
    // No answer is listed for `forgetPassword`, so this test relies on what `fakeServices` replies
    // by default.
    const { count } = fakeServices({ 'POST /auth/v2/authorize': HANDSHAKE });
    const store = createSessionStore();
    await store.dispatch(
      requestAuthOtpRequest.initiate({ action: 'forget_password', authId: 'a@b.hk', method: 'email' }),
    );
    expect(count('POST /auth/v2/forgetPassword')).toBe(1);
    expect(toastTitle(store)).toBe(t('resetPasswordEmailSentMessage'));
    // Asking for a new password sends no code to type in, so the state of the e-mail code must not
    // move.
    expect(store.getState().session.otp.email.status).toBe('idle');
  });

  it.each([
    [{ status: 400, body: { errors: [3004] } }, 'authorize.error.clockOutOfSync'],
    [{ status: 404, text: '' }, 'networkIssue'],
  ])('tells once why no code was sent after the handshake %j', async (handshake, textKey) => {
    // Fake timers carry the request through any waits between tries, while the empty message list
    // below shows that they don't each raise a toast.
    jest.useFakeTimers();
    fakeServices({ 'POST /auth/v2/authorize': handshake });
    const store = createSessionStore();
    const asking = store.dispatch(requestAuthOtpRequestV3.initiate({ authId: '+85291234567' }));
    await jest.advanceTimersByTimeAsync(10_000);
    await asking;
    jest.useRealTimers();
    expect(toastTitle(store)).toBe(t(textKey));
    expect(store.getState().toastr.messages).toEqual([]);
  });

  // Both ways of asking for a mailed code, for logging in and for binding an address, write to the
  // same `otp.email` state. One row lets the late reply succeed and the other lets it fail.
  it.each([
    [
      'sent',
      'POST /auth/v2/auth/requestOtp',
      (authId: string) => requestAuthOtpRequest.initiate({ action: 'authenticate', authId, method: 'email' }),
      {},
    ],
    [
      'refused',
      'POST /membership/member/requestOtp/bind',
      (authId: string) => membershipApi.endpoints.requestEmailOtp.initiate({ action: 'bind', authId }),
      { status: 400, body: { errors: [30001] } },
    ],
  ])('a mail that was %s for an address the reader has left is none for the next', async (...row) => {
    const [, path, ask, lateReply] = row;
    // One gate for each address lets the test choose the order in which the replies arrive.
    const gates = { 'left@b.hk': createGate(), 'next@b.hk': createGate() };
    fakeServices({
      'POST /auth/v2/authorize': HANDSHAKE,
      // The address that was left gets the late reply of the row, and the next one gets a plain
      // success.
      [path]: async ({ fields: { authId } }) => {
        await gates[authId as keyof typeof gates].opened;
        return authId === 'left@b.hk' ? lateReply : {};
      },
    });
    const store = createSessionStore();
    const status = () => store.getState().session.otp.email.status;
    const left = store.dispatch(ask('left@b.hk') as ReturnType<typeof requestAuthOtpRequest.initiate>);
    // Stands for the reader leaving the first address while its request is still under way.
    store.dispatch(resetOtp());
    const next = store.dispatch(ask('next@b.hk') as ReturnType<typeof requestAuthOtpRequest.initiate>);
    gates['left@b.hk'].open();
    await left;
    // The first reply has arrived by now. If it counted, the status would tell of a mail to the
    // wrong address while the second request is still open.
    expect(status()).toBe('requesting');
    gates['next@b.hk'].open();
    await next;
    expect(status()).toBe('sent');
  });

  it('logs in with a mailed token', async () => {
    const { sent } = fakeServices({
      'POST /auth/v2/authorize': HANDSHAKE,
      'POST /auth/v2/verifyOtp': { body: loginReply(7) },
    });
    const store = createSessionStore();
    await store.dispatch(verifyEmailOtpRequest.initiate({ token: 'mailed' }));
    // The first request sent is the handshake, so index 1 is the verification, which carries the
    // handshake token as a field.
    expect(sent[1].fields).toMatchObject({ authJwt: 'handshake', method: 'email', token: 'mailed' });
    expect(store.getState().session.verifyEmailSuccess).toBe(true);
  });

  // The columns are the error code, the status that follows and the number of alerts. Code 0
  // stands for a refusal with an empty list of errors, which ends in `validateError` without an
  // alert.
  it.each([
    [30003, 'validateError', 1],
    [30016, 'mergeError', 0],
    [0, 'validateError', 0],
  ])('answers a phone code refused with %i by %s', async (code, status, alerts) => {
    fakeServices({
      'POST /auth/v2/authorize': HANDSHAKE,
      'POST /auth/v2/verifyOtp': { status: 400, body: { errors: code ? [code] : [] } },
    });
    const store = createSessionStore();
    await store.dispatch(verifyPhoneOtpRequest.initiate({ authId: '+85291234567', token: '000000' }));
    expect(store.getState().session.otp.phone.status).toBe(status);
    // The row that expects no alert follows one that expects one, so the calls of the mock have to
    // be cleared between tests.
    expect(showAlert).toHaveBeenCalledTimes(alerts);
  });

  it.each([
    [
      'a merge',
      verifyPhoneOtpRequest.initiate({ authId: '+85291234567', isMerge: true, token: '1' }),
      'verifyPhoneOtpSuccess',
    ],
    [
      "another account's mailed link",
      verifyEmailOtpRequest.initiate({ token: 'mailed' }),
      'verifyEmailSuccess',
    ],
  ])('ends the old login before it stores the new one after %s', async (_name, verify, success) => {
    // The verification answers with member 8 while member 7 is still logged in.
    const { sent } = fakeServices({
      'POST /auth/v2/authorize': HANDSHAKE,
      'POST /auth/v2/verifyOtp': { body: loginReply(8) },
    });
    const store = createSessionStore();
    store.dispatch(loginSuccess(loginReply(7)));
    await store.dispatch(verify as ReturnType<typeof verifyEmailOtpRequest.initiate>);
    // The old session is deleted after the code has been accepted, so a wrong code doesn't cost
    // the reader the present login. Calls after the third aren't compared.
    expect(sent.slice(0, 3).map(({ call }) => call)).toEqual([
      'POST /auth/v2/authorize',
      'POST /auth/v2/verifyOtp',
      'DELETE /auth/api/v3/session',
    ]);
    // In the opposite order the logout would wipe the profile that had just been stored.
    expect(store.actions.indexOf('session/logoutSuccess')).toBeLessThan(
      store.actions.indexOf(`session/${success}`),
    );
    expect(profileSelector(store.getState())?.accountId).toBe(8);
  });
});

/**
 * Successful answers that hold no login: an empty object, an array and an empty text.
 */
const UNUSABLE_REPLIES = [{ body: {} }, { body: [] }, { text: '' }];

it.each(UNUSABLE_REPLIES)('takes the successful reply %j for no login', async (reply) => {
  fakeServices({
    'POST /auth/v2/authorize': HANDSHAKE,
    'POST /auth/v2/authenticate': reply,
    'POST /auth/v2/verifyOtp': reply,
    'POST /auth/v2/refreshToken': reply,
  });
  const store = createSessionStore();
  await store.dispatch(login.initiate({ method: 'email' }));
  expect(toastTitle(store)).toBe(t('networkIssue'));
  await store.dispatch(verifyEmailOtpRequest.initiate({ token: 'mailed' }));
  await store.dispatch(verifyPhoneOtpRequest.initiate({ authId: '+85291234567', token: '123456' }));
  const { session } = store.getState();
  // A mailed token and a phone code fail in different places, the first in `verifyEmailError` and
  // the second in the status of the phone code.
  expect(session).toMatchObject({ fetching: false, loginFail: true, verifyEmailError: true });
  expect(session.otp.phone.status).toBe('validateError');
  expect(session.profile).toBeUndefined();
});

// None of these answers says that the login itself is void, so the tokens must survive each of
// them. The second column is the action that should bring about another try: the return of the
// network or, in the last row, the focus of the app.
it.each([
  ['without tokens', networkReturned, { 'POST /auth/v2/refreshToken': { body: {} } }],
  ["by a proxy's page", networkReturned, { 'POST /auth/v2/refreshToken': { text: '<html>' } }],
  [
    'by nobody',
    networkReturned,
    { 'POST /auth/v2/refreshToken': () => Promise.reject(new TypeError('offline')) },
  ],
  ['by a service with too much to do', networkReturned, { 'POST /auth/v2/refreshToken': { status: 429 } }],
  ['by a service out of order', networkReturned, { 'POST /auth/v2/authorize': { status: 503 } }],
  ["by a proxy's page at the handshake", networkReturned, { 'POST /auth/v2/authorize': { text: '<html>' } }],
  [
    'that the clock is wrong',
    authApi.internalActions.onFocus,
    { 'POST /auth/v2/authorize': { status: 400, body: { errors: [3004] } } },
  ],
])('keeps the login when a refresh is answered %s, and tries again', async (_name, wakeUp, answers) => {
  jest.useFakeTimers();
  // The answers of the row are spread last, so that a row about `authorize` replaces the good
  // handshake.
  fakeServices({ 'POST /auth/v2/authorize': HANDSHAKE, ...answers });
  const store = createSessionStore();
  store.dispatch(loginSuccess(loginReply(7)));
  const refreshing = store.dispatch(requestRefreshToken.initiate());
  await jest.advanceTimersByTimeAsync(10_000);
  await refreshing;
  expect(profileSelector(store.getState())?.refreshToken).toBe('refresh-7');
  expect(store.getState().session.fetching).toBe(false);
  // The next try fails as well. Nobody is told twice.
  await jest.advanceTimersByTimeAsync(60_000);
  // The tokens of the first login are still there after a further minute of failed tries.
  expect(profileSelector(store.getState())?.refreshToken).toBe('refresh-7');
  expect(store.getState().toastr.messages).toEqual([]);

  // From here on the services answer well. The word "renewed" marks tokens that came from this
  // reply and not from the first login.
  fakeServices({
    'POST /auth/v2/authorize': HANDSHAKE,
    'POST /auth/v2/refreshToken': { body: loginReply(7, 'renewed') },
  });
  // The test doesn't ask for the refresh again itself; the action alone has to set it off.
  store.dispatch(wakeUp());
  await jest.advanceTimersByTimeAsync(1000);
  jest.useRealTimers();
  expect(profileSelector(store.getState())?.refreshToken).toBe('renewed');
});

it('ends a login, and a logout, that nobody answers', async () => {
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    (request) =>
      new Promise((_resolve, reject) => {
        // The faked call never settles by itself, so nothing but an abort of its signal can end
        // it.
        (request as Request).signal.addEventListener('abort', () => reject(new Error('Aborted')));
      }),
  );
  const store = createSessionStore();
  store.dispatch(login.initiate({ method: 'email' }));
  await jest.advanceTimersByTimeAsync(30_000);
  expect(store.getState().ui.overlayActivityIndicator.isShown).toBe(false);
  store.dispatch(loginSuccess(loginReply(7)));
  store.dispatch(logout.initiate());
  await jest.advanceTimersByTimeAsync(30_000);
  // The reader is logged out on the device even though the service never confirmed it.
  expect(isLoggedInSelector(store.getState())).toBe(false);
  jest.useRealTimers();
});

describe('refresh', () => {
  it('replaces the tokens and announces the account again', async () => {
    fakeServices({
      'POST /auth/v2/authorize': HANDSHAKE,
      'POST /auth/v2/refreshToken': { body: loginReply(7, 'renewed') },
    });
    const store = createSessionStore();
    store.dispatch(loginSuccess(loginReply(7)));
    await store.dispatch(requestRefreshToken.initiate());
    expect(profileSelector(store.getState())?.refreshToken).toBe('renewed');
    // Fresh tokens are announced like those of a login, so whatever depends on the account hears
    // of them.
    expect(store.actions).toContain('GENERATE_TOKENS_REQUEST');
    expect(store.getState().session.fetching).toBe(false);
  });

  // These answers do end the login, unlike those that a refresh outlives: a handshake reply that
  // sets no token, and a plain refusal of the refresh token.
  it.each([
    ['without a handshake', 'authorize', {}],
    ['after one refusal', 'refreshToken', { status: 401, body: { errors: [2001] } }],
  ])('logs out %s', async (_name, path, reply) => {
    const { count } = fakeServices({
      'POST /auth/v2/authorize': HANDSHAKE,
      [`POST /auth/v2/${path}`]: reply,
    });
    const store = createSessionStore();
    store.dispatch(loginSuccess(loginReply(7)));
    await store.dispatch(requestRefreshToken.initiate());
    await flushReplies();
    expect(profileSelector(store.getState())).toBeUndefined();
    // A single call shows that neither answer is tried again.
    expect(count(`POST /auth/v2/${path}`)).toBe(1);
  });

  // Each status is paired with a next login of the same member 7 and of another, member 8. The
  // same account id isn't enough to accept the reply, because it belongs to a login that has
  // ended.
  it.each([
    [200, 7],
    [401, 7],
    [200, 8],
    [401, 8],
  ])('drops a reply of status %i that arrives after the next login, of member %i', async (status, next) => {
    const { open, opened } = createGate();
    fakeServices({
      'POST /auth/v2/authorize': HANDSHAKE,
      'POST /auth/v2/refreshToken': async () => {
        await opened;
        return { status, body: status === 200 ? loginReply(7, 'renewed') : { errors: [20003] } };
      },
    });
    const store = createSessionStore();
    store.dispatch(loginSuccess(loginReply(7)));
    const refresh = store.dispatch(requestRefreshToken.initiate());
    // Lets the refresh get as far as the held call, so that the logout overtakes a request that is
    // really under way.
    await flushReplies();
    await store.dispatch(logout.initiate());
    store.dispatch(loginSuccess(loginReply(next)));
    // The order matters: the old reply is released after the new login has been stored, when it
    // could do harm.
    open();
    await refresh;
    await flushReplies();
    // "renewed" would mean that the old tokens had been stored, and a missing profile that the
    // late 401 had logged out the new login.
    expect(profileSelector(store.getState())).toMatchObject({
      accountId: next,
      refreshToken: `refresh-${next}`,
    });
  });
});
