import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { PagerView } from '../../../platform/pagerView';

export interface PagerHandle {
  gotoPage(page: number): void;
}

interface ZeloViewPagerProps<Item> {
  ref?: Ref<PagerHandle>;
  items?: readonly Item[];
  renderItem: (item: Item) => ReactNode;
  onChangePage?: (position: number) => void;
  /** The first one that isn't 0 counts, also when it comes late. */
  initialItemIndex?: number;
  /** So many pages beside the one in front are drawn. */
  itemRenderWindowSize?: number;
  /** Of a page; that of the pager when unset. */
  width?: number;
  style?: StyleProp<ViewStyle>;
}

/** Pages side by side, of which only the nearest are drawn. */
export function ZeloViewPager<Item>(props: ZeloViewPagerProps<Item>) {
  const { initialItemIndex = 0, items = [], itemRenderWindowSize = 1, onChangePage, renderItem } = props;
  const [page, setPage] = useState(initialItemIndex);
  const pager = useRef<{ setPage(page: number): void }>(null);
  useImperativeHandle(props.ref, () => ({ gotoPage: (next) => pager.current?.setPage(next) }));

  const isOpened = useRef(initialItemIndex !== 0);
  useEffect(() => {
    if (isOpened.current || initialItemIndex === 0) return;
    isOpened.current = true;
    setPage(initialItemIndex);
    pager.current?.setPage(initialItemIndex);
  }, [initialItemIndex]);

  return (
    <PagerView
      // A pager doesn't take it well when pages come or go.
      key={items.length}
      ref={pager as Ref<never>}
      initialPage={page}
      style={props.style}
      onPageSelected={({ nativeEvent: { position } }) => {
        if (position === page || position < 0 || position >= items.length) return;
        setPage(position);
        onChangePage?.(position);
      }}
    >
      {items.map((item, index) => (
        <View key={index} style={{ width: props.width }}>
          {Math.abs(index - page) <= itemRenderWindowSize && renderItem(item)}
        </View>
      ))}
    </PagerView>
  );
}
