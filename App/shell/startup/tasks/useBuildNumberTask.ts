/*
 * Writes the running build number to the store, once the refreshToken task is completed. That task
 * and the remote configuration compare the stored number with this build, so an earlier write
 * would hide the update from them.
 */
import { AppActions } from '../../../Config/appState';
import { useAppStore } from '../../store/hooks';
import { appBuildNumberFromStoreSelector } from '../startupSelectors';
import { useCompletionCheck, useTaskRunner } from '../taskManager';

/** From the next start on this build is no longer a new one. */
export function useBuildNumberTask(buildNumber: number) {
  const { dispatch, getState } = useAppStore();
  const areCompleted = useCompletionCheck();

  const storeBuildNumber = async () => {
    if (appBuildNumberFromStoreSelector(getState()) !== buildNumber) {
      dispatch(AppActions.setAppBuildNumber(buildNumber));
    }
  };
  useTaskRunner('UpdateReduxAppVersion', () => areCompleted('refreshToken') && storeBuildNumber());
}
