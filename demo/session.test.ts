/*
 * Drives the app's store and session endpoints against a test backend, covering login by password,
 * phone code and mailed link, then logout and token renewal. One backend and one store serve the
 * whole run, so afterEach resets the former and logs out of the latter before the next test. The
 * tests dispatch endpoint calls and read the outcome through selectors, the key chain and the
 * backend's inbox and request record. Work that goes on after a dispatch has resolved is polled
 * for with waitFor.
 */
import buildConfig from 'react-native-config';
import { runSaga, type SagaIterator, stdChannel } from 'redux-saga';
import { all, type CallEffect, call } from 'redux-saga/effects';
import { SiteGatewayApiClient } from '../App/personal/SiteGatewayApiClient';
import { authApi, type CaptchaInfo } from '../App/session/authApi';
import { getLoginTokensFromKeyChain } from '../App/session/loginTokenKeychain';
import { isLoggedInSelector, nameSelector, userJwtSelector } from '../App/session/sessionSelectors';
import { serviceTokenSelector } from '../App/session/tokens/tokenSelectors';
import { TokenActions } from '../App/session/tokens/tokensState';
import { createAppStore } from '../App/shell/store/createAppStore';
import { startAppListening } from '../App/shell/store/listenerMiddleware';
import type { RootState } from '../App/shell/store/rootState';
import { startBackendForTests, type TestBackend } from './backend/startForTests';

const { getCaptchaInfo, login, logout, requestAuthOtpRequest, requestAuthOtpRequestV3 } = authApi.endpoints;
const { verifyEmailOtpRequest, verifyPhoneOtpRequest } = authApi.endpoints;

const WITH_PASSWORD = { authId: 'lokyi@zelo.example', authSecret: 'reading-2024', method: 'email' } as const;
const PHONE = '+85291234567';

let backend: TestBackend;
let store: ReturnType<typeof createAppStore>['store'];

/**
 * Polls every 20 ms and throws after a minute, with the source text of the condition in the
 * message. The condition is tried before the clock is looked at, so one that already holds costs
 * no wait. A condition that throws ends the wait at once.
 */
async function waitFor(holds: () => boolean | Promise<boolean>): Promise<void> {
  const end = Date.now() + 60_000;
  while (!(await holds())) {
    if (Date.now() > end) {
      throw new Error(`waited in vain for: ${holds}`);
    }
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
}

const read = async (path: string) => (await fetch(`${backend.origin}${path}`)).json();
const readInbox = () => read('/inbox?format=json');
const select = <T>(selector: (state: RootState) => T) => selector(store.getState());
const walletToken = () => select(serviceTokenSelector('walletV2'));

/**
 * Counts on the backend's side, so it sees what arrived, whichever part of the app sent it.
 */
async function countRequests(path: string): Promise<number> {
  return (await read(`/__control/requests?path=${path}`)).requests.length;
}

async function logInByPhone(): Promise<void> {
  // The promise settles only through onSuccess, so a captcha request that fails leaves the test
  // hanging until its timeout. The bypassedToken it yields is needed for the next request.
  const info = await new Promise<CaptchaInfo>((onSuccess) => {
    store.dispatch(getCaptchaInfo.initiate({ authId: PHONE, onSuccess }, { forceRefetch: true }));
  });
  await store.dispatch(
    requestAuthOtpRequestV3.initiate({ authId: PHONE, bypassedToken: info.bypassedToken }),
  );
  const { codes } = await readInbox();
  await store.dispatch(verifyPhoneOtpRequest.initiate({ authId: PHONE, token: codes[0].code }));
}

beforeAll(async () => {
  backend = await startBackendForTests();
  // Changes the shared config object in place before the store exists. A module that copied a
  // value while being imported would keep the old one.
  Object.assign(buildConfig, backend.buildConfig);
  const app = createAppStore();
  store = app.store;
  await app.persistor.whenRestored;
});

afterEach(async () => {
  // Runs after a failed test too, so a login left open there does not carry over into the next.
  await backend.reset();
  await store.dispatch(logout.initiate());
});

afterAll(async () => {
  await backend.close();
  // The API objects write their last subscriptions into the store half a second later.
  await new Promise((resolve) => setTimeout(resolve, 600));
});

it('logs in by password and mirrors the renewed tokens in the secure store', async () => {
  await store.dispatch(login.initiate(WITH_PASSWORD));
  expect(select(isLoggedInSelector)).toBe(true);
  // Both sides are read anew on each poll, since the token in the store can change while the key
  // chain is still being written.
  await waitFor(async () => (await getLoginTokensFromKeyChain()).userJwt === select(userJwtSelector));
  expect(walletToken()).toEqual(expect.any(String));
});

it('logs in by a mailed link, once', async () => {
  await store.dispatch(
    requestAuthOtpRequest.initiate({ action: 'authenticate', authId: 'new@zelo.example', method: 'email' }),
  );
  const { token } = (await readInbox()).mails[0];
  await store.dispatch(verifyEmailOtpRequest.initiate({ token }));
  expect(select(isLoggedInSelector)).toBe(true);
  await store.dispatch(logout.initiate());
  // A refused endpoint call resolves with an error instead of throwing, so the refusal shows only
  // in the selector below.
  await store.dispatch(verifyEmailOtpRequest.initiate({ token }));
  expect(select(isLoggedInSelector)).toBe(false);
});

it('shows each member their own data without a restart', async () => {
  await logInByPhone();
  await waitFor(() => select(nameSelector) === '阿明');
  await store.dispatch(logout.initiate());
  await store.dispatch(login.initiate(WITH_PASSWORD));
  await waitFor(() => select(({ session }) => session.profile?.gender) === 'female');
  await waitFor(() => select(({ myContent }) => myContent.subscriptionList.get('category'))?.length === 2);
  expect(select(nameSelector)).toBe('樂兒');
  // Two logins, two requests: the second member's data is fetched afresh, and neither login asks
  // twice.
  expect(await countRequests('/membership/member/profile_extra')).toBe(2);
});

it('renews an expired token once for all the calls that wait for it', async () => {
  await backend.control({ tokenLifetimes: { member: 1 } });
  await store.dispatch(login.initiate(WITH_PASSWORD));
  await waitFor(() => walletToken() !== undefined);
  await new Promise((resolve) => setTimeout(resolve, 2100));
  // The login's token has lapsed during the 2100 ms wait. The longer lifetime keeps the renewed
  // one from lapsing as well, and clearing the record leaves the login's own token request out of
  // the final count.
  await backend.control({ tokenLifetimes: { member: 3600 }, clearRequests: true });

  const channel = stdChannel();
  // A saga run outside the middleware sees only the actions put on its channel, so the store's
  // actions are passed on to it. Without this, a call waiting for the renewed token would wait for
  // good.
  const stopListening = startAppListening({ predicate: () => true, effect: (action) => channel.put(action) });
  const { getChannelSubscriptions } = SiteGatewayApiClient.create();
  const results = await runSaga(
    { channel, dispatch: store.dispatch, getState: store.getState },
    function* callThreeTimes(): SagaIterator {
      const calls: CallEffect[] = [1, 2, 3].map(() => call(getChannelSubscriptions));
      return yield all(calls);
    },
  ).toPromise();
  stopListening();

  expect(results).toEqual([1, 2, 3].map(() => expect.objectContaining({ ok: true })));
  expect(await countRequests('/auth/v2/auth/generateTokens')).toBe(1);
});

it('stays logged out when a token request is answered after the logout', async () => {
  await store.dispatch(login.initiate(WITH_PASSWORD));
  await waitFor(async () => (await getLoginTokensFromKeyChain()).userJwt === select(userJwtSelector));
  const path = '/auth/v2/auth/generateTokens';
  await backend.control({ id: 'late', path, hold: true });
  store.dispatch(TokenActions.generateTokensRequest());
  // The logout must not start before the backend holds the token request, or there would be no
  // late answer to test.
  await waitFor(async () => (await read('/__control')).held.length === 1);
  await store.dispatch(logout.initiate());
  await backend.control({ remove: 'late' });
  await waitFor(() => !select(({ tokens }) => tokens.get('isFetching')));
  // That nothing is written can't be polled for, so late writes to the store or the key chain get
  // 100 ms to show up.
  await new Promise((resolve) => setTimeout(resolve, 100));

  expect(select(({ session }) => session.profile)).toBeUndefined();
  expect(walletToken()).toBeUndefined();
  expect(await getLoginTokensFromKeyChain()).toEqual({ userJwt: null, refreshToken: null });
});
