import { createSlice } from '@reduxjs/toolkit';

export type UniversalSearchState = { keyword: string; searchTimeStamp: number };

export const initialState: UniversalSearchState = { keyword: '', searchTimeStamp: 0 };

export const { reducer } = createSlice({ name: 'universalSearch', initialState, reducers: {} });
