/*
 * Keeps the hot tags and whether loading them failed. Success replaces the tags and clears the
 * error, while a failure leaves the earlier tags in place.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '../shell/store/rootState';

export type HotTagsState = { isFetching: boolean; isHavingError: boolean; tags: string[] };

export const initialState: HotTagsState = { isFetching: false, isHavingError: false, tags: [] };

const hotTagsSlice = createSlice({
  name: 'hotTags',
  initialState,
  reducers: {
    getHotTagsSuccess: (state, { payload }: PayloadAction<{ tagName?: string }[]>) => {
      state.isHavingError = false;
      // flatMap flattens the empty array away, so entries with a missing or empty name vanish.
      state.tags = payload.flatMap(({ tagName }) => tagName || []);
    },
    getHotTagsFailure: (state) => {
      state.isHavingError = true;
    },
  },
});

export const { getHotTagsSuccess, getHotTagsFailure } = hotTagsSlice.actions;
export const { reducer } = hotTagsSlice;

export const getHotTagsSelector = (state: RootState) => state.hotTags.tags;
