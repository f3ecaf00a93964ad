import { feedItem, fullArticle } from '../content/catalogue.mjs';
import { notFound, route } from '../http.mjs';

const PAGE_LENGTH = 20;

/**
 * One page of a feed. The offset of the next page is opaque to the app.
 * @param {unknown[]} rows @param {URLSearchParams} query
 */
function listReply(rows, query) {
  const offset = Number(query.get('offset') ?? 0);
  const end = offset + PAGE_LENGTH;
  return { items: rows.slice(offset, end), nextOffset: end < rows.length ? end : null };
}

const homeMenu = [
  {
    id: 1,
    publishName: '推薦',
    actionType: 'DEFINED_ACTION',
    actionLink: 'app_suggest',
    desc: 'APP_CHANNEL_FIXED',
    children: [],
  },
];

export const newsfeedRoutes = [
  route('GET', '/site-gateway/v2/rfeed', ({ query, world }) =>
    listReply(
      world.articles.map((article) => feedItem(article)),
      query,
    ),
  ),
  route('GET', '/newsfeed/feed/hot', ({ query, world }) =>
    listReply(
      [...world.articles]
        .sort((a, b) => b.source.popularity - a.source.popularity)
        .map((article) => feedItem(article)),
      query,
    ),
  ),
  route('GET', '/newsfeed/articles/:id', ({ params, world }) => {
    const article = world.articlesById.get(params.id);
    return article ? fullArticle(article, world.articles) : notFound();
  }),
  route('GET', '/newsfeed/menus/:id', () => ({ data: { items: homeMenu } })),
];
