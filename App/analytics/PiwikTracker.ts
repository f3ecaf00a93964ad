/*
 * Sends screen views and events to Piwik through the platform module, which the constructor sets
 * up with the address, site and device id. Custom dimensions are only stored when set and reach
 * the service with the next event. The track methods return nothing, so they add no debug line.
 */
import isEmpty from 'lodash/isEmpty';
import { piwikTracker } from '../../platform/piwikTracker';
import { getBuildConfig } from '../Config/buildConfig';
import { getDeviceId } from '../Config/deviceIdentity';
import { getPiwikUrl, type Payload, safeguardPayload } from './payloads/payloadText';

const DISPATCH_INTERVAL_MS = 30000;

export class PiwikTracker {
  /** Sent again before every event, in the order in which they were set. */
  dimensions: { index: number; value: string }[] = [];

  constructor() {
    this.init();
  }

  init() {
    piwikTracker.initTracker(
      getBuildConfig('PIWIK_TRACKING_URL') ?? '',
      Number.parseInt(getBuildConfig('PIWIK_SITE_ID_ANDROID') ?? '', 10),
    );
    piwikTracker.setUserId(getDeviceId());
    piwikTracker.setDispatchInterval(DISPATCH_INTERVAL_MS);
  }

  setCustomDimension(index: number, value: string) {
    // A repeated index is added, not replaced; as the replay keeps the order, its latest value is
    // set last.
    this.dimensions.push({ index, value });
  }

  trackScreenView(screenName: string, params?: Payload): undefined {
    if (!screenName) {
      return;
    }
    const name = safeguardPayload(screenName);
    // An empty record counts as no parameters, so the screen is reported by name without a URL.
    if (!params || isEmpty(params)) {
      piwikTracker.trackScreen(name);
    } else {
      piwikTracker.trackScreenWithUrl(name, getPiwikUrl(name, params));
    }
  }

  trackEvent(category: string, action: string, payload: Payload = {}): undefined {
    if (!category || !action) {
      return;
    }
    for (const { index, value } of this.dimensions) {
      piwikTracker.setCustomDimension(index, value);
    }
    piwikTracker.trackEvent(category, action, safeguardPayload(JSON.stringify(payload)));
  }

  dispatchEvents() {
    piwikTracker.dispatchEvents();
  }
}
