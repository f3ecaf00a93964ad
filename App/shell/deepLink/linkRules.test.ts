/*
 * Pins down how links are read: tables of web links, app links and coupon paths run through the
 * parsers, followed by single checks of the host, scheme, parameter and token helpers. In the
 * tables a row pairs an input with the exact route name and params expected of it. No navigation
 * or store takes part.
 */
import { getSourceWithToken } from './getSourceWithToken';
import { parseUrl } from './parseUrl';
import { checkCouponDeeplinkRoute, parseUrlScheme } from './parseUrlScheme';
import { appendParams, handleExternalApp, isBranchUrl, isInDomainList, withCommonParams } from './webLink';

/**
 * A row without a name expects no route at all. A row with a name but without params expects a
 * route that carries no params object, which is not the same as an empty one.
 */
type Row = [link: string, name: string | undefined, params?: object];

const site = 'https://www.zelo.example';
/**
 * The page must open under the very address that came in, so this suits only links that decoding
 * leaves alone or must not touch.
 */
const webView = (url: string): Row => [url, 'WebView', { url }];

it.each<Row>([
  [site, 'Home'],
  [`${site}/zelotv/anything`, 'Video'],
  [`${site}/recommend`, 'Home', { targetMenuLink: 'app_suggest' }],
  [`${site}/module/hotnews`, 'Home', { targetMenuLink: 'app_popular' }],
  [`${site}/latest`, 'Home', { targetMenuLink: '0' }],
  [
    `${site}/search/%E6%B8%AF%E8%81%9E`,
    'UniversalSearch',
    { keywords: '港聞', targetLink: `${site}/search/港聞` },
  ],
  [`${site}/search/a?q=b`, 'UniversalSearch', { keywords: 'b', targetLink: `${site}/search/a?q=b` }],
  [`${site}/member/verification/abc.d`, 'NewMember', { token: 'abc.d' }],
  [`${site}/member/verification`, 'NewMember', {}],
  [`${site}/member/r/CODE`, 'Home', { referralCode: 'CODE' }],
  [`${site}/member/r`, 'Home', {}],
  [`${site}/member/bookmarks`, 'Bookmark'],
  [`${site}/member/123`, 'ArticleDetail', { articleId: '123' }],
  [`${site}/zone/17`, 'ChannelDetail', { listType: 'zone', zoneId: '17' }],
  [`${site}/zone/17/x`, 'Member', { targetMenuItem: 'recommend' }],
  [`${site}/channel/4`, 'ChannelDetail', { listType: 'category', categoryId: '4' }],
  [`${site}/tag/9`, 'ChannelDetail', { listType: 'tag', tagId: '9' }],
  [
    `${site}/issue/42?tabId=7#m=55`,
    'IssueDetail',
    { issueId: 42, needScrollToMenuId: '7', mediaId: '#m=55' },
  ],
  [`${site}/sns/issue/42`, 'IssueDetail', { issueId: 42 }],
  [`${site}/sns/a/123#m=5`, 'ArticleDetail', { articleId: '123', mediaId: '#m=5' }],
  [`${site}/news/123`, 'ArticleDetail', { articleId: '123' }],
  webView(`${site}/news/abc`),
  webView('https://shop.zelo.example/news/123'),
  ['https://member.zelo.example/earn-point', 'Member', { targetMenuItem: 'point' }],
  ['https://member.zelo.example/', 'Member'],
  ['https://member.zelo.example/other', undefined],
  // Encoded as a whole, or in a single value.
  [encodeURIComponent(`${site}/news/123#m=5`), 'ArticleDetail', { articleId: '123', mediaId: '#m=5' }],
  [
    `${site}/search?q=AT%26T%20100%25`,
    'UniversalSearch',
    { keywords: 'AT&T 100%', targetLink: `${site}/search?q=AT&T 100%` },
  ],
  [
    `${site}/page?next=https%3A%2F%2Fa.example%2F`,
    'WebView',
    { url: `${site}/page?next=https://a.example/` },
  ],
  [`${site}/news/123%23m%3D55`, 'ArticleDetail', { articleId: '123', mediaId: '#m=55' }],
  [`${site}/news/123%3Futm_source%3Dpush`, 'ArticleDetail', { articleId: '123' }],
  webView('https://evil.example%2F@zelo.example/news/123%23m'),
  // Links that only look like the site's own, and one that only looks foreign.
  ['https://notzelo.example/news/123', undefined],
  ['https://zelo.example@evil.example/news/123', undefined],
  ['https://evil.example\\@zelo.example/news/123', undefined],
  ['https://user@ZELO.example/news/123', 'ArticleDetail', { articleId: '123' }],
])('the web link %s leads to %s', (...[link, name, params]: Row) => {
  const route = parseUrl(link);
  expect(route?.name).toBe(name);
  // toEqual passes over keys whose value is undefined, so { referralCode: undefined } from
  // /member/r matches the {} of its row. It does tell {} from undefined.
  expect(route?.params).toEqual(params);
});

/**
 * The params shared by the coupon list rows; only the status differs between them.
 */
const couponList = (currentStatus: string) => ({
  fromDeepLink: true,
  couponPath: '/mycoupon',
  currentStatus,
});

it.each<Row>([
  ['tab?name=主頁', 'Home', { targetMenuLink: 'app_suggest' }],
  ['tab?name=影片', 'Video'],
  ['tab?name=會員專區&target_menu=賺分專區', 'Member', { targetMenuItem: 'point' }],
  ['tab?name=會員專區&target_menu=其他', 'Member'],
  ['tab?name=constructor', undefined],
  ['menu?name=港聞', 'Home', { targetMenuItem: '港聞' }],
  ['photostory?id=12#m=3', 'ArticleDetail', { articleId: '12', mediaId: '#m=3' }],
  ['issue?id=12', 'IssueDetail', { issueId: 12 }],
  ['issue?id=x', undefined],
  ['membership?action=verification&token=t', 'NewMember', { token: 't' }],
  ['membership?action=register&campaign=c&service=', 'Login', { campaign: 'c' }],
  ['membership', undefined],
  ['search?keyword=%E6%B8%AF', 'UniversalSearch', { keywords: '港' }],
  ['service?name=會員專區', 'Member'],
  ['service?name=天氣', 'Service', { targetServiceItem: '天氣' }],
  ['shortcut?action=edit', 'ShortCut', { editMode: true }],
  ['shortcut', 'ShortCut', { editMode: false }],
  ['setting', 'Settings'],
  ['setting/account/videoPlayerSetting', 'VideoSetting', { mode: 'page' }],
  ['setting/other', undefined],
  ['wallet/home', 'WalletV2', { fromDeepLink: true }],
  ['wallet', undefined],
  ['webview?url=https%3A%2F%2Fa.example%2F', 'WebView', { url: 'https://a.example/' }],
  ['feed?zoneId=1&channelId=2', 'ChannelDetail', { listType: 'zone', zoneId: '1' }],
  ['feed?channelId=2', 'ChannelDetail', { listType: 'category', categoryId: '2' }],
  ['feedback?service=Me', 'Feedback', { screen: 'FeedbackForm', params: { entrance: 'Me' } }],
  ['feedback', 'Feedback', { screen: 'FeedbackForm', params: { entrance: '' } }],
  ['action?action=settings_notification', '', { action: 'settings_notification' }],
  ['open', undefined],
  // Encoded twice.
  [`tab?name=${encodeURIComponent(encodeURIComponent('影片'))}`, 'Video'],
  [`menu?name=${encodeURIComponent(encodeURIComponent('港聞'))}`, 'Home', { targetMenuItem: '港聞' }],
  ['webview?url=https%253A%252F%252Fa.example%252F', 'WebView', { url: 'https://a.example/' }],
  ['search?keyword=100%25', 'UniversalSearch', { keywords: '100%' }],
])('the app link zelo://%s leads to %s', (...[link, name, params]: Row) => {
  const route = parseUrlScheme(`zelo://${link}`);
  expect(route?.name).toBe(name);
  expect(route?.params).toEqual(params);
});

// The same path /coupons/123 leads a logged-out reader to the redeemed list and a logged-in one to
// coupon 123. The paths ending in 12a and abc1 check that an id must be all digits and a hash all
// letters.
it.each([
  ['/home/coupons/used', false, couponList('USED')],
  ['/coupons/123', false, couponList('REDEEMED')],
  ['/coupons/123', true, { fromDeepLink: true, couponId: 123, couponPath: '/coupon' }],
  ['/coupons/12a', true, undefined],
  ['/skus/abcXYZ', true, { fromDeepLink: true, couponPath: '/sku', skuHash: 'abcXYZ' }],
  ['/skus/abc1', true, undefined],
])('the coupon path %s, logged in: %s', (path, isLoggedIn, params) => {
  expect(checkCouponDeeplinkRoute(path, { isLoggedIn })?.params).toEqual(params);
  // As a whole link the same path gives no route here, logged in or not, because applyCouponWeb is
  // not set.
  expect(parseUrlScheme(`zelo://coupon${path}`, { isLoggedIn })).toBeUndefined();
});

it('tells hosts and schemes apart', () => {
  expect(isInDomainList(['a.example'], 'https://b.a.example/')).toBe(true);
  // The name ba.example ends in the same letters as a.example but is no subdomain of it, so a
  // plain comparison of endings would not do.
  expect(isInDomainList(['a.example'], 'https://ba.example/')).toBe(false);
  expect(isInDomainList(['a.example'], 'not a link')).toBe(false);
  expect(isBranchUrl('https://go.zelo.example/x')).toBe(true);
  expect(handleExternalApp('whatsapp://send', ['mailto:', 'whatsapp://', 'tel:'])).toBe(true);
  // Refused although 'tel:' is listed, here beside an entry that is not a scheme. The next case
  // expects https to be refused even when listed.
  expect(handleExternalApp('tel:1', ['mailto:', 'no scheme', 'tel:'])).toBe(false);
  expect(handleExternalApp('https://a.example', ['https:'])).toBe(false);
});

it('adds parameters without losing those of the address', () => {
  // The existing y=2 becomes y=3 in place, x=1 stays, and the third argument takes the place of
  // the old fragment.
  expect(appendParams('https://a.example/?x=1&y=2#old', { y: 3 }, 'new')).toBe(
    'https://a.example/?x=1&y=3#new',
  );
  // The os of the address gives way to the app's value but keeps its position; the other common
  // parameters are added after x=1, and the fragment #m stays at the end.
  expect(withCommonParams('https://a.example/?os=ios&x=1#m')).toBe(
    'https://a.example/?os=android&x=1&appVersion=40203&platform=app#m',
  );
});

it("gives the member's token to the site's own pages only", () => {
  // Starts with a header of its own, so that the checks below can tell whether the headers were
  // replaced.
  const send = (uri: string) => getSourceWithToken({ uri, headers: { Old: '1' } }, 'X-UT', 'secret');
  expect(send('https://shop.zelo.example/')).toMatchObject({ headers: { 'X-UT': 'secret' } });
  // The first address merely begins with the site's name, and the second has the right host but
  // plain http.
  for (const elsewhere of ['https://zelo.example.evil.example/', 'http://www.zelo.example/']) {
    // The token replaces the headers object as a whole, so finding Old still there shows that no
    // token was added.
    expect(send(elsewhere)).toMatchObject({ headers: { Old: '1' } });
  }
});
