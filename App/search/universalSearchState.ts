/*
 * Stores the last submitted keyword together with its time, and one action replaces both at once.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { getCurrentMSTimeStamp } from '../utilities/dateTime';

export type UniversalSearchState = {
  /** The last submitted search. */
  keyword: string;
  /** When it was submitted, in Unix seconds. */
  searchTimeStamp: number;
};

export const initialState: UniversalSearchState = { keyword: '', searchTimeStamp: 0 };

const universalSearchSlice = createSlice({
  name: 'universalSearch',
  initialState,
  reducers: {
    searchUpdateKeyword: {
      // Reading the clock here keeps the reducer pure, so replaying an action gives the same
      // state. The value is in seconds, whatever the helper's name suggests.
      prepare: (keyword: string) => ({ payload: { keyword, searchTimeStamp: getCurrentMSTimeStamp() } }),
      reducer: (_state, { payload }: PayloadAction<UniversalSearchState>) => payload,
    },
  },
});

export const { searchUpdateKeyword } = universalSearchSlice.actions;
export const { reducer } = universalSearchSlice;
