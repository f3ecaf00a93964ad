/*
 * Creates an RTK Query api with an empty endpoint list; with fakeBaseQuery, an endpoint needs its
 * own queryFn.
 */
import { createApi, fakeBaseQuery } from '@reduxjs/toolkit/query/react';

export const memberZoneApi = createApi({
  reducerPath: 'memberZoneApi',
  baseQuery: fakeBaseQuery(),
  endpoints: () => ({}),
});
