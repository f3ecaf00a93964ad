/*
 * Keeps the app-wide state in one immutable record: the bucket, the ad and app configuration with
 * their load states, the audience segments, and what the user has already been shown. An action
 * made by AppActions reaches the reducer, which looks its type up in a table and runs the function
 * listed there. Those functions leave the record they are given untouched and return the next one.
 * A state read back from storage is rebuilt by persistOutboundTransform, which fills the gaps left
 * by an older save so that the same functions can work on it.
 */
import { Record as ImmutableRecord, isImmutable } from 'immutable';
import isEmpty from 'lodash/isEmpty';
import { type AdConfig, defaultAdConfig } from '../ads/adConfig';
import { DEFAULT_BUCKET_ID } from './constants';
import { type AppConfig, defaultAppConfig } from './defaultAppConfig';

/**
 * The request action sets LOADING, and the success or failure action replaces it. The ad and the
 * app configuration each have their own load state, so one can fail while the other succeeds.
 */
type ConfigLoadState = 'NOT_ASKED' | 'LOADING' | 'SUCCESS' | 'FAILURE';

/**
 * Ids come in both forms, and a strict comparison treats 7 and '7' as different ids.
 */
export type SegmentId = string | number;

/** The audience segments of the device or member. */
export interface AspSegment {
  segmentIds: SegmentId[];
  syncedSegmentIds: SegmentId[];
  syncedSegmentWhitelist: SegmentId[];
  /** ISO date-time before which the segments need not be fetched again. */
  refreshTime: string | null;
  /** Whether a fetch has ended in this run, successfully or not. */
  isFetched: boolean;
}

export interface FeatureIntro {
  id: number;
  description: string | null;
  image: string | null;
  url: string | null;
  cta?: string;
}

export interface OnboardingState {
  /**
   * Null until an onboarding version has been recorded.
   */
  lastSeenVersion: string | number | null;
}

interface AppStateFields {
  isTutorialShown: boolean;
  deviceOrientation: string;
  /**
   * A string, because ids such as '00003' have leading zeros and 'default' is possible too. Code
   * that needs a number has to parse it, as isPubmaticAdEnableSelector does.
   */
  bucketId: string;
  /** Whether the bucket was picked on the debug screen. */
  isCustomBucketId: boolean;
  adConfig: AdConfig;
  adConfigState: ConfigLoadState;
  appConfig: AppConfig;
  appConfigState: ConfigLoadState;
  /** ISO date-time. */
  lastSoftUpdatePromptShowAt: string | null;
  isAppFirstStart: boolean;
  featureIntro: FeatureIntro | null;
  /**
   * Ids of the intros already shown, in the order in which they were reported.
   */
  shownIntro: number[];
  aspSegment: AspSegment;
  /** The build whose start-up last reached its end. */
  appBuildNumber: number | null;
  /**
   * Message of the last failed load. A new request leaves it in place; a successful load clears
   * it.
   */
  appConfigError: string | null;
  onboarding: OnboardingState;
  isIdfaSet: boolean;
  advertisingId: string;
}

/**
 * Exported so that the selector can fall back to this same object; a constant identity keeps
 * memoised readers from recomputing.
 */
export const DEFAULT_ONBOARDING_STATE: OnboardingState = { lastSeenVersion: null };

/**
 * Serves as the record's default and as the stand-by for a stored null. It is spread into new
 * objects and not changed in place, since all its users share it.
 */
const EMPTY_SEGMENT: AspSegment = {
  refreshTime: null,
  segmentIds: [],
  syncedSegmentIds: [],
  syncedSegmentWhitelist: [],
  isFetched: false,
};

/**
 * The defaults double as the list of known fields: an Immutable record ignores keys that are not
 * named here, so a new field needs an entry both here and in AppStateFields. A field that is
 * missing or undefined reads as its default, whereas null is kept as null.
 */
export const StateRecord = ImmutableRecord<AppStateFields>(
  {
    isTutorialShown: false,
    deviceOrientation: 'PORTRAIT',
    bucketId: DEFAULT_BUCKET_ID,
    isCustomBucketId: false,
    adConfig: defaultAdConfig,
    adConfigState: 'NOT_ASKED',
    appConfig: defaultAppConfig,
    appConfigState: 'NOT_ASKED',
    lastSoftUpdatePromptShowAt: null,
    isAppFirstStart: true,
    featureIntro: null,
    shownIntro: [],
    aspSegment: EMPTY_SEGMENT,
    appBuildNumber: null,
    appConfigError: null,
    onboarding: DEFAULT_ONBOARDING_STATE,
    isIdfaSet: false,
    advertisingId: '',
  },
  'AppStateRecord',
);

export type AppStateRecord = InstanceType<typeof StateRecord>;

/**
 * One shared instance is enough, as set and merge return another record instead of changing this
 * one.
 */
export const INITIAL_STATE: AppStateRecord = new StateRecord();

/**
 * The const assertion keeps each type a literal string, so that the type of an action identifies
 * it. LOAD_ALL_REMOTE_CONFIG, GET_FEATURE_INTRO and GET_ASP_SEGMENT_IDS have no entry in CHANGES:
 * they start sagas, which configWatcher connects, and leave the state alone.
 */
export const AppTypes = {
  LOAD_ALL_REMOTE_CONFIG: 'LOAD_ALL_REMOTE_CONFIG',
  SET_BUCKET_ID: 'SET_BUCKET_ID',
  LOAD_AD_CONFIG_REQUEST: 'LOAD_AD_CONFIG_REQUEST',
  LOAD_AD_CONFIG_SUCCESS: 'LOAD_AD_CONFIG_SUCCESS',
  LOAD_AD_CONFIG_FAILURE: 'LOAD_AD_CONFIG_FAILURE',
  LOAD_APP_CONFIG_REQUEST: 'LOAD_APP_CONFIG_REQUEST',
  LOAD_APP_CONFIG_SUCCESS: 'LOAD_APP_CONFIG_SUCCESS',
  LOAD_APP_CONFIG_FAILURE: 'LOAD_APP_CONFIG_FAILURE',
  SET_LAST_SOFT_UPDATE_PROMPT_SHOW_AT: 'SET_LAST_SOFT_UPDATE_PROMPT_SHOW_AT',
  UPDATE_DEVICE_ORIENTATION: 'UPDATE_DEVICE_ORIENTATION',
  FIRST_LAUNCH: 'FIRST_LAUNCH',
  GET_FEATURE_INTRO: 'GET_FEATURE_INTRO',
  GET_FEATURE_INTRO_SUCCESS: 'GET_FEATURE_INTRO_SUCCESS',
  SET_SHOWN_INTRO: 'SET_SHOWN_INTRO',
  GET_ASP_SEGMENT_IDS: 'GET_ASP_SEGMENT_IDS',
  GET_ASP_SEGMENT_IDS_SUCCESS: 'GET_ASP_SEGMENT_IDS_SUCCESS',
  GET_ASP_SEGMENT_IDS_FAILURE: 'GET_ASP_SEGMENT_IDS_FAILURE',
  SET_APP_BUILD_NUMBER: 'SET_APP_BUILD_NUMBER',
  SET_LAST_SEEN_ONBOARDING_VERSION: 'SET_LAST_SEEN_ONBOARDING_VERSION',
  SET_IDFA: 'SET_IDFA',
  SET_ADVERTISING_ID: 'SET_ADVERTISING_ID',
} as const;

/** Whose segments to ask for. */
export interface SegmentOwner {
  accountId?: string | number;
  deviceId?: string;
}

export const AppActions = {
  // forceFetch is for the saga that answers this action; the reducer does not see a change in it.
  loadAllRemoteConfig: (forceFetch?: boolean) => ({ type: AppTypes.LOAD_ALL_REMOTE_CONFIG, forceFetch }),
  // Leaving out isCustomBucketId means that the bucket was not picked by hand. Suppose '00005' was
  // picked by hand: setBucketId('00002') then changes nothing, setBucketId('00002', true) replaces
  // it, and setBucketId('default') stores 'default' and clears the flag, so that the next remote
  // bucket is accepted.
  setBucketId: (bucketId: string, isCustomBucketId?: boolean) => ({
    type: AppTypes.SET_BUCKET_ID,
    bucketId,
    isCustomBucketId,
  }),
  loadAdConfigRequest: () => ({ type: AppTypes.LOAD_AD_CONFIG_REQUEST }),
  loadAdConfigSuccess: (adConfig: AdConfig) => ({ type: AppTypes.LOAD_AD_CONFIG_SUCCESS, adConfig }),
  loadAdConfigFailure: () => ({ type: AppTypes.LOAD_AD_CONFIG_FAILURE }),
  loadAppConfigRequest: () => ({ type: AppTypes.LOAD_APP_CONFIG_REQUEST }),
  loadAppConfigSuccess: (appConfig: AppConfig) => ({ type: AppTypes.LOAD_APP_CONFIG_SUCCESS, appConfig }),
  loadAppConfigFailure: (error: string) => ({ type: AppTypes.LOAD_APP_CONFIG_FAILURE, error }),
  // Carries no time, because the state change reads the clock itself.
  setLastSoftUpdatePromptShowAt: () => ({ type: AppTypes.SET_LAST_SOFT_UPDATE_PROMPT_SHOW_AT }),
  updateDeviceOrientation: (deviceOrientation: string) => ({
    type: AppTypes.UPDATE_DEVICE_ORIENTATION,
    deviceOrientation,
  }),
  firstLaunch: () => ({ type: AppTypes.FIRST_LAUNCH }),
  getFeatureIntro: () => ({ type: AppTypes.GET_FEATURE_INTRO }),
  getFeatureIntroSuccess: (featureIntro: FeatureIntro) => ({
    type: AppTypes.GET_FEATURE_INTRO_SUCCESS,
    featureIntro,
  }),
  // Takes the id of one intro, which is added to those already recorded.
  setShownIntro: (introId: number) => ({ type: AppTypes.SET_SHOWN_INTRO, introId }),
  getAspSegmentIds: (uniqueId: SegmentOwner) => ({ type: AppTypes.GET_ASP_SEGMENT_IDS, uniqueId }),
  getAspSegmentIdsSuccess: (aspSegment: AspSegment) => ({
    type: AppTypes.GET_ASP_SEGMENT_IDS_SUCCESS,
    aspSegment,
  }),
  getAspSegmentIdsFailure: () => ({ type: AppTypes.GET_ASP_SEGMENT_IDS_FAILURE }),
  setAppBuildNumber: (buildNumber: number) => ({ type: AppTypes.SET_APP_BUILD_NUMBER, buildNumber }),
  setLastSeenOnboardingVersion: (version: string | number) => ({
    type: AppTypes.SET_LAST_SEEN_ONBOARDING_VERSION,
    version,
  }),
  setIdfa: () => ({ type: AppTypes.SET_IDFA }),
  setAdvertisingId: (advertisingId: string) => ({ type: AppTypes.SET_ADVERTISING_ID, advertisingId }),
};

export default AppActions;

/**
 * Derives the action's type from its creator, so a field added to a creator reaches the matching
 * state change without a second declaration.
 */
type ActionOf<Creator extends keyof typeof AppActions> = ReturnType<(typeof AppActions)[Creator]>;
/** What the action of that name makes of the state. */
type Change<Creator extends keyof typeof AppActions> = (
  state: AppStateRecord,
  action: ActionOf<Creator>,
) => AppStateRecord;

/** A bucket picked by hand outlives every remote load; only picking "default" gives it up. */
export const setBucketId: Change<'setBucketId'> = (state, { bucketId, isCustomBucketId }) =>
  state.isCustomBucketId && isCustomBucketId !== true && bucketId !== 'default'
    ? state
    : state.merge({ bucketId, isCustomBucketId: isCustomBucketId === true });

/**
 * The configuration of the previous load stays readable while the new one is on its way.
 */
export const loadAdConfigRequest: Change<'loadAdConfigRequest'> = (state) =>
  state.set('adConfigState', 'LOADING');

/**
 * Replaces the whole ad configuration; nothing of the previous one is merged in.
 */
export const loadAdConfigSuccess: Change<'loadAdConfigSuccess'> = (state, { adConfig }) =>
  state.set('adConfigState', 'SUCCESS').set('adConfig', adConfig);

/**
 * Touches the load state alone, so ads go on with the last configuration that was stored, or with
 * the default if there was none.
 */
export const loadAdConfigFailure: Change<'loadAdConfigFailure'> = (state) =>
  state.set('adConfigState', 'FAILURE');

export const loadAppConfigRequest: Change<'loadAppConfigRequest'> = (state) =>
  state.set('appConfigState', 'LOADING');

/**
 * Clears the error too, so a message from an earlier failure does not outlive a good load.
 */
export const loadAppConfigSuccess: Change<'loadAppConfigSuccess'> = (state, { appConfig }) =>
  state.set('appConfigState', 'SUCCESS').set('appConfig', appConfig).set('appConfigError', null);

/**
 * Keeps the last appConfig beside the error, so its readers still have values to work with.
 */
export const loadAppConfigFailure: Change<'loadAppConfigFailure'> = (state, { error }) =>
  state.set('appConfigState', 'FAILURE').set('appConfigError', error);

/**
 * Stores the moment at which the action is reduced, by the device clock. Replaying the same action
 * later therefore gives another time.
 */
export const setLastSoftUpdatePromptShowAt: Change<'setLastSoftUpdatePromptShowAt'> = (state) =>
  state.set('lastSoftUpdatePromptShowAt', new Date().toISOString());

export const updateDeviceOrientation: Change<'updateDeviceOrientation'> = (state, { deviceOrientation }) =>
  state.set('deviceOrientation', deviceOrientation);

export const firstLaunch: Change<'firstLaunch'> = (state) => state.set('isAppFirstStart', false);

export const getFeatureIntroSuccess: Change<'getFeatureIntroSuccess'> = (state, { featureIntro }) =>
  state.set('featureIntro', featureIntro);

/**
 * Builds a new array so that readers comparing by identity notice the change; a push would alter
 * the array that the previous state still holds. The id is not looked up first, so a repeated id
 * is appended again.
 */
export const setShownIntro: Change<'setShownIntro'> = (state, { introId }) =>
  state.set('shownIntro', [...state.shownIntro, introId]);

/**
 * The object is stored as it comes, so whoever dispatches it has to set refreshTime and isFetched
 * as well.
 */
export const getAspSegmentIdsSuccess: Change<'getAspSegmentIdsSuccess'> = (state, { aspSegment }) =>
  state.set('aspSegment', aspSegment);

/**
 * A failure also counts as an ended fetch, so code waiting for isFetched can go on. The ids stay:
 * with ['P001'] stored, a failed fetch leaves ['P001'] and turns isFetched to true.
 */
export const getAspSegmentIdsFailure: Change<'getAspSegmentIdsFailure'> = (state) =>
  state.set('aspSegment', { ...state.aspSegment, isFetched: true });

export const setAppBuildNumber: Change<'setAppBuildNumber'> = (state, { buildNumber }) =>
  state.set('appBuildNumber', buildNumber);

export const setLastSeenOnboardingVersion: Change<'setLastSeenOnboardingVersion'> = (state, { version }) =>
  state.set('onboarding', { ...state.onboarding, lastSeenVersion: version });

/**
 * One-way: no action sets the flag back to false.
 */
export const setIdfa: Change<'setIdfa'> = (state) => state.set('isIdfaSet', true);

export const setAdvertisingId: Change<'setAdvertisingId'> = (state, { advertisingId }) =>
  state.set('advertisingId', advertisingId);

/**
 * Pairs each action type with its state change. The action parameter is typed never so that
 * functions taking different actions fit in one table; the price is that the compiler does not
 * check whether a key and its function belong together. A new state change has no effect until it
 * is listed here.
 */
const CHANGES = new Map<string, (state: AppStateRecord, action: never) => AppStateRecord>([
  [AppTypes.SET_BUCKET_ID, setBucketId],
  [AppTypes.LOAD_AD_CONFIG_REQUEST, loadAdConfigRequest],
  [AppTypes.LOAD_AD_CONFIG_SUCCESS, loadAdConfigSuccess],
  [AppTypes.LOAD_AD_CONFIG_FAILURE, loadAdConfigFailure],
  [AppTypes.LOAD_APP_CONFIG_REQUEST, loadAppConfigRequest],
  [AppTypes.LOAD_APP_CONFIG_SUCCESS, loadAppConfigSuccess],
  [AppTypes.LOAD_APP_CONFIG_FAILURE, loadAppConfigFailure],
  [AppTypes.SET_LAST_SOFT_UPDATE_PROMPT_SHOW_AT, setLastSoftUpdatePromptShowAt],
  [AppTypes.UPDATE_DEVICE_ORIENTATION, updateDeviceOrientation],
  [AppTypes.FIRST_LAUNCH, firstLaunch],
  [AppTypes.GET_FEATURE_INTRO_SUCCESS, getFeatureIntroSuccess],
  [AppTypes.SET_SHOWN_INTRO, setShownIntro],
  [AppTypes.GET_ASP_SEGMENT_IDS_SUCCESS, getAspSegmentIdsSuccess],
  [AppTypes.GET_ASP_SEGMENT_IDS_FAILURE, getAspSegmentIdsFailure],
  [AppTypes.SET_APP_BUILD_NUMBER, setAppBuildNumber],
  [AppTypes.SET_LAST_SEEN_ONBOARDING_VERSION, setLastSeenOnboardingVersion],
  [AppTypes.SET_IDFA, setIdfa],
  [AppTypes.SET_ADVERTISING_ID, setAdvertisingId],
]);

/**
 * An action without an entry gets back the very same record, so subscribers see no change. The
 * default argument covers the first call, when the store has no state yet.
 */
export const reducer = (state: AppStateRecord = INITIAL_STATE, action: { type: string }): AppStateRecord =>
  CHANGES.get(action.type)?.(state, action as never) ?? state;

/** Refills the ad tags that states saved by older builds lack. */
function refillAdTags(adConfig: AdConfig): AdConfig {
  // Either of them can be undefined in a stored state, whatever the type says, hence the optional
  // chaining below.
  const { VIDEO, APP_OPEN_AD } = adConfig;
  // Treats a missing, null or empty ad tag alike. The placement's other settings are kept and only
  // its tag is filled in; a placement that has a tag is returned as it is.
  const appOpenTag = (name: 'universalLink' | 'warmStart') =>
    isEmpty(APP_OPEN_AD?.[name]?.adTag)
      ? { ...APP_OPEN_AD?.[name], adTag: defaultAdConfig.APP_OPEN_AD[name].adTag }
      : APP_OPEN_AD[name];
  // The spreads come first so that the refilled entries override them while unrelated ones pass
  // through. From an APP_OPEN_AD holding just article with tag '_A', the result keeps article and
  // gains universalLink and warmStart with their default tags.
  return {
    ...adConfig,
    VIDEO: isEmpty(VIDEO?.adTag) ? { ...VIDEO, adTag: defaultAdConfig.VIDEO.adTag } : VIDEO,
    APP_OPEN_AD: {
      ...APP_OPEN_AD,
      universalLink: appOpenTag('universalLink'),
      warmStart: appOpenTag('warmStart'),
    },
  };
}

/** Makes the state read back from storage, as the record or as a plain object, one this build can use. */
export function persistOutboundTransform(stored: unknown): AppStateRecord {
  // toJS also turns nested Immutable collections into plain objects and arrays, so both stored
  // forms continue as one. Null and undefined are let through, as the spread below makes an empty
  // object of them.
  const plain = (isImmutable(stored) ? stored.toJS() : stored) as Partial<AppStateFields> | null | undefined;
  // Fields absent from the save take the record's defaults here. A stored null stays null, which
  // is why the next step still has its own fallbacks.
  const state = new StateRecord({ ...plain });
  // Merging replaces each of these fields whole. isFetched is reset because it speaks of the
  // current run, while the stored ids and refreshTime are carried over.
  return state.merge({
    shownIntro: state.shownIntro ?? [],
    adConfig: refillAdTags(state.adConfig ?? defaultAdConfig),
    aspSegment: { ...(state.aspSegment ?? EMPTY_SEGMENT), isFetched: false },
  });
}
