/*
 * Shares text, pictures and files through the browser's share sheet, with a fallback where that is
 * missing: a copy dialog for text, a download for files. openShareSheet gives undefined for a
 * dismissal and rejects on real failures.
 */
import { showAlert } from './alert';
import { setClipboardText } from './clipboard';
import type { ShareContent, SharedFile, ShareResult } from './share';

export type { ShareContent, SharedFile, ShareResult };

async function imageFile(url: string): Promise<File[]> {
  const blob = await (await fetch(url)).blob();
  return [new File([blob], 'image', { type: blob.type })];
}

/** The browser's own share sheet; where it has none, a dialog that offers to copy the text. */
export async function openShareSheet({
  message,
  title,
  imageUrl,
}: ShareContent): Promise<ShareResult | undefined> {
  if (navigator.share) {
    const files = imageUrl ? await imageFile(imageUrl).catch(() => []) : [];
    // A picture that couldn't be fetched or that the browser won't take is dropped, and the text
    // goes out alone.
    const canAttach = files.length > 0 && navigator.canShare({ files });
    try {
      await navigator.share({ title, text: message, ...(canAttach ? { files } : {}) });
    } catch (error) {
      // Browsers report a dismissed sheet as an AbortError.
      if ((error as Error).name === 'AbortError') return undefined;
      throw error;
    }
    return { success: true, message: '' };
  }
  return new Promise((resolve, reject) => {
    // May be called by both the button and the dialog's closing; a promise settles only once.
    const dismiss = () => resolve(undefined);
    const copy = () =>
      setClipboardText(message).then(() => resolve({ success: true, message: 'copy' }), reject);
    showAlert(
      '分享',
      message,
      [
        { text: '取消', style: 'cancel', onPress: dismiss },
        { text: '複製', onPress: copy },
      ],
      { cancelable: true, onDismiss: dismiss },
    );
  });
}

/** Shares the file, or downloads it where the browser shares none. */
export async function shareFile({ name, type, text }: SharedFile): Promise<void> {
  const file = new File([text], name, { type });
  // Without canShare this is undefined, which leads to the download.
  if (navigator.canShare?.({ files: [file] })) {
    await navigator.share({ files: [file] });
    return;
  }
  const link = document.createElement('a');
  link.href = URL.createObjectURL(file);
  link.download = name;
  link.click();
  URL.revokeObjectURL(link.href);
}
