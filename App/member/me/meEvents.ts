/*
 * Gathers the page's analytics calls behind small functions, so callers don't handle categories
 * and actions themselves. Each function passes its event to Tracker and returns nothing.
 */
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { APP_GTM_EVENT } from '../../analytics/gtmEvents';
import { trackDeepLinkData } from '../../analytics/payloads/linkPayloads';
import { Tracker } from '../../analytics/Tracker';

/**
 * One view is reported twice, as a plain event and as a GTM page view.
 */
export function trackView(): void {
  Tracker.trackEvent(EVT_CATEGORY.MY_ACCOUNT, EVT_ACTION.VIEW);
  const page = { Content: '', ContentID: '', ContentType: EVT_CATEGORY.MY_ACCOUNT };
  Tracker.trackGtmEvent(APP_GTM_EVENT.PAGE_VIEW, page);
}

/**
 * Only the button is required; the label is limited to the four listed places.
 */
type Click = {
  button: string;
  destination?: string;
  ui_label?: 'profile_card' | 'welcome_card' | 'shortcut' | 'service_card';
};

export const trackOnClickEvent = (click: Click): void =>
  Tracker.trackEvent(EVT_CATEGORY.MY_ACCOUNT, EVT_ACTION.CLICK, click);

export const trackOpenedLink = (link: string): void =>
  Tracker.trackEvent(EVT_CATEGORY.DEEP_LINK, EVT_ACTION.LINK_OPEN, trackDeepLinkData(link));
