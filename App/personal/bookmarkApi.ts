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
import { isSameMember } from '../session/sameMember';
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

export const PAGE_SIZE = 10;

export const createBookmarkPayload = ({ id, type }: BookmarkItem) => ({ itemId: id, type });

/** How every bookmark is kept that the app makes, of a photo story as of any other article. */
export const toArticleBookmark = (articleId: string | number): BookmarkItem => ({
  id: Number(articleId),
  type: 'zelopgc_article',
});

const bookmarkChanges = createLocalChanges();

/** Tells the service of a change. What comes of it shows only to the member who made it. */
async function sendChange<Reply extends { error?: unknown }>(
  api: BaseQueryApi,
  request: () => PromiseLike<Reply> | Reply,
  onDone: () => void,
): Promise<Reply> {
  const isCurrent = isSameMember(api);
  const reply = await bookmarkChanges.during(request);
  if (isCurrent()) {
    if (reply.error) api.dispatch(addToast({ title: t('errorHappenRetry'), toastrType: 'ERROR' }));
    else onDone();
  }
  return reply;
}

export const bookmarkApi = createApi({
  reducerPath: 'bookmarkApi',
  baseQuery: createServiceBaseQuery({
    baseUrlKey: 'MEMBERSHIP_API_BASE_URL',
    getHeaders: (state) => bearerHeader(userJwtSelector(state)),
  }),
  endpoints: (build) => ({
    /** Adds one item: the first of the list. */
    addBookmark: build.mutation<null, BookmarkItem[]>({
      queryFn: async (items, api, _options, request) => {
        if (items.length === 0) return { data: null };
        const add = () =>
          request({
            method: 'POST',
            url: memberApiPaths.memberBookmark,
            params: mergeCommonParamsForNewApi(createBookmarkPayload(items[0])),
          });
        const { error } = await sendChange(api, add, () => {
          api.dispatch(updateBookmark(items));
          api.dispatch(addToast({ title: t('bookmarked'), toastrType: 'SUCCESS' }));
        });
        return error ? { error } : { data: null };
      },
    }),
    removeBookmark: build.mutation<ReturnType<typeof createBookmarkPayload>[], BookmarkItem[]>({
      queryFn: async (items, api, _options, request) => {
        const sent = items.map(createBookmarkPayload);
        if (items.length === 0) return { data: sent };
        const remove = () =>
          request({
            method: 'DELETE',
            url: memberApiPaths.memberRemoveBookmark,
            params: mergeCommonParamsForNewApi(),
            body: { items: sent },
          });
        const { error } = await sendChange(api, remove, () => {
          api.dispatch(removeBookmark(items));
          api.dispatch(addToast({ title: t('bookmarkRemoved'), toastrType: 'SUCCESS' }));
        });
        return error ? { error } : { data: sent };
      },
    }),
    removeAllBookmark: build.mutation<null, void>({
      queryFn: async (_argument, api, _options, request) => {
        const removeAll = () =>
          request({
            method: 'DELETE',
            url: memberApiPaths.memberRemoveAllBookmarks,
            params: mergeCommonParamsForNewApi(),
          });
        const { error } = await sendChange(api, removeAll, () => api.dispatch(removeAllBookmark()));
        return error ? { error } : { data: null };
      },
    }),
    getBookmarkList: build.query<BookmarkPage, { limit?: number; offset?: number }>({
      queryFn: async ({ limit = PAGE_SIZE, offset }, _api, _options, request) => {
        const ask = () =>
          request({
            url: memberApiPaths.memberBookmark,
            params: mergeCommonParamsForNewApi({ limit, offset }),
            reply: bookmarkPageReply,
          });
        const { data, error } = await bookmarkChanges.ask(ask);
        if (error) return { error };
        const reply = data as { items: FeedItem[]; nextOffset?: number };
        const nextOffset = reply.nextOffset ?? -1;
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
        if (!isCurrent()) return { data: [] };
        const bookmarks = (data as { items: BookmarkItem[] }).items.map(toArticle);
        api.dispatch(updateBookmark(bookmarks));
        return { data: bookmarks };
      },
    }),
  }),
});

export const {
  useAddBookmarkMutation,
  useGetBookmarkListQuery,
  useGetSimpleBookmarkListQuery,
  useLazyGetBookmarkListQuery,
  useLazyGetSimpleBookmarkListQuery,
  useRemoveAllBookmarkMutation,
  useRemoveBookmarkMutation,
} = bookmarkApi;
