/*
 * Gathers facts about the device, the build and installed packages from a device library and two
 * native modules. The storage module's values are plain constants, read at once, while the app
 * module answers later, through callbacks or a promise. The callbacks are wrapped here, so callers
 * can await them all alike.
 */
import { Linking, NativeModules } from 'react-native';
import {
  getBrand,
  getBundleId,
  getFontScale,
  getModel,
  getSystemVersion,
  getUserAgent,
  hasGms,
  hasHms,
} from 'react-native-device-info';

export { getBrand, getBundleId, getFontScale, getModel, getSystemVersion, getUserAgent, hasGms, hasHms };

export interface PackageInfo {
  installed: boolean;
  packageVersion?: string;
}

interface AndroidStorageModule {
  DEVICE_ID: string;
  /** Three numbers joined by dots. */
  APP_VERSION: string;
  BUILD_NUMBER: number;
}

interface AndroidAppModule {
  getAdvertisingId(callback: (id?: string) => void): void;
  getGoogleMobileAdsVersion(callback: (version: string) => void): void;
  getPackageInfo(packageName: string): Promise<PackageInfo>;
}

/**
 * Looked up at each call, so importing this file reads neither module. The casts check nothing at
 * run time.
 */
const storage = () => NativeModules.AndroidStorage as AndroidStorageModule;
const app = () => NativeModules.AndroidApp as AndroidAppModule;

export const readDeviceId = (): string => storage().DEVICE_ID;
export const readAppVersion = (): string => storage().APP_VERSION;
export const readBuildNumber = (): number => storage().BUILD_NUMBER;

/**
 * A missing id becomes empty text. The promise stays pending until the native side calls back.
 */
export const readAdvertisingId = (): Promise<string> =>
  new Promise((resolve) => app().getAdvertisingId((id) => resolve(id ?? '')));

export const readGoogleMobileAdsVersion = (): Promise<string> =>
  new Promise((resolve) => app().getGoogleMobileAdsVersion(resolve));

/** Fails when the system can't tell. */
export const readPackageInfo = (packageName: string): Promise<PackageInfo> =>
  app().getPackageInfo(packageName);

/** The app's page in the system settings. */
export const openAppSettings = (): Promise<void> => Linking.openSettings();
