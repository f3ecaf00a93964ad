import { showAlert } from '../../platform/alert';
import { openShareSheet, type ShareResult } from '../../platform/share';
import { EVT_WEBVIEW_SHARE_ACTIONS } from '../analytics/events';
import { t } from '../localisation/i18n';

export interface ShareRequest {
  message?: string;
  url?: string;
  footer?: string;
  messageSeparator?: string;
  title?: string;
  /** Address of a local or remote image to attach. */
  imageUrl?: string;
}

const LEFT_TO_RIGHT_MARK = '\u200e';

/** Some share targets drop ideographic spaces and draw the presentation-form colon upright. */
const withPortableCharacters = (message: string): string =>
  message.replace(/\u3000/g, `${LEFT_TO_RIGHT_MARK}  `).replace(/\ufe30/g, '：');

export function share(request: ShareRequest): Promise<ShareResult | undefined>;
export function share<Result>(
  request: ShareRequest,
  onShared?: (result: ShareResult) => Result | Promise<Result>,
): Promise<Result | undefined>;
/** Opens the share sheet. Settles with nothing when the reader dismisses it; tells him when it fails. */
export async function share(
  { message = '', url, footer, messageSeparator = ' ', title = '', imageUrl }: ShareRequest,
  onShared: (result: ShareResult) => unknown = (result) => result,
): Promise<unknown> {
  const text = [withPortableCharacters(message), url, footer].filter(Boolean).join(messageSeparator);
  let result: ShareResult | undefined;
  try {
    result = await openShareSheet({ message: text, title, imageUrl });
  } catch {
    showAlert(t('shareFailed'));
  }
  return result && onShared(result);
}

const ACTION_BY_SHARE_TARGET = new Map<string | undefined, string>([
  ['com.apple.UIKit.activity.CopyToPasteboard', EVT_WEBVIEW_SHARE_ACTIONS.COPY_LINK],
  ['com.google.chrome.ios.ShareExtension', EVT_WEBVIEW_SHARE_ACTIONS.OPEN_IN_BROWSER],
  ['org.mozilla.ios.Firefox.ShareTo', EVT_WEBVIEW_SHARE_ACTIONS.OPEN_IN_BROWSER],
  ['com.apple.UIKit.activity.AddToReadingList', EVT_WEBVIEW_SHARE_ACTIONS.OPEN_IN_BROWSER],
]);

/** The tracked action for the share target that the reader picked. */
export const shareTypeMapping = (target?: string): string =>
  ACTION_BY_SHARE_TARGET.get(target) ?? EVT_WEBVIEW_SHARE_ACTIONS.SHARE;
