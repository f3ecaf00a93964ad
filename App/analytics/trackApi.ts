/*
 * Defines the API slice that posts push feedback to the tracking server. The mutation starts the
 * request and succeeds at once, while retries go on in the background.
 */
import { createApi, fetchBaseQuery, retry } from '@reduxjs/toolkit/query/react';
import { getBuildConfig } from '../Config/buildConfig';
import { apiPaths } from '../network/apiPaths';
import { maskLink } from './maskSecrets';

interface PushFeedback {
  action: string;
  message?: string;
  pushId?: string;
  siteId: number;
  uid: string;
  url: string;
}

const REQUEST_TIMEOUT_MS = 10000;

/**
 * The timeout lies inside the retry, so it limits each attempt and not the whole series.
 */
const sendWithRetry = retry(
  fetchBaseQuery({
    baseUrl: getBuildConfig('TRACK_BASE_URL'),
    headers: { 'Cache-Control': 'no-cache', 'x-api-key': getBuildConfig('X_API_KEY') ?? '' },
    timeout: REQUEST_TIMEOUT_MS,
  }),
);

export const trackApi = createApi({
  reducerPath: 'trackApi',
  baseQuery: sendWithRetry,
  endpoints: (build) => ({
    /** Reports an opened push message. Nobody waits for the outcome. */
    postTrack: build.mutation<null, PushFeedback>({
      queryFn: ({ action, message, pushId, siteId, uid, url }, _api, _extraOptions, baseQuery) => {
        const body = { action, message, push_id: pushId, siteid: siteId, uid, url: maskLink(url) };
        // Not awaited on purpose. The catch keeps a rejection from surfacing as an unhandled one.
        Promise.resolve(baseQuery({ url: apiPaths.track, method: 'POST', body })).catch(() => undefined);
        // A queryFn has to return data or an error; null stands for no result.
        return { data: null };
      },
    }),
  }),
});

export const { usePostTrackMutation } = trackApi;
