/*
 * Creates an RTK Query API without endpoints; with fakeBaseQuery, each needs its own queryFn.
 */
import { createApi, fakeBaseQuery } from '@reduxjs/toolkit/query/react';

export const commentApi = createApi({
  reducerPath: 'commentApi',
  baseQuery: fakeBaseQuery(),
  endpoints: () => ({}),
});
