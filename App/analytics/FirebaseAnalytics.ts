/*
 * Sends screen views, events and user properties to Firebase Analytics. The constructor applies
 * the reader's profile at once, and setProfile must be called again when that profile changes, as
 * no copy is kept here. Both track methods return the text of a debug line for the caller to
 * collect.
 */
import { firebaseAnalytics } from '../../platform/firebaseAnalytics';
import type { SegmentId } from '../Config/appState';
import { APP_GTM_EVENT } from './gtmEvents';
import { joinObjectValues, type Payload } from './payloads/payloadText';

/** The reader as events and user properties name them. */
export interface AccountProfile {
  accountId: string;
  bucketId: string;
  deviceId: string;
  segmentIds: SegmentId[];
  syncedSegmentIds: SegmentId[];
  syncedSegmentWhitelist: SegmentId[];
}

const MAX_EVENT_NAME_LENGTH = 24;

/** The segments that reports are split by. */
const REPORTED_SEGMENTS: SegmentId[] = ['D001', 'D002', 'P001', 'P002', '22115209'];

export class FirebaseAnalytics {
  constructor(accountProfile: AccountProfile) {
    this.setProfile(accountProfile);
  }

  setProfile({ accountId, bucketId, deviceId }: AccountProfile) {
    firebaseAnalytics.setUserId(deviceId);
    // Only an empty id becomes '0'; a value such as '-1' goes out unchanged.
    firebaseAnalytics.setUserProperty('accountId', accountId || '0');
    firebaseAnalytics.setUserProperty('bucketId', bucketId);
  }

  setSegmentIdsUserProperty(segmentIds: SegmentId[]) {
    // Keeps the order given: D001, X, P002 gives 'D001,P002', and no match gives an empty string.
    const reported = segmentIds.filter((id) => REPORTED_SEGMENTS.includes(id));
    firebaseAnalytics.setUserProperty('segmentIds', reported.join(','));
  }

  /** Gives the debug line of the call, as `trackEvent` does. */
  trackScreenView(screenName: string, params?: Payload): string {
    // Firebase gets the name alone; the parameters appear only in the debug line.
    firebaseAnalytics.logScreenView({ screen_name: screenName });
    return `Firebase screen: ${screenName}, parameter: ${JSON.stringify(params)}`;
  }

  trackEvent(category: string, action: string, payload: Payload = {}): string | undefined {
    if (!category || !action) {
      return undefined;
    }
    const categoryKey = action === APP_GTM_EVENT.GTM_EVENT ? 'EventAction' : 'e_c';
    // The category comes last and so replaces a payload value under the same key.
    const params = { ...payload, [categoryKey]: category };
    firebaseAnalytics.logEvent(action.slice(0, MAX_EVENT_NAME_LENGTH), params);
    return `Firebase event, c: ${category}, a: ${action}, l: ${joinObjectValues(params)}`;
  }
}
