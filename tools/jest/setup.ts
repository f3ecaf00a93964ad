/** Stand-ins for the host application's native modules: they keep what they are given, as a phone would. */
import { NativeModules } from 'react-native';

NativeModules.AndroidStorage = { APP_VERSION: '4.2.3', BUILD_NUMBER: 40203, DEVICE_ID: 'test-device' };

NativeModules.AndroidApp = {
  getAdvertisingId: jest.fn((callback: (id: string) => void) => callback('test-advertising-id')),
  getGoogleMobileAdsVersion: jest.fn((callback: (version: string) => void) => callback('24.0.0')),
  getPackageInfo: jest.fn(async () => ({ installed: false })),
};
NativeModules.ZeloAnalyticsTrackingManager = {
  initTracker: jest.fn(),
  setUserId: jest.fn(),
  setDispatchInterval: jest.fn(),
  setCustomDimension: jest.fn(),
  trackScreen: jest.fn(),
  trackScreenWithUrl: jest.fn(),
  trackEvent: jest.fn(),
  dispatchEvents: jest.fn(),
  getInstallationSource: jest.fn(async () => 'test'),
};

jest.mock('react-native-config', () => ({
  __esModule: true,
  default: require('../../demo/buildConfig.mjs').demoBuildConfig('http://services.test'),
}));

jest.mock('react-native-device-info', () =>
  require('react-native-device-info/jest/react-native-device-info-mock'),
);

jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
);

jest.mock('react-native-keychain', () => {
  const credentials = new Map<string, { username: string; password: string }>();
  return {
    getGenericPassword: jest.fn(async ({ service }) => credentials.get(service) ?? false),
    setGenericPassword: jest.fn(async (username, password, { service }) =>
      Boolean(credentials.set(service, { username, password })),
    ),
    resetGenericPassword: jest.fn(async ({ service }) => credentials.delete(service)),
  };
});

jest.mock('@preeternal/react-native-cookie-manager', () => ({
  __esModule: true,
  default: { get: jest.fn(async () => ({})), clearByName: jest.fn(async () => true) },
}));

jest.mock('@react-native-firebase/crashlytics', () => ({
  getCrashlytics: jest.fn(),
  recordError: jest.fn(),
  setAttributes: jest.fn(),
  setUserId: jest.fn(),
}));

jest.mock('@react-native-firebase/analytics', () => ({
  getAnalytics: jest.fn(),
  logEvent: jest.fn(),
  logScreenView: jest.fn(async () => undefined),
  setUserId: jest.fn(async () => undefined),
  setUserProperty: jest.fn(async () => undefined),
}));

jest.mock('@react-native-firebase/remote-config', () => ({
  fetchAndActivate: jest.fn(async () => false),
  getAll: jest.fn(() => ({})),
  getRemoteConfig: jest.fn(() => ({})),
}));

jest.mock('@react-native-google-signin/google-signin', () => ({
  GoogleSignin: { configure: jest.fn(), signOut: jest.fn(async () => null) },
}));

jest.mock('react-native-fbsdk-next', () => ({
  LoginManager: { logOut: jest.fn() },
  Settings: { initializeSDK: jest.fn(), setAdvertiserTrackingEnabled: jest.fn(async () => true) },
}));

jest.mock('react-native-branch', () => ({
  __esModule: true,
  default: { openURL: jest.fn(), setIdentity: jest.fn(), subscribe: jest.fn(() => jest.fn()) },
}));

jest.mock('react-native-onesignal', () => {
  const tags: Record<string, string> = {};
  return {
    OneSignal: {
      initialize: jest.fn(),
      Notifications: { addEventListener: jest.fn(), removeEventListener: jest.fn() },
      User: {
        pushSubscription: { getIdAsync: jest.fn(async () => 'test-subscription') },
        getTags: jest.fn(async () => ({ ...tags })),
        addTag: jest.fn((name: string, value: string) => {
          tags[name] = value;
        }),
        removeTag: jest.fn((name: string) => {
          delete tags[name];
        }),
      },
    },
  };
});

jest.mock('react-native-mmkv', () => {
  const files: Record<string, Map<string, string>> = {};
  return {
    createMMKV: jest.fn(({ id }: { id: string }) => {
      files[id] ??= new Map();
      const file = files[id];
      return {
        getString: (key: string) => file.get(key),
        set: (key: string, text: string) => file.set(key, text),
      };
    }),
  };
});

jest.mock('react-native-share', () => ({
  __esModule: true,
  default: { open: jest.fn(async () => ({ success: true, message: 'com.example.mail' })) },
}));

jest.mock('@react-native-community/geolocation', () => ({
  __esModule: true,
  default: { setRNConfiguration: jest.fn(), getCurrentPosition: jest.fn() },
}));

jest.mock('@react-native-clipboard/clipboard', () =>
  require('@react-native-clipboard/clipboard/jest/clipboard-mock'),
);

jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
