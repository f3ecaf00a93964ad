import ImagePicker from 'react-native-image-crop-picker';

export interface PickedImage {
  path: string;
  mime?: string;
  size?: number;
  /** The content in base64. */
  data?: string | null;
}

/** Lets the reader choose a photo and crop it inside a circle. Fails when it is cancelled, and says so. */
export const pickImage = (size: { width: number; height: number }): Promise<PickedImage> =>
  ImagePicker.openPicker({
    ...size,
    cropping: true,
    cropperCircleOverlay: true,
    mediaType: 'photo',
    includeBase64: true,
  });
