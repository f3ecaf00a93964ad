import { version } from '../package.json';
import type { PackageInfo } from './deviceInfo';

export type { PackageInfo };

/** Drawn once for each browser profile, as a phone keeps its own. */
function keptId(key: string): string {
  const id = localStorage.getItem(key) ?? crypto.randomUUID();
  localStorage.setItem(key, id);
  return id;
}

export const readDeviceId = () => keptId('deviceId');
export const readAppVersion = () => version;
export const readBuildNumber = () =>
  version.split('.').reduce((number, part) => number * 100 + Number.parseInt(part, 10), 0);

export const getBundleId = () => 'com.zelo.browser';
export const getModel = () => 'Browser';
export const getBrand = () => 'Google';
export const getSystemVersion = () => '14';
export const getFontScale = async () => 1;
export const getUserAgent = async () => navigator.userAgent;
export const hasGms = async () => true;
export const hasHms = async () => false;

export const readAdvertisingId = async () => keptId('advertisingId');
export const readGoogleMobileAdsVersion = async () => '';
export const readPackageInfo = async (_packageName: string): Promise<PackageInfo> => ({ installed: false });

/** A browser has no page of settings that an application could open. */
export const openAppSettings = async () => undefined;
