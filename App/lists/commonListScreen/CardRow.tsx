/*
 * Connects one item to its card. It reads the whole list's state from the context and narrows it
 * to values about this item: may its video play, is its channel followed, is it hidden, is its
 * choice of reactions open. A context change redraws the row, but the narrowed props mostly stay
 * equal, which lets a memoised card skip the redraw.
 */
import { useCallback, useMemo } from 'react';
import type { View } from 'react-native';
import { ContentBoundary } from '../../design/widgets/ContentBoundary';
import { isSubscribed } from '../../home/shortcut/subscribedChannels';
import { getArticleRefId } from '../../stories/reactionsState';
import { CardItem } from '../cards/CardItem';
import { type ListItem, ListItemType, ListType } from '../listTypes';
import { type ListContextValue, useListContext } from './ListContext';
import { isSameRow } from './shownList';
import { isSameVideo } from './videoAutoplay';

/**
 * Undefined for an item without an article. As the list's `reactingRefId` is null while no choice
 * is open, the two cannot match by accident; with 'article/1' open, the cards of other articles
 * get null.
 */
const refIdOf = (item: ListItem) =>
  item.data && 'articleId' in item.data ? getArticleRefId(item.data.articleId) : undefined;

/** Whether the item's channel is followed; nothing when it has none to follow. */
function followState(item: ListItem, list: ListContextValue): boolean | undefined {
  if (item.type === ListItemType.ARTICLE) {
    const { mainCategoryId } = item.data;
    return mainCategoryId ? isSubscribed(mainCategoryId, list.categorySubscriptions) : undefined;
  }
  if (item.type === ListItemType.ISSUE) {
    const { zoneId } = item.data;
    return zoneId ? isSubscribed(zoneId, list.zoneSubscriptions) : undefined;
  }
  return undefined;
}

/** One item of the list. It reads the state of the whole list, its card only what concerns the item. */
export function CardRow({ item }: { item: ListItem }) {
  const list = useListContext();
  const { autoplay, cardViewCallBacks, onVideoEnd, registerCard } = list;
  const isFollowable = item.type === ListItemType.ARTICLE || item.type === ListItemType.ISSUE;
  // The followed channels' own list shows no follow state, and its cards get undefined for
  // `isSubscribed`.
  const showFollowState = isFollowable && list.host.listType !== ListType.MY_CONTENT;

  // These three keep their identity while the item and the list's functions stay the same. A new
  // `register` would also make React call the old ref with null and the new one with the view.
  const callbacks = useMemo(() => cardViewCallBacks(item), [cardViewCallBacks, item]);
  const register = useCallback((view: View | null) => registerCard(item, view), [registerCard, item]);
  const endVideo = useCallback(() => onVideoEnd(item), [onVideoEnd, item]);

  // Has to stand below the hooks, whose number must not change between renders.
  if (!item.data) return null;
  return (
    <ContentBoundary content={item}>
      <CardItem
        ref={register}
        listItem={item}
        callbacks={callbacks}
        videoAdUnit={list.videoAdUnit}
        isVideoCanPlay={list.canPlayVideo && autoplay.onScreenItems.some((row) => isSameRow(row, item))}
        isAutoPlayComponent={
          list.canPlayVideo &&
          list.host.listType === ListType.OTT_VIDEO &&
          (isSameVideo(item, autoplay.onTop30PercentScreenItem) ||
            isSameVideo(item, autoplay.preOnTop30PercentScreenItem))
        }
        isFromListing
        showVideoTitle={false}
        onVideoEnd={endVideo}
        reactingRefId={list.reactingRefId === refIdOf(item) ? list.reactingRefId : null}
        screen={list.eventCategory}
        tabLabel={list.host.tabLabel}
        adSegments={list.adSegments}
        showIdentityMyContent={showFollowState}
        isSubscribed={showFollowState ? followState(item, list) : undefined}
        isNotInterestedComponent={list.notInterestedList.some((row) => isSameRow(row, item))}
      />
    </ContentBoundary>
  );
}
