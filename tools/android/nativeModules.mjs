/*
 * Builds the table of native modules that the app looks up by name, and returns the function that
 * does so. Most entries are fixed answers; the network, the storage and the view manager do real
 * work behind theirs. Some methods report through a callback and others through a promise, and an
 * entry has to keep the form that its caller expects. Names outside the table get a module on
 * first request.
 */
import { randomBytes } from 'node:crypto';
import { demoBuildConfig } from '../../demo/buildConfig.mjs';
import { createNetwork } from './network.mjs';
import { createStorage } from './storage.mjs';

const { setTimeout, clearTimeout, queueMicrotask } = globalThis;

/**
 * `methods` are spread last and can replace the three defaults. Listeners are ignored here, as
 * events reach the app through `emit`.
 */
const withConstants = (constants, methods) => ({
  getConstants: () => constants,
  addListener() {},
  removeListeners() {},
  ...methods,
});
const withMethods = (...names) => Object.fromEntries(names.map((name) => [name, async () => null]));
/** A module that has every method; each but the known ones gives the same answer. */
export const answering = (answer, known = {}) =>
  new Proxy(known, {
    // Any name reads as a function, `then` included, so awaiting the proxy itself would never
    // settle. Every call hands out the same `answer` object, not a copy.
    get: (_module, name) => known[name] ?? (() => (name === 'getConstants' ? {} : answer)),
  });

/**
 * What the app finds on a phone; `ownModules` come before these. A module that isn't named anywhere takes every call
 * and answers null.
 */
export function createNativeModules({ globals, emit, files, origin, window, viewManager, ownModules }) {
  const modules = {
    ...createNetwork(emit),
    NitroModules: createStorage(globals, files),
    NativeDOMCxx: viewManager,
    NativeReactNativeFeatureFlagsCxx: answering(undefined),
    NativeMicrotasksCxx: { queueMicrotask },
    NativePerformanceCxx: { now: performance.now.bind(performance) },
    NativeIdleCallbacksCxx: {
      // `setTimeout` passes the third argument on to `work`, which is told each time that 50 ms
      // remain. The handle returned is the one that `clearTimeout` takes.
      requestIdleCallback: (work) => setTimeout(work, 1, { didTimeout: false, timeRemaining: () => 50 }),
      cancelIdleCallback: clearTimeout,
    },
    PlatformConstants: withConstants({ Version: 35, Release: '15', uiMode: 'normal' }),
    DeviceInfo: withConstants({ Dimensions: { window, screen: window } }),
    AppState: withConstants(
      { initialAppState: 'active' },
      { getCurrentAppState: (report) => report({ app_state: 'active' }) },
    ),
    Appearance: withConstants({}, { getColorScheme: () => 'light', setColorScheme() {} }),
    AndroidStorage: { APP_VERSION: '4.2.3', BUILD_NUMBER: 40203, DEVICE_ID: 'stand-in' },
    AndroidApp: {
      // The callback runs before the method returns, so the caller has its answer at once.
      getAdvertisingId: (report) => report('stand-in'),
      getGoogleMobileAdsVersion: (report) => report('24.0.0'),
      getNotificationsEnabled: (report) => report(true),
      getSystemVolume: (report) => report(5),
      getPackageInfo: async () => ({ installed: false }),
    },
    OrientationDirector: {
      onInterfaceOrientationChanged: () => ({ remove() {} }),
      getInterfaceOrientation: async () => 1,
      lockTo() {},
    },
    RNCConfigModule: { getConfig: () => ({ config: demoBuildConfig(origin) }) },
    RNCNetInfo: withConstants(
      {},
      { getCurrentState: async () => ({ type: 'wifi', isConnected: true, isInternetReachable: true }) },
    ),
    RNGetRandomValues: { getRandomBase64: (length) => randomBytes(length).toString('base64') },
    RNKeychainManager: {
      // The password is the same whatever was stored: setting and resetting succeed but change
      // nothing.
      getGenericPasswordForOptions: async () => ({ password: 'k'.repeat(32) }),
      setGenericPasswordForOptions: async () => ({}),
      resetGenericPasswordForOptions: async () => true,
    },
    // Of these the app calls only the methods that it can list.
    NativeRNFBTurboApp: withConstants(
      {
        NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }],
        FIREBASE_RAW_JSON: '{}',
      },
      withMethods('eventsNotifyReady', 'eventsAddListener', 'eventsRemoveListener'),
    ),
    NativeRNFBTurboAnalytics: withMethods('logEvent', 'setUserId', 'setUserProperties', 'setUserProperty'),
    NativeRNFBTurboCrashlytics: withMethods('log', 'recordErrorPromise', 'setAttributes', 'setUserId'),
    ...ownModules,
  };
  return (name) => {
    // Keeps the module made for an unknown name, so that asking twice gives the same object.
    modules[name] ??= answering(Promise.resolve(null));
    return modules[name];
  };
}
