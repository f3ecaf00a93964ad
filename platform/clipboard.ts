/*
 * Hands text to the device's clipboard; the native call is not awaited.
 */
import Clipboard from '@react-native-clipboard/clipboard';

export async function setClipboardText(text: string): Promise<void> {
  Clipboard.setString(text);
}
