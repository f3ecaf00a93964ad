import { ChannelListType } from '../../article/renderObjects/articleRenderObject';
import { bottomTabRoutes } from '../navigation/tabRoutes';
import { DeepLinkActionType } from './deepLinkState';
import { filled, type LinkRoute, type LinkRouteName } from './linkRoute';
import { isLeftEncoded, type ReadLink, readLink } from './readLink';
import { isHttpProtocol, type ParsedLink, parseLink } from './webLink';

/**
 * An option left out counts as off: coupon links then give no route, and the reader is treated as
 * logged out.
 */
export interface LinkOptions {
  /** The coupon web pages are enabled. */
  applyCouponWeb?: boolean;
  isLoggedIn?: boolean;
}

const { home, me, member, services, video } = bottomTabRoutes;

/**
 * Lookups return these very objects, not copies, so whoever receives a route must not change it.
 * The keys are the decoded names as they appear in links.
 */
const TABS: Partial<Record<string, LinkRoute>> = {
  主頁: { name: home, params: { targetMenuLink: 'app_suggest' } },
  影片: { name: video },
  ZeloTV: { name: video },
  服務: { name: services },
  我的: { name: me },
  通知中心: { name: 'NotificationCenter' },
};

const MEMBER_TABS: Partial<Record<string, string>> = {
  推薦: 'recommend',
  獎賞專區: 'reward',
  賺分專區: 'point',
  活動: 'event',
};

/**
 * Kept out of TABS because this tab can take a target_menu as well; service links use the name
 * too.
 */
const MEMBER_TAB_NAME = '會員專區';

const SETTINGS: Partial<Record<string, LinkRoute>> = {
  '/account/manageAccount': { name: 'BoundAccounts' },
  '/account/notification': { name: 'NotificationSetting' },
  '/account/osSetting': { name: 'AccountSettings', params: { action: 'osSetting' } },
  '/account/videoPlayerSetting': { name: 'VideoSetting', params: { mode: 'page' } },
  '/inviteMember': { name: 'MemberReferral' },
  '/adEnquiry': { name: 'Settings', params: { action: 'adEnquiry' } },
  '/newsHotline': { name: 'Settings', params: { action: 'newsHotline' } },
  '': { name: 'Settings' },
};

/**
 * The keys are full paths after the coupon host, and the values become route params as they stand.
 * A list without currentStatus sets no status.
 */
const COUPON_LISTS: Partial<Record<string, Record<string, string>>> = {
  '/home/skus': { couponPath: '/skus' },
  '/home/coupons': { couponPath: '/mycoupon' },
  '/home/coupons/redeemed': { couponPath: '/mycoupon', currentStatus: 'REDEEMED' },
  '/home/coupons/used': { couponPath: '/mycoupon', currentStatus: 'USED' },
  '/home/coupons/expired': {
    couponPath: '/mycoupon',
    currentStatus: 'WAIVED,WAIVED_FOR_REFUND,EXPIRED',
  },
};

/** Names come from outside: only the table's own entries count. */
const lookUp = <Value>(table: Partial<Record<string, Value>>, name = ''): Value | undefined =>
  Object.hasOwn(table, name) ? table[name] : undefined;

/**
 * An unknown target_menu still opens the member tab, just without a section, whereas an unknown
 * tab name gives no route.
 */
function parseTab({ query }: ParsedLink): LinkRoute | undefined {
  if (query.name !== MEMBER_TAB_NAME) return lookUp(TABS, query.name);
  const targetMenuItem = lookUp(MEMBER_TABS, query.target_menu);
  return targetMenuItem ? { name: member, params: { targetMenuItem } } : { name: member };
}

function parseMembership({ query }: ParsedLink): LinkRoute | undefined {
  const { campaign, service, token } = query;
  switch (query.action) {
    case 'verification':
      return { name: 'NewMember', params: { token } };
    case 'ticket':
      return { name: 'MyTicketOrdersScreen' };
    case 'login':
    case 'register':
      // Empty values are dropped: action=register&campaign=c&service= gives { campaign: 'c' }.
      return { name: 'Login', params: filled({ campaign, service }) };
    case 'profile':
      return { name: 'Profile', params: filled({ campaign, service }) };
    case 'referfriends':
      return { name: 'MemberReferral' };
    default:
      return undefined;
  }
}

/**
 * The member zone has a tab of its own; another name is passed on unchecked as targetServiceItem,
 * for the link handler to resolve.
 */
function parseService({ query }: ParsedLink): LinkRoute | undefined {
  if (query.name === MEMBER_TAB_NAME) return { name: member };
  return query.name ? { name: 'Service', params: { targetServiceItem: query.name } } : undefined;
}

/**
 * The order matters when several ids are present: zone, then channel, then tag. So
 * zoneId=1&channelId=2 opens zone 1. A channelId travels on as categoryId.
 */
function parseFeed({ query: { channelId, tagId, zoneId } }: ParsedLink): LinkRoute | undefined {
  const name = 'ChannelDetail';
  if (zoneId) return { name, params: { listType: ChannelListType.ZONE, zoneId } };
  if (channelId) return { name, params: { listType: ChannelListType.CATEGORY, categoryId: channelId } };
  return tagId ? { name, params: { listType: ChannelListType.TAG, tagId } } : undefined;
}

/**
 * The path must equal a table key: '/account/videoPlayerSetting' opens VideoSetting, '/other'
 * gives undefined.
 */
export const parseSettingURL = (path: string): LinkRoute | undefined => lookUp(SETTINGS, path);

/**
 * Fixed lists are tried first, then single coupons, then SKU pages. The order between the steps
 * matters because the login check must come before the coupon id is read.
 */
function getCouponParams(path: string, isLoggedIn = false): Record<string, unknown> | undefined {
  const list = lookUp(COUPON_LISTS, path);
  if (list) return list;
  // A logged-out reader gets the redeemed list for any path below /coupons/, whatever follows it.
  // Without this line /coupons/123 would give couponId 123 regardless of login.
  if (path.startsWith('/coupons/') && !isLoggedIn) return COUPON_LISTS['/home/coupons/redeemed'];
  const couponId = path.match(/^\/coupons\/(\d+)$/)?.[1];
  if (couponId) return { couponId: Number.parseInt(couponId, 10), couponPath: '/coupon' };
  // Letters only, in either case, up to the end of the path: 'abcXYZ' matches, 'abc1' does not.
  const skuHash = path.match(/^\/skus\/([a-z]+)$/i)?.[1];
  return skuHash ? { couponPath: '/sku', skuHash } : undefined;
}

export function checkCouponDeeplinkRoute(path: string, options?: LinkOptions): LinkRoute | undefined {
  const params = getCouponParams(path, options?.isLoggedIn);
  // Spreading into a new object leaves the entries of COUPON_LISTS unchanged.
  return params && { name: 'CouponV2', params: { fromDeepLink: true, ...params } };
}

function getRoute(link: string, options?: LinkOptions): LinkRoute | undefined {
  const parsed = parseLink(link);
  if (!parsed) return undefined;
  const { fragment, host, path, query } = parsed;
  // Empty when the link has no fragment, so article and issue routes carry mediaId only when there
  // is one.
  const media = filled({ mediaId: fragment });

  switch (host) {
    case 'tab':
      return parseTab(parsed);
    case 'menu':
      return query.name ? { name: home, params: { targetMenuItem: query.name } } : undefined;
    case 'article':
    case 'photostory':
      return query.id ? { name: 'ArticleDetail', params: { articleId: query.id, ...media } } : undefined;
    case 'issue': {
      // A missing or non-numeric id parses to NaN and gives no route: 'x' is dropped, '12' becomes
      // 12.
      const issueId = Number.parseInt(query.id ?? '', 10);
      return Number.isNaN(issueId) ? undefined : { name: 'IssueDetail', params: { issueId, ...media } };
    }
    case 'membership':
      return parseMembership(parsed);
    case 'search':
      return query.keyword ? { name: 'UniversalSearch', params: { keywords: query.keyword } } : undefined;
    case 'point':
      return { name: 'MyMembershipPoint' };
    case 'service':
      return parseService(parsed);
    case 'shortcut':
      // The flag is set in both cases: a plain shortcut link gives editMode false, not a missing
      // value.
      return { name: 'ShortCut', params: { editMode: query.action === 'edit' } };
    case 'debugmode':
      return { name: 'DebugMode' };
    case 'setting':
      return parseSettingURL(path);
    case 'wallet':
      return path === '/home' ? { name: 'WalletV2', params: { fromDeepLink: true } } : undefined;
    case 'coupon':
      // The setting is checked before the path, so with the coupon pages off even a valid path
      // such as /coupons/123 gives no route.
      return options?.applyCouponWeb ? checkCouponDeeplinkRoute(path, options) : undefined;
    case 'webview':
      return query.url ? { name: 'WebView', params: { url: query.url } } : undefined;
    case 'feed':
      return parseFeed(parsed);
    case 'feedback': {
      // Without any entrance, the form would take that of its usual place.
      const entrance = query.service ?? '';
      return { name: 'Feedback', params: { screen: 'FeedbackForm', params: { entrance } } };
    }
    case 'bookmarks':
      return { name: 'Bookmark' };
    case 'action':
      return query.action === DeepLinkActionType.Setting
        ? { name: (query.route ?? '') as LinkRouteName, params: { action: DeepLinkActionType.Setting } }
        : undefined;
    default:
      return undefined;
  }
}

/**
 * A web address may rightly contain escapes, so for the web view only its protocol is checked. An
 * address encoded twice still begins 'https%3A' after one decoding and fails the test. Other
 * routes fail if one of their param values is left encoded.
 */
const isUnderstood = (route: LinkRoute) =>
  route.name === 'WebView'
    ? isHttpProtocol(String(route.params?.url))
    : !Object.values(route.params ?? {}).some(isLeftEncoded);

/**
 * The arrow function carries the options along, since readLink's callback receives only the form
 * of the link to be read.
 */
export const readUrlScheme = (link: string, options?: LinkOptions): ReadLink | undefined =>
  readLink(link, (form) => getRoute(form, options), isUnderstood);

/** The route for a link of the app's own scheme. */
export const parseUrlScheme = (link: string, options?: LinkOptions): LinkRoute | undefined =>
  readUrlScheme(link, options)?.route;
