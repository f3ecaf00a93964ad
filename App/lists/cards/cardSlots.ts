import type { ComponentType } from 'react';
import type { ArticleVideoPlayerProps } from '../../article/renderObjects/articleRenderObject';
import type { CardVideoProps } from './cardItemProps';

export interface CardVideoPlayerProps
  extends Omit<ArticleVideoPlayerProps, 'thumbnailUrl'>,
    Pick<CardVideoProps, 'isAutoPlayComponent' | 'isFromListing' | 'isVideoCanPlay' | 'showVideoTitle'> {
  thumbnailUrl?: string | null;
  title?: string;
  width: number;
  height: number;
  originalWidth?: number;
  originalHeight?: number;
  showAdvertisement: boolean;
  /** Targeting of the pre-roll ad, by wire key. */
  customParams: object;
  onVideoEnd?: () => void;
  onFullScreen?: (isFullScreen: boolean) => void;
  onPressThumbnail: () => void;
}

/**
 * Controls of a card that other parts of the app bring. A card leaves out a control that isn't here
 * and shows a video as its thumbnail, which opens the article.
 */
export const cardSlots: {
  VideoPlayer?: ComponentType<CardVideoPlayerProps>;
} = {};
