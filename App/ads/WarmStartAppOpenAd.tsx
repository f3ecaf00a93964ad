/*
 * Loads an app open ad for a return to the app and shows it when two things have happened in
 * either order: the ad has loaded and showAd was called. The flags in wait record both, and the
 * later of the two triggers the show. Each requestAd starts a new round by clearing the flags and,
 * unless the ad is requested on background, setting a time limit for the load.
 */
import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { type AppOpenAdControl, defaultAppConfig } from '../Config/defaultAppConfig';
import type { AdConfig } from './adConfigTypes';
import type { AdContent } from './adTargeting';
import { getAdTag } from './adUnits';
import { type AppOpenAdParams, AppOpenAdTypeOptions, useAppOpenAd } from './useAppOpenAd';
import { useMaskedAd } from './useMaskedAd';

export interface WarmStartAppOpenAdHandle {
  /** Starts loading; the content in front helps to choose the ad. */
  requestAd(content?: AdContent & { hasDetail?: boolean }): void;
  /** Shows the ad now, or once it has loaded if that is in time. */
  showAd(): void;
}

interface WarmStartAppOpenAdProps {
  ref?: Ref<WarmStartAppOpenAdHandle>;
  adParams: AppOpenAdParams;
  appOpenAdConfig: AdConfig['APP_OPEN_AD'];
  appOpenAdControl: AppOpenAdControl;
}

interface Wait {
  isLoaded: boolean;
  isWanted: boolean;
  /** The ad was shown, or its time has run out. */
  isDone: boolean;
  timer?: ReturnType<typeof setTimeout>;
}

/** The ad at a return to the app. */
export function WarmStartAppOpenAd({
  ref,
  adParams,
  appOpenAdConfig,
  appOpenAdControl,
}: WarmStartAppOpenAdProps) {
  const { loadingTime, requestWarmStartAppOpenAdOnBackground } = appOpenAdControl;
  const { showMasked, hideMask } = useMaskedAd();
  const wait = useRef<Wait>({ isLoaded: false, isWanted: false, isDone: false }).current;
  const adConfig = appOpenAdConfig?.warmStart;

  const showAd = () => {
    wait.isWanted = true;
    // Called before the load, this only leaves the wish behind, and onAdLoaded calls again. isDone
    // keeps one load from being shown twice.
    if (!wait.isLoaded || wait.isDone) return;
    wait.isDone = true;
    showMasked(show);
  };
  const endAd = () => {
    clearTimeout(wait.timer);
    hideMask();
  };
  const { load, show } = useAppOpenAd({
    adConfig,
    adType: AppOpenAdTypeOptions.WarmStart,
    adUnitId: getAdTag({ adTag: adConfig?.adTag }),
    onAdLoaded() {
      // The limit covers loading only: an ad that came in time may wait for showAd without
      // expiring here.
      clearTimeout(wait.timer);
      wait.isLoaded = true;
      if (wait.isWanted) showAd();
    },
    onAdClose: endAd,
    onAdShowFailed: endAd,
  });
  useEffect(() => () => clearTimeout(wait.timer), [wait]);

  useImperativeHandle(ref, () => ({
    requestAd(content) {
      clearTimeout(wait.timer);
      // Changes the shared object in place, because the timer, the callbacks and the unmount
      // cleanup all hold this same one.
      Object.assign(wait, { isLoaded: false, isWanted: false, isDone: false });
      // Both fields are needed to count as an article. Content with an issueId but no hasDetail
      // goes along as an issue, and anything else adds nothing to adParams.
      const isArticle = content?.articleId !== undefined && content.hasDetail !== undefined;
      load({
        ...adParams,
        ...(isArticle && { article: content }),
        ...(!isArticle && content?.issueId !== undefined && { issue: content }),
      });
      // Without a timer isDone is not set by waiting, so a slow ad can still be shown once it is
      // wanted.
      if (requestWarmStartAppOpenAdOnBackground) return;
      wait.timer = setTimeout(() => {
        wait.isDone = true;
      }, loadingTime ?? defaultAppConfig.appOpenAdControl.loadingTime);
    },
    showAd,
  }));
  return null;
}
