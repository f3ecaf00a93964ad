import { useRef } from 'react';
import { aspSegmentFetchedSelector, aspSegmentRefreshTimeSelector } from '../../../Config/appSelectors';
import { AppActions } from '../../../Config/appState';
import { getDeviceId } from '../../../Config/deviceIdentity';
import { accountIdSelector, isLoggedInSelector } from '../../../session/sessionSelectors';
import { useAppStore } from '../../store/hooks';
import { shouldAspApiCalltimeCheckSelector } from '../startupSelectors';
import { useReduxStateTaskRunner } from '../taskManager';

export function useSegmentTask() {
  const { dispatch, getState } = useAppStore();
  const isRequested = useRef(false);

  const start = () => {
    const state = getState();
    const isUpToDate =
      shouldAspApiCalltimeCheckSelector(state) && aspSegmentRefreshTimeSelector(state).getTime() > Date.now();
    if (isUpToDate) return;
    isRequested.current = true;
    const accountId = isLoggedInSelector(state) && accountIdSelector(state);
    dispatch(AppActions.getAspSegmentIds(accountId ? { accountId } : { deviceId: getDeviceId() }));
  };
  const isDone = () => !isRequested.current || aspSegmentFetchedSelector(getState());
  useReduxStateTaskRunner('fetchAspSegment', start, isDone, ['firebaseRemoteConfig']);
}
