/*
 * Checks sharing, the position lookup and the guard against repeated presses, with the two
 * platform modules replaced by mocks. A test sets a mock's next answer before the call that uses
 * it, and those that depend on waiting move a fake clock by hand.
 */
import { Alert } from 'react-native';
import { getCurrentPosition } from '../../platform/geolocation';
import { openShareSheet } from '../../platform/share';
import { defaultLocation, getGeolocation } from './geolocation';
import { PreventMultiClickFunc } from './preventMultiClick';
import { share, shareTypeMapping } from './shareSheet';

// Jest lifts these calls above the imports, so the modules under test load the mocks as well.
jest.mock('../../platform/geolocation', () => ({ getCurrentPosition: jest.fn() }));
jest.mock('../../platform/share', () => ({ openShareSheet: jest.fn() }));

const openSheet = jest.mocked(openShareSheet);
const findPosition = jest.mocked(getCurrentPosition);

// Runs after a failed test too, so a fake clock can't leak into the next one.
afterEach(() => {
  jest.useRealTimers();
});

test('shares the parts that are there, in characters every target can show', async () => {
  openSheet.mockResolvedValue({ success: true, message: 'com.example.mail' });
  // What this callback returns becomes the result of `share`; without a callback, as further down,
  // the sheet's own result comes back.
  const onShared = jest.fn(({ message }) => shareTypeMapping(message));
  const request = { message: '早晨\u3000香港︰', url: 'https://a.test', messageSeparator: '\n' };

  await expect(share(request, onShared)).resolves.toBe('share');
  // The wide space arrives as a left-to-right mark and two plain spaces, and the colon in its
  // usual full-width form.
  expect(openSheet).toHaveBeenLastCalledWith(
    expect.objectContaining({ message: '早晨\u200e  香港：\nhttps://a.test' }),
  );
  await expect(share({ url: 'https://a.test' })).resolves.toEqual({
    success: true,
    message: 'com.example.mail',
  });
  expect(openSheet).toHaveBeenLastCalledWith(expect.objectContaining({ message: 'https://a.test' }));
});

test('a dismissed share sheet calls nobody; one that fails says so', async () => {
  const onShared = jest.fn();
  const alert = jest.spyOn(Alert, 'alert');
  // An undefined result stands for a sheet that was closed without sharing.
  openSheet.mockResolvedValueOnce(undefined);
  await expect(share({ message: 'a' }, onShared)).resolves.toBeUndefined();
  expect(alert).not.toHaveBeenCalled();
  openSheet.mockRejectedValueOnce(new Error('not_available'));
  await expect(share({ message: 'a' }, onShared)).resolves.toBeUndefined();
  expect(alert).toHaveBeenCalledTimes(1);
  expect(onShared).not.toHaveBeenCalled();
});

test('the position, or 0, 0 without one', async () => {
  findPosition.mockResolvedValueOnce({ latitude: 22.3, longitude: 114.2 });
  await expect(getGeolocation()).resolves.toEqual({ latitude: 22.3, longitude: 114.2 });

  findPosition.mockRejectedValueOnce(new Error('no permission'));
  await expect(getGeolocation()).resolves.toEqual(defaultLocation);

  jest.useFakeTimers();
  // This promise never settles, so only the timer in `getGeolocation` can end the wait.
  findPosition.mockReturnValueOnce(new Promise(() => undefined));
  const unanswered = getGeolocation();
  jest.advanceTimersByTime(15_000);
  await expect(unanswered).resolves.toEqual(defaultLocation);
});

test('those who ask at the same time share one request, but not one that went unanswered', async () => {
  jest.useFakeTimers();
  // Forgets the calls of earlier tests, so that the count below covers this one alone.
  findPosition.mockClear();
  let answer = (_position: { latitude: number; longitude: number }) => {};
  findPosition.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  const first = getGeolocation();
  // The second caller joins at 14 seconds and may wait until 29. The first gives up at 15, which
  // also clears the way for a new request.
  jest.advanceTimersByTime(14_000);
  const second = getGeolocation();
  expect(findPosition).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(1000);
  await expect(first).resolves.toEqual(defaultLocation);

  findPosition.mockResolvedValueOnce({ latitude: 1, longitude: 2 });
  await expect(getGeolocation()).resolves.toEqual({ latitude: 1, longitude: 2 });
  // The old request still answers its second caller, though a newer one has finished since.
  answer({ latitude: 22.3, longitude: 114.2 });
  await expect(second).resolves.toEqual({ latitude: 22.3, longitude: 114.2 });
});

test('drops presses within the restore time, counted from the end of the handler', () => {
  jest.useFakeTimers({ now: 0 });
  const handler = jest.fn();
  const press = PreventMultiClickFunc(handler);
  const pressAt = (ms: number) => {
    jest.setSystemTime(ms);
    press(ms);
  };

  // The press at 0 runs the handler. Those at 500 and 800 are dropped without starting the wait
  // anew, so 900 gets through.
  [0, 500, 800, 900].forEach(pressAt);
  expect(handler.mock.calls).toEqual([[0], [900]]);

  // This run of the handler takes 300 ms, from 2000 to 2300. The press at 3100 comes exactly 800
  // ms after its end and is dropped; 3101 passes.
  handler.mockImplementationOnce(() => jest.setSystemTime(2300));
  [2000, 3100, 3101].forEach(pressAt);
  expect(handler.mock.calls.slice(2)).toEqual([[2000], [3101]]);
});
