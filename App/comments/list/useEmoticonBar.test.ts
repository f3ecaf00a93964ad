/*
 * Runs two instances of the hook side by side to check that they share one open bar.
 */
import { act, renderHook } from '@testing-library/react-native';
import { closeOpenBar, useEmoticonBar } from './useEmoticonBar';

it('has at most one choice of emoticons open, which a press in any comment closes', async () => {
  const bars = [await renderHook(useEmoticonBar), await renderHook(useEmoticonBar)];
  const areOpen = () => bars.map(({ result }) => result.current.isBarOpen);
  // One toggle can change the state of both hooks, and `act` applies these changes before the next
  // check.
  const toggle = (index: number) => act(() => bars[index].result.current.toggleBar());

  await toggle(0);
  expect(areOpen()).toEqual([true, false]);
  await toggle(1);
  expect(areOpen()).toEqual([false, true]);
  await toggle(1);
  expect(areOpen()).toEqual([false, false]);
  await toggle(0);
  await act(closeOpenBar);
  expect(areOpen()).toEqual([false, false]);
});
