/*
 * Runs `ReachTimes` against a fake clock and collects each report as an id with its seconds, so
 * that the tests can compare whole sequences of reports.
 */
import type { ListItem } from '../listTypes';
import { ReachTimes } from './reachTimes';
import type { ShownRow } from './shownList';

const item = (id: string) => ({ id, type: 'article', data: {} }) as ListItem;
const ad = { type: 'ad', data: {} } as ShownRow;

let reached: [string, number][];
let reach: ReachTimes;
const wait = (seconds: number) => jest.advanceTimersByTime(seconds * 1000);

beforeEach(() => {
  // The fake clock must be in place before any row is shown, as `Date.now()` gives the start
  // times.
  jest.useFakeTimers();
  reached = [];
  reach = new ReachTimes(Number, ({ item: { id } }, seconds) => reached.push([id, seconds]));
});
afterEach(() => jest.useRealTimers());

it('reports an item that leaves after at least a second', () => {
  reach.show([item('1'), ad, item('2')]);
  // Item 2 leaves after 0.9 seconds and goes unreported; item 1 stays for 0.9 + 2.5 = 3.4.
  wait(0.9);
  reach.show([item('1')]);
  wait(2.5);
  reach.show([]);
  expect(reached).toEqual([['1', 3.4]]);
});

it('counts on for an item that a refresh brings again, and ends those that it drops', () => {
  reach.show([item('1'), item('2')]);
  wait(2);
  reach.show([item('2'), item('3')]);
  wait(3);
  reach.clear();
  expect(reached).toEqual([
    ['1', 2],
    ['2', 5],
    ['3', 3],
  ]);
});

it('counts no time while the reader looks elsewhere, and none twice', () => {
  reach.show([item('1')]);
  wait(2);
  reach.pause();
  wait(60);
  // The second pause finds no start time and reports nothing; after the restart, counting begins
  // again from zero.
  reach.pause();
  reach.restart();
  wait(3);
  reach.show([]);
  reach.clear();
  expect(reached).toEqual([
    ['1', 2],
    ['1', 3],
  ]);
});
