/*
 * Holds the table from which AppNavigator builds the main stack, one row per screen. A row ties a
 * route name to a function that gives the component, to header and analytics options, and for some
 * routes to an id derived from the params. TabNavigator is imported directly since the stack
 * starts on it, while the other screens are required on demand. The options are imported eagerly,
 * and the titles written here are read from t once, as this module loads, so the translations must
 * be ready by then. The two small helpers keep the id functions from failing on missing params.
 */
import type { ComponentType } from 'react';
import { screenNames } from '../../analytics/screenNames';
import { getEmptyHeaderTitleContainerStyle } from '../../lists/channelHeader/headerContainerStyles';
import { t } from '../../localisation/i18n';
import { boundAccountsNavigationOptions } from '../../login/boundAccounts/boundAccountsNavigationOptions';
import {
  editProfileMenuRowScreenNavigationOptions,
  editProfileTextNavigationOptions,
} from '../../login/profileEditors/editProfileNavigationOptions';
import {
  myMembershipPointNavigationOptions,
  myTickerNavigationOptions,
  myTickerOrderNavigationOptions,
  transcationListNavigationOptions,
} from '../../member/memberRouteOptions';
import { bookmarkNavigationOptions } from '../../personal/bookmark/bookmarkNavigationOptions';
import {
  debugCookieNavigationOptions,
  debugModeSegmentNavigationOptions,
  debugModeWeChatNavigationOptions,
  setCommonInfoScreenNavigationOptions,
  webViewTestNavigationOptions,
} from '../../settings/debug/debugRouteOptions';
import { notificationSettingsNavigationOptions } from '../../settings/settingsRouteOptions';
import { issueMoreScreenNavigationOptions } from '../../stories/issue/issueMoreScreenNavigationOptions';
import type { RouteOptions, RouteOptionsCreator } from '../navigation/routeOptions';
import type { RouteName } from '../navigation/routeParams';
import { TabNavigator } from './TabNavigator';

/**
 * The values are unknown because any route's params may arrive here, so an id function has to pass
 * them through the helpers below. Readonly keeps it from changing them.
 */
type AnyParams = Readonly<Record<string, unknown>>;

/**
 * One screen of the main stack. AppNavigator uses the name as the React key as well, so no two
 * rows may share one. The name must also be a key of RouteParams, to which each subsystem adds its
 * own routes.
 */
interface MainRoute {
  name: RouteName;
  /** Loads the screen when it is first opened, so that a start evaluates only what it draws. */
  // biome-ignore lint/suspicious/noExplicitAny: each screen names the parameters it takes
  getComponent: () => ComponentType<any>;
  /**
   * A plain object where the options are fixed, a function where they depend on the route's
   * params, as for WebView. What is left out falls back to the defaults of AppNavigator.
   */
  options?: RouteOptions | RouteOptionsCreator;
  /** Routes with the same id are one screen: opening it again brings the open one forward. */
  getId?: (params: AnyParams) => string;
}

/**
 * Gives an empty string for null and undefined only, so 0 becomes '0' and false becomes 'false'.
 * Since numbers turn into strings, an id of 123 and one of '123' name the same screen.
 */
const text = (value: unknown) => (value === undefined || value === null ? '' : String(value));
/**
 * Lets a nested value be read even when it is missing: inside(undefined).mediaId is undefined,
 * where a direct read would throw. The cast checks nothing, so each value taken out is still
 * unknown.
 */
const inside = (value: unknown) => (value ?? {}) as AnyParams;

/** The main stack, the bottom tabs first. */
export const mainRoutes: MainRoute[] = [
  { name: 'MainTab', getComponent: () => TabNavigator, options: { headerShown: false } },
  {
    name: 'PhotoStoryDetail',
    // The require runs when the component is asked for, not when this table is built. The cast
    // with typeof import only supplies the type and loads nothing. Later calls get the same module
    // from the cache, so the component keeps its identity and React doesn't remount the screen.
    // The path has to be written out in full, because the bundler resolves it at build time; it
    // can't be put together from the row's name.
    getComponent: () =>
      (
        require('../../stories/photoStory/PhotoStoryDetail') as typeof import('../../stories/photoStory/PhotoStoryDetail')
      ).PhotoStoryDetail,
    // The id sits one level down, in imageItem: a mediaId of 55 gives 'PhotoStoryDetail_55'.
    // Without an imageItem the part after the underscore is empty.
    getId: ({ imageItem }) => `PhotoStoryDetail_${text(inside(imageItem).mediaId)}`,
  },
  {
    name: 'About',
    getComponent: () =>
      (require('../../settings/menu/AboutScreen') as typeof import('../../settings/menu/AboutScreen'))
        .AboutScreen,
    options: { screenName: screenNames.ABOUT, title: t('about') },
  },
  {
    name: 'ArticleDetail',
    getComponent: () =>
      (
        require('../../article/detailScreen/ArticleDetailScreen') as typeof import('../../article/detailScreen/ArticleDetailScreen')
      ).ArticleDetailScreen,
    // Two different articles lie on the stack as two screens, such as 'ArticleDetail_12' and
    // 'ArticleDetail_34'. Opening 12 again from there reuses the first instead of adding a third.
    getId: ({ articleId }) => `ArticleDetail_${text(articleId)}`,
  },
  {
    name: 'Bookmark',
    getComponent: () =>
      (
        require('../../personal/bookmark/BookmarkScreen') as typeof import('../../personal/bookmark/BookmarkScreen')
      ).BookmarkScreen,
    options: bookmarkNavigationOptions,
  },
  {
    name: 'BoundAccounts',
    getComponent: () =>
      (
        require('../../login/boundAccounts/BoundAccountsScreen') as typeof import('../../login/boundAccounts/BoundAccountsScreen')
      ).BoundAccountsScreen,
    options: boundAccountsNavigationOptions,
  },
  {
    name: 'ChannelDetail',
    getComponent: () =>
      (
        require('../../home/channelDetail/ChannelDetailScreen') as typeof import('../../home/channelDetail/ChannelDetailScreen')
      ).ChannelDetailScreen,
    options: { headerTitleContainerStyle: getEmptyHeaderTitleContainerStyle() },
    // A list is known by its id and type together, so the same listId under another listType opens
    // a screen of its own.
    getId: ({ listInfo }) => {
      const { listId, listType } = inside(listInfo);
      // The space keeps the two parts apart: 1 with 23 and 12 with 3 would otherwise both read
      // '123'.
      return `ChannelDetail_${text(listId)} ${text(listType)}`;
    },
  },
  {
    name: 'EditProfileText',
    getComponent: () =>
      (
        require('../../login/profileEditors/EditProfileTextScreen') as typeof import('../../login/profileEditors/EditProfileTextScreen')
      ).EditProfileTextScreen,
    options: editProfileTextNavigationOptions,
  },
  {
    name: 'EditProfileMenuRow',
    getComponent: () =>
      (
        require('../../login/profileEditors/EditProfileMenuRowScreen') as typeof import('../../login/profileEditors/EditProfileMenuRowScreen')
      ).EditProfileMenuRowScreen,
    options: editProfileMenuRowScreenNavigationOptions,
  },
  {
    name: 'IssueDetail',
    getComponent: () =>
      (
        require('../../stories/issue/IssueDetailScreen') as typeof import('../../stories/issue/IssueDetailScreen')
      ).IssueDetailScreen,
    options: { title: t('issues') },
    // Issues are told apart by issueId alone; other params may differ and still lead to the open
    // screen.
    getId: ({ issueId }) => `IssueDetail_${text(issueId)}`,
  },
  {
    name: 'IssueMore',
    getComponent: () =>
      (require('../../stories/issue/IssueMoreScreen') as typeof import('../../stories/issue/IssueMoreScreen'))
        .IssueMoreScreen,
    options: issueMoreScreenNavigationOptions,
  },
  {
    name: 'MemberReferral',
    getComponent: () =>
      (
        require('../../member/referral/MemberReferralScreen') as typeof import('../../member/referral/MemberReferralScreen')
      ).MemberReferralScreen,
    options: { screenName: screenNames.MEMBER_REFERRAL, title: t('memberReferralScreen') },
  },
  {
    name: 'MyMembershipPoint',
    getComponent: () =>
      (
        require('../../member/points/MyMembershipPointScreen') as typeof import('../../member/points/MyMembershipPointScreen')
      ).MyMembershipPointScreen,
    options: myMembershipPointNavigationOptions,
  },
  {
    name: 'MyTicketOrdersScreen',
    getComponent: () =>
      (
        require('../../member/tickets/MyTicketOrdersScreen') as typeof import('../../member/tickets/MyTicketOrdersScreen')
      ).MyTicketOrdersScreen,
    options: myTickerOrderNavigationOptions,
  },
  {
    name: 'MyTicketsScreen',
    getComponent: () =>
      (
        require('../../member/tickets/MyTicketsScreen') as typeof import('../../member/tickets/MyTicketsScreen')
      ).MyTicketsScreen,
    options: myTickerNavigationOptions,
  },
  {
    name: 'NotificationCenter',
    // Callers know the route name alone, so the component behind it can have another name or be
    // exchanged without touching them.
    getComponent: () =>
      (
        require('../../engagement/notificationCenter/NotificationCenterV2') as typeof import('../../engagement/notificationCenter/NotificationCenterV2')
      ).NotificationCenterV2,
    options: { screenName: screenNames.NOTIFICATION_CENTER, title: t('notificationCenterScreen') },
  },
  {
    name: 'NotificationSetting',
    getComponent: () =>
      (
        require('../../settings/notifications/NotificationSettingScreen') as typeof import('../../settings/notifications/NotificationSettingScreen')
      ).NotificationSettingScreen,
    options: notificationSettingsNavigationOptions,
  },
  {
    name: 'TTSSetting',
    getComponent: () =>
      (require('../../media/settings/TTSSetting') as typeof import('../../media/settings/TTSSetting'))
        .TTSSetting,
    options: { screenName: screenNames.TTS_SETTING, title: t('tts.settingTitle') },
  },
  {
    name: 'DarkModeSetting',
    getComponent: () =>
      (
        require('../../settings/appearance/DarkModeSetting') as typeof import('../../settings/appearance/DarkModeSetting')
      ).DarkModeSetting,
    options: { screenName: screenNames.DARK_MODE_SETTING, title: t('darkModeSetting.title') },
  },
  {
    name: 'PhotoStoryV3',
    getComponent: () =>
      (
        require('../../stories/photoStory/PhotoStoryScreen') as typeof import('../../stories/photoStory/PhotoStoryScreen')
      ).PhotoStoryScreen,
    // The article's id wins, and the issue's is used when the first is missing, empty or 0: an
    // articleId of '' with an issueId of 9 gives 'PhotoStory_9'. React Navigation compares ids
    // only among routes of the same name, so the prefix needn't match 'PhotoStoryV3'.
    getId: ({ articleId, issueId }) => `PhotoStory_${text(articleId || issueId)}`,
  },
  {
    name: 'Profile',
    getComponent: () =>
      (require('../../login/profile/ProfileScreen') as typeof import('../../login/profile/ProfileScreen'))
        .ProfileScreen,
    options: { headerBackTitle: '', screenName: screenNames.PROFILE, title: t('personalInfoEdit') },
  },
  {
    name: 'PromptMessageTest',
    getComponent: () =>
      (
        require('../../settings/debug/testScreens/PromptMessageTestScreen') as typeof import('../../settings/debug/testScreens/PromptMessageTestScreen')
      ).PromptMessageTestScreen,
    options: { screenName: screenNames.PROMPT_MESSAGE_TEST, title: 'Prompt Message Test' },
  },
  {
    name: 'AccountSettings',
    getComponent: () =>
      (
        require('../../settings/menu/AccountSettingsScreen') as typeof import('../../settings/menu/AccountSettingsScreen')
      ).AccountSettingsScreen,
    options: { screenName: screenNames.ACCOUNT_SETTINGS, title: t('accountSettingsScreen') },
  },
  {
    name: 'Settings',
    getComponent: () =>
      (require('../../settings/menu/SettingsScreen') as typeof import('../../settings/menu/SettingsScreen'))
        .SettingsScreen,
    options: { screenName: screenNames.SETTINGS, title: t('settingsScreen') },
  },
  {
    name: 'ShortCut',
    // The export is called ShortCut, without the ending that the module's name has.
    getComponent: () =>
      (
        require('../../personal/shortcut/ShortCutScreen') as typeof import('../../personal/shortcut/ShortCutScreen')
      ).ShortCut,
    options: { headerShadowVisible: false, screenName: screenNames.SHORTCUT, title: t('shortCut.title') },
    // The screen is told apart by the campaign values of the link that opened it. Opened without a
    // query, it has one common id, so such openings share a screen.
    getId: ({ deepLinkQuery }) => {
      const { itm_source, itm_campaign, itm_medium } = inside(deepLinkQuery);
      // A missing value leaves its place empty but keeps the underscore: source 'a' and medium 'b'
      // without a campaign give 'Shortcut_a__b'. The position thus still tells which value is
      // which.
      return `Shortcut_${text(itm_source)}_${text(itm_campaign)}_${text(itm_medium)}`;
    },
  },
  {
    name: 'TransactionListScreen',
    getComponent: () =>
      (
        require('../../member/points/TransactionListScreen') as typeof import('../../member/points/TransactionListScreen')
      ).TransactionListScreen,
    options: transcationListNavigationOptions,
  },
  {
    name: 'ToastrBarTest',
    // Without options the row takes the stack's defaults, so the header shows with an empty title.
    getComponent: () =>
      (
        require('../../settings/debug/testScreens/ToastrBarTest') as typeof import('../../settings/debug/testScreens/ToastrBarTest')
      ).ToastrBarTest,
  },
  {
    name: 'UniversalSearch',
    // With the header hidden there is no native back button, so the screen has to offer its own
    // way back besides the system's gesture or button.
    getComponent: () =>
      (
        require('../../search/screen/UniversalSearchScreen') as typeof import('../../search/screen/UniversalSearchScreen')
      ).UniversalSearchScreen,
    options: { headerShown: false, screenName: screenNames.SEARCH },
  },
  {
    name: 'CouponV2',
    // The native header is hidden here, while the WebView row below lets its params decide.
    getComponent: () =>
      (require('../../webview/coupon/CouponWebView') as typeof import('../../webview/coupon/CouponWebView'))
        .CouponWebView,
    options: { headerShown: false },
  },
  {
    name: 'WebView',
    getComponent: () =>
      (
        require('../../webview/webViewScreen/WebViewScreen') as typeof import('../../webview/webViewScreen/WebViewScreen')
      ).WebViewScreen,
    // A function, because header and title come with each opening. It gets the route, whose params
    // are undefined when none were passed, hence the helper.
    options: ({ route }) => {
      const { hideHeader, title } = inside(route.params);
      // Only a hideHeader of exactly true hides the header; the string 'true', as a link might
      // carry it, or a missing value leaves it shown. A missing title becomes an empty string
      // rather than the word 'undefined'.
      return { headerShown: hideHeader !== true, title: text(title) };
    },
    // Here key is a param given by the caller, not the route's own key. It goes before the
    // address: two openings with the key 'help' are one screen even if their addresses differ.
    // Without a key, the same address means the same screen, and the comparison is exact, so
    // another query string makes another screen.
    getId: ({ key, url }) => `WebView_${text(key || url)}`,
  },
  {
    name: 'DebugMode',
    getComponent: () =>
      (require('../../settings/debug/DebugScreen') as typeof import('../../settings/debug/DebugScreen'))
        .DebugScreen,
    options: { title: t('debug.debugMode') },
  },
  {
    name: 'DebugCookieScreen',
    getComponent: () =>
      (
        require('../../settings/debug/infoScreens/DebugCookieScreen') as typeof import('../../settings/debug/infoScreens/DebugCookieScreen')
      ).DebugCookieScreen,
    options: debugCookieNavigationOptions,
  },
  {
    name: 'CommonInfoScreen',
    getComponent: () =>
      (
        require('../../settings/debug/infoScreens/CommonInfoScreen') as typeof import('../../settings/debug/infoScreens/CommonInfoScreen')
      ).CommonInfoScreen,
    options: setCommonInfoScreenNavigationOptions,
  },
  {
    name: 'WebviewTestScreen',
    getComponent: () =>
      (
        require('../../settings/debug/testScreens/WebviewTestScreen') as typeof import('../../settings/debug/testScreens/WebviewTestScreen')
      ).WebviewTestScreen,
    options: webViewTestNavigationOptions,
  },
  {
    name: 'DebugModeSegment',
    getComponent: () =>
      (
        require('../../settings/debug/infoScreens/DebugModeSegment') as typeof import('../../settings/debug/infoScreens/DebugModeSegment')
      ).DebugModeSegment,
    options: debugModeSegmentNavigationOptions,
  },
  {
    name: 'MyContentSubscriptionManagement',
    getComponent: () =>
      (
        require('../../personal/followedChannels/SubscriptionManagementScreen') as typeof import('../../personal/followedChannels/SubscriptionManagementScreen')
      ).SubscriptionManagementScreen,
    options: {
      headerShadowVisible: false,
      screenName: screenNames.MY_CONTENT_MANAGEMENT,
      title: t('myContent.title'),
    },
  },
  {
    name: 'DebugCommentTokenScreen',
    // The empty title equals the default of AppNavigator; what this row adds is the name for
    // analytics.
    getComponent: () =>
      (
        require('../../settings/debug/infoScreens/DebugCommentTokenScreen') as typeof import('../../settings/debug/infoScreens/DebugCommentTokenScreen')
      ).DebugCommentTokenScreen,
    options: { screenName: screenNames.COMMENT_TOKEN_DEBUG, title: '' },
  },
  {
    name: 'DebugModeWeChat',
    getComponent: () =>
      (
        require('../../settings/debug/testScreens/DebugModeWeChat') as typeof import('../../settings/debug/testScreens/DebugModeWeChat')
      ).DebugModeWeChat,
    options: debugModeWeChatNavigationOptions,
  },
  {
    name: 'InputSplashAdTagTest',
    getComponent: () =>
      (
        require('../../settings/debug/testScreens/InputSplashAdTagTestScreen') as typeof import('../../settings/debug/testScreens/InputSplashAdTagTestScreen')
      ).InputSplashAdTagTestScreen,
    options: { title: t('debug.debugModeSplashAdTagInput') },
  },
  {
    name: 'BrowsingHistory',
    getComponent: () =>
      (
        require('../../personal/browsingHistory/BrowsingHistoryScreen') as typeof import('../../personal/browsingHistory/BrowsingHistoryScreen')
      ).BrowsingHistoryScreen,
    options: { screenName: screenNames.BROWSING_HISTORY, title: t('browsingHistory.title') },
  },
  {
    name: 'WalletV2',
    // Unlike the CouponV2 row, this one keeps the native header and sets its title here.
    getComponent: () =>
      (
        require('../../member/wallet/WalletHomeWebView') as typeof import('../../member/wallet/WalletHomeWebView')
      ).WalletHomeWebView,
    options: { title: t('myWallet') },
  },
  {
    name: 'ApiLogger',
    // No options, so the header has an empty title and the row gives analytics no screenName.
    getComponent: () =>
      (
        require('../../settings/debug/apiLogger/ApiLogger') as typeof import('../../settings/debug/apiLogger/ApiLogger')
      ).ApiLogger,
  },
];
