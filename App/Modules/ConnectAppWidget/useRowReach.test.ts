/*
 * Follows two fake rows through a window under fake timers and records which are told and how
 * often they are measured. The steps build on each other: rows told early must stay told until the
 * end.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Dimensions, type View } from 'react-native';
import { useRowReach } from './useRowReach';

const ROW_HEIGHT = 100;
const { height: BOTTOM } = Dimensions.get('window');

test('tells each row once that stays in the window, and measures none that rests out of it', async () => {
  jest.useFakeTimers();
  let top = BOTTOM;
  const measure = jest.fn();
  const told: number[] = [];
  const { rerender, result } = await renderHook(
    ({ isWatching }: { isWatching: boolean }) => useRowReach(2, isWatching, (index) => told.push(index)),
    { initialProps: { isWatching: true } },
  );
  // Row 0 stands at top and row 1 stands 100 below it, so moving top moves both.
  for (const index of [0, 1]) {
    const measureInWindow: View['measureInWindow'] = (callback) => {
      measure();
      callback(0, top + index * ROW_HEIGHT, 300, ROW_HEIGHT);
    };
    result.current.watchRow(index)({ measureInWindow } as View);
  }
  const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
  const moveTo = (newTop: number) => {
    top = newTop;
    result.current.onMoved();
  };

  // Lets the look that was planned on mount pass, so that the count below starts at rest.
  await wait(1000);
  measure.mockClear();
  await wait(60_000);
  expect(measure).not.toHaveBeenCalled();

  // Less than half of the row; then for less than a second.
  moveTo(BOTTOM - 49);
  await wait(5000);
  // Half of row 0 shows, which starts its clock; leaving after 900 ms must discard that start.
  moveTo(BOTTOM - 50);
  await wait(900);
  moveTo(BOTTOM);
  await wait(5000);
  expect(told).toEqual([]);

  moveTo(BOTTOM - 50);
  // Longer than a second, because a row is told at the next look after its time is up, not at that
  // very moment. Row 1 still starts 50 below the window's edge.
  await wait(1500);
  expect(told).toEqual([0]);

  // Under another screen nothing is seen; on the return it is, without any movement.
  await rerender({ isWatching: false });
  measure.mockClear();
  moveTo(0);
  await wait(5000);
  expect(measure).not.toHaveBeenCalled();
  await rerender({ isWatching: true });
  await wait(1500);
  expect(told).toEqual([0, 1]);
  measure.mockClear();
  result.current.onMoved();
  await wait(5000);
  expect(measure).not.toHaveBeenCalled();
  jest.useRealTimers();
});
