import { useCallback, useEffect, useRef } from 'react';
import { Dimensions, type View } from 'react-native';
import { TRACKING_LIST_CONFIG } from '../../analytics/events';

const { ITEM_VISIBLE_PERCENT_THRESHOLD, MINIMUM_VIEW_TIME } = TRACKING_LIST_CONFIG;
const LOOK_DELAY_MS = MINIMUM_VIEW_TIME / 4;

/**
 * Tells each row that stays in the window long enough, once in the component's life. The rows stand in a
 * list of the host, which can't report them one by one: so they are looked up in the window, whenever the host
 * says with `onMoved` that they may have moved there, and as long as one is in view that isn't told yet.
 */
export function useRowReach(rowCount: number, isWatching: boolean, onReach: (index: number) => void) {
  const rows = useRef<(View | null)[]>([]);
  const reached = useRef(new Set<number>());
  const lookSoon = useRef<() => void>(undefined);
  const latestOnReach = useRef(onReach);
  useEffect(() => {
    latestOnReach.current = onReach;
  });

  useEffect(() => {
    if (!isWatching) return undefined;
    const seenSince = new Map<number, number>();
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOver = false;

    const judge = (index: number, top: number, height: number) => {
      const shown = Math.min(top + height, Dimensions.get('window').height) - Math.max(top, 0);
      if (!height || (shown / height) * 100 < ITEM_VISIBLE_PERCENT_THRESHOLD) {
        seenSince.delete(index);
        return;
      }
      const since = seenSince.get(index) ?? Date.now();
      seenSince.set(index, since);
      if (Date.now() - since < MINIMUM_VIEW_TIME) {
        plan();
        return;
      }
      reached.current.add(index);
      latestOnReach.current(index);
    };
    const look = () => {
      timer = undefined;
      for (let index = 0; index < rowCount; index += 1) {
        if (reached.current.has(index)) continue;
        rows.current[index]?.measureInWindow((_x, top, _width, height) => {
          if (!isOver && !reached.current.has(index)) judge(index, top, height);
        });
      }
    };
    const plan = () => {
      timer ??= setTimeout(look, LOOK_DELAY_MS);
    };

    lookSoon.current = plan;
    plan();
    return () => {
      isOver = true;
      lookSoon.current = undefined;
      clearTimeout(timer);
    };
  }, [rowCount, isWatching]);

  const watchRow = (index: number) => (row: View | null) => {
    rows.current[index] = row;
  };
  const onMoved = useCallback(() => lookSoon.current?.(), []);
  return { watchRow, onMoved };
}
