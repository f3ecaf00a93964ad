/*
 * Lets the reader choose a file, then crop it in the page. A cancel in either step ends in the
 * same rejection.
 */
import { cropPicture } from './browser/cropDialog';
import type { PickedImage } from './imagePicker';

export type { PickedImage };

const createCancelError = () => new Error('User cancelled image selection');

function chooseFile(): Promise<File> {
  return new Promise((resolve, reject) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    input.addEventListener('change', () => {
      const file = input.files?.[0];
      if (file) resolve(file);
      else reject(createCancelError());
    });
    // Without this, closing the dialog would leave the promise pending.
    input.addEventListener('cancel', () => reject(createCancelError()));
    input.click();
  });
}

/** The browser's own file dialog, then a crop in the page. */
export async function pickImage(size: { width: number; height: number }): Promise<PickedImage> {
  const path = await cropPicture(await chooseFile(), size);
  if (!path) throw createCancelError();
  // The content starts after the comma: "data:image/jpeg;base64,AAAA" gives "AAAA".
  return { path, mime: 'image/jpeg', data: path.slice(path.indexOf(',') + 1) };
}
