import { createArticles } from './content/catalogue.mjs';

/** Everything the back end knows; made anew at each start and each reset. @param {string} origin */
export function createWorld(origin) {
  const startedAt = Math.floor(Date.now() / 1000);
  const articles = createArticles(origin, startedAt);
  return {
    startedAt,
    articles,
    articlesById: new Map(articles.map((article) => [String(article.articleId), article])),
  };
}
/** @typedef {ReturnType<typeof createWorld>} World */
