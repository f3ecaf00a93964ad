/*
 * Plays the native side of a phone for an app that runs in Node. `createNativeModules` returns a
 * lookup from a module's name to an object that takes its calls. Requests go out over real HTTP
 * and come back as events through `emit`, stored texts land in the caller's `files`, and views go
 * to the given `viewManager`. Most other answers are fixed values.
 */
import http from 'node:http';
import { demoBuildConfig } from '../../../demo/buildConfig.mjs';

const WINDOW = { width: 393, height: 852, scale: 2, fontScale: 1, densityDpi: 320 };
/**
 * Taken when this module loads, so replacing these globals later doesn't change what the modules
 * here use.
 */
const { setTimeout, clearTimeout, queueMicrotask } = globalThis;

/**
 * The given methods are spread last and so can replace the empty listener ones; without any, only
 * the constants and those remain.
 */
const withConstants = (constants, methods) => ({
  getConstants: () => constants,
  addListener() {},
  removeListeners() {},
  ...methods,
});
/**
 * Makes real properties, which can be listed; the proxy from `answering` has an empty target and
 * lists none.
 */
const withMethods = (...names) => Object.fromEntries(names.map((name) => [name, async () => null]));
/** A module that has every method; each gives the same answer. */
const answering = (answer) =>
  new Proxy({}, { get: (_module, method) => () => (method === 'getConstants' ? {} : answer) });

/** Sends requests and hands on the replies, whose texts lie here until the app reads them. */
function createNetwork(emit) {
  // A text stays here until the app releases its blob, even when it was also handed over directly.
  const replies = new Map();
  const sendRequest = (method, url, id, headers, body, responseType) => {
    // `error` is null after a full reply and a message after a failure.
    const end = (error) => emit('didCompleteNetworkResponse', [id, error, false]);
    // The body is read to its end before the first event, so the app gets the response, the data
    // and the completion in that order.
    const request = http.request(url, { method, headers: Object.fromEntries(headers) }, async (response) => {
      const text = Buffer.concat(await response.toArray()).toString();
      replies.set(`reply ${id}`, text);
      const blob = { blobId: `reply ${id}`, offset: 0, size: text.length };
      emit('didReceiveNetworkResponse', [id, response.statusCode, response.headers, url]);
      // For a blob the app gets only a reference: request 7 yields the id 'reply 7', with which
      // `readAsText` finds the text.
      emit('didReceiveNetworkData', [id, responseType === 'blob' ? blob : text]);
      end(null);
    });
    request.on('error', ({ message }) => end(message));
    // Only a text body is sent; for any other the request ends empty.
    request.end(body?.string);
  };
  return {
    Networking: withConstants({}, { sendRequest, abortRequest() {} }),
    BlobModule: withConstants(
      { BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: null },
      { addNetworkingHandler() {}, createFromParts() {}, release: (id) => replies.delete(id) },
    ),
    FileReaderModule: { readAsText: async ({ blobId }) => replies.get(blobId) },
  };
}

/** The device's files of texts by name, kept in one plain object. */
function createStorage(files) {
  const hybridObjects = {
    MMKVPlatformContext: { getBaseDirectory: () => '' },
    MMKVFactory: {
      initializeMMKV() {},
      existsMMKV: (id) => id in files,
      createMMKV({ id }) {
        // Keeps a file that the caller brought along. Writes go straight into `files`, so the
        // caller can save that object afterwards without asking this module.
        files[id] ??= {};
        const file = files[id];
        return {
          getString: (key) => file[key],
          set: (key, value) => {
            file[key] = value;
          },
        };
      },
    },
  };
  return {
    // Storage objects can be created only after this has run, since it puts their factory on the
    // global object.
    install() {
      globalThis.NitroModulesProxy = { createHybridObject: (name) => hybridObjects[name] };
    },
  };
}

/** What the app finds on a phone. A module that isn't named here takes every call and answers null. */
export function createNativeModules({ emit, files, origin, viewManager }) {
  const modules = {
    ...createNetwork(emit),
    NitroModules: createStorage(files),
    NativeDOMCxx: viewManager,
    NativeReactNativeFeatureFlagsCxx: answering(undefined),
    NativeMicrotasksCxx: { queueMicrotask },
    NativePerformanceCxx: { now: performance.now.bind(performance) },
    NativeIdleCallbacksCxx: {
      // Runs the work from a timer of 1 ms and always reports 50 ms as left. The timer is also the
      // handle, which is why `clearTimeout` can cancel it.
      requestIdleCallback: (work) => setTimeout(work, 1, { didTimeout: false, timeRemaining: () => 50 }),
      cancelIdleCallback: clearTimeout,
    },
    PlatformConstants: withConstants({ Version: 35, Release: '15', uiMode: 'normal' }),
    DeviceInfo: withConstants({ Dimensions: { window: WINDOW, screen: WINDOW } }),
    AppState: withConstants(
      { initialAppState: 'active' },
      { getCurrentAppState: (report) => report({ app_state: 'active' }) },
    ),
    Appearance: withConstants({}, { getColorScheme: () => 'light', setColorScheme() {} }),
    AndroidStorage: { APP_VERSION: '4.2.3', BUILD_NUMBER: 40203, DEVICE_ID: 'bench' },
    AndroidApp: {
      getAdvertisingId: (report) => report('bench'),
      getGoogleMobileAdsVersion: (report) => report('24.0.0'),
      getNotificationsEnabled: (report) => report(true),
      getPackageInfo: async () => ({ installed: false }),
    },
    OrientationDirector: {
      onInterfaceOrientationChanged: () => ({ remove() {} }),
      getInterfaceOrientation: async () => 1,
      lockTo() {},
    },
    // A start that fails somewhere isn't the one to measure.
    ExceptionsManager: { reportException: () => process.exit(1) },
    RNCConfigModule: { getConfig: () => ({ config: demoBuildConfig(origin) }) },
    RNCNetInfo: withConstants(
      {},
      { getCurrentState: async () => ({ type: 'wifi', isConnected: true, isInternetReachable: true }) },
    ),
    RNKeychainManager: {
      // Finds the same password each time, since setting and resetting keep nothing.
      getGenericPasswordForOptions: async () => ({ password: 'k'.repeat(32) }),
      setGenericPasswordForOptions: async () => ({}),
      resetGenericPasswordForOptions: async () => true,
    },
    // Of these the app calls only the methods that it can list.
    NativeRNFBTurboApp: withConstants({
      NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }],
      FIREBASE_RAW_JSON: '{}',
    }),
    NativeRNFBTurboAnalytics: withMethods('logEvent', 'setUserId', 'setUserProperties', 'setUserProperty'),
    NativeRNFBTurboCrashlytics: withMethods('log', 'recordErrorPromise', 'setAttributes', 'setUserId'),
  };
  return (name) => {
    // Kept after the first request, so that a name always leads to the same object.
    modules[name] ??= answering(Promise.resolve(null));
    return modules[name];
  };
}
