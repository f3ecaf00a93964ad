/*
 * Builds image addresses for the CDN, works out sizes on screen and tells the rows of a photo
 * story apart. The list of versions is computed once when the module loads, and getMediaAttr
 * checks each request against it, so an address never asks for a version outside the list. The
 * size functions fall back to 16:9 or to the screen itself when a picture's own size is unknown.
 * The row tests and the hash functions read the same loosely typed row.
 */
import { getHeight16To9, Metrics } from '../../design/styles/Metrics';
import type { Media } from './media';

type ValueOf<T> = T[keyof T];

/** The width versions that the app asks the image CDN for. */
export const MediaSize = {
  W320: 'w320',
  W480: 'w480',
  W640: 'w640',
  W800: 'w800',
  /** Channel icons only: appended to the icon's address as it is. */
  XXSMALL: 'xxsmall',
} as const;
export type MediaSize = ValueOf<typeof MediaSize>;

export const AppListViewModeOption = { bigImage: 'bigImage', smallImage: 'smallImage' } as const;
export type AppListViewModeOption = ValueOf<typeof AppListViewModeOption>;

export const PHOTOSTORY_SUBVIEW = {
  GRIDVIEW: 'GridView',
  PHOTOVIEW: 'PhotoView',
  SINGLEVIEW: 'SingleView',
} as const;
export type PhotoStorySubview = ValueOf<typeof PHOTOSTORY_SUBVIEW>;

const VERSION_WIDTHS = [1920, 1760, 1600, 1440, 1280, 1120, 960, 800, 640, 480, 320];
/**
 * Gives the plain version first and then one for each ratio: w640 becomes w640, w640r16_9,
 * w640r4_3 and w640r1.
 */
const withRatios = (version: string) => [
  version,
  ...['16_9', '4_3', '1'].map((ratio) => `${version}r${ratio}`),
];
const DEFAULT_VERSION = 'w1920';

/** Every version the image CDN serves, largest first. */
export const CDN_VERSIONS = [...VERSION_WIDTHS.map((width) => `w${width}`), 'wall'].flatMap(withRatios);

/**
 * Looks versions up by their upper-case names, so that VERSIONS.W640R16_9 is 'w640r16_9'.
 */
export const VERSIONS: { readonly [name: string]: string } = Object.fromEntries(
  CDN_VERSIONS.map((version) => [version.toUpperCase(), version]),
);

/**
 * The wall versions are asked for as w1920, with the ratio kept: wallr4_3 becomes w1920r4_3. A
 * version that isn't in the list becomes plain w1920 and loses its ratio.
 */
export function getMediaAttr(address: unknown, version: string): { src: string | undefined } {
  if (typeof address !== 'string') return { src: undefined };
  const wanted = version.startsWith('wall') ? version.replace('wall', DEFAULT_VERSION) : version;
  return { src: `${address}?v=${CDN_VERSIONS.includes(wanted) ? wanted : DEFAULT_VERSION}` };
}

/**
 * Without a size the address comes back as it is. XXSMALL isn't among the CDN versions, so passing
 * it here would ask for w1920.
 */
export function getMediaImageUrl(media?: Media | null, size?: MediaSize): string | undefined {
  const address = media?.cdnUrl;
  return address && size ? getMediaAttr(address, size).src : address;
}

/**
 * Fits the picture to the screen's width: 800 by 600 on a screen 400 wide gives 400 by 300. Only
 * the width is tested, as it is the divisor.
 */
export function getFullScreenWidthDimensions(
  width: number,
  height: number,
  screenWidth = Metrics.screenWidth,
) {
  return {
    width: screenWidth,
    height: width > 0 ? (height / width) * screenWidth : getHeight16To9(screenWidth),
  };
}

export function calculateHeightByDeviceWidth(
  width?: number,
  height?: number,
  screenWidth = Metrics.screenWidth,
): number {
  return width && height ? (screenWidth / width) * height : getHeight16To9(screenWidth);
}

/**
 * Fits a whole picture into the screen without changing its proportions. On a screen of 400 by
 * 800, a picture of 1000 by 4000 would be 1600 high at full width, so the height is held at 800
 * and the width becomes 200.
 */
export function getPortaitDimensions(
  picture: { width?: number; height?: number },
  screen = { width: Metrics.screenWidth, height: Metrics.screenHeight },
) {
  const { width, height } =
    picture.width && picture.height ? { width: picture.width, height: picture.height } : screen;
  const scale = screen.width / width;
  return height * scale > screen.height
    ? { width: (width * screen.height) / height, height: screen.height }
    : { width: screen.width, height: height * scale };
}

type MediaId = string | number;

/** A row of a photo story: media, ads and related articles, told apart by the fields they carry. */
export interface PhotoStoryRow {
  type?: string;
  id?: MediaId;
  mediaId?: MediaId;
  media_id?: MediaId;
  videoId?: MediaId;
  mediaVideoId?: MediaId;
  index?: number;
  originalIndex?: number;
  sizeInfo?: unknown;
  sizeGroup?: unknown;
}

/**
 * Zero and the empty string count as present. A plain truth test would drop the first row, whose
 * index is 0.
 */
const has = (row: PhotoStoryRow, ...fields: (keyof PhotoStoryRow)[]) =>
  fields.every((field) => row[field] !== undefined && row[field] !== null);

export const isArticleImage = (row: PhotoStoryRow) => has(row, 'mediaId', 'index');
export const isArticleImageWithOriginalIndex = (row: PhotoStoryRow) =>
  has(row, 'mediaId', 'index', 'originalIndex');
export const isIssueImage = (row: PhotoStoryRow) => has(row, 'media_id', 'index');
export const isIssueImageWithOriginalIndex = (row: PhotoStoryRow) =>
  has(row, 'media_id', 'index', 'originalIndex');
export const isVideo = (row: PhotoStoryRow) =>
  (has(row, 'videoId') || has(row, 'mediaVideoId')) && has(row, 'index');
export const isVideoWithOriginalIndex = (row: PhotoStoryRow) => isVideo(row) && has(row, 'originalIndex');
/**
 * An id is the whole test, so a row of another kind that also carries an id passes too.
 */
export const isRelatedArticle = (row: PhotoStoryRow) => has(row, 'id');
export const isPhotoStoryAd = (row: PhotoStoryRow) => has(row, 'sizeInfo', 'sizeGroup');

/** The id that names one media item of a photo story in shared links. */
export function getMediaHashId(item: PhotoStoryRow): MediaId {
  // Here 0 and '' count as missing, unlike in the row tests above.
  if (item.mediaId) return item.mediaId;
  if (item.media_id) return item.media_id;
  const isHostedVideo = item.type !== 'youtube' && item.mediaVideoId && item.mediaVideoId !== '0';
  return (isHostedVideo ? item.mediaVideoId : item.videoId) ?? '';
}

export function getMediaHashName(item: PhotoStoryRow) {
  // Has to choose in the same order as getMediaHashId, since the name and the id describe one item
  // together.
  if (item.mediaId || item.media_id) return 'media_id';
  return item.type === 'youtube' ? 'video_id' : 'media_video_id';
}
