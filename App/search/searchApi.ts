/*
 * Fetches the hot news list through RTK Query and turns both lists of the reply into list items.
 * The request carries the device id as a parameter and a bearer header made from the token in the
 * store. Components read the outcome through the generated hook.
 */
import { createApi } from '@reduxjs/toolkit/query/react';
import { type FeedItem, handleFeedItems } from '../article/renderObjects/feedItems';
import { getDeviceId } from '../Config/deviceIdentity';
import type { ListItem } from '../lists/listTypes';
import { newsfeedApiPaths } from '../network/apiPaths';
import { mergeCommonParamsForNewApi } from '../network/httpConventions';
import { bearerHeader, createServiceBaseQuery } from '../network/serviceBaseQuery';
import { userJwtSelector } from '../session/sessionSelectors';
import { predictionReply } from './searchReplies';

export interface Prediction {
  items: ListItem[];
  buCards: ListItem[];
}

/** What the site gateway expects a reader to look for. */
export const searchApi = createApi({
  reducerPath: 'searchApi',
  baseQuery: createServiceBaseQuery({
    baseUrlKey: 'ZELO_SITE_GATEWAY_API_BASE_URL',
    // Taking the token from the state keeps it from being fixed when the module loads.
    getHeaders: (state) => bearerHeader(userJwtSelector(state)),
  }),
  refetchOnMountOrArgChange: true,
  // With no argument, all users of the query share one cache entry, which is fetched again on each
  // new mount.
  endpoints: (build) => ({
    getHotNewsList: build.query<Prediction, void>({
      query: () => ({
        url: newsfeedApiPaths.hotNewsList,
        params: mergeCommonParamsForNewApi({ deviceId: getDeviceId() }),
        reply: predictionReply,
      }),
      // Either list may be absent from the reply, in which case `handleFeedItems` receives
      // undefined.
      transformResponse: ({ buCards, items }: { items?: FeedItem[]; buCards?: FeedItem[] }) => ({
        items: handleFeedItems(items),
        buCards: handleFeedItems(buCards),
      }),
    }),
  }),
});

export const { useGetHotNewsListQuery } = searchApi;
