/*
 * Asks the accounts service for the member's status and reports the course of it to the session
 * state by dispatched actions. The query cache holds nothing but null on success, so readers of
 * the status have to look in the session state.
 */
import { createApi } from '@reduxjs/toolkit/query/react';
import { apiPaths } from '../network/apiPaths';
import { bearerHeader, createServiceBaseQuery } from '../network/serviceBaseQuery';
import { isSameMember } from './sameMember';
import { accountStatusReply } from './sessionReplies';
import { userJwtSelector } from './sessionSelectors';
import { getAccountStatus, getAccountStatusError, getAccountStatusSuccess } from './sessionState';

interface AccountStatusReply {
  accountStatus?: number;
  forceLogout?: boolean;
}

export const accountsApi = createApi({
  reducerPath: 'accountsApi',
  baseQuery: createServiceBaseQuery({
    baseUrlKey: 'ACCOUNTS_API_BASE_URL',
    getHeaders: (state) => ({ ...bearerHeader(userJwtSelector(state)), 'Cache-Control': 'no-cache' }),
  }),
  endpoints: (build) => ({
    getAccountStatus: build.query<null, void>({
      queryFn: async (_argument, api, _options, request) => {
        // Has to be taken before the request, as it remembers the member for whom the question is
        // asked.
        const isCurrent = isSameMember(api);
        api.dispatch(getAccountStatus());
        const { data, error } = await request({ url: apiPaths.accountStatus, reply: accountStatusReply });
        // If the member has changed meanwhile, neither outcome is dispatched, so an old answer
        // can't touch the new session.
        if (!isCurrent()) {
          return { data: null };
        }
        if (error) {
          // A failure without a body, or without a code in it, is reported as code 0.
          const { errorCode = 0 } = (error.data ?? {}) as { errorCode?: number };
          api.dispatch(getAccountStatusError({ errorCode }));
          return { error };
        }
        const { accountStatus = 0, forceLogout = false } = data as AccountStatusReply;
        api.dispatch(
          getAccountStatusSuccess({ accountStatus: { accountStatusCode: accountStatus, forceLogout } }),
        );
        return { data: null };
      },
    }),
  }),
});
