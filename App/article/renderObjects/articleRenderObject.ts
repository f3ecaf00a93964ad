import type { ReactionTotals } from '../../stories/reactionsState';
import type { ArticleBlock } from '../blocks/articleBlock';
import { type ArticleVideo, type Media, VideoSourceType } from './media';
import { type AppListViewModeOption, PHOTOSTORY_SUBVIEW, type PhotoStorySubview } from './mediaImages';

type ValueOf<T> = T[keyof T];

export const ChannelListType = {
  BU: 'bu',
  CATEGORY: 'category',
  TAG: 'tag',
  VIDEO_STORY: 'videostory',
  ZONE: 'zone',
} as const;
export type ChannelListType = ValueOf<typeof ChannelListType>;

/** Main channels whose articles show the hotline banner. */
export const showHotlineCategoryIds = [2, 6, 310, 143, 403, 421];

/** The main channel of shop articles. */
export const shopArticleId = 442;

/** What the service's article and the app's own have in common. Times are Unix seconds. */
interface ArticleFields {
  title?: string;
  type?: string;
  contentType?: string;
  displayMode?: string;
  detailPageTopDisplay?: string;
  mainCategory?: string;
  mainCategoryId?: number;
  mainCategoryIcon?: string;
  mainCategoryFootnote?: string;
  publishTime?: number;
  lastModifyTime?: number;
  authors?: { publishName?: string }[];
  teaser?: string[];
  blocks?: ArticleBlock[] | null;
  imageCount?: number;
  tags?: { tagId: number; tagName: string }[];
  categories?: { categoryId: number }[];
  zone?: { zoneId?: number };
  publishUrl?: string;
  videoChannelId?: string | number;
  comment?: { url?: string; categoryId?: string | number };
  commentCount?: number;
  socialReactions?: ReactionTotals['reactions'];
  blockAd?: boolean;
  blockReaction?: boolean;
  blockComment?: boolean;
  ad?: { footnote?: boolean } | null;
  mainImage?: Media;
  originalImage?: Media;
  thumbnails?: Media[];
  gallery?: Media[];
  appListViewMode?: AppListViewModeOption;
  relatedArticles?: unknown[];
  source?: string;
  sourceType?: string;
}

export interface FeedArticle extends ArticleFields {
  articleId: number | string;
  isSponsored?: number;
  isFeatured?: number;
  video?: ArticleVideo | null;
}

/** One entry of an article's related list, as the feed sends it. */
export interface RelatedFeedItem {
  id?: string | number;
  type?: string | number;
  data: FeedArticle;
  /** Who picked it: "pick", "media" or "data". */
  source?: string;
}

export interface ArticleRenderObject extends ArticleFields {
  articleId: string;
  hasDetail: boolean;
  isSponsored: boolean;
  isFeatured: boolean;
  hasFootnote: boolean;
  fetching?: boolean;
  fetched?: boolean;
  video?: ArticleVideo | null;
  commentUrl?: string;
  commentFormCategoryId?: string | number;
  /** Feed items, unconverted, added once the article is open. */
  relatedArticlesFromApi?: RelatedFeedItem[];
}

export function convertNewsfeedMediaResp(media?: Media | null): Media {
  if (!media) return {};
  if (!media.mediaId) return media;
  return {
    media_id: String(media.mediaId),
    enable: '1',
    width: media.originalWidth,
    height: media.originalHeight,
    caption: media.caption ?? '',
    cdnUrl: media.cdnUrl,
  };
}

export function getRenderVideoFromNewsfeedApiResp(item: FeedArticle): ArticleVideo | null {
  if (!item.video) return null;
  const { articleId, title, publishTime, mainCategory, isSponsored, isFeatured } = item;
  return {
    ...item.video,
    duration: item.video.duration || 0,
    articleId,
    title,
    publishTime,
    mainCategory,
    isSponsored,
    isFeatured,
  };
}

/** The article of a feed, a related list, a bookmark or a search result: no body yet. */
export const getRenderArticleFromNewsfeedApiResp = (item: FeedArticle): ArticleRenderObject => ({
  ...item,
  articleId: String(item.articleId),
  hasDetail: false,
  isSponsored: item.isSponsored === 1,
  isFeatured: item.isFeatured === 1,
  mainImage: convertNewsfeedMediaResp(item.mainImage),
  thumbnails: (item.thumbnails ?? []).map(convertNewsfeedMediaResp),
  video: getRenderVideoFromNewsfeedApiResp(item),
  commentUrl: item.comment?.url ?? '',
  commentFormCategoryId: item.comment?.categoryId ?? '',
  hasFootnote: item.ad?.footnote ?? false,
});

/**
 * The article of the article endpoint. The fields named here are set even where the reply lacks them,
 * so that a reload clears what the article no longer has.
 */
export const getRenderArticleDetailObject = (article: FeedArticle): ArticleRenderObject => ({
  ...article,
  title: article.title,
  mainCategory: article.mainCategory,
  imageCount: article.imageCount,
  detailPageTopDisplay: article.detailPageTopDisplay,
  authors: article.authors,
  displayMode: article.displayMode,
  contentType: article.contentType,
  publishTime: article.publishTime,
  lastModifyTime: article.lastModifyTime,
  tags: article.tags,
  mainCategoryId: article.mainCategoryId,
  teaser: article.teaser,
  relatedArticles: article.relatedArticles,
  blockAd: article.blockAd,
  blockReaction: article.blockReaction,
  articleId: String(article.articleId),
  hasDetail: Boolean(article.blocks),
  isSponsored: article.isSponsored === 1,
  isFeatured: article.isFeatured === 1,
  fetching: false,
  fetched: true,
  hasFootnote: article.ad?.footnote ?? false,
});

interface ArticleVideoPlayerProps {
  type: VideoSourceType | '';
  playerId: string | number | null;
  videoId: string | number | null;
  thumbnailUrl: string | null;
  duration: number;
  videoType: string | null;
}

export const isYouTubeVideo = ({ type }: ArticleVideo) =>
  type === VideoSourceType.YOUTUBE || type === VideoSourceType.VIDEO;

export function getVideoPlayerPropsFromVideoItem(video: ArticleVideo): ArticleVideoPlayerProps {
  const { highQuality, defaultQuality } = video.thumbnails ?? {};
  return {
    type: video.type ?? '',
    playerId: video.playerId ?? null,
    videoId: video.videoId ?? null,
    thumbnailUrl: (isYouTubeVideo(video) ? highQuality : defaultQuality) ?? null,
    duration: video.duration ?? 0,
    videoType: video.videoType ?? null,
  };
}

/** The end of a photo story's screen name: which of its views is open, and at which picture. */
export const photoStoryViewName = (subview: PhotoStorySubview, index: number) =>
  subview === PHOTOSTORY_SUBVIEW.PHOTOVIEW ? `${subview}/${index}` : subview;

export const getScreenNameInPhotoStory = (
  article: Partial<ArticleRenderObject> | null | undefined,
  subview: PhotoStorySubview = PHOTOSTORY_SUBVIEW.PHOTOVIEW,
  index = 0,
): string | null =>
  article?.articleId && article.mainCategory
    ? `${article.mainCategory}/${article.articleId}/${article.title ?? ''}/${photoStoryViewName(subview, index)}`
    : null;
