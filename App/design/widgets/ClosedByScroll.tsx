import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent } from 'react';

/** As high as it lies above what opened it: a finger slides up to it, or pulls it out from under the top edge. */
const SCROLL_AWAY = 100;

let open: { close: () => void; offset?: number } | null = null;

/** To be told by every list in which something may lie open. */
export function noteScroll(offset: number) {
  if (!open) return;
  open.offset ??= offset;
  if (Math.abs(offset - open.offset) <= SCROLL_AWAY) return;
  const { close } = open;
  open = null;
  close();
}

/** Drawn with what lies open in a list: it closes when the reader scrolls away from it, and not from another screen. */
export function ClosedByScroll({ onClose }: { onClose: () => void }) {
  const close = useEffectEvent(onClose);
  useFocusEffect(
    useCallback(() => {
      const own = { close: () => close() };
      open = own;
      return () => {
        if (open === own) open = null;
      };
    }, []),
  );
  return null;
}
