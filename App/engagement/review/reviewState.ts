/*
 * Counts the separate days on which the app was opened since the current wait began, and remembers
 * which wait that is. Opening the app adds at most one per day, and a new wait starts the count
 * again.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import dayjs from 'dayjs';
import type { RootState } from '../../shell/store/rootState';

export type ReviewDurationType =
  'firstShowDuration' | 'afterDismissDuration' | 'afterLikeDuration' | 'afterDislikeDuration';

export type ReviewState = {
  /** Local midnight of the last day counted; text once it has been through an older saved state. */
  lastAppOpenAt: Date | string | null;
  remainingReviewShownDurationType: ReviewDurationType;
  totalOpenAppDays: number;
};

export const initialState: ReviewState = {
  lastAppOpenAt: null,
  remainingReviewShownDurationType: 'firstShowDuration',
  totalOpenAppDays: 0,
};

const reviewSlice = createSlice({
  name: 'review',
  initialState,
  reducers: {
    updateLastAppOpenAtIfNeeded: (state) => {
      const today = dayjs().startOf('day');
      // Both sides are midnights, so calendar days count and not hours: opened at 23:00 and again
      // at 08:00, the difference is 1 and the day counts. A second opening on the same day gives 0
      // and a clock set back gives less, so neither does.
      if (state.lastAppOpenAt && today.diff(state.lastAppOpenAt, 'day') < 1) return;
      state.lastAppOpenAt = today.toDate();
      state.totalOpenAppDays += 1;
    },
    /** A new wait begins, with so many of its days counted already. */
    setRemainingReviewShownDurationType: (
      state,
      { payload }: PayloadAction<{ durationType: ReviewDurationType; openAppDays?: number }>,
    ) => {
      state.remainingReviewShownDurationType = payload.durationType;
      // `lastAppOpenAt` stays as it is, so a day already counted is not added to the new wait.
      state.totalOpenAppDays = payload.openAppDays ?? 0;
    },
  },
});

export const { setRemainingReviewShownDurationType, updateLastAppOpenAtIfNeeded } = reviewSlice.actions;
export const { reducer } = reviewSlice;

export const totalOpenAppDaysSelector = (state: RootState) => state.review.totalOpenAppDays;
