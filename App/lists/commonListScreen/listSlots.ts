import type { ComponentType } from 'react';
import type { AllSegments } from '../../Config/appSelectors';
import type { ScreenNavigation } from '../../shell/navigation/navigation';
import type { AdListRow, ListId } from '../listTypes';
import type { getAdCustomParams } from './adCustomParams';

export type AdvertisementProps = AdListRow['data'] &
  ReturnType<typeof getAdCustomParams> & {
    navigation: ScreenNavigation;
    /** The banner may play video. */
    isOnScreenCenter: boolean;
    channelName?: string;
    adSegments: AllSegments;
    tpChannel?: ListId;
  };

/**
 * What other parts of the app bring to a list. Until one is set here the list neither shows it nor
 * offers what leads to it.
 */
export const listSlots: {
  Advertisement?: ComponentType<AdvertisementProps>;
  /** Adds an article to the member's bookmarks. */
  addBookmark?: (articleId: string) => void;
  /** The route "Comment" can be opened. */
  hasComments?: boolean;
} = {};
