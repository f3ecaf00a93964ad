import { linkService } from '../../../../platform/linkService';
import { AppActions } from '../../../Config/appState';
import { getDeviceId } from '../../../Config/deviceIdentity';
import { useAppStore } from '../../store/hooks';
import { isAppFirstStartSelector } from '../startupSelectors';
import { useTaskRunner } from '../taskManager';

const LINK_SESSION_MS = 10000;

export function useFirstLaunchTask() {
  const { dispatch, getState } = useAppStore();

  useTaskRunner('firstLaunch', async () => {
    if (!isAppFirstStartSelector(getState())) return;
    linkService.setIdentity(getDeviceId());
    linkService.setSessionTimeToLive(LINK_SESSION_MS);
    dispatch(AppActions.firstLaunch());
  });
}
