import { createApi } from '@reduxjs/toolkit/query/react';
import { bearerHeader, createSessionBaseQuery } from './sessionBaseQuery';
import { userJwtSelector } from './sessionSelectors';

export const membershipApi = createApi({
  reducerPath: 'membershipApi',
  baseQuery: createSessionBaseQuery({
    baseUrlKey: 'MEMBERSHIP_API_BASE_URL',
    getHeaders: (state) => bearerHeader(userJwtSelector(state)),
    hasBypassCodes: true,
  }),
  endpoints: () => ({}),
});
