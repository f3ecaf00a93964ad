/*
 * Runs the prompt against a real store slice, with the platform's permission calls and the
 * settings page mocked. Each test sets the status and the system's answer, mounts the prompt,
 * sends a request through `handleNoPermission` and checks the sheet, the callback and the records.
 */
import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { AppState } from '../../../platform/appState';
import { BackHandler } from '../../../platform/backHandler';
import { PERMISSION_TYPES, readPermission, requestPermission } from '../../../platform/permissions';
import { goToSetting } from '../../Config/deviceIdentity';
import { t } from '../../localisation/i18n';
import { handleNoPermission, setRef } from './handleNoPermission';
import { PermissionPrompt } from './PermissionPrompt';
import { type PermissionRequestRecords, reducer } from './permissionState';

// The types are part of the mock because the permission table builds its keys from this module.
jest.mock('../../../platform/permissions', () => ({
  PERMISSION_TYPES: { CAMERA: 'camera', LOCATION: 'location', PHOTO: 'photo', SMS: 'sms' },
  readPermission: jest.fn(),
  requestPermission: jest.fn(),
}));
jest.mock('../../Config/deviceIdentity', () => ({ goToSetting: jest.fn() }));

const DAY_MS = 24 * 3600 * 1000;
const { PHOTO } = PERMISSION_TYPES;
const title = t('permission.photo.promptTitle');
/**
 * Shared by all tests; the exact counts below hold only if its calls are cleared between them.
 */
const callback = jest.fn();
/**
 * The async `act` lets the awaited status checks and the redraw settle before a test looks at the
 * screen.
 */
const ask = (requester: string, required = true) =>
  act(async () =>
    handleNoPermission({ permissionType: PHOTO, requester, required, callbackAfterPrompt: callback }),
  );

/**
 * Mounts the prompt with the given records and returns a function that lists, at the time of its
 * call, who has a record for photos.
 */
async function mount(latestRequestRecords: PermissionRequestRecords = {}) {
  const store = configureStore({
    reducer: { permission: reducer },
    preloadedState: { permission: { latestRequestRecords } },
    // The records hold Date objects, which the serializable check would report.
    middleware: (defaults) => defaults({ serializableCheck: false }),
  });
  await render(
    <Provider store={store}>
      <PermissionPrompt ref={setRef} />
    </Provider>,
  );
  return () => Object.keys(store.getState().permission.latestRequestRecords[PHOTO] ?? {});
}

// The photo interval is 7 days and must be exceeded: 8 days prompts, one hour less counts as 7
// whole days and doesn't. An unreadable time prompts as well.
test.each([
  ['eight days ago, as the saved state keeps it', new Date(Date.now() - 8 * DAY_MS).toISOString(), true],
  ['seven days and 23 hours ago', new Date(Date.now() - 8 * DAY_MS + 3600_000).toISOString(), false],
  ['at an unreadable time', 'yesterday', true],
])('a feature that does not insist, last prompted %s', async (_name, time, isPrompted) => {
  // With 'blocked' the system's dialog is out of the question, so the sheet alone shows whether a
  // prompt came.
  jest.mocked(readPermission).mockResolvedValue('blocked');
  await mount({ [PHOTO]: { feature: time } });
  await ask('feature', false);
  expect(Boolean(screen.queryByText(title))).toBe(isPrompted);
  expect(callback).toHaveBeenCalledTimes(isPrompted ? 0 : 1);
});

test('the system asks while it can', async () => {
  jest.mocked(readPermission).mockResolvedValue('denied');
  jest.mocked(requestPermission).mockResolvedValue({ status: 'granted', wasReaderAsked: true });
  const records = await mount();
  await ask('ProfileAvatar');
  expect(screen.queryByText(title)).toBeNull();
  expect(callback).toHaveBeenCalledTimes(1);
  expect(records()).toEqual(['ProfileAvatar']);
});

test('a permission refused for good is explained and leads to the settings', async () => {
  jest.mocked(readPermission).mockResolvedValue('denied');
  // The reader wasn't asked, so this refusal leads on to the explanation instead of ending the
  // request.
  jest.mocked(requestPermission).mockResolvedValue({ status: 'blocked', wasReaderAsked: false });
  // The spy gives the test the prompt's listener, so that it can send app states by hand.
  const watch = jest.spyOn(AppState, 'addEventListener');
  const records = await mount();
  await ask('ProfileAvatar');
  const onAppState = watch.mock.lastCall?.[1];
  // The end of the system's own, invisible dialog.
  await act(async () => onAppState?.('active'));
  await fireEvent.press(screen.getByText(t('permission.prompt.confirm')));
  expect(goToSetting).toHaveBeenCalled();

  // The first request is still pending, so this one is called back at once and leaves no record.
  await ask('another');
  expect(callback).toHaveBeenCalledTimes(1);
  // Only leaving and then returning ends the first request, which brings the second callback.
  await act(async () => onAppState?.('background'));
  await act(async () => onAppState?.('active'));
  expect(callback).toHaveBeenCalledTimes(2);
  expect(records()).toEqual(['ProfileAvatar']);
  expect(screen.queryByText(title)).toBeNull();
});

test('the back key closes an explanation instead of the screen under it', async () => {
  jest.mocked(readPermission).mockResolvedValue('blocked');
  const listen = jest.spyOn(BackHandler, 'addEventListener');
  await mount();
  await ask('ProfileAvatar');
  // Passes on the listener's result; true means that the press goes no further.
  const pressBack = () => listen.mock.lastCall?.[1]({ type: 'hardwareBackPress', timeStamp: 0 });
  expect(await act(async () => pressBack())).toBe(true);
  expect(screen.queryByText(title)).toBeNull();
  expect(callback).toHaveBeenCalledTimes(1);
});

test('screen captures are explained before the system asks', async () => {
  // The system could ask at once here, yet this requester gets the sheet first.
  jest.mocked(readPermission).mockResolvedValue('denied');
  // A refusal by the reader is an answer too and ends the prompt without a second explanation.
  jest.mocked(requestPermission).mockResolvedValue({ status: 'denied', wasReaderAsked: true });
  await mount();
  await ask('ScreenCapturePhoto');
  expect(requestPermission).not.toHaveBeenCalled();
  await act(async () => fireEvent.press(screen.getByText(t('permission.screenCapture.confirm'))));
  expect(requestPermission).toHaveBeenCalledWith(PHOTO);
  expect(callback).toHaveBeenCalledTimes(1);
});

test('a status that cannot be read ends the prompt', async () => {
  // The rejection comes from the first status check, before any dialog or sheet, and must still
  // reach the callback.
  jest.mocked(readPermission).mockRejectedValue(new Error('no service'));
  await mount();
  await ask('ProfileAvatar');
  expect(callback).toHaveBeenCalledTimes(1);
});
