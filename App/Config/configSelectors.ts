/*
 * Gives the rest of the app its view of the loaded ad and app configuration. Nearly all of it
 * starts from appConfigSelector and picks one part. Since a remote load replaces the whole object,
 * parts that may be absent fall back here, to the built-in configuration, to false or to an empty
 * list, so that callers need no checks of their own. Selectors that build a new value are memoised
 * and give the same one until their input changes.
 */
import { createSelector } from '@reduxjs/toolkit';
import { readAdConfig } from '../ads/readAdConfig';
import type { RootState } from '../shell/store/rootState';
import { type AppConfig, defaultAppConfig } from './defaultAppConfig';
import { mergeOverDefault } from './mergeOverDefault';

/**
 * One shared empty list, so that a missing setting yields the same identity on each call and does
 * not cause needless renders.
 */
const NONE: string[] = [];

export const appConfigSelector = (state: RootState): AppConfig => state.app.appConfig;

/**
 * readAdConfig runs again only when the stored adConfig object is replaced, not on other changes
 * of the state.
 */
export const adConfigSelector = createSelector((state: RootState) => state.app.adConfig, readAdConfig);

export const isCrashButtonVisibleSelector = createSelector(
  appConfigSelector,
  (config) => config.isCrashButtonVisible,
);

export const popUpReviewConfigSelector = createSelector(appConfigSelector, (config) => config.popUpReview);

export const appLinksSelector = (state: RootState) => appConfigSelector(state).appLinks;

export const additionalProfileSelector = (state: RootState): boolean =>
  appConfigSelector(state).member?.additionalProfile ?? false;

/**
 * Only null or undefined leads to the fallback; an empty list that was loaded is returned as such.
 * The other domain selectors follow the same rule.
 */
export const domainExternalSelector = (state: RootState): string[] =>
  appConfigSelector(state).domainExternalHandle ?? NONE;

export const domainInternalHandleSelector = (state: RootState): string[] =>
  appConfigSelector(state).domainInternalHandle ?? NONE;

export const domainEscapeFromWebViewSelector = (state: RootState): string[] =>
  appConfigSelector(state).domainEscapeFromWebview ?? NONE;

export const domainDeeplinkWebviewSelector = (state: RootState): string[] =>
  appConfigSelector(state).domainDeeplinkWebview ?? NONE;

export const domainOpenInAppBrowserFromWebviewSelector = (state: RootState): string[] =>
  appConfigSelector(state).domainOpenInAppBrowserFromWebview ?? NONE;

/**
 * Memoised on the whole configuration, so the merged object is not rebuilt for each reader.
 */
export const splashAdConfigSelector = createSelector(appConfigSelector, (config) =>
  mergeOverDefault(defaultAppConfig.splashAdControl, config.splashAdControl),
);

export const appOpenAdConfigSelector = createSelector(appConfigSelector, (config) =>
  mergeOverDefault(defaultAppConfig.appOpenAdControl, config.appOpenAdControl),
);

/**
 * Common gate for the two selectors below. The switch has to be exactly true: with enable false
 * and channelIds ['5'], the result is undefined and both lists come out empty. If the whole
 * section is absent, the default switch decides, and that is false.
 */
const enabledWebViewChannelsSelector = createSelector(appConfigSelector, ({ webViewChannels }) =>
  (webViewChannels?.enable ?? defaultAppConfig.webViewChannels.enable) === true ? webViewChannels : undefined,
);

/** Ids of the categories that are shown as web pages. */
export const webViewChannelsSelector = createSelector(
  enabledWebViewChannelsSelector,
  (channels) => channels?.channelIds ?? NONE,
);

/** Ids of the zones that are shown as web pages. */
export const webViewZonesSelector = createSelector(
  enabledWebViewChannelsSelector,
  (channels) => channels?.zoneIds ?? NONE,
);

/**
 * A loaded empty list counts as an answer and lifts the built-in exclusions; they apply only when
 * the field is absent.
 */
export const excludedInvalidShortcutIdsSelector = createSelector(
  appConfigSelector,
  (config) => config.excludedInvalidShortcutIds ?? defaultAppConfig.excludedInvalidShortcutIds,
);

export const isEnableShortcutFirstEditSelector = createSelector(
  appConfigSelector,
  (config) => config.isEnableShortcutFirstEdit ?? defaultAppConfig.isEnableShortcutFirstEdit ?? false,
);

/**
 * Has no fallback, so the loaded configuration must carry the limit.
 */
export const browsingHistoryLimitSelector = (state: RootState): number =>
  appConfigSelector(state).browsingHistoryLimit;

export const enableGriefModeSelector = createSelector(appConfigSelector, (config) => config.enableGriefMode);

export const SSOConfigSelector = (state: RootState) => appConfigSelector(state).sso;

export const enableShowImageInsteadOfVideoInListSelector = createSelector(
  appConfigSelector,
  (config) => config.enableShowImageInsteadOfVideoInList,
);

/**
 * Falls back for the text block as a whole; a loaded block is not completed text by text.
 */
export const accountMergeTextSelector = createSelector(
  appConfigSelector,
  (config) => config.accountMerge?.text ?? defaultAppConfig.accountMerge?.text,
);

export const advertisementTextSelector = (state: RootState): string =>
  appConfigSelector(state).advertisementText;

export const youtubeOriginSelector = createSelector(appConfigSelector, (config) => config.youtubeOrigin);

/**
 * Without a loaded value the built-in 358 applies, whereas a loaded 0 would be kept.
 */
export const drawDistanceSelector = createSelector(
  appConfigSelector,
  (config) => config.commonList?.drawDistance ?? defaultAppConfig.commonList.drawDistance,
);

export const weatherConfigSelector = createSelector(appConfigSelector, (config) => config.weather);

export const accountConfigSelector = createSelector(appConfigSelector, (config) => config.account);

export const memberReferralSelector = createSelector(appConfigSelector, (config) => config.memberReferral);

export const hotSearchKeywordCountSelector = createSelector(
  appConfigSelector,
  (config) => config.hotSearchKeywordCount,
);
