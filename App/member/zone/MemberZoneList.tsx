/*
 * Shows the loaded items of one member zone tab as a list of cards and decides what stands in when
 * there are none. Data, flags and loaders all come in as props; the list keeps nothing but its
 * reach tracker. Each item's cardType picks the card, and every card reports presses to one
 * handler, which tracks them and then follows the item's link. Connection, error and end of list
 * together choose the notice or the footer.
 */
import { useState } from 'react';
import { FlatList, type ListRenderItem, StyleSheet } from 'react-native';
import { RefreshControl } from '../../../platform/refreshControl';
import { TRACKING_LIST_CONFIG } from '../../analytics/events';
import { MemberZoneListSkeleton } from '../../design/skeletons';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { LoadNotice } from '../../design/widgets/LoadNotice';
import type { CollapsibleAnimation } from '../../home/header/useCollapsibleHeader';
import { ListFooter } from '../../lists/commonListScreen/ListFooter';
import { refreshStyle } from '../../lists/commonListScreen/refreshStyle';
import { EventCard } from './EventCard';
import { MemberCard } from './MemberCard';
import { EmptyComponent, ErrorComponent } from './MemberZoneNotice';
import { MEMBER_ZONE_CARD_LIST, type MemberZoneTab } from './memberZone';
import { createReachTracker, trackCardPress } from './memberZoneEvents';
import { getItemKey, getItemLink, type MemberZoneItem } from './memberZoneItem';
import { PointCard } from './PointCard';

/** The cards bring half of the space between them along. */
export const LIST_PADDING = 9.5;

/**
 * Kept outside the component, as FlatList does not allow this object to change between renders.
 */
const VIEWABILITY = {
  itemVisiblePercentThreshold: TRACKING_LIST_CONFIG.ITEM_VISIBLE_PERCENT_THRESHOLD,
  minimumViewTime: TRACKING_LIST_CONFIG.MINIMUM_VIEW_TIME,
};

interface MemberZoneListProps {
  collapsibleAnimation: CollapsibleAnimation;
  /** The last request failed. */
  error: boolean;
  fetching: boolean;
  /**
   * Only false counts as offline. Null or unset means not known yet: an empty list then shows the
   * skeleton and no notice.
   */
  isConnected?: boolean | null;
  isEndOfList: boolean;
  /** Unset until the first page is there. */
  listItem?: MemberZoneItem[];
  /**
   * FlatList cannot change this while mounted; each tab has a list of its own, so it stays fixed.
   */
  numColumns: number;
  onRefresh: () => void;
  retrieveMore: () => void;
  tabLabel: MemberZoneTab;
  updateInternalDeepLink: (link: string) => void;
}

/** The cards of the tab in front. */
export function MemberZoneList(props: MemberZoneListProps) {
  const { collapsibleAnimation, error, fetching, isConnected, isEndOfList, listItem, tabLabel } = props;
  const { contentPaddingTop, onScroll, onScrollEndDrag } = collapsibleAnimation;
  // Made once per mount, so that FlatList keeps the same callback. It holds the first tabLabel,
  // which suits a list that belongs to one tab.
  const [onViewableItemsChanged] = useState(() => createReachTracker(tabLabel));
  const { spinner } = useThemeStyle(refreshStyle);

  const onPressCard = (item: MemberZoneItem, index: number, isButton = false) => {
    trackCardPress(tabLabel, item, index, isButton);
    // An item without a link is tracked and leads nowhere.
    const link = getItemLink(item);
    if (link) props.updateInternalDeepLink(link);
  };

  const renderItem: ListRenderItem<MemberZoneItem> = ({ item, index }) => {
    const card = { index, onPressCard };
    switch (item.cardType) {
      case MEMBER_ZONE_CARD_LIST.MEMBER_CARD: {
        // Rewards get the lower picture and the description; other member cards get neither.
        const isReward = tabLabel === 'reward';
        return <MemberCard {...card} item={item} isSmallImage={isReward} isSubTitle={isReward} />;
      }
      case MEMBER_ZONE_CARD_LIST.POINT_CARD:
        return <PointCard {...card} item={item} />;
      case MEMBER_ZONE_CARD_LIST.EVENT_CARD:
        return <EventCard {...card} item={item} />;
      // An item of another type stays in the data but draws nothing.
      default:
        return null;
    }
  };

  // The order of the checks matters: offline wins over an error, and an error over emptiness.
  // Connected, idle and without error, an empty array shows the empty notice, but an unset list
  // still shows the skeleton, since nothing has been loaded.
  const renderEmpty = () => {
    if (isConnected === false) return <LoadNotice isOffline />;
    if (isConnected && error) return <ErrorComponent />;
    if (isConnected && !fetching && listItem) return <EmptyComponent />;
    return <MemberZoneListSkeleton tabLabel={tabLabel} />;
  };

  const hasItems = Boolean(listItem?.length);
  // The end wins over a failure. Without a failure the footer says loading, even between requests;
  // a failure with an unknown connection counts as failed, not offline.
  const getOutlook = () => {
    if (isEndOfList) return 'end';
    if (!error) return 'loading';
    return isConnected === false ? 'offline' : 'failed';
  };
  // The next page is asked for while the end is still three list heights away, so it can arrive
  // before the reader gets there. The end may be reported again during a request, so retrieveMore
  // has to cope with repeated calls.
  return (
    <FlatList
      contentContainerStyle={[styles.content, { paddingTop: contentPaddingTop }]}
      data={listItem}
      initialNumToRender={6}
      keyExtractor={getItemKey}
      ListEmptyComponent={renderEmpty()}
      ListFooterComponent={
        hasItems || isEndOfList ? <ListFooter outlook={getOutlook()} onRetry={props.retrieveMore} /> : null
      }
      numColumns={props.numColumns}
      onEndReached={() => {
        // After a failure the reader decides when to try again.
        if (hasItems && !error) props.retrieveMore();
      }}
      onEndReachedThreshold={3}
      onScroll={({ nativeEvent }) => onScroll(nativeEvent)}
      onScrollEndDrag={onScrollEndDrag}
      onViewableItemsChanged={onViewableItemsChanged}
      refreshControl={
        <RefreshControl
          colors={[spinner.color]}
          progressBackgroundColor={spinner.backgroundColor}
          progressViewOffset={contentPaddingTop}
          // The placeholder tells that the list is on its way.
          refreshing={false}
          onRefresh={props.onRefresh}
        />
      }
      renderItem={renderItem}
      scrollEventThrottle={16}
      scrollIndicatorInsets={{ top: contentPaddingTop }}
      viewabilityConfig={VIEWABILITY}
      windowSize={10}
    />
  );
}

/**
 * The content grows to the height of the list, which gives the notices room to centre themselves.
 */
const styles = StyleSheet.create({ content: { flexGrow: 1, paddingHorizontal: LIST_PADDING } });
