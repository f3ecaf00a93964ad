/*
 * Describes a transaction list that is read page by page from page 1 and grouped by month. The
 * slice declares no case reducers, so its reducer hands back the state it gets.
 */
import { createSlice } from '@reduxjs/toolkit';
import type { PointTransaction } from './myMembershipPointState';

export type TransactionListState = {
  errorMessage: string;
  fetching: boolean;
  hasError: boolean;
  hasNext: boolean;
  nextPage: number;
  /** By month ("MM-yyyy"), in the order the months were first met. */
  transactions: Record<string, PointTransaction[]>;
};

export const initialState: TransactionListState = {
  errorMessage: '',
  fetching: false,
  hasError: false,
  hasNext: false,
  nextPage: 1,
  transactions: {},
};

export const { reducer } = createSlice({ name: 'transactionList', initialState, reducers: {} });
