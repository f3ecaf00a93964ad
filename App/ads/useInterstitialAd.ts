/*
 * Loads and shows interstitial ads through Google or TradPlus, as the configuration says for each
 * kind. createAds keeps the loaded flags and the network of each load, and reads the store at
 * every call. The hook creates that object once and subscribes to the SDK's events, which set the
 * flags and are passed on to the component. For each kind the order is setCustomParam, load, the
 * loaded event, then show.
 */
import { useEffect, useRef, useState } from 'react';
import {
  type AdNetwork,
  addInterstitialAdListener,
  type FullScreenAdListener,
  getInterstitialAds,
} from '../../platform/fullScreenAds';
import { advertisingIdSelector, getAllSegmentsSelector } from '../Config/appSelectors';
import { adConfigSelector } from '../Config/configSelectors';
import { type AppStore, useAppStore } from '../shell/store/hooks';
import { AdPlatform } from './adConfigTypes';
import { getAudienceTargeting, toText, withoutMissing } from './adTargeting';
import { getSplashAdConfig } from './adUnits';
import type { InterstitialAdParams, InterstitialAdType } from './interstitials';

interface InterstitialEvents {
  onAdClose(kind: InterstitialAdType): void;
  onAdLoadFailed(kind: InterstitialAdType): void;
  onAdLoaded(kind: InterstitialAdType): void;
  onAdShowFailed(kind: InterstitialAdType): void;
  onAppEvent: NonNullable<FullScreenAdListener['onAppEvent']>;
}

function createAds({ getState }: AppStore) {
  // This is handed out with the methods, and the listener in the hook writes to it. An absent kind
  // counts as not loaded.
  const isAdLoaded: Partial<Record<InterstitialAdType, boolean>> = {};
  /** A new configuration may name another network while an ad of the former one is ready. */
  const loadedFrom: Partial<Record<InterstitialAdType, AdNetwork>> = {};

  const getEntry = (kind: InterstitialAdType) => getSplashAdConfig(kind, adConfigSelector(getState()).SPLASH);
  // A kind without an entry goes to Google.
  const getNetwork = (kind: InterstitialAdType): AdNetwork =>
    getEntry(kind)?.platform === AdPlatform.TradPlus ? 'tradplus' : 'google';

  return {
    isAdLoaded,
    /** Sets what the next ad of the kind is chosen by. */
    setCustomParam(
      { displayState, ...params }: InterstitialAdParams & { displayState: string },
      unit: string,
      kind: InterstitialAdType,
    ) {
      // Segments and the advertising id are read now, so the targeting follows the state at this
      // call and not at the mount.
      const state = getState();
      const network = getNetwork(kind);
      const targeting = withoutMissing({
        ...getAudienceTargeting({
          adSegments: getAllSegmentsSelector(state),
          advertisingId: advertisingIdSelector(state),
        }),
        article_id: toText(params.articleId),
        channel_id: toText(params.channelId),
        channel_name: params.channelName,
        display_category_id: toText(params.displayCategoryId),
        display_state: displayState,
        issue_id: toText(params.issueId),
        main_category_id: toText(params.mainCategoryId),
        tag_id: params.tagId,
        tag_name: params.tagName,
        tp_channel: toText(params.tpChannel),
        zone_id: toText(params.zoneId),
      }) as Record<string, string>;
      // TradPlus has unit ids of its own. Without one in the entry, the unit passed by the caller
      // is used.
      const networkUnit = network === 'tradplus' ? getEntry(kind)?.tradPlusAdUnitId : undefined;
      getInterstitialAds(network)?.setCustomParams(kind, networkUnit ?? unit, targeting);
    },
    load(kind: InterstitialAdType) {
      // The network is noted with the load, so that show and cleanup go to the one that holds the
      // ad. No unit or targeting is passed to loadAd; both are handed over in setCustomParam.
      const network = getNetwork(kind);
      isAdLoaded[kind] = false;
      loadedFrom[kind] = network;
      getInterstitialAds(network)?.loadAd(kind);
    },
    show(kind: InterstitialAdType) {
      // Without a loaded ad this does nothing. Clearing the flag before showing means that one
      // load can't be shown twice.
      if (!isAdLoaded[kind]) return;
      isAdLoaded[kind] = false;
      // If an ad was loaded from Google and a new configuration then names TradPlus, it is still
      // shown by Google. The configured network serves only when nothing was loaded.
      getInterstitialAds(loadedFrom[kind] ?? getNetwork(kind))?.showAd(kind);
    },
    cleanup(kind: InterstitialAdType) {
      isAdLoaded[kind] = false;
      // An ad that is still loading is cleaned up at its own network too, since loadedFrom is set
      // when the load starts.
      getInterstitialAds(loadedFrom[kind] ?? getNetwork(kind))?.cleanup(kind);
    },
  };
}

/** Loads and shows the full-screen ads of every kind. The component that uses it reports for all of them. */
export function useInterstitialAd(events: InterstitialEvents) {
  const store = useAppStore();
  // The initializer runs once, so the flags survive renders and the effect below doesn't subscribe
  // again.
  const [ads] = useState(() => createAds(store));
  // The listener stays the same for the life of the component, and this ref lets it call the
  // handlers of the latest render.
  const latest = useRef(events);
  latest.current = events;

  useEffect(
    () =>
      addInterstitialAdListener({
        onLoaded: (id) => {
          const kind = id as InterstitialAdType;
          // The flag is set before the handler runs, so the handler can show the ad right away.
          ads.isAdLoaded[kind] = true;
          latest.current.onAdLoaded(kind);
        },
        onLoadFailed: (id) => latest.current.onAdLoadFailed(id as InterstitialAdType),
        onAppEvent: (event) => latest.current.onAppEvent(event),
        onClosed: (id) => latest.current.onAdClose(id as InterstitialAdType),
        onShowFailed: (id) => latest.current.onAdShowFailed(id as InterstitialAdType),
      }),
    [ads],
  );
  return ads;
}
