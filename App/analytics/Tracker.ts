/*
 * Passes screen views and events to Piwik and Firebase, with login tokens masked and the reader's
 * ids added to events. The exported Tracker is created when the module loads and listens to the
 * video player from then on, but nothing is sent until init has created the two trackers. The
 * public track methods prepare the data, and fanOut picks the services, calls them in turn and
 * hands their debug lines to the handler. The account profile is shared state: setters change it,
 * and each event reads it when tracked.
 */
import { piwikTracker } from '../../platform/piwikTracker';
import { addVideoEventListener, type VideoEvent } from '../../platform/videoEvents';
import type { SegmentId } from '../Config/appState';
import { DEFAULT_BUCKET_ID } from '../Config/constants';
import { getDeviceId } from '../Config/deviceIdentity';
import { CUSTOM_DIMENSION_INDEX, EVT_CATEGORY } from './events';
import { type AccountProfile, FirebaseAnalytics } from './FirebaseAnalytics';
import { APP_GTM_EVENT } from './gtmEvents';
import { maskSecrets } from './maskSecrets';
import { PiwikTracker } from './PiwikTracker';
import type { Payload } from './payloads/payloadText';
import { getPlayerEvent } from './playerEvents';

type BackEnd = PiwikTracker | FirebaseAnalytics;

/** Which of the services a call goes to. */
interface TrackOptions {
  GA?: boolean;
  Piwik?: boolean;
}

interface TrackEventOptions extends TrackOptions {
  /** Adds the time of the event. */
  withTs?: boolean;
}

const BOTH: TrackOptions = { GA: true, Piwik: true };

const isPiwik = (tracker: BackEnd): tracker is PiwikTracker => tracker instanceof PiwikTracker;
const isFirebase = (tracker: BackEnd): tracker is FirebaseAnalytics => tracker instanceof FirebaseAnalytics;

class AnalyticsTracker {
  /** Empty until `init`: what is tracked before that is dropped. */
  trackers: BackEnd[] = [];
  showDebugLog = false;
  connectionType = '';
  addDebugMessageHandler?: (lines: string[]) => void;
  /**
   * '-1' stands for no account: trackEvent turns an id that is not above 0 into null.
   */
  accountProfile: AccountProfile = {
    accountId: '-1',
    bucketId: DEFAULT_BUCKET_ID,
    deviceId: '',
    segmentIds: [],
    syncedSegmentIds: [],
    syncedSegmentWhitelist: [],
  };

  constructor() {
    // onVideoEvent is an arrow property, so it exists before the constructor body runs and keeps
    // its this when the player calls it.
    addVideoEventListener(this.onVideoEvent);
  }

  /** Only the first call has an effect; it alone gives true. */
  init(bucketId: string = DEFAULT_BUCKET_ID): boolean {
    if (this.trackers.length > 0) {
      return false;
    }
    // Bucket and device id must be set first, because the constructor of FirebaseAnalytics sends
    // them right away.
    this.accountProfile.bucketId = bucketId;
    this.accountProfile.deviceId = getDeviceId();
    this.trackers.push(new PiwikTracker());
    this.trackers.push(new FirebaseAnalytics(this.accountProfile));
    return true;
  }

  /**
   * Given options replace the default as a whole: { Piwik: true } leaves Firebase out, whereas
   * trackEvent merges its options over both services.
   */
  trackScreenView = (screenName: string, params: Payload = {}, options: TrackOptions = BOTH): void => {
    const name = maskSecrets(screenName);
    const sentParams = maskSecrets(params);
    this.fanOut(options, (tracker) => tracker.trackScreenView(name, sentParams));
  };

  trackEvent = (
    category: string,
    action: string,
    payload: Payload = {},
    options: TrackEventOptions = {},
  ): void => {
    const { accountId, bucketId, syncedSegmentIds, syncedSegmentWhitelist } = this.accountProfile;
    // The payload comes last, so its own aid, bucket_id or ts wins. '42' gives aid 42; '0', '-1'
    // and 'abc' give null.
    const sentPayload = maskSecrets({
      aid: Number(accountId) > 0 ? Number(accountId) : null,
      bucket_id: [syncedSegmentIds, syncedSegmentWhitelist, [bucketId]],
      ...(options.withTs ? { ts: Date.now() } : undefined),
      ...payload,
    });
    this.fanOut({ ...BOTH, ...options }, (tracker) => tracker.trackEvent(category, action, sentPayload));
  };

  /** An event of the tag manager, which listens to Firebase Analytics only. */
  trackGtmEvent = (name: string, payload: Payload = {}, options: TrackEventOptions = {}): void =>
    this.trackEvent(name, APP_GTM_EVENT.GTM_EVENT, payload, { GA: true, Piwik: false, ...options });

  dispatchEvents = async (): Promise<void> => {
    for (const tracker of this.trackers.filter(isPiwik)) {
      tracker.dispatchEvents();
    }
  };

  setSyncedSegmentIds(ids: SegmentId[]) {
    this.accountProfile.syncedSegmentIds = ids;
  }

  setSyncedSegmentWhitelist(whitelist: SegmentId[]) {
    this.accountProfile.syncedSegmentWhitelist = whitelist;
  }

  /**
   * Only stored; setSegmentIdsUserProperty must be called afterwards to send them to Firebase.
   */
  setSegmentIds(ids: SegmentId[]) {
    this.accountProfile.segmentIds = ids;
  }

  setConnectionType(type: string) {
    this.connectionType = type;
  }

  /** Without the key `accountId` the stored one stays. */
  setProfile(profile: { accountId?: string | number | null }) {
    // A key with null or undefined resets the id to '0'. The trackers are updated even when the
    // key is absent.
    if ('accountId' in profile) {
      this.accountProfile.accountId = String(profile.accountId ?? 0);
    }
    this.setProfileToTrackers();
  }

  /**
   * Firebase takes the profile as user properties; the Piwik tracker only stores the account id,
   * to send it with its next event.
   */
  setProfileToTrackers() {
    for (const tracker of this.trackers) {
      if (isFirebase(tracker)) {
        tracker.setProfile(this.accountProfile);
      } else {
        tracker.setCustomDimension(CUSTOM_DIMENSION_INDEX.ACCOUNT_ID, this.accountProfile.accountId);
      }
    }
  }

  setSegmentIdsUserProperty() {
    for (const tracker of this.trackers.filter(isFirebase)) {
      tracker.setSegmentIdsUserProperty(this.accountProfile.segmentIds);
    }
  }

  setShowDebugLog(flag = false) {
    this.showDebugLog = flag;
  }

  setAddDebugMessageHandler(handler: (lines: string[]) => void) {
    this.addDebugMessageHandler = handler;
  }

  /**
   * Piwik comes first whatever the order of creation, and a service whose flag is missing is left
   * out.
   */
  getTrackers({ GA, Piwik }: TrackOptions): BackEnd[] {
    return [...(Piwik ? this.trackers.filter(isPiwik) : []), ...(GA ? this.trackers.filter(isFirebase) : [])];
  }

  sendPlayerEvent(action: string, payload: Payload) {
    this.trackEvent(EVT_CATEGORY.PLAYER, action, payload, { withTs: true });
  }

  onVideoEvent = (event: VideoEvent): void => {
    const playerEvent = getPlayerEvent(event, this.connectionType);
    if (playerEvent) {
      this.sendPlayerEvent(playerEvent.action, playerEvent.fields);
    }
  };

  /** Analytics never disturb their caller: a failing service only costs the call at hand. */
  private fanOut(options: TrackOptions, track: (tracker: BackEnd) => string | undefined) {
    // One throw ends the whole pass: if Piwik fails, Firebase does not get this call and no debug
    // line is added. The next call starts afresh.
    try {
      const lines = this.getTrackers(options)
        .map(track)
        .filter((line): line is string => Boolean(line));
      if (lines.length > 0) {
        this.addDebugMessageHandler?.(lines);
      }
    } catch (error) {
      console.warn('Tracking failed', error);
    }
  }
}

/** The one analytics object of the app. */
export const Tracker = new AnalyticsTracker();

export const getInstallationSource = async (): Promise<unknown> => piwikTracker.getInstallationSource();
