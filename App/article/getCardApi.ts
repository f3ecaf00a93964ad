/*
 * An RTK Query API that is created without any endpoints.
 */
import { createApi, fakeBaseQuery } from '@reduxjs/toolkit/query/react';

export const getCardApi = createApi({
  reducerPath: 'getCardApi',
  baseQuery: fakeBaseQuery(),
  endpoints: () => ({}),
});
