/** @typedef {import('./catalogue.mjs').Article} Article */

/** @param {Article[]} articles */
export const byPopularity = (articles) =>
  [...articles].sort((a, b) => b.source.popularity - a.source.popularity);

/** @param {Article[]} articles @param {string} words */
export function searchArticles(articles, words) {
  const wanted = words.split(/\s+/).filter(Boolean);
  return articles.filter((article) => {
    const text = [
      article.title,
      article.teaser[0],
      article.mainCategory,
      ...article.tags.map(({ tagName }) => tagName),
    ];
    return wanted.every((word) => text.some((part) => part.toLowerCase().includes(word.toLowerCase())));
  });
}

/** Tags by the number of articles that carry them. @param {Article[]} articles */
export function hotTags(articles) {
  /** @type {Map<number, {tagId: number, tagName: string, count: number}>} */
  const tags = new Map();
  for (const { tags: own, source } of articles) {
    for (const tag of own) {
      const known = tags.get(tag.tagId) ?? { ...tag, count: 0 };
      tags.set(tag.tagId, { ...known, count: known.count + 1 + source.popularity });
    }
  }
  return [...tags.values()].sort((a, b) => b.count - a.count);
}
