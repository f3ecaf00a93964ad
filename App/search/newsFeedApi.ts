import { createApi } from '@reduxjs/toolkit/query/react';
import { newsfeedApiPaths } from '../network/apiPaths';
import { mergeCommonParamsForNewApi } from '../network/httpConventions';
import { createServiceBaseQuery } from '../network/serviceBaseQuery';
import { getHotTagsFailure, getHotTagsSuccess } from './hotTagsState';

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
        });
        if (error) {
          dispatch(getHotTagsFailure());
          return { error };
        }
        dispatch(getHotTagsSuccess((data as { items?: { tagName?: string }[] } | null)?.items ?? []));
        return { data: null };
      },
    }),
  }),
});
