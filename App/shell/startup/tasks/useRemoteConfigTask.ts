/*
 * Starts loading the remote configuration on every start, forced if the build has changed or an
 * earlier load has failed.
 */
import { AppActions } from '../../../Config/appState';
import { useAppStore } from '../../store/hooks';
import {
  appBuildNumberFromStoreSelector,
  isAllAppConfigLoadedSelector,
  remoteConfigFetchedSelector,
} from '../startupSelectors';
import { useReduxStateTaskRunner } from '../taskManager';

/** Only after an update does the start wait for the configuration. */
export function useRemoteConfigTask(buildNumber: number) {
  const { dispatch, getState } = useAppStore();
  const isBuildChanged = () => appBuildNumberFromStoreSelector(getState()) !== buildNumber;

  useReduxStateTaskRunner(
    'firebaseRemoteConfig',
    () => {
      const isForced = isBuildChanged() || !remoteConfigFetchedSelector(getState());
      dispatch(AppActions.loadAllRemoteConfig(isForced));
      return true;
    },
    [],
    () => !isBuildChanged() || isAllAppConfigLoadedSelector(getState()),
  );
}
