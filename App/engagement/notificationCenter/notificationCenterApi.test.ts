/*
 * Tests marks and lists of the notification API on a session store, with the feed client replaced
 * by one mock, get, which answers both reading and marking. start logs a member in and loads three
 * groups; the one of version 3.0 is dropped, so two unread ones are left. The tests then follow
 * the unread count through the selector while get succeeds, fails or is held back.
 */
import { loginSuccess } from '../../session/sessionState';
import { createGate, createSessionStore, flushReplies, loginReply } from '../../session/sessionTestSupport';
import { activityFeedClient } from '../activityFeed/activityFeedClient';
import { notificationCenterApi } from './notificationCenterApi';
import { unreadNotificationCountSelector } from './notificationCenterSelectors';

const { endpoints } = notificationCenterApi;
const feed = 'userfeed';
const get = jest.fn();
type Dispatch = Awaited<ReturnType<typeof start>>['dispatch'];
/**
 * start replaces this once it has a store; the reset after a test clears the cache and its timers.
 */
let endTimers = () => {};
jest.spyOn(activityFeedClient, 'feed').mockImplementation(() => ({ get }) as never);

const group = (id: string, version = '2.0') => ({
  id,
  is_read: false,
  updated_at: '2024-05-01T00:00:00',
  activities: [{ version, contents: { zh_hk: 'text' } }],
});

async function start() {
  // The mock is shared, so replies and calls left from an earlier test are cleared first.
  get.mockReset().mockResolvedValue({ results: [group('a'), group('b'), group('c', '3.0')] });
  const store = createSessionStore();
  const reply = loginReply(7);
  store.dispatch(loginSuccess({ ...reply, tokens: { ...reply.tokens, getStreamV8: 'feed-token' } }));
  await store.dispatch(endpoints.getGetStreamNotifications.initiate({ feed }));
  endTimers = () => store.dispatch(notificationCenterApi.util.resetApiState());
  return {
    ...store,
    countUnread: () => unreadNotificationCountSelector(store.getState()),
    getToasts: () => store.actions.filter((type) => type === 'toastr/addToast').length,
  };
}

afterEach(() => endTimers());

// Each row holds a name, the mark, the unread count that it leaves out of two, and the mark_read
// value that the service must get: true for all, a list of ids for one.
test.each([
  [
    'all',
    (dispatch: Dispatch) => dispatch(endpoints.markAllNotificationAsRead.initiate({ feeds: [feed] })),
    0,
    true,
  ],
  [
    'one',
    (dispatch: Dispatch) => dispatch(endpoints.markNotificationAsRead.initiate({ feed, id: 'a' })),
    1,
    ['a'],
  ],
])(
  '%s marked as read: shown at once, and taken back when the service fails',
  async (_name, mark, left, sent) => {
    const { countUnread, dispatch, getToasts } = await start();
    expect(countUnread()).toBe(2);
    // Only the next call fails. A plain Error is no FeedRefusal, so it doesn't count as a reason
    // to try again with a new token.
    get.mockRejectedValueOnce(new Error('down'));
    const failing = mark(dispatch);
    // One microtask lets the mutation begin; the count must have dropped by then, before the
    // failure is handled.
    await Promise.resolve();
    expect(countUnread()).toBe(left);
    await failing;
    expect([countUnread(), getToasts()]).toEqual([2, 0]);

    await mark(dispatch);
    expect(countUnread()).toBe(left);
    // Only marking all shows a toast, and only when it succeeds.
    expect(getToasts()).toBe(left === 0 ? 1 : 0);
    expect(get).toHaveBeenLastCalledWith({ limit: 100, mark_read: sent });
  },
);

test('a list from before a mark leaves the notification read', async () => {
  const { countUnread, dispatch } = await start();
  const gate = createGate();
  // This reply has both notifications unread and is held until the mark is done. Taken as it is,
  // it would bring the count back to 2.
  get.mockImplementationOnce(() => gate.opened.then(() => ({ results: [group('a'), group('b')] })));
  const reading = dispatch(endpoints.getGetStreamNotifications.initiate({ feed }, { forceRefetch: true }));
  get.mockResolvedValue({ results: [{ ...group('a'), is_read: true }, group('b')] });
  await dispatch(endpoints.markNotificationAsRead.initiate({ feed, id: 'a' }));
  gate.open();
  await reading;
  expect(countUnread()).toBe(1);
});

test('a list belongs to one member: it is empty for the next until theirs has come', async () => {
  const { countUnread, dispatch } = await start();
  // The next member's own read fails, so the 0 can't come from a fresh list.
  get.mockRejectedValue(new Error('down'));
  dispatch(loginSuccess(loginReply(8)));
  dispatch(endpoints.resetNotification.initiate());
  await flushReplies();
  expect(countUnread()).toBe(0);
});
