/*
 * Drives the reducer with sequences of actions as a real load would produce them, then looks at
 * the resulting entries and selectors. No store or saga is involved.
 */
import type { RootState } from '../shell/store/rootState';
import {
  ArticleActions as Actions,
  type ArticleAction,
  getArticleBlockAdSelector,
  getArticleSelector,
  INITIAL_STATE,
  reducer,
} from './articleState';

const reply = (articleId: number, fields = {}) => ({
  articleId,
  title: `文章${articleId}`,
  blocks: [],
  ...fields,
});
/**
 * The three actions of one complete load, in the order in which the sagas cause them.
 */
const load = (articleId: number, fields?: object) => [
  Actions.articleRequest(String(articleId)),
  Actions.articleSuccess(String(articleId), reply(articleId, fields)),
  Actions.articleCleanUp(),
];
const run = (actions: ArticleAction[], from = INITIAL_STATE) => actions.reduce(reducer, from);
/**
 * Sorted as numbers, because the map promises no order and a text sort would put 10 before 3.
 */
const idsOf = (state: typeof INITIAL_STATE) => [...state.data.keys()].map(Number).sort((a, b) => a - b);

it('keeps the fifteen latest articles and drops everything else from then on', () => {
  const fourteen = run([
    Actions.articleRequest('900'),
    Actions.articleFailure('900', 'NETWORK_ERROR'),
    ...Array.from({ length: 14 }, (_, index) => load(index + 1)).flat(),
  ]);
  // Fourteen loaded articles and the failed 900. Below fifteen loaded ones the clean-up drops
  // nothing.
  expect(idsOf(fourteen)).toHaveLength(15);

  // Loading 1 again moves it to the front. With 15 the list is full and 900 goes; with 16 the
  // oldest is 2, not 1.
  const more = run([...load(1), ...load(15), ...load(16)], fourteen);
  expect(idsOf(more)).toEqual([1, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16]);
  expect(more.lruArticleIds.take(3).toArray()).toEqual(['16', '15', '1']);
});

it('keeps what a page shows while it loads again, and clears what the article no longer has', () => {
  const related = [{ data: reply(2) }];
  const first = run([
    ...load(1, { teaser: ['導語'], blockAd: true }),
    Actions.relatedArticleSuccess('1', related),
  ]);
  const reloading = run([Actions.articleRequest('1')], first);
  expect(reloading.data.get('1')).toMatchObject({ hasDetail: true, fetched: false, fetching: true });

  const again = run(load(1), reloading).data.get('1');
  expect(again).toMatchObject({ fetched: true, relatedArticlesFromApi: related });
  // The second reply has no teaser, so the old one must not shine through the merge.
  expect(again?.teaser).toBeUndefined();
  expect(again?.blockAd).toBeUndefined();
});

it('finds an article by number or text and keeps ads from one that is not there', () => {
  const state = { article: run(load(1, { blockAd: false })) } as RootState;
  // The same object, not merely an equal one.
  expect(getArticleSelector(state)(1)).toBe(getArticleSelector(state)('1'));
  expect([getArticleBlockAdSelector(state)(1), getArticleBlockAdSelector(state)(2)]).toEqual([false, true]);
});
