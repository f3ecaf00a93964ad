/*
 * Sets up an RTK Query API without endpoints or network access.
 */
import { createApi, fakeBaseQuery } from '@reduxjs/toolkit/query/react';

export const currencyApi = createApi({
  reducerPath: 'currencyApi',
  baseQuery: fakeBaseQuery(),
  endpoints: () => ({}),
});
