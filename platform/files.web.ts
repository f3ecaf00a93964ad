/*
 * Stands in for the device's file system with localStorage: a download is kept as a data address
 * under a key made from the file's address, and the other methods look up that same key.
 */
import type { files as AndroidFiles } from './files';

const keyOf = (fileUrl: string) => `file ${fileUrl}`;

const toDataUrl = (content: Blob): Promise<string> =>
  new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(content);
  });

/** Small files live in the browser's storage, as data addresses. */
export const files: typeof AndroidFiles = {
  documentsPath: () => '/documents',
  async download(fromUrl, fileUrl) {
    const reply = await fetch(fromUrl);
    // An earlier copy under this key stays when the reply is no success.
    if (!reply.ok) return 0;
    const content = await reply.blob();
    localStorage.setItem(keyOf(fileUrl), await toDataUrl(content));
    // Counts the bytes received; the base64 text in storage is about a third longer.
    return content.size;
  },
  exists: async (fileUrl) => localStorage.getItem(keyOf(fileUrl)) !== null,
  remove: async (fileUrl) => localStorage.removeItem(keyOf(fileUrl)),
  toImageUrl: (fileUrl) => localStorage.getItem(keyOf(fileUrl)) ?? '',
};
