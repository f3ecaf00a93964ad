/*
 * Calls one hook per start-up task and gives each of them another pass whenever it is redrawn.
 * Redraws come from any change of the store, and from the loader when the task table changes.
 * Effects run in the order of the hook calls, so that order decides who gets a free slot first.
 */
import { useState, useSyncExternalStore } from 'react';
import { useStore } from 'react-redux';
import { getAppBuildNumber } from '../../Config/deviceIdentity';
import { useBuildNumberTask } from './tasks/useBuildNumberTask';
import { useFetchApiTask } from './tasks/useFetchApiTask';
import { useFirstLaunchTask } from './tasks/useFirstLaunchTask';
import { useInstallationSourceTask } from './tasks/useInstallationSourceTask';
import { useKeychainTask } from './tasks/useKeychainTask';
import { useRefreshTokenTask } from './tasks/useRefreshTokenTask';
import { useRemoteConfigTask } from './tasks/useRemoteConfigTask';
import { useSegmentTask } from './tasks/useSegmentTask';
import { useThirdLibsTask } from './tasks/useThirdLibsTask';
import { useTrackingTask } from './tasks/useTrackingTask';
import { useUpdateAdvertisingIdTask } from './tasks/useUpdateAdvertisingIdTask';
import { useUserPreferenceTask } from './tasks/useUserPreferenceTask';

/** Declares the start-up tasks in the order in which they are considered. It draws nothing. */
export function TaskRunner() {
  const store = useStore();
  useSyncExternalStore(store.subscribe, store.getState);
  const [buildNumber] = useState(getAppBuildNumber);

  // Tracking is asked first but begins late: it waits for fetchAspSegment, which waits for
  // firebaseRemoteConfig. The refreshToken task needs tracking, and UpdateReduxAppVersion needs
  // refreshToken.
  useTrackingTask();
  useRemoteConfigTask(buildNumber);
  useSegmentTask();
  useFirstLaunchTask();
  useRefreshTokenTask(buildNumber);
  useBuildNumberTask(buildNumber);
  useKeychainTask();
  useFetchApiTask();
  useUserPreferenceTask();
  useThirdLibsTask();
  useInstallationSourceTask(buildNumber);
  useUpdateAdvertisingIdTask();
  return null;
}
