/*
 * Runs the list requests through the app's real reducer and root saga, with only fetch replaced.
 * Each test dispatches an action, waits for the sagas to settle, stops them, and then checks both
 * the requests sent and the state left behind. This covers paging, repeated calls, cancellation,
 * the encoding of ids, and the different ways a failure is stored.
 */
import { configureStore } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import { rootReducer } from '../shell/store/rootReducer';
import { root } from '../shell/store/rootSaga';
import { CommonListActions as Actions } from './commonListState';

// The list sagas log the errors they catch; the silent mock keeps those expected messages out of
// the test output.
jest.spyOn(console, 'error').mockImplementation(() => undefined);

type Reply = { status?: number; body?: unknown };

/** The app's store against services that answer with `answer`; a request left unanswered stays open. */
function startLists(answer: (url: URL) => Reply | undefined) {
  const requests: { url: URL; headers: Record<string, string>; signal: AbortSignal }[] = [];
  global.fetch = jest.fn(
    (address: string, { headers, signal }: { headers: Record<string, string>; signal: AbortSignal }) =>
      new Promise((resolve, reject) => {
        // Rejects on abort as the real fetch does, so a cancelled request ends instead of hanging.
        signal.addEventListener('abort', reject);
        const url = new URL(address);
        requests.push({ url, headers, signal });
        const reply = answer(url);
        // With no answer the promise stays open, and only an abort can end it.
        if (!reply) return;
        const { status = 200, body = {} } = reply;
        resolve({ status, text: async () => JSON.stringify(body) });
      }),
  ) as unknown as typeof fetch;
  const sagas = createSagaMiddleware();
  const store = configureStore({
    reducer: rootReducer,
    middleware: (getDefault) => getDefault({ serializableCheck: false, immutableCheck: false }).concat(sagas),
  });
  const watching = sagas.run(root);
  // Waits 20 ms of real time, which has to be enough for every repeated call of a request to
  // finish.
  const settle = () => new Promise((resolve) => setTimeout(resolve, 20));
  // Takes the same key that getListKey builds, for instance 'zone-7-channelDetail'.
  const listOf = (key: string) => store.getState().commonList.get(key);
  return { store, requests, settle, listOf, stop: () => watching.cancel() };
}

const article = (articleId: number, reactions: object[] = []) => ({
  type: 'zelopgc_article',
  data: { articleId, socialReactions: reactions },
});

// The first call has no offset and must send none; the second passes on the nextOffset 0 from the
// reply, which must reach the address as '0' and not be taken for "no offset".
it('pages the recommended feed with the offset it was given, 0 included', async () => {
  const { store, requests, settle, listOf, stop } = startLists((url) => ({
    body: {
      items: [
        article(url.searchParams.has('offset') ? 2 : 1, [{ reactionId: 'like', totalCount: 3 }]),
        { type: 3 },
      ],
      nextOffset: 0,
      category: { categoryId: 4, publishName: '本地' },
      menu: [{ id: 1, actionType: 'TAG', actionLink: '9', publishName: '天氣' }],
    },
  }));
  store.dispatch(Actions.categoryArticleListRequest('recommend', null));
  await settle();
  store.dispatch(Actions.categoryArticleListRequest('recommend', listOf('recommend')?.nextOffset));
  await settle();
  stop();

  expect(requests.map(({ url }) => [url.pathname, url.searchParams.get('offset')])).toEqual([
    ['/site-gateway/v2/rfeed', null],
    ['/site-gateway/v2/rfeed', '0'],
  ]);
  expect(requests[0].headers).not.toHaveProperty('Authorization');
  expect(requests[0].url.searchParams.get('deviceId')).toBe('test-device');
  // The second page is added after the first. The { type: 3 } item in both replies leaves no row.
  expect(listOf('recommend')?.listItemInfos.map(({ id }) => id)).toEqual(['1', '2']);
  expect(listOf('recommend')).toMatchObject({ listInfo: { listId: 4 }, menuItems: [{ name: '天氣' }] });
  expect(store.getState().reactions.myReactions['article/1']).toMatchObject([{ totalCount: 3 }]);
});

it('gives up after six calls and reports the problem', async () => {
  const { store, requests, settle, listOf, stop } = startLists(() => ({ status: 500 }));
  store.dispatch(Actions.zoneArticleListRequest(null, '7', true));
  await settle();
  stop();
  // One dispatch makes six calls in all before the failure is stored.
  expect(requests).toHaveLength(6);
  expect(listOf('zone-7-channelDetail')).toMatchObject({ fetching: false, error: 'SERVER_ERROR' });
});

// Category 1 is never answered. The request for category 2 takes over, which aborts the first one;
// list 1 then has to end with fetching false and no error, or it could not be asked for again.
it('drops the reply of a list that another took over from, and lets it ask again', async () => {
  const { store, requests, settle, listOf, stop } = startLists((url) =>
    url.pathname.endsWith('/feed/category/1') ? undefined : { body: { items: [article(5)] } },
  );
  store.dispatch(Actions.categoryArticleListRequest('categoryArticle', null, 1));
  store.dispatch(Actions.categoryArticleListRequest('categoryArticle', null, 2));
  await settle();
  stop();
  expect(requests[0].signal.aborted).toBe(true);
  expect(listOf('categoryArticles-1')).toMatchObject({ fetching: false, error: null, listItemInfos: [] });
  expect(listOf('categoryArticles-2')?.listItemInfos).toHaveLength(1);
});

it('lets no id change the path of a request', async () => {
  const { store, requests, settle, listOf, stop } = startLists(() => ({ body: { items: [] } }));
  store.dispatch(Actions.tagListRequest(null, '../hot?x=1'));
  await settle();
  store.dispatch(Actions.tagListRequest(null, '..'));
  await settle();
  stop();
  // The first id is encoded into a single path segment. The second, '..', has nothing to encode,
  // so it is refused before fetch: two dispatches leave one request, and the refusal is stored as
  // CLIENT_ERROR.
  expect(requests.map(({ url }) => url.pathname)).toEqual(['/newsfeed/feed/tag/..%2Fhot%3Fx%3D1']);
  expect(listOf('tag-..')?.error).toBe('CLIENT_ERROR');
});

// A 503 is stored as the number itself and shows no toast, while a 404 is stored as the problem
// name and shows one.
it.each([
  [503, 503, []],
  [404, 'CLIENT_ERROR', ['發生錯誤，請重試']],
])('answers status %s of the video feed with the error %s', async (status, error, toasts) => {
  const { store, settle, listOf, stop } = startLists(() => ({ status }));
  store.dispatch(Actions.ottVideoListRequest(null, null));
  await settle();
  stop();
  const { toastr } = store.getState();
  expect(listOf('ottVideos')).toMatchObject({ fetching: false, error });
  const titles = [toastr.currentMessage.message, ...toastr.messages].map(({ title }) => title);
  expect(titles.filter(Boolean)).toEqual(toasts);
});

// Both bodies arrive as valid JSON with status 200 but in the wrong shape: one has text where the
// items belong, the other is text as a whole.
it.each([{ items: 'none' }, '<html>the login page of a public network</html>'])(
  'keeps a list going when a reply cannot be read: %j',
  async (body) => {
    const { store, settle, listOf, stop } = startLists(() => ({ body }));
    store.dispatch(Actions.categoryArticleListRequest('hotArticle', null));
    await settle();
    stop();
    expect(listOf('hotArticles')).toMatchObject({ fetching: false, error: 'UNKNOWN_ERROR' });
  },
);
