/*
 * Picks the view for a card's content by the item's type, and for articles also by the current tab
 * and the article's own data. The press handler is passed straight through, while the video props
 * go to the two video views alone.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { use } from 'react';
import type { ListInfo, ListItem } from '../../listTypes';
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
  videoAdUnit?: string;
  listItem: ListItem;
  listInfo: ListInfo | null;
  onPress: CardPressHandler;
}

/** An article whose own page opens on its video. Asks for the current route, so only while drawing. */
export const isFixHeightVideo = (listItem: ListItem): boolean =>
  listItem.type === 'article' &&
  use(NavigationRouteContext)?.name !== 'Video' &&
  listItem.data?.detailPageTopDisplay === 'video' &&
  Boolean(listItem.data.video?.type) &&
  listItem.data.contentType !== 'photostory';

export function ContentView({ listItem, listInfo, onPress, videoAdUnit, ...videoProps }: ContentViewProps) {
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
      // This check comes first, so an article that passes it never reaches the gallery. On route
      // 'Home', detailPageTopDisplay 'video' with a video type and contentType 'article' gives
      // VideoPlayerView; the same article on route 'Video', or with contentType 'photostory',
      // moves on. React allows use inside a branch, unlike other hooks.
      if (isFixHeightVideo(listItem)) {
        return <VideoPlayerView {...videoProps} adUnit={videoAdUnit} listItem={listItem} onPress={onPress} />;
      }
      if (listItem.type === 'videostory' || isVideoTab) {
        return (
          <DynamicHeightVideoView
            {...videoProps}
            adUnit={videoAdUnit}
            listItem={listItem}
            listInfo={listInfo}
            onPress={onPress}
          />
        );
      }
      // Left for articles off the video tab that failed the check above; a videostory has already
      // returned, so listItem is narrowed to an article.
      return <GalleryView listItem={listItem} onPress={onPress} />;
  }
}
