/*
 * Runs the call wrappers as sagas without a store and checks how often the operation is called,
 * what is dispatched and which result comes back. `start` sets up each saga run, and `result`
 * fills in a failed answer that a test changes where needed. Tests of waiting or renewal first let
 * the saga reach its `take`, then send the action it waits for.
 */
import { runSaga, type Saga, stdChannel } from 'redux-saga';
import { initialTokensState, TokenActions, TokenTypes } from '../session/tokens/tokensState';
import {
  apiGenerator,
  callApiWhenNetworkAvailable,
  callApiWithRenewToken,
  callApiWithRetry,
  isJwtExpired,
  silenceSaga,
} from './callWrappers';
import type { ApiResult, HttpClient } from './httpClient';
import { updateIsInternetReachable } from './networkState';

const result = (fields: Partial<ApiResult>): ApiResult => ({
  ok: false,
  problem: null,
  config: { method: 'GET', url: '', headers: {} },
  ...fields,
});

/**
 * Dispatched actions are only recorded and don't return to the channel, so a test must `send` the
 * outcome of a renewal itself. `getState` hands out the same object each time, which lets a test
 * change the state midway.
 */
function start(saga: Saga, state: object = {}) {
  const channel = stdChannel();
  const dispatched: { type: string }[] = [];
  const task = runSaga(
    { channel, dispatch: (action: { type: string }) => dispatched.push(action), getState: () => state },
    saga,
  );
  return { dispatched, send: (action: { type: string }) => channel.put(action), finished: task.toPromise() };
}

// Six calls are the first one plus the default five retries. The last and the fourth row hold the
// same two error codes in a different order: 20003 stops the retries only when it comes first.
test.each([
  ['a failure is called 6 times', undefined, result({}), 6],
  ['no retries asked for', 0, result({}), 1],
  ['a success', undefined, result({ ok: true }), 1],
  ['an answer that will not change', undefined, result({ data: { errors: [20003, 1] } }), 1],
  ['a refused token that could not be renewed', undefined, result({ status: 401 }), 1],
  ['another error code', undefined, result({ data: { errors: [1, 20003] } }), 6],
])('retry: %s', async (_name, maxRetries, answer, calls) => {
  const operation = jest.fn(async (_id: number) => answer);
  const { finished } = start(() => callApiWithRetry(maxRetries)(operation)(5), {
    tokens: initialTokensState,
  });
  // `toBe` checks that the very answer of the operation is returned, not a copy.
  expect(await finished).toBe(answer);
  expect(operation).toHaveBeenCalledTimes(calls);
  expect(operation).toHaveBeenCalledWith(5);
});

// The mocked clock moves on 10 seconds with each call, so six calls seem to take a minute without
// any real waiting. A limit on the total time would show as fewer calls.
test('a call that runs into its time-out is made as often as any other', async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  const operation = jest.fn(async () => {
    now.mockReturnValue(Date.now() + 10_000);
    return result({ problem: 'TIMEOUT_ERROR' });
  });
  await start(callApiWithRetry()(operation)).finished;
  now.mockRestore();
  expect(operation).toHaveBeenCalledTimes(6);
});

test.each([true, null])(
  'a call waits while the network is unreachable, until it is %s',
  async (reachable) => {
    const operation = jest.fn(async () => result({ ok: true }));
    const { send, finished } = start(callApiWhenNetworkAvailable()(operation), {
      network: { isInternetReachable: false },
    });
    // Another false must not release the call; the wrapper goes back to waiting. Both true and
    // null do, since only false counts as unreachable.
    send(updateIsInternetReachable(false));
    expect(operation).not.toHaveBeenCalled();
    send(updateIsInternetReachable(reachable));
    await finished;
    expect(operation).toHaveBeenCalledTimes(1);
  },
);

// The status is the number of the call, so it shows which result came back: 2 after a successful
// renewal, 1 when the renewal failed and the first result is kept.
test.each([
  [TokenActions.generateTokensSuccess({}), 2],
  [TokenActions.generateTokensFailure(''), 1],
])('an expired call is made again only after a successful renewal', async (outcome, calls) => {
  let made = 0;
  const operation = async () => result({ status: ++made });
  const member = {
    session: { profile: { accountId: 7, userJwt: 'expired' } },
    tokens: initialTokensState,
  };
  const { dispatched, send, finished } = start(callApiWithRenewToken(() => true)(operation), member);
  // Lets the first call finish and the saga reach its `race`; an outcome sent sooner would find
  // nobody waiting and the test would hang.
  await new Promise(process.nextTick);
  expect(dispatched.map(({ type }) => type)).toEqual([TokenTypes.GENERATE_TOKENS_REQUEST]);
  send(outcome);
  expect(await finished).toMatchObject({ status: calls });
});

// Both runs share one operation, because the pause in asking is kept by operation. The first asks
// for tokens once and is refused again; the second ends without asking, so no outcome has to be
// sent to it.
test('an operation that refuses new tokens too asks for no more of them', async () => {
  const member = { session: { profile: { accountId: 7, userJwt: 'expired' } }, tokens: initialTokensState };
  const refused = callApiWithRenewToken(() => true)(async () => result({}));
  const first = start(refused, member);
  await new Promise(process.nextTick);
  first.send(TokenActions.generateTokensSuccess({}));
  await first.finished;
  const second = start(refused, member);
  await second.finished;
  expect([first.dispatched.length, second.dispatched.length]).toEqual([1, 0]);
});

// The member leaves during the second call, after the renewal. That refusal must not be noted, or
// the same operation would be barred from asking for tokens when member 8 calls it.
test("a refusal after a logout keeps no token from the next member's call", async () => {
  const member = { accountId: 7, userJwt: 'expired' };
  const state = { session: { profile: member as typeof member | undefined }, tokens: initialTokensState };
  let calls = 0;
  const refused = callApiWithRenewToken(() => true)(async () => {
    calls += 1;
    if (calls === 2) state.session.profile = undefined;
    return result({});
  });
  const first = start(refused, state);
  await new Promise(process.nextTick);
  first.send(TokenActions.generateTokensSuccess({}));
  await first.finished;
  state.session.profile = { ...member, accountId: 8 };
  const next = start(refused, state);
  await new Promise(process.nextTick);
  // One request shows that asking is still allowed; the failure sent next only lets the waiting
  // saga end.
  expect(next.dispatched).toHaveLength(1);
  next.send(TokenActions.generateTokensFailure(''));
  await next.finished;
});

// The wrapper puts the client in front of the caller's arguments, so `operation('7')` reaches the
// inner function as client and id. Without a token no Authorization header is expected.
test.each([
  ['a', { Authorization: 'Bearer a', 'Cache-Control': 'no-cache' }],
  [undefined, { 'Cache-Control': 'no-cache' }],
])('every call has a client with the current token: %s', async (token, headers) => {
  const fetchMock = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('{}'));
  const operation = apiGenerator({ authTokenSelector: () => token, baseURL: 'https://host' })(
    (client: HttpClient, id: string) => client.get(`items/${id}`),
  );
  expect(await start(() => operation('7')).finished).toMatchObject({ ok: true });
  expect(fetchMock).toHaveBeenCalledWith(
    'https://host/items/7',
    expect.objectContaining({ headers: { Accept: 'application/json', ...headers } }),
  );
  fetchMock.mockRestore();
});

// The comparison is strict, so the text '4006' doesn't count, and a result without data gives
// false instead of throwing.
test('only the number 4006 tells of an expired token', () => {
  expect(isJwtExpired(result({ data: { error: { code: 4006 } } }))).toBe(true);
  expect(isJwtExpired(result({ data: { error: { code: '4006' } } }))).toBe(false);
  expect(isJwtExpired(result({}))).toBe(false);
});

// The error is logged and the saga resolves with undefined, so whatever called it carries on.
test('a silenced routine ends normally when it fails', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  const failing = silenceSaga(() => {
    throw new Error('broken');
  });
  await expect(start(failing).finished).resolves.toBeUndefined();
  expect(log).toHaveBeenCalledWith(new Error('broken'));
  log.mockRestore();
});
