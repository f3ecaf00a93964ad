/*
 * Checks the rows of the photo story waterfall and the media they are built from. The ad cases go
 * through `adsAfter`, which turns the rows into short strings, while the other tests call the row
 * and media functions directly with made-up pictures.
 */
import { defaultAdConfig } from '../../ads/adConfig';
import type { ArticleRenderObject } from '../../article/renderObjects/articleRenderObject';
import { findNamedMedia, getPhotoStoryMedia } from './photoStoryMedia';
import { getRowLayouts, getWaterfallRows } from './photoStoryRows';

const picture = (mediaId: number) => ({ mediaId, originalWidth: 1600, originalHeight: 900 });
const pictures = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ ...picture(index + 1), index }));

/**
 * `plan` overrides single fields of the default ad plan. Each result reads "index of the
 * picture:rest of the ad tag", so '4:2' is the second ad, under the fifth picture.
 */
function adsAfter(count: number, plan = {}) {
  const rows = getWaterfallRows({
    media: pictures(count),
    hasArticle: true,
    adPlan: { ...defaultAdConfig.PHOTO_STORY_WATERFALL, ...plan },
    relatedArticles: [],
    hasRelatedArticles: true,
  });
  return rows.flatMap((row, index) => {
    const before = rows[index - 1];
    // An ad row comes after its picture, so `before` is undefined only at index 0, where the type
    // check stops first.
    return row.type === 'ad' && before.type === 'media'
      ? [`${before.media.index}:${row.ad.adTag.replace('_Waterfall_GalleryAd_', '')}`]
      : [];
  });
}

test.each([
  [10, {}, ['0:1', '4:2', '8:3']],
  [10, { startAt: 6 }, ['5:1', '9:2']],
  [1, { startAt: 6 }, ['0:11_Set_B']],
  [0, {}, []],
])('ads among %i pictures, %j', (count, plan, expected) => {
  // With `startAt` 6 the first ad follows index 5. A lone picture gets an ad wherever the plan
  // starts: (0 - 5) / 4 is no place in the list, so the last ad is taken.
  expect(adsAfter(count, plan)).toEqual(expected);
});

test('past the last ad the last two take turns', () => {
  expect(adsAfter(60).slice(-4)).toEqual(['44:11_Set_B', '48:11_Set_A', '52:11_Set_B', '56:11_Set_A']);
});

test('every row starts where the one before it ends', () => {
  const rows = getWaterfallRows({
    media: pictures(3),
    hasArticle: true,
    relatedArticles: [],
    hasRelatedArticles: false,
  });
  // No ad plan is given, so these three rows are the pictures alone.
  const [first, second, third] = getRowLayouts(rows, { width: 360, height: 640 });
  expect([first.offset, second.offset, third.offset]).toEqual([
    0,
    first.length,
    first.length + second.length,
  ]);
  // The first picture of an article has the article's own text under it, and no gap above.
  expect(first.length - second.length).toBe(215 - 102 - 16);
});

test('a story shows the top of its article, then the media of its blocks; a link finds each', () => {
  const blocks = [
    { blockType: 'text' },
    { blockType: 'image', image: picture(2) },
    { blockType: 'gallery', images: [picture(3), picture(4)] },
    { blockType: 'video', type: 'youtube', videoId: 'v' },
  ];
  // It asks for a video on top but carries none, so `mainImage` takes the place.
  const article = {
    contentType: 'article',
    detailPageTopDisplay: 'video',
    mainImage: picture(1),
    blocks,
  } as Partial<ArticleRenderObject>;
  const media = getPhotoStoryMedia(article);
  expect(media.map(({ mediaId, videoId, index }) => [mediaId ?? videoId, index])).toEqual([
    [1, 0],
    [2, 1],
    [3, 2],
    [4, 3],
    ['v', 4],
  ]);
  expect(
    ['3', '#media_id=3', '#video_id=v', '9', undefined].map((name) => findNamedMedia(media, name)),
  ).toEqual([2, 2, 4, -1, -1]);
});
