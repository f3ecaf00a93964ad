/*
 * Draws the rows of a list in a FlashList, between a header and a footer handed in by the caller.
 * The type of a row decides both how it is drawn and which views it may reuse. The list ref is
 * shared: useHeldRow takes it together with the window width, and an effect uses it to have the
 * visible rows worked out again when the rows change.
 */
import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { type ReactElement, type RefObject, useEffect, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  useWindowDimensions,
  type ViewStyle,
} from 'react-native';
import type { RefreshControlProps } from '../../../platform/refreshControl';
import { Metrics } from '../../design/styles/Metrics';
import { useContentSize } from '../../design/styles/useContentSize';
import { ListItemType } from '../listTypes';
import { AdRow } from './AdRow';
import { CardRow } from './CardRow';
import { rowKey, type ShownRow } from './shownList';
import { useHeldRow } from './useHeldRow';
import type { ListScroll } from './useListScroll';

interface ListViewProps {
  listRef: RefObject<ListScroll['listRef']['current']>;
  rows: readonly ShownRow[];
  header: ReactElement;
  footer: ReactElement;
  refreshControl: ReactElement<RefreshControlProps>;
  contentPaddingTop: number;
  drawDistance: number;
  style?: StyleProp<ViewStyle>;
  viewability: FlashListProps<ShownRow>['viewabilityConfigCallbackPairs'];
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  onScrollEndDrag?: () => void;
  onEndReached: () => void;
}

/**
 * Milliseconds between two scroll events, about one frame at 60 frames a second.
 */
const SCROLL_EVENT_MS = 16;
/** A refreshed list starts at its top: nothing is held in place. */
const holdNothing = { disabled: true };

/** Each ad row has an ad of its own, also in a view that showed another row before. */
const drawRow = ({ item, index }: { item: ShownRow; index: number }) =>
  item.type === ListItemType.AD ? (
    <AdRow key={index} index={index} slot={item.data} />
  ) : (
    <CardRow item={item} />
  );

/**
 * FlashList reuses a view only for rows of the same type, so an ad's view is not turned into a
 * card.
 */
const rowType = ({ type }: ShownRow) => type;

export function ListView({
  listRef,
  rows,
  header,
  footer,
  contentPaddingTop,
  viewability,
  ...listProps
}: ListViewProps) {
  const window = useWindowDimensions();
  const { width } = useContentSize();
  // Half of what the window has beyond the content: a window of 1000 and a content width of 700
  // leave 150 on each side.
  const sideSpace = (window.width - width) / 2;
  useHeldRow(listRef, window.width);
  // Holds the rows the effect saw last, so that its first run does nothing. Arrays are compared by
  // reference: a new array with equal rows counts as a change.
  const seenRows = useRef(rows);
  useEffect(() => {
    if (seenRows.current === rows) return;
    seenRows.current = rows;
    // The list view follows places, not rows: others in the same places would go unnoticed.
    listRef.current?.recomputeViewableItems();
  }, [listRef, rows]);

  return (
    <FlashList
      {...listProps}
      ref={listRef}
      data={rows}
      renderItem={drawRow}
      getItemType={rowType}
      keyExtractor={rowKey}
      contentContainerStyle={{ paddingTop: contentPaddingTop, paddingHorizontal: sideSpace }}
      scrollEventThrottle={SCROLL_EVENT_MS}
      onEndReachedThreshold={Metrics.flashListOnEndReachedThreshold}
      maintainVisibleContentPosition={holdNothing}
      viewabilityConfigCallbackPairs={viewability}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
    />
  );
}
