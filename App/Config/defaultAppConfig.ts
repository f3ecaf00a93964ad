/*
 * Defines the shape of the app's run-time configuration and the built-in values that apply until a
 * remote one is loaded. Small helpers put the addresses together from the build configuration, so
 * the same code serves several deployments. The default object is evaluated once, on import, so
 * the build configuration must be readable by then and later changes to it have no effect here.
 * Selectors also use this object as their fallback when a loaded configuration lacks a part.
 */
import type { ListTypeOption } from '../search/searchConstants';
import { type BuildConfigKey, getBuildConfig } from './buildConfig';

/**
 * The address and the switch are separate: an entry can carry a link and still be disabled, as
 * myPointBannerManual does by default.
 */
interface AppLink {
  link: string;
  isEnabled: boolean;
}

export type AppLinkName =
  'contactUs' | 'hotline' | 'privacy' | 'terms' | 'about' | 'career' | 'advertise' | 'faq';

/** A prompt to update the app: shown while `version` is above the running build number. */
export interface UpdatePrompt {
  /**
   * May arrive as a number or as a string, so it needs converting before it is compared with a
   * build number.
   */
  version?: number | string;
  message?: string;
  link?: string;
}

export interface AccountMergeText {
  checkbox: string;
  promptMerge: string;
  TNC: string;
  warning: string;
}

/**
 * With the defaults, the first prompt is due after 5 days; the waits after an answer are 30 days
 * for a dismissal, 90 for a dislike and 365 for a like.
 */
export interface PopUpReviewConfig {
  enable: boolean;
  /** Days, as the other durations. */
  firstShowDuration: number;
  afterDismissDuration: number;
  afterDislikeDuration: number;
  afterLikeDuration: number;
}

/**
 * Each place where a splash ad can appear has its own switch, and by default all of them are off.
 * The default spinner time of 2000 is two seconds.
 */
export interface SplashAdControl {
  enableAdInColdStart: boolean;
  enableLoadingSpinner: boolean;
  /** Milliseconds. */
  loadingSpinnerTime: number;
  enableAdInArticleIn: boolean;
  enableAdInArticleBack: boolean;
  enableAdInChannelDetail: boolean;
  enableAdInMainPage: boolean;
  enableAdInIssuePage: boolean;
}

/**
 * The two times have different units: the default expireTime of 14400 seconds is four hours, while
 * the default loadingTime of 2000 milliseconds is two seconds.
 */
export interface AppOpenAdControl {
  enableAdInArticle: boolean;
  enableShowContentAfterCloseAd: boolean;
  enableAdWhenWarmStart: boolean;
  /** Seconds. */
  expireTime: number;
  /** Milliseconds. */
  loadingTime: number;
  requestWarmStartAppOpenAdOnBackground: boolean;
  whitelistedDomain: string[];
}

export interface SearchTabConfig {
  tabId: string;
  /**
   * The label that the user reads; tabId is the one for code to refer to.
   */
  displayName: string;
  /**
   * Tabs may share an index and differ by their filters alone: the article and video tabs both use
   * 'prod-writing' and are told apart by is_video.
   */
  index: string;
  /** "{currentTs}" stands for the current Unix time. Without any, a tab finds all of its index. */
  filters?: string;
  hitsPerPage?: number;
  listType?: ListTypeOption;
}

export interface MeItemConfig {
  key: string;
  title: string;
  url: string;
}

/**
 * Lists of cookie domains and cookie keys. The application and the root part each have their own
 * pair, and both are empty by default.
 */
interface SsoCookieConfig {
  cookie: { domain: string[]; key: string[] };
}

type VideoAutoplayPolicy = 'preference' | 'enable' | 'wifi' | 'disable';

/**
 * The switches, limits, texts and links that tune the app at run time. A remote load replaces the whole
 * object: the optional fields may then be absent, so their readers bring a fallback of their own.
 */
export interface AppConfig {
  accessControl: { webviewEvents?: string; webviewEventsEnabled?: string[] };
  accountMerge?: { text?: AccountMergeText };
  advertisementText: string;
  /**
   * Partial, so a loaded configuration may bring just some of the links; appLinkSelector takes the
   * others from the defaults.
   */
  appLinks?: Partial<Record<AppLinkName, AppLink>>;
  asp?: { apiCalltimeCheck?: boolean };
  /**
   * Number of entries, 500 by default.
   */
  browsingHistoryLimit: number;
  articleAdInfiniteInterval: number;
  coupon?: { home?: { v2?: { enabled?: boolean; url?: string } } };
  domainInternalHandle: string[];
  domainExternalHandle: string[];
  domainDeeplinkWebview: string[];
  domainEscapeFromWebview: string[];
  domainOpenInAppBrowserFromWebview: string[];
  forceLogout?: boolean;
  forceRefreshTokenVersion?: number | null;
  /**
   * Null means that there is no such prompt; softUpdate follows the same rule.
   */
  forceUpdate: UpdatePrompt | null;
  hotSearchKeywordCount: number;
  isPointSystemEnable?: boolean;
  isPGCReactionEnable?: boolean;
  memberReferral: {
    isMemberReferralEnable: boolean;
    beingReferPointAmount: number;
    referUserPointAmount: number;
  };
  myPointInstructionManual: AppLink;
  myPointBannerManual: AppLink;
  popUpReview?: PopUpReviewConfig;
  promptMessage: { isEnabledSubscription: boolean; isInAppPromptEnabled: boolean };
  /** Seconds. */
  reloadAppTime?: number;
  /**
   * Milliseconds, unlike reloadAppTime above: the default of 86400000 is 24 hours.
   */
  serviceTokensValidForMs?: number;
  softUpdate: UpdatePrompt | null;
  splashAdControl: SplashAdControl;
  ticketing?: { myTicketsScreen?: { url?: string | null } };
  video: {
    maintenance: { isActive: boolean; displayMessage: string };
    autoplayConfig: { global: VideoAutoplayPolicy };
  };
  /**
   * Not optional, and googleSigninScopesSelector reads the scopes without a fallback, so a loaded
   * configuration must include them.
   */
  account: {
    googleSignin: { scopes: string[] };
    displayAccountDeletion?: boolean;
    accountDeletionUrl?: string;
  };
  article?: { hotlineEntrance?: { isEnabled?: boolean; bannerImageUrl?: string | null } };
  universalSearch: {
    tabConfigs: SearchTabConfig[];
    /** By the name of a search's settings. */
    searchConfigs?: Record<string, { tabOrder?: string[] } | undefined>;
    token?: string;
    appId?: string;
  };
  /**
   * The enable switch governs both lists: while it is off, the selectors report no channels and no
   * zones, whatever the lists hold.
   */
  webViewChannels: { enable: boolean; channelIds: string[]; zoneIds: string[] };
  me: { accountIdPlaceholder: string; operationItems: MeItemConfig[]; serviceItems: MeItemConfig[] };
  isCrashButtonVisible?: boolean;
  /**
   * Strings, like the default '1406', so a numeric id has to be converted before it is looked up.
   */
  excludedInvalidShortcutIds: string[];
  isEnableShortcutFirstEdit?: boolean;
  member?: { additionalProfile?: boolean };
  webViewBaseUrl: string;
  sso: { application: SsoCookieConfig; root: SsoCookieConfig };
  isTtsEnabled: boolean;
  appOpenAdControl: AppOpenAdControl;
  ttsWhitelist: string[];
  rFeedAnchorAdIndexThreshold: number;
  enableGriefMode: boolean;
  enableShowImageInsteadOfVideoInList: boolean;
  wallet?: { home?: { v2?: { url?: string } } };
  youtubeOrigin: string;
  /**
   * Read with a fallback although it is required here, because a loaded object may still lack it.
   */
  commonList: { drawDistance: number };
  weather: { enable: boolean; detailUrl: string | null };
}

/** Web pages of the service stand under one base address, so that each deployment brings its own. */
const site = (path: string, base: BuildConfigKey = 'WEBVIEW_BASE_URL') =>
  `${(getBuildConfig(base) ?? '').replace(/\/+$/, '')}/${path}`;

/** Its pages open in the app's own screens. */
const memberZone = (path: string) => `https://${getBuildConfig('MEMBER_ZONE_DOMAIN') ?? ''}/${path}`;

/** Tells the site that the reader comes from the Me tab. */
const fromMeTab = (url: string) => `${url}?itm_source=app_my&itm_medium=referral&itm_content=app_zelo`;

/**
 * Builds the link to the shop's order page by way of its sign-on transfer page, which receives the
 * client id, the page to go on to and the referring page as query parameters.
 */
const shopOrdersLink = () => {
  // Encoded because it becomes a query value; an '&' or '=' inside it would otherwise be read as
  // the start of another parameter.
  const clientId = encodeURIComponent(getBuildConfig('SHOP_OAUTH_CLIENT_ID') ?? '');
  // This whole address travels inside another one, so its colon and slashes have to be encoded as
  // well.
  const orders = encodeURIComponent(site('orders', 'SHOP_BASE_URL'));
  // fromMeTab opens the query with '?', so the parameters appended below start with '&', and the
  // path given to it must not have a query of its own.
  const transfer = fromMeTab(site('sso/transfer', 'SHOP_BASE_URL'));
  return `${transfer}&client_id=${clientId}&redirect_uri=${orders}&referer=${encodeURIComponent(memberZone(''))}`;
};

/**
 * Makes an enabled link below the web view base address. Slashes at the end of the base are
 * stripped first, so 'privacy' is joined to it with exactly one slash, whether or not the base
 * ends in one. The path itself must come without a leading slash.
 */
const appLink = (path: string): AppLink => ({ link: site(path), isEnabled: true });

/**
 * Finds what is published at the moment of the search. The braces have no dollar sign, so
 * '{currentTs}' survives as text even within the template strings below and is left to be filled
 * in later. An end of 0 means no end: at time 1000, an item with start 900 and end 0 matches, one
 * with end 950 does not, and neither does one starting at exactly 1000.
 */
const PUBLISHED_NOW =
  'publish_start_at_ts<{currentTs} AND (publish_end_at_ts=0 OR publish_end_at_ts>{currentTs})';

/**
 * The line breaks of this template string are part of the text, so indenting its lines would put
 * the spaces on the screen as well.
 */
const MERGE_TERMS = `合併帳戶條款及細則
1. 合併帳戶服務只適用於以不同登入方式持有多於一個帳戶之會員。
2. 會員須以手機號碼完成驗證，方可合併帳戶。
3. 合併後，會員將以已登記手機號碼之帳戶為主帳戶。
4. 兩個帳戶之登入方式會一併歸入主帳戶，其後可以任何一種方式登入。
5. 兩個帳戶之會員積分會合併計算，積分之到期日維持不變。
6. 未使用之電子票及優惠券會轉移至主帳戶，使用條款維持不變。
7. 電子錢包之設定以主帳戶為準，另一帳戶之設定將會取消。
8. 非以手機號碼登記之帳戶於合併後即告終止，其個人資料不能復原。
9. 合併帳戶一經確認，不能取消或更改。
10. 如發現任何不當使用，本公司有權拒絕或終止合併帳戶之申請。
11. 本公司保留隨時修訂本條款及細則之權利，如有任何爭議，本公司保留最終決定權。`;

/**
 * Sends the reader to the terms above for details, so the two texts need to be shown together and
 * kept in agreement.
 */
const MERGE_WARNING =
  '合併帳戶後，兩個帳戶之會員資料（包括登入方式、積分、電子票及錢包設定）將會合併，而非以手機號碼登記之帳戶資料將不能復原。詳情請參閱上述條款及細則。';

/**
 * Declared as AppConfig instead of keeping its narrower inferred type, so optional parts stay
 * optional to the compiler even though they are filled in here. That is why selectors use optional
 * chaining on the defaults too. A new required field needs a value here before the code compiles.
 */
export const defaultAppConfig: AppConfig = {
  accessControl: { webviewEventsEnabled: [] },
  accountMerge: {
    text: {
      checkbox: '本人已閱讀及同意以上有關「合併帳戶」之條款及細則',
      promptMerge: '您輸入之手機號碼已挷定在另一帳戶內，建議合併帳戶以享有更多優惠。',
      TNC: MERGE_TERMS,
      warning: MERGE_WARNING,
    },
  },
  advertisementText: '',
  appLinks: {
    contactUs: appLink('contact-us?app=1'),
    hotline: appLink('hotline?app=1'),
    privacy: appLink('privacy'),
    terms: appLink('terms'),
    about: appLink('about'),
    career: appLink('career'),
    advertise: appLink('advertise'),
    faq: appLink('faq'),
  },
  asp: { apiCalltimeCheck: false },
  browsingHistoryLimit: 500,
  articleAdInfiniteInterval: 4,
  coupon: { home: { v2: { enabled: false } } },
  domainInternalHandle: [],
  domainExternalHandle: [],
  domainDeeplinkWebview: [],
  domainEscapeFromWebview: [],
  domainOpenInAppBrowserFromWebview: [],
  forceLogout: false,
  forceRefreshTokenVersion: null,
  forceUpdate: null,
  hotSearchKeywordCount: 10,
  isPointSystemEnable: false,
  isPGCReactionEnable: false,
  memberReferral: { isMemberReferralEnable: false, beingReferPointAmount: 500, referUserPointAmount: 1000 },
  myPointInstructionManual: { link: '', isEnabled: false },
  myPointBannerManual: { link: memberZone('reward'), isEnabled: false },
  popUpReview: {
    enable: false,
    firstShowDuration: 5,
    afterDismissDuration: 30,
    afterDislikeDuration: 90,
    afterLikeDuration: 365,
  },
  promptMessage: { isEnabledSubscription: false, isInAppPromptEnabled: false },
  reloadAppTime: 3600,
  serviceTokensValidForMs: 86400000,
  softUpdate: null,
  splashAdControl: {
    enableAdInColdStart: false,
    enableLoadingSpinner: true,
    loadingSpinnerTime: 2000,
    enableAdInArticleIn: false,
    enableAdInArticleBack: false,
    enableAdInChannelDetail: false,
    enableAdInMainPage: false,
    enableAdInIssuePage: false,
  },
  ticketing: { myTicketsScreen: { url: null } },
  video: {
    maintenance: { isActive: false, displayMessage: '我們正準備帶給你更豐富的內容，\n請稍後再回來吧！' },
    autoplayConfig: { global: 'preference' },
  },
  account: {
    googleSignin: { scopes: ['email', 'profile'] },
    displayAccountDeletion: false,
    accountDeletionUrl: site('support/requests/new'),
  },
  article: { hotlineEntrance: { isEnabled: false, bannerImageUrl: null } },
  universalSearch: {
    tabConfigs: [
      {
        tabId: 'article',
        displayName: '文章',
        index: 'prod-writing',
        filters: `NOT is_video:true AND is_show:true AND (NOT type:pua_article) AND ${PUBLISHED_NOW}`,
        hitsPerPage: 4,
        listType: 'vertical',
      },
      {
        tabId: 'video',
        displayName: '影片',
        index: 'prod-writing',
        filters: `is_video:true AND is_show:true AND ${PUBLISHED_NOW}`,
        hitsPerPage: 10,
        listType: 'grid',
      },
      {
        tabId: 'issue',
        displayName: '專題',
        index: 'prod-issue',
        filters: 'is_show:true',
        hitsPerPage: 4,
        listType: 'vertical',
      },
    ],
    token: getBuildConfig('UNIVERSAL_SEARCH_API_KEY'),
    appId: getBuildConfig('UNIVERSAL_SEARCH_APP_ID'),
  },
  webViewChannels: { enable: false, channelIds: [], zoneIds: [] },
  me: {
    accountIdPlaceholder: '<account_id>',
    operationItems: [
      { key: 'frontEnd', title: '會員專區', url: fromMeTab(memberZone('recommend')) },
      {
        key: 'wallet',
        title: '錢包',
        url: `${getBuildConfig('URL_SCHEME_PROTOCOL_STARTS_WITH') ?? ''}://wallet/home`,
      },
      { key: 'coupon', title: '優惠券', url: fromMeTab(site('coupon/my')) },
      { key: 'bookMark', title: '收藏', url: '' },
      { key: 'shopping', title: '訂單', url: shopOrdersLink() },
      { key: 'event', title: '活動', url: fromMeTab(site('mine', 'EVENTS_BASE_URL')) },
      { key: 'donate', title: '捐款', url: fromMeTab(site('donations', 'CHARITY_BASE_URL')) },
    ],
    serviceItems: [],
  },
  isCrashButtonVisible: false,
  excludedInvalidShortcutIds: ['1406'],
  isEnableShortcutFirstEdit: false,
  member: { additionalProfile: false },
  webViewBaseUrl: '',
  sso: {
    application: { cookie: { domain: [], key: [] } },
    root: { cookie: { domain: [], key: [] } },
  },
  isTtsEnabled: false,
  appOpenAdControl: {
    enableAdInArticle: false,
    enableShowContentAfterCloseAd: false,
    enableAdWhenWarmStart: false,
    expireTime: 14400,
    loadingTime: 2000,
    requestWarmStartAppOpenAdOnBackground: false,
    whitelistedDomain: [],
  },
  ttsWhitelist: ['apple', 'samsung', 'xiaomi', 'huawei'],
  rFeedAnchorAdIndexThreshold: 32,
  enableGriefMode: false,
  enableShowImageInsteadOfVideoInList: false,
  wallet: { home: { v2: { url: site('wallet') } } },
  youtubeOrigin: 'https://www.youtube.com',
  commonList: { drawDistance: 358 },
  weather: { enable: false, detailUrl: null },
};
