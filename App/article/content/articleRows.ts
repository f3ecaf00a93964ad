import type { AdConfig } from '../../ads/adConfigTypes';
import { type ArticleBlock, ArticleBlockType } from '../blocks/articleBlock';
import type { RelatedFeedItem } from '../renderObjects/articleRenderObject';
import {
  type ArticleRenderObject,
  isYouTubeVideo,
  showHotlineCategoryIds,
} from '../renderObjects/articleRenderObject';
import type { ArticleVideo } from '../renderObjects/media';

export type ArticleAdSlot = Exclude<keyof AdConfig['BANNER'], 'listing' | 'waterfallGalleryOverlayerAd'>;

/** A row of the article page. Its key stays the same while the article loads and loads again. */
export type ArticleRow = { key: string } & (
  | { type: 'topVideo'; video: ArticleVideo }
  | { type: 'topPhoto' }
  | { type: 'info' }
  | { type: 'teaser'; teasers: readonly string[] }
  | { type: 'ad'; slot: ArticleAdSlot }
  /** `number` counts the blocks of the body from 1. */
  | { type: 'block'; block: ArticleBlock; number: number }
  | { type: 'video'; block: ArticleBlock; number: number }
  | { type: 'hotline' }
  | { type: 'reactions' }
  | { type: 'bodyEnd' }
  | { type: 'serviceCards' }
  | { type: 'comments' }
  | { type: 'relatedHeader' }
  | { type: 'related'; item: RelatedFeedItem; index: number }
  /** In place of a body that isn't there yet. */
  | { type: 'pending' }
);

export interface ArticlePageSettings {
  /** How many blocks stand between the ads that repeat. */
  adInterval: number;
  hasHotlineBanner: boolean;
  hasReactions: boolean;
  /** The top video stands over the list instead of in it. */
  isTopVideoPinned: boolean;
}

const VIDEO_BLOCKS: (string | undefined)[] = [
  ArticleBlockType.ZELOVIDEO,
  ArticleBlockType.BRIGHTCOVE,
  ArticleBlockType.YOUTUBE_VIDEO,
  ArticleBlockType.VIDEO,
];

/** The counts of blocks after which the first ads stand. */
export const ARTICLE_AD_POSITIONS = [4, 6, 8];
const FIRST_BODY_ADS: ArticleAdSlot[] = ['articleAd2', 'articleAd3', 'articleAdInfinite'];
const LAST_FIXED_POSITION = ARTICLE_AD_POSITIONS[ARTICLE_AD_POSITIONS.length - 1];

function adAfter(blockCount: number, interval: number): ArticleAdSlot | undefined {
  const position = ARTICLE_AD_POSITIONS.indexOf(blockCount);
  if (position >= 0) return FIRST_BODY_ADS[position];
  const isRepeated = Number.isInteger(interval) && interval > 0;
  const beyond = blockCount - LAST_FIXED_POSITION;
  return isRepeated && beyond > 0 && beyond % interval === 0 ? 'articleAdInfinite' : undefined;
}

function bodyRows({ blocks, blockAd }: Partial<ArticleRenderObject>, adInterval: number): ArticleRow[] {
  return (blocks ?? []).flatMap((block, index): ArticleRow[] => {
    const number = index + 1;
    const type = VIDEO_BLOCKS.includes(block.blockType) ? 'video' : 'block';
    const slot = blockAd ? undefined : adAfter(number, adInterval);
    const row: ArticleRow = { key: `block-${number}`, type, block, number };
    return slot ? [row, { key: `ad-${number}`, type: 'ad', slot }] : [row];
  });
}

export const isVideoOnTop = ({ detailPageTopDisplay }: Partial<ArticleRenderObject>) =>
  detailPageTopDisplay === 'video';

/** The video that may stay over the text while it scrolls. */
export const getPinnableVideo = (article: Partial<ArticleRenderObject>): ArticleVideo | undefined =>
  isVideoOnTop(article) && article.video && !isYouTubeVideo(article.video) ? article.video : undefined;

function topRows(article: Partial<ArticleRenderObject>, isTopVideoPinned: boolean): ArticleRow[] {
  if (!isVideoOnTop(article)) return [{ key: 'top', type: 'topPhoto' }];
  const { video } = article;
  if (!video || (isTopVideoPinned && getPinnableVideo(article))) return [];
  return [{ key: 'top', type: 'topVideo', video }];
}

const only = (isThere: unknown, row: ArticleRow): ArticleRow[] => (isThere ? [row] : []);

/** The page of a loaded article, from top to bottom. */
export function getArticleRows(
  article: Partial<ArticleRenderObject>,
  related: readonly RelatedFeedItem[],
  settings: ArticlePageSettings,
): ArticleRow[] {
  const { blockAd, blockComment, blockReaction, mainCategoryId, video } = article;
  const teaser = article.teaser ?? [];
  const caption = isVideoOnTop(article) ? video?.caption : undefined;
  const hasHotline =
    settings.hasHotlineBanner &&
    mainCategoryId !== undefined &&
    showHotlineCategoryIds.includes(mainCategoryId);
  return [
    ...topRows(article, settings.isTopVideoPinned),
    { key: 'info', type: 'info' },
    ...only(!blockAd, { key: 'ad-0', type: 'ad', slot: 'articleAd1' }),
    ...only(caption, { key: 'caption', type: 'teaser', teasers: [caption ?? ''] }),
    ...only(teaser.length > 0, { key: 'teaser', type: 'teaser', teasers: teaser }),
    ...bodyRows(article, settings.adInterval),
    ...only(hasHotline, { key: 'hotline', type: 'hotline' }),
    ...only(settings.hasReactions && !blockReaction, { key: 'reactions', type: 'reactions' }),
    { key: 'bodyEnd', type: 'bodyEnd' },
    { key: 'serviceCards', type: 'serviceCards' },
    ...only(!blockComment, { key: 'comments', type: 'comments' }),
    ...only(related.length > 0, { key: 'relatedHeader', type: 'relatedHeader' }),
    ...related.map((item, index): ArticleRow => ({ key: `related-${index}`, type: 'related', item, index })),
  ];
}

/**
 * What lists already tell of an article, in the places that it keeps once it is loaded. Only the article itself
 * tells what its ads are chosen by.
 */
export function getPreviewRows(known: Partial<ArticleRenderObject>, isTopVideoPinned: boolean): ArticleRow[] {
  const teaser = known.teaser ?? [];
  return [
    ...topRows(known, isTopVideoPinned),
    { key: 'info', type: 'info' },
    ...only(teaser.length > 0, { key: 'teaser', type: 'teaser', teasers: teaser }),
    { key: 'pending', type: 'pending' },
  ];
}
