/*
 * Asks for the segment ids unless those in the store are still fresh, and counts as done when they
 * have arrived or were not needed. It waits for the configuration, which says whether the
 * freshness check applies.
 */
import { useRef } from 'react';
import { aspSegmentFetchedSelector, aspSegmentRefreshTimeSelector } from '../../../Config/appSelectors';
import { AppActions } from '../../../Config/appState';
import { getDeviceId } from '../../../Config/deviceIdentity';
import { accountIdSelector, isLoggedInSelector } from '../../../session/sessionSelectors';
import { useAppStore } from '../../store/hooks';
import { shouldAspApiCalltimeCheckSelector } from '../startupSelectors';
import { useCompletionCheck, useReduxStateTaskRunner } from '../taskManager';

export function useSegmentTask() {
  const { dispatch, getState } = useAppStore();
  const areCompleted = useCompletionCheck();
  // Keeps across redraws whether a request was sent; without one there is no arrival to wait for.
  const isRequested = useRef(false);

  const start = () => {
    if (!areCompleted('firebaseRemoteConfig')) return false;
    const state = getState();
    // With the check switched off the ids are requested on every start.
    const isUpToDate =
      shouldAspApiCalltimeCheckSelector(state) && aspSegmentRefreshTimeSelector(state).getTime() > Date.now();
    if (isUpToDate) return true;
    isRequested.current = true;
    // False when logged out, and the device id is used instead.
    const accountId = isLoggedInSelector(state) && accountIdSelector(state);
    dispatch(AppActions.getAspSegmentIds(accountId ? { accountId } : { deviceId: getDeviceId() }));
    return true;
  };
  const isDone = () => !isRequested.current || aspSegmentFetchedSelector(getState());
  useReduxStateTaskRunner('fetchAspSegment', start, [], isDone);
}
