/*
 * Registers a startup task that sends the user preference event once its conditions hold; until
 * then the start function returns false and dispatches nothing.
 */
import { trackUserPreference } from '../../../analytics/userPreference';
import { isSubscriptionListFetched } from '../../../personal/myContentState';
import { isLoggedInSelector } from '../../../session/sessionSelectors';
import { useAppStore } from '../../store/hooks';
import { useCompletionCheck, useTaskRunner } from '../taskManager';

/** The event names the followed channels, so a member's list has to be there. */
export function useUserPreferenceTask() {
  const { dispatch, getState } = useAppStore();
  const areCompleted = useCompletionCheck();

  const start = () => {
    if (!areCompleted('fetchAPI', 'tracking')) return false;
    // A guest passes without a list: only a logged-in member whose list isn't fetched yet holds
    // the event back.
    if (isLoggedInSelector(getState()) && !isSubscriptionListFetched(getState())) return false;
    dispatch(trackUserPreference());
    return Promise.resolve();
  };
  useTaskRunner('trackUserPreference', start);
}
