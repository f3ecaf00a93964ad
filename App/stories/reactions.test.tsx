/*
 * Sends reaction requests through a store while fakeServices answers for the network, and checks
 * both the counts a reader sees and what the service receives. The start helper seeds a store with
 * a config and totals; keepReactions adds a service that remembers what it holds. Where the order
 * of answers matters, a gate holds one back until the test opens it, and flushReplies lets
 * outstanding replies arrive before the counts are read. One test renders the floating bar, to
 * follow a press through a login.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { getReactionList, handleFeedItems } from '../article/renderObjects/feedItems';
import { authApi } from '../session/authApi';
import { loginSuccess } from '../session/sessionState';
import {
  createGate,
  createSessionStore,
  fakeServices,
  flushReplies,
  loginReply,
} from '../session/sessionTestSupport';
import { TokenActions } from '../session/tokens/tokensState';
import { reactionApi } from './reactionApi';
import { combineReactionDataSelector, topReactionSelector } from './reactionSelectors';
import {
  addReactionRequest,
  loadMyReactionsRequest,
  loadMyReactionsSuccess,
  loadReactionConfigsSuccess,
  updateArticleReactionTotalCount,
  updateBatchReactionTotalCount,
} from './reactionsState';
import { FloatingReactionBar } from './reactionWidgets/FloatingReactionBar';
import type { OnLoggedIn } from './reactionWidgets/useReactionPicker';

const appId = 'zelopgc';
/**
 * The last test depends on this value: its feed item with article id 1 has to end up under this
 * refId.
 */
const refId = 'article/1';
const reaction = (reactionId: string) => ({
  reactionId,
  reactionName: `name-${reactionId}`,
  imgBeforeReactionUrl: 'before',
  imgAfterReactionUrls: 'after',
});
const config = {
  mode: 'multiplePick1',
  isRevocable: true,
  upperLimitPerReaction: 1,
  allowedReactions: ['a', 'b', 'c', 'd'].map(reaction),
};

/**
 * Only a and b get a total, so c and d begin at 0, and the reader holds nothing yet. The changes
 * replace single fields of the config.
 */
function start(changes = {}) {
  const store = createSessionStore();
  store.dispatch(loadReactionConfigsSuccess({ [appId]: { ...config, ...changes } }));
  store.dispatch(
    updateArticleReactionTotalCount({
      refId,
      reactions: [
        { reactionId: 'a', totalCount: 10 },
        { reactionId: 'b', totalCount: 5 },
      ],
    }),
  );
  const counts = () => combineReactionDataSelector(store.getState(), { appId, refId });
  // Unlike doAddCount, this doesn't look up the held reaction: a test that replaces one has to
  // name it as recentReactionId.
  const add = (reactionId: string, recentReactionId?: string) =>
    store.dispatch(
      reactionApi.endpoints.addReaction.initiate({
        appId,
        refId,
        reactionId,
        recentReactionId,
        increment: 1,
        rawTotalCount: counts().totalCounts[reactionId],
      }),
    );
  return { store, counts, add };
}

// Silences the warnings and records them, since a test below looks into what was logged.
beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());
afterEach(() => jest.restoreAllMocks());

test('another reaction takes the place of the held one and is sent as such', async () => {
  const { sent } = fakeServices({});
  const { counts, add } = start();
  await add('a');
  await add('b', 'a');
  // The total of a goes from 10 to 11 and back to 10 when b takes its place; b goes from 5 to 6.
  expect(counts()).toEqual({
    myCounts: { a: 0, b: 1, c: 0, d: 0 },
    totalCounts: { a: 10, b: 6, c: 0, d: 0 },
  });
  // The first reaction is posted and its replacement patched. The PATCH names only the new
  // reaction, not the one it replaces.
  expect(sent.map(({ call, fields }) => [call.split(' ')[0], fields])).toEqual([
    ['POST', { reactions: { count: 1, reactionId: 'a' }, refId }],
    ['PATCH', { reactions: { count: 1, reactionId: 'b' }, refId }],
  ]);
});

test.each([
  ['within its limit', 5, 2],
  ['never above its limit', 1, 1],
])('a refused reaction stays, and the next one brings it along %s', async (_name, limit, expected) => {
  const { sent } = fakeServices({ 'POST /reaction/reactions': { status: 500 } });
  const { counts, add } = start({ mode: 'multiple', upperLimitPerReaction: limit });
  await add('a');
  await add('a');
  // Both requests were refused, yet both presses stay in the reader's count, and the total is 10 +
  // 2.
  expect(counts().myCounts.a).toBe(2);
  expect(counts().totalCounts.a).toBe(12);
  // The second request carries the refused press too: 1 + 1 makes 2 under a limit of 5, while a
  // limit of 1 cuts it down to 1.
  expect(sent[1].fields).toEqual({ reactions: { count: expected, reactionId: 'a' }, refId });
  // The failed requests are logged, but the token they were sent with must not show up in the log.
  expect(JSON.stringify(jest.mocked(console.warn).mock.calls)).not.toContain('Bearer');
});

test('taking back waits for the service', async () => {
  // The reply is a function that reads this variable for each request, so the same service can
  // refuse first and agree later.
  let status = 500;
  fakeServices({ 'DELETE /reaction/reactions': () => ({ status }) });
  const { store, counts, add } = start();
  await add('a');
  const revoke = () =>
    store.dispatch(reactionApi.endpoints.revokeReaction.initiate({ appId, refId, reactionId: 'a' }));
  await revoke();
  // After the refusal the reaction is still there. The second attempt goes through and brings the
  // count to 0 and the total from 11 back to 10.
  expect(counts().myCounts.a).toBe(1);
  status = 200;
  await revoke();
  expect([counts().myCounts.a, counts().totalCounts.a]).toEqual([0, 10]);
});

/** A service like the real one: one reaction for each target, and a refusal to take back what isn't there. */
function keepReactions() {
  let held: unknown;
  // Each request takes the first gate off this list and waits for it; with the list empty it is
  // answered without waiting.
  const late: ReturnType<typeof createGate>[] = [];
  const service = {
    isDown: false,
    losesAnswer: false,
    endsWithRefusal: false,
    // A function, because a plain property would keep the value from the moment the object was
    // made.
    held: () => held,
    late,
    sent: [] as string[],
  };
  const answer = (method: string) => async (request: { fields: Record<string, unknown> }) => {
    // POST and PATCH carry the id within "reactions"; the fallback reads it from the fields
    // themselves, for a DELETE.
    const { reactionId } = (request.fields.reactions ?? request.fields) as { reactionId: string };
    service.sent.push(`${method} ${reactionId}`);
    // Both flags are read before the wait, so a line cut later doesn't touch a request already
    // under way. In "a!-" the late POST of a still succeeds and only the DELETE fails, which
    // leaves a held. Clearing losesAnswer at once limits it to one request.
    const { isDown, losesAnswer } = service;
    service.losesAnswer = false;
    await late.shift()?.opened;
    if (isDown) throw new TypeError('Network request failed');
    // A POST is refused while a different reaction is held, but repeating the held one passes.
    // PATCH and DELETE need something to be held, and a DELETE must name exactly that.
    const isRefused = method === 'POST' ? held && held !== reactionId : !held;
    if (isRefused || (method === 'DELETE' && held !== reactionId)) {
      // For "%": the refusal itself still arrives, and whatever is sent after it fails.
      service.isDown ||= service.endsWithRefusal;
      return { status: 404 };
    }
    // The change is made before the answer may get lost, so the caller sees a failure although the
    // service holds the new state.
    held = method === 'DELETE' ? undefined : reactionId;
    if (losesAnswer) throw new TypeError('Network request failed');
    return {};
  };
  fakeServices(
    Object.fromEntries(
      ['POST', 'PATCH', 'DELETE'].map((method) => [`${method} /reaction/reactions`, answer(method)]),
    ),
  );
  return service;
}

describe('what the reader pressed last is shown and held', () => {
  /**
   * "-" takes back what is shown, "!" cuts the line, "%" does so after the next refusal, "~" brings it back, "?" loses
   * one answer; "," waits for all.
   */
  test.each([
    ['offline, taken back and given anew', '!a,-,~a,', 'a'],
    ['offline, taken back online', '!a,~-,', undefined],
    ['offline, replaced online', '!a,~b,', 'b'],
    ['replaced offline, then taken back', 'a,!b,~-,', undefined],
    ['replaced offline, taken back and given anew', 'a,!b,~-a,', 'a'],
    ['given and taken back quickly', 'a-', undefined],
    ['given, taken back and given again quickly', 'a-a', 'a'],
    ['given, taken back and another given quickly', 'a-b', 'b'],
    ['a choice changed quickly', 'abcb-d', 'd'],
    ['taken back while another is chosen', 'a,-ba', 'a'],
    ['the taking back of a late one fails', 'a!-', 'a'],
    ['a replaced one comes back when the line is cut', 'a,!b,-,', 'a'],
    ['given unheard, then replaced', '?a,b,', 'b'],
    ['replaced unheard, then taken back', 'a,?b,-,', undefined],
    ['replaced unheard, then taken back while the line is cut', 'a,?b,%-,~-,', undefined],
    ['taken back unheard, then again', 'a,?-,-,', undefined],
    ['taken back unheard, then replaced', 'a,?-,b,', 'b'],
  ])('%s: %s', async (_name, presses, expected) => {
    const service = keepReactions();
    const { store, counts, add } = start();
    // The id of the first reaction with a count above zero, or undefined when none is shown.
    const shown = () => Object.entries(counts().myCounts).find(([, count]) => count)?.[0];
    const gate = createGate();
    // The first answer is late where the reader doesn't wait for it.
    if (!presses.includes(',')) service.late.push(gate);
    // In a script without commas the replies are flushed after each press, but the first answer
    // stays behind the gate. For "a-b" the POST of a is under way while "-" and "b" are pressed,
    // and opening the gate afterwards must lead to b.
    for (const press of presses) {
      // A press acts on what is shown at that moment: "-" takes back this id, and a letter sends
      // it as the reaction to be replaced.
      const reactionId = shown() ?? '';
      if (press === '!') service.isDown = true;
      else if (press === '%') service.endsWithRefusal = true;
      else if (press === '~') Object.assign(service, { isDown: false, endsWithRefusal: false });
      else if (press === '?') service.losesAnswer = true;
      else if (press === ',') await flushReplies();
      else if (press !== '-') add(press, reactionId);
      else store.dispatch(reactionApi.endpoints.revokeReaction.initiate({ appId, refId, reactionId }));
      if (!presses.includes(',')) await flushReplies();
    }
    gate.open();
    await flushReplies();
    // Compares the store and the service with the same value, so a screen that is right over a
    // service that holds something else fails too.
    expect([shown(), service.held()]).toEqual([expected, expected]);
  });
});

test('what waits for its turn at the logout is not sent, nor waited for, in the name of the next member', async () => {
  const service = keepReactions();
  const gate = createGate();
  service.late.push(gate);
  const { store, counts, add } = start();
  store.dispatch(loginSuccess(loginReply(7)));
  add('a');
  // This one has to wait, since the answer to a is held back by the gate.
  add('b', 'a');
  await store.dispatch(authApi.endpoints.logout.initiate());
  store.dispatch(loginSuccess(loginReply(8)));
  // Awaited while the gate is still closed: if c had to wait for the answer to a, the test would
  // not get past this line.
  await add('c');
  gate.open();
  await flushReplies();
  expect(service.sent).toEqual(['POST a', 'POST c']);
  // The answer to a arrives after the second login and must not add a to the next member's counts.
  expect(counts().myCounts).toEqual({ a: 0, b: 0, c: 1, d: 0 });
});

test.each([
  ['is shown', 1],
  ['was left over by a logout', 0],
])(
  'a reaction whose confirmation was lost and that %s is held once the service lists it',
  async (_name, count) => {
    fakeServices({
      'DELETE /reaction/reactions': { status: 500 },
      'GET /reaction/reactions/me/recent': {
        body: { reactions: { [refId]: [{ reactionId: 'c', count: 1 }] } },
      },
    });
    const { store, counts } = start();
    // Starts from a record whose increment is still pending, once with the reaction shown and once
    // with a count of 0.
    store.dispatch(loadMyReactionsSuccess({ [refId]: [{ reactionId: 'c', count, pendingIncrement: 1 }] }));
    await store.dispatch(reactionApi.endpoints.loadMyReactions.initiate());
    await store.dispatch(reactionApi.endpoints.revokeReaction.initiate({ appId, refId, reactionId: 'c' }));
    // The service's list gives c a count of 1 in both cases, and the refused removal after it must
    // leave that count alone.
    expect(counts().myCounts.c).toBe(1);
  },
);

test.each([401, 403])(
  'own reactions refused with %i are asked for again when the token changed',
  async (status) => {
    const gate = createGate();
    const { sent } = fakeServices({
      'GET /reaction/reactions/me/recent': async ({ headers }) => {
        // Holds the answer until the test has changed the token and called load a second time.
        await gate.opened;
        return headers.get('authorization') === 'Bearer new'
          ? { body: { reactions: { [refId]: [{ reactionId: 'b', count: 1 }] } } }
          : { status };
      },
    });
    const { store, counts } = start();
    const load = () =>
      store.dispatch(reactionApi.endpoints.loadMyReactions.initiate(undefined, { forceRefetch: true }));
    store.dispatch(loginSuccess(loginReply(7)));
    load();
    store.dispatch(TokenActions.generateTokensSuccess({ pgcReaction: { token: 'new' } } as never));
    load();
    gate.open();
    await flushReplies();
    // One request that was refused and one with the new token. The second call of load must not
    // lead to a third.
    expect(sent).toHaveLength(2);
    expect(counts().myCounts.b).toBe(1);
    // The refusal of the first request must not leave the store marked as loading.
    expect(store.getState().reactions.isLoadingMyReactions).toBe(false);
  },
);

test('own reactions from before a change are loaded again, once it is settled', async () => {
  const list = createGate();
  const change = createGate();
  let held = 'a';
  const { count } = fakeServices({
    'GET /reaction/reactions/me/recent': async () => {
      // The list is put together before the wait, so the first answer names a however late it
      // arrives.
      const body = { reactions: { [refId]: [{ reactionId: held, count: 1 }] } };
      await list.opened;
      return { body };
    },
    'PATCH /reaction/reactions': async () => {
      await change.opened;
      held = 'b';
      return {};
    },
  });
  const { store, counts, add } = start();
  store.dispatch(loadMyReactionsSuccess({ [refId]: [{ reactionId: 'a', count: 1 }] }));
  store.dispatch(reactionApi.endpoints.loadMyReactions.initiate());
  await flushReplies();
  const seen = new Set<number>();
  add('b', 'a');
  // Subscribed after the press, the set collects the count of b at each later change of the store.
  store.subscribe(() => seen.add(counts().myCounts.b));
  // The old list arrives while the change is still under way, which is the order that could put a
  // back on the screen.
  list.open();
  await flushReplies();
  change.open();
  await flushReplies();
  // A single value of 1 means that b did not drop to 0 in between, neither with the old list nor
  // with the new one.
  expect([...seen]).toEqual([1]);
  // The first list was asked for before the change, so a second one is loaded after it.
  expect(count('GET /reaction/reactions/me/recent')).toBe(2);
  expect(store.getState().reactions.isLoadingMyReactions).toBe(false);
});

test('the top reactions: the own one first, then the most given', () => {
  const totals = { a: 5, b: 0, c: 7, d: 2 };
  const ids = (own?: string) =>
    topReactionSelector(
      totals,
      3,
      own ? reaction(own) : undefined,
    )(config).map(({ reactionId }) => reactionId);
  // With no total, b drops out. When d is the reader's own, it leads despite its total of 2, and c
  // and a fill the two places left.
  expect(ids()).toEqual(['c', 'a', 'd']);
  expect(ids('d')).toEqual(['d', 'c', 'a']);
});

interface PickedReaction {
  isLoginLeft?: boolean;
  loaded?: { reactionId: string; count: number }[];
  /**
   * The expected count of b for the reader, and below it the expected number of POST requests.
   */
  own: number;
  posts: number;
}
test.each<[string, PickedReaction]>([
  ['is given once the own reactions are known', { own: 1, posts: 1 }],
  ['is not given again', { loaded: [{ reactionId: 'b', count: 1 }], own: 1, posts: 0 }],
  ['is forgotten by a reader who leaves the login', { isLoginLeft: true, own: 0, posts: 0 }],
])('a reaction picked before the login %s', async (_name, { isLoginLeft, loaded = [], own, posts }) => {
  const { count } = fakeServices({});
  const { store, counts } = start();
  // Acts as a caller that opens a login: it hands over the picked id and, for a reader who leaves,
  // calls the function it got back.
  const pick = (id: string, onLoggedIn: OnLoggedIn) => {
    const forget = onLoggedIn(id);
    if (isLoginLeft) forget();
  };
  await render(
    <Provider store={store}>
      <FloatingReactionBar appId={appId} refId={refId} onPress={pick} />
    </Provider>,
  );
  // Nobody is logged in here, so the press changes no count and only reaches pick.
  await fireEvent.press(screen.getByLabelText('name-b'));
  // The picker gives the reaction when it sees loading go from true to false. Start and end are
  // dispatched in separate acts so that the bar renders in between; otherwise the hook could miss
  // the change.
  await act(async () => store.dispatch(loadMyReactionsRequest()));
  await act(async () => store.dispatch(loadMyReactionsSuccess({ [refId]: loaded })));
  await act(flushReplies);
  expect(counts().myCounts.b).toBe(own);
  expect(count('POST /reaction/reactions')).toBe(posts);
});

test('a page that brings the same totals again changes nothing', () => {
  const { store, counts } = start();
  // A reaction of the reader's own, which the page below doesn't mention, so that the records hold
  // more than the page brings.
  store.dispatch(addReactionRequest({ appId, refId, reactionId: 'c', increment: 1, rawTotalCount: 0 }));
  const again = () =>
    store.dispatch(
      updateArticleReactionTotalCount({ refId, reactions: [{ reactionId: 'a', totalCount: 3 }] }),
    );
  again();
  // Taken after the first repeat, because that one still changes the total of a. The second brings
  // nothing new, and toBe asks for the very same object, not just an equal one.
  const before = counts();
  again();
  expect(counts()).toBe(before);
});

test('ids sent as numbers are those of the reactions', async () => {
  // Config, own reactions and feed each send the id as the number 1. The selector compares ids
  // with ===, so a number in one place and a string in another would not match and the counts
  // would read 0.
  const allowedReactions = [{ ...reaction(''), reactionId: 1 }];
  fakeServices({
    'GET /reaction/configs': { body: { configs: { [appId]: { ...config, allowedReactions } } } },
    'GET /reaction/reactions/me/recent': { body: { reactions: { [refId]: [{ reactionId: 1, count: 1 }] } } },
  });
  const { store, counts } = start();
  await store.dispatch(reactionApi.endpoints.getConfigs.initiate());
  await store.dispatch(reactionApi.endpoints.loadMyReactions.initiate());
  const data = { articleId: 1, socialReactions: [{ reactionId: 1, totalCount: 4 }] };
  const page = handleFeedItems([{ type: 'zelopgc_article', data }]);
  store.dispatch(updateBatchReactionTotalCount(getReactionList(page)));
  expect(counts()).toEqual({ myCounts: { 1: 1 }, totalCounts: { 1: 4 } });
});
