/*
 * Follows the host's app states and decides when to request an app open ad and when to show it.
 * Depending on the config, the ad is requested on leaving or on return; it is shown shortly after
 * a return from the background. Before showing, the route in front is checked against a list of
 * screens without ads, with an exception for content that was open before. The route memory
 * supplies that earlier content and a flag that suppresses one showing.
 */
import type { RefObject } from 'react';
import type { HostAppState } from '../../../platform/hostApp';
import type { WarmStartAppOpenAdHandle } from '../../ads/WarmStartAppOpenAd';
import { articleRoutes } from '../../article/articleRoutes';
import { getArticleBlockAdSelector } from '../../article/articleState';
import { appOpenAdConfigSelector } from '../../Config/configSelectors';
import { getIssueBlockAdSelector } from '../../stories/issueState';
import { getActiveRoute } from '../navigation/navigation';
import type { AppStore } from '../store/hooks';
import type { RootState } from '../store/rootState';
import { getSecondsInBackground } from './appStateChanges';
import type { RouteMemory } from './routeChanges';

const SHOW_DELAY_MS = 600;

const ROUTES_WITHOUT_AD = [
  ...articleRoutes,
  'IssueMore',
  'Comment',
  'ChangeFontScale',
  'VideoSetting',
  'WebView',
  'WalletV2',
  'CouponV2',
  'MyTicketsScreen',
  'MemberCaptchaWebView',
  'AppleSignInWebView',
];
const ARTICLE_SCREENS = ['ArticleDetail', 'PhotoStoryV3', 'ChangeFontScale', 'VideoSetting'];
const ISSUE_SCREENS = ['IssueDetail', 'IssueMore', 'PhotoStoryV3', 'VideoSetting'];

interface ContentParams {
  articleId?: string;
  issueId?: number;
  commentInfo?: { article?: { articleId?: string; blockAd?: boolean | null } };
}

/**
 * Without an active route the name is empty and not in the list, so an ad is allowed.
 */
const isPageNeedSkipAOA = () => ROUTES_WITHOUT_AD.includes(getActiveRoute()?.name ?? '');

/** The content in front was open before already, and allows ads. */
function needShowWarmStartWithSameArticleIssuePage(state: RootState, memory: RouteMemory): boolean {
  const route = getActiveRoute();
  const name = route?.name ?? '';
  const now = (route?.params ?? {}) as ContentParams;
  const before = (memory.last?.params ?? {}) as ContentParams;
  const { articleId, issueId } = now;
  const article = now.commentInfo?.article;
  // Article '12' in front with '12' in the remembered params passes unless it blocks ads; '13'
  // there fails. The id must be defined, or two screens without one would count as the same
  // content.
  return (
    (ARTICLE_SCREENS.includes(name) &&
      articleId !== undefined &&
      articleId === before.articleId &&
      !getArticleBlockAdSelector(state)(articleId)) ||
    (ISSUE_SCREENS.includes(name) &&
      issueId !== undefined &&
      issueId === before.issueId &&
      !getIssueBlockAdSelector(state)(issueId)) ||
    (name === 'Comment' &&
      Boolean(article?.articleId) &&
      article?.articleId === before.commentInfo?.article?.articleId &&
      !article?.blockAd)
  );
}

/** Whether the screen in front goes with an ad. */
export const shouldHandleWarmStartAOA = (state: RootState, memory: RouteMemory): boolean =>
  !isPageNeedSkipAOA() || needShowWarmStartWithSameArticleIssuePage(state, memory);

/**
 * The initial 'unknown' counts as not away, so a first report of 'active' is no return.
 */
const isAway = (state: HostAppState) => state === 'inactive' || state === 'background';

/** By the clock: the host may tell of a return before the platform's app state changes, or after it. */
const isAOAExpired = (store: AppStore) =>
  (getSecondsInBackground(store) ?? 0) >= appOpenAdConfigSelector(store.getState()).expireTime;

/** Loads and shows the ad at a return to the app, as the host reports leaving and return. */
export function createWarmStartAds(
  store: AppStore,
  appOpenAd: RefObject<WarmStartAppOpenAdHandle | null>,
  memory: RouteMemory,
) {
  const { getState } = store;
  // Read once at creation: a config that changes later doesn't switch the mode.
  const loadsOnLeaving = appOpenAdConfigSelector(getState()).requestWarmStartAppOpenAdOnBackground;
  const mayShow = () => shouldHandleWarmStartAOA(getState(), memory);
  let previous: HostAppState = 'unknown';

  // Runs after the delay, so it judges the route that is in front by then. The deep link flag
  // holds for one return only and is cleared whether or not an ad was shown.
  const showWarmStartAOA = () => {
    if (!memory.isDeepLinkToShowArticleAOAPage && mayShow()) appOpenAd.current?.showAd();
    memory.isDeepLinkToShowArticleAOAPage = false;
  };

  return function onHostAppStateChange(next: HostAppState) {
    const isLeaving = !isAway(previous) && isAway(next);
    const isReturning = isAway(previous) && !isAway(next);
    // Reads as: on leaving in the one mode, or on a return that allows an ad in the other.
    if (loadsOnLeaving ? isLeaving : isReturning && mayShow()) appOpenAd.current?.requestAd();

    if (previous === 'background' && next === 'active') {
      // An ad requested on leaving may have passed its expiry time during a long absence, so
      // another is requested before the delay ends.
      if (loadsOnLeaving && isAOAExpired(store) && mayShow()) appOpenAd.current?.requestAd();
      setTimeout(showWarmStartAOA, SHOW_DELAY_MS);
    }
    previous = next;
  };
}
