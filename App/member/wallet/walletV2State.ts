import { combineReducers } from '@reduxjs/toolkit';
import { Record as ImmutableRecord, type RecordOf } from 'immutable';

type AccountIdTokenFields = {
  /** Signs the member in at the wallet's pages; empty after a failed fetch. */
  token: string | null;
  isFetched: boolean;
  /** A fetch for a member has begun since the last reset. */
  isLoggedIn: boolean;
};
type AccountIdTokenState = RecordOf<AccountIdTokenFields>;
export type WalletV2State = { accountIdToken: AccountIdTokenState };

const AccountIdTokenRecord = ImmutableRecord<AccountIdTokenFields>(
  { token: null, isFetched: false, isLoggedIn: false },
  'AccountIdTokenRecord',
);

export const AccountIdTokenTypes = {
  RESET: 'WALLET_PAYMENT_RESET',
  SET_ACCOUNT_ID_TOKEN: 'WALLET_PAYMENT_SET_ACCOUNT_ID_TOKEN',
  SET_IS_FETCHED: 'WALLET_PAYMENT_SET_IS_FETCHED',
  SET_IS_LOGGED_IN: 'WALLET_PAYMENT_SET_IS_LOGGED_IN',
  GENERATE_PAVO_TOKEN: 'WALLET_PAYMENT_GENERATE_PAVO_TOKEN',
} as const;

export const AccountIdTokenActions = {
  reset: () => ({ type: AccountIdTokenTypes.RESET }),
  setAccountIdToken: (token: string) => ({ type: AccountIdTokenTypes.SET_ACCOUNT_ID_TOKEN, token }),
  setIsFetched: (isFetched: boolean) => ({ type: AccountIdTokenTypes.SET_IS_FETCHED, isFetched }),
  setIsLoggedIn: (isLoggedIn: boolean) => ({ type: AccountIdTokenTypes.SET_IS_LOGGED_IN, isLoggedIn }),
  generatePavoToken: () => ({ type: AccountIdTokenTypes.GENERATE_PAVO_TOKEN }),
};
type AccountIdTokenAction = ReturnType<(typeof AccountIdTokenActions)[keyof typeof AccountIdTokenActions]>;

function accountIdToken(
  state: AccountIdTokenState = AccountIdTokenRecord(),
  // The store hands every action to every reducer.
  incoming: { type: string },
): AccountIdTokenState {
  const action = incoming as AccountIdTokenAction;
  switch (action.type) {
    case AccountIdTokenTypes.RESET:
      return AccountIdTokenRecord();
    case AccountIdTokenTypes.SET_ACCOUNT_ID_TOKEN:
      return state.set('token', action.token);
    case AccountIdTokenTypes.SET_IS_FETCHED:
      return state.set('isFetched', action.isFetched);
    case AccountIdTokenTypes.SET_IS_LOGGED_IN:
      return state.set('isLoggedIn', action.isLoggedIn);
    default:
      return state;
  }
}

export const reducer = combineReducers({ accountIdToken });

export const accountIDTokenSelector = ({ accountIdToken: { token } }: WalletV2State) => token;
export const isFetchedSelector = ({ accountIdToken: { isFetched } }: WalletV2State) => isFetched;

/** Whether the member's wallet and coupon pages may open: their token has come, or none is on its way. */
export const webViewVisibilitySelector = ({ accountIdToken: { isFetched, isLoggedIn } }: WalletV2State) =>
  !isLoggedIn || isFetched;
