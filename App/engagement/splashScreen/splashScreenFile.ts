import { Image } from 'react-native';
import { files } from '../../../platform/files';

export interface ImageSize {
  width: number;
  height: number;
}

export const getSplashScreenFullPath = (fileName: string): string =>
  `file://${files.documentsPath()}/splashScreen_${fileName}`;

/** null for an image that can't be read. */
export async function getImageSize(uri: string): Promise<ImageSize | null> {
  try {
    return await Image.getSize(files.toImageUrl(uri));
  } catch {
    return null;
  }
}

/** The size of the picture that was written; null when there is none. */
export async function downloadSplashImage(fromUrl: string, toFile: string): Promise<ImageSize | null> {
  try {
    return (await files.download(fromUrl, toFile)) > 0 ? await getImageSize(toFile) : null;
  } catch (error) {
    console.error(error);
    return null;
  }
}

export async function removeSplashScreen(path: string | undefined): Promise<void> {
  if (path && (await files.exists(path))) await files.remove(path);
}
