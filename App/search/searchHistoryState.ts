import { createSlice } from '@reduxjs/toolkit';

export type SearchHistoryState = { searchTerms: string[] };

export const searchHistoryInitialState: SearchHistoryState = { searchTerms: [] };

export const { reducer } = createSlice({
  name: 'searchHistory',
  initialState: searchHistoryInitialState,
  reducers: {},
});
