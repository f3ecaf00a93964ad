/*
 * Tests the way of an issue from request to store and hook, using the app's root reducer and issue
 * saga with a client that is answered by hand. Each test builds its own store with start, which
 * lists the requests in the order they were made. A test first causes a request, then awaits the
 * answer of that entry, then reads the state; an entry exists only after its request has gone out.
 */
import { configureStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import createSagaMiddleware from 'redux-saga';
import type { NewsfeedApiClient } from '../../lists/NewsfeedApiClient';
import { latest } from '../../network/latest';
import { addBrowsingHistory } from '../../personal/browsingHistoryState';
import { rootReducer } from '../../shell/store/rootReducer';
import { getIssue } from '../issueSagas';
import { IssueActions, IssueTypes, issueSelector } from '../issueState';
import { useIssue } from './useIssue';

const article = (articleId: number) => ({ id: articleId, data: { articleId } });
/**
 * Builds an answer as the service would send it, with a numeric mediaId and a block without an id.
 * An articleCount of 6 gives articles numbered 1 to 6.
 */
const issue = (issueId: number, articleCount = 0) => ({
  issueId,
  mainImage: { mediaId: 9 },
  blocks: [
    { blockType: 'related', articles: Array.from({ length: articleCount }, (_, id) => article(id + 1)) },
  ],
});

/** A store whose issue requests wait for their answers. */
function start() {
  const asked: { issueId: number; retrieveDetail: boolean; answer: (data: object) => Promise<void> }[] = [];
  const getIssueFromService = (issueId: number, retrieveDetail: boolean) =>
    new Promise((resolve) => {
      // Data with an issueId becomes a success; anything else, such as a status of 404, becomes a
      // failure with that status. Wrapping it in act lets the resulting updates reach a rendered
      // hook before the test goes on.
      const answer = (data: object) =>
        act(async () =>
          resolve('issueId' in data ? { ok: true, status: 200, data } : { ok: false, ...data }),
        );
      // A promise runs this function at once, so the request is listed as soon as the client is
      // called.
      asked.push({ issueId, retrieveDetail, answer });
    });
  const client = { getIssue: getIssueFromService } as unknown as NewsfeedApiClient;
  const sagas = createSagaMiddleware();
  const store = configureStore({
    reducer: rootReducer,
    middleware: (getDefault) => getDefault({ serializableCheck: false, immutableCheck: false }).concat(sagas),
  });
  // Has to follow configureStore, since a saga can run only after its middleware is part of a
  // store.
  sagas.run(function* () {
    yield latest(IssueTypes.ISSUE_REQUEST, (action) => getIssue(client, action));
  });
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  return { asked, store, wrapper };
}

test('a long block without an id keeps its articles for its own page', async () => {
  const { asked, store } = start();
  store.dispatch(IssueActions.issueRequest(7, true));
  await asked[0].answer(issue(7, 6));
  expect(issueSelector(7)(store.getState())?.mainImage).toMatchObject({ media_id: '9' });
  // The key joins the issue's id 7 and the block's index 0, which serves in place of the id that
  // the block lacks.
  expect(JSON.stringify(store.getState().commonList)).toContain('issueMore-7-0');
});

test('an issue whose id comes as a text is found by its number', async () => {
  const { asked, store } = start();
  store.dispatch(IssueActions.issueRequest(7, true));
  await asked[0].answer({ ...issue(7), issueId: '7' });
  // The strict comparison would fail if the text 7 were stored unchanged.
  expect(issueSelector(7)(store.getState())?.issueId).toBe(7);
});

test('an issue that is gone leaves the reading history and keeps its record', async () => {
  const { asked, store } = start();
  store.dispatch(addBrowsingHistory({ type: 'issue', itemId: '7' }));
  // Puts a record in the store beforehand, so the test can show that the 404 doesn't remove it.
  store.dispatch(IssueActions.issueSuccess({ issueId: 7, blocks: [] }));
  store.dispatch(IssueActions.issueRequest(7, true));
  await asked[0].answer({ status: 404 });
  expect(store.getState().issue.hasError).toBe(true);
  expect(issueSelector(7)(store.getState())).toBeDefined();
  expect(store.getState().browsingHistory.browsingHistoryDetails).toEqual({});
});

test('a page asks again when another issue has taken its request, and not after a failure', async () => {
  const { asked, store, wrapper } = start();
  const page = await renderHook(() => useIssue(1, { retrieveDetail: true, isCurrentScreen: true }), {
    wrapper,
  });
  // The page has asked for issue 1 on mounting. This request for issue 2 takes over, and once it
  // is answered the page finds its own issue still not loaded and asks for 1 again.
  await act(async () => store.dispatch(IssueActions.issueRequest(2, false)));
  await asked[1].answer(issue(2));
  expect(asked.map(({ issueId }) => issueId)).toEqual([1, 2, 1]);
  await asked[2].answer({ status: 500 });
  // The count stays at three after the failure, which shows that the page doesn't keep asking by
  // itself; the next request comes from retry.
  expect(asked).toHaveLength(3);
  expect(page.result.current).toMatchObject({ isLoaded: false, hasFailed: true, isGone: false });
  await act(async () => page.result.current.retry());
  await asked[3].answer({ status: 404 });
  expect(page.result.current).toMatchObject({ isLoaded: false, isGone: true });
});
