/*
 * Answers questions about the device and the installed build, partly by passing platform readings
 * on under the app's own names and partly by deriving values from them. The derived answers read
 * the platform anew on each call, so nothing is cached here. Opening the settings and looking up a
 * package turn a failure into a warning or a plain answer, while the other functions let an error
 * through.
 */
import {
  getBrand,
  openAppSettings,
  type PackageInfo,
  readAdvertisingId,
  readAppVersion,
  readBuildNumber,
  readPackageInfo,
} from '../../platform/deviceInfo';

export {
  getBrand as getDeviceBrand,
  getBundleId,
  getFontScale as getSystemFontScale,
  getModel as getDeviceModel,
  getSystemVersion as getOSVersion,
  getUserAgent,
  hasGms,
  hasHms,
  readAdvertisingId as getAdvertisingId,
  readAppVersion as getAppVersion,
  readDeviceId as getDeviceId,
  readGoogleMobileAdsVersion as getGoogleMobileAdsVersion,
} from '../../platform/deviceInfo';

export const ATTrackingManagerAuthorizationStatusValues = Object.freeze({
  NotDetermined: 0,
  Restricted: 1,
  Denied: 2,
  Authorized: 3,
} as const);

type TrackingAuthorizationStatus =
  (typeof ATTrackingManagerAuthorizationStatusValues)[keyof typeof ATTrackingManagerAuthorizationStatusValues];

/** Major × 10000 + minor × 100 + patch. */
export function getAppVersionNumber(): number {
  // The text needs three parts that start with digits: "4.2.3" gives 40203, while "4.2" leaves
  // patch undefined and the sum NaN.
  const [major, minor, patch] = readAppVersion()
    .split('.')
    .map((part) => Number.parseInt(part, 10));
  // Comparing two results orders versions rightly only while minor and patch stay below 100, since
  // 1.100.0 would give 20000, the same as 2.0.0.
  return major * 10000 + minor * 100 + patch;
}

export const getBuildNumber = (): string => String(readBuildNumber());

export const getAppBuildNumber = (): number => Number.parseInt(getBuildNumber(), 10);

/** Ads may be personalised exactly when the device has an advertising id. */
export async function trackingAuthorizationStatus(): Promise<TrackingAuthorizationStatus> {
  const { Authorized, Restricted } = ATTrackingManagerAuthorizationStatusValues;
  return (await readAdvertisingId()) ? Authorized : Restricted;
}

/** Android has no prompt of its own for tracking. */
export const shouldCheckIDFA = (): boolean => false;

export function goToSetting(): void {
  openAppSettings().catch((error) => console.warn('The system settings did not open', error));
}

export async function getPackageInfo(packageName: string): Promise<PackageInfo> {
  try {
    // The await keeps a rejection inside this try; returning the bare promise would hand the
    // rejection to the caller.
    return await readPackageInfo(packageName);
  } catch {
    return { installed: false };
  }
}

/** Text-to-speech is offered on the brands of this list, written in lower case. */
export const isInTtsWhitelist = (brands: string[]): boolean => brands.includes(getBrand().toLowerCase());
