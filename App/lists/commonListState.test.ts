/*
 * Runs sequences of actions through the real reducer and checks the state that comes out. Rows are
 * made by the feed's own mapping, so their ids and types have the shape the reducer meets in use.
 * Several tests take the state of one sequence as the start of the next. The last one sends the
 * state through both persistence transforms.
 */
import type { UnknownAction } from 'redux';
import { handleFeedItems } from '../article/renderObjects/feedItems';
import {
  CommonListActions as Actions,
  type CommonListState,
  commonListInitialState,
  commonListReducer,
  persistInboundTransform,
  persistOutboundTransform,
} from './commonListState';
import { type ListParams, ListType } from './listTypes';

const RECOMMEND: ListParams = { listType: ListType.RECOMMEND };

/**
 * A number becomes an article with that id. Every 'promotion' has the same source id, so
 * promotions in one list are alike.
 */
const rows = (...ids: (number | 'promotion')[]) =>
  handleFeedItems(
    ids.map((id) =>
      id === 'promotion'
        ? { type: 'titleOnlyPromotion', data: { type: 'titleOnlyPromotion', sourceId: 'p' } }
        : { type: 'zelopgc_article', data: { articleId: id } },
    ),
  );

const reduce = (actions: UnknownAction[], state: CommonListState = commonListInitialState) =>
  actions.reduce(commonListReducer, state);

const indexesOf = (state: CommonListState, key: string) =>
  state.get(key)?.listItemInfos.map(({ itemIndex }) => itemIndex);

it('numbers the articles of a list across its pages and starts over with a new first page', () => {
  // The first page counts from 0: the opening promotion gets -1, the articles 0 and 1, the closing
  // promotion 1. The second page goes on from 1 + 1 = 2, so article 3 gets 2, the promotion 2 and
  // article 4 gets 3.
  const paged = reduce([
    Actions.categoryListSuccess(RECOMMEND, rows('promotion', 1, 2, 'promotion'), 0, null),
    Actions.categoryListSuccess(RECOMMEND, rows(3, 'promotion', 4), 'next', 0),
  ]);
  expect(indexesOf(paged, 'recommend')).toEqual([-1, 0, 1, 1, 2, 2, 3]);
  expect(paged.get('recommend')?.isEndOfList).toBe(false);
  // Offset and next offset are equal here, so the end depends on the rows alone: no rows or known
  // rows end the list, while the unknown article 5 keeps it open.
  const isEndAfter = (page: ReturnType<typeof rows>) =>
    reduce([Actions.categoryListSuccess(RECOMMEND, page, 'next', 'next')], paged).get('recommend')
      ?.isEndOfList;
  expect([isEndAfter([]), isEndAfter(rows(3, 4)), isEndAfter(rows(4, 5))]).toEqual([true, true, false]);
  // The cache still holds the four rows of the first page; the second page did not touch it.
  expect(indexesOf(paged, 'RECOMMEND_CACHE')).toEqual([-1, 0, 1, 1]);

  // A null offset marks a first page, which replaces the seven stored rows and numbers from 0
  // again.
  const refreshed = reduce([Actions.categoryListSuccess(RECOMMEND, rows(9), null, null)], paged);
  expect(indexesOf(refreshed, 'recommend')).toEqual([0]);
  expect(refreshed.get('recommend')?.isEndOfList).toBe(true);
});

it('keeps the rows of a list whose next page fails', () => {
  const state = reduce([
    Actions.categoryListSuccess(RECOMMEND, rows(1), 5, null),
    Actions.categoryArticleListRequest(ListType.RECOMMEND, 5),
    Actions.commonListFailure(RECOMMEND, 'TIMEOUT_ERROR'),
  ]);
  // The offset survives the failure, so the same page can be asked for again.
  expect(state.get('recommend')).toMatchObject({ fetching: false, error: 'TIMEOUT_ERROR', nextOffset: 5 });
  expect(state.get('recommend')?.listItemInfos).toHaveLength(1);
});

it('takes no further page for a list that was emptied meanwhile', () => {
  // Clearing also ends the fetching state, which is how the late page with offset 5 is recognised
  // and dropped.
  const state = reduce([
    Actions.categoryListSuccess(RECOMMEND, rows(1), 5, null),
    Actions.categoryArticleListRequest(ListType.RECOMMEND, 5),
    Actions.clearList(RECOMMEND),
    Actions.categoryListSuccess(RECOMMEND, rows(2), 9, 5),
  ]);
  expect(state.get('recommend')?.listItemInfos).toEqual([]);
});

it('lets a list ask again when the request of another list of its kind takes its place', () => {
  // The category and hot lists share a request kind, so the third action stops the second one's
  // list. The tag list is of another kind and goes on fetching.
  const state = reduce([
    Actions.tagListRequest(null, 7),
    Actions.categoryArticleListRequest(ListType.CATEGORY_ARTICLE, null, 4),
    Actions.categoryArticleListRequest(ListType.HOT_ARTICLE, null),
  ]);
  expect(state.get('categoryArticles-4')).toMatchObject({ fetching: false, error: null });
  expect(state.get('hotArticles')?.fetching).toBe(true);
  expect(state.get('tag-7')?.fetching).toBe(true);

  const nameless = reduce([Actions.categoryArticleListRequest(ListType.CATEGORY_ARTICLE, null)], state);
  expect(nameless.get('hotArticles')?.fetching).toBe(false);
});

it('replaces a row where it stands, also one that opens the list', () => {
  // The promotion has the index -1, which must not be used as the start of the search.
  const state = reduce([Actions.categoryListSuccess(RECOMMEND, rows('promotion', 1), null, null)]);
  const [promotion] = state.get('recommend')?.listItemInfos ?? [];
  const updated = { ...promotion, labels: ['new'] } as typeof promotion;
  const after = reduce([Actions.updateArticle(updated, RECOMMEND)], state);
  expect(after.get('recommend')?.listItemInfos[0]).toBe(updated);
  // An unknown id has to give back the very same state object, not an equal copy.
  expect(reduce([Actions.updateArticle({ ...updated, id: 'other' }, RECOMMEND)], after)).toBe(after);
});

it('saves the cached first pages only, and restores them from plain values too', () => {
  const state = reduce([
    Actions.categoryListSuccess(RECOMMEND, rows(1), 5, null),
    Actions.categoryListSuccess(RECOMMEND, rows(2), 9, 5),
    Actions.categoryListSuccess({ listType: ListType.TAG, tagId: 1 }, rows(3), null, null),
  ]);
  const saved = persistInboundTransform(state);
  expect([...saved.keys()].sort()).toEqual(['RECOMMEND_CACHE', 'recommend']);
  // The three forms are the map of records, plain objects, and what is left after a trip through
  // JSON text.
  for (const stored of [saved, saved.toJS(), JSON.parse(JSON.stringify(saved))]) {
    const restored = persistOutboundTransform(stored).get('recommend');
    expect(restored).toMatchObject({ source: 'CACHE', nextOffset: 5 });
    expect(restored?.listItemInfos.map(({ id }) => id)).toEqual(['1']);
  }
});
