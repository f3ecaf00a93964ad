/*
 * Runs the app's interstitial ads behind a single manager handed out through the ref. A request
 * checks the switches, sets the targeting and starts the load; showAd then shows the ad, ends the
 * wait after a failure, or gives a cold start more time. Screens register dismiss callbacks, which
 * tell them when to go on, whether the ad was closed, failed or took too long. Flags, callbacks
 * and timers live in one mutable object that all these paths share.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { EVT_ACTION, EVT_CATEGORY } from '../analytics/events';
import { Tracker } from '../analytics/Tracker';
import { adConfigSelector, splashAdConfigSelector } from '../Config/configSelectors';
import type { SplashAdControl } from '../Config/defaultAppConfig';
import { setIsActivityIndicatorShown } from '../design/activityIndicator/overlayActivityIndicatorState';
import { debugSplashAdTagSelector } from '../settings/debugState';
import { updateInternalDeepLink } from '../shell/deepLink/deepLinkState';
import { useAppStore } from '../shell/store/hooks';
import { parseAdAction } from './adAction';
import { withoutMissing } from './adTargeting';
import { getAdTag, getSplashAdConfig } from './adUnits';
import {
  type InterstitialAdParams,
  type InterstitialAdType,
  InterstitialAdTypeOptions,
  type InterstitialManager,
} from './interstitials';
import { useInterstitialAd } from './useInterstitialAd';

const { ArticleBack, ArticleIn, ColdStart, IssuePage, MainPage, NavChannelDetail } =
  InterstitialAdTypeOptions;

const isSwitchedOn: Record<InterstitialAdType, (control: SplashAdControl) => boolean> = {
  // The ad on entering an article takes precedence: with both switches on, only ArticleIn is
  // requested.
  [ArticleBack]: (control) => control.enableAdInArticleBack && !control.enableAdInArticleIn,
  [ArticleIn]: (control) => control.enableAdInArticleIn,
  [ColdStart]: (control) => control.enableAdInColdStart,
  [IssuePage]: (control) => control.enableAdInIssuePage,
  [MainPage]: (control) => control.enableAdInMainPage,
  [NavChannelDetail]: (control) => control.enableAdInChannelDetail,
};

const fixedParams: Record<
  InterstitialAdType,
  (params: InterstitialAdParams) => InterstitialAdParams & { displayState: string }
> = {
  [ArticleBack]: ({ mainCategoryId }) => ({ displayState: 'sp_back2list', tpChannel: mainCategoryId }),
  [ArticleIn]: ({ mainCategoryId }) => ({ displayState: 'sp_article_in', tpChannel: mainCategoryId }),
  [ColdStart]: () => ({ displayState: 'sp_open', channelId: 'app_open', channelName: 'app_open' }),
  [IssuePage]: () => ({ displayState: 'issue_page' }),
  [MainPage]: () => ({ displayState: 'sp_recommend_tab' }),
  [NavChannelDetail]: ({ channelId }) => ({ displayState: 'sp_change_tag', tpChannel: channelId }),
};

type DismissCallback = ((kind: InterstitialAdType) => void) | null;

/**
 * MainPage and NavChannelDetail share a slot, so the later registration replaces the earlier one;
 * the callback is given the kind to tell them apart.
 */
const DISMISS_SLOT = {
  [ArticleBack]: 'handleArticleBackAdDismiss',
  [ArticleIn]: 'handleArticleInAdDismiss',
  [ColdStart]: 'handleOpeningAdDismiss',
  [IssuePage]: 'handleIssueDetailAdDismiss',
  [MainPage]: 'handleAdDismiss',
  [NavChannelDetail]: 'handleAdDismiss',
} as const;
type DismissSlot = (typeof DISMISS_SLOT)[InterstitialAdType];

/** How long content waits for an ad that neither comes nor fails. */
const CONTENT_WAIT_MS = 5000;

/** Content stays hidden until these have come and gone. */
const holdsContent = (kind: InterstitialAdType) => kind === ArticleIn || kind === IssuePage;
const isOfOneScreen = (kind: InterstitialAdType) => holdsContent(kind) || kind === ArticleBack;

/** The one manager of the interstitials. It lives as long as the app and draws nothing. */
export function AppSplashAd({ ref }: { ref?: Ref<InterstitialManager> }) {
  const { dispatch, getState } = useAppStore();
  // A mutable object kept in a ref: changes cause no render, and closures from the first render
  // still see the current values.
  const state = useRef({
    callbacks: {} as Partial<Record<DismissSlot, DismissCallback>>,
    hasFailed: {} as Partial<Record<InterstitialAdType, boolean>>,
    contentTimers: {} as Partial<Record<InterstitialAdType, ReturnType<typeof setTimeout>>>,
    isColdStartLatest: false,
    isSpinnerShown: false,
  }).current;

  const getAdUnitByAdType = (kind: InterstitialAdType) =>
    getAdTag({ adTag: getSplashAdConfig(kind, adConfigSelector(getState()).SPLASH)?.adTag });

  const track = (action: string, kind: InterstitialAdType, params?: InterstitialAdParams) =>
    Tracker.trackEvent(EVT_CATEGORY.ADVERTISEMENT, action, {
      adType: kind,
      ad_unit: getAdUnitByAdType(kind),
      ...params,
    });

  const showSpinner = (isShown: boolean) => {
    // Repeated calls dispatch nothing, and hiding touches the indicator only if it was shown from
    // here.
    if (state.isSpinnerShown === isShown) return;
    state.isSpinnerShown = isShown;
    dispatch(setIsActivityIndicatorShown(isShown));
  };

  const reportEnd = (kind: InterstitialAdType) => {
    const slot = DISMISS_SLOT[kind];
    // Read before the slot is emptied, and called after it, so that a callback registered during
    // the call isn't wiped.
    const callback = state.callbacks[slot];
    // A screen that has been served is on its way out, and must not answer for the next one.
    if (isOfOneScreen(kind)) state.callbacks[slot] = null;
    callback?.(kind);
  };

  const setCallback = (slot: DismissSlot) => (callback: DismissCallback) => {
    state.callbacks[slot] = callback;
    return () => {
      // A screen that cleans up late must not remove the callback of the screen that came after
      // it.
      if (state.callbacks[slot] === callback) state.callbacks[slot] = null;
    };
  };

  const handleClosedAd = (kind: InterstitialAdType) => {
    reportEnd(kind);
    showSpinner(false);
  };

  const ads = useInterstitialAd({
    onAdLoaded: (kind) => {
      // Other kinds wait, loaded, until showAd is called for them.
      if (!holdsContent(kind)) return;
      clearTimeout(state.contentTimers[kind]);
      // Without anybody waiting the reader has left, or reads already.
      if (state.callbacks[DISMISS_SLOT[kind]]) showAd(kind);
    },
    onAdLoadFailed: (kind) => {
      clearTimeout(state.contentTimers[kind]);
      if (kind === ColdStart) showSpinner(false);
      // Remembered for the next showAd, which is where the kinds that don't hold content learn of
      // the failure.
      state.hasFailed[kind] = true;
      track(EVT_ACTION.SPLASH_FAILED, kind);
      // Hidden content is released at once and doesn't wait out the time limit.
      if (holdsContent(kind)) reportEnd(kind);
    },
    onAdClose: handleClosedAd,
    onAdShowFailed: handleClosedAd,
    onAppEvent: (event) => {
      const { link } = parseAdAction(event);
      if (link) dispatch(updateInternalDeepLink(link));
    },
  });

  const show = (kind: InterstitialAdType) => {
    ads.show(kind);
    track(EVT_ACTION.SPLASH_SHOW_SUCCESS, kind);
  };

  // Uses up a failure: the mark is cleared, so a further showAd doesn't answer for it again. No
  // new request starts here.
  const handleFailedAndAdReload = (kind: InterstitialAdType) => {
    state.hasFailed[kind] = false;
    if (kind === ColdStart) showSpinner(false);
    // For MainPage and ArticleBack no dismissal is reported, as no ad was shown.
    if (kind !== MainPage && kind !== ArticleBack) reportEnd(kind);
  };

  /** Gives the ad of a start some time; it comes up at the end of it, or not at all. */
  const showLoading = () => {
    const { enableLoadingSpinner, loadingSpinnerTime } = splashAdConfigSelector(getState());
    // Cleared first, so that a second showAd during the wait doesn't start another timer.
    state.isColdStartLatest = false;
    if (enableLoadingSpinner) showSpinner(true);
    // The wait runs in full even if the ad arrives or fails early, and also when the spinner is
    // switched off.
    setTimeout(() => {
      if (ads.isAdLoaded[ColdStart]) {
        show(ColdStart);
      } else {
        handleFailedAndAdReload(ColdStart);
        track(EVT_ACTION.SPLASH_TIMEOUT, ColdStart);
      }
    }, loadingSpinnerTime);
  };

  // Returns true only if an ad was shown right away; false also covers a cold start whose ad may
  // still come up after the wait.
  const showAd = (kind: InterstitialAdType): boolean => {
    if (ads.isAdLoaded[kind]) {
      show(kind);
      return true;
    }
    // Tested before the cold start's wait, so a known failure ends at once.
    if (state.hasFailed[kind]) {
      handleFailedAndAdReload(kind);
    } else if (kind === ColdStart && state.isColdStartLatest) {
      showLoading();
    }
    return false;
  };

  /** Content doesn't wait for an ad that never answers. */
  const limitWait = (kind: InterstitialAdType) => {
    clearTimeout(state.contentTimers[kind]);
    // Reporting the end empties the slot, so an ad that loads after 6 seconds finds nobody waiting
    // and isn't shown over the content.
    state.contentTimers[kind] = setTimeout(() => {
      reportEnd(kind);
      track(EVT_ACTION.SPLASH_TIMEOUT, kind);
    }, CONTENT_WAIT_MS);
  };

  // The caller's parameters are spread last and replace fixed ones of the same name, such as the
  // channelId of a cold start. A debug tag, if set, wins over the configured ad unit.
  const setSplashAdCustomParam = (kind: InterstitialAdType, params: InterstitialAdParams = {}) =>
    ads.setCustomParam(
      { ...fixedParams[kind](params), ...withoutMissing(params) },
      debugSplashAdTagSelector(getState()) || getAdUnitByAdType(kind),
      kind,
    );

  const createManager = (): InterstitialManager => ({
    requestAdWithType(kind, params, setParams = true) {
      // The switches are read at each request, so a changed configuration counts from the next
      // one. When the kind is off, false is the only answer and no callback is called.
      if (!isSwitchedOn[kind](splashAdConfigSelector(getState()))) return false;
      state.hasFailed[kind] = false;
      // A request for another kind takes away the cold start's right to a wait.
      state.isColdStartLatest = kind === ColdStart;
      // With setParams false, parameters set earlier through setSplashAdCustomParam are left
      // alone.
      if (setParams) setSplashAdCustomParam(kind, params);
      ads.load(kind);
      if (holdsContent(kind)) limitWait(kind);
      if (kind === ColdStart) track(EVT_ACTION.SPLASH_START_APP, kind, params);
      track(EVT_ACTION.SPLASH_REQUEST, kind, params);
      return true;
    },
    showAd,
    setSplashAdCustomParam,
    cleanupAd(kind) {
      state.hasFailed[kind] = false;
      ads.cleanup(kind);
    },
    setAdDismissCallBack: setCallback('handleAdDismiss'),
    setOpeningAdDismissCallBack: setCallback('handleOpeningAdDismiss'),
    setIssueDetailAdDismissCallBack: setCallback('handleIssueDetailAdDismiss'),
    setArticleBackAdDismissCallBack: setCallback('handleArticleBackAdDismiss'),
    setArticleInAdDismissCallBack: setCallback('handleArticleInAdDismiss'),
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: it reads only what lives as long as the component
  useImperativeHandle(ref, createManager, []);

  return null;
}
