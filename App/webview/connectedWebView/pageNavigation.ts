import { URL } from '../../../platform/url';
import type { WebViewNavigation } from '../../../platform/webView';

/** What an owner of a web page hears of its history. */
export interface PageNavigation extends Partial<WebViewNavigation> {
  /** Only in what the page itself reports. */
  trigger?: string;
  /** Whether the page wants going back to lead through its history, once it has said so. */
  isEnableBack?: boolean;
  stopLoading: () => void;
  onPressBack: () => void;
  onPressForward: () => void;
}

function getOrigin(url = ''): string | undefined {
  try {
    return new URL(url).origin;
  } catch {
    return undefined;
  }
}

export const isSameSite = (url?: string, other?: string): boolean =>
  getOrigin(url) !== undefined && getOrigin(url) === getOrigin(other);
