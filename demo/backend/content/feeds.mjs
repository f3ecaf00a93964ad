import { listArticle } from './catalogue.mjs';

/** @typedef {import('./catalogue.mjs').Article} Article */
/** @typedef {{type: string | number, id?: unknown, data: Record<string, unknown>, labels: string[]}} FeedItem */

/** @param {Article} article @param {string[]} [labels] @returns {FeedItem} */
export const feedItem = (article, labels = []) => ({
  type: article.contentType === 'photostory' ? 'zelopgc_photostory' : 'zelopgc_article',
  id: article.articleId,
  data: listArticle(article),
  labels,
});

/** @param {Article} article @returns {FeedItem} */
export const videoStoryItem = (article) => ({
  type: 'zelopgc_videostory',
  id: article.articleId,
  data: { ...listArticle(article), type: 'videostory' },
  labels: [],
});

/**
 * Puts the extras between the rows: the first at `start`, then one after every `every` rows.
 * @param {FeedItem[]} rows @param {FeedItem[]} extras @param {number} start @param {number} every
 */
export function interleave(rows, extras, start, every) {
  const result = [...rows];
  for (const [index, extra] of extras.entries()) {
    const position = start + index * (every + 1);
    if (position <= result.length) result.splice(position, 0, extra);
  }
  return result;
}
