/*
 * Turns two kinds of dispatched action into calls of a tracker that is passed in. The root saga
 * starts a listener for each kind, and the workers read the account from the store and add default
 * fields before calling the tracker.
 */
import type { SagaIterator } from 'redux-saga';
import { all, call, select, takeEvery } from 'redux-saga/effects';
import { silenceSaga } from '../network/callWrappers';
import { accountIdSelector } from '../session/sessionSelectors';
import type { Payload } from './payloads/payloadText';
import type { Tracker } from './Tracker';

export const TrackingTypes = {
  TRACK_EVENT: 'T_TRACKING_TRACK_EVENT',
  TRACK_SCREEN_VIEW: 'T_TRACKING_TRACK_SCREEN_VIEW',
} as const;

interface TrackedEvent {
  category: string;
  action: string;
  value?: Payload;
}

export const TrackingActions = {
  // Leaving out isFillDefaultData means true, as the worker sets that default.
  trackEvent: (payload: TrackedEvent, isFillDefaultData?: boolean) => ({
    type: TrackingTypes.TRACK_EVENT,
    payload,
    isFillDefaultData,
  }),
  trackScreenView: (screenName: string) => ({ type: TrackingTypes.TRACK_SCREEN_VIEW, screenName }),
};

type TrackerCalls = Pick<typeof Tracker, 'trackEvent' | 'trackScreenView'>;

/** Lets store code track by dispatching. */
export function* TrackingSagas(tracker: TrackerCalls): SagaIterator<void> {
  function* trackEvent({
    payload,
    isFillDefaultData = true,
  }: ReturnType<typeof TrackingActions.trackEvent>): SagaIterator<void> {
    const accountId: string | undefined = yield select(accountIdSelector);
    // Without an account the key is left out altogether, not sent as undefined.
    const owner = accountId === undefined ? undefined : { account_id: accountId };
    const defaults = isFillDefaultData ? { ...owner, ts: Date.now() } : undefined;
    // The event's own values come last, so a ts or account_id given by the sender wins over the
    // default.
    yield call(tracker.trackEvent, payload.category, payload.action, { ...defaults, ...payload.value });
  }

  function* trackScreenView({
    screenName,
  }: ReturnType<typeof TrackingActions.trackScreenView>): SagaIterator<void> {
    yield call(tracker.trackScreenView, screenName);
  }

  // takeEvery starts a task for each action, so a quick series of events is tracked in full and
  // none cancels another.
  yield all([
    takeEvery(TrackingTypes.TRACK_EVENT, silenceSaga(trackEvent)),
    takeEvery(TrackingTypes.TRACK_SCREEN_VIEW, silenceSaga(trackScreenView)),
  ]);
}
