import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { type ReactElement, type RefObject, useEffect, useRef } from 'react';
import {
  Dimensions,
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

const SCROLL_EVENT_MS = 16;
/** The list view measures its rows anew only after the window has changed. */
const RELAYOUT_MS = 100;
const MAX_TRIES = 10;
/** A refreshed list starts at its top: nothing is held in place. */
const holdNothing = { disabled: true };

/** Each ad row has an ad of its own, also in a view that showed another row before. */
const drawRow = ({ item, index }: { item: ShownRow; index: number }) =>
  item.type === ListItemType.AD ? (
    <AdRow key={index} index={index} slot={item.data} />
  ) : (
    <CardRow item={item} />
  );

const rowType = ({ type }: ShownRow) => type;

/** In a wider or narrower window every row stands elsewhere: the first one in view comes back to its place. */
function useHeldRow(listRef: ListViewProps['listRef'], width: number) {
  const held = useRef<{ index: number; partAbove: number } | null>(null);
  const drawnWidth = useRef(width);
  useEffect(() => {
    const subscription = Dimensions.addEventListener('change', ({ window }) => {
      if (window.width === drawnWidth.current) {
        held.current = null;
        return;
      }
      const list = listRef.current;
      // Before its first layout the list view can't tell which rows are in view.
      if (held.current || !list?.getLayout(0)) return;
      const index = list.getFirstVisibleIndex();
      const row = list.getLayout(index);
      if (!row || index <= 0) return;
      const hidden = list.getAbsoluteLastScrollOffset() - list.getFirstItemOffset() - row.y;
      held.current = { index, partAbove: hidden / row.height };
    });
    return () => subscription.remove();
  }, [listRef]);

  useEffect(() => {
    if (drawnWidth.current === width) return undefined;
    drawnWidth.current = width;
    let timer: ReturnType<typeof setTimeout>;
    let isOver = false;
    /** Rows above are measured one after another, which can move the row again. */
    async function bringBack(triesLeft: number) {
      const list = listRef.current;
      const row = held.current && list?.getLayout(held.current.index);
      if (!list || !held.current || !row || triesLeft === 0) {
        held.current = null;
        return;
      }
      const { index, partAbove } = held.current;
      const viewOffset = partAbove * row.height;
      const offset = row.y + list.getFirstItemOffset() + viewOffset;
      if (triesLeft < MAX_TRIES && Math.abs(offset - list.getAbsoluteLastScrollOffset()) < 1) {
        held.current = null;
        return;
      }
      await list.scrollToIndex({ index, animated: false, viewOffset });
      if (!isOver) timer = setTimeout(bringBack, RELAYOUT_MS, triesLeft - 1);
    }
    timer = setTimeout(bringBack, RELAYOUT_MS, MAX_TRIES);
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [listRef, width]);
}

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
  const sideSpace = (window.width - width) / 2;
  useHeldRow(listRef, window.width);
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
