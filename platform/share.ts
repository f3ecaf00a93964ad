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

async function download(url: string): Promise<string> {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), IMAGE_TIMEOUT_MS);
  try {
    const response = await fetch(url, { signal: controller.signal });
    if (!response.ok) {
      throw new Error(`The image answered with status ${response.status}`);
    }
    const blob = await response.blob();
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

/** Opens the system's share sheet. Rejects when the reader dismisses it. */
export async function openShareSheet({ message, title, imageUrl }: ShareContent): Promise<ShareResult> {
  // The sheet attaches files only: a remote address would be added to the shared text instead.
  const isRemote = imageUrl !== undefined && /^https?:/i.test(imageUrl);
  const image = isRemote ? await download(imageUrl).catch(() => undefined) : imageUrl;
  return NativeShare.open({
    message,
    title,
    ...(image ? { url: image, useInternalStorage: true } : {}),
    failOnCancel: true,
  });
}

export interface SharedFile {
  name: string;
  type: string;
  text: string;
}

const toBase64 = (text: string) =>
  btoa(Array.from(new TextEncoder().encode(text), (byte) => String.fromCharCode(byte)).join(''));

/** Opens the share sheet for a file made of the text. Rejects when the reader dismisses it. */
export async function shareFile({ name, type, text }: SharedFile): Promise<void> {
  const url = `data:${type};base64,${toBase64(text)}`;
  await NativeShare.open({ url, filename: name, useInternalStorage: true, failOnCancel: true });
}
