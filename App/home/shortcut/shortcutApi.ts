import { createApi } from '@reduxjs/toolkit/query/react';
import { createSessionBaseQuery } from '../../session/sessionBaseQuery';
import { homeMenuApi } from '../homeMenu/homeMenuApi';

export const shortcutApi = createApi({
  reducerPath: 'shortcutApi',
  baseQuery: createSessionBaseQuery({
    baseUrlKey: 'REMOTE_CONFIG_API_BASE_URL',
    getHeaders: () => ({}),
    hasBypassCodes: false,
  }),
  endpoints: (build) => ({
    /** Brings the `shortcut` state up to date. */
    allShortcuts: build.query<null, void>({
      queryFn: async (_argument, { dispatch }) => {
        await dispatch(homeMenuApi.endpoints.fetchDynamicMenu.initiate(undefined, { forceRefetch: true }));
        return { data: null };
      },
    }),
  }),
});

export const { useAllShortcutsQuery, useLazyAllShortcutsQuery } = shortcutApi;
