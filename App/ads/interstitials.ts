/** The moments at which a full-screen ad may come up. */
export const InterstitialAdTypeOptions = {
  ArticleBack: 'articleBack',
  ArticleIn: 'articleIn',
  ColdStart: 'coldStart',
  IssuePage: 'issuePage',
  MainPage: 'mainPage',
  NavChannelDetail: 'navChannelDetail',
} as const;
export type InterstitialAdType = (typeof InterstitialAdTypeOptions)[keyof typeof InterstitialAdTypeOptions];

export const NavChannelSplashAdConfigOptions = {
  Dismiss: 'dismiss',
  First: 'first',
  Requested: 'requested',
} as const;

/** What an ad is chosen by. */
export interface InterstitialAdParams {
  articleId?: string;
  channelId?: string;
  channelName?: string;
  displayCategoryId?: number | string;
  issueId?: number | string;
  mainCategoryId?: number | string;
  tagId?: string;
  tagName?: string;
  tpChannel?: number | string;
  zoneId?: number | string;
}

/** Ends the waiting of a caller that goes away: its callback no longer runs. */
export type StopWaiting = () => void;
type SetDismissCallback = (callback: (() => void) | null) => StopWaiting;

/** The operations of the one interstitial manager. */
export interface InterstitialManager {
  /** Starts loading; false when that kind is switched off. */
  requestAdWithType(type: InterstitialAdType, params?: InterstitialAdParams, setParams?: boolean): boolean;
  /** Whether the ad is on screen now. */
  showAd(type: InterstitialAdType): boolean;
  setSplashAdCustomParam(type: InterstitialAdType, params?: InterstitialAdParams): void;
  cleanupAd(type: InterstitialAdType): void;
  /** Runs at the end of every ad of the main page and of a channel. */
  setAdDismissCallBack(callback: ((type: InterstitialAdType) => void) | null): StopWaiting;
  setOpeningAdDismissCallBack: SetDismissCallback;
  /**
   * These three belong to one screen and run once. Content that waits for an ad which was asked for is let
   * go by its end, by a failure, or after a time limit; then the ad no longer comes up.
   */
  setIssueDetailAdDismissCallBack: SetDismissCallback;
  setArticleBackAdDismissCallBack: SetDismissCallback;
  setArticleInAdDismissCallBack: SetDismissCallback;
}

let manager: InterstitialManager | null = null;

export const setSplashRef = (reference: InterstitialManager | null): void => {
  manager = reference;
};
export const getSplashRef = (): InterstitialManager | null => manager;

/** Hands a call on to the manager; without one it does nothing and gives nothing. */
const forward =
  <Name extends keyof InterstitialManager>(name: Name) =>
  (...args: Parameters<InterstitialManager[Name]>) =>
    (manager?.[name] as ((...args: unknown[]) => ReturnType<InterstitialManager[Name]>) | undefined)?.(
      ...args,
    );

export const requestAdWithType = forward('requestAdWithType');
export const showAd = forward('showAd');
export const setSplashAdCustomParam = forward('setSplashAdCustomParam');
export const cleanupAd = forward('cleanupAd');
export const setAdDismissCallBack = forward('setAdDismissCallBack');
export const setOpeningAdDismissCallBack = forward('setOpeningAdDismissCallBack');
export const setIssueDetailAdDismissCallBack = forward('setIssueDetailAdDismissCallBack');
export const setArticleBackAdDismissCallBack = forward('setArticleBackAdDismissCallBack');
export const setArticleInAdDismissCallBack = forward('setArticleInAdDismissCallBack');
