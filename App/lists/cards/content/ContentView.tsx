import type { ListItem } from '../../listTypes';
import type { CardVideoProps } from '../cardItemProps';
import type { CardPressHandler } from '../cardPresses';
import { useIsVideoTab } from '../useIsVideoTab';
import { BuView } from './BuView';
import { DynamicHeightVideoView } from './DynamicHeightVideoView';
import { GalleryView } from './GalleryView';
import { IssueView } from './IssueView';
import { PromotionView } from './PromotionView';
import { VideoPlayerView } from './VideoPlayerView';

interface ContentViewProps extends CardVideoProps {
  listItem: ListItem;
  onPress: CardPressHandler;
}

/** An article whose own page opens on its video. */
export const isFixHeightVideo = (listItem: ListItem, isVideoTab: boolean): boolean =>
  listItem.type === 'article' &&
  !isVideoTab &&
  listItem.data?.detailPageTopDisplay === 'video' &&
  Boolean(listItem.data.video?.type) &&
  listItem.data.contentType !== 'photostory';

export function ContentView({ listItem, onPress, ...videoProps }: ContentViewProps) {
  const isVideoTab = useIsVideoTab();
  switch (listItem.type) {
    case 'promotionItem':
      return <PromotionView listItem={listItem} onPress={onPress} />;
    case 'issue':
      return <IssueView listItem={listItem} onPress={onPress} />;
    case 'buCard':
      return <BuView listItem={listItem} onPress={onPress} />;
    case 'videostory':
    case 'article':
      if (isFixHeightVideo(listItem, isVideoTab)) {
        return <VideoPlayerView {...videoProps} listItem={listItem} onPress={onPress} />;
      }
      if (listItem.type === 'videostory' || isVideoTab) {
        return <DynamicHeightVideoView {...videoProps} listItem={listItem} onPress={onPress} />;
      }
      return <GalleryView listItem={listItem} onPress={onPress} />;
  }
}
