/*
 * Reads the app slice of the store for the bucket, the audience segments, the onboarding state and
 * a few configuration switches. The segment selectors build on one another: aspSegmentSelector
 * supplies the segment object, small selectors pick one list each, and getAllSegmentsSelector
 * joins the three lists. Thanks to memoisation the joined object stays the same until one of its
 * lists changes.
 */
import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '../shell/store/rootState';
import { type AspSegment, DEFAULT_ONBOARDING_STATE, type OnboardingState, type SegmentId } from './appState';
import { DEFAULT_BUCKET_ID } from './constants';
import { type AppLinkName, defaultAppConfig } from './defaultAppConfig';

/**
 * Shared fallbacks instead of fresh literals: a new object or array on each call would have a new
 * identity, and the memoised selectors below would recompute and report a change where there is
 * none.
 */
const EMPTY_SEGMENT: Partial<AspSegment> = {};
const NO_IDS: SegmentId[] = [];

/**
 * Falls back on null or undefined alone; any stored string, such as 'default', is passed on
 * unchanged.
 */
export const bucketIdSelector = (state: RootState): string => state.app.bucketId ?? DEFAULT_BUCKET_ID;

export const advertisingIdSelector = (state: RootState): string => state.app.advertisingId;

export const onboardingSelector = (state: RootState): OnboardingState =>
  state.app.onboarding ?? DEFAULT_ONBOARDING_STATE;

export const aspSegmentSelector = (state: RootState): Partial<AspSegment> =>
  state.app.aspSegment ?? EMPTY_SEGMENT;

export const aspSegmentFetchedSelector = createSelector(
  aspSegmentSelector,
  ({ isFetched }) => isFetched ?? false,
);

/** Segments without a refresh time are due now. */
export const aspSegmentRefreshTimeSelector = createSelector(aspSegmentSelector, ({ refreshTime }) =>
  refreshTime ? new Date(refreshTime) : new Date(),
);

export const adSegmentIdsSelector = createSelector(
  aspSegmentSelector,
  ({ segmentIds }) => segmentIds ?? NO_IDS,
);

export const syncedSegmentIdsSelector = createSelector(
  aspSegmentSelector,
  ({ syncedSegmentIds }) => syncedSegmentIds ?? NO_IDS,
);

export const syncedSegmentWhitelistSelector = createSelector(
  aspSegmentSelector,
  ({ syncedSegmentWhitelist }) => syncedSegmentWhitelist ?? NO_IDS,
);

export interface AllSegments {
  segmentIds: SegmentId[];
  syncedSegmentIds: SegmentId[];
  syncedSegmentWhitelist: SegmentId[];
}

/** The audience data that goes with every ad and list request. */
export const getAllSegmentsSelector = createSelector(
  adSegmentIdsSelector,
  syncedSegmentIdsSelector,
  syncedSegmentWhitelistSelector,
  (segmentIds, syncedSegmentIds, syncedSegmentWhitelist): AllSegments => ({
    segmentIds,
    syncedSegmentIds,
    syncedSegmentWhitelist,
  }),
);

export const lastOnboardingVersionSelector = createSelector(
  onboardingSelector,
  ({ lastSeenVersion }) => lastSeenVersion,
);

/** Buckets from 3 up get their banners from PubMatic. */
export const isPubmaticAdEnableSelector = createSelector(
  bucketIdSelector,
  (bucketId) => (Number.parseInt(bucketId, 10) || 0) >= 3,
);

export const isPointSystemEnableSelector = (state: RootState): boolean =>
  state.app.appConfig.isPointSystemEnable ?? false;

/**
 * Takes the name first and returns the selector for it. The loaded link wins, then the built-in
 * one, then an empty string, so callers get a string even for a link that the loaded configuration
 * leaves out. The link's isEnabled flag is not consulted here.
 */
export const appLinkSelector =
  (name: AppLinkName) =>
  (state: RootState): string =>
    state.app.appConfig.appLinks?.[name]?.link ?? defaultAppConfig.appLinks?.[name]?.link ?? '';

export const googleSigninScopesSelector = (state: RootState): string[] =>
  state.app.appConfig.account.googleSignin.scopes;
