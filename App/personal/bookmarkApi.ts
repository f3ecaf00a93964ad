/*
 * Reads and changes the member's bookmarks at the membership service and keeps the app's own list
 * of them in step. The three mutations share `sendChange`, which notes the reader's wish, waits
 * its turn, sends the request and stores the change only when confirmed. Both queries go through
 * the same `bookmarkChanges`, so that a list requested before a change doesn't bring back the old
 * state. Wishes live outside the store and end with the login.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import { createApi } from '@reduxjs/toolkit/query/react';
import { type FeedItem, handleFeedItems } from '../article/renderObjects/feedItems';
import { addToast } from '../design/toast/toastrState';
import type { ListItem } from '../lists/listTypes';
import { t } from '../localisation/i18n';
import { memberApiPaths } from '../network/apiPaths';
import { mergeCommonParamsForNewApi } from '../network/httpConventions';
import { createLocalChanges } from '../network/localChanges';
import { bearerHeader, createServiceBaseQuery } from '../network/serviceBaseQuery';
import { isSameMember, onLoginEnd } from '../session/sameMember';
import { userJwtSelector } from '../session/sessionSelectors';
import {
  type BookmarkItem,
  removeAllBookmark,
  removeBookmark,
  type StoredBookmark,
  toArticle,
  updateBookmark,
} from './bookmarkState';
import { bookmarkPageReply, simpleBookmarksReply } from './personalReplies';

interface BookmarkPage {
  isFirstFetch: boolean;
  isEndOfList: boolean;
  listItemInfos: ListItem[];
  /** Below 0 at the end. */
  nextOffset: number;
}

/**
 * Also the least that `useBookmarkPages` asks for in a reload.
 */
export const PAGE_SIZE = 10;

export const createBookmarkPayload = ({ id, type }: BookmarkItem) => ({ itemId: id, type });

/** How every bookmark is kept that the app makes, of a photo story as of any other article. */
export const toArticleBookmark = (articleId: string | number): BookmarkItem => ({
  id: Number(articleId),
  type: 'zelopgc_article',
});

/**
 * One instance for changes and lists alike; with separate ones, a list couldn't notice a change
 * made while it was loading.
 */
const bookmarkChanges = createLocalChanges();

/** What the reader wants with an article while the service hasn't answered, by its id. */
const wishes = new Map<string, { isBookmarked: boolean }>();
// The next member must not see the pending presses of the one before.
onLoginEnd(() => wishes.clear());

/** Whether an article will be bookmarked, which shows only later: a press on its bookmark undoes that. */
export const willBeBookmarked = (articleId: string | number, isBookmarked: boolean): boolean =>
  wishes.get(String(articleId))?.isBookmarked ?? isBookmarked;

interface BookmarkChange<Reply> {
  items: BookmarkItem[];
  isBookmarked: boolean;
  request: () => PromiseLike<Reply> | Reply;
  /** Stores the change once the service has confirmed it. */
  stored: UnknownAction;
  /**
   * A key for `t`. Without it a success stays silent, as when all bookmarks are removed.
   */
  successKey?: string;
}

/** Tells the service of a change. What comes of it shows only to the member who made it. */
async function sendChange<Reply extends { error?: unknown }>(
  api: BaseQueryApi,
  { items, isBookmarked, request, stored, successKey }: BookmarkChange<Reply>,
): Promise<Reply['error']> {
  const { dispatch } = api;
  // Taken before the first wait, so that it stands for the member who made the change, whoever is
  // signed in when the reply comes.
  const isCurrent = isSameMember(api);
  const ids = items.map(({ id }) => String(id));
  // A new object for each change, as its identity later tells whether the wish is still this
  // change's own. All its ids share it.
  const wish = { isBookmarked };
  // Has to happen before the wait for a turn, or a quick second press would repeat the first
  // instead of undoing it.
  for (const id of ids) wishes.set(id, wish);
  // Changes to the same article run one after another, so the service gets the last press last;
  // those to other articles needn't wait.
  const error = await bookmarkChanges.inTurn(ids, async (isOvertaken) => {
    const reply = await request();
    // After a change of member neither the stored bookmarks nor a message may come from the old
    // request.
    if (!isCurrent()) return reply.error;
    // Comes before the check for a later change: the service has accepted this one, and if the
    // later one fails, the store still shows what the service holds.
    if (!reply.error) dispatch(stored);
    // Of a change that the reader has undone meanwhile he hears nothing.
    if (isOvertaken()) return reply.error;
    if (reply.error) dispatch(addToast({ title: t('errorHappenRetry'), toastrType: 'ERROR' }));
    else if (successKey) dispatch(addToast({ title: t(successKey), toastrType: 'SUCCESS' }));
    return reply.error;
  });
  // A later press may have replaced the wish. If an addition ends while a removal of the same
  // article waits, the removal's wish stays until that is done too.
  for (const id of ids) if (wishes.get(id) === wish) wishes.delete(id);
  return error;
}

/**
 * The base query reaches each `queryFn` as its fourth argument, `request`. Every `queryFn` has to
 * return an object with either `data` or `error`, which is why the errors are wrapped below.
 */
export const bookmarkApi = createApi({
  reducerPath: 'bookmarkApi',
  baseQuery: createServiceBaseQuery({
    baseUrlKey: 'MEMBERSHIP_API_BASE_URL',
    // The token is read from the state that is passed in, not fixed when the API is created.
    getHeaders: (state) => bearerHeader(userJwtSelector(state)),
  }),
  endpoints: (build) => ({
    /** Adds one item: the first of the list. */
    addBookmark: build.mutation<null, BookmarkItem[]>({
      queryFn: async (items, api, _options, request) => {
        // An empty list counts as done without a request; the payload below needs a first item.
        if (items.length === 0) return { data: null };
        const error = await sendChange(api, {
          items,
          isBookmarked: true,
          request: () =>
            request({
              method: 'POST',
              url: memberApiPaths.memberBookmark,
              params: mergeCommonParamsForNewApi(createBookmarkPayload(items[0])),
            }),
          stored: updateBookmark(items),
          successKey: 'bookmarked',
        });
        return error ? { error } : { data: null };
      },
    }),
    removeBookmark: build.mutation<ReturnType<typeof createBookmarkPayload>[], BookmarkItem[]>({
      queryFn: async (items, api, _options, request) => {
        // Built once, for the request's body and for the result, so the caller gets back exactly
        // what was sent.
        const sent = items.map(createBookmarkPayload);
        if (items.length === 0) return { data: sent };
        const error = await sendChange(api, {
          items,
          isBookmarked: false,
          request: () =>
            request({
              method: 'DELETE',
              url: memberApiPaths.memberRemoveBookmark,
              params: mergeCommonParamsForNewApi(),
              body: { items: sent },
            }),
          stored: removeBookmark(items),
          successKey: 'bookmarkRemoved',
        });
        return error ? { error } : { data: sent };
      },
    }),
    removeAllBookmark: build.mutation<null, void>({
      queryFn: async (_argument, api, _options, request) => {
        // No ids means no wish is noted, so `willBeBookmarked` doesn't change while this request
        // runs.
        const error = await sendChange(api, {
          items: [],
          isBookmarked: false,
          request: () =>
            request({
              method: 'DELETE',
              url: memberApiPaths.memberRemoveAllBookmarks,
              params: mergeCommonParamsForNewApi(),
            }),
          stored: removeAllBookmark(),
        });
        return error ? { error } : { data: null };
      },
    }),
    getBookmarkList: build.query<BookmarkPage, { limit?: number; offset?: number }>({
      extraOptions: { isAwaited: true },
      // Without a limit a page has `PAGE_SIZE` items; a reload of 25 listed bookmarks passes 25
      // instead.
      queryFn: async ({ limit = PAGE_SIZE, offset }, _api, _options, request) => {
        // A function and not a started request, since it is called again when a change makes the
        // first answer outdated.
        const ask = () =>
          request({
            url: memberApiPaths.memberBookmark,
            params: mergeCommonParamsForNewApi({ limit, offset }),
            reply: bookmarkPageReply,
          });
        const { data, error } = await bookmarkChanges.ask(ask);
        if (error) return { error };
        const reply = data as { items?: FeedItem[]; nextOffset?: number };
        // A missing or null offset becomes -1, so a single test for below 0 finds the end.
        const nextOffset = reply.nextOffset ?? -1;
        // Only an undefined offset marks a first page, which replaces the list; 0 would be
        // appended like a later page. `useBookmarkPages` therefore turns 0 into undefined.
        return {
          data: {
            isFirstFetch: offset === undefined,
            isEndOfList: nextOffset < 0,
            listItemInfos: handleFeedItems(reply.items),
            nextOffset,
          },
        };
      },
    }),
    getSimpleBookmarkList: build.query<StoredBookmark[], void>({
      // `useBookmarkPages` starts this query without using its result and relies on the update of
      // the stored bookmarks that it makes on the way.
      queryFn: async (_argument, api, _options, request) => {
        const isCurrent = isSameMember(api);
        const ask = () =>
          request({
            url: memberApiPaths.memberBookmark,
            params: mergeCommonParamsForNewApi({ type: 'simple' }),
            reply: simpleBookmarksReply,
          });
        const { data, error } = await bookmarkChanges.ask(ask, isCurrent);
        if (error) return { error };
        // The answer belongs to a member who is no longer the current one, so it is neither stored
        // nor returned.
        if (!isCurrent()) return { data: [] };
        const { items = [] } = data as { items?: BookmarkItem[] };
        const bookmarks = items.map(toArticle);
        // Runs only after both checks above, so a failed request leaves the stored bookmarks
        // untouched.
        api.dispatch(updateBookmark(bookmarks));
        return { data: bookmarks };
      },
    }),
  }),
});

/**
 * The hooks are generated from the endpoints' names, so renaming an endpoint renames its hooks.
 */
export const {
  useAddBookmarkMutation,
  useGetBookmarkListQuery,
  useGetSimpleBookmarkListQuery,
  useLazyGetBookmarkListQuery,
  useLazyGetSimpleBookmarkListQuery,
  useRemoveAllBookmarkMutation,
  useRemoveBookmarkMutation,
} = bookmarkApi;
