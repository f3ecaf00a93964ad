/** Stand-ins for the host application's native modules. Those for packages are in `__mocks__/`. */
import { NativeModules, View } from 'react-native';

NativeModules.AndroidStorage = { APP_VERSION: '4.2.3', BUILD_NUMBER: 40203, DEVICE_ID: 'test-device' };

NativeModules.AndroidApp = {
  getAdvertisingId: jest.fn((callback: (id: string) => void) => callback('test-advertising-id')),
  getGoogleMobileAdsVersion: jest.fn((callback: (version: string) => void) => callback('24.0.0')),
  getPackageInfo: jest.fn(async () => ({ installed: false })),
  exitApp: jest.fn(),
  getNotificationsEnabled: jest.fn((callback: (isEnabled: boolean) => void) => callback(true)),
  getSystemVolume: jest.fn((callback: (volume: number) => void) => callback(0.5)),
  openSetting: jest.fn(),
};
NativeModules.ScreenCapture = { startListener: jest.fn(), stopListener: jest.fn() };
NativeModules.RNTts = {
  setUtterance: jest.fn(),
  playAudio: jest.fn(),
  pauseAudio: jest.fn(),
  stopAudio: jest.fn(),
  changeLanguage: jest.fn(),
  isLanguageSupported: jest.fn(async () => true),
};
NativeModules.RNZeloVideoViewManager = {
  play: jest.fn(),
  pause: jest.fn(),
  getCurrentTime: jest.fn((callback: (seconds: number) => void) => callback(0)),
  changeTextTrack: jest.fn(),
  changeVideoTrack: jest.fn(),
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
NativeModules.ScreenCapture = {
  startListener: jest.fn(),
  stopListener: jest.fn(),
  clearCache: jest.fn(async () => undefined),
  screenCapture: jest.fn(async () => undefined),
};

// React Native's own test setup leaves these out. Every view is at the top of the window.
Object.assign(View.prototype, { getBoundingClientRect: () => ({ x: 0, y: 0, width: 0, height: 0 }) });
// Work that waits for idle time isn't done in tests.
globalThis.requestIdleCallback ??= () => 0;
globalThis.cancelIdleCallback ??= () => undefined;
