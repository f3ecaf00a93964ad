/*
 * Checks three things without drawing anything: how replies become sections, how often events are
 * sent and under which tab, and what progress `runSearch` tells. Replies and store state are made
 * by hand, a spy takes the place of the tracker, and the slow search runs on fake timers.
 */
import type { ViewToken } from 'react-native';
import type { SearchReply } from '../../../platform/searchClient';
import { Tracker } from '../../analytics/Tracker';
import { defaultAppConfig } from '../../Config/defaultAppConfig';
import type { RootState } from '../../shell/store/rootState';
import { getListSection, type SearchHit, type SearchResultRow } from '../resultList/resultSections';
import { ResultEvents } from './ResultEvents';
import { getResultSections } from './StateResults';
import { runSearch, type SearchProgress } from './searchRun';

const hits = (count: number, type = 'article'): SearchHit[] =>
  Array.from({ length: count }, (_, index) => ({ objectID: `${type}${index}`, id: index, type }));
/**
 * Holds at most 4 hits, whatever the total: `reply(6)` has 4 hits and an `nbHits` of 6. This keeps
 * the rows on show apart from the number found.
 */
const reply = (nbHits: number, type?: string): SearchReply<SearchHit> => ({
  hits: hits(Math.min(nbHits, 4), type),
  nbHits,
  nbPages: 1,
});

test('the tab of all results has a section for each tab with hits, and leads on where there are more', () => {
  const tab = { index: 'i', filters: '' };
  const sections = getResultSections(
    [
      { ...tab, tabId: 'exact', displayName: 'A', hitsPerPage: 5 },
      { ...tab, tabId: 'empty', displayName: 'B' },
      { ...tab, tabId: 'more', displayName: 'C', hitsPerPage: 5, listType: 'grid' },
      { ...tab, tabId: 'coupons', displayName: 'D', hitsPerPage: 0 },
    ],
    new Map([
      ['exact', reply(5)],
      ['empty', reply(0)],
      ['more', reply(6)],
      ['coupons', reply(1, 'coupon')],
    ]),
  );
  // A has 5 hits with a limit of 5 and so no footer; C has 6 and gets one. D gets one for a single
  // hit, as its limit is 0. B has no hits and no section.
  expect(sections.map(({ header, footer }) => [header.text, footer?.text])).toEqual([
    ['A', undefined],
    ['C', '查看更多C'],
    ['D', '查看更多D'],
  ]);
  // A's 4 hits are a row each, while the grid of C puts its 4 into one row.
  expect(sections.map(({ data }) => data.length)).toEqual([4, 1, 1]);
  expect(sections.map(({ showSeparator }) => showSeparator)).toEqual([true, true, false]);
});

test('each event is sent as often as it should be, under the tab in view', () => {
  const trackEvent = jest.spyOn(Tracker, 'trackEvent').mockImplementation(() => undefined);
  // Clears the calls it returns, so each check sees just the events since the one before.
  const sent = () => {
    const list = trackEvent.mock.calls.map(([, action, payload]) => [action, payload?.listing_page]);
    trackEvent.mockClear();
    return list;
  };
  const state = {
    app: { appConfig: defaultAppConfig },
    session: {},
    universalSearch: { keyword: 'a', searchTimeStamp: 1 },
  } as unknown as RootState;
  const events = new ResultEvents(() => state);
  events.changeKeyword('a');

  // Index 0 is where it starts, so this sends nothing. The move to 2 sends one event and its
  // repeat none.
  events.changeTab(0);
  events.changeTab(2);
  events.changeTab(2);
  expect(sent()).toEqual([['TapMenu', '影片']]);

  // The second call is held back. The new keyword clears the record, so the same tab reports
  // again, which makes two events for three calls.
  events.emptyResult();
  events.emptyResult();
  events.changeKeyword('b');
  events.emptyResult();
  expect(sent()).toEqual([
    ['ReachEmptyResult', '影片'],
    ['ReachEmptyResult', '影片'],
  ]);

  const [row] = getListSection('影片', hits(1), 1, 'vertical').data;
  const viewableItems = [{ item: row, index: 3 } as ViewToken<SearchResultRow>];
  // The same row comes into view twice but is sent once. The calls were cleared by the last
  // `sent()`, so this event is the first in the list.
  events.reach({ viewableItems });
  events.reach({ viewableItems });
  expect(trackEvent.mock.calls).toHaveLength(1);
  expect(trackEvent.mock.calls[0][2]).toMatchObject({
    searchText: 'b',
    item_id: '0',
    item_position: 3,
    item_category: 'article',
    service_name: '影片',
  });
});

test('a search tells when it takes long, and nothing once it was left', async () => {
  jest.useFakeTimers();
  const answers: ((replies: never[]) => void)[] = [];
  // Leaves each search open until the test settles it by its place in `answers`.
  const client = { search: () => new Promise<never[]>((resolve) => answers.push(resolve)) };
  const progress: SearchProgress['status'][] = [];
  const onProgress = ({ status }: SearchProgress) => progress.push(status);

  runSearch(client, [], onProgress);
  // No answer within this time brings `stalled`, before the answer brings `idle`.
  jest.advanceTimersByTime(250);
  answers[0]([]);
  // The answer arrives in a microtask, which moving the timers on doesn't run.
  await Promise.resolve();
  expect(progress).toEqual(['loading', 'stalled', 'idle']);

  const stop = runSearch(client, [], onProgress);
  // `loading` was told as the run began. After the stop, neither the late answer nor the passing
  // time adds anything to the list.
  stop();
  answers[1]([]);
  await Promise.resolve();
  jest.advanceTimersByTime(250);
  expect(progress).toEqual(['loading', 'stalled', 'idle', 'loading']);
  jest.useRealTimers();
});
