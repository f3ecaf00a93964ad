/*
 * Defines the requests for popular tags and for pages of a category, made through one shared base
 * query. The two deliver differently: tags are dispatched to the hot tags state and the query
 * itself holds only null, while a category page is the query's own data. In both, a failed request
 * comes back as a returned error, not as a throw.
 */
import { createApi } from '@reduxjs/toolkit/query/react';
import type { ListOffset } from '../lists/commonListActions';
import type { FeedReply } from '../lists/feedClient';
import { feedReply } from '../lists/feedReplies';
import type { ListType } from '../lists/listTypes';
import { type MemberEventsPage, toMemberEventsPage } from '../member/zone/memberEvents';
import { newsfeedApiPaths } from '../network/apiPaths';
import { mergeCommonParamsForNewApi } from '../network/httpConventions';
import { createServiceBaseQuery } from '../network/serviceBaseQuery';
import { encodeText } from '../utilities/encodeText';
import { getHotTagsFailure, getHotTagsSuccess } from './hotTagsState';
import { hotTagsReply } from './searchReplies';

interface CategoryArticlesArguments {
  categoryId: number | string;
  /**
   * Not read by the request, but it is part of the arguments and so of the cache key.
   */
  listType: typeof ListType.CATEGORY_ARTICLE;
  /**
   * Each offset has its own cache entry. Leaving it out requests offset 0 as well, yet is cached
   * apart from an explicit 0.
   */
  offset?: ListOffset;
  usage?: 'memberzone' | '';
}

export const newsFeedApi = createApi({
  reducerPath: 'newsFeedApi',
  baseQuery: createServiceBaseQuery({ baseUrlKey: 'NEWSFEED_API_BASE_URL' }),
  endpoints: (build) => ({
    getHotTags: build.query<null, void>({
      extraOptions: { maxRetries: 0 },
      queryFn: async (_argument, { dispatch }, _options, request) => {
        const { data, error } = await request({
          url: newsfeedApiPaths.hotTags,
          params: mergeCommonParamsForNewApi(),
          reply: hotTagsReply,
        });
        if (error) {
          dispatch(getHotTagsFailure());
          return { error };
        }
        // A reply without items counts as success with an empty list. The dispatch happens only
        // when the request really runs, not when a cached result is served.
        dispatch(getHotTagsSuccess((data as { items?: { tagName?: string }[] }).items ?? []));
        return { data: null };
      },
    }),
    /** A page of a category. For the member zone its articles come as cards, otherwise as the feed sends them. */
    getCategoryArticles: build.query<FeedReply | MemberEventsPage, CategoryArticlesArguments>({
      extraOptions: { maxRetries: 0 },
      queryFn: async ({ categoryId, offset = 0, usage = '' }, _api, _options, request) => {
        const { data, error } = await request({
          url: `${newsfeedApiPaths.categoryArticleList}${encodeText(categoryId)}`,
          params: mergeCommonParamsForNewApi({ offset }),
          reply: feedReply,
        });
        if (error) return { error };
        const reply = data as FeedReply;
        return { data: usage === 'memberzone' ? toMemberEventsPage(reply) : reply };
      },
    }),
  }),
});

/**
 * The hook names are generated from the endpoint names, so renaming an endpoint renames its hook.
 */
export const { useGetCategoryArticlesQuery, useLazyGetCategoryArticlesQuery } = newsFeedApi;
