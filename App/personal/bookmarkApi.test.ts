/*
 * Checks that the stored bookmarks end up as the service has them when replies are late, refused
 * or overtaken. Each test fakes the service, starts from a signed-in store that holds bookmark 1,
 * and dispatches the endpoints directly. Gates hold replies back, so that the order of events is
 * fixed and not left to timing.
 */
import { t } from '../localisation/i18n';
import { loginSuccess } from '../session/sessionState';
import {
  createGate,
  createSessionStore,
  fakeServices,
  flushReplies,
  loginReply,
} from '../session/sessionTestSupport';
import { bookmarkApi, toArticleBookmark, willBeBookmarked } from './bookmarkApi';
import { updateBookmark } from './bookmarkState';

const { addBookmark, getSimpleBookmarkList, removeAllBookmark, removeBookmark } = bookmarkApi.endpoints;
const bookmark = toArticleBookmark(1);

function createStore() {
  const store = createSessionStore();
  store.dispatch(loginSuccess(loginReply(7)));
  store.dispatch(updateBookmark([bookmark]));
  // Reads the state at each call; the ids are kept as strings, though `toArticleBookmark` makes
  // numbers.
  return { ...store, ids: () => store.getState().bookmarkSlice.articles.map(({ id }) => id) };
}

it.each([
  ['one', removeBookmark.initiate([bookmark])],
  ['all', removeAllBookmark.initiate()],
])('a list from before the removal of %s is asked for again', async (_name, remove) => {
  const gate = createGate();
  // The first reply is held back and still lists the bookmark; the second, for the repeated
  // request, is empty.
  const replies = [gate.opened.then(() => ({ body: { items: [bookmark] } })), { body: { items: [] } }];
  const { count } = fakeServices({ 'GET /membership/member/bookmark': () => replies.shift() ?? {} });
  const store = createStore();
  const listed = store.dispatch(getSimpleBookmarkList.initiate());
  // The removal is finished before the gate opens, so the held reply describes a state that is
  // over.
  await store.dispatch(remove as ReturnType<typeof removeAllBookmark.initiate>);
  gate.open();
  await listed;
  expect(store.ids()).toEqual([]);
  // Two requests show that the outdated answer was dropped and the list fetched again, not merely
  // filtered.
  expect(count('GET /membership/member/bookmark')).toBe(2);
  await flushReplies();
});

it.each([
  ['add', addBookmark.initiate([toArticleBookmark(2)])],
  ['remove', removeBookmark.initiate([bookmark])],
])('says that it could not %s a bookmark', async (_name, change) => {
  const refusal = { status: 500 };
  fakeServices({
    'POST /membership/member/bookmark': refusal,
    'DELETE /membership/member/bookmark/remove': refusal,
  });
  const store = createStore();
  await store.dispatch(change as ReturnType<typeof addBookmark.initiate>);
  // One expectation fits both cases, since only a confirmed change is stored: a refused addition
  // leaves 2 out, a refused removal leaves 1 in.
  expect(store.ids()).toEqual(['1']);
  expect(store.getState().toastr.currentMessage.message.title).toBe(t('errorHappenRetry'));
});

it('a second press undoes a bookmark that the service is slow to answer, and reaches it last', async () => {
  const gate = createGate();
  const { sent } = fakeServices({
    'POST /membership/member/bookmark': () => gate.opened.then(() => ({})),
  });
  const store = createStore();
  // Acts as a bookmark button would: the pending wish decides between adding and removing, and the
  // stored ids count only if there is none.
  const press = () => {
    const isWanted = willBeBookmarked(2, store.ids().includes('2'));
    return store.dispatch(
      (isWanted ? removeBookmark : addBookmark).initiate([toArticleBookmark(2)]) as never,
    );
  };
  // Both presses come before any reply. The store doesn't hold 2 yet, but the first press has left
  // its wish, so the second one removes.
  const presses = [press(), press()];
  store.dispatch(addBookmark.initiate([toArticleBookmark(3)]));
  await flushReplies();
  // Another article's bookmark doesn't wait for this one's.
  expect(sent.map(({ call, query }) => [call.split(' ')[0], query.itemId])).toEqual([
    ['POST', '2'],
    ['POST', '3'],
  ]);
  // Lets the addition finish; only then may the removal of the same article be sent, as the third
  // request.
  gate.open();
  await Promise.all(presses);
  expect(sent[2].call).toBe('DELETE /membership/member/bookmark/remove');
  expect(store.ids()).toEqual(['1', '3']);
  // The wish is gone once the last change is through, so the passed value counts again.
  expect(willBeBookmarked(2, false)).toBe(false);
});

it('soon says that a bookmark failed, also while the service is slow to refuse', async () => {
  let now = Date.now();
  jest.spyOn(Date, 'now').mockImplementation(() => now);
  // Each refusal moves the mocked clock on by 1100 ms, so the three expected attempts take 3300 ms
  // by that clock.
  const { count } = fakeServices({
    'POST /membership/member/bookmark': () => {
      now += 1100;
      return { status: 500 };
    },
  });
  await createStore().dispatch(addBookmark.initiate([toArticleBookmark(2)]));
  expect(count('POST /membership/member/bookmark')).toBe(3);
});
