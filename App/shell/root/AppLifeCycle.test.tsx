/*
 * Drives AppLifeCycle from outside and checks its reactions: reload flag, opening ads, update
 * alerts, forced logout, start messages and back presses. Signals reach it through report, which
 * calls the AppState listeners caught in beforeEach, through host events on the
 * DeviceEventEmitter, and through dispatches, which wake its store subscription. Results are read
 * from the store, from List or from mocks. The clock is fake and starts at START; tests that wait
 * for service replies go back to real timers first.
 */
import { act, cleanupAsync } from '@testing-library/react-native';
import { useEffect, useRef } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { showAlert } from '../../../platform/alert';
import { AppState, type AppStateStatus } from '../../../platform/appState';
import { BackHandler } from '../../../platform/backHandler';
import { exitApp } from '../../../platform/hostApp';
import { linking } from '../../../platform/linking';
import { AppActions } from '../../Config/appState';
import { type AppConfig, defaultAppConfig } from '../../Config/defaultAppConfig';
import { startToReloadSelector } from '../../Config/userSetting';
import { promptMessageHandle } from '../../engagement/promptMessages/promptMessageHandle';
import { updateInAppPromptMessages } from '../../engagement/promptMessages/promptMessageState';
import { updateIsInternetReachable } from '../../network/networkState';
import { accountIdSelector } from '../../session/sessionSelectors';
import { getAccountStatusSuccess, loginSuccess } from '../../session/sessionState';
import { fakeServices, flushReplies, loginReply } from '../../session/sessionTestSupport';
import { useAppStore } from '../store/hooks';
import { AppLifeCycle } from './AppLifeCycle';
import { createRouteMemory } from './routeChanges';
import { type AppTestStore, renderShell } from './shellTestSupport';

jest.mock('../../../platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('../../../platform/hostApp', () => ({
  ...jest.requireActual('../../../platform/hostApp'),
  exitApp: jest.fn(),
}));

const RUNNING_BUILD = 40203;
const START = Date.UTC(2025, 0, 1);
const reloadSeenByList: boolean[] = [];
let appStateListeners: ((state: AppStateStatus) => void)[];

/** Reads the flag at the same event as the container, as every list does. */
function List() {
  const store = useAppStore();
  // Effects of siblings run in their order in the tree, so this subscribes after AppLifeCycle and
  // hears each event second.
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') reloadSeenByList.push(startToReloadSelector(store.getState()));
    });
    return () => subscription.remove();
  }, [store]);
  return null;
}

/**
 * Made once, outside Shell: AppLifeCycle's effect depends on the identity of its props, and a new
 * object would make it subscribe again.
 */
const memory = createRouteMemory();
const doNothing = () => undefined;
const openingAd = { requestAd: jest.fn(), showAd: jest.fn() };

function Shell() {
  return (
    <>
      <AppLifeCycle
        appOpenAd={useRef(openingAd)}
        checkForUnseenNotification={doNothing}
        routeMemory={memory}
      />
      <List />
    </>
  );
}

const report = (state: AppStateStatus) =>
  act(async () => {
    for (const hear of appStateListeners) hear(state);
  });
const configure = (config: Partial<AppConfig>) => (store: AppTestStore) =>
  store.dispatch(AppActions.loadAppConfigSuccess({ ...defaultAppConfig, ...config }));
/**
 * Any dispatch wakes the store handler. Null is not true, so it does not count as the network
 * coming back.
 */
const changeStore = (store: AppTestStore) => act(async () => store.dispatch(updateIsInternetReachable(null)));
/**
 * The third argument of showAlert is the list of buttons. Returning what onPress returns lets act
 * wait for an asynchronous handler.
 */
const pressButton = (alert: number, button: number) =>
  act(async () => jest.mocked(showAlert).mock.calls[alert][2]?.[button].onPress?.());

beforeEach(() => {
  jest.useFakeTimers({ now: START });
  appStateListeners = [];
  reloadSeenByList.length = 0;
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_type, listener) => {
    appStateListeners.push(listener as (state: AppStateStatus) => void);
    return { remove: () => undefined } as ReturnType<typeof AppState.addEventListener>;
  });
  jest.spyOn(console, 'log').mockImplementation(doNothing);
});
afterEach(async () => {
  await cleanupAsync();
  jest.useRealTimers();
});

// The absence is compared in whole seconds: 3599 stays below the default limit, 3600 reaches it.
// Leaving again lowers the flag in both rows.
it.each([
  [3599, false],
  [3600, true],
])('after %i s away a list finds the reload flag at %s', async (seconds, isReloading) => {
  const { store } = await renderShell(<Shell />);
  await report('background');
  jest.setSystemTime(START + seconds * 1000);
  await report('active');
  expect(reloadSeenByList).toEqual([isReloading]);
  await report('background');
  expect(startToReloadSelector(store.getState())).toBe(false);
});

// One request is expected even after the shorter absence; the second needs the full 14,400 s,
// which is four hours. In the 'before' rows the platform's 'active' has not come at all when the
// requests are counted.
it.each([
  ['before', 14_400, 2],
  ['after', 14_400, 2],
  ['before', 14_399, 1],
])(
  'a return that the host reports %s the platform, after %i s, has asked for %i ads',
  async (order, seconds, count) => {
    const control = { ...defaultAppConfig.appOpenAdControl, requestWarmStartAppOpenAdOnBackground: true };
    await renderShell(<Shell />, configure({ appOpenAdControl: control }));
    const reportByHost = (appState: string) =>
      act(async () => DeviceEventEmitter.emit('onAppStateChange', { appState }));
    await report('background');
    await reportByHost('background');
    jest.setSystemTime(START + seconds * 1000);
    if (order === 'after') await report('active');
    await reportByHost('active');
    expect(openingAd.requestAd).toHaveBeenCalledTimes(count);
  },
);

// The same update is offered as forced and as soft, and one alert with one button must come of it.
// The version is a string here, a number in the tests below.
it('insists on a forced update: first the store page, then the end of the app', async () => {
  const steps: string[] = [];
  jest.spyOn(linking, 'openURL').mockImplementation(async (url) => void steps.push(url));
  jest.mocked(exitApp).mockImplementation(() => void steps.push('exit'));
  const update = { version: String(RUNNING_BUILD + 1), message: 'old', link: 'store' };
  const { store } = await renderShell(<Shell />, configure({ forceUpdate: update, softUpdate: update }));
  await changeStore(store);
  expect(showAlert).toHaveBeenCalledTimes(1);
  expect(showAlert).toHaveBeenCalledWith('', 'old', [expect.objectContaining({ text: '更新' })], {
    cancelable: false,
  });
  await pressButton(0, 0);
  expect(steps).toEqual(['store', 'exit']);
});

// The first alert needs no change by the test: AppLifeCycle subscribes before it calls onMount,
// whose dispatches already run the check. After the failed link the next store change has to raise
// a second one.
it('keeps the app and asks again when the store page does not open', async () => {
  jest.spyOn(linking, 'openURL').mockRejectedValue(new Error('no app'));
  const forceUpdate = { version: RUNNING_BUILD + 1, message: 'old', link: 'store' };
  const { store } = await renderShell(<Shell />, configure({ forceUpdate }));
  await pressButton(0, 0);
  await changeStore(store);
  expect(exitApp).not.toHaveBeenCalled();
  expect(showAlert).toHaveBeenCalledTimes(2);
});

// The press is at START. 172,800,000 ms later is exactly 48 hours and still too early; two seconds
// more is enough.
it('suggests an update again only after more than two days', async () => {
  const softUpdate = { version: RUNNING_BUILD + 1, message: 'new', link: 'store' };
  const { store } = await renderShell(<Shell />, configure({ softUpdate }));
  await pressButton(0, 0);
  jest.setSystemTime(START + 172_800_000);
  await changeStore(store);
  expect(showAlert).toHaveBeenCalledTimes(1);
  jest.setSystemTime(START + 172_802_000);
  await changeStore(store);
  expect(showAlert).toHaveBeenCalledTimes(2);
});

// The running build itself, a text that is no number and a missing version: none of them counts as
// newer.
it.each([RUNNING_BUILD, 'soon', undefined])('no alert for the version %s', async (version) => {
  const update = { version, message: 'm', link: 'store' };
  const { store } = await renderShell(<Shell />, configure({ forceUpdate: update, softUpdate: update }));
  await changeStore(store);
  expect(showAlert).not.toHaveBeenCalled();
});

it('asks for every member whether the account is flagged, and logs out the one that is', async () => {
  // Jest's fake timers hold back queueMicrotask too, and the question about the account is sent
  // through it.
  jest.useRealTimers();
  const { services, store } = await renderShell(<Shell />, configure({ forceLogout: true }));
  const countQuestions = () => services.count('GET /accounts/v2/member/status');
  const send = (action: Parameters<typeof store.dispatch>[0]) =>
    act(async () => {
      store.dispatch(action);
      await flushReplies();
    });
  await send(loginSuccess(loginReply(1)));
  expect(countQuestions()).toBe(1);
  // The flag logs member 1 out. With the account gone the handler forgets that it has asked, so
  // the next login brings a second question, and the old flag must not log out member 2.
  await send(getAccountStatusSuccess({ accountStatus: { forceLogout: true } }));
  expect(accountIdSelector(store.getState())).toBeUndefined();
  await send(loginSuccess(loginReply(2)));
  expect(countQuestions()).toBe(2);
  expect(accountIdSelector(store.getState())).toBe('2');
});

it.each([
  [{ body: { messages: [{ id: 2, body: 'today', displayScopes: [{ type: 'app_start' }] }] } }, 'today'],
  [{ status: 500 }, 'yesterday'],
])('after the answer %j the message of the start is that of %s', async (answer, shown) => {
  jest.useRealTimers();
  jest.spyOn(promptMessageHandle, 'getMessageId').mockReturnValue(1);
  jest.spyOn(promptMessageHandle, 'show').mockImplementation(doNothing);
  const present = jest.spyOn(promptMessageHandle, 'parsePromptMessageData');
  const saved = { id: 1, body: 'yesterday', displayScopes: [{ type: 'app_start' }] };
  const { store } = await renderShell(<Shell />, (before) =>
    before.dispatch(updateInAppPromptMessages([saved])),
  );
  // Has to be in place before the config switches the messages on: the request goes out once, at
  // the first run that finds them enabled.
  fakeServices({ 'GET /prompt/messages': answer });
  await act(async () => {
    configure({ promptMessage: { isEnabledSubscription: false, isInAppPromptEnabled: true } })(store);
    // Runs the handler again with the request still open: the saved message must not show yet, or
    // 'yesterday' would come up in the first row too.
    store.dispatch(updateIsInternetReachable(null));
    await flushReplies();
  });
  expect(present.mock.calls.map(([{ body }]) => body)).toEqual([shown]);
});

it('leaves the app at the second back press within two seconds', async () => {
  const addListener = jest.spyOn(BackHandler, 'addEventListener');
  await renderShell(<Shell />);
  const press = addListener.mock.calls[0][1] as () => boolean;
  const results: unknown[] = [];
  // The presses fall at 0, 1900, 4000 and 4100 ms. True means the press was handled and the app
  // stays; false leaves it to the platform. The third comes 2100 ms after the second and counts as
  // a first press again.
  for (const waitMs of [0, 1900, 2100, 100]) {
    jest.advanceTimersByTime(waitMs);
    await act(async () => results.push(press()));
  }
  expect(results).toEqual([true, false, true, false]);
});
