import { AppActions } from '../../../Config/appState';
import { useAppStore } from '../../store/hooks';
import { appBuildNumberFromStoreSelector } from '../startupSelectors';
import { useTaskRunner } from '../taskManager';

/** From the next start on this build is no longer a new one. */
export function useBuildNumberTask(buildNumber: number) {
  const { dispatch, getState } = useAppStore();

  const start = async () => {
    if (appBuildNumberFromStoreSelector(getState()) !== buildNumber) {
      dispatch(AppActions.setAppBuildNumber(buildNumber));
    }
  };
  useTaskRunner('UpdateReduxAppVersion', start, ['refreshToken']);
}
