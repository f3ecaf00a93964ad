import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { screenNames } from '../../analytics/screenNames';
import { Tracker } from '../../analytics/Tracker';
import type { AppConfig } from '../../Config/defaultAppConfig';
import { t } from '../../localisation/i18n';
import { withCommonParams } from '../../shell/deepLink/webLink';
import { push } from '../../shell/navigation/navigation';

type AppLinks = AppConfig['appLinks'];

export function openAdEnquiry(appLinks: AppLinks): void {
  push('WebView', { url: appLinks?.advertise?.link, title: t('advertising') });
  Tracker.trackEvent(EVT_CATEGORY.ABOUT_US, EVT_ACTION.TAP_ADV_ENQUIRY);
}

export function openHotline(appLinks: AppLinks): void {
  push('WebView', {
    url: withCommonParams(appLinks?.hotline?.link ?? ''),
    title: t('hotline'),
    screenName: screenNames.HOTLINE,
  });
}
