/*
 * Initialises the tracker from the store and hands it the user's segments. It waits for
 * fetchAspSegment so that newly fetched ids are included.
 */
import { Tracker } from '../../../analytics/Tracker';
import { bucketIdSelector, getAllSegmentsSelector } from '../../../Config/appSelectors';
import {
  accountIdSelector,
  allowToRefreshTokenSelector,
  isLoggedInSelector,
} from '../../../session/sessionSelectors';
import { useAppStore } from '../../store/hooks';
import { useCompletionCheck, useTaskRunner } from '../taskManager';

export function useTrackingTask() {
  const { getState } = useAppStore();
  const areCompleted = useCompletionCheck();

  const setUp = async () => {
    const state = getState();
    const accountId = accountIdSelector(state);
    const isNew = Tracker.init(bucketIdSelector(state));
    // The profile is set only when `init` returns true and the user is logged in with tokens that
    // may be refreshed.
    if (isNew && accountId && isLoggedInSelector(state) && allowToRefreshTokenSelector(state)) {
      Tracker.setProfile({ accountId });
    }
    const { segmentIds, syncedSegmentIds, syncedSegmentWhitelist } = getAllSegmentsSelector(state);
    Tracker.setSyncedSegmentIds(syncedSegmentIds);
    Tracker.setSyncedSegmentWhitelist(syncedSegmentWhitelist);
    Tracker.setSegmentIds(segmentIds);
    // It takes no argument, so the segment ids have to be set before it.
    Tracker.setSegmentIdsUserProperty();
  };
  useTaskRunner('tracking', () => areCompleted('fetchAspSegment') && setUp());
}
