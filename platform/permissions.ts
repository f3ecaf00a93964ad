import { Platform, type TurboModule, TurboModuleRegistry } from 'react-native';
import { checkMultiple, type Permission, requestMultiple } from 'react-native-permissions';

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

const APPROXIMATE_LOCATION = 'android.permission.ACCESS_COARSE_LOCATION';

/** The system takes a request for the exact location only together with one for the approximate. */
const getAlternatives = (permission: string) =>
  (permission === PERMISSION_TYPES.LOCATION
    ? [permission, APPROXIMATE_LOCATION]
    : [permission]) as Permission[];

/** The reader may grant the approximate location alone, which is enough. */
const summarise = (permission: string, statuses: Partial<Record<string, PermissionStatus>>) =>
  Object.values(statuses).includes('granted') ? 'granted' : (statuses[permission] ?? 'unavailable');

export const readPermission = async (permission: string): Promise<PermissionStatus> =>
  summarise(permission, await checkMultiple(getAlternatives(permission)));

interface SystemPermissions extends TurboModule {
  shouldShowRequestPermissionRationale(permission: string): Promise<boolean>;
}

/** Asks with the system's own dialog. */
export async function requestPermission(permission: string): Promise<PermissionAnswer> {
  const system = TurboModuleRegistry.get<SystemPermissions>('PermissionsAndroid');
  // The system wants a reason given exactly while the reader has refused once and may still be asked.
  const hadRefusedOnce = await system?.shouldShowRequestPermissionRationale(permission);
  const status = summarise(permission, await requestMultiple(getAlternatives(permission)));
  return { status, wasReaderAsked: status !== 'blocked' || hadRefusedOnce === true };
}
