/*
 * Fetches two remote pages and splits their content between the query cache and the store. Each
 * endpoint has its own queryFn, which sends the request, dispatches what belongs in a slice and
 * returns the rest as data. Components therefore have to read the service grid and the splash
 * configuration from the store, not from the hooks' data.
 */
import { createApi } from '@reduxjs/toolkit/query/react';
import { bucketIdSelector } from '../../Config/appSelectors';
import {
  fetchedSplashScreenConfig,
  type SplashScreenConfig,
} from '../../engagement/splashScreen/splashScreenState';
import { apiPaths } from '../../network/apiPaths';
import { mergeCommonParamsForRemoteConfigApi } from '../../network/httpConventions';
import { createServiceBaseQuery } from '../../network/serviceBaseQuery';
import type { RootState } from '../../shell/store/rootState';
import { pathOrWithKey } from '../shortcut/shortcutMapping';
import { serviceMenuPage, splashScreenPage } from './contentPages';
import { type ServiceItem, updateMenuItems } from './serviceMenuV2State';

/**
 * Each of these picks the list under one key of a reply. The keys must match those in the page
 * shapes passed as reply.
 */
const servicesOf = pathOrWithKey<ServiceItem>('zelo:menu:service');
const bannersOf = pathOrWithKey<ServiceItem>('zelo:menu:banner');
const splashScreensOf = pathOrWithKey<SplashScreenConfig>('zelo:splash_screen');

/** The remote pages that steer the Services tab and the splash screen. */
export const appRemoteConfigApi = createApi({
  reducerPath: 'appRemoteConfigApi',
  baseQuery: createServiceBaseQuery({ baseUrlKey: 'REMOTE_CONFIG_API_BASE_URL' }),
  endpoints: (build) => ({
    /** Stores the grid and gives the banners. */
    getServiceMenu: build.query<ServiceItem[], void>({
      // The fourth argument is the baseQuery set above, so the request still goes through the
      // service's base URL.
      queryFn: async (_argument, { dispatch, getState }, _options, request) => {
        const bucketId = bucketIdSelector(getState() as RootState);
        const { data, error } = await request({
          url: apiPaths.serviceMenu,
          params: mergeCommonParamsForRemoteConfigApi({ bucketId }),
          reply: serviceMenuPage,
        });
        // Returns before the dispatch, so a failed request leaves the stored menu as it was.
        if (error) return { error };
        // Dispatched before the data is returned, so the grid is already stored when the query
        // turns successful and the banner appears.
        dispatch(updateMenuItems(servicesOf(data)));
        return { data: bannersOf(data) };
      },
    }),
    getSplashScreenConfig: build.query<null, void>({
      queryFn: async (_argument, { dispatch }, _options, request) => {
        const { data, error } = await request({
          url: apiPaths.splashScreen,
          params: mergeCommonParamsForRemoteConfigApi(),
          reply: splashScreenPage,
        });
        if (error) return { error };
        // Only the first entry counts. An empty list gives null, which is dispatched as well and
        // tells the slice that there is no configuration.
        const [config = null] = splashScreensOf(data);
        dispatch(fetchedSplashScreenConfig(config));
        // A queryFn has to return data or an error; null stands for "done", as the result itself
        // lives in the store.
        return { data: null };
      },
    }),
  }),
});

export const {
  useGetServiceMenuQuery,
  useLazyGetServiceMenuQuery,
  useGetSplashScreenConfigQuery,
  useLazyGetSplashScreenConfigQuery,
} = appRemoteConfigApi;
