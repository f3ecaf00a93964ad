type ValueOf<T> = T[keyof T];

export const VideoSourceType = {
  YOUTUBE: 'youtube',
  ZELOVIDEO: 'self_host_video',
  VIDEO: 'video',
} as const;
export type VideoSourceType = ValueOf<typeof VideoSourceType>;

/** An image, as the feed sends it or, with `media_id`, in the legacy shape that cards read. */
export interface Media {
  cdnUrl?: string;
  caption?: string;
  mediaId?: number | string;
  originalWidth?: number;
  originalHeight?: number;
  media_id?: string;
  enable?: string;
  width?: number;
  height?: number;
}

export interface ArticleVideo {
  type?: VideoSourceType | '';
  videoId?: string | number;
  mediaVideoId?: string | number;
  playerId?: string | number;
  thumbnails?: { highQuality?: string; defaultQuality?: string };
  /** Seconds. */
  duration?: number;
  videoType?: string;
  caption?: string;
  width?: number;
  height?: number;
  articleId?: string | number;
  title?: string;
  publishTime?: number;
  mainCategory?: string;
  /** Copied from the feed as the numbers 1 and 0. */
  isSponsored?: number;
  isFeatured?: number;
}
