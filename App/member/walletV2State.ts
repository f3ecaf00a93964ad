/*
 * Keeps an account-id token record at its defaults and offers selectors over it. The reducer
 * returns the state it was given for every action. With isLoggedIn false, the visibility selector
 * therefore answers true.
 */
import { combineReducers } from '@reduxjs/toolkit';
import { Record as ImmutableRecord, type RecordOf } from 'immutable';
import type { UnknownAction } from 'redux';

type AccountIdTokenFields = { token: string | null; isFetched: boolean; isLoggedIn: boolean };
export type AccountIdTokenState = RecordOf<AccountIdTokenFields>;
export type WalletV2State = { accountIdToken: AccountIdTokenState };

/**
 * Called without values, the factory gives a record of these defaults, which is the reducer's
 * initial state.
 */
export const AccountIdTokenRecord = ImmutableRecord<AccountIdTokenFields>(
  { token: null, isFetched: false, isLoggedIn: false },
  'AccountIdTokenRecord',
);

function accountIdToken(state: AccountIdTokenState = AccountIdTokenRecord(), _action: UnknownAction) {
  // The same reference goes back, so combineReducers sees no change.
  return state;
}

export const reducer = combineReducers({ accountIdToken });

export const accountIDTokenSelector = ({ accountIdToken: { token } }: WalletV2State) => token;

/** Whether the member's wallet and coupon pages may open: their token has come, or none is on its way. */
export const webViewVisibilitySelector = ({ accountIdToken: { isFetched, isLoggedIn } }: WalletV2State) =>
  !isLoggedIn || isFetched;
