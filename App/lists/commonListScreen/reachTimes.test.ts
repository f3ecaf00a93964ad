import type { ListItem } from '../listTypes';
import { ReachTimes } from './reachTimes';

const item = (id: string) => ({ id, type: 'article', data: {} }) as ListItem;
const change = (row: ListItem, isViewable: boolean) => [{ item: row, key: row.id, index: 0, isViewable }];

let reached: [string, number][];
let reach: ReachTimes;
const wait = (seconds: number) => jest.advanceTimersByTime(seconds * 1000);

beforeEach(() => {
  jest.useFakeTimers();
  reached = [];
  reach = new ReachTimes(({ id }, seconds) => reached.push([id, seconds]));
});
afterEach(() => jest.useRealTimers());

it('reports an item that leaves after at least a second', () => {
  reach.rowsChanged([...change(item('1'), true), ...change(item('2'), true)]);
  wait(0.9);
  reach.rowsChanged(change(item('2'), false));
  wait(2.5);
  reach.rowsChanged(change(item('1'), false));
  expect(reached).toEqual([['1', 3.4]]);
});

it('counts no time while the reader looks elsewhere, and none twice', () => {
  reach.rowsChanged(change(item('1'), true));
  wait(2);
  reach.pause();
  wait(60);
  reach.pause();
  reach.restart();
  wait(3);
  reach.rowsChanged(change(item('1'), false));
  reach.clear();
  expect(reached).toEqual([
    ['1', 2],
    ['1', 3],
  ]);
});

it('leaves out rows that are no items', () => {
  reach.rowsChanged([{ item: { type: 'ad', data: {} as never }, key: 'ad', index: 1, isViewable: true }]);
  wait(5);
  reach.pause();
  expect(reached).toEqual([]);
});
