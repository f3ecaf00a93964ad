import type { RefObject } from 'react';

interface ScrollableList {
  scrollToIndex(params: { index: number; animated: boolean; viewPosition: number }): unknown;
}

interface VideoAutoplayConfig {
  flatListRef: RefObject<ScrollableList | null>;
  isItemPlayable: (index: number) => boolean;
}

const CANDIDATES_AHEAD = 4;
const TARGET_VIEW_POSITION = 0.3;

/** Moves a list on when a video ends; what stands there then plays by the list's own rules. */
export class VideoAutoplayHelper {
  constructor(private readonly config: VideoAutoplayConfig) {}

  onVideoStop(index: number) {
    const { flatListRef, isItemPlayable } = this.config;
    for (let target = index + 1; target <= index + CANDIDATES_AHEAD; target += 1) {
      if (!isItemPlayable(target)) continue;
      flatListRef.current?.scrollToIndex({
        index: target,
        animated: true,
        viewPosition: TARGET_VIEW_POSITION,
      });
      return;
    }
  }
}
