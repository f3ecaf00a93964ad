import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useMemo, useRef } from 'react';
import type { ShownRow } from './shownList';

/** How long a scroll to the top may take before what waits for it goes on. */
const SCROLL_LIMIT_MS = 600;

/** The list view and the ways to move it. Without a list view the moves do nothing. */
export function useListScroll() {
  const listRef = useRef<FlashListRef<ShownRow>>(null);
  const waiting = useRef<{ run: () => void; timer: ReturnType<typeof setTimeout> } | null>(null);

  const routines = useMemo(() => {
    const settle = () => {
      if (!waiting.current) return;
      const { run, timer } = waiting.current;
      clearTimeout(timer);
      waiting.current = null;
      run();
    };
    const scrollToOffset = (offset: number, animated = true) =>
      listRef.current?.scrollToOffset({ offset, animated });
    return {
      scrollToOffset,
      scrollToTop: (animated = true) => scrollToOffset(0, animated),
      /** Runs once the list has come to its top. */
      whenAtTop: (run: () => void) => {
        if (waiting.current) clearTimeout(waiting.current.timer);
        const isAtTop = (listRef.current?.getAbsoluteLastScrollOffset() ?? 0) <= 0;
        waiting.current = { run, timer: setTimeout(settle, isAtTop ? 0 : SCROLL_LIMIT_MS) };
      },
      onOffsetChange: (offset: number) => {
        if (offset <= 0) settle();
      },
      stopWaiting: () => {
        if (waiting.current) clearTimeout(waiting.current.timer);
        waiting.current = null;
      },
    };
  }, []);
  useEffect(() => routines.stopWaiting, [routines]);

  return { listRef, ...routines };
}
export type ListScroll = ReturnType<typeof useListScroll>;
