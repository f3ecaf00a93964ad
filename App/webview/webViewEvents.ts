/*
 * Reports the opening, closing and sharing of web pages to analytics, each as an event with a
 * timestamp option; an opening is recorded as a screen view as well.
 */
import { EVT_ACTION, EVT_CATEGORY, EVT_WEBVIEW_SOURCE } from '../analytics/events';
import { screenNames } from '../analytics/screenNames';
import { Tracker } from '../analytics/Tracker';

const WITH_TIME = { withTs: true };

export function trackOpening(accountId?: string, url?: string, screenName?: string): void {
  // A screen name wins over the address, and the address over the general name. An empty screen
  // name counts as none, but an empty `url` is kept, since `??` skips only null and undefined.
  Tracker.trackScreenView(screenName ? `${screenNames.WEBVIEW}/${screenName}` : (url ?? screenNames.WEBVIEW));
  const payload = { account_Id: accountId, target_url: url };
  Tracker.trackEvent(EVT_CATEGORY.WEBVIEW, EVT_ACTION.WEBVIEW_START, payload, WITH_TIME);
}

/** `source` tells the app's own buttons from the phone's back key. */
export function trackClosing(
  accountId: string | undefined,
  currentUrl: string | undefined,
  source: keyof typeof EVT_WEBVIEW_SOURCE,
): void {
  const payload = { account_Id: accountId, current_url: currentUrl, source: EVT_WEBVIEW_SOURCE[source] };
  Tracker.trackEvent(EVT_CATEGORY.WEBVIEW, EVT_ACTION.WEBVIEW_CLICK_CLOSE, payload, WITH_TIME);
}

export function trackSharing(accountId: string | undefined, currentUrl: string, type: string): void {
  const payload = { account_id: accountId, current_url: currentUrl, type };
  Tracker.trackEvent(EVT_CATEGORY.WEBVIEW, EVT_ACTION.WEBVIEW_CLICK_SHARE, payload, WITH_TIME);
}
