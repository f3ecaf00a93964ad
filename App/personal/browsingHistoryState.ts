import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

export type HistoryRecord = { type: string; itemId: string; title: string };
export type BrowsingHistoryState = {
  /** History keys by local day ("yyyy-MM-dd"), most recently opened first. */
  browsingHistories: Record<string, string[]>;
  browsingHistoryDetails: Record<string, HistoryRecord>;
};

export const initialState: BrowsingHistoryState = { browsingHistories: {}, browsingHistoryDetails: {} };

const browsingHistorySlice = createSlice({
  name: 'browsingHistory',
  initialState,
  reducers: {
    /** Drops the oldest entries beyond the limit, then the details nothing refers to any more. */
    cleanUpBrowsingHistory: (state, { payload: limit }: PayloadAction<number | null>) => {
      const days = state.browsingHistories;
      const total = Object.values(days).reduce((sum, keys) => sum + keys.length, 0);
      let excess = total - (limit ?? total);
      if (excess <= 0) return;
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
  },
});

export const { cleanUpBrowsingHistory } = browsingHistorySlice.actions;
export const { reducer } = browsingHistorySlice;
