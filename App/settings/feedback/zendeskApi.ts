/*
 * Sends a feedback submission to the help desk as one RTK Query mutation. It adds the account id
 * from the store, has the ticket body built elsewhere and posts it with an authorization header
 * taken from build config.
 */
import { createApi } from '@reduxjs/toolkit/query/react';
import { getBuildConfig } from '../../Config/buildConfig';
import { apiPaths } from '../../network/apiPaths';
import { createServiceBaseQuery } from '../../network/serviceBaseQuery';
import { accountIdSelector } from '../../session/sessionSelectors';
import type { RootState } from '../../shell/store/rootState';
import { createZendeskRequestBody } from './zendeskRequest';

interface FeedbackSubmission {
  articleId?: string;
  contact: string;
  entrance?: string;
  message: string;
  requestType: string;
  requesterName: string;
}

/** The help desk, where feedback becomes support tickets. */
export const zendeskApi = createApi({
  reducerPath: 'zendeskApi',
  baseQuery: createServiceBaseQuery({ baseUrlKey: 'ZENDESK_API' }),
  endpoints: (build) => ({
    submitZendesk: build.mutation<unknown, FeedbackSubmission>({
      // A queryFn is used because the body needs getState, which a plain query function isn't
      // given. The body builder takes its values by position and several share a type, so swapping
      // two of them would still compile.
      queryFn: async (submission, { getState }, _options, request) => {
        const { articleId, contact, entrance, message, requesterName, requestType } = submission;
        const accountId = accountIdSelector(getState() as RootState);
        const { data, error } = await request({
          url: apiPaths.zendesk,
          method: 'POST',
          // Nothing reads the reply: its status alone tells that the ticket is there.
          responseHandler: 'text',
          headers: { Authorization: `basic ${getBuildConfig('ZENDESK_AUTHORIZATION_TOKEN')}` },
          body: createZendeskRequestBody(
            articleId,
            contact,
            message,
            accountId,
            entrance,
            requesterName,
            requestType,
          ),
        });
        // RTK Query expects either data or error to be defined. An undefined reply therefore
        // becomes null, which still counts as success.
        return error ? { error } : { data: data ?? null };
      },
    }),
  }),
});

export const { useSubmitZendeskMutation } = zendeskApi;
