/*
 * Serves the feeds, tags, articles, issues, menus and search of the news service from the
 * in-memory world. Most handlers pick rows from the world, turn them into feed items and hand them
 * to listReply, which cuts out one page and says where the next begins. Path parameters arrive as
 * text, so numeric ids are turned into text before they are compared. What cannot be found ends in
 * notFound, and the followed-channels feed first needs a member's token.
 */
import { fullArticle } from '../content/catalogue.mjs';
import { channels, zoneOf, zones } from '../content/channels.mjs';
import { feedItem, interleave, videoStoryItem } from '../content/feeds.mjs';
import { fullIssue, issueItem } from '../content/issues.mjs';
import { byPopularity, hotTags, searchArticles } from '../content/lookups.mjs';
import { notFound, refusal, route } from '../http.mjs';
import { CODES } from '../members.mjs';
import { bearer } from '../tokens.mjs';
import { dynamicMenu, homeMenu } from './menus.mjs';

/** @typedef {import('../http.mjs').Context} Context */
/** @typedef {import('../content/catalogue.mjs').Article} Article */

const PAGE_LENGTH = 20;
/**
 * Related articles come as one short list without paging, so this is a hard cap and not a page
 * length.
 */
const MAX_RELATED = 8;

/**
 * One page of a feed. The app gives `nextOffset` back as it is.
 * @param {unknown[]} rows @param {URLSearchParams} query
 */
function listReply(rows, query) {
  // A missing or unreadable offset becomes 0 through NaN || 0, and a negative one is raised to 0,
  // so slice does not count from the end of the rows.
  const offset = Math.max(Number(query.get('offset')) || 0, 0);
  // With 45 rows the offsets run 0, 20, 40 and then null. With exactly 40 rows the second page
  // already gives null, because 40 < 40 is false, and the app is not sent on to an empty page.
  const end = offset + PAGE_LENGTH;
  return { items: rows.slice(offset, end), nextOffset: end < rows.length ? end : null };
}

/** @param {Article} article */
const isInHouseVideo = ({ video }) => video?.type === 'self_host_video';

/** @param {Article[]} articles */
const asItems = (articles) => articles.map((article) => feedItem(article));

/** Fresh news with the day's best-read stories, issues and cards of the house between them. @param {Context} context */
function recommended({ query, world }) {
  const { articles, issues, promotions, unitCards } = world;
  // The index is the article's place in world.articles, before anything is mixed in. In-house
  // videos at places 0, 2, 4 and so on become video stories, and those at odd places stay ordinary
  // items.
  const rows = articles.map((article, index) =>
    isInHouseVideo(article) && index % 2 === 0 ? videoStoryItem(article) : feedItem(article),
  );
  // The order of the three steps matters: each works on the list the one before it returned, so
  // its two numbers apply to rows that already include the earlier insertions. Paging comes last,
  // so offsets count the mixed rows and pages neither repeat nor skip an item.
  const withIssues = interleave(rows, issues.map(issueItem), 5, 13);
  const withCards = interleave(withIssues, promotions, 9, 24);
  return listReply(interleave(withCards, unitCards, 16, 27), query);
}

/** @param {Context} context */
function categoryFeed({ params, query, origin, world }) {
  const channel = channels.find(({ id }) => String(id) === params.id);
  if (!channel) return notFound();
  // The reply names the parent zone, so a channel listed in channels also has to belong to a zone,
  // or zone.id below has nothing to read.
  const zone = zoneOf(channel.id);
  const rows = world.articles.filter(({ mainCategoryId }) => mainCategoryId === channel.id);
  return {
    ...listReply(asItems(rows), query),
    category: {
      categoryId: channel.id,
      publishName: channel.name,
      icon: `${origin}/images/icon/${channel.icon}.svg`,
      parentZoneId: zone.id,
    },
  };
}

/** @param {Context} context */
function zoneFeed({ params, query, origin, world }) {
  const zone = zones.find(({ id }) => String(id) === params.id);
  if (!zone) return notFound();
  const rows = world.articles.filter(({ mainCategoryId }) => zone.channelIds.includes(mainCategoryId));
  // Converted once and used twice: the issues are spread among the articles, and the first of them
  // also gives the menu its entry. A zone without issues has no such entry, since slice(0, 1) of
  // an empty list adds nothing.
  const issues = world.issues.filter(({ zoneId }) => zoneId === zone.id).map(issueItem);
  return {
    ...listReply(interleave(asItems(rows), issues, 4, 11), query),
    category: { id: zone.id, publishName: zone.name, icon: `${origin}/images/icon/${zone.icon}.svg` },
    menu: [
      { id: zone.id, publishName: '全部', actionType: 'ZONE', actionLink: String(zone.id) },
      ...channels
        .filter(({ id }) => zone.channelIds.includes(id))
        .map(({ id, name }) => ({ id, publishName: name, actionType: 'CATEGORY', actionLink: String(id) })),
      ...issues.slice(0, 1).map(({ id }) => ({
        id: Number(id),
        publishName: '焦點專題',
        actionType: 'ISSUE',
        actionLink: String(id),
      })),
      { id: 9_001, publishName: '撲飛', actionType: 'CUSTOM_URL', actionLink: `${origin}/web/events` },
    ],
  };
}

/** @param {Context} context */
function customFeed({ query, headers, world }) {
  // The token has to be one of kind 'member'; any other outcome is refused with 401 before the
  // account is read.
  const member = world.members.identify(bearer(headers), 'member');
  if (!member) return refusal(401, CODES.tokenInvalid);
  // A member who has chosen nothing yet gets two empty lists, and so an empty page instead of an
  // error.
  const { zone = [], category = [] } = member.account.channels;
  // An article is let in by its own channel or by the zone around it. The test runs once for each
  // article, so one that matches both ways still appears once.
  const rows = world.articles.filter(
    ({ mainCategoryId }) => category.includes(mainCategoryId) || zone.includes(zoneOf(mainCategoryId).id),
  );
  return listReply(asItems(rows), query);
}

/**
 * '/newsfeed/tags/hot' stands before '/newsfeed/tags/:id', a pattern that would fit it too.
 */
export const newsfeedRoutes = [
  route('GET', '/site-gateway/v2/rfeed', recommended),
  route('GET', '/site-gateway/v2/pgcCustomFeed', customFeed),
  route('GET', '/newsfeed/feed/hot', ({ query, world }) =>
    listReply(asItems(byPopularity(world.articles)), query),
  ),
  route('GET', '/newsfeed/feed/issue', ({ query, world }) => listReply(world.issues.map(issueItem), query)),
  route('GET', '/newsfeed/feed/category/:id', categoryFeed),
  route('GET', '/newsfeed/feed/zone/:id', zoneFeed),
  route('GET', '/newsfeed/feed/tag/:id', ({ params, query, world }) => {
    const rows = world.articles.filter(({ tags }) => tags.some(({ tagId }) => String(tagId) === params.id));
    return listReply(asItems(rows), query);
  }),
  route('GET', '/newsfeed/tags/hot', ({ world }) => ({ items: hotTags(world.articles).slice(0, 12) })),
  route('GET', '/newsfeed/tags/:id', ({ params, world }) => {
    // Searches the full list, not the twelve that the hot list shows, so a less popular tag can
    // still be opened.
    const tag = hotTags(world.articles).find(({ tagId }) => String(tagId) === params.id);
    return tag ? { tagId: tag.tagId, tagName: tag.tagName, articleCount: Math.floor(tag.count) } : notFound();
  }),
  route('GET', '/newsfeed/articles/:id', ({ params, world }) => {
    const article = world.articlesById.get(params.id);
    return article ? fullArticle(article, world.articles) : notFound();
  }),
  route('GET', '/newsfeed/articles/:id/related', ({ params, world }) => {
    const article = world.articlesById.get(params.id);
    if (!article) return notFound();
    // Held as a set because closeness checks the tags of every other article against it.
    const own = new Set(article.tags.map(({ tagId }) => tagId));
    // A shared tag weighs 2 and the same channel 1. Two shared tags in the same channel give 2 * 2
    // + 1 = 5, one shared tag elsewhere gives 2, and the channel alone gives 1; 0 means unrelated.
    const closeness = (/** @type {Article} */ other) =>
      other.tags.filter(({ tagId }) => own.has(tagId)).length * 2 +
      (other.mainCategoryId === article.mainCategoryId ? 1 : 0);
    // The filter makes a new array, so the sort leaves the order of world.articles as it is. Equal
    // closeness is settled by popularity, higher first.
    const related = world.articles
      .filter((other) => other !== article && closeness(other) > 0)
      .sort((a, b) => closeness(b) - closeness(a) || b.source.popularity - a.source.popularity);
    return { items: asItems(related.slice(0, MAX_RELATED)) };
  }),
  route('GET', '/newsfeed/issues/:id', ({ params, query, world }) => {
    const issue = world.issues.find(({ issueId }) => String(issueId) === params.id);
    // Details are given unless the query says '0'; a missing parameter is null and so counts as
    // yes.
    return issue ? fullIssue(issue, query.get('retrieveDetail') !== '0') : notFound();
  }),
  route('GET', '/newsfeed/issues/:id/relatedBlock/:block', ({ params, query, world }) => {
    const issue = world.issues.find(({ issueId }) => String(issueId) === params.id);
    // The optional chaining lets an unknown issue and an unknown block end in the same notFound.
    const part = issue?.parts.find(({ blockId }) => String(blockId) === params.block);
    return part ? listReply(asItems(part.articles), query) : notFound();
  }),
  route('GET', '/newsfeed/menus/:id', ({ params, origin, world }) => {
    if (params.id === '1') return { data: { items: homeMenu(origin, world) } };
    if (params.id === '2') return { data: { items: dynamicMenu(origin) } };
    return notFound();
  }),
  route('GET', '/newsfeed/search', ({ query, world }) =>
    listReply(asItems(searchArticles(world.articles, query.get('query') ?? '')), query),
  ),
  route('GET', '/ott/feed/ZeloTV', ({ query, world }) =>
    listReply(
      world.articles.filter(isInHouseVideo).map((article) => videoStoryItem(article)),
      query,
    ),
  ),
];
