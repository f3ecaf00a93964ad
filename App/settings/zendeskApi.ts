/*
 * Creates an RTK Query API that defines no endpoints itself.
 */
import { createApi, fakeBaseQuery } from '@reduxjs/toolkit/query/react';

export const zendeskApi = createApi({
  reducerPath: 'zendeskApi',
  baseQuery: fakeBaseQuery(),
  endpoints: () => ({}),
});
