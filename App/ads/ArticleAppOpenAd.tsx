/*
 * Decides when article content may appear around an app open ad. The parent calls requestAd
 * through the ref, which starts a load and a timer; whichever ends first settles whether the ad is
 * still shown. The finishing callback can run more than once for one request, for instance at load
 * and again at unmount, so it has to bear repeats.
 */
import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { type AppOpenAdControl, defaultAppConfig } from '../Config/defaultAppConfig';
import type { AdConfig } from './adConfigTypes';
import { getAdTag } from './adUnits';
import { APP_OPEN_AD_TYPE, type AppOpenAdType } from './appOpenAdType';
import { type AppOpenAdParams, AppOpenAdTypeOptions, useAppOpenAd } from './useAppOpenAd';
import { useMaskedAd } from './useMaskedAd';

interface ArticleAppOpenAdProps {
  ref?: Ref<{ requestAd(): void }>;
  adParams: AppOpenAdParams;
  appOpenAdConfig: AdConfig['APP_OPEN_AD'];
  appOpenAdControl: AppOpenAdControl;
  /** The content may come up. */
  articleAppOpenAdFinished: () => void;
  openAdType: AppOpenAdType;
}

interface Wait {
  isLoaded: boolean;
  isTimedOut: boolean;
  timer?: ReturnType<typeof setTimeout>;
}

/** The ad before content that the reader opened from outside the app. */
export function ArticleAppOpenAd({
  ref,
  adParams,
  appOpenAdConfig,
  appOpenAdControl,
  articleAppOpenAdFinished,
  openAdType,
}: ArticleAppOpenAdProps) {
  const { enableShowContentAfterCloseAd, loadingTime } = appOpenAdControl;
  const { showMasked, hideMask } = useMaskedAd();
  // One object for the component's whole life, changed in place: late callbacks see the newest
  // flags, and a change causes no new render.
  const wait = useRef<Wait>({ isLoaded: false, isTimedOut: false }).current;
  const adConfig = appOpenAdConfig?.[openAdType === APP_OPEN_AD_TYPE.DEEPLINK ? 'universalLink' : 'article'];

  const endAd = () => {
    if (enableShowContentAfterCloseAd) articleAppOpenAdFinished();
    hideMask();
  };
  const { load, show } = useAppOpenAd({
    adConfig,
    adType: AppOpenAdTypeOptions.Article,
    adUnitId: getAdTag({ adTag: adConfig?.adTag }),
    onAdLoaded() {
      wait.isLoaded = true;
      // The timeout has already released the content, so an ad that comes later stays unseen.
      if (wait.isTimedOut) return;
      showMasked(() => {
        const isShown = show();
        if (!isShown) articleAppOpenAdFinished();
        return isShown;
      });
      // With the flag off the content is released as soon as the ad has loaded; with it on, endAd
      // releases it at the close or at a failed show.
      if (!enableShowContentAfterCloseAd) articleAppOpenAdFinished();
    },
    onAdLoadFailed: articleAppOpenAdFinished,
    onAdClose: endAd,
    onAdShowFailed: endAd,
  });

  // The timer and the unmount cleanup outlive the render that made them; through this ref they
  // reach the newest callback.
  const finish = useRef(articleAppOpenAdFinished);
  finish.current = articleAppOpenAdFinished;
  useEffect(
    () => () => {
      clearTimeout(wait.timer);
      // Nobody else hears the end of an ad that is up when this goes.
      finish.current();
    },
    [wait],
  );

  useImperativeHandle(ref, () => ({
    requestAd() {
      clearTimeout(wait.timer);
      wait.isLoaded = false;
      wait.isTimedOut = false;
      load(adParams);
      wait.timer = setTimeout(() => {
        wait.isTimedOut = true;
        // An ad that came in time releases the content by its own path, so the timer acts only
        // while nothing has loaded.
        if (!wait.isLoaded) finish.current();
      }, loadingTime ?? defaultAppConfig.appOpenAdControl.loadingTime);
    },
  }));
  return null;
}
