/*
 * Sets up an API slice with no request of its own, so each endpoint must answer through a queryFn.
 */
import { createApi, fakeBaseQuery } from '@reduxjs/toolkit/query/react';

export const notificationCenterApi = createApi({
  reducerPath: 'notificationCenterApi',
  baseQuery: fakeBaseQuery(),
  tagTypes: ['Notification'],
  endpoints: (build) => ({
    /** Makes every notification list in use load again. */
    resetNotification: build.mutation<null, void>({
      // Succeeds at once without a request; the invalidated tag does the work.
      queryFn: () => ({ data: null }),
      invalidatesTags: ['Notification'],
    }),
  }),
});
