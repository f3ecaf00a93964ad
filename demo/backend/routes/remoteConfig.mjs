/*
 * Serves the app's remote configuration as one flat object of keys and text values, built anew for
 * each request from the request's origin. Links to this server therefore follow the address it was
 * reached by, while a few entries name fixed hosts. Structured settings, such as the search tabs
 * and the items of the member screen, are packed as JSON text inside their key. Some values have
 * to agree with other modules: the tabs name indexes that the search route knows, and the page key
 * is shared with the bridge page.
 */
import { route } from '../http.mjs';
import { PAGE_KEY } from './bridgePage.mjs';

/**
 * Ordinary quotes, not a template, so {currentTs} goes out as literal text for the reader of the
 * configuration to fill in. An end of 0 means no end: with the time at 200, start 100 and end 0
 * pass, while start 100 and end 150 do not.
 */
const PUBLISHED_NOW =
  'is_show:true AND publish_start_at_ts<{currentTs} AND (publish_end_at_ts=0 OR publish_end_at_ts>{currentTs})';

/**
 * Each index has to be a key of indexes in search.mjs, or that route answers 404. Articles and
 * videos share 'prod-writing' and are kept apart by is_video alone, so a record falls under one of
 * the two tabs at most. The empty filter of the coupon tab goes to parseFilter as it is.
 */
const SEARCH_TABS = [
  {
    tabId: 'article',
    displayName: '文章',
    index: 'prod-writing',
    filters: `NOT is_video:true AND (NOT type:pua_article) AND ${PUBLISHED_NOW}`,
    hitsPerPage: 4,
    listType: 'vertical',
  },
  {
    tabId: 'video',
    displayName: '影片',
    index: 'prod-writing',
    filters: `is_video:true AND ${PUBLISHED_NOW}`,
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
  {
    tabId: 'coupon',
    displayName: '優惠',
    index: 'prod-coupon',
    filters: '',
    hitsPerPage: 3,
    listType: 'vertical',
  },
];

/** Keys of the remote configuration, each with its text. @param {string} origin */
function remoteConfig(origin) {
  const web = `${origin}/web`;
  // One call makes a pair of keys: link('faq', 'faq') gives appConfig_appLinks_faq_link with the
  // address and appConfig_appLinks_faq_isEnabled with 'true'. The path may bring its own query, as
  // 'contact?app=1' does.
  const link = (/** @type {string} */ name, /** @type {string} */ path) => ({
    [`appConfig_appLinks_${name}_link`]: `${web}/${path}`,
    [`appConfig_appLinks_${name}_isEnabled`]: 'true',
  });
  // Has no leading ? or &, because the entries below join it in both ways: after ? when it is the
  // whole query, after & when an account comes first.
  const campaign = 'itm_source=app_my&itm_medium=referral&itm_content=app_zelo';
  // Flags and numbers are written as text too, 'true' and '3600', so a new key should follow suit.
  // Values that contain the origin are packed with JSON.stringify, while fixed lists are typed as
  // JSON by hand and need double quotes inside. The doubled backslash in the update messages sends
  // a backslash and an n, not a line break. <account_id> likewise goes out as written, and the two
  // advertisement slots differ by the number that ends their tag.
  return {
    bucketId: '00017',

    appConfig_softUpdate_version: '0',
    appConfig_softUpdate_message: '新版本已經推出，\\n立即更新以享用最新功能。',
    appConfig_softUpdate_link: `${web}/store`,
    appConfig_forceUpdate_version: '0',
    appConfig_forceUpdate_message: '此版本已停止支援，\\n請更新應用程式。',
    appConfig_forceUpdate_link: `${web}/store`,
    appConfig_account_googleSignin_scopes: '["email","profile"]',
    appConfig_account_displayAccountDeletion: 'true',
    appConfig_account_accountDeletionUrl: `${web}/account-deletion`,
    appConfig_sso_application_cookie_domain: JSON.stringify([origin]),
    appConfig_sso_application_cookie_key: '["zelo_app_session"]',
    appConfig_sso_root_cookie_domain: JSON.stringify([origin]),
    appConfig_sso_root_cookie_key: '["zelo_sso"]',
    appConfig_weather: JSON.stringify({ enable: true, detailUrl: `${web}/weather` }),

    V2_adConfig_ISSUE_DETAIL: JSON.stringify(
      [1, 2].map((number) => ({
        adTag: `_IssueCHLArticle_InListBox_${number}`,
        sizes: [
          [300, 250],
          [300, 300],
        ],
      })),
    ),

    ...link('contactUs', 'contact?app=1'),
    ...link('hotline', 'hotline?app=1'),
    ...link('privacy', 'privacy'),
    ...link('terms', 'terms'),
    ...link('about', 'about'),
    ...link('career', 'career'),
    ...link('advertise', 'advertise'),
    ...link('faq', 'faq'),

    appConfig_reloadAppTime: '3600',
    appConfig_serviceTokensValidForMs: '86400000',
    appConfig_asp_apiCalltimeCheck: 'true',
    appConfig_forceLogout: 'true',
    appConfig_browsingHistoryLimit: '500',
    appConfig_hotSearchKeywordCount: '10',
    appConfig_universalSearch_tabConfigs: JSON.stringify(SEARCH_TABS),
    appConfig_isPointSystemEnable: 'true',
    appConfig_isPGCReactionEnable: 'true',
    appConfig_isTtsEnabled: 'true',
    appConfig_ttsWhitelist: '["samsung","google"]',
    appConfig_member_additionalProfile: 'true',
    appConfig_memberReferral_isMemberReferralEnable: 'true',
    appConfig_myPointInstructionManual_link: `${web}/points/how-to-earn`,
    appConfig_myPointInstructionManual_isEnabled: 'true',
    appConfig_myPointBannerManual_link: 'https://member.zelo.example/reward',
    appConfig_myPointBannerManual_isEnabled: 'true',
    appConfig_promptMessage_isEnabledSubscription: 'true',
    appConfig_promptMessage_isInAppPromptEnabled: 'true',
    appConfig_popUpReview_enable: 'false',
    appConfig_popUpReview_firstShowDuration: '5',
    appConfig_popUpReview_afterDismissDuration: '30',
    appConfig_popUpReview_afterDislikeDuration: '90',
    appConfig_popUpReview_afterLikeDuration: '365',
    appConfig_article_hotlineEntrance_isEnabled: 'true',
    appConfig_article_hotlineEntrance_bannerImageUrl: `${origin}/images/photo/phone/7001-1200x240.svg`,
    appConfig_ticketing_myTicketsScreen_url: `${web}/tickets`,
    appConfig_wallet_home_v2_url: `${web}/wallet`,
    appConfig_coupon_home_v2_enabled: 'true',
    appConfig_coupon_home_v2_url: 'https://coupon.zelo.example',
    appConfig_webViewBaseUrl: web,
    appConfig_domainInternalHandle: '["zelo.example","127.0.0.1"]',
    appConfig_domainDeeplinkWebview: '["zelo.example","127.0.0.1","localhost"]',
    appConfig_accessControl_webviewEvents: PAGE_KEY,
    appConfig_accessControl_webviewEventsEnabled: '["GTM_EVENT"]',
    appConfig_domainExternalHandle: '["store.example"]',
    appConfig_me_operationItems: JSON.stringify([
      { key: 'frontEnd', title: '會員專區', url: 'https://member.zelo.example/recommend' },
      { key: 'wallet', title: '錢包', url: 'zelo://wallet/home' },
      { key: 'coupon', title: '優惠券', url: `${web}/coupon/mycoupon?${campaign}` },
      { key: 'bookMark', title: '收藏', url: '' },
      { key: 'shopping', title: '訂單', url: `${web}/shop/orders?${campaign}` },
      { key: 'event', title: '活動', url: `${web}/events/mine?${campaign}` },
      { key: 'donate', title: '捐款', url: `${web}/charity/donations?account=<account_id>&${campaign}` },
    ]),
    appConfig_me_serviceItems: JSON.stringify([
      { key: 'hotline', title: '報料熱線', url: `${web}/hotline` },
      { key: 'radio', title: '網上電台', url: `${web}/radio` },
      { key: 'tour', title: '同遊香港', url: `${web}/tour` },
    ]),
  };
}

/**
 * The origin has to come from the request, since the configuration carries full addresses and not
 * relative paths.
 */
export const remoteConfigRoutes = [route('GET', '/__remote-config', ({ origin }) => remoteConfig(origin))];
