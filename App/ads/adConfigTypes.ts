export const AdPlatform = { GAM: 'gam', Pubmatic: 'pubmatic', TradPlus: 'tradplus' } as const;
export type AdPlatform = (typeof AdPlatform)[keyof typeof AdPlatform];

/** [width, height] */
export type AdSize = [number, number];

export interface AdTagEntry {
  adTag: string;
  platform?: AdPlatform;
  /** Used in the ad tag's place on the platform "tradplus". */
  tradPlusAdUnitId?: string;
}

export interface BannerSlot extends AdTagEntry {
  sizes: AdSize[];
  parentAdUnits?: string[];
}

export interface DisplaySlot {
  adTag: string;
  positions: string;
  sizes: AdSize[];
  height?: number;
  width?: number;
}

/** A banner row of a news list. */
export interface ListingRow extends BannerSlot {
  position: number;
  repeatInterval?: number;
}

export interface ListingConfig {
  default: ListingRow[];
  [listType: string]: ListingRow[];
}

export interface VideoAdTags {
  default: string;
  pgc: { listing: string; detail: string };
  ott: { listing: string; detail: string };
}

export interface PhotoStoryWaterfall {
  ads: { adTag: string; parentAdUnits: string[]; sizeGroup: string }[];
  /** An ad after every so many pictures. */
  every: number;
  /** The picture after which the first ad comes. */
  startAt: number;
  sizeInfo: Record<string, { maxHeight: number; maxWidth: number; sizes: AdSize[] }>;
}

export interface AdConfig {
  SPLASH: Record<'opening' | 'channel' | 'articleBack' | 'articleIn' | 'main' | 'issuePage', AdTagEntry>;
  APP_OPEN_AD: Record<'article' | 'universalLink' | 'warmStart', AdTagEntry>;
  VIDEO: { adVastUrl: string; adTag: VideoAdTags };
  BANNER: Record<
    'articleAd1' | 'articleAd2' | 'articleAd3' | 'articleAdInfinite' | 'waterfallGalleryOverlayerAd',
    BannerSlot
  > & { listing: ListingConfig };
  CHANNEL_OVERLAYER_AD: DisplaySlot;
  HOME_MENU_OVERLAYER_AD: DisplaySlot;
  PHOTO_STORY_WATERFALL: PhotoStoryWaterfall;
  ISSUE_DETAIL?: BannerSlot[];
  COMMENT_POP_UP_HEADER?: DisplaySlot;
  /** Further placements the remote configuration may send. */
  [entry: string]: unknown;
}
