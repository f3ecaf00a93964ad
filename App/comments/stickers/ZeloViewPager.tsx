import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { PagerView } from '../../../platform/pagerView';

export interface PagerHandle {
  gotoPage(page: number): void;
}

interface ZeloViewPagerProps<Item> {
  ref?: Ref<PagerHandle>;
  items: readonly Item[];
  renderItem: (item: Item) => ReactNode;
  onChangePage?: (position: number) => void;
  style?: StyleProp<ViewStyle>;
}

/** So many pages beside the one in front are drawn. */
const RENDER_WINDOW = 1;

/** Pages side by side, of which only the nearest are drawn. */
export function ZeloViewPager<Item>(props: ZeloViewPagerProps<Item>) {
  const { items, onChangePage, renderItem, style } = props;
  const [page, setPage] = useState(0);
  const pager = useRef<{ setPage(page: number): void }>(null);
  useImperativeHandle(props.ref, () => ({ gotoPage: (next) => pager.current?.setPage(next) }));

  return (
    <PagerView
      // A pager doesn't take it well when pages come or go.
      key={items.length}
      ref={pager as Ref<never>}
      initialPage={page}
      style={style}
      onPageSelected={({ nativeEvent: { position } }) => {
        if (position === page || position < 0 || position >= items.length) return;
        setPage(position);
        onChangePage?.(position);
      }}
    >
      {items.map((item, index) => (
        <View key={index}>{Math.abs(index - page) <= RENDER_WINDOW && renderItem(item)}</View>
      ))}
    </PagerView>
  );
}
