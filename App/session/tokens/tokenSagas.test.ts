/*
 * Runs the token sagas in a real store with the reducers they write to, and answers the mocked
 * fetch by hand. A test logs a member in, dispatches a request, calls `answer`, lets things settle
 * and then compares the store and the keychain with what is expected. Because the reply waits for
 * the test, a logout or another login can be put between request and answer. The table at the end
 * needs no store and checks when a renewal is asked for.
 */
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import { reducer as commentsReducer } from '../../comments/commentsState';
import { networkSlice } from '../../network/networkState';
import { reactionApi } from '../../stories/reactionApi';
import { reducer as reactionsReducer } from '../../stories/reactionsState';
import { clearLoginTokensFromKeyChain, getLoginTokensFromKeyChain } from '../loginTokenKeychain';
import { loginSuccess, logoutSuccess, sessionReducer } from '../sessionState';
import { AuthApiClient } from './AuthApiClient';
import { tokenSagas } from './tokenSagas';
import { TokenActions, tokensReducer } from './tokensState';
import { updateServiceTokensIfNeeded } from './updateServiceTokensIfNeeded';

// Jest moves this call above the imports, so the modules loaded by them already get these fixed
// values. The factory therefore uses nothing declared in this file.
jest.mock('../../Config/deviceIdentity', () => ({
  getAppVersionNumber: () => 10203,
  getBundleId: () => 'hk.app',
  getDeviceId: () => 'device',
}));

/**
 * The account's number is part of the token, 7 giving `jwt7`, so a test can tell whose token was
 * sent or kept.
 */
const login = (accountId: number) =>
  loginSuccess({ accountId, tokens: { member: `jwt${accountId}`, refreshToken: 'refresh' } });

/**
 * One reply with both kinds of entry: `comment` and `walletV2` stay among the service tokens,
 * while the other three are taken out and go to the session.
 */
const items = {
  comment: { token: 'c' },
  walletV2: { token: 'w' },
  userJwt: { token: 'newJwt', refreshToken: 'newRefresh' },
  legacy: { token: 'l' },
  getStreamV8: { token: 'feed' },
};

/**
 * Set anew by each fetch, so it answers the latest request and can be called only after one has
 * gone out.
 */
let answer: (body: object, status?: number) => void;
const fetchMock = jest.fn(
  (_url: string, _request: RequestInit) =>
    new Promise<Response>((resolve) => {
      // The status decides `ok` in a Response: 200 counts as success, 401 as failure.
      answer = (body, status = 200) => resolve(new Response(JSON.stringify(body), { status }));
    }),
);

/**
 * Real time has to pass, since the reply's body and the keychain are read and written in promises.
 * Without this wait the expectations would run before the sagas have gone on.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 20));

function createStore() {
  const saga = createSagaMiddleware();
  const store = configureStore({
    reducer: combineReducers({
      comments: commentsReducer,
      network: networkSlice.reducer,
      reactionApi: reactionApi.reducer,
      reactions: reactionsReducer,
      session: sessionReducer,
      tokens: tokensReducer,
    }),
    // The token state is an Immutable map, which the check for serializable values would report.
    middleware: (getDefault) =>
      getDefault({ serializableCheck: false, immutableCheck: false }).concat(reactionApi.middleware, saga),
    // Batching would notify in an animation frame after the last test.
    enhancers: (getDefault) => getDefault({ autoBatch: false }),
  });
  // Only after the store is made, since redux-saga throws when a saga is run before its middleware
  // is mounted.
  saga.run(tokenSagas, AuthApiClient.create('https://auth'));
  return store;
}

// The first test leaves tokens in the keychain, and the tests of dropped replies expect to find
// none there.
beforeEach(async () => {
  globalThis.fetch = fetchMock as unknown as typeof fetch;
  await clearLoginTokensFromKeyChain();
});

test('a generation stores the service tokens and replaces the login tokens', async () => {
  const store = createStore();
  store.dispatch(login(7));
  store.dispatch(TokenActions.generateTokensRequest());
  // The request has gone out by the time dispatch returns, so its body can be read without
  // waiting.
  expect(JSON.parse(fetchMock.mock.calls[0][1].body as string)).toMatchObject({ userJwt: 'jwt7' });
  answer({ items });
  await settle();
  const { session, tokens } = store.getState();
  expect(tokens.toJS()).toMatchObject({ isFetching: false, tokensLastUpdated: expect.any(Number) });
  expect(tokens.get('tokens')).toEqual({ comment: { token: 'c' }, walletV2: { token: 'w' } });
  expect(session).toMatchObject({
    accessToken: 'l',
    getStreamFeedToken: 'feed',
    isTokenSyncToKeychain: true,
    profile: { accountId: 7, userJwt: 'newJwt', refreshToken: 'newRefresh' },
  });
  // The keychain is written as the last step of a generation, after the session has the new pair.
  expect(await getLoginTokensFromKeyChain()).toEqual({ userJwt: 'newJwt', refreshToken: 'newRefresh' });
});

test.each([
  ['a logout', [logoutSuccess()]],
  ['the login of another member', [logoutSuccess(), login(8)]],
])('a reply that arrives after %s is dropped', async (_name, actions) => {
  const store = createStore();
  store.dispatch(login(7));
  store.dispatch(TokenActions.generateTokensRequest());
  actions.forEach(store.dispatch);
  // Taken after the logout or login but before the answer, so that any difference later comes from
  // the reply.
  const before = store.getState().session;
  answer({ items });
  await settle();
  expect(store.getState().session).toEqual(before);
  // A dropped reply still ends as a failure with an empty error, or the flag would stay up.
  expect(store.getState().tokens.get('isFetching')).toBe(false);
  expect(store.getState().tokens.getIn(['tokens', 'walletV2'])).toBeUndefined();
  expect(await getLoginTokensFromKeyChain()).toEqual({ userJwt: null, refreshToken: null });
});

test('a refused generation drops the service tokens and keeps the login', async () => {
  const store = createStore();
  store.dispatch(login(7));
  // Puts a token in place without a request, so that its loss can be seen below.
  store.dispatch(TokenActions.generateTokensSuccess({ walletV2: { token: 'w' } }));
  store.dispatch(TokenActions.generateTokensRequest());
  answer({ errors: [20003] }, 401);
  await settle();
  // The `errors` of the reply's body reach the state as they are, through the failure action.
  expect(store.getState().tokens.toJS()).toMatchObject({ error: [20003], isFetching: false });
  expect(store.getState().tokens.getIn(['tokens', 'walletV2'])).toBeUndefined();
  expect(store.getState().session.profile?.userJwt).toBe('jwt7');
});

test.each([
  [false, undefined],
  [true, { userId: 'zelo_7', userToken: 'c' }],
])('the comment kit is set up with the member only when logged in (%s)', async (isLoggedIn, userInfo) => {
  const store = createStore();
  if (isLoggedIn) {
    store.dispatch(login(7));
    store.dispatch(TokenActions.generateTokensSuccess({ comment: { token: 'c' } }));
  }
  // Fetches of earlier tests could otherwise count towards the single one expected below.
  fetchMock.mockClear();
  store.dispatch(TokenActions.getCommentAccessTokenRequest());
  // Whoever asks meanwhile doesn't begin anew.
  store.dispatch(TokenActions.getCommentAccessTokenRequest());
  expect(fetchMock).toHaveBeenCalledTimes(1);
  answer({ accessToken: 'access' });
  await settle();
  expect(store.getState().tokens.get('commentAccessToken')).toBe('access');
  expect(store.getState().comments.zelo).toMatchObject({ accessToken: 'access', emotionCategoryId: 50 });
  // Null and undefined both stand for no member here, so either passes when logged out.
  expect(store.getState().comments.zelo.userInfo ?? undefined).toEqual(userInfo);
});

const HOUR_MS = 3600000;
// With a validity of 24 hours, 23 are within it and 25 are past it. A missing refresh token makes
// even new tokens due, and being logged out outweighs any age.
test.each([
  ['23 hours old', { ageMs: 23 * HOUR_MS }, 0],
  ['25 hours old', { ageMs: 25 * HOUR_MS }, 1],
  ['no refresh token', { ageMs: 0, refreshToken: null }, 1],
  ['logged out', { ageMs: 25 * HOUR_MS, isLoggedIn: false }, 0],
])('tokens are renewed when due: %s', (_name, { ageMs, ...fields }, calls) => {
  const generateTokensRequest = jest.fn();
  // The row's own fields are spread last, so they override the defaults above them.
  updateServiceTokensIfNeeded({
    appConfig: { serviceTokensValidForMs: 24 * HOUR_MS },
    isLoggedIn: true,
    tokensLastUpdated: Date.now() - ageMs,
    refreshToken: 'refresh',
    generateTokensRequest,
    ...fields,
  });
  expect(generateTokensRequest).toHaveBeenCalledTimes(calls);
});
