/*
 * Returns a function that tracks one merge step with the account id, a timestamp and the device
 * id.
 */
import { EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { getDeviceId } from '../../Config/deviceIdentity';
import { accountIdSelector } from '../../session/sessionSelectors';
import { useAppStore } from '../../shell/store/hooks';
import { getCurrentMSTimeStamp } from '../../utilities/dateTime';

/** Counts a step of merging two accounts, under the account of that moment. */
export function useTrackAccountMerge() {
  // The state is read when a step is tracked, not when the component renders, so a pop-up answered
  // late still reports the current account.
  const { getState } = useAppStore();
  return (action: string, details?: object) =>
    Tracker.trackEvent(EVT_CATEGORY.ACCOUNT_MERGE, action, {
      account_id: accountIdSelector(getState()),
      ts: getCurrentMSTimeStamp(),
      uid: getDeviceId(),
      ...details,
    });
}
