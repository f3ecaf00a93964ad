/*
 * Runs the real reducer and the watcher's sagas together in one store, with only `fetch` replaced,
 * so that the tests see what a press does to the list, to the toasts and to the requests sent.
 * Gates hold answers back until a test opens them, which fixes the order in which presses and
 * answers meet. `flushReplies` lets the sagas go on between two steps; a check made before it sees
 * only what the reducer did at once.
 */
import { configureStore } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import { loginSuccess, logoutSuccess } from '../session/sessionState';
import { createGate, flushReplies, loginReply } from '../session/sessionTestSupport';
import { rootReducer } from '../shell/store/rootReducer';
import { followedChannelsWatcher } from './followedChannelsWatcher';
import { MyContentActions } from './myContentState';

/** Answers every request of the gateway; tells what was asked. */
function fakeGateway(answer: () => Promise<{ status?: number; body?: object }>) {
  // Handed out at once and filled as requests come, so a test can look at it again later. A
  // request is noted before its answer is awaited, hence one held at a gate is already in it. A
  // request without a body gets an undefined id.
  const sent: [method: string, channelId: number][] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_url, { method, body } = {}) => {
    sent.push([String(method), JSON.parse(String(body ?? '{}')).channelId]);
    const { status = 200, body: reply = {} } = await answer();
    return new Response(JSON.stringify(reply), { status });
  });
  return sent;
}

const {
  getChannelSubscriptionListRequest,
  getChannelSubscriptionListSuccess,
  toggleChannelSubscriptionRequest,
} = MyContentActions;

function createStore() {
  const saga = createSagaMiddleware();
  const store = configureStore({
    reducer: rootReducer,
    middleware: (getDefault) => getDefault({ serializableCheck: false, immutableCheck: false }).concat(saga),
  });
  // The saga can only run once its middleware is part of the store, and has to run before the
  // first request is dispatched, or nobody would take it. The login gives the requests an owner,
  // and the list is put in directly, so no request is sent for it.
  saga.run(followedChannelsWatcher);
  store.dispatch(loginSuccess(loginReply(7)));
  store.dispatch(getChannelSubscriptionListSuccess({ zone: [1, 2] }));
  return {
    ...store,
    zones: () => store.getState().myContent.subscriptionList.get('zone'),
    toasts: () => JSON.stringify(store.getState().toastr),
  };
}

it('tells the service of every channel pressed, although an answer is still to come', async () => {
  const { open, opened } = createGate();
  const sent = fakeGateway(() => opened.then(() => ({})));
  const store = createStore();
  store.dispatch(toggleChannelSubscriptionRequest('zone', '3'));
  store.dispatch(toggleChannelSubscriptionRequest('zone', 4));
  // Channel 2 is followed at the start, so this press leaves it: the list goes from 1, 2 over 1,
  // 2, 3 and 1, 2, 3, 4 to 1, 3, 4 before any answer has come.
  store.dispatch(toggleChannelSubscriptionRequest('zone', '2'));
  expect(store.zones()).toEqual([1, 3, 4]);
  // A list from before the presses.
  store.dispatch(getChannelSubscriptionListSuccess({ zone: [1, 2] }));
  await flushReplies();
  open();
  await flushReplies();
  expect(sent).toEqual([
    ['POST', 3],
    ['POST', 4],
    ['DELETE', 2],
  ]);
  // The older list had put 1, 2 back; the three accepted changes are then applied over it once
  // more: 3 and 4 are added, 2 is removed.
  expect(store.zones()).toEqual([1, 3, 4]);
});

// In the last case the press itself changes nothing in the list, so the refusal must not take
// channel 2 out of it.
it.each([
  ['a channel followed', '3', false],
  ['a channel left', '2', false],
  ['a channel that the login has shown to be followed', '2', true],
])('takes back a refused change: %s', async (_case, id, isAfterLogin) => {
  fakeGateway(async () => ({ status: 500 }));
  const store = createStore();
  store.dispatch(toggleChannelSubscriptionRequest('zone', id, isAfterLogin));
  await flushReplies();
  // A channel brought back is appended to the end, so the order is left out of the comparison.
  expect([...(store.zones() ?? [])].sort()).toEqual([1, 2]);
  expect(store.toasts()).toContain('發生錯誤，請重試');
});

it('quick presses on one channel reach the service in turn: it keeps what the last one wants', async () => {
  const { open, opened } = createGate();
  const sent = fakeGateway(() => opened.then(() => ({})));
  const store = createStore();
  // The presses mean follow, leave, follow, leave. The first is sent, the second and third are
  // overtaken while they wait, and only the fourth is sent after it. The first one's success toast
  // is held back too, as it is overtaken when its answer comes.
  for (let press = 0; press < 4; press += 1) store.dispatch(toggleChannelSubscriptionRequest('zone', 3));
  await flushReplies();
  expect(sent).toEqual([['POST', 3]]);
  open();
  await flushReplies();
  expect(sent).toEqual([
    ['POST', 3],
    ['DELETE', 3],
  ]);
  expect(store.zones()).toEqual([1, 2]);
  expect(store.toasts()).not.toContain('已加入');
});

// The second press can't simply undo itself: for channel 3 it is a removal, and its plain opposite
// would leave 3 followed although the service never took it. The saga goes back to what the
// service last held instead. It also asks for the list, which fails as well and leaves the ids
// alone.
it.each([2, 3])('two quick presses during an outage leave what the service holds: channel %d', async (id) => {
  fakeGateway(async () => ({ status: 500 }));
  const store = createStore();
  store.dispatch(toggleChannelSubscriptionRequest('zone', id));
  store.dispatch(toggleChannelSubscriptionRequest('zone', id));
  await flushReplies();
  await flushReplies();
  expect(store.zones()).toEqual([1, 2]);
});

it.each([
  ['answered before the change', false],
  ['answered after it', true],
])('a list asked for before a change, and %s, is asked for again', async (_case, isLast) => {
  const list = createGate();
  const change = createGate();
  let followed = [1, 2];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_url, { method } = {}) => {
    // Read before the wait: the answer tells what the service held when it was asked, however late
    // it arrives. This makes the first list outdated in both cases.
    const zone = followed;
    await (method === 'POST' ? change : list).opened;
    if (method === 'POST') followed = [1, 2, 3];
    return new Response(JSON.stringify({ zone }));
  });
  const store = createStore();
  const seen = new Set<unknown>();
  store.dispatch(getChannelSubscriptionListRequest());
  await flushReplies();
  store.dispatch(toggleChannelSubscriptionRequest('zone', 3));
  // Listening starts after the press, so the list 1, 2 from before isn't collected. From here on
  // 1, 2 must not show even for a moment, which a check of the final list alone would miss.
  store.subscribe(() => seen.add(String(store.zones())));
  for (const gate of isLast ? [change, list] : [list, change]) {
    gate.open();
    await flushReplies();
  }
  expect([...seen]).toEqual(['1,2,3']);
});

it('keeps the channels when their list fails to load, and drops one that comes after the logout', async () => {
  const { open, opened } = createGate();
  const reply = { body: { zone: [9] } };
  // Looked up anew at each request, so the test can change the answer halfway without a second
  // spy.
  let answer: () => Promise<object> = async () => ({ status: 500 });
  fakeGateway(() => answer());
  const store = createStore();
  store.dispatch(getChannelSubscriptionListRequest());
  await flushReplies();
  expect(store.zones()).toEqual([1, 2]);

  answer = () => opened.then(() => reply);
  store.dispatch(getChannelSubscriptionListRequest());
  store.dispatch(logoutSuccess());
  store.dispatch(MyContentActions.reset());
  open();
  await flushReplies();
  // The reset removes the entry for zones altogether, so the late 9 would show here, as would an
  // empty array.
  expect(store.zones()).toBeUndefined();
});
