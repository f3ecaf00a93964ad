/*
 * Sets up the outside services once tracking is ready. The work is only set going here, so the
 * task is completed without waiting for any of it, and failures are logged one by one.
 */
import { facebookSdk } from '../../../../platform/facebookSdk';
import { getOneSignalSubscriptionId } from '../../../../platform/pushService';
import { EVT_ACTION, EVT_CATEGORY } from '../../../analytics/events';
import { Tracker } from '../../../analytics/Tracker';
import { getAdvertisingId } from '../../../Config/deviceIdentity';
import { updateThirdPartySetting } from '../../../engagement/updateThirdPartySetting';
import { accountIdSelector, isLoggedInSelector } from '../../../session/sessionSelectors';
import { useAppStore } from '../../store/hooks';
import { useCompletionCheck, useTaskRunner } from '../taskManager';

async function trackDeviceIds(): Promise<void> {
  const playerId = await getOneSignalSubscriptionId();
  // Without a subscription id no event is sent, and the advertising id is not looked up.
  if (!playerId) return;
  const advertisingId = await getAdvertisingId();
  Tracker.trackEvent(EVT_CATEGORY.SESSION, EVT_ACTION.USER_ID, {
    advertising_id: advertisingId,
    player_id: playerId,
  });
}

const logFailure = (error: unknown) => console.warn('An outside service was not set up.', error);

export function useThirdLibsTask() {
  const { getState } = useAppStore();
  const areCompleted = useCompletionCheck();

  const setUp = async () => {
    const state = getState();
    updateThirdPartySetting(isLoggedInSelector(state) ? accountIdSelector(state) : undefined);
    trackDeviceIds().catch(logFailure);
    // The first catch lets the SDK be initialised even if the tracking permission step fails; the
    // last one logs a failure of the initialisation itself.
    facebookSdk.allowAdvertiserTracking().catch(logFailure).then(facebookSdk.initialize).catch(logFailure);
  };
  useTaskRunner('thirdLibsConfig', () => areCompleted('tracking') && setUp());
}
