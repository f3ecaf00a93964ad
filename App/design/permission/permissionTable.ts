import type { ImageSourcePropType } from 'react-native';
import { PERMISSION_TYPES } from '../../../platform/permissions';
import { Images } from '../../Images/images';

export { PERMISSION_TYPES };

interface PermissionInfo {
  i18nTitle: string;
  i18nDescription: string;
  i18nConfirmCaption?: string;
  i18nDismissCaption?: string;
}

/** What the prompt says for a type, and after how many days it may ask again by itself. */
export const PERMISSION_INFO: Record<string, PermissionInfo & { promptAgainInterval: number }> = {
  [PERMISSION_TYPES.LOCATION]: {
    i18nTitle: 'locationPermission.permissionTitle',
    i18nDescription: 'locationPermission.permissionDescription',
    promptAgainInterval: 7,
  },
  [PERMISSION_TYPES.PHOTO]: {
    i18nTitle: 'permission.photo.promptTitle',
    i18nDescription: 'permission.photo.promptDescription',
    promptAgainInterval: 7,
  },
};

export const DEFAULT_PROMPT_AGAIN_INTERVAL_DAYS = 7;

/** Explains itself first, even while the system's own dialog can still be shown. */
export const SCREEN_CAPTURE_REQUESTER = 'ScreenCapturePhoto';

export const SCREEN_CAPTURE_INFO: PermissionInfo = {
  i18nTitle: 'permission.screenCapture.promptTitle',
  i18nDescription: 'permission.screenCapture.promptDescription',
  i18nConfirmCaption: 'permission.screenCapture.confirm',
  i18nDismissCaption: 'permission.screenCapture.dismiss',
};

export const PERMISSION_PROMPT_ICON: Record<string, ImageSourcePropType | undefined> = {
  [PERMISSION_TYPES.LOCATION]: Images.geoLocation,
  [PERMISSION_TYPES.PHOTO]: Images.permission.photo,
};
