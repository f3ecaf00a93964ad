/*
 * Keeps a slice whose reducers follow one referral request. The request raises fetching and clears
 * the last outcome, then success or failure lowers it and records the new one. These three leave
 * the balance, expiry and transaction fields alone; only the reset touches the whole state.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

export type PointTransaction = {
  amount: number;
  createdAt: string;
  createdAtTs: number;
  description: string;
  direction: string;
  id: string | number;
};

export type MyMembershipPointState = {
  balance: number;
  errorMessage: string;
  expiredDate: string;
  expiredPoint: number;
  fetching: boolean;
  hasError: boolean;
  isPhoneBinded: boolean;
  isWhitelisted: boolean;
  referralsErrorMessage: string;
  referralsSuccess: boolean;
  transactions: PointTransaction[];
};

export const initialState: MyMembershipPointState = {
  balance: 0,
  errorMessage: '',
  expiredDate: '',
  expiredPoint: 0,
  fetching: false,
  hasError: false,
  isPhoneBinded: false,
  isWhitelisted: false,
  referralsErrorMessage: '',
  referralsSuccess: false,
  transactions: [],
};

const myMembershipPointSlice = createSlice({
  name: 'myMembershipPoint',
  initialState,
  reducers: {
    // The reducer ignores the payload, but its type makes the action creator require a string.
    referralsRequest: (state, _action: PayloadAction<string>) => {
      state.fetching = true;
      state.referralsSuccess = false;
      state.referralsErrorMessage = '';
    },
    referralsSuccess: (state) => {
      state.fetching = false;
      state.referralsSuccess = true;
      state.referralsErrorMessage = '';
    },
    referralsFailure: (state, { payload }: PayloadAction<string>) => {
      state.fetching = false;
      state.referralsSuccess = false;
      state.referralsErrorMessage = payload;
    },
    // Returning the initial object replaces the whole state, fetching included. It cancels
    // nothing, so an outcome dispatched after the reset is still written.
    resetMyMembershipPoint: () => initialState,
  },
});

export const { referralsRequest, referralsSuccess, referralsFailure, resetMyMembershipPoint } =
  myMembershipPointSlice.actions;
export const { reducer } = myMembershipPointSlice;
