/*
 * Gives a component one app-open ad of a given type, with load, show and cleanup, and reports its
 * fate through the callbacks in the options. Events from the SDK carry only a type and a network,
 * so the shared askers table records which component asked last, and flags in refs tell which
 * events this component still waits for. The order is load, then the loaded event, then show; each
 * load allows one show.
 */
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { type AdNetwork, addAppOpenAdListener, getAppOpenAds } from '../../platform/fullScreenAds';
import { EVT_ACTION, EVT_CATEGORY } from '../analytics/events';
import { Tracker } from '../analytics/Tracker';
import type { AllSegments } from '../Config/appSelectors';
import { parseLink } from '../shell/deepLink/webLink';
import { AdPlatform, type AdTagEntry } from './adConfigTypes';
import {
  type AdContent,
  basedAdParmas,
  convertObjectArrayToString,
  getAudienceTargeting,
  toText,
  withoutMissing,
} from './adTargeting';

export const AppOpenAdTypeOptions = { Article: 'article', WarmStart: 'warmStart' } as const;

export interface AppOpenAdParams {
  adSegments?: AllSegments;
  advertisingId?: string;
  article?: AdContent;
  issue?: AdContent;
  link?: string;
}

interface AppOpenAdOptions {
  adConfig: AdTagEntry | undefined;
  adType: (typeof AppOpenAdTypeOptions)[keyof typeof AppOpenAdTypeOptions];
  adUnitId: string;
  onAdClose?: () => void;
  onAdLoadFailed?: () => void;
  onAdLoaded?: () => void;
  onAdShowFailed?: () => void;
}

/**
 * What remains after taking out the article, the issue and the link describes the audience. The
 * article fields stay undefined without an article.
 */
function getTargeting({ article, issue, link, ...audience }: AppOpenAdParams) {
  return withoutMissing({
    ...basedAdParmas(),
    ...getAudienceTargeting(audience),
    Tag_ID: article && convertObjectArrayToString(article.tags, 'tagId'),
    Tag_Name: article && convertObjectArrayToString(article.tags, 'tagName'),
    article_id: toText(article?.articleId),
    display_category_id: article && convertObjectArrayToString(article.categories, 'categoryId'),
    hostname: parseLink(link)?.host,
    issue_id: toText(issue?.issueId),
    main_category_id: toText(article?.mainCategoryId),
    zone_id: toText(issue?.zoneId ?? issue?.zone?.zoneId),
  }) as Record<string, string>;
}

/** The latest to ask for an ad of a type: the SDK keeps one of each and names no caller in its events. */
const askers: Partial<Record<AppOpenAdOptions['adType'], object>> = {};

/** One full-screen ad at an opening of the app or of content. It lives as long as its component. */
export function useAppOpenAd(options: AppOpenAdOptions) {
  // The ref has two uses: callbacks read the options of the latest render through it, and the ref
  // object itself identifies this component in askers.
  const latest = useRef(options);
  latest.current = options;
  const isLoaded = useRef(false);
  const isLoading = useRef(false);
  const isShown = useRef(false);
  const { adType } = options;

  // Looked up at each use, because the configuration may change between renders. A TradPlus entry
  // without its own unit id falls back on adUnitId.
  const getSource = useCallback(() => {
    const { adConfig, adUnitId } = latest.current;
    const isTradPlus = adConfig?.platform === AdPlatform.TradPlus;
    const network: AdNetwork = isTradPlus ? 'tradplus' : 'google';
    return {
      network,
      unit: (isTradPlus && adConfig.tradPlusAdUnitId) || adUnitId,
      module: getAppOpenAds(network),
    };
  }, []);

  const track = useCallback(
    (action: string, params?: AppOpenAdParams) =>
      Tracker.trackEvent(EVT_CATEGORY.ADVERTISEMENT, action, {
        adType,
        ad_unit: getSource().unit,
        ...params,
      }),
    [adType, getSource],
  );

  // Kept in a ref so that a cleanup called by the component also ends the listening, not just an
  // unmount.
  const stopListening = useRef<() => void>(undefined);
  const cleanup = useCallback(() => {
    stopListening.current?.();
    isLoaded.current = false;
    // Another component has asked for this type since, so the ad in the SDK is now its own and has
    // to stay.
    if (askers[adType] !== latest) return;
    delete askers[adType];
    getSource().module?.cleanup(adType);
  }, [adType, getSource]);

  useEffect(() => {
    const isOwn = (id: string, network: AdNetwork) => id === adType && network === getSource().network;
    // A load event counts only for the last asker and only while it is loading, so a repeated
    // event is ignored.
    const isAwaited = (id: string, network: AdNetwork) =>
      isOwn(id, network) && isLoading.current && askers[adType] === latest;
    stopListening.current = addAppOpenAdListener({
      onLoaded(id, network) {
        if (!isAwaited(id, network)) return;
        isLoading.current = false;
        isLoaded.current = true;
        latest.current.onAdLoaded?.();
      },
      onLoadFailed(id, network) {
        if (!isAwaited(id, network)) return;
        isLoading.current = false;
        latest.current.onAdLoadFailed?.();
        track(EVT_ACTION.SPLASH_FAILED);
      },
      // Show and close events depend on isShown and not on askers: if another component starts
      // loading while this ad is on screen, this one still learns of its end.
      onShowFailed(id, network) {
        if (!isOwn(id, network) || !isShown.current) return;
        isShown.current = false;
        latest.current.onAdShowFailed?.();
        track(EVT_ACTION.SPLASH_FAILED);
      },
      onClosed(id, network) {
        if (!isOwn(id, network) || !isShown.current) return;
        isShown.current = false;
        latest.current.onAdClose?.();
      },
    });
    return cleanup;
  }, [adType, cleanup, getSource, track]);

  return useMemo(
    () => ({
      cleanup,
      load(params: AppOpenAdParams) {
        // Claiming the type and setting the flag come before loadAd, since isAwaited would
        // otherwise drop an event that arrives at once. An earlier asker stops getting load events
        // and can no longer show its ad.
        askers[adType] = latest;
        isLoaded.current = false;
        isLoading.current = true;
        const { module, unit } = getSource();
        // The targeting goes to the SDK before the load that is to use it.
        module?.setCustomParams(adType, unit, getTargeting(params));
        module?.loadAd(adType, unit);
        track(EVT_ACTION.SPLASH_REQUEST, params);
      },
      /** Whether there was an ad to show. */
      show() {
        // Nothing is shown before the loaded event, or once another component has asked for the
        // type.
        if (!isLoaded.current || askers[adType] !== latest) return false;
        // Using up the flag makes a second call return false. Setting isShown before showAd lets a
        // failure or a closing that follows at once reach the callbacks. True means that showing
        // was asked for; a failure comes later through onAdShowFailed.
        isLoaded.current = false;
        isShown.current = true;
        const { module, unit } = getSource();
        module?.showAd(adType, unit);
        track(EVT_ACTION.SPLASH_SHOW_SUCCESS);
        return true;
      },
    }),
    [adType, cleanup, getSource, track],
  );
}
