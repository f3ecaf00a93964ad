/*
 * Answers permission questions in a browser. Location follows the browser's own geolocation
 * permission; the others are kept in localStorage as a status with a count of refusals, and asked
 * for in an alert. A request reads the present status first and asks only when that is 'denied'.
 */
import { showAlert } from './alert';
import type { PermissionAnswer, PermissionStatus } from './permissions';

export type { PermissionAnswer, PermissionStatus };

export const PERMISSION_TYPES = {
  CAMERA: 'android.permission.CAMERA',
  LOCATION: 'android.permission.ACCESS_FINE_LOCATION',
  PHOTO: 'android.permission.READ_MEDIA_IMAGES',
  SMS: 'android.permission.RECEIVE_SMS',
} as const;

const NAMES: Record<string, string> = { CAMERA: '相機', PHOTO: '相片', SMS: '短訊' };
const STORAGE_KEY = 'zelo:permissions';
/**
 * The first refusal leaves 'denied', which may be asked again. The second gives 'blocked', and
 * later requests are answered without a dialog.
 */
const REFUSALS_UNTIL_BLOCKED = 2;

type Answers = Record<string, { status: PermissionStatus; refusals: number }>;

const readAnswers = (): Answers => JSON.parse(localStorage.getItem(STORAGE_KEY) ?? '{}');

/** What the browser's own settings page would do for the app: tests set a permission with it. */
function setPermission(permission: string, status: PermissionStatus, refusals = 0): void {
  localStorage.setItem(STORAGE_KEY, JSON.stringify({ ...readAnswers(), [permission]: { status, refusals } }));
}

async function readLocationPermission(): Promise<PermissionStatus> {
  const { state } = await navigator.permissions.query({ name: 'geolocation' });
  // A browser that has refused doesn't ask again, hence 'blocked'; 'prompt' means that it still
  // can, which is 'denied' here.
  return ({ granted: 'granted', denied: 'blocked', prompt: 'denied' } as const)[state];
}

export async function readPermission(permission: string): Promise<PermissionStatus> {
  return permission === PERMISSION_TYPES.LOCATION
    ? readLocationPermission()
    : (readAnswers()[permission]?.status ?? 'denied');
}

/** The browser itself asks for the position; for the rest a dialog stands in for the phone's. */
export async function requestPermission(permission: string): Promise<PermissionAnswer> {
  const status = await readPermission(permission);
  if (status !== 'denied') return { status, wasReaderAsked: false };

  if (permission === PERMISSION_TYPES.LOCATION) {
    // The position itself isn't used. Success and failure both just end the wait, and the status
    // is read anew afterwards.
    await new Promise<void>((resolve) => {
      navigator.geolocation.getCurrentPosition(
        () => resolve(),
        () => resolve(),
      );
    });
    return { status: await readLocationPermission(), wasReaderAsked: true };
  }

  // Counts this request as a refusal in advance, so that the dialog's buttons can tell whether a
  // "no" would be the last.
  const refusals = (readAnswers()[permission]?.refusals ?? 0) + 1;
  return new Promise((resolve) => {
    const answer = (newStatus: PermissionStatus) => () => {
      setPermission(permission, newStatus, refusals);
      resolve({ status: newStatus, wasReaderAsked: true });
    };
    const name = NAMES[permission.slice(permission.lastIndexOf('.') + 1)] ?? NAMES.PHOTO;
    showAlert(`要允許「Zelo」存取你的${name}嗎？`, undefined, [
      { text: '不允許', onPress: answer(refusals < REFUSALS_UNTIL_BLOCKED ? 'denied' : 'blocked') },
      { text: '允許', onPress: answer('granted') },
    ]);
  });
}
