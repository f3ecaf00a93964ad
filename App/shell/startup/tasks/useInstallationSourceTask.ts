/*
 * Sends one event with the app version, build number and installation source. It waits for the
 * tracking task, which initialises the tracker.
 */
import { EVT_ACTION, EVT_CATEGORY } from '../../../analytics/events';
import { getInstallationSource, Tracker } from '../../../analytics/Tracker';
import { getAppVersion } from '../../../Config/deviceIdentity';
import { useCompletionCheck, useTaskRunner } from '../taskManager';

async function trackAppVersion(buildNumber: number): Promise<void> {
  const installationSource = await getInstallationSource();
  Tracker.trackEvent(EVT_CATEGORY.SESSION, EVT_ACTION.APP_VERSION, {
    appVersion: getAppVersion(),
    buildNumber,
    installationSource,
  });
}

export function useInstallationSourceTask(buildNumber: number) {
  const areCompleted = useCompletionCheck();

  const reportVersion = async () => {
    // Not awaited: the task is completed at once, and a failed lookup is merely logged.
    trackAppVersion(buildNumber).catch((error) => console.warn('The app version was not tracked.', error));
  };
  useTaskRunner('installationSource', () => areCompleted('tracking') && reportVersion());
}
