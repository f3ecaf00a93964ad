/*
 * Gives the link service the device id and announces the first launch, on the first start only. On
 * later starts the promise resolves at once and the task still counts as completed.
 */
import { linkService } from '../../../../platform/linkService';
import { AppActions } from '../../../Config/appState';
import { getDeviceId } from '../../../Config/deviceIdentity';
import { useAppStore } from '../../store/hooks';
import { isAppFirstStartSelector } from '../startupSelectors';
import { useTaskRunner } from '../taskManager';

export function useFirstLaunchTask() {
  const { dispatch, getState } = useAppStore();

  useTaskRunner('firstLaunch', async () => {
    if (!isAppFirstStartSelector(getState())) return;
    linkService.setIdentity(getDeviceId());
    dispatch(AppActions.firstLaunch());
  });
}
