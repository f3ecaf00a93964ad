import {
  getBrand,
  getBundleId,
  getFontScale,
  getModel,
  getSystemVersion,
  getUserAgent,
  hasGms,
  hasHms,
  openAppSettings,
  type PackageInfo,
  readAdvertisingId,
  readAppVersion,
  readBuildNumber,
  readDeviceId,
  readGoogleMobileAdsVersion,
  readPackageInfo,
} from '../../platform/deviceInfo';

export { getBundleId, getUserAgent, hasGms, hasHms };

export const ATTrackingManagerAuthorizationStatusValues = Object.freeze({
  NotDetermined: 0,
  Restricted: 1,
  Denied: 2,
  Authorized: 3,
} as const);

export type TrackingAuthorizationStatus =
  (typeof ATTrackingManagerAuthorizationStatusValues)[keyof typeof ATTrackingManagerAuthorizationStatusValues];

export const getDeviceId = (): string => readDeviceId();

export const getAppVersion = (): string => readAppVersion();

/** Major × 10000 + minor × 100 + patch. */
export function getAppVersionNumber(): number {
  const [major, minor, patch] = getAppVersion()
    .split('.')
    .map((part) => Number.parseInt(part, 10));
  return major * 10000 + minor * 100 + patch;
}

export const getBuildNumber = (): string => String(readBuildNumber());

export const getAppBuildNumber = (): number => Number.parseInt(getBuildNumber(), 10);

export const getDeviceModel = (): string => getModel();

export const getDeviceBrand = (): string => getBrand();

export const getOSVersion = (): string => getSystemVersion();

export const getSystemFontScale = (): Promise<number> => getFontScale();

export const getAdvertisingId = (): Promise<string> => readAdvertisingId();

export const getGoogleMobileAdsVersion = (): Promise<string> => readGoogleMobileAdsVersion();

/** Ads may be personalised exactly when the device has an advertising id. */
export async function trackingAuthorizationStatus(): Promise<TrackingAuthorizationStatus> {
  const { Authorized, Restricted } = ATTrackingManagerAuthorizationStatusValues;
  return (await getAdvertisingId()) ? Authorized : Restricted;
}

/** Android has no prompt of its own for tracking. */
export const shouldCheckIDFA = (): boolean => false;

export function goToSetting(): void {
  openAppSettings().catch((error) => console.warn('The system settings did not open', error));
}

export async function getPackageInfo(packageName: string): Promise<PackageInfo> {
  try {
    return await readPackageInfo(packageName);
  } catch {
    return { installed: false };
  }
}

/** Text-to-speech is offered on the brands of this list, written in lower case. */
export const isInTtsWhitelist = (brands: string[]): boolean =>
  brands.includes(getDeviceBrand().toLowerCase());
