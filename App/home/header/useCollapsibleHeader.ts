import { useEffect, useMemo, useState } from 'react';
import type { Animated } from 'react-native';
import { HeaderMotion, type ScrollPosition } from './headerMotion';

/** What ties a header block to the lists under it. */
export interface CollapsibleAnimation {
  /** How far the block can slide up. */
  animationDistance: number;
  /** The block's full height, which lists keep free at their top. */
  contentPaddingTop: number;
  scrollY: Animated.Value;
  headerTranslateYStyle: { transform: [{ translateY: Animated.Value }] };
  onScroll(event: ScrollPosition): void;
  onScrollEndDrag(): void;
  /** Shows the whole block at once. */
  resetHeaderPosition(): void;
}

export function useCollapsibleHeader(animationDistance: number, contentPaddingTop = 0): CollapsibleAnimation {
  const [motion] = useState(() => new HeaderMotion());
  useEffect(() => {
    motion.setDistance(animationDistance);
  }, [motion, animationDistance]);
  useEffect(() => motion.stop, [motion]);

  return useMemo(
    () => ({
      animationDistance,
      contentPaddingTop,
      scrollY: motion.scrollY,
      headerTranslateYStyle: { transform: [{ translateY: motion.translateY }] },
      onScroll: motion.onScroll,
      onScrollEndDrag: motion.onScrollEndDrag,
      resetHeaderPosition: motion.reset,
    }),
    [motion, animationDistance, contentPaddingTop],
  );
}
