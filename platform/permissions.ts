import { Platform } from 'react-native';
import { check, type Permission, request } from 'react-native-permissions';

export type PermissionStatus = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

export interface PermissionAnswer {
  status: PermissionStatus;
  /** False when the system answered by itself, without asking the reader. */
  wasReaderAsked: boolean;
}

const FIRST_API_LEVEL_WITH_MEDIA_PERMISSIONS = 33;

export const PERMISSION_TYPES = {
  CAMERA: 'android.permission.CAMERA',
  LOCATION: 'android.permission.ACCESS_FINE_LOCATION',
  PHOTO:
    Number(Platform.Version) >= FIRST_API_LEVEL_WITH_MEDIA_PERMISSIONS
      ? 'android.permission.READ_MEDIA_IMAGES'
      : 'android.permission.READ_EXTERNAL_STORAGE',
  SMS: 'android.permission.RECEIVE_SMS',
} as const;

export const readPermission = (permission: string): Promise<PermissionStatus> =>
  check(permission as Permission);

/** Asks with the system's own dialog. */
export async function requestPermission(permission: string): Promise<PermissionAnswer> {
  // The system wants a reason given exactly while the reader has refused once and may still be asked.
  let hadRefusedOnce = false;
  const status = await request(permission as Permission, async () => {
    hadRefusedOnce = true;
    return true;
  });
  return { status, wasReaderAsked: status !== 'blocked' || hadRefusedOnce };
}
