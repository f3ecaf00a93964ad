import BlobUtil from 'react-native-blob-util';
import NativeShare from 'react-native-share';

export interface ShareContent {
  message: string;
  title: string;
  /** Address of a local or remote image to attach. */
  imageUrl?: string;
}

export interface ShareResult {
  success: boolean;
  /** Names the app or action that the reader picked. */
  message: string;
}

const IMAGE_TIMEOUT_MS = 5000;

/** Gives the picture as a data address. */
async function download(url: string): Promise<string> {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), IMAGE_TIMEOUT_MS);
  try {
    const response = await fetch(url, { signal: controller.signal });
    if (!response.ok) {
      throw new Error(`The image answered with status ${response.status}`);
    }
    // The platform's blobs of replies have no type, and without one the picture would go out as plain data.
    const type = response.headers.get('content-type')?.split(';')[0] || 'image/jpeg';
    const content = await response.blob();
    const blob = content.slice(0, content.size, type);
    return await new Promise((resolve, reject) => {
      const reader = new FileReader();
      reader.onload = () => resolve(String(reader.result));
      reader.onerror = () => reject(reader.error);
      reader.readAsDataURL(blob);
    });
  } finally {
    clearTimeout(timer);
  }
}

/** Other apps get to see files of the app's cache only; a screenshot lies elsewhere. */
async function copyToCache(address: string): Promise<string> {
  const source = address.startsWith('file://') ? decodeURIComponent(address.slice(7)) : address;
  const extension = /\.(jpe?g|png|webp)$/i.exec(source)?.[1] ?? 'png';
  const path = `${BlobUtil.fs.dirs.CacheDir}/shared.${extension}`;
  await BlobUtil.fs.cp(source, path);
  return `file://${path}`;
}

/** Opens the system's share sheet. Gives nothing when the reader dismisses it, and rejects when it fails. */
export async function openShareSheet({
  message,
  title,
  imageUrl,
}: ShareContent): Promise<ShareResult | undefined> {
  // A picture that can't be had doesn't keep the text from being shared.
  const attach = imageUrl && /^https?:/i.test(imageUrl) ? download : copyToCache;
  const image = imageUrl ? await attach(imageUrl).catch(() => undefined) : undefined;
  const result = await NativeShare.open({
    message,
    title,
    ...(image ? { url: image, useInternalStorage: true } : {}),
    failOnCancel: false,
  });
  return result.success ? result : undefined;
}

export interface SharedFile {
  name: string;
  type: string;
  text: string;
}

/** Opens the share sheet for a file made of the text. Rejects when the reader dismisses it. */
export async function shareFile({ name, type, text }: SharedFile): Promise<void> {
  // The share package names a file that it makes itself after the type, whatever its name says.
  const path = `${BlobUtil.fs.dirs.CacheDir}/${name}`;
  await BlobUtil.fs.writeFile(path, text, 'utf8');
  await NativeShare.open({ url: `file://${path}`, type, useInternalStorage: true, failOnCancel: true });
}
