/*
 * Holds the member's points balance with the latest transactions, and beside them the outcome of
 * sending a referral code. currencyApi moves the balance part from request to success or failure.
 * The referral part has its own result fields but shares the fetching flag, so either flow makes
 * the balance read as not yet known.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '../../shell/store/rootState';
import { convertNumberWithCommas } from '../../utilities/numberText';
import type { PointTransaction } from './pointTransaction';

export type MyMembershipPointState = {
  balance: number;
  errorMessage: string;
  /**
   * Empty when the service names no date.
   */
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

type PointBalance = Pick<
  MyMembershipPointState,
  'balance' | 'expiredDate' | 'expiredPoint' | 'isPhoneBinded' | 'isWhitelisted' | 'transactions'
>;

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

/**
 * Put back at a request and at a failure, so that an earlier balance can't pass for the current
 * one.
 */
const NO_BALANCE = { balance: 0, expiredDate: '', expiredPoint: 0 };

const myMembershipPointSlice = createSlice({
  name: 'myMembershipPoint',
  initialState,
  reducers: {
    // Transactions and phone flag stay as they were; the screen hides them while fetching is true.
    myMembershipPointRequest: (state) => ({
      ...state,
      ...NO_BALANCE,
      errorMessage: '',
      fetching: true,
      hasError: false,
    }),
    myMembershipPointSuccess: (state, { payload }: PayloadAction<PointBalance>) => ({
      ...state,
      ...payload,
      errorMessage: '',
      fetching: false,
      hasError: false,
    }),
    // The transactions stay in the state here too, behind the error; the two flags fall back to
    // false.
    myMembershipPointFailure: (state, { payload }: PayloadAction<string>) => ({
      ...state,
      ...NO_BALANCE,
      errorMessage: payload,
      fetching: false,
      hasError: true,
      isPhoneBinded: false,
      isWhitelisted: false,
    }),
    // The referral code travels in the action and is not stored; the reducer just marks the start
    // and clears the last outcome.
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
    resetMyMembershipPoint: () => initialState,
  },
});

export const {
  myMembershipPointRequest,
  myMembershipPointSuccess,
  myMembershipPointFailure,
  referralsRequest,
  referralsSuccess,
  referralsFailure,
  resetMyMembershipPoint,
} = myMembershipPointSlice.actions;
export const { reducer } = myMembershipPointSlice;

export const myPointStateSelector = (state: RootState) => state.myMembershipPoint;

/** As the reader sees it: the 0 of a balance that is on its way or failed to come is none. */
export const shownBalanceSelector = ({ myMembershipPoint }: RootState): string =>
  myMembershipPoint.fetching || myMembershipPoint.hasError
    ? '–'
    : convertNumberWithCommas(myMembershipPoint.balance);
