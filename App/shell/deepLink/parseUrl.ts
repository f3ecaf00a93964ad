/*
 * Maps addresses of the service's web sites to app routes. The host decides first: the main site
 * has rules by path segment, the member zone a small table of paths, and other internal hosts go
 * to the web view. readLink runs getRoute and uses isUnderstood to judge the result.
 */
import { ChannelListType } from '../../article/renderObjects/articleRenderObject';
import { getBuildConfig } from '../../Config/buildConfig';
import { bottomTabRoutes } from '../navigation/tabRoutes';
import { filled, type LinkRoute } from './linkRoute';
import { isLeftEncoded, type ReadLink, readLink } from './readLink';
import { decodeURIComponentSafely, isInternalLink, type ParsedLink, parseLink, unwrapLink } from './webLink';

const { home, member, video } = bottomTabRoutes;

/**
 * The whole segment must be digits: '123' passes, while 'abc', '' and undefined do not.
 */
const isNumber = (segment: string | undefined): segment is string => /^\d+$/.test(segment ?? '');

/**
 * The id becomes a number here, while article ids stay strings. /issue/42?tabId=7#m=55 gives
 * issueId 42, needScrollToMenuId '7' and mediaId '#m=55'.
 */
const issueRoute = (id: string, { query, fragment }: ParsedLink): LinkRoute => ({
  name: 'IssueDetail',
  params: {
    issueId: Number.parseInt(id, 10),
    ...filled({ needScrollToMenuId: query.tabId, mediaId: fragment }),
  },
});

const articleRoute = (id: string, { fragment }: ParsedLink): LinkRoute => ({
  name: 'ArticleDetail',
  params: { articleId: id, ...filled({ mediaId: fragment }) },
});

const homeTab = (targetMenuLink: string): LinkRoute => ({ name: home, params: { targetMenuLink } });

/**
 * An unknown page gives undefined rather than a default, so that /member/123 can still be read as
 * an article by the caller.
 */
function memberRoute(page: string | undefined, code: string | undefined): LinkRoute | undefined {
  switch (page) {
    case 'verification':
      return { name: 'NewMember', params: filled({ token: code }) };
    case 'profile':
      return { name: 'Profile' };
    case 'referfriends':
      return { name: 'MemberReferral' };
    case 'r':
      return { name: home, params: { referralCode: code || undefined } };
    case 'bookmarks':
      return { name: 'Bookmark' };
    default:
      return undefined;
  }
}

/** A page of the service's web site. */
function webHostRoute(link: string, parsed: ParsedLink): LinkRoute | undefined {
  const [first = '', second = '', third = ''] = parsed.segments;
  switch (first) {
    case '':
      // Only the bare site is the home page; a longer path with an empty first segment gets no
      // route here.
      return parsed.path.length <= 1 ? { name: home } : undefined;
    case 'ZeloTV':
    case 'zelotv':
      return { name: video };
    case 'recommend':
      return homeTab('app_suggest');
    case 'hot':
      return homeTab('app_popular');
    case 'latest':
      return homeTab('0');
    case 'search':
      // The q parameter goes before the path: /search/a?q=b searches for 'b', /search/a for 'a'.
      return {
        name: 'UniversalSearch',
        params: { keywords: parsed.query.q || second, targetLink: decodeURIComponentSafely(link) },
      };
  }
  if (first === 'module' && second === 'hotnews') return homeTab('app_popular');
  const memberPage = first === 'member' && memberRoute(second, third);
  if (memberPage) return memberPage;

  // Must stand before the general zone rule, which would otherwise take /zone/17/x as a channel.
  // Plain /zone/17 has no third segment and passes on to that rule.
  if (first === 'zone' && second === '17' && third) {
    return { name: member, params: { targetMenuItem: 'recommend' } };
  }
  if (first === 'zone' && second) {
    return { name: 'ChannelDetail', params: { listType: ChannelListType.ZONE, zoneId: second } };
  }
  if (first === 'channel' && second) {
    return { name: 'ChannelDetail', params: { listType: ChannelListType.CATEGORY, categoryId: second } };
  }
  if (first === 'issue' && isNumber(second)) return issueRoute(second, parsed);
  if (first === 'sns' && second === 'issue' && isNumber(third)) return issueRoute(third, parsed);
  if (first === 'tag' && isNumber(second)) {
    return { name: 'ChannelDetail', params: { listType: ChannelListType.TAG, tagId: second } };
  }
  if (first === 'sns' && (second === 'article' || second === 'a') && isNumber(third)) {
    return articleRoute(third, parsed);
  }
  // The catch-all for articles: whatever the first segment is, a numeric second one counts as an
  // article id, as in /news/123. It has to come last, or it would swallow /issue/42 and /tag/9.
  return isNumber(second) ? articleRoute(second, parsed) : undefined;
}

const MEMBER_ZONE_TABS: Partial<Record<string, string>> = {
  '/recommend': 'recommend',
  '/reward': 'reward',
  '/earn-point': 'point',
  '/activity': 'event',
};

/**
 * The path must match exactly: /earn-point gives the 'point' tab, /other gives nothing.
 */
function memberZoneRoute(path: string): LinkRoute | undefined {
  if (path === '/') return { name: member };
  const targetMenuItem = Object.hasOwn(MEMBER_ZONE_TABS, path) && MEMBER_ZONE_TABS[path];
  return targetMenuItem ? { name: member, params: { targetMenuItem } } : undefined;
}

function getRoute(link: string): LinkRoute | undefined {
  const parsed = parseLink(link);
  if (!parsed || !isInternalLink(link)) return undefined;

  const host = parsed.host.replace(/^www\./, '');
  const isWebHost = host === getBuildConfig('WEB_HOSTNAME');
  // Returned as it is, so an unknown member zone page gives no route instead of falling through to
  // the web view.
  if (!isWebHost && host === getBuildConfig('MEMBER_ZONE_DOMAIN')) return memberZoneRoute(parsed.path);
  const route = isWebHost && webHostRoute(link, parsed);
  if (route) return route;
  const decodedLink = decodeURIComponentSafely(link);
  // Decoding can make another site of it.
  return { name: 'WebView', params: { url: isInternalLink(decodedLink) ? decodedLink : link } };
}

/**
 * The web view is the fallback for pages without a rule, so it does not count as understood. That
 * is how /news/123%23m%3D55 can still become article 123 with mediaId '#m=55' in its decoded form.
 */
const isUnderstood = (route: LinkRoute) => route.name !== 'WebView' && !isLeftEncoded(route.params?.keywords);

export const readUrl = (link: string): ReadLink | undefined =>
  readLink(unwrapLink(link), getRoute, isUnderstood);

/** The route for a page of the service's sites; nothing for any other site. */
export const parseUrl = (link: string): LinkRoute | undefined => readUrl(link)?.route;
