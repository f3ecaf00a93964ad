/*
 * Fetches the prompt messages for this device and keeps those that `readMessages` accepts. They
 * end up both in the query's cache and in the prompt message state, where the selectors find them.
 */
import { createApi } from '@reduxjs/toolkit/query/react';
import { getDeviceId } from '../../Config/deviceIdentity';
import { apiPaths } from '../../network/apiPaths';
import { DEFAULT_TIMEOUT_MS } from '../../network/httpClient';
import { createServiceBaseQuery } from '../../network/serviceBaseQuery';
import { type InAppPromptMessage, readMessages, updateInAppPromptMessages } from './promptMessageState';
import { messagesReply } from './promptReplies';

export const promptMessageApi = createApi({
  reducerPath: 'promptMessageApi',
  baseQuery: createServiceBaseQuery({
    baseUrlKey: 'MESSAGES_API_BASE_URL',
    getHeaders: () => ({ 'Cache-Control': 'no-cache' }),
  }),
  endpoints: (build) => ({
    getInAppPromptMessages: build.query<InAppPromptMessage[], void>({
      extraOptions: { maxRetries: 0 },
      // A `queryFn` instead of a plain `query`, because the reply has to be filtered and stored
      // before it is returned.
      queryFn: async (_argument, { dispatch }, _options, request) => {
        const { data, error } = await request({
          url: apiPaths.inAppPromptMessages,
          params: { deviceId: getDeviceId() },
          reply: messagesReply,
          timeout: DEFAULT_TIMEOUT_MS,
        });
        // Returns before the dispatch, so a failed request leaves the stored messages as they
        // were.
        if (error) return { error };
        const messages = readMessages((data as { messages: unknown }).messages);
        // Replaces the whole stored list: a message absent from this reply is gone, and an empty
        // reply clears them all.
        dispatch(updateInAppPromptMessages(messages));
        return { data: messages };
      },
    }),
  }),
});
