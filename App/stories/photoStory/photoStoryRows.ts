import type { PhotoStoryWaterfall } from '../../ads/adConfigTypes';
import type { RelatedFeedItem } from '../../article/renderObjects/articleRenderObject';
import { getPortaitDimensions } from '../../article/renderObjects/mediaImages';
import { spacing } from '../../design/kit/tokens';
import { getHeight16To9 } from '../../design/styles/Metrics';
import type { PhotoStoryMedia } from './photoStoryMedia';

export type WaterfallAd = PhotoStoryWaterfall['ads'][number] & PhotoStoryWaterfall['sizeInfo'][string];

export type WaterfallRow =
  | { type: 'media'; media: PhotoStoryMedia; hasArticleInfo: boolean }
  | { type: 'ad'; ad: WaterfallAd }
  | { type: 'heading' }
  | { type: 'article'; item: RelatedFeedItem };

/** Room for the text under a picture; the least under the first one of an article, which tells about the article. */
export const CAPTION_HEIGHT = 102;
export const INFO_CAPTION_HEIGHT = 215;
const GAP = spacing.m;
export const HEADING_HEIGHT = 56;
const ARTICLE_HEIGHT = 122;

interface ScreenSize {
  width: number;
  height: number;
}

interface WaterfallContent {
  media: readonly PhotoStoryMedia[];
  hasArticle: boolean;
  /** No ads without it. */
  adPlan?: PhotoStoryWaterfall;
  relatedArticles: readonly RelatedFeedItem[];
  hasRelatedArticles: boolean;
}

/** The ad after the picture at that place, if one is due there. */
function getAdAfter(plan: PhotoStoryWaterfall, index: number, count: number): WaterfallAd | undefined {
  const { ads, every, sizeInfo, startAt } = plan;
  const number = (index - (startAt - 1)) / every;
  const isDue = count === 1 || (number >= 0 && Number.isInteger(number));
  if (!isDue) return undefined;
  // Past the last ad, the last two take turns.
  const ad = ads[number] ?? ads[ads.length - (number % 2 === 0 ? 2 : 1)];
  const size = ad && sizeInfo?.[ad.sizeGroup];
  return size && { ...ad, ...size };
}

export function getWaterfallRows(content: WaterfallContent): WaterfallRow[] {
  const { media, adPlan } = content;
  const rows = media.flatMap((item, index): WaterfallRow[] => {
    const row: WaterfallRow = {
      type: 'media',
      media: item,
      hasArticleInfo: index === 0 && content.hasArticle,
    };
    const ad = adPlan && getAdAfter(adPlan, index, media.length);
    return ad ? [row, { type: 'ad', ad }] : [row];
  });
  if (!content.hasRelatedArticles) return rows;
  const articles = content.relatedArticles.map((item): WaterfallRow => ({ type: 'article', item }));
  return [...rows, { type: 'heading' }, ...articles];
}

/** The picture or video at the full width of the screen, or as high as the screen. */
export function getMediaSize(
  { originalHeight, originalWidth, height, width }: PhotoStoryMedia,
  screen: ScreenSize,
) {
  return getPortaitDimensions(
    {
      height: originalHeight ?? height ?? getHeight16To9(screen.width),
      width: originalWidth ?? width ?? screen.width,
    },
    screen,
  );
}

export const getRowGap = (row: WaterfallRow) =>
  row.type === 'ad' || (row.type === 'media' && row.media.index > 0) ? GAP : 0;

function getRowHeight(row: WaterfallRow, screen: ScreenSize, infoHeight: number): number {
  switch (row.type) {
    case 'media':
      return getMediaSize(row.media, screen).height + (row.hasArticleInfo ? infoHeight : CAPTION_HEIGHT);
    case 'ad':
      return row.ad.maxHeight + spacing.l;
    case 'heading':
      return HEADING_HEIGHT;
    case 'article':
      return ARTICLE_HEIGHT;
  }
}

interface RowLayout {
  index: number;
  length: number;
  offset: number;
}

/** Where every row stands: known before any is drawn, so that nothing moves while pictures load. */
export function getRowLayouts(
  rows: readonly WaterfallRow[],
  screen: ScreenSize,
  infoHeight = INFO_CAPTION_HEIGHT,
): RowLayout[] {
  let offset = 0;
  return rows.map((row, index) => {
    const length = getRowGap(row) + getRowHeight(row, screen, infoHeight);
    const layout = { index, length, offset };
    offset += length;
    return layout;
  });
}
