import { type PickedImage, pickImage } from '../../../platform/imagePicker';
import {
  checkPermission,
  handleNoPermission,
  hasPermission,
  isGranted,
  PERMISSION_TYPES,
} from '../../design/permission/handleNoPermission';

interface SelectAvatarOptions {
  /** Receives nothing when no picture was chosen. */
  callback: (image: PickedImage | null) => void;
  /** Names the feature that asks for the permission. */
  requester: string;
  /** Asks for the permission every time. */
  required: boolean;
  onCancel?: () => void;
  onFail?: (error: unknown) => void;
}

const { PHOTO } = PERMISSION_TYPES;
const AVATAR_SIDE_PX = 400;

const isCancel = (error: unknown) =>
  error instanceof Error && error.message.includes('cancelled image selection');

/** Lets the reader choose a photo and crop it to a circle. */
export async function selectAvatar(options: SelectAvatarOptions): Promise<void> {
  const { callback, onCancel, onFail, requester, required } = options;

  const pick = async () => {
    let image: PickedImage | null = null;
    try {
      image = await pickImage({ width: AVATAR_SIDE_PX, height: AVATAR_SIDE_PX });
    } catch (error) {
      if (isCancel(error)) onCancel?.();
      else onFail?.(error);
    }
    callback(image);
  };

  if (hasPermission(await checkPermission(PHOTO))) {
    await pick();
    return;
  }
  handleNoPermission({
    permissionType: PHOTO,
    requester,
    required,
    callbackAfterPrompt: async () => {
      if (await isGranted(PHOTO).catch(() => false)) await pick();
      else callback(null);
    },
  });
}
