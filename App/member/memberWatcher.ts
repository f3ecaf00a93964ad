import type { SagaIterator } from 'redux-saga';
import { fork, put, takeEvery } from 'redux-saga/effects';
import { logoutSuccess } from '../session/sessionState';
import { TicketsActions } from './tickets/ticketingState';
import { ticketsWatcher } from './tickets/ticketsSagas';
import { walletWatcher } from './wallet/walletSagas';
import { AccountIdTokenActions } from './wallet/walletV2State';

/** Nothing of a member, nor of what is still on its way, stays for the next one. */
function* forgetMember(): SagaIterator<void> {
  yield put(AccountIdTokenActions.reset());
  yield put(TicketsActions.resetTicketsByUser());
}

export function* memberWatcher(): SagaIterator<void> {
  yield fork(walletWatcher);
  yield fork(ticketsWatcher);
  yield takeEvery(logoutSuccess.type, forgetMember);
}
