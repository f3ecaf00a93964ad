/*
 * Finds the row of a video that has ended and hands its index to the autoplay helper, reading rows
 * through a ref so that neither the helper nor the callback is rebuilt when they change.
 */
import { useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import { VideoAutoplayHelper } from '../cards/VideoAutoplayHelper';
import { type ListItem, ListItemType } from '../listTypes';
import type { ListHost } from './listHost';
import { isSameRow, type ShownRow } from './shownList';
import type { ListScroll } from './useListScroll';

/** Brings the next video into place when one ends, where the host wants that. */
export function useNextVideo(host: ListHost, listRef: ListScroll['listRef'], rows: readonly ShownRow[]) {
  const latestRows = useRef(rows);
  useLayoutEffect(() => {
    latestRows.current = rows;
  });
  const helper = useMemo(() => {
    const isItemPlayable = (index: number) => {
      const row = latestRows.current[index];
      // An index past the end gives undefined and counts as not playable, as does an ad row.
      return row !== undefined && row.type !== ListItemType.AD;
    };
    return new VideoAutoplayHelper({ flatListRef: listRef, isItemPlayable });
  }, [listRef]);

  return useCallback(
    (item: ListItem) => {
      // The list may have been refreshed while the video played; a row that is gone gives -1 and
      // nothing follows.
      const index = latestRows.current.findIndex((row) => isSameRow(row, item));
      if (index >= 0 && host.now().props.enableAutoPlayNext) helper.onVideoStop(index);
    },
    [host, helper],
  );
}
