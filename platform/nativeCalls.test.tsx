/*
 * Runs the platform modules against mocks of their native packages, and checks both what reaches
 * those packages and what callers get back. A typical test sets the mock's answer, calls the
 * exported function and compares. Answers set with a "Once" method are used up by a single call,
 * so their number has to match the calls that the tested code makes. Some of the modules keep
 * state between calls, which makes the order of steps, and in the connection table the order of
 * rows, part of the test.
 */
import HMSMap from '@hmscore/react-native-hms-map';
import CookieManager from '@preeternal/react-native-cookie-manager';
import Geolocation from '@react-native-community/geolocation';
import NetInfo from '@react-native-community/netinfo';
import { act, render, screen } from '@testing-library/react-native';
import { NativeModules, TurboModuleRegistry } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import { OneSignal } from 'react-native-onesignal';
import { checkMultiple, requestMultiple } from 'react-native-permissions';
import NativeShare from 'react-native-share';
import { cookieStore } from './cookies';
import { getCurrentPosition } from './geolocation';
import { HuaweiMap } from './mapView';
import { addNetworkListener } from './netInfo';
import { PERMISSION_TYPES, readPermission, requestPermission } from './permissions';
import { pushService } from './pushService';
import { openShareSheet, shareFile } from './share';
import { WebView } from './webView';

const FINE = 'android.permission.ACCESS_FINE_LOCATION';
const COARSE = 'android.permission.ACCESS_COARSE_LOCATION';

describe('a private page', () => {
  // The flag sits on an object that all tests of this file share, so it is taken off again after
  // each case.
  afterEach(() => delete NativeModules.AndroidApp.hasWebProfiles);

  test.each([
    ['has cookies of its own', true, { incognito: true, profile: 'private' }],
    ['deletes none where all pages share them', false, { cacheMode: 'LOAD_NO_CACHE' }],
  ])('%s', async (_name, hasWebProfiles, expected) => {
    NativeModules.AndroidApp.hasWebProfiles = () => hasWebProfiles;
    await render(<WebView source={{ uri: 'https://zelo.example/' }} incognito registersWithAds />);
    // The four props are listed as undefined before `expected` overrides some, so a case also
    // fails when a prop of the other case turns up. `nativeConfig` has to stay unset in both,
    // although `registersWithAds` is given.
    const { incognito, profile, cacheMode, nativeConfig } = screen.getByTestId('web-view').props;
    expect({ incognito, profile, cacheMode, nativeConfig }).toEqual({
      incognito: undefined,
      profile: undefined,
      cacheMode: undefined,
      nativeConfig: undefined,
      ...expected,
    });
  });
});

describe('location', () => {
  test('both kinds are asked for at once, and the approximate is enough', async () => {
    jest.spyOn(TurboModuleRegistry, 'get').mockReturnValue({
      shouldShowRequestPermissionRationale: async () => false,
    } as never);
    // One answer serves the request and the later check: the exact position is denied, the
    // approximate granted, and both calls must still come out as "granted".
    const answer = { [FINE]: 'denied', [COARSE]: 'granted' } as never;
    jest.mocked(requestMultiple).mockResolvedValueOnce(answer);
    jest.mocked(checkMultiple).mockResolvedValueOnce(answer);
    expect(await requestPermission(PERMISSION_TYPES.LOCATION)).toMatchObject({ status: 'granted' });
    expect(requestMultiple).toHaveBeenLastCalledWith([FINE, COARSE]);
    expect(await readPermission(PERMISSION_TYPES.LOCATION)).toBe('granted');
  });

  // The first value is what the system says about showing a rationale, the second the expected
  // `wasReaderAsked`. Both permissions are "blocked" in either case, so only the rationale tells
  // whether the reader was really asked.
  test.each([
    [false, false],
    [true, true],
  ])('refused for good, after an earlier refusal: %s', async (hadRefusedOnce, wasReaderAsked) => {
    jest.spyOn(TurboModuleRegistry, 'get').mockReturnValue({
      shouldShowRequestPermissionRationale: async () => hadRefusedOnce,
    } as never);
    jest.mocked(requestMultiple).mockResolvedValueOnce({ [FINE]: 'blocked', [COARSE]: 'blocked' } as never);
    expect(await requestPermission(PERMISSION_TYPES.LOCATION)).toEqual({ status: 'blocked', wasReaderAsked });
  });

  test('a phone without an exact position for the app gives the approximate', async () => {
    const find = jest.mocked(Geolocation.getCurrentPosition);
    // Fails with code 2 only while high accuracy is wanted. The first request is therefore
    // rejected, and the second, with `enableHighAccuracy` false, gives the coordinates. With
    // another code the error would go to the caller instead.
    find.mockImplementation((success, failure, options) => {
      if (options?.enableHighAccuracy) failure?.({ code: 2 } as never);
      else success({ coords: { latitude: 22.3, longitude: 114.2 } } as never);
    });
    const options = { enableHighAccuracy: true, maximumAge: 0, timeout: 1 };
    expect(await getCurrentPosition(options)).toEqual({ latitude: 22.3, longitude: 114.2 });
  });
});

test('a shared screenshot is copied to where other apps may read it', async () => {
  await openShareSheet({ message: 'm', title: '', imageUrl: 'file:///sdcard/Pictures/a%20b.jpg' });
  // The copy works on paths, not on URLs: the scheme is dropped and "%20" becomes a space.
  expect(BlobUtil.fs.cp).toHaveBeenCalledWith('/sdcard/Pictures/a b.jpg', '/cache/shared.jpg');
  expect(NativeShare.open).toHaveBeenCalledWith(expect.objectContaining({ url: 'file:///cache/shared.jpg' }));
});

test('a shared file keeps its name', async () => {
  await shareFile({ name: 'requests.har', type: 'application/json', text: '{}' });
  expect(BlobUtil.fs.writeFile).toHaveBeenCalledWith('/cache/requests.har', '{}', 'utf8');
  expect(NativeShare.open).toHaveBeenLastCalledWith(
    expect.objectContaining({ url: 'file:///cache/requests.har', type: 'application/json' }),
  );
});

describe('a cookie is removed', () => {
  const { clearByName, setFromResponse } = jest.mocked(CookieManager);
  const remove = () => cookieStore.removeByName('https://me.zelo.example/login', 'sid', false);

  test('by the package where the web view can', async () => {
    await remove();
    expect(clearByName).toHaveBeenCalledWith('https://me.zelo.example/login', 'sid', false);
    // An error other than "not_supported" must reach the caller, without an attempt to overwrite
    // the cookie.
    clearByName.mockRejectedValueOnce({ code: 'storage_error' });
    await expect(remove()).rejects.toEqual({ code: 'storage_error' });
    expect(setFromResponse).not.toHaveBeenCalled();
  });

  test('on older web views by an expired one, for the host and its domains', async () => {
    clearByName.mockRejectedValueOnce({ code: 'not_supported' });
    await remove();
    // A cookie is identified by its domain and path as well as its name, so one expired cookie
    // can't remove all variants. The list goes from the host alone through "me.zelo.example" to
    // "zelo.example", and stops before the bare "example".
    expect(setFromResponse.mock.calls).toEqual(
      ['', '; Domain=me.zelo.example', '; Domain=zelo.example'].map((domain) => [
        'https://me.zelo.example/login',
        `sid=; Path=/; Max-Age=0${domain}; Secure`,
      ]),
    );
  });
});

test('the map for Huawei phones gets its key before it is made', async () => {
  let finish = () => {};
  // The promise stays open until `finish` is called, which holds the map in its waiting state. The
  // module keeps its first initialisation for good, so this mock must be in place before any
  // `HuaweiMap` is rendered.
  jest.mocked(HMSMap.module.initializer).mockReturnValue(
    new Promise((resolve) => {
      finish = resolve;
    }),
  );
  const place = { latitude: 22.3, longitude: 114.2 };
  await render(<HuaweiMap place={place} zoom={15} minZoom={1} maxZoom={20} style={{}} />);
  expect(screen.queryByTestId('map')).toBeNull();
  // Inside `act`, the resolved promise and the state change that follows it are worked off before
  // the next check.
  await act(async () => finish());
  expect(screen.getByTestId('map')).toBeTruthy();
});

// Each state holds `isConnected`, `isInternetReachable` and the expected result. The rows share
// the module's memory of a proven mobile connection, so their order counts. In the lift, the first
// state sets it, and the second then gives false, where the blocked test page one row earlier gave
// true. The Wi-Fi row shows that another kind of connection clears it.
test.each([
  ['a VPN that the system can not test', 'vpn', [[true, false, true]]],
  ['a kind that has no name', 'unknown', [[false, true, true]]],
  ['none', 'none', [[false, false, false]]],
  ['one not yet known', 'unknown', [[null, null, null]]],
  ['a mobile one whose test page is blocked', 'cellular', [[true, false, true]]],
  [
    'a mobile one in a lift',
    'cellular',
    [
      [true, true, true],
      [true, false, false],
      [true, true, true],
    ],
  ],
  ['a Wi-Fi without a test page after that', 'wifi', [[true, false, true]]],
])('connection: %s', (_name, type, states) => {
  // The states are delivered while the listener is being added, so `heard` is complete once
  // `addNetworkListener` returns.
  jest.mocked(NetInfo.addEventListener).mockImplementationOnce((listener) => {
    for (const [isConnected, isInternetReachable] of states) {
      listener({ type, isConnected, isInternetReachable } as never);
    }
    return () => undefined;
  });
  const heard: (boolean | null)[] = [];
  addNetworkListener(({ isConnected }) => heard.push(isConnected));
  expect(heard).toEqual(states.map(([, , expected]) => expected));
});

test('animations take no time while the phone is set to remove them', () => {
  // The module subscribes as it loads. A fresh registry makes it load here, and both `require`
  // calls must share that registry to see the same mock.
  jest.isolateModules(() => {
    const { AccessibilityInfo } = require('react-native');
    const { motionMs } = require('./motion') as typeof import('./motion');
    // The second argument of the first subscription is the module's own handler. The steps below
    // run without a pause, so the setting's first, asynchronous answer can't come in between.
    const [[, change]] = AccessibilityInfo.addEventListener.mock.calls;
    const durations = [false, true, false].map((isReduced) => {
      change(isReduced);
      return motionMs(300);
    });
    expect(durations).toEqual([300, 0, 300]);
  });
});

test('a push message that is tapped while no view listens reaches the next one, once', () => {
  const heard: string[] = [];
  const listen = (view: string) =>
    pushService.addClickListener(({ body }) => {
      heard.push(`${view}: ${body}`);
    });
  const stopFirst = listen('first');
  const click = (body: string) => {
    // Plays the push service by passing the message to every handler registered so far.
    for (const [, report] of jest.mocked(OneSignal.Notifications.addEventListener).mock.calls) {
      report({ notification: { body } } as never);
    }
  };
  click('a');
  stopFirst();
  // Nobody listens for these two. Only the later one is kept, so "second" hears "c" as it
  // subscribes and "b" is lost.
  click('b');
  click('c');
  const stopSecond = listen('second');
  click('d');
  stopSecond();
  // Hears nothing: "c" was used up by its delivery, and "d" had a listener when it came.
  listen('third');
  expect(heard).toEqual(['first: a', 'second: c', 'second: d']);
});
