/*
 * Listens to a live feed for a signed-in member and passes new messages to the prompt presenter.
 * The account and token decide which feed is used; the switch, the network and the app state
 * decide whether it is subscribed to. An update is checked for its shape, made into a prompt item
 * and shown. The component renders nothing and works through its effects alone.
 */
import { useEffect, useMemo, useState } from 'react';
import { AppState } from '../../../platform/appState';
import { appConfigSelector } from '../../Config/configSelectors';
import { isInternetReachableSelector } from '../../network/networkSelectors';
import { accountIdSelector } from '../../session/sessionSelectors';
import { promptFeedTokenSelector } from '../../session/tokens/tokenSelectors';
import { useAppSelector } from '../../shell/store/hooks';
import type { RootState } from '../../shell/store/rootState';
import { keepShape } from '../../utilities/keepShape';
import { createPromptMessage } from './createPromptMessage';
import type { PromptMessageData } from './promptMessageData';
import { promptMessageHandle } from './promptMessageHandle';
import { livePrompt } from './promptReplies';

const PROMPT_FEED = 'promptfeed';

export const isEnabledSubscriptionSelector = (state: RootState): boolean =>
  appConfigSelector(state).promptMessage?.isEnabledSubscription ?? false;

/**
 * Takes only the first new activity of an update; one that doesn't fit the expected shape, or
 * gives no item, is passed over.
 */
function showFirst(update: { new?: PromptMessageData[] } | null): void {
  const activity = keepShape(update?.new?.[0], livePrompt);
  const item = activity && createPromptMessage({ ...activity, feedType: PROMPT_FEED });
  if (item) promptMessageHandle.show(item);
}

function useIsInBackground(): boolean {
  const [isInBackground, setIsInBackground] = useState(false);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      // Other states, such as 'inactive', keep the last answer, so a short interruption doesn't
      // end the subscription.
      if (state === 'active' || state === 'background') setIsInBackground(state === 'background');
    });
    return () => subscription.remove();
  }, []);
  return isInBackground;
}

/** Shows members the messages that the service sends while they use the app. */
export function PromptFeed(): null {
  const accountId = useAppSelector(accountIdSelector);
  const token = useAppSelector(promptFeedTokenSelector);
  const isEnabled = useAppSelector(isEnabledSubscriptionSelector);
  // Reachability that is not yet known counts as offline.
  const isOnline = useAppSelector(isInternetReachableSelector) === true;
  const isInBackground = useIsInBackground();

  // The same feed object is kept until the account or token changes; a new one at each render
  // would make both effects below run again.
  const feed = useMemo(() => {
    if (!accountId || !token) return undefined;
    // Loaded here, so the client's module is not evaluated by this component before there is an
    // account and a token.
    const { activityFeedClient } =
      require('../activityFeed/activityFeedClient') as typeof import('../activityFeed/activityFeedClient');
    return activityFeedClient.feed(PROMPT_FEED, accountId, token);
  }, [accountId, token]);

  useEffect(() => {
    // Repeated whenever the feed changes or the connection returns. A failure is dropped, and the
    // subscription below doesn't wait for the result.
    if (isOnline) feed?.follow(PROMPT_FEED, 'broadcast', { limit: 0 }).catch(() => undefined);
  }, [feed, isOnline]);

  useEffect(() => {
    // What subscribe returns becomes the effect's cleanup, so the old subscription ends before
    // another begins and when the component goes away.
    return isEnabled && isOnline && !isInBackground ? feed?.subscribe(showFirst) : undefined;
  }, [feed, isEnabled, isInBackground, isOnline]);

  return null;
}
