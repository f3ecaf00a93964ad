/*
 * Answers whether a permission is granted, whether the system can still ask for it and whether it
 * is time to prompt again. `isGranted`, `canUseNativePrompt` and `showNativePrompt` give false for
 * an unknown type without reaching the platform, while `checkPermission` passes any type on.
 */
import {
  type PermissionAnswer,
  type PermissionStatus,
  readPermission,
  requestPermission,
} from '../../../platform/permissions';
import { getDayDiffFromNow, type Time } from '../../utilities/dateTime';
import { PERMISSION_TYPES } from './permissionTable';

export const PERMISSION_RESPONSES = {
  AUTHORIZED: 'authorized',
  DISMISS: 'dismiss',
  REDIRECT: 'redirect',
  REQUEST: 'request',
} as const;
export type PermissionResponse = (typeof PERMISSION_RESPONSES)[keyof typeof PERMISSION_RESPONSES];

const isKnownType = (permissionType: string) =>
  Object.values<string>(PERMISSION_TYPES).includes(permissionType);

export const hasPermission = (status: PermissionStatus | null): boolean =>
  status === 'granted' || status === 'limited';

/** The status, or null when the check fails. */
export async function checkPermission(permissionType: string): Promise<PermissionStatus | null> {
  try {
    // The `await` matters: a promise returned without it would reject outside this `try`.
    return await readPermission(permissionType);
  } catch {
    return null;
  }
}

/**
 * A failed read rejects here and in `canUseNativePrompt`, unlike in `checkPermission`; callers
 * have to catch it.
 */
export const isGranted = async (permissionType: string): Promise<boolean> =>
  isKnownType(permissionType) && hasPermission(await readPermission(permissionType));

export const canUseNativePrompt = async (permissionType: string): Promise<boolean> =>
  isKnownType(permissionType) && (await readPermission(permissionType)) === 'denied';

/** Shows the system's dialog. The answer comes later; types that the app doesn't know are never asked for. */
export const showNativePrompt = (permissionType: string): Promise<PermissionAnswer> | false =>
  isKnownType(permissionType) && requestPermission(permissionType);

/**
 * Strictly more: with 7 days allowed, a difference of 7 is false and 8 is true. NaN gives false as
 * well, so `shouldPromptAgain` tests for it separately and does prompt then.
 */
const haveDaysPassed = (time: Time, days: number): boolean => getDayDiffFromNow(time) > days;

/** Whether more than that many whole days have passed; never, when the time can't be read. */
export const shouldPromptAgain = (lastPromptTime: Time | null | undefined, days: number): boolean =>
  !lastPromptTime || Number.isNaN(getDayDiffFromNow(lastPromptTime)) || haveDaysPassed(lastPromptTime, days);

export function shouldAskForPermission(
  status: PermissionStatus | null,
  lastPromptTime: Time,
  days: number,
): PermissionResponse {
  if (hasPermission(status)) return PERMISSION_RESPONSES.AUTHORIZED;
  if (status === 'denied') return PERMISSION_RESPONSES.REQUEST;
  // Blocked for 9 days with 7 allowed redirects, for 3 days dismisses; a null status dismisses
  // too.
  return status === 'blocked' && haveDaysPassed(lastPromptTime, days)
    ? PERMISSION_RESPONSES.REDIRECT
    : PERMISSION_RESPONSES.DISMISS;
}
