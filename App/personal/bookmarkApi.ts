import { createApi } from '@reduxjs/toolkit/query/react';
import { memberApiPaths } from '../network/apiPaths';
import { mergeCommonParamsForNewApi } from '../network/httpConventions';
import { bearerHeader, createServiceBaseQuery } from '../network/serviceBaseQuery';
import { isSameMember } from '../session/sameMember';
import { userJwtSelector } from '../session/sessionSelectors';
import { type BookmarkItem, type StoredBookmark, toArticle, updateBookmark } from './bookmarkState';

export const bookmarkApi = createApi({
  reducerPath: 'bookmarkApi',
  baseQuery: createServiceBaseQuery({
    baseUrlKey: 'MEMBERSHIP_API_BASE_URL',
    getHeaders: (state) => bearerHeader(userJwtSelector(state)),
  }),
  endpoints: (build) => ({
    getSimpleBookmarkList: build.query<StoredBookmark[], void>({
      queryFn: async (_argument, api, _options, request) => {
        const isCurrent = isSameMember(api);
        const { data, error } = await request({
          url: memberApiPaths.memberBookmark,
          params: mergeCommonParamsForNewApi({ type: 'simple' }),
        });
        if (error) return { error };
        if (!isCurrent()) return { data: [] };
        const { items = [] } = (data ?? {}) as { items?: Partial<BookmarkItem>[] };
        const bookmarks = items
          .filter((item): item is BookmarkItem => Boolean(item.id && item.type))
          .map(toArticle);
        api.dispatch(updateBookmark(bookmarks));
        return { data: bookmarks };
      },
    }),
  }),
});

export const { useLazyGetSimpleBookmarkListQuery } = bookmarkApi;
