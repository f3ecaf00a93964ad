/** Relative to `MEMBERSHIP_API_BASE_URL`. */
export const memberApiPaths = {
  memberAvatar: 'member/avatar',
  memberBindLogin: '/member/bind',
  memberBookmark: 'member/bookmark',
  memberProfile: 'member/profile_extra',
  memberRemoveAllBookmarks: 'member/bookmark/removeAll',
  memberRemoveBookmark: 'member/bookmark/remove',
  memberUnbindLogin: '/member/unbind',
  referrals: 'member/referrals',
  requestBindOtp: 'member/requestOtp/bind',
  requestChangeOtp: 'member/requestOtp/change',
  requestMergeOtp: 'member/requestOtp/merge',
  siwaCallback: 'auth/apple/callback',
  siwaResult: 'auth/apple/result',
} as const;

/** Relative to `AUTH_API_BASE_URL`. */
export const authApiPaths = {
  authenticate: '/v2/authenticate',
  authorize: '/v2/authorize',
  captchaInfo: '/api/v3/captcha/info',
  commentAccessToken: '/v2/comment/accessToken',
  forceLogoutStatus: '/api/v3/session/status',
  forgetPassword: '/v2/forgetPassword',
  generateTokens: '/v2/auth/generateTokens',
  logout: '/api/v3/session',
  refreshToken: '/v2/refreshToken',
  requestOtp: '/v2/auth/requestOtp',
  requestOtpV3: '/api/v3/requestOtp',
  verifyOtp: '/v2/verifyOtp',
} as const;

/** The smaller services, each relative to the base URL of its service. */
export const apiPaths = {
  track: 'track',
  zendesk: 'requests.json',
  accountStatus: 'v2/member/status',
  serviceMenu: 'pages/label/serviceIcon',
  serviceEntry: 'pages/label/serviceEntry',
  splashScreen: 'pages/label/splashScreen',
  featureIntro: 'pages/label/intro',
  shortcutDefaultList: 'pages/label/shortcut',
  getSegments: 'api/v1/segment/bloomFilter',
  inAppPromptMessages: 'messages',
} as const;

/** Relative to `NEWSFEED_API_BASE_URL`; `recommendFeedV2` and `hotNewsList` to `ZELO_SITE_GATEWAY_API_BASE_URL`. */
export const newsfeedApiPaths = {
  recommendFeedV2: 'v2/rfeed',
  issueFeed: 'feed/issue',
  issueDetail: 'issues',
  hotArticleList: 'feed/hot',
  menuBar: 'menus',
  search: 'search',
  categoryArticleList: 'feed/category/',
  articles: 'articles/',
  hotTags: 'tags/hot/',
  hotNewsList: 'v2/search/prediction',
  relatedArticles: '/related',
  tagInfo: 'tags/',
  tagArticles: 'feed/tag/',
  zoneArticles: 'feed/zone/',
} as const;

/** Relative to `CURRENCY_API_BASE_URL`. */
export const currencyApiPaths = {
  balances: 'points/balances',
  transactions: 'points/transactions',
} as const;

/** Relative to `MEMBERZONE_API_BASE_URL`. */
export const memberZoneApiPaths = { recommend: 'recommend', point: 'obtain_points' } as const;
