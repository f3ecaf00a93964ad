import { createSelector, createSlice, current, type PayloadAction } from '@reduxjs/toolkit';
import dayjs, { type Dayjs } from 'dayjs';
import type { Media } from '../article/renderObjects/media';
import type { RootState } from '../shell/store/rootState';

/** What a list needs to draw an opened item without asking for it. */
export type HistoryRecord = {
  /** "article", "videostory", "photostory" or "issue". */
  type: string;
  itemId: string;
  title?: string;
  mainImage?: Media;
  mainCategory?: string;
  /** Unix seconds. */
  publishTime?: number;
  isFeatured?: boolean;
  /** Of a video, in seconds. */
  duration?: number | null;
};
export type BrowsingHistoryState = {
  /** History keys by local day ("yyyy-MM-dd"), most recently opened first. */
  browsingHistories: Record<string, string[]>;
  browsingHistoryDetails: Record<string, HistoryRecord>;
};

export const initialState: BrowsingHistoryState = { browsingHistories: {}, browsingHistoryDetails: {} };

const ARTICLE_KINDS = ['article', 'videostory', 'photostory'];

/** Names a local day; later days have greater keys. */
export const dayKey = (time: Dayjs): string => time.format('YYYY-MM-DD');

export const historyKey = (type: string, itemId: string) => `${type}_${itemId}`;

/** The stored key of an item. An article is named without its kind. */
export function historyRecordChecker(
  state: BrowsingHistoryState,
  itemType: string,
  itemId: string,
): string | undefined {
  const kinds = itemType === 'article' ? ARTICLE_KINDS : [itemType];
  const candidates = kinds.map((kind) => historyKey(kind, itemId));
  return Object.keys(state.browsingHistoryDetails).find((key) => candidates.includes(key));
}

/** Details go with the last entry that names them. */
function filterEntries(
  state: BrowsingHistoryState,
  isKept: (key: string, day: string) => boolean,
): BrowsingHistoryState {
  const { browsingHistories, browsingHistoryDetails } = current(state);
  const days = Object.entries(browsingHistories)
    .map(([day, keys]) => [day, keys.filter((key) => isKept(key, day))] as const)
    .filter(([, keys]) => keys.length > 0);
  const listed = new Set(days.flatMap(([, keys]) => keys));
  const details = Object.entries(browsingHistoryDetails).filter(([key]) => listed.has(key));
  return { browsingHistories: Object.fromEntries(days), browsingHistoryDetails: Object.fromEntries(details) };
}

const browsingHistorySlice = createSlice({
  name: 'browsingHistory',
  initialState,
  reducers: {
    addBrowsingHistory: (state, { payload }: PayloadAction<HistoryRecord>) => {
      const today = dayKey(dayjs());
      const key = historyKey(payload.type, payload.itemId);
      const earlier = (state.browsingHistories[today] ?? []).filter((other) => other !== key);
      state.browsingHistories[today] = [key, ...earlier];
      state.browsingHistoryDetails[key] = payload;
    },
    removeTargetHistory: (
      state,
      { payload: { itemType, itemId } }: PayloadAction<{ itemType: string; itemId: string }>,
    ) => {
      const removed = historyRecordChecker(current(state), itemType, itemId);
      return removed === undefined ? state : filterEntries(state, (key) => key !== removed);
    },
    /** Drops the oldest entries beyond the limit, then the details nothing refers to any more. */
    cleanUpBrowsingHistory: (state, { payload: limit }: PayloadAction<number | null>) => {
      const days = state.browsingHistories;
      const total = Object.values(days).reduce((sum, keys) => sum + keys.length, 0);
      let excess = total - (limit ?? total);
      if (!(excess > 0)) return;
      for (const day of Object.keys(days).sort()) {
        if (excess <= 0) break;
        const dropped = Math.min(excess, days[day].length);
        excess -= dropped;
        if (dropped === days[day].length) delete days[day];
        else days[day].splice(-dropped);
      }
      const keptKeys = new Set(Object.values(days).flat());
      for (const key of Object.keys(state.browsingHistoryDetails)) {
        if (!keptKeys.has(key)) delete state.browsingHistoryDetails[key];
      }
    },
    /** Each selected entry is named by its day, "|" and its history key. */
    batchRemoveSelectedHistory: (state, { payload }: PayloadAction<string[]>) => {
      const removed = new Set(payload);
      return filterEntries(state, (key, day) => !removed.has(`${day}|${key}`));
    },
    removeAllHistory: () => initialState,
  },
});

export const {
  addBrowsingHistory,
  batchRemoveSelectedHistory,
  cleanUpBrowsingHistory,
  removeAllHistory,
  removeTargetHistory,
} = browsingHistorySlice.actions;
export const { reducer } = browsingHistorySlice;

/** The opened items by day, both the latest first. */
export const browsingHistoryListSelector = createSelector(
  (state: RootState) => state.browsingHistory,
  ({ browsingHistories, browsingHistoryDetails }) =>
    new Map(
      Object.keys(browsingHistories)
        .sort()
        .reverse()
        .map((day) => [day, browsingHistories[day].flatMap((key) => browsingHistoryDetails[key] ?? [])]),
    ),
);
