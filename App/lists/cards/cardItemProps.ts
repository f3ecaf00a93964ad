import type { AllSegments } from '../../Config/appSelectors';
import type { ListItem } from '../listTypes';
import type { CardCallbacks } from './cardPresses';

/** What the list decides about the inline video of a card. */
export interface CardVideoProps {
  isAutoPlayComponent?: boolean;
  isFromListing?: boolean;
  isVideoCanPlay?: boolean;
  showVideoTitle?: boolean;
  onVideoEnd?: () => void;
  onVideoFullScreen?: (isFullScreen: boolean) => void;
  /** The list's analytics category. */
  screen?: string;
  tabLabel?: string;
  /** The reader's audience segments. */
  adSegments?: Partial<AllSegments>;
}

export interface CardItemProps extends CardVideoProps {
  /** The ad unit of the video's pre-roll ad. */
  videoAdUnit?: string;
  listItem: ListItem;
  callbacks: CardCallbacks;
  /** The item whose choice of reactions is open. */
  reactingRefId?: string | null;
  /** The reader doesn't want to see this item. */
  isNotInterestedComponent?: boolean;
  /** Show whether the item's channel is followed. */
  showIdentityMyContent?: boolean;
  isSubscribed?: boolean;
}
