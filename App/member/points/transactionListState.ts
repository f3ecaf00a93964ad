/*
 * Keeps the transaction history by month as it grows page by page, with what is needed to ask for
 * the next page. A request for page 1 empties the list, and a success adds its rows behind those
 * already there. A failure or a logout drops the rows altogether, so loading then starts over.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { logoutSuccess } from '../../session/sessionState';
import type { RootState } from '../../shell/store/rootState';
import type { TransactionsByMonth } from './pointTransaction';

export type TransactionListState = {
  errorMessage: string;
  fetching: boolean;
  hasError: boolean;
  hasNext: boolean;
  /** -1 after the last page, 0 after a failure. */
  nextPage: number;
  transactions: TransactionsByMonth;
};

export const initialState: TransactionListState = {
  errorMessage: '',
  fetching: false,
  hasError: false,
  hasNext: false,
  nextPage: 1,
  transactions: {},
};

type Page = Pick<TransactionListState, 'hasNext' | 'nextPage' | 'transactions'>;

const transactionListSlice = createSlice({
  name: 'transactionList',
  initialState,
  reducers: {
    transactionListRequest: (state, { payload }: PayloadAction<{ page: number }>) => {
      state.fetching = true;
      state.hasError = false;
      state.errorMessage = '';
      // For later pages the rows already loaded stay on view while the request runs.
      if (payload.page === 1) state.transactions = {};
    },
    transactionListSuccess: (state, { payload }: PayloadAction<Page>) => {
      state.fetching = false;
      state.hasError = false;
      state.errorMessage = '';
      state.hasNext = payload.hasNext;
      state.nextPage = payload.nextPage;
      for (const [month, rows] of Object.entries(payload.transactions)) {
        // A month can run across two pages, so its rows are joined and not replaced.
        const known = state.transactions[month] ?? [];
        // A transaction made since the last page moves its last rows on to this one.
        const ids = new Set(known.map(({ id }) => id).filter(Boolean));
        // With 4 and 3 known, a page with 3 and 2 gives 4, 3, 2. Missing ids are kept out of the
        // set, or one row without an id would make later ones look like doubles. New rows are
        // compared with the known ones of their month, not with each other.
        state.transactions[month] = [...known, ...rows.filter(({ id }) => !ids.has(id))];
      }
    },
    // Built from the initial state, so pages loaded before the failure are dropped as well.
    transactionListFailure: (_state, { payload }: PayloadAction<string>) => ({
      ...initialState,
      errorMessage: payload,
      hasError: true,
      nextPage: 0,
    }),
  },
  // The next member must not see this one's history; currencyApi for its part drops replies that
  // arrive after the logout.
  extraReducers: (builder) => builder.addCase(logoutSuccess, () => initialState),
});

export const { transactionListRequest, transactionListSuccess, transactionListFailure } =
  transactionListSlice.actions;
export const { reducer } = transactionListSlice;

export const transactionListFetchingSelector = (state: RootState) => state.transactionList.fetching;
export const transactionListErrorMessageSelector = (state: RootState) => state.transactionList.errorMessage;
export const transactionListHasErrorSelector = (state: RootState) => state.transactionList.hasError;
export const transactionListHasNextSelector = (state: RootState) => state.transactionList.hasNext;
export const transactionListNextPageSelector = (state: RootState) => state.transactionList.nextPage;
export const transactionListTransactionsSelector = (state: RootState) => state.transactionList.transactions;
