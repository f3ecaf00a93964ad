import type { ComponentType } from 'react';
import { screenNames } from '../../analytics/screenNames';
import { getEmptyHeaderTitleContainerStyle } from '../../lists/channelHeader/headerContainerStyles';
import { t } from '../../localisation/i18n';
import type { RouteOptions, RouteOptionsCreator } from '../navigation/routeOptions';
import { TabNavigator } from './TabNavigator';
import * as unbuilt from './unbuiltScreens';

type AnyParams = Readonly<Record<string, unknown>>;

export interface MainRoute {
  name: string;
  // biome-ignore lint/suspicious/noExplicitAny: each screen names the parameters it takes
  component: ComponentType<any>;
  options?: RouteOptions | RouteOptionsCreator;
  /** Routes with the same id are one screen: opening it again brings the open one forward. */
  getId?: (params: AnyParams) => string;
}

const text = (value: unknown) => (value === undefined || value === null ? '' : String(value));
const inside = (value: unknown) => (value ?? {}) as AnyParams;

/** The main stack, the bottom tabs first. */
export const mainRoutes: MainRoute[] = [
  { name: 'MainTab', component: TabNavigator, options: { headerShown: false } },
  {
    name: 'PhotoStoryDetail',
    component: unbuilt.PhotoStoryDetail,
    getId: ({ imageItem }) => `PhotoStoryDetail_${text(inside(imageItem).mediaId)}`,
  },
  {
    name: 'About',
    component: unbuilt.AboutScreen,
    options: { screenName: screenNames.ABOUT, title: t('about') },
  },
  {
    name: 'ArticleDetail',
    component: unbuilt.ArticleDetailScreen,
    getId: ({ articleId }) => `ArticleDetail_${text(articleId)}`,
  },
  { name: 'Bookmark', component: unbuilt.BookmarkScreen, options: unbuilt.bookmarkNavigationOptions },
  {
    name: 'BoundAccounts',
    component: unbuilt.BoundAccountsScreen,
    options: { screenName: screenNames.BIND_ACCOUNTS, title: t('boundAccounts') },
  },
  {
    name: 'ChannelDetail',
    component: unbuilt.ChannelDetailScreen,
    options: { headerTitleContainerStyle: getEmptyHeaderTitleContainerStyle() },
    getId: ({ listInfo }) => {
      const { listId, listType } = inside(listInfo);
      return `ChannelDetail_${text(listId)} ${text(listType)}`;
    },
  },
  {
    name: 'EditProfileText',
    component: unbuilt.EditProfileTextScreen,
    options: unbuilt.editProfileTextNavigationOptions,
  },
  {
    name: 'EditProfileMenuRow',
    component: unbuilt.EditProfileMenuRowScreen,
    options: unbuilt.editProfileMenuRowScreenNavigationOptions,
  },
  {
    name: 'IssueDetail',
    component: unbuilt.IssueDetailScreen,
    options: { title: t('issues') },
    getId: ({ issueId }) => `IssueDetail_${text(issueId)}`,
  },
  {
    name: 'IssueMore',
    component: unbuilt.IssueMoreScreen,
    options: unbuilt.issueMoreScreenNavigationOptions,
  },
  {
    name: 'MemberReferral',
    component: unbuilt.MemberReferralScreen,
    options: { screenName: screenNames.MEMBER_REFERRAL, title: t('memberReferralScreen') },
  },
  {
    name: 'MyMembershipPoint',
    component: unbuilt.MyMembershipPointScreen,
    options: unbuilt.myMembershipPointNavigationOptions,
  },
  {
    name: 'MyTicketOrdersScreen',
    component: unbuilt.MyTicketOrdersScreen,
    options: unbuilt.myTickerOrderNavigationOptions,
  },
  {
    name: 'MyTicketsScreen',
    component: unbuilt.MyTicketsScreen,
    options: unbuilt.myTickerNavigationOptions,
  },
  {
    name: 'NotificationCenter',
    component: unbuilt.NotificationCenterV2,
    options: { screenName: screenNames.NOTIFICATION_CENTER, title: t('notificationCenterScreen') },
  },
  {
    name: 'NotificationSetting',
    component: unbuilt.NotificationSettingScreen,
    options: unbuilt.notificationSettingsNavigationOptions,
  },
  {
    name: 'TTSSetting',
    component: unbuilt.TTSSetting,
    options: { screenName: screenNames.TTS_SETTING, title: t('tts.settingTitle') },
  },
  {
    name: 'DarkModeSetting',
    component: unbuilt.DarkModeSetting,
    options: { screenName: screenNames.DARK_MODE_SETTING, title: t('darkModeSetting.title') },
  },
  {
    name: 'PhotoStoryV3',
    component: unbuilt.PhotoStoryScreen,
    getId: ({ articleId, issueId }) => `PhotoStory_${text(articleId || issueId)}`,
  },
  {
    name: 'Profile',
    component: unbuilt.ProfileScreen,
    options: { headerBackTitle: '', screenName: screenNames.PROFILE, title: t('personalInfoEdit') },
  },
  {
    name: 'PromptMessageTest',
    component: unbuilt.PromptMessageTestScreen,
    options: { screenName: screenNames.PROMPT_MESSAGE_TEST, title: 'Prompt Message Test' },
  },
  {
    name: 'AccountSettings',
    component: unbuilt.AccountSettingsScreen,
    options: { screenName: screenNames.ACCOUNT_SETTINGS, title: t('accountSettingsScreen') },
  },
  {
    name: 'Settings',
    component: unbuilt.SettingsScreen,
    options: { screenName: screenNames.SETTINGS, title: t('settingsScreen') },
  },
  {
    name: 'ShortCut',
    component: unbuilt.ShortCut,
    options: { headerShadowVisible: false, screenName: screenNames.SHORTCUT, title: t('shortCut.title') },
    getId: ({ deepLinkQuery }) => {
      const { itm_source, itm_campaign, itm_medium } = inside(deepLinkQuery);
      return `Shortcut_${text(itm_source)}_${text(itm_campaign)}_${text(itm_medium)}`;
    },
  },
  {
    name: 'TransactionListScreen',
    component: unbuilt.TransactionListScreen,
    options: unbuilt.transcationListNavigationOptions,
  },
  { name: 'ToastrBarTest', component: unbuilt.ToastrBarTest },
  {
    name: 'UniversalSearch',
    component: unbuilt.UniversalSearchScreen,
    options: { headerShown: false, screenName: screenNames.SEARCH },
  },
  { name: 'CouponV2', component: unbuilt.CouponWebView, options: { headerShown: false } },
  {
    name: 'WebView',
    component: unbuilt.WebViewFromNavigation,
    options: ({ route }) => {
      const { hideHeader, title } = inside(route.params);
      return { headerShown: hideHeader !== true, title: text(title) };
    },
    getId: ({ key, url }) => `WebView_${text(key || url)}`,
  },
  { name: 'DebugMode', component: unbuilt.DebugScreen, options: { title: t('debug.debugMode') } },
  {
    name: 'DebugCookieScreen',
    component: unbuilt.DebugCookieScreen,
    options: unbuilt.debugCookieNavigationOptions,
  },
  {
    name: 'CommonInfoScreen',
    component: unbuilt.CommonInfoScreen,
    options: unbuilt.setCommonInfoScreenNavigationOptions,
  },
  {
    name: 'WebviewTestScreen',
    component: unbuilt.WebviewTestScreen,
    options: unbuilt.webViewTestNavigationOptions,
  },
  {
    name: 'DebugModeSegment',
    component: unbuilt.DebugModeSegment,
    options: unbuilt.debugModeSegmentNavigationOptions,
  },
  {
    name: 'MyContentSubscriptionManagement',
    component: unbuilt.SubscriptionManagementScreen,
    options: {
      headerShadowVisible: false,
      screenName: screenNames.MY_CONTENT_MANAGEMENT,
      title: t('myContent.title'),
    },
  },
  {
    name: 'DebugCommentTokenScreen',
    component: unbuilt.DebugCommentTokenScreen,
    options: { screenName: screenNames.COMMENT_TOKEN_DEBUG, title: '' },
  },
  {
    name: 'DebugModeWeChat',
    component: unbuilt.DebugModeWeChat,
    options: unbuilt.debugModeWeChatNavigationOptions,
  },
  {
    name: 'InputSplashAdTagTest',
    component: unbuilt.InputSplashAdTagTestScreen,
    options: { title: t('debug.debugModeSplashAdTagInput') },
  },
  {
    name: 'BrowsingHistory',
    component: unbuilt.BrowsingHistoryScreen,
    options: { screenName: screenNames.BROWSING_HISTORY, title: t('browsingHistory.title') },
  },
  { name: 'WalletV2', component: unbuilt.WalletHomeWebView, options: { title: t('myWallet') } },
  { name: 'ApiLogger', component: unbuilt.ApiLogger },
];
