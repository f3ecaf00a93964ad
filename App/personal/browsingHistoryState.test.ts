/*
 * Runs the history reducer on small states and checks that the keys listed by day and the details
 * stay in step.
 */
import {
  addBrowsingHistory,
  batchRemoveSelectedHistory,
  initialState,
  reducer,
  removeTargetHistory,
} from './browsingHistoryState';

const open = (type: string, itemId: string) => addBrowsingHistory({ type, itemId });

it('lists an item once a day, the latest first', () => {
  // The list grows from [a] to [b, a]; opening a again moves it to the front instead of adding it
  // twice.
  const state = [open('article', 'a'), open('issue', 'b'), open('article', 'a')].reduce(
    reducer,
    initialState,
  );
  expect(Object.values(state.browsingHistories)).toEqual([['article_a', 'issue_b']]);
});

it('removes an item from every day, and an article whatever its kind', () => {
  // The id 112 ends in 12 and must still survive. Asking for article 12 has to find videostory_12,
  // and the day left empty goes too.
  const day = { browsingHistories: { '2026-01-01': ['videostory_12'], '2026-01-02': ['article_112'] } };
  const details = {
    videostory_12: { type: 'videostory', itemId: '12' },
    article_112: { type: 'article', itemId: '112' },
  };
  const state = reducer(
    { ...day, browsingHistoryDetails: details },
    removeTargetHistory({ itemType: 'article', itemId: '12' }),
  );
  expect(state.browsingHistories).toEqual({ '2026-01-02': ['article_112'] });
  expect(Object.keys(state.browsingHistoryDetails)).toEqual(['article_112']);
});

it('keeps the details of a selected item that another day still lists', () => {
  const state = {
    browsingHistories: { '2026-01-01': ['article_5'], '2026-01-02': ['article_5'] },
    browsingHistoryDetails: { article_5: { type: 'article', itemId: '5' } },
  };
  // The details stay as long as 2026-01-01 names them, and go with that last entry.
  const once = reducer(state, batchRemoveSelectedHistory(['2026-01-02|article_5']));
  expect(once).toEqual({ ...state, browsingHistories: { '2026-01-01': ['article_5'] } });
  expect(reducer(once, batchRemoveSelectedHistory(['2026-01-01|article_5']))).toEqual(initialState);
});
