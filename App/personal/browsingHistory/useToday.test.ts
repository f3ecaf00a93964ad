/*
 * Checks that the day changes at midnight even if the clock goes back while the timer runs.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useToday } from './useToday';

it('changes at midnight, also on a phone whose clock was set back before', async () => {
  jest.useFakeTimers({ now: new Date(2026, 11, 31, 23, 50) });
  const { result } = await renderHook(useToday);
  const pass = (minutes: number) => act(async () => jest.advanceTimersByTime(minutes * 60_000));
  // The ten-minute timer now fires at 23:40 and must be set again.
  jest.setSystemTime(new Date(2026, 11, 31, 23, 30));
  await pass(29);
  expect(result.current).toBe('2026-12-31');
  await pass(1);
  expect(result.current).toBe('2027-01-01');
});
