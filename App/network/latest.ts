import type { Action } from 'redux';
import type { SagaIterator } from 'redux-saga';
import { takeLatest } from 'redux-saga/effects';
import { silenceSaga } from './callWrappers';

/**
 * Runs the routine for the latest action of the type. An error that the routine doesn't handle ends that run
 * and not the watching.
 */
export const latest = (type: string, routine: (action: never) => SagaIterator<unknown>) =>
  takeLatest(type, silenceSaga(routine) as (action: Action) => SagaIterator<void>);
