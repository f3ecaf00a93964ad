/*
 * Gathers the pictures and videos of an article or issue into one numbered list, and finds an item
 * of that list by its id or by a link. The top media of the article comes first, then the media of
 * the blocks, and `index` is given last, after empty entries have been dropped. The row code
 * relies on this index for ad places and gaps.
 */
import type { ArticleRenderObject } from '../../article/renderObjects/articleRenderObject';
import type { ArticleVideo, Media } from '../../article/renderObjects/media';
import { getMediaHashId, type PhotoStoryRow } from '../../article/renderObjects/mediaImages';
import { ArticleContentType } from '../../lists/listTypes';
import type { IssueRecord } from '../issueRecord';

type Article = Partial<ArticleRenderObject>;

/** A picture or a video of a photo story, as its article or issue carries it. */
export interface PhotoStoryMedia
  extends PhotoStoryRow,
    Omit<Media, 'caption' | 'mediaId' | 'media_id'>,
    Pick<ArticleVideo, 'duration' | 'playerId' | 'thumbnails' | 'videoType'> {
  /** Its place in the story. */
  index: number;
  caption?: string | { title?: string } | null;
}

interface MediaBlock {
  blockType?: string;
  image?: object | null;
  images?: object[] | null;
}

function getTopMedia(article: Article): object | null | undefined {
  const { contentType, detailPageTopDisplay, video, originalImage, mainImage } = article;
  // Any other content type starts with its blocks.
  if (contentType !== ArticleContentType.ARTICLE && contentType !== ArticleContentType.PHOTOSTORY)
    return null;
  // A missing video falls through to the pictures, the original before the main one.
  return (detailPageTopDisplay === 'video' && video) || originalImage || mainImage;
}

function getBlockMedia(block: MediaBlock): (object | null | undefined)[] {
  switch (block.blockType) {
    case 'image':
      return [block.image];
    case 'gallery':
      return block.images ?? [];
    case 'brightcove':
    case 'video':
      // A video block carries its own video fields, so the block itself is the item.
      return [block];
    default:
      return [];
  }
}

/** Everything there is to see of an article or an issue, in reading order. */
export function getPhotoStoryMedia(article?: Article, issue?: IssueRecord): PhotoStoryMedia[] {
  // The blocks of an issue win over those of an article; the top media still comes from the
  // article.
  const blocks = (issue ?? article)?.blocks ?? [];
  return [article && getTopMedia(article), ...(blocks as MediaBlock[]).flatMap(getBlockMedia)]
    .filter((media) => media !== null && media !== undefined)
    .filter((media) => Object.keys(media).length > 0)
    .map((media, index) => ({ ...media, index }));
}

export const getMediaId = ({ mediaId, media_id, videoId }: PhotoStoryRow) => mediaId ?? media_id ?? videoId;

/**
 * An item with a media id counts as a picture even if it has a video id as well.
 */
export const isVideoMedia = (media: PhotoStoryRow) =>
  !media.mediaId && !media.media_id && Boolean(media.videoId ?? media.mediaVideoId);

export const getCaption = ({ caption }: Pick<PhotoStoryMedia, 'caption'>) =>
  (typeof caption === 'string' ? caption : caption?.title) ?? '';

/** A web link names the picture as "#name=id", everything else by its id. */
export function findNamedMedia(items: readonly PhotoStoryMedia[], name?: string | number): number {
  if (name === undefined) return -1;
  // '#media_id=3' splits into 'media_id' and '3', and the id is used; a plain '3' has no second
  // part, so `first` is.
  const [first, id] = String(name).replace('#', '').split('=');
  return items.findIndex((item) => String(getMediaHashId(item)) === (id ?? first));
}
