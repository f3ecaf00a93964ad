/*
 * Starts the wallet and ticket sagas as attached forks, so an uncaught error in one also cancels
 * the other.
 */
import type { SagaIterator } from 'redux-saga';
import { fork } from 'redux-saga/effects';
import { ticketsWatcher } from './tickets/ticketsSagas';
import { walletV2RootSaga } from './wallet/walletSagas';

export function* memberWatcher(): SagaIterator<void> {
  yield fork(walletV2RootSaga);
  yield fork(ticketsWatcher);
}
