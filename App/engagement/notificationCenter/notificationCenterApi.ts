/*
 * Keeps notification lists as cached queries and marks their entries as read or seen. A query
 * reads the feed through attempt, which allows another try with a new token. A mark changes the
 * cached list first, through showMark, then tells the service, and undoes the change if that
 * fails. Queries and read marks both go through readMarks, so that a list asked for before a mark
 * doesn't bring the unread state back.
 */
import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import { createApi, fakeBaseQuery } from '@reduxjs/toolkit/query/react';
import { addToast } from '../../design/toast/toastrState';
import { t } from '../../localisation/i18n';
import { createLocalChanges } from '../../network/localChanges';
import { accountIdSelector } from '../../session/sessionSelectors';
import { type RequestApi, sendWithRenewal } from '../../session/tokens/renewal';
import type { AppDispatch } from '../../shell/store/hooks';
import type { RootState } from '../../shell/store/rootState';
import { FeedRefusal } from '../activityFeed/FeedRefusal';
import { DEFAULT_FEED } from './notificationCenterConstants';
import type { NotificationEntry } from './notificationGroup';

/**
 * The shape that RTK Query expects from a queryFn: failures are returned, not thrown, and as text,
 * because an Error object isn't serializable in the store.
 */
type Result<T> = { data: T } | { error: string };
/**
 * These are also field names of NotificationEntry, which lets showMark test and write the field by
 * the mark itself.
 */
type Mark = 'isRead' | 'isSeen';

// Loaded with the first request, since a start without a login needs none of it.
const loadFeed = () => require('./notificationFeed') as typeof import('./notificationFeed');

/** Once more with a new token when the feed refuses the old one. */
async function attempt<T>(api: RequestApi, run: (state: RootState) => Promise<T>): Promise<Result<T>> {
  // Kept beside the result, which holds only the error's text and no longer its class. Each failed
  // try sets it anew, so a later failure of another kind isn't taken for a refusal.
  let isRefused = false;
  const tryOnce = async (): Promise<Result<T>> => {
    try {
      // The state is read on each try, not once outside, so that a second try finds the renewed
      // token.
      return { data: await run(api.getState() as RootState) };
    } catch (error) {
      isRefused = error instanceof FeedRefusal;
      return { error: String(error) };
    }
  };
  return sendWithRenewal(api, 'activityFeed', tryOnce, (result) => 'error' in result && isRefused);
}

/** Only what is read: nothing shows that a notification was seen. */
const readMarks = createLocalChanges();

/** The list shows every mark at once, and takes back those that the service refused. */
export const notificationCenterApi = createApi({
  reducerPath: 'notificationCenterApi',
  baseQuery: fakeBaseQuery<string>(),
  tagTypes: ['Notification'],
  endpoints: (build) => ({
    getGetStreamNotifications: build.query<NotificationEntry[], { feed: string }>({
      queryFn: async ({ feed }, api) => {
        const now = () => api.getState() as RootState;
        // The account is noted before the wait. If it has changed when the reply comes, the
        // result, even an error, is swapped for an empty list, so that one member's notifications
        // don't end up in the next one's.
        const owner = accountIdSelector(now());
        const isOwned = () => accountIdSelector(now()) === owner;
        const result = await readMarks.ask(
          () => attempt(api, (state) => loadFeed().readNotifications(state, feed)),
          isOwned,
        );
        return isOwned() ? result : { data: [] };
      },
      providesTags: ['Notification'],
    }),
    markAllNotificationAsRead: build.mutation<null, { feeds: string[] }>({
      queryFn: async ({ feeds }, api) => {
        const { dispatch, getState } = api;
        // All feeds are marked in the cache before the first request goes out, and each undo has
        // the index of its feed.
        const undos = feeds.map((feed) => showMark('isRead', feed, dispatch, getState() as RootState));
        for (const [index, feed] of feeds.entries()) {
          const result = await readMarks.during(() =>
            attempt(api, (state) => loadFeed().markNotifications(state, feed, { mark_read: true })),
          );
          if ('error' in result) {
            // Feeds before this one were accepted and keep their marks. With three feeds and a
            // failure at index 1, undos 1 and 2 run, and the third feed is not sent.
            for (const undo of undos.slice(index)) undo();
            return result;
          }
        }
        dispatch(addToast({ title: t('markAllAsReadPrompt'), toastrType: 'SUCCESS' }));
        return { data: null };
      },
    }),
    markNotificationAsRead: build.mutation<null, { feed: string; id: string }>({
      queryFn: ({ feed, id }, api) => markOne('isRead', feed, id, api),
    }),
    markNotificationAsSeen: build.mutation<null, { feed: string; id: string }>({
      queryFn: ({ feed, id }, api) => markOne('isSeen', feed, id, api),
    }),
    /** For another member, or for nobody: lists in use load again. */
    resetNotification: build.mutation<null, void>({
      queryFn: (_argument, { dispatch }) => {
        // Empties the list at once, without waiting for the reload that the invalidated tag
        // starts. If that reload fails, the list stays empty.
        updateEntries(DEFAULT_FEED, dispatch, () => []);
        return { data: null };
      },
      invalidatesTags: ['Notification'],
    }),
  }),
});

function updateEntries(
  feed: string,
  dispatch: AppDispatch,
  update: (entries: NotificationEntry[]) => NotificationEntry[],
): void {
  // updateQueryData changes only a list that is already in the cache and does nothing for a feed
  // that was not queried. { feed } is the cache key, so it must match the query's argument.
  const { updateQueryData } = notificationCenterApi.util;
  dispatch(updateQueryData('getGetStreamNotifications', { feed }, update));
}

/** Marks one notification in the list, or all; gives the function that takes it back. */
function showMark(
  mark: Mark,
  feed: string,
  dispatch: AppDispatch,
  state: RootState,
  id?: string,
): () => void {
  const { select } = notificationCenterApi.endpoints.getGetStreamNotifications;
  // A feed that isn't loaded counts as empty; nothing is marked then, and the undo has nothing to
  // take back.
  const { data: entries = [] } = select({ feed })(state);
  // Takes only entries without the mark, so that an undo leaves older marks alone: with a read and
  // b unread, marking all gives ['b'], and the undo keeps a read. Without an id, entry.id is
  // compared with itself, which lets all entries through.
  const marked = entries
    .filter((entry) => !entry[mark] && (id ?? entry.id) === entry.id)
    .map((entry) => entry.id);
  // Works by id on the list as it is at the time of the call, so an undo also fits a list that was
  // reloaded in between.
  const set = (value: boolean) =>
    updateEntries(feed, dispatch, (list) =>
      list.map((entry) => (marked.includes(entry.id) ? { ...entry, [mark]: value } : entry)),
    );
  set(true);
  return () => set(false);
}

async function markOne(mark: Mark, feed: string, id: string, api: BaseQueryApi): Promise<Result<null>> {
  // Comes before the request, so the list changes without waiting for the service.
  const undo = showMark(mark, feed, api.dispatch, api.getState() as RootState, id);
  const tell = (marks: { mark_read: string[] } | { mark_seen: string[] }) =>
    attempt(api, (state) => loadFeed().markNotifications(state, feed, marks));
  // A list with one id marks just that notification, where true would mark all. Seen marks are
  // sent without readMarks, so they don't affect how a list is read.
  const result = await (mark === 'isRead'
    ? readMarks.during(() => tell({ mark_read: [id] }))
    : tell({ mark_seen: [id] }));
  if (!('error' in result)) return { data: null };
  undo();
  return result;
}

export const {
  useGetGetStreamNotificationsQuery,
  useMarkAllNotificationAsReadMutation,
  useMarkNotificationAsReadMutation,
  useMarkNotificationAsSeenMutation,
} = notificationCenterApi;
