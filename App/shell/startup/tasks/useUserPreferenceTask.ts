import { trackUserPreference } from '../../../analytics/userPreference';
import { isSubscriptionListFetched } from '../../../personal/myContentState';
import { isLoggedInSelector } from '../../../session/sessionSelectors';
import { useAppStore } from '../../store/hooks';
import { useTaskRunner } from '../taskManager';

/** The event names the followed channels, so a member's list has to be there. */
export function useUserPreferenceTask() {
  const { dispatch, getState } = useAppStore();

  const start = () => {
    if (isLoggedInSelector(getState()) && !isSubscriptionListFetched(getState())) return undefined;
    dispatch(trackUserPreference());
    return Promise.resolve();
  };
  useTaskRunner('trackUserPreference', start, ['fetchAPI', 'tracking']);
}
