/*
 * Runs the article saga against the real root reducer, with a mocked navigator and a canned reply
 * in place of the server. The first table checks what failed loads do to the page, the deep link,
 * the toast and the history; the second checks how damaged replies are mended.
 */
import { configureStore } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import type { NewsfeedApiClient } from '../lists/NewsfeedApiClient';
import { addBrowsingHistory } from '../personal/browsingHistoryState';
import { navigationRef } from '../shell/navigation/navigation';
import { rootReducer } from '../shell/store/rootReducer';
import { getArticle } from './articleSagas';
import { ArticleActions } from './articleState';

/** A stack of routes as the navigation would hold it. */
function openPages(...pages: { name: string; params?: object }[]) {
  // Looks at the list on each call, so a page popped by goBack is no longer the current one.
  jest.spyOn(navigationRef, 'getCurrentRoute').mockImplementation(() => pages.at(-1) as never);
  jest.spyOn(navigationRef, 'canGoBack').mockReturnValue(true);
  jest.spyOn(navigationRef, 'goBack').mockImplementation(() => {
    pages.pop();
  });
  // Code that goes through current meets the mocked methods as well.
  navigationRef.current = navigationRef as never;
  return pages;
}

async function load(reply: object) {
  const sagas = createSagaMiddleware();
  const store = configureStore({
    reducer: rootReducer,
    middleware: (getDefault) => getDefault({ serializableCheck: false, immutableCheck: false }).concat(sagas),
  });
  // Stored as a videostory although the saga removes it as an article; a 404 is expected to clear
  // it all the same.
  store.dispatch(addBrowsingHistory({ type: 'videostory', itemId: '7' }));
  const client = { getArticle: async () => reply } as unknown as NewsfeedApiClient;
  // Runs the worker without its watcher and waits for its end, including the real half-second
  // delay after a 404.
  await sagas.run(getArticle, client, ArticleActions.articleRequest('7')).toPromise();
  return store.getState();
}

const home = { name: 'Home' };
const article = { name: 'ArticleDetail', params: { articleId: 7 } };
const gone = { ok: false, status: 404, problem: 'CLIENT_ERROR' };
/**
 * The outer data is the body of the reply, the inner one a field within it.
 */
const moved = { data: { data: { redirectUrl: 'https://www.zelo.example/article/8' } } };

// The number is how many pages remain. With a 404 and a new address both steps could close the
// page, yet only one may go.
it.each([
  ['a removed article closes its page', gone, [home, article], 1, null],
  ['a page that the reader has left closes nothing else', gone, [home], 1, null],
  ['a removed article that moved closes one page', { ...gone, ...moved }, [home, article], 1, '/article/8'],
  [
    'a moved article opens at its new address',
    { ...gone, status: 410, ...moved },
    [home, article],
    1,
    '/article/8',
  ],
  ['a failed load leaves the page open', { ...gone, status: 500 }, [home, article], 2, null],
])('%s', async (_case, reply, pages, pagesLeft, link) => {
  const open = openPages(...pages);
  const state = await load(reply);
  expect(open).toHaveLength(pagesLeft);
  // A null link stays null here, which requires that no deep link was set.
  expect(state.deepLink.deeplink?.link ?? null).toEqual(link && expect.stringContaining(link));
  const isGone = reply.status === 404;
  expect(state.toastr.currentMessage.message.title).toBe(isGone ? '頁面已下架或轉移。' : '');
  // Only a 404 clears the history; a 410 with a new address keeps the entry.
  expect(Object.keys(state.browsingHistory.browsingHistoryDetails)).toHaveLength(isGone ? 0 : 1);
});

// Gaps in a list are dropped, but a broken paragraph becomes an empty one and keeps its place.
it.each<[string, object, object]>([
  ['a list that is none', { blocks: {}, socialReactions: 5 }, { blocks: [], socialReactions: [] }],
  ['gaps in a list', { authors: [null, { publishName: '甲' }] }, { authors: [{ publishName: '甲' }] }],
  ['a record in place of a text', { title: {} }, { title: undefined }],
  ['a number in place of a record', { mainImage: 5 }, { mainImage: undefined }],
  [
    'a block with a broken paragraph',
    { blocks: [null, { blockType: 'text', htmlTokens: [5, [null, { content: '文' }]] }] },
    { blocks: [{ blockType: 'text', htmlTokens: [[], [{ content: '文' }]] }] },
  ],
])('%s leaves the rest of an article', async (_case, broken, kept) => {
  const data = { articleId: 7, title: '題', teaser: ['導語'], blocks: [], ...broken };
  const { article } = await load({ ok: true, data });
  expect(article.data.get('7')).toMatchObject({ hasDetail: true, teaser: ['導語'], ...kept });
});
