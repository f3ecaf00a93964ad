/*
 * Fetches the home menu and the shortcut menu from the same service path, each under its own
 * configured id. Both queries run in the same order: request, stop on an error, map the entries,
 * then store them in a slice by dispatch. The home menu leaves just null in the query cache,
 * whereas the shortcut list goes into the cache and the slice alike.
 */
import { createApi } from '@reduxjs/toolkit/query/react';
import { getBuildConfig } from '../../Config/buildConfig';
import { getDeviceId } from '../../Config/deviceIdentity';
import { newsfeedApiPaths } from '../../network/apiPaths';
import { mergeCommonParamsForNewApi } from '../../network/httpConventions';
import { createServiceBaseQuery } from '../../network/serviceBaseQuery';
import { mapDynamicMenuResponse } from '../shortcut/dynamicMenuMapping';
import { type ShortcutData, updateDynamicMenuList } from '../shortcut/shortcutState';
import { homeMenuSuccess } from './homeMenuState';
import { type MenuEntry, mappingMenuItems } from './menuMapping';
import { dynamicMenuReply, homeMenuReply } from './menuReply';

const APP_MENU_NAME = 'app_1_10_0';

type Menu = { items?: MenuEntry[] };

/**
 * Takes the list inside `data` first, then the bare one. A nested list wins even when it is empty;
 * with neither present the result is an empty list, so the mappers needn't check.
 */
function entriesOf(reply: unknown): MenuEntry[] {
  const { data, items } = reply as Menu & { data?: Menu };
  return data?.items ?? items ?? [];
}

export const homeMenuApi = createApi({
  reducerPath: 'homeMenuApi',
  baseQuery: createServiceBaseQuery({ baseUrlKey: 'NEWSFEED_API_BASE_URL' }),
  endpoints: (build) => ({
    /** The menu itself lives in the `homeMenu` state. */
    // biome-ignore lint/suspicious/noConfusingVoidType: the argument may be left out altogether
    getHomeMenu: build.query<null, string | void>({
      queryFn: async (referral, { dispatch }, _options, request) => {
        const { data, error } = await request({
          url: `${newsfeedApiPaths.menuBar}/${getBuildConfig('MENU_ID_V2')}`,
          params: mergeCommonParamsForNewApi({ name: APP_MENU_NAME, referral: referral ?? '' }),
          reply: homeMenuReply,
        });
        // Returning before the dispatch leaves the menu stored earlier in place when a request
        // fails.
        if (error) return { error };
        // Dispatched before the query resolves, so whoever awaits the query finds the tabs in the
        // state.
        dispatch(homeMenuSuccess(mappingMenuItems(entriesOf(data))));
        return { data: null };
      },
    }),
    fetchDynamicMenu: build.query<ShortcutData[], void>({
      queryFn: async (_argument, { dispatch }, _options, request) => {
        const { data, error } = await request({
          url: `${newsfeedApiPaths.menuBar}/${getBuildConfig('SHORTCUT_MENU_ID')}`,
          params: mergeCommonParamsForNewApi({ deviceId: getDeviceId() }),
          reply: dynamicMenuReply,
        });
        if (error) return { error };
        const menu = mapDynamicMenuResponse(entriesOf(data));
        dispatch(updateDynamicMenuList(menu));
        return { data: menu };
      },
    }),
  }),
});

/**
 * The lazy form sends nothing on mount; the request waits for the trigger to be called.
 */
export const { useLazyGetHomeMenuQuery } = homeMenuApi;
