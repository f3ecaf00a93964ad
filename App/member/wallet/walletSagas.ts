/*
 * Fetches the wallet's account-id token on request and files the outcome in the store. The order
 * of the puts matters, since webViewVisibilitySelector reads the flags they set. A logout is
 * turned into a reset, which clears the state and also ends a fetch still running.
 */
import type { Action } from 'redux';
import type { SagaIterator } from 'redux-saga';
import { call, delay, put, race, select, take, takeEvery, takeLatest } from 'redux-saga/effects';
import type { ApiResult } from '../../network/httpClient';
import { accountIdSelector } from '../../session/sessionSelectors';
import { logoutSuccess } from '../../session/sessionState';
import { walletV2TokenSelector } from '../../session/tokens/tokenSelectors';
import { TokenTypes } from '../../session/tokens/tokensState';
import { WalletPavoApi } from './walletPavoApi';
import { AccountIdTokenActions, AccountIdTokenTypes } from './walletV2State';

const MAX_WAIT_FOR_SERVICE_TOKEN_MS = 2000;

function* fetchToken(api: ReturnType<typeof WalletPavoApi>): SagaIterator<string> {
  try {
    const accountId: string | undefined = yield select(accountIdSelector);
    if (!(yield select(walletV2TokenSelector))) {
      // Whichever comes first, the request goes out: the race's result is dropped, and the API
      // selects the service token itself.
      yield race([take(TokenTypes.GENERATE_TOKENS_SUCCESS), delay(MAX_WAIT_FOR_SERVICE_TOKEN_MS)]);
    }
    const result: ApiResult = yield call(api.generatePavoAccountIdToken, { accountId: accountId ?? '' });
    // A failed reply and one whose data is no string both become an empty token.
    return result.ok && typeof result.data === 'string' ? result.data : '';
  } catch (error) {
    // The page opens without the member rather than never.
    console.error(error);
    return '';
  }
}

function* generatePavoToken(api: ReturnType<typeof WalletPavoApi>, { type }: Action): SagaIterator<void> {
  // A reset only ends the fetch under way.
  if (type === AccountIdTokenTypes.RESET) return;
  // After a reset this closes the pages, until isFetched opens them again.
  yield put(AccountIdTokenActions.setIsLoggedIn(true));
  const token: string = yield call(fetchToken, api);
  yield put(AccountIdTokenActions.setAccountIdToken(token));
  // Last, so that the token is already in the store when the pages open.
  yield put(AccountIdTokenActions.setIsFetched(true));
}

/** Nothing of a member, nor of what is still on its way, stays for the next one. */
function* forgetMember(): SagaIterator<void> {
  yield put(AccountIdTokenActions.reset());
}

export function* walletV2RootSaga(): SagaIterator<void> {
  yield takeEvery(logoutSuccess.type, forgetMember);
  // One watcher for both types: a reset counts as the latest action and so cancels a fetch under
  // way, which two watchers would not do.
  yield takeLatest(
    [AccountIdTokenTypes.GENERATE_PAVO_TOKEN, AccountIdTokenTypes.RESET],
    generatePavoToken,
    WalletPavoApi(),
  );
}
