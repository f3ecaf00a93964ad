/*
 * Follows one installation through a row of starts on fake timers. The steps build on each other:
 * the stored key and the count of failed starts carry over from one start to the next.
 */
import { getGenericPassword, setGenericPassword } from 'react-native-keychain';
import { getStorageKey } from './storageKey';

const read = jest.mocked(getGenericPassword);

async function start(): Promise<string> {
  const key = getStorageKey().catch(() => 'none');
  await jest.advanceTimersByTimeAsync(10_000);
  return key;
}

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
});

it('keeps the key of a secure store that hangs or fails for one start, and replaces one that stays lost', async () => {
  const key = await start();
  expect(key).toMatch(/^[\da-f]{32}$/);
  const readStored = read.getMockImplementation()!;

  read.mockReturnValue(new Promise(() => {}));
  // Three hanging starts are more than the two failures that bring a new key, so this shows that
  // hanging ones aren't counted.
  for (const _start of [1, 2, 3]) expect(await start()).toBe('none');
  read.mockRejectedValue(new Error('busy'));
  expect(await start()).toBe('none');
  read.mockImplementation(readStored);
  expect(await start()).toBe(key);

  // Busy for two seconds only.
  for (let attempt = 0; attempt < 5; attempt++) read.mockRejectedValueOnce(new Error('busy'));
  expect(await start()).toBe(key);
  expect(setGenericPassword).toHaveBeenCalledTimes(1);

  read.mockRejectedValue(new Error('lost'));
  // The good starts before set the count back to 0, so this failure is the first again and only
  // the next one replaces the key.
  expect(await start()).toBe('none');
  const newKey = await start();
  expect(newKey).toMatch(/^[\da-f]{32}$/);
  expect(newKey).not.toBe(key);
});
