/*
 * Runs the comment endpoints on a real Redux store with only `fetch` replaced, and checks what is
 * sent and what the list, the editor and the toast show afterwards. A test queues its replies in
 * `answers`, and `fetchMock` takes them from the front as requests go out, so their order in the
 * queue matters. Races are staged with replies that wait for a gate or a held promise, which lets
 * a test choose the answer that comes last. The hooks give each test an empty queue and reset the
 * API state of its stores.
 */
import { configureStore, type UnknownAction } from '@reduxjs/toolkit';
import { reducer as toastr } from '../../design/toast/toastrState';
import { loginSuccess, logoutSuccess, sessionReducer as session } from '../../session/sessionState';
import { createGate, flushReplies, loginReply } from '../../session/sessionTestSupport';
import { tokensReducer as tokens } from '../../session/tokens/tokensState';
import type { RootState } from '../../shell/store/rootState';
import { commentsSelector, isFetchingCommentsSelector } from '../commentsSelectors';
import { reducer as comments, initAppTypeRequest } from '../commentsState';
import {
  reducer as commentsUI,
  editorStateSelector,
  latestCommentSelector,
  tellEditor,
} from '../commentsUIState';
import { CommentDisplayMode, type CommentRecord } from '../commentTypes';
import { createCommentActions } from '../screen/commentActions';
import { commentApi } from './commentApi';
import type { WireComment } from './commentWire';
import { showWithEmoticons } from './emoticons';

const appType = 'zelo';
const thread = { appType, mainId: '9' };
const form = { commentTitle: '題', commentUrl: '/a/9', formCategoryId: '5' };
const {
  addComment,
  addCommentReaction,
  deleteComment,
  editComment,
  getComments,
  getReplies,
  revokeCommentReaction,
} = commentApi.endpoints;

/**
 * Holds functions, so a reply is made, or starts to wait, only when its request arrives.
 */
let answers: (() => Promise<Response> | Response)[];
const fetchMock = jest.fn(async (_request: Request) => {
  const answer = answers.shift();
  // An empty queue acts like a lost connection, with the kind of error `fetch` itself throws.
  // Several tests leave the queue empty on purpose to get a failure.
  if (!answer) throw new TypeError('Network request failed');
  return answer();
});
const json = (body: object, status = 200) => new Response(JSON.stringify(body), { status });
/**
 * Makes a new `Response` at each call, because a body can be read only once.
 */
const answer = (body: object, status?: number) => () => json(body, status);

/**
 * Collected so that `afterEach` can reach the stores, which are local to the tests.
 */
const stores: { dispatch(action: UnknownAction): unknown }[] = [];
function createStore(accessToken = 'app token') {
  const store = configureStore({
    reducer: { comments, commentsUI, session, toastr, tokens, [commentApi.reducerPath]: commentApi.reducer },
    middleware: (defaults) =>
      defaults({ immutableCheck: false, serializableCheck: false }).concat(commentApi.middleware),
    // Without batching, subscribers hear of a change at once and not after a timer or a frame.
    enhancers: (defaults) => defaults({ autoBatch: false }),
  });
  stores.push(store);
  const userInfo = { userId: 'zelo_42', userToken: 'reader token' };
  const data = { accessToken, apiDomain: 'https://comments.example', appId: 'zelo', userInfo };
  store.dispatch(initAppTypeRequest({ appType, data }));
  // The store has fewer slices than the app's, hence the cast; the selectors used here must find
  // theirs among the reducers above.
  const state = () => store.getState() as unknown as RootState;
  return {
    ...store,
    // This and the readers below look into the state at each call, so they can be used before and
    // after a step.
    editor: () => editorStateSelector(appType, '9')(state()),
    latest: () => latestCommentSelector(appType, '9')(state()),
    list: () => commentsSelector(appType, '9')(state()),
    isFetching: () => isFetchingCommentsSelector(appType, '9')(state()),
    toast: () => store.getState().toastr.currentMessage.message.title,
  };
}
type Store = ReturnType<typeof createStore>;

/**
 * Reloads by default, so the answer replaces the list instead of adding to it.
 */
const load = (store: Store, sortType: string, isReload = true) =>
  store.dispatch(
    getComments.initiate({ ...thread, ...form, displayMode: CommentDisplayMode.NORMAL, isReload, sortType }),
  );
/**
 * `hasMore` is true, so a list made from this is not at its end and `loadMore` can ask for another
 * page.
 */
const pageOf = (...commentList: WireComment[]) => ({
  commentList,
  count: '20',
  hasMore: true,
  loadMoreKey: 'k2',
});

// Ends the timers that would drop unused replies a minute from now.
afterEach(() => {
  // `splice(0)` empties the array while handing over its stores, so none is reset again after a
  // later test.
  for (const store of stores.splice(0)) store.dispatch(commentApi.util.resetApiState());
});
beforeEach(() => {
  answers = [];
  // Clears the recorded calls but keeps the implementation, so `mock.calls[0]` is the first
  // request of the test at hand.
  fetchMock.mockClear();
  globalThis.fetch = fetchMock as unknown as typeof fetch;
});

// Comments nest one level deep. An answer to the top-level 12 has itself as parent and '0' for the
// rest; an answer to 77, which stands under 12, still goes under 12 and names 77 and its author
// apart.
it.each([
  [
    { id: 12, parentId: null },
    { parent_id: '12', reply_id: '0', to_user_id: '0' },
  ],
  [
    { id: 77, parentId: '12', authorUserId: 'zelo_8' },
    { parent_id: '12', reply_id: '77', to_user_id: 'zelo_8' },
  ],
])('sends an answer to %j under its top-level comment', async (target, expected) => {
  const store = createStore();
  // The ampersand would split the field in two if the form body were not encoded.
  answers = [answer({ comment: { id: 80, commentParentId: 12, commentContent: '好&妙' } })];
  const replyComment = target as CommentRecord;
  await store.dispatch(addComment.initiate({ ...thread, ...form, commentContent: '好&妙', replyComment }));
  const [request] = fetchMock.mock.calls[0];
  const sent = Object.fromEntries(new URLSearchParams(await request.text()));
  expect([request.method, request.url]).toEqual(['POST', 'https://comments.example/api']);
  expect(sent).toMatchObject({
    ...expected,
    content: '好&妙',
    access_token: 'app token',
    user_id: 'reader token',
  });
  // A text must go without the sticker field, not with an empty one.
  expect(sent).not.toHaveProperty('comment_attachment');
  expect(store.latest()).toMatchObject({ id: 80 });
});

// A known code has a message of its own, another code is added to the general message, and a
// failed status without a code is shown as P0000.
it.each([
  ['a refusal', answer({ applicationCode: 'P0004' }), '發布過於頻密，請稍後再試'],
  ['an unknown refusal', answer({ applicationCode: 'P0001' }), '發生錯誤，請重試 (P0001)'],
  ['a broken service', answer({}, 500), '發生錯誤，請重試 (P0000)'],
])('keeps the text after %s', async (_name, reply, message) => {
  const store = createStore();
  // Puts the text into the editor as typing would, so there is something to lose.
  store.dispatch(tellEditor(thread, 'textHandedUp', '一字不漏') as never);
  answers = [reply];
  await store.dispatch(addComment.initiate({ ...thread, ...form, commentContent: '一字不漏' }));
  // Closing the editor after the failure must not throw the text away either: it stays in
  // 'comment' mode.
  store.dispatch(tellEditor(thread, 'closeWanted') as never);
  expect(store.editor()).toMatchObject({ text: '一字不漏', mode: 'comment', sending: false });
  expect(store.toast()).toBe(message);
});

// These codes come without a comment but count as taken, so the editor is emptied as after a
// success, and only the toast tells the difference.
it.each(['P0022', 'P0023'])('is done with a comment that was taken for review (%s)', async (code) => {
  const store = createStore();
  store.dispatch(tellEditor(thread, 'textHandedUp', '等審核') as never);
  answers = [answer({ applicationCode: code })];
  await store.dispatch(addComment.initiate({ ...thread, ...form, commentContent: '等審核' }));
  expect(store.editor()).toMatchObject({ text: '', mode: 'idle', sending: false });
  expect(store.toast()).toMatch('審核通過後才能正常顯示');
});

// The reader asks for more while the list is being loaded anew after the sending. The wish has to
// wait for that load and then bring the next page.
it('is done with a comment that was taken but not sent back, and loads the list anew', async () => {
  const store = createStore();
  answers = [answer(pageOf({ id: 1, commentContent: '早' }))];
  await load(store, '0');
  store.dispatch(tellEditor(thread, 'textHandedUp', '只此一次') as never);
  const { open, opened } = createGate();
  // In the order they are used: the reply to the sending without a comment in it, the new first
  // page held by the gate, and the page after it.
  answers = [
    answer({ applicationCode: 'P0000' }),
    () => opened.then(() => json(pageOf({ id: 9, commentContent: '只此一次' }))),
    answer(pageOf({ id: 1, commentContent: '早' })),
  ];
  const host = { ...thread, ...form, sortType: '0', tracker: { trackEvent: jest.fn() } };
  const actions = createCommentActions(store as never, () => host as never);
  actions.onSendRequest('只此一次');
  // Lets the sending finish and the reload start, which then stands still at the gate.
  await flushReplies();
  // The reader has reached the end of the former list.
  actions.loadMore();
  open();
  await flushReplies();
  expect(store.editor()).toMatchObject({ text: '', mode: 'idle', sending: false });
  expect(store.toast()).toBe('已成功發表評論');
  // 9 comes from the new first page. 1 is there only because the noted wish fetched another page
  // after it.
  expect(store.list().map(({ id }) => id)).toEqual([9, 1]);
});

it('brings back the former reaction when a change fails, and lets nothing older take back a newer one', async () => {
  const store = createStore();
  // Each of three reactions was given once, and the reader's own is 1.
  const emoticon = {
    socialReactionNum: [1, 2, 3].map((id) => ({ id, num: 1 })),
    socialReactionTotalNum: 3,
    socialReactioning: 1,
  };
  answers = [answer(pageOf({ id: 1, commentContent: '一', emoticon }))];
  await load(store, '1');
  const react = (reactionId: number) =>
    store.dispatch(addCommentReaction.initiate({ appType, commentId: 1, reactionId }));
  const own = () => store.list()[0].socialReactions.userReaction;
  // The queue is empty by now, so this request fails.
  const failing = react(2);
  // Checked before the request has settled: the list shows the new reaction at once.
  expect(own()).toBe(2);
  await failing;
  expect(own()).toBe(1);

  // Both changes fail. The way back must lead to 1, which the service knows, and not to 2, which
  // was only shown for a while.
  answers = [answer({}, 500), answer({}, 500)];
  await Promise.all([react(2), react(3)]);
  expect(own()).toBe(1);

  // The older change fails and the newer one is taken, so the failure of 2 must leave 3 in place.
  answers = [answer({}, 500), answer({})];
  await Promise.all([react(2), react(3)]);
  expect(own()).toBe(3);

  // The page still names 1 as the reader's own, as it was asked for before the press. It must not
  // cover the 2 chosen since.
  answers = [answer(pageOf({ id: 1, commentContent: '一', emoticon })), answer({})];
  await Promise.all([load(store, '1'), react(2)]);
  expect(own()).toBe(2);
});

it('a reaction and its taking back reach the service in turn', async () => {
  const store = createStore();
  const emoticon = { socialReactionNum: [{ id: 1, num: 1 }], socialReactionTotalNum: 1 };
  answers = [answer(pageOf({ id: 1, commentContent: '一', emoticon }))];
  await load(store, '1');
  fetchMock.mockClear();
  const { open, opened } = createGate();
  // The first reply waits at the gate, so the second press is made while the first is still open.
  answers = [() => opened.then(() => json({})), answer({})];
  const reaction = { appType, commentId: 1, reactionId: 1 };
  const presses = [addCommentReaction, revokeCommentReaction].map((press) =>
    store.dispatch(press.initiate(reaction)),
  );
  await flushReplies();
  // The taking back has not left yet. Sent side by side, the two could arrive in the wrong order
  // and leave the reaction standing.
  expect(fetchMock).toHaveBeenCalledTimes(1);
  open();
  await Promise.all(presses);
  const sent = await Promise.all(fetchMock.mock.calls.map(([request]) => request.text()));
  // The `do` field names the operation, so this compares the order in which the requests went out.
  expect(sent.map((text) => new URLSearchParams(text).get('do'))).toEqual([
    'support_comment_expression_info',
    'unsupport_comment_expression_info',
  ]);
  expect(store.list()[0].socialReactions.userReaction).toBe(null);
});

// The member changes between the sending and its reply. Neither a success nor a failure may then
// touch what the next member sees.
it.each([
  ['the comment', answer({ comment: { id: 80, commentContent: '甲' } })],
  ['a refusal', answer({}, 500)],
])("%s that arrives late for one member leaves the next one's text", async (_name, reply) => {
  const store = createStore();
  const { open, opened } = createGate();
  answers = [() => opened.then(reply)];
  store.dispatch(loginSuccess(loginReply(7)));
  const sending = store.dispatch(addComment.initiate({ ...thread, ...form, commentContent: '甲' }));
  // From here on the request belongs to a member who is gone.
  store.dispatch(logoutSuccess());
  store.dispatch(loginSuccess(loginReply(8)));
  store.dispatch(tellEditor(thread, 'textHandedUp', '乙') as never);
  // Taken after the new text is in, and compared as a whole, so a change to any field of the
  // editor would show.
  const before = store.editor();
  open();
  await sending;
  expect(store.editor()).toEqual(before);
  // The late comment is not marked as the latest, and the late failure raises no toast.
  expect([store.latest(), store.toast()]).toEqual([undefined, '']);
});

it('shows the order that was asked for last, whichever answer comes last', async () => {
  const store = createStore();
  // The executor of a promise runs at once, so the real function is in place before `letGo` is
  // called; the empty one only satisfies the type checker.
  let letGo = () => {};
  const popular = new Promise<Response>((resolve) => {
    letGo = () => resolve(json(pageOf({ id: 1, commentContent: '熱' })));
  });
  answers = [() => popular, answer(pageOf({ id: 2, commentContent: '新' }))];
  const first = load(store, '1');
  // The second order is asked for and answered while the first still hangs.
  await load(store, '0');
  letGo();
  await first;
  // The answer for '1' came last but was asked for first, so it is dropped.
  expect(store.list().map(({ id }) => id)).toEqual([2]);
});

// Each row has a name, the change, the service's reply to it, the page the service would give
// afterwards, and the list that must be shown.
it.each<[string, (store: Store) => Promise<unknown>, object, WireComment[], WireComment[]]>([
  [
    'a new comment, although it belongs on a later page',
    (store) => store.dispatch(addComment.initiate({ ...thread, ...form, commentContent: '新' })),
    { comment: { id: 9, commentContent: '新' } },
    [{ id: 1, commentContent: '一' }],
    [
      { id: 9, commentContent: '新' },
      { id: 1, commentContent: '一' },
    ],
  ],
  [
    'a new answer, although it belongs on a later page',
    (store) =>
      store.dispatch(
        addComment.initiate({ ...thread, ...form, commentContent: '覆', replyComment: store.list()[0] }),
      ),
    { comment: { id: 9, commentParentId: 1, commentContent: '覆' } },
    [{ id: 1, commentContent: '一', childrenCount: 5 }],
    [{ id: 1, commentContent: '一', children: [{ id: 9 }] }],
  ],
  [
    'an edited text',
    (store) =>
      store.dispatch(
        editComment.initiate({ ...thread, ...form, comment: store.list()[0], textContent: '改過' }),
      ),
    {},
    [{ id: 1, commentContent: '改過' }],
    [{ id: 1, commentContent: '改過' }],
  ],
  [
    'a deletion',
    (store) => store.dispatch(deleteComment.initiate({ ...thread, comment: store.list()[0] })),
    {},
    [],
    [],
  ],
])('a list from before it leaves %s', async (_name, change, changed, current, expected) => {
  const store = createStore();
  // The list without the change: taking it over would drop a new comment, undo an edit or bring
  // back what was deleted.
  const old = pageOf({ id: 1, commentContent: '一' });
  answers = [answer(old)];
  await load(store, '1');
  let letGo = () => {};
  const late = new Promise<Response>((resolve) => {
    letGo = () => resolve(json(old));
  });
  // The late page goes to the load, the second reply to the change, and the third is ready for a
  // list asked for after it.
  answers = [() => late, answer(changed), answer(pageOf(...current))];
  // Started before the change and not awaited, so its answer is out of date when it comes.
  const loading = load(store, '1');
  await change(store);
  letGo();
  await loading;
  // Brings the shown comments into the form of the table. `children` is left out when there are no
  // replies, as `toEqual` would count an empty list as a difference.
  const shown = store.list().map(({ content, id, replies = [] }) => ({
    id,
    commentContent: content,
    ...(replies.length > 0 && { children: replies.map((reply) => ({ id: reply.id })) }),
  }));
  expect(shown).toEqual(expected);
});

it('asks for more answers again after a failure', async () => {
  const store = createStore();
  const child = { id: 11, commentParentId: 1, commentContent: '覆' };
  // One answer comes along although there are two, so another remains to be fetched.
  answers = [answer(pageOf({ id: 1, commentContent: '一', children: [child], childrenCount: 2 }))];
  await load(store, '1');
  const loadReplies = () =>
    store.dispatch(getReplies.initiate({ appType, commentId: 1, formCategoryId: '5', loadMoreKey: '11' }));
  // Fails, as the only reply in the queue was used for the list.
  await loadReplies();
  // Both flags have to be down: `getReplies` of the screen's actions does nothing while
  // `isFetchingComments` is set.
  expect(store.list()[0].replyInfo).toMatchObject({ isEndOfComments: false, isFetchingComments: false });
  answers = [answer({ commentList: [{ ...child, id: 12 }] })];
  await loadReplies();
  // The fetched answer is put after the one that was there.
  expect(store.list()[0].replies?.map(({ id }) => id)).toEqual([11, 12]);
});

it('sends what can be sent of half an emoji', async () => {
  const store = createStore();
  answers = [answer({ comment: { id: 9, commentContent: '好' } })];
  // The text ends in the first half of a surrogate pair, on which `encodeURIComponent` throws. The
  // half is left out, the rest is sent, and the editor does not stay stuck in sending.
  await store.dispatch(addComment.initiate({ ...thread, ...form, commentContent: '好\ud83d' }));
  const sent = new URLSearchParams(await fetchMock.mock.calls[0][0].text());
  expect([sent.get('content'), store.editor().sending]).toEqual(['好', false]);
});

it('asks for the emoticons again when they are needed and have not come', async () => {
  const store = createStore();
  const show = jest.fn();
  const press = async () => {
    store.dispatch(showWithEmoticons(appType, show) as never);
    // A turn of the timer queue lets the mocked request and what follows from it come to an end.
    await new Promise((resolve) => setTimeout(resolve));
  };
  await press();
  // Without emoticons `show` is not called, and the reader gets a toast instead.
  expect([show.mock.calls.length, store.toast()]).toEqual([0, '發生錯誤，請重試']);
  answers = [answer({ list: { 1: { id: 1, title: '讚' } } })];
  // A press felt in vain is often made again.
  await Promise.all([press(), press()]);
  await press();
  // The two presses made together count as one call, since toggling twice would close again what
  // was opened. The last press adds the second call without a request, so the failed one and the
  // good one are all that were sent.
  expect([show.mock.calls.length, fetchMock.mock.calls.length]).toEqual([2, 2]);
});

it('reads a list with holes', async () => {
  const store = createStore();
  // Empty places stand among the answers and the reactions here, and among the comments in the
  // reply below; they are skipped and the rest is read.
  const holed = {
    id: 1,
    commentContent: '一',
    commentCreatedAt: '1700000000',
    children: [null, { id: 11, commentContent: '覆' }],
    emoticon: { socialReactionNum: [null, { id: 1, num: 2 }], socialReactioning: 0 },
  };
  // `count` and `commentList` come after the spread, so they replace those of `pageOf`.
  answers = [answer({ ...pageOf(), commentList: [null, holed], count: null })];
  await load(store, '1');
  expect(store.isFetching()).toBe(false);
  // The time arrives as a string and is kept as a number, and a `socialReactioning` of 0 means
  // that the reader has no reaction.
  expect(store.list()).toMatchObject([
    {
      id: 1,
      createdAt: 1_700_000_000,
      replies: [{ id: 11 }],
      socialReactions: { reactionCounts: [{ id: 1, count: 2 }], userReaction: null },
    },
  ]);
});

it('lets go of the editor, with its text, when the service never answers; a logout clears it', async () => {
  jest.useFakeTimers();
  const store = createStore();
  store.dispatch(tellEditor(thread, 'textHandedUp', '一字不漏') as never);
  // Like the real `fetch`, this one never settles by itself and rejects only when its signal is
  // aborted.
  fetchMock.mockImplementationOnce(
    ({ signal }) =>
      new Promise((_resolve, reject) => {
        signal.addEventListener('abort', () => reject(signal.reason));
      }),
  );
  const sending = store.dispatch(addComment.initiate({ ...thread, ...form, commentContent: '一字不漏' }));
  expect(store.editor().sending).toBe(true);
  // The request must have been given up after 30 seconds. The async form lets promises run between
  // the timers, which the abort needs to get through.
  await jest.advanceTimersByTimeAsync(30_000);
  await sending;
  // Set back as soon as the waiting is over, so the checks and the cleanup run on real timers.
  jest.useRealTimers();
  expect(store.editor()).toMatchObject({ text: '一字不漏', sending: false });

  // A failure keeps the text for another try, but it belongs to the member and must not outlast
  // the session.
  store.dispatch(logoutSuccess());
  expect(store.editor().text).toBe('');
});

it('sends nothing before the service lets the app in', async () => {
  const store = createStore('');
  await load(store, '1');
  // The list stays marked as loading, so it is not taken for an empty or failed one.
  expect(store.isFetching()).toBe(true);
  await store.dispatch(addComment.initiate({ ...thread, ...form, commentContent: '一' }));
  // The editor is let go at once and does not wait for a reply that cannot come.
  expect([store.editor().sending, store.toast()]).toEqual([false, '']);
  await store.dispatch(getReplies.initiate({ appType, commentId: 1, formCategoryId: '5', loadMoreKey: '' }));
  await store.dispatch(deleteComment.initiate({ ...thread, comment: { id: 1 } as CommentRecord }));
  expect(store.toast()).toBe('發生錯誤，請重試 (P0000)');
  // Covers the calls above together: the list, the sending, the answers and the deletion all stop
  // before the network.
  expect(fetchMock).not.toHaveBeenCalled();
});
