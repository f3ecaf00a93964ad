import { Record as ImmutableRecord, isImmutable } from 'immutable';
import isEmpty from 'lodash/isEmpty';
import { type AdConfig, defaultAdConfig } from '../ads/adConfig';
import { DEFAULT_BUCKET_ID } from './constants';
import { type AppConfig, defaultAppConfig } from './defaultAppConfig';

export type ConfigLoadState = 'NOT_ASKED' | 'LOADING' | 'SUCCESS' | 'FAILURE';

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
  lastSeenVersion: string | number | null;
}

export interface AppStateFields {
  isTutorialShown: boolean;
  deviceOrientation: string;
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
  shownIntro: number[];
  aspSegment: AspSegment;
  /** The build whose start-up last reached its end. */
  appBuildNumber: number | null;
  appConfigError: string | null;
  onboarding: OnboardingState;
  isIdfaSet: boolean;
  advertisingId: string;
}

export const DEFAULT_ONBOARDING_STATE: OnboardingState = { lastSeenVersion: null };

const EMPTY_SEGMENT: AspSegment = {
  refreshTime: null,
  segmentIds: [],
  syncedSegmentIds: [],
  syncedSegmentWhitelist: [],
  isFetched: false,
};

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

export const INITIAL_STATE: AppStateRecord = new StateRecord();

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
  loadAllRemoteConfig: (forceFetch?: boolean) => ({ type: AppTypes.LOAD_ALL_REMOTE_CONFIG, forceFetch }),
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

export type AppAction = ReturnType<(typeof AppActions)[keyof typeof AppActions]>;

type ActionOf<Creator extends keyof typeof AppActions> = ReturnType<(typeof AppActions)[Creator]>;

/** A bucket picked by hand outlives every remote load; only picking "default" gives it up. */
export function setBucketId(
  state: AppStateRecord,
  { bucketId, isCustomBucketId }: ActionOf<'setBucketId'>,
): AppStateRecord {
  if (state.isCustomBucketId && isCustomBucketId !== true && bucketId !== 'default') {
    return state;
  }
  return state.merge({ bucketId, isCustomBucketId: isCustomBucketId === true });
}

export function reducer(state: AppStateRecord = INITIAL_STATE, anyAction: { type: string }): AppStateRecord {
  const action = anyAction as AppAction;
  switch (action.type) {
    case AppTypes.SET_BUCKET_ID:
      return setBucketId(state, action);
    case AppTypes.LOAD_AD_CONFIG_REQUEST:
      return state.set('adConfigState', 'LOADING');
    case AppTypes.LOAD_AD_CONFIG_SUCCESS:
      return state.set('adConfigState', 'SUCCESS').set('adConfig', action.adConfig);
    case AppTypes.LOAD_AD_CONFIG_FAILURE:
      return state.set('adConfigState', 'FAILURE');
    case AppTypes.LOAD_APP_CONFIG_REQUEST:
      return state.set('appConfigState', 'LOADING');
    case AppTypes.LOAD_APP_CONFIG_SUCCESS:
      return state
        .set('appConfigState', 'SUCCESS')
        .set('appConfig', action.appConfig)
        .set('appConfigError', null);
    case AppTypes.LOAD_APP_CONFIG_FAILURE:
      return state.set('appConfigState', 'FAILURE').set('appConfigError', action.error);
    case AppTypes.SET_LAST_SOFT_UPDATE_PROMPT_SHOW_AT:
      return state.set('lastSoftUpdatePromptShowAt', new Date().toISOString());
    case AppTypes.UPDATE_DEVICE_ORIENTATION:
      return state.set('deviceOrientation', action.deviceOrientation);
    case AppTypes.FIRST_LAUNCH:
      return state.set('isAppFirstStart', false);
    case AppTypes.GET_FEATURE_INTRO_SUCCESS:
      return state.set('featureIntro', action.featureIntro);
    case AppTypes.SET_SHOWN_INTRO:
      return state.set('shownIntro', [...state.shownIntro, action.introId]);
    case AppTypes.GET_ASP_SEGMENT_IDS_SUCCESS:
      return state.set('aspSegment', action.aspSegment);
    case AppTypes.GET_ASP_SEGMENT_IDS_FAILURE:
      return state.set('aspSegment', { ...state.aspSegment, isFetched: true });
    case AppTypes.SET_APP_BUILD_NUMBER:
      return state.set('appBuildNumber', action.buildNumber);
    case AppTypes.SET_LAST_SEEN_ONBOARDING_VERSION:
      return state.set('onboarding', { ...state.onboarding, lastSeenVersion: action.version });
    case AppTypes.SET_IDFA:
      return state.set('isIdfaSet', true);
    case AppTypes.SET_ADVERTISING_ID:
      return state.set('advertisingId', action.advertisingId);
    default:
      return state;
  }
}

/** Refills the ad tags that states saved by older builds lack. */
function refillAdTags(adConfig: AdConfig): AdConfig {
  const { VIDEO, APP_OPEN_AD } = adConfig;
  const appOpenTag = (name: 'universalLink' | 'warmStart') =>
    isEmpty(APP_OPEN_AD?.[name]?.adTag)
      ? { ...APP_OPEN_AD?.[name], adTag: defaultAdConfig.APP_OPEN_AD[name].adTag }
      : APP_OPEN_AD[name];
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
  const plain = (isImmutable(stored) ? stored.toJS() : stored) as Partial<AppStateFields> | null | undefined;
  const state = new StateRecord({ ...plain });
  return state.merge({
    shownIntro: state.shownIntro ?? [],
    adConfig: refillAdTags(state.adConfig ?? defaultAdConfig),
    aspSegment: { ...(state.aspSegment ?? EMPTY_SEGMENT), isFetched: false },
  });
}
