/*
 * Answers the app's search queries in the format of the Algolia client, from indexes built out of
 * the world's articles and issues and the fixed coupons. Each index is a function with the same
 * signature that returns entries with two sides: text, which the words are matched against, and
 * record, which is filtered and sent back. The route checks the whole batch first and then runs
 * search for each request. Indexes are built again on every query, so they follow the world
 * without upkeep.
 */
import { coupons } from '../content/coupons.mjs';
import { parseFilter } from '../content/searchFilter.mjs';
import { Reply, route } from '../http.mjs';

/** @typedef {import('../world.mjs').World} World */
/** @typedef {{text: string[], record: Record<string, unknown>}} Entry */

/** @param {World} world @returns {Entry[]} */
const writing = ({ articles }) =>
  articles.map((article) => {
    const tags = article.tags.map(({ tagName }) => tagName);
    // Field names in record are a contract with the filters in remoteConfig.mjs, such as is_video
    // and publish_end_at_ts. An article without a video has to hold null, as is_video tests for
    // exactly that. Only the first teaser line can be searched.
    return {
      text: [article.title, article.teaser[0], article.mainCategory, ...tags],
      record: {
        objectID: `article-${article.articleId}`,
        id: article.articleId,
        title: article.title,
        type: 'article',
        url: article.publishUrl,
        main_image: article.mainImage?.cdnUrl,
        video_length: article.video?.duration ?? 0,
        is_featured: article.isFeatured === 1,
        is_sponsor: article.isSponsored === 1,
        main_category: article.mainCategory,
        channel_id: article.mainCategoryId,
        publish_start_at_ts: article.publishTime,
        publish_end_at_ts: 0,
        is_show: true,
        is_video: article.video !== null,
        tags,
      },
    };
  });

/** @param {World} world @returns {Entry[]} */
const issues = ({ issues: all }) =>
  all.map((issue) => ({
    text: [issue.title, ...issue.teaser, issue.zonePublishName],
    record: {
      objectID: `issue-${issue.issueId}`,
      id: String(issue.issueId),
      title: issue.title,
      type: 'issue',
      url: `/issue/${issue.issueId}`,
      main_image: issue.mainImage.cdnUrl,
      zone_name: issue.zonePublishName,
      is_featured: issue.isFeatured === 1,
      publish_start_at_ts: issue.publishTime,
      is_show: true,
    },
  }));

/** @param {World} _world @param {string} origin @returns {Entry[]} */
const couponEntries = (_world, origin) =>
  coupons.map(({ id, title, scene }, index) => ({
    text: [title, '優惠券'],
    record: {
      objectID: `coupon-${index}`,
      id: String(id),
      title,
      type: 'coupon',
      url: `${origin}/web/coupon/${id}`,
      main_image: `${origin}/images/photo/${scene}/${63_000 + index}-1600x900.svg`,
      is_free_redeem: index % 2 === 0,
      is_popular: index === 0,
    },
  }));

/** @type {Record<string, (world: World, origin: string) => Entry[]>} */
const indexes = { 'prod-writing': writing, 'prod-issue': issues, 'prod-coupon': couponEntries };

/** @param {Record<string, unknown>} request @param {World} world @param {string} origin */
function search({ indexName, query = '', filters = '', hitsPerPage = 20, page = 0 }, world, origin) {
  // Parsed once, before any record is tested; an error thrown here travels up to the route.
  const passes = parseFilter(String(filters));
  // An empty query splits into one empty string, which filter(Boolean) removes. No words are left,
  // every() is then true, and all entries that pass the filter are found.
  const words = String(query).toLowerCase().split(/\s+/).filter(Boolean);
  // All words have to occur, but each may sit in a different part: one in the title and another in
  // a tag is a match. Parts of words count too, and case does not.
  const found = indexes[String(indexName)](world, origin).filter(
    ({ text, record }) =>
      passes(record) && words.every((word) => text.some((part) => part.toLowerCase().includes(word))),
  );
  const length = Number(hitsPerPage);
  // Pages count from 0: with 4 hits to a page, page 2 starts at 8. If 10 are found, it holds the
  // last 2, and nbPages is 10 / 4 rounded up to 3.
  const start = Number(page) * length;
  return {
    index: indexName,
    query,
    page,
    hitsPerPage,
    hits: found.slice(start, start + length).map(({ record }) => record),
    nbHits: found.length,
    nbPages: Math.ceil(found.length / length),
  };
}

/** The hosted search service, as far as the app's client of it asks. */
export const searchRoutes = [
  route('POST', '/search-service/1/indexes/*/queries', ({ body, headers, origin, world }) => {
    if (!headers['x-algolia-api-key']) return new Reply(403, { message: 'Invalid credentials', status: 403 });
    const requests = /** @type {Record<string, unknown>[]} */ (body.requests);
    // Looks through the whole batch before any search runs, because search calls the index
    // function without a check. One unknown name refuses all requests, and the 404 names the first
    // such index.
    const unknown = requests.find(({ indexName }) => !indexes[String(indexName)]);
    if (unknown) return new Reply(404, { message: `Index ${unknown.indexName} does not exist`, status: 404 });
    try {
      // The results keep the order of the requests. An error in one of them, such as a filter that
      // cannot be parsed, turns the entire batch into a 400.
      return { results: requests.map((request) => search(request, world, origin)) };
    } catch (error) {
      return new Reply(400, { message: `filters: ${error}`, status: 400 });
    }
  }),
];
