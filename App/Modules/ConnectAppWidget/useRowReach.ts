import { useEffect, useRef } from 'react';
import { Dimensions, type View } from 'react-native';
import { TRACKING_LIST_CONFIG } from '../../analytics/events';

const { ITEM_VISIBLE_PERCENT_THRESHOLD, MINIMUM_VIEW_TIME } = TRACKING_LIST_CONFIG;
const LOOK_EVERY_MS = MINIMUM_VIEW_TIME / 4;

/**
 * Tells each row that stays in the window long enough, once in the component's life. The rows stand in a
 * list of the host, which can't report them one by one: so they are looked up in the window.
 */
export function useRowReach(rowCount: number, isWatching: boolean, onReach: (index: number) => void) {
  const rows = useRef<(View | null)[]>([]);
  const reached = useRef(new Set<number>());
  const latestOnReach = useRef(onReach);
  useEffect(() => {
    latestOnReach.current = onReach;
  });

  useEffect(() => {
    if (!isWatching) return undefined;
    const seenSince = new Map<number, number>();
    const timer = setInterval(() => {
      const windowHeight = Dimensions.get('window').height;
      const waiting = Array.from({ length: rowCount }, (_, index) => index).filter(
        (index) => !reached.current.has(index),
      );
      if (waiting.length === 0) clearInterval(timer);
      for (const index of waiting) {
        rows.current[index]?.measureInWindow((_x, top, _width, height) => {
          const shown = Math.min(top + height, windowHeight) - Math.max(top, 0);
          if (!height || (shown / height) * 100 < ITEM_VISIBLE_PERCENT_THRESHOLD) {
            seenSince.delete(index);
            return;
          }
          const since = seenSince.get(index) ?? Date.now();
          seenSince.set(index, since);
          if (Date.now() - since < MINIMUM_VIEW_TIME || reached.current.has(index)) return;
          reached.current.add(index);
          latestOnReach.current(index);
        });
      }
    }, LOOK_EVERY_MS);
    return () => clearInterval(timer);
  }, [rowCount, isWatching]);

  return (index: number) => (row: View | null) => {
    rows.current[index] = row;
  };
}
