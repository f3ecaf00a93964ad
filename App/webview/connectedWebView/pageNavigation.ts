import isBoolean from 'lodash/isBoolean';
import isString from 'lodash/isString';
import pickBy from 'lodash/pickBy';
import { URL } from '../../../platform/url';
import type { WebViewNavigation } from '../../../platform/webView';

interface PageOperations {
  stopLoading: () => void;
  onPressBack: () => void;
  onPressForward: () => void;
}

/** What an owner of a web page hears of its history. */
export interface PageNavigation extends Partial<WebViewNavigation>, PageOperations {
  /** Only in what the page itself reports. */
  trigger?: string;
  /** Whether the page wants going back to lead through its history, once it has said so. */
  isEnableBack?: boolean;
}

export type PageReport = Omit<PageNavigation, keyof PageOperations>;

/** What a page says of its history. It may say anything: only texts and flags are taken. */
export function readPageReport(report: unknown): PageReport {
  const { canGoBack, canGoForward, title, trigger, url } = Object(report) as Record<string, unknown>;
  return {
    ...pickBy({ title, url }, isString),
    ...pickBy({ canGoBack, canGoForward }, isBoolean),
    trigger: isString(trigger) ? trigger : '',
  };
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
