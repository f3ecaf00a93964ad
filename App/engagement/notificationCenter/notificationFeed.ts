/*
 * Reads a feed's notifications into list entries, and sends marks to it. Both exported functions
 * open the feed through openFeed, which takes the account and token from the state. A missing
 * token is thrown as a FeedRefusal, the same error that makes attempt in the API try again with a
 * new one.
 */
import { accountIdSelector } from '../../session/sessionSelectors';
import { notificationCenterTokenSelector } from '../../session/tokens/tokenSelectors';
import type { RootState } from '../../shell/store/rootState';
import { activityFeedClient } from '../activityFeed/activityFeedClient';
import { FeedRefusal } from '../activityFeed/FeedRefusal';
import { NOTIFICATION_LIMIT } from './notificationCenterConstants';
import type { NotificationActivityGroup, NotificationEntry } from './notificationGroup';
import { notificationsReply } from './notificationReply';
import { parseNotificationActivityData } from './parseNotification';

/** Notifications of this kind come without a text to show. */
const VERSION_WITHOUT_TEXT = '3.0';

/** Nothing without a login. */
function openFeed(state: RootState, feed: string) {
  const accountId = accountIdSelector(state);
  // Without an account the callers' ?. skips the request: reading gives an empty list, and marking
  // ends without an error.
  if (!accountId) return undefined;
  const token = notificationCenterTokenSelector(state, feed);
  if (!token) throw new FeedRefusal(`No token for the feed ${feed}`);
  return activityFeedClient.feed(feed, accountId, token);
}

/** One that can't be read costs only itself. */
function readGroup(group: NotificationActivityGroup): NotificationEntry[] {
  try {
    // The first activity decides for the whole group. An empty array vanishes in flatMap, and a
    // group without activities throws here and is dropped by the catch.
    return group.activities[0].version === VERSION_WITHOUT_TEXT ? [] : [parseNotificationActivityData(group)];
  } catch (error) {
    console.warn('A notification could not be read.', error);
    return [];
  }
}

export async function readNotifications(state: RootState, feed: string): Promise<NotificationEntry[]> {
  const reply = await openFeed(state, feed)?.get<{ results: NotificationActivityGroup[] }>(
    { limit: NOTIFICATION_LIMIT },
    notificationsReply,
  );
  if (!reply) return [];
  // Only the empty string is filtered out, the sign for what isn't worth showing; an entry whose
  // message is undefined stays.
  return reply.results.flatMap(readGroup).filter(({ message }) => message !== '');
}

/** The service marks notifications while it reads them. */
export async function markNotifications(
  state: RootState,
  feed: string,
  marks: { mark_read?: true | string[]; mark_seen?: string[] },
): Promise<void> {
  // The marks travel as options of an ordinary read, whose reply isn't used here.
  await openFeed(state, feed)?.get({ limit: NOTIFICATION_LIMIT, ...marks });
}
