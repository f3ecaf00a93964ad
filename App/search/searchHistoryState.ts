/*
 * Keeps the latest search terms, newest first and each once, and offers a selector that falls back
 * to an empty list.
 */
import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '../shell/store/rootState';

export type SearchHistoryState = { searchTerms: string[] };

export const searchHistoryInitialState: SearchHistoryState = { searchTerms: [] };

const MAX_SEARCH_TERMS = 10;

const searchHistorySlice = createSlice({
  name: 'searchHistory',
  initialState: searchHistoryInitialState,
  reducers: {
    searchHistoryAdd: (state, { payload: term }: PayloadAction<string>) => {
      // Leaving the draft untouched makes Immer return the same state, and a repeated term keeps
      // its place. Case counts, so "Term 5" and "term 5" are two entries.
      if (state.searchTerms.includes(term)) return;
      state.searchTerms = [term, ...state.searchTerms].slice(0, MAX_SEARCH_TERMS);
    },
    // Removes a single term; emptying the whole list is left to `searchHistoryReset`.
    searchHistoryClear: (state, { payload: term }: PayloadAction<string>) => {
      state.searchTerms = state.searchTerms.filter((other) => other !== term);
    },
    searchHistoryReset: () => searchHistoryInitialState,
  },
});

export const { searchHistoryAdd, searchHistoryClear, searchHistoryReset } = searchHistorySlice.actions;
export const { reducer } = searchHistorySlice;

const NO_TERMS: string[] = [];

export const getPreviousSearchTermsSelector = createSelector(
  (state: RootState) => state.searchHistory.searchTerms,
  (terms) => (Array.isArray(terms) ? terms : NO_TERMS),
);
