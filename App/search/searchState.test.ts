/*
 * Checks search history, hot tags and the order of the result tabs by calling reducers and
 * selector directly, without a store. Each new state is passed on by hand as the input of the next
 * call.
 */
import { defaultAppConfig } from '../Config/defaultAppConfig';
import type { RootState } from '../shell/store/rootState';
import {
  getHotTagsFailure,
  getHotTagsSuccess,
  reducer as hotTags,
  initialState as noHotTags,
} from './hotTagsState';
import {
  reducer as history,
  searchHistoryAdd,
  searchHistoryClear,
  searchHistoryInitialState,
} from './searchHistoryState';
import { makeOrderedTabConfigsSelector } from './searchSelectors';
import { reducer as search, searchUpdateKeyword } from './universalSearchState';

test('the history keeps the ten newest terms, each once and in its place', () => {
  const terms = Array.from({ length: 11 }, (_, index) => `term ${index}`);
  // Eleven terms go in, "term 0" to "term 10", so the oldest one has to fall out.
  const full = terms.reduce(
    (state, term) => history(state, searchHistoryAdd(term)),
    searchHistoryInitialState,
  );
  expect(full.searchTerms).toEqual(terms.slice(1).reverse());
  // `toBe` asks for the very same object: a known term must not produce a new state.
  expect(history(full, searchHistoryAdd('term 5'))).toBe(full);
  expect(history(full, searchHistoryAdd('Term 5')).searchTerms[0]).toBe('Term 5');
  // "term 10" was added last and stands first, so removing it equals cutting off the head.
  expect(history(full, searchHistoryClear('term 10')).searchTerms).toEqual(full.searchTerms.slice(1));
});

test('hot tags outlive a failed fetch', () => {
  const fetched = hotTags(noHotTags, getHotTagsSuccess([{ tagName: '颱風' }, {}, { tagName: '世界盃' }]));
  expect(fetched.tags).toEqual(['颱風', '世界盃']);
  expect(hotTags(fetched, getHotTagsFailure())).toMatchObject({ tags: fetched.tags, isHavingError: true });
});

test('the tabs stand in the remote order and filter by the time of the search', () => {
  // The clock needs to stand still just while the action is made, because that is when the time is
  // read. The 999 milliseconds show that seconds are rounded down, to 1700000000.
  jest.useFakeTimers({ now: 1_700_000_000_999 });
  const universalSearch = search(undefined, searchUpdateKeyword('a'));
  jest.useRealTimers();
  const getTabs = (tabOrder?: string[]) => {
    const searchConfigs = { zelo: { tabOrder } };
    const appConfig = {
      ...defaultAppConfig,
      universalSearch: { ...defaultAppConfig.universalSearch, searchConfigs },
    };
    return makeOrderedTabConfigsSelector({ universalSearch, app: { appConfig } } as unknown as RootState);
  };
  const idsOf = (tabOrder?: string[]) => getTabs(tabOrder).map(({ tabId }) => tabId);
  expect(idsOf()).toEqual(['article', 'video', 'issue']);
  // "unknown" has no tab and disappears, and "video", which the order doesn't name, goes last.
  expect(idsOf(['issue', 'unknown', 'article'])).toEqual(['issue', 'article', 'video']);
  expect(getTabs()[0].filters).toContain('publish_start_at_ts<1700000000 AND');
});
