/*
 * Checks which rows getArticleRows yields and in what order: ads between blocks, the top video in
 * or out of the list, and rows that an article blocks. Each case starts from shared settings and
 * changes only what it is about.
 */
import type { ArticleRenderObject } from '../renderObjects/articleRenderObject';
import { type ArticlePageSettings, getArticleRows } from './articleRows';

const settings: ArticlePageSettings = {
  adInterval: 4,
  hasHotlineBanner: true,
  hasReactions: true,
  isTopVideoPinned: false,
};
const withBlocks = (count: number, fields: Partial<ArticleRenderObject> = {}) => ({
  blocks: Array.from({ length: count }, () => ({ blockType: 'text' })),
  ...fields,
});
const rowsOf = (article: Partial<ArticleRenderObject>, changes: Partial<ArticlePageSettings> = {}) =>
  getArticleRows(article, [], { ...settings, ...changes });

/** The body as text: "b" for a block, the ad's slot for an ad. */
const bodyOf = (article: Partial<ArticleRenderObject>, adInterval = 4) =>
  rowsOf(article, { adInterval })
    .filter(({ key }) => key !== 'ad-0')
    .map((row) => (row.type === 'block' ? 'b' : row.type === 'ad' ? row.slot.slice('articleAd'.length) : ''))
    .join('');

// Ads after blocks 4, 6 and 8 are fixed; later ones stand where the count beyond 8 divides by the
// interval. With 12 blocks, an interval of 4 adds one after 12, and 2 adds them after 10 and 12.
// An interval of -1 or 1.5 repeats none but keeps the fixed three.
it.each([
  [3, 4, 'bbb'],
  [4, 4, 'bbbb2'],
  [7, 4, 'bbbb2bb3b'],
  [12, 4, 'bbbb2bb3bbInfinitebbbbInfinite'],
  [12, 2, 'bbbb2bb3bbInfinitebbInfinitebbInfinite'],
  [12, -1, 'bbbb2bb3bbInfinitebbbb'],
  [12, 1.5, 'bbbb2bb3bbInfinitebbbb'],
])('sets ads between %d blocks, then after every %d', (count, interval, body) => {
  expect(bodyOf(withBlocks(count), interval)).toBe(body);
});

it.each(['youtube', 'video', 'self_host_video'] as const)(
  'leaves a video of the type %s in the list unless it may be pinned',
  (type) => {
    // Without 'video' as the top display, a photo row would come first whatever the video's type.
    const article = { detailPageTopDisplay: 'video', video: { type } };
    const isInList = rowsOf(article, { isTopVideoPinned: true })[0].type === 'topVideo';
    expect(isInList).toBe(type !== 'self_host_video');
  },
);

it('leaves out what the article blocks', () => {
  const blocked = withBlocks(8, {
    blockAd: true,
    blockComment: true,
    blockReaction: true,
    mainCategoryId: 2,
  });
  // A Set keeps the order of first appearance, so the eight blocks shrink to one entry and the
  // comparison still checks the order of the page.
  const types = new Set(rowsOf(blocked).map(({ type }) => type));
  expect([...types]).toEqual(['topPhoto', 'info', 'block', 'hotline', 'bodyEnd', 'serviceCards']);
});

it('takes what the service leaves empty for missing', () => {
  // Parsed from text because the article's type wouldn't let these nulls through in a literal.
  const empty = JSON.parse('{"blocks": null, "teaser": null, "video": null, "mainImage": null}');
  expect(rowsOf(empty, { hasReactions: false }).map(({ type }) => type)).not.toContain('teaser');
});

it.each([
  ['a hosted video in the list', 'self_host_video', false, 'topVideo'],
  ['a pinned video over the list', 'self_host_video', true, 'info'],
  ['a YouTube video, which is never pinned', 'youtube', true, 'topVideo'],
] as const)('begins with %s', (_case, type, isTopVideoPinned, first) => {
  const article = { detailPageTopDisplay: 'video', video: { type } };
  expect(rowsOf(article, { isTopVideoPinned })[0].type).toBe(first);
});
