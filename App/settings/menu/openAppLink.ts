/*
 * Opens two configured links in the WebView from a given store state. These are plain functions,
 * not hooks, so they work in tap handlers and effects alike.
 */
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { screenNames } from '../../analytics/screenNames';
import { Tracker } from '../../analytics/Tracker';
import { appLinkSelector } from '../../Config/appSelectors';
import { t } from '../../localisation/i18n';
import { withCommonParams } from '../../shell/deepLink/webLink';
import { push } from '../../shell/navigation/navigation';
import type { RootState } from '../../shell/store/rootState';

export function openAdEnquiry(state: RootState): void {
  push('WebView', { url: appLinkSelector('advertise')(state), title: t('advertising') });
  Tracker.trackEvent(EVT_CATEGORY.ABOUT_US, EVT_ACTION.TAP_ADV_ENQUIRY);
}

export function openHotline(state: RootState): void {
  // Unlike the advertising link, this one gets the common parameters, and it names its screen for
  // analytics.
  push('WebView', {
    url: withCommonParams(appLinkSelector('hotline')(state)),
    title: t('hotline'),
    screenName: screenNames.HOTLINE,
  });
}
