/*
 * Registers a startup task that looks up the advertising identifier and puts it in the store. The
 * lookup isn't awaited, so the task ends before the answer comes, and a failure only leaves a
 * warning.
 */
import { AppActions } from '../../../Config/appState';
import { getAdvertisingId } from '../../../Config/deviceIdentity';
import { useAppStore } from '../../store/hooks';
import { useTaskRunner } from '../taskManager';

export function useUpdateAdvertisingIdTask() {
  const { dispatch } = useAppStore();

  useTaskRunner('updateAdvertisingId', async () => {
    getAdvertisingId()
      .then((id) => dispatch(AppActions.setAdvertisingId(id)))
      .catch((error) => console.warn('There is no advertising id.', error));
  });
}
