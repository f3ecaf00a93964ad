/*
 * Runs the membership endpoints, and the account status endpoint, against faked services and a
 * real session store. A test names the replies by method and path, dispatches an endpoint, then
 * checks both the requests in `sent` and what reached the store. The endpoints report through the
 * state, so the assertions look there and not at the dispatched result.
 */
import { t } from '../localisation/i18n';
import { accountsApi } from './accountsApi';
import { authApi } from './authApi';
import { membershipApi } from './membershipApi';
import { profileSelector } from './sessionSelectors';
import { loginSuccess } from './sessionState';
import { createGate, createSessionStore, fakeServices, loginReply } from './sessionTestSupport';

const { bindSocialLogin, getProfile, referrals, requestPhoneOtp, unbindLogin, updateProfile } =
  membershipApi.endpoints;

/**
 * Account 7 is logged in first, since saves need a member whose token they send and whose profile
 * they change.
 */
function createMemberStore() {
  const store = createSessionStore();
  store.dispatch(loginSuccess(loginReply(7)));
  return store;
}
const toastTitle = (store: ReturnType<typeof createSessionStore>) =>
  store.getState().toastr.currentMessage.message.title;

describe('updateProfile', () => {
  it('sends null for a field without a value and stores the answer', async () => {
    const { sent } = fakeServices({
      'POST /membership/member/profile_extra': { body: { account_id: 7, nickname: '新名' } },
    });
    const store = createMemberStore();
    // The undefined gender must arrive as null: JSON would otherwise drop the key, and the service
    // couldn't tell that the field was cleared.
    await store.dispatch(updateProfile.initiate({ nickname: '新名', gender: undefined }));
    expect(sent[0].fields).toEqual({ appv: 40203, gender: null, nickname: '新名', platform: 'android' });
    expect(sent[0].headers.get('authorization')).toMatch(/^Bearer .+/);
    expect(profileSelector(store.getState())?.name).toBe('新名');
  });

  it.each([
    [{ nickname: '名 ' }, 'blockedNickname.containsSpaceEnds'],
    [{ nickname: '一'.repeat(17) }, 'updateFail'],
    [{ date_of_birth: '1990-13' }, 'editProfile.dob.error.validationNotSuccess'],
  ])('refuses %j without a request', async (changes, textKey) => {
    // No service is faked, because the refusal has to come before any request.
    const { sent } = fakeServices({});
    const store = createMemberStore();
    await store.dispatch(updateProfile.initiate(changes));
    expect(sent).toEqual([]);
    expect(toastTitle(store)).toBe(t(textKey));
    // isUpdating must be false again: the endpoint raises it before it checks the fields.
    expect(store.getState().session).toMatchObject({ error: true, isUpdating: false });
  });
});

describe('with replies out of order', () => {
  /** A service that takes the first request of this kind, and answers it, later than the others. */
  function createSlowService(slowMethod: string) {
    const gate = createGate();
    // Only the first request of the slow kind is held; later ones of that kind pass at once.
    let isHeld = false;
    let stored = { account_id: 7, nickname: '舊名', gender: 'M' };
    const answer = async (method: string, fields: object) => {
      // Taken before the wait, so that a held read answers with the profile as it was when the
      // request arrived.
      const known = stored;
      const isSlow = method === slowMethod && !isHeld;
      // Set before the await; otherwise a second request arriving meanwhile would be held too.
      isHeld ||= isSlow;
      if (isSlow) await gate.opened;
      if (method === 'GET') return { body: isSlow ? known : stored };
      // A held save writes only after the gate opens, so a save sent alongside it would be
      // overwritten by the older one.
      stored = { ...stored, ...fields };
      return { body: stored };
    };
    fakeServices({
      'GET /membership/member/profile_extra': () => answer('GET', {}),
      'POST /membership/member/profile_extra': ({ fields }) => answer('POST', fields),
    });
    const store = createMemberStore();
    return { ...store, letGo: gate.open, name: () => profileSelector(store.getState())?.name };
  }

  it('a profile from before a save leaves what was saved', async () => {
    const { dispatch, letGo, name } = createSlowService('GET');
    // Not awaited: the read has to be under way with the old name while the save completes.
    const reading = dispatch(getProfile.initiate());
    await dispatch(updateProfile.initiate({ nickname: '新名' }));
    letGo();
    await reading;
    expect(name()).toBe('新名');
  });

  it('the later of two saves wins', async () => {
    const { dispatch, letGo, name } = createSlowService('POST');
    // Both saves start without waiting for each other, so the order has to come from the endpoint.
    const saves = ['第一', '第二'].map((nickname) => dispatch(updateProfile.initiate({ nickname })));
    // The delay gives the second save time to overtake the first, should it be sent too early.
    setTimeout(letGo, 20);
    await Promise.all(saves);
    // Reads back what the service holds in the end, not just what the last reply put in the store.
    await dispatch(getProfile.initiate(undefined, { forceRefetch: true }));
    expect(name()).toBe('第二');
  });
});

it("a member's save doesn't wait for one of the member before", async () => {
  const { sent } = fakeServices({
    'POST /membership/member/profile_extra': ({ fields }) =>
      fields.nickname === '甲' ? new Promise(() => {}) : { body: { account_id: 8, nickname: '乙' } },
  });
  const store = createMemberStore();
  // The first save never gets an answer, and the second waits behind it when the member logs out.
  for (const nickname of ['甲', '甲二']) store.dispatch(updateProfile.initiate({ nickname }));
  await store.dispatch(authApi.endpoints.logout.initiate());
  store.dispatch(loginSuccess(loginReply(8)));
  await store.dispatch(updateProfile.initiate({ nickname: '乙' }));
  // Leaves out requests other than saves, such as any that the logout sends.
  const names = sent
    .filter(({ call }) => call.endsWith('profile_extra'))
    .map(({ fields }) => fields.nickname);
  // The waiting '甲二' is missing: its member was gone before its turn came, so it was never sent.
  // The save of member 8 went out although the first one is still pending.
  expect(names).toEqual(['甲', '乙']);
  expect(profileSelector(store.getState())?.name).toBe('乙');
});

// Each body arrives with a successful status but lacks the expected fields, so it has to be
// treated as a failure.
it.each([{}, [], null])('takes the successful reply %j for a failed change', async (body) => {
  const reply = { body };
  fakeServices({
    'POST /membership/member/profile_extra': reply,
    'POST /membership/member/bind': reply,
    'POST /membership/member/unbind': reply,
  });
  const store = createMemberStore();
  // Kept to show at the end that none of the three bad replies touched the profile.
  const { profile } = store.getState().session;
  await store.dispatch(updateProfile.initiate({ nickname: '新名' }));
  expect(toastTitle(store)).toBe(t('updateFail'));
  await store.dispatch(bindSocialLogin.initiate({ accessToken: 'g', method: 'google' }));
  await store.dispatch(unbindLogin.initiate({ method: 'google' }));
  expect(store.getState().session).toMatchObject({ bindFailed: true, isUpdating: false, unbindFail: true });
  expect(store.getState().session.profile).toEqual(profile);
});

it('offers a merge for a number in use: one request, no toast', async () => {
  const { sent } = fakeServices({
    'POST /membership/member/requestOtp/bind': { status: 400, body: { errors: [40013] } },
  });
  const store = createMemberStore();
  await store.dispatch(requestPhoneOtp.initiate({ action: 'bind', authId: '+85291234567' }));
  // The version is the string '40203' here but a number in a profile save, as the two bodies are
  // encoded differently. isCheckUsed is '0' by default.
  expect(sent.map(({ fields }) => fields)).toEqual([
    {
      appv: '40203',
      authId: '+85291234567',
      isCheckUsed: '0',
      method: 'phone',
      platform: 'android',
      redirectUrl: 'http://services.test/web',
    },
  ]);
  // The code is stored with the failure, so that a screen can tell a number in use from other
  // refusals.
  expect(store.getState().session.otp.phone).toMatchObject({ errorCode: 40013, status: 'requestError' });
  expect(toastTitle(store)).toBe('');
});

it('binds and unbinds a social login', async () => {
  const google = { method: 'google', authId: 'g', verified: true };
  const { sent } = fakeServices({
    'POST /membership/member/bind': { body: { logins: [google] } },
    'POST /membership/member/unbind': { body: { logins: [] } },
  });
  const store = createMemberStore();
  await store.dispatch(bindSocialLogin.initiate({ accessToken: 'g', method: 'google', nonce: '' }));
  // An empty nonce is left out of the body, not sent as an empty field.
  expect(sent[0].fields).not.toHaveProperty('nonce');
  expect(profileSelector(store.getState())?.logins).toEqual([google]);
  await store.dispatch(unbindLogin.initiate({ method: 'google' }));
  expect(profileSelector(store.getState())?.logins).toEqual([]);
  // The indicator has to be hidden again once both changes are done.
  expect(store.getState().ui.overlayActivityIndicator.isShown).toBe(false);
});

it.each([
  [{}, 'referralSuccessAlert', ''],
  [{ status: 400, body: { errors: [11001] } }, 'referralFailAlert', 'errorHappenRetry'],
])('a referral answered by %j opens %s', async (reply, alertName, errorKey) => {
  fakeServices({ 'POST /membership/member/referrals': reply });
  const store = createMemberStore();
  await store.dispatch(referrals.initiate({ code: 'ABC' }));
  expect(store.getState().popUpAlert.popUpAlert?.alertName).toBe(alertName);
  // An empty key stands for no message and isn't translated. Code 11001 shows the retry text here,
  // although the general table has a text of its own for it.
  expect(store.getState().myMembershipPoint.referralsErrorMessage).toBe(errorKey && t(errorKey));
});

// Missing fields become 0 and false. The string 'false' would be truthy, so only a real boolean
// may force a logout.
it.each([
  [
    { accountStatus: 3, forceLogout: true },
    { accountStatusCode: 3, errorCode: 0, forceLogout: true },
  ],
  [{}, { accountStatusCode: 0, errorCode: 0, forceLogout: false }],
  [{ forceLogout: 'false' }, { accountStatusCode: 0, errorCode: 0, forceLogout: false }],
])('stores the account status %j', async (body, status) => {
  const { sent } = fakeServices({ 'GET /accounts/v2/member/status': { body } });
  // Nobody is logged in here, which is why the request must go out without an authorization
  // header.
  const store = createSessionStore();
  await store.dispatch(accountsApi.endpoints.getAccountStatus.initiate());
  expect(store.getState().session.accountStatus).toEqual({ ...status, isFetching: false });
  expect(sent[0].headers.has('authorization')).toBe(false);
});
