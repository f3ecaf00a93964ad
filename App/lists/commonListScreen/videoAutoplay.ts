import { useMemo, useRef, useState } from 'react';
import type { View } from 'react-native';
import { Metrics } from '../../design/styles/Metrics';
import { ArticleContentType, ListType } from '../listTypes';
import type { ViewableRow } from './commonListScreenProps';
import type { ListHost } from './listHost';
import { isSameRow, type ShownRow } from './shownList';

/** A card this close to the line counts as on it. */
const LINE_TOLERANCE = 8;

export interface AutoplayState {
  /** The videos on screen: other rows come and go without the list being drawn anew. */
  onScreenItems: readonly ShownRow[];
  /** The video on the line at 30 % of the screen's height. */
  onTop30PercentScreenItem: ShownRow | null;
  /** The last one there, which plays on until another takes its place. */
  preOnTop30PercentScreenItem: ShownRow | null;
}

interface VideoData {
  articleId?: string;
  contentType?: string;
  video?: { type?: string; videoId?: string | number } | null;
}
const videoDataOf = (row: ShownRow) => (row.data ?? {}) as VideoData;

/** Whether the row's card may hold a player, which then plays when pressed. */
const hasVideo = (row: ShownRow) => Boolean(videoDataOf(row).video);

/** A video that may start by itself. */
const isVideoItem = (row: ShownRow) => {
  const { contentType, video } = videoDataOf(row);
  return Boolean(video?.type) && contentType !== ArticleContentType.PHOTOSTORY;
};

export function isSameVideo(row: ShownRow, other: ShownRow | null): boolean {
  if (!other) return false;
  const one = videoDataOf(row);
  const two = videoDataOf(other);
  return (one.articleId ?? '') === two.articleId && (one.video?.videoId ?? '') === two.video?.videoId;
}

const isAmong = (rows: readonly ShownRow[], row: ShownRow) => rows.some((other) => isSameRow(other, row));

/** The state after a look at the screen; the same object when nothing changed. */
export function nextAutoplayState(
  state: AutoplayState,
  onScreenItems: readonly ShownRow[],
  onTop30PercentScreenItem: ShownRow | null,
): AutoplayState {
  const isUnchanged =
    onScreenItems.length === state.onScreenItems.length &&
    // A refresh brings equal rows anew, drawn by other views.
    onScreenItems.every((row, index) => row === state.onScreenItems[index]) &&
    onTop30PercentScreenItem === state.onTop30PercentScreenItem;
  if (isUnchanged) return state;
  const lastLineRow = state.onTop30PercentScreenItem ?? state.preOnTop30PercentScreenItem;
  const playsOn = !onTop30PercentScreenItem && lastLineRow !== null && isAmong(onScreenItems, lastLineRow);
  return {
    onScreenItems,
    onTop30PercentScreenItem,
    preOnTop30PercentScreenItem: playsOn ? lastLineRow : null,
  };
}

const measureIsAtTop30PercentScreen = (view: View) =>
  new Promise<boolean>((resolve) => {
    const line = Metrics.commonList.Top30Percent;
    view.measureInWindow((_x, y, _width, height) =>
      resolve(line >= y - LINE_TOLERANCE && line <= y + height + LINE_TOLERANCE),
    );
  });

/** Follows which cards are on screen, and which video of the video tab plays by itself. */
export function useVideoAutoplay(host: ListHost) {
  const [state, setState] = useState<AutoplayState>({
    onScreenItems: [],
    onTop30PercentScreenItem: null,
    preOnTop30PercentScreenItem: null,
  });
  const latestState = useRef(state);
  latestState.current = state;

  const routines = useMemo(() => {
    const cardViews = new Map<ShownRow, View>();

    async function getOnTop30PercentScreenItem(rows: readonly ShownRow[]): Promise<ShownRow | null> {
      const candidates = rows.filter((row) => isVideoItem(row) && cardViews.has(row));
      const onLine = await Promise.all(
        candidates.map((row) => measureIsAtTop30PercentScreen(cardViews.get(row)!)),
      );
      return candidates.findLast((_row, index) => onLine[index]) ?? null;
    }

    return {
      /** Keeps the view of a card, for measuring, as long as it is drawn. */
      registerCard: (row: ShownRow, view: View | null) => {
        if (view) cardViews.set(row, view);
        else cardViews.delete(row);
      },
      onViewableRowsChanged: async (viewable: readonly ViewableRow[]) => {
        if (viewable.length === 0 || host.now().state.app.deviceOrientation === 'LANDSCAPE') return;
        const rows = viewable.map(({ item }) => item as ShownRow).filter(hasVideo);
        const onTop30PercentScreenItem =
          host.now().listType === ListType.OTT_VIDEO ? await getOnTop30PercentScreenItem(rows) : null;
        setState((current) => nextAutoplayState(current, rows, onTop30PercentScreenItem));
      },
      onScroll: async () => {
        if (host.now().listType !== ListType.OTT_VIDEO) return;
        const onTop30PercentScreenItem = await getOnTop30PercentScreenItem(latestState.current.onScreenItems);
        setState((current) => nextAutoplayState(current, current.onScreenItems, onTop30PercentScreenItem));
      },
    };
  }, [host]);

  return { autoplay: state, ...routines };
}
