import { useEffect, useRef } from 'react';
import { Dimensions } from 'react-native';
import type { ListScroll } from './useListScroll';

/** The list view measures its rows anew only after the window has changed. */
const RELAYOUT_MS = 100;
const MAX_TRIES = 10;

/** In a wider or narrower window every row stands elsewhere: the first one in view comes back to its place. */
export function useHeldRow(listRef: ListScroll['listRef'], width: number) {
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
