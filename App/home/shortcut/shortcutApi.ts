/*
 * Refreshes the shortcut data in one query whose own result is just null; what it fetches is
 * dispatched into the `shortcut` slice. The order matters: the menu and the services come first,
 * because the default list takes its ids from them, and the reader's list is renewed last from
 * what the state then holds. The requests run one after another, and an error reply to one doesn't
 * keep the next from being sent.
 */
import { createApi } from '@reduxjs/toolkit/query/react';
import { apiPaths } from '../../network/apiPaths';
import { mergeCommonParamsForRemoteConfigApi } from '../../network/httpConventions';
import { createServiceBaseQuery } from '../../network/serviceBaseQuery';
import { isRefused } from '../../network/shapedReply';
import { untilAnswered } from '../../network/untilAnswered';
import type { RootState } from '../../shell/store/rootState';
import { homeMenuApi } from '../homeMenu/homeMenuApi';
import { serviceEntryPage, shortcutPage } from '../services/contentPages';
import {
  getShortcutIdMapping,
  mapDefaultShortcutResponse,
  mapPinnedShortcutResponse,
  mapServiceResponse,
  pathOrWithKey,
} from './shortcutMapping';
import {
  updateDefaultShortcutList,
  updatePinnedShortcutList,
  updateServiceList,
  updateUserShortcutList,
} from './shortcutState';

/**
 * The default and the pinned entries are two parts of the same page, so one request serves both.
 */
const serviceEntriesOf = pathOrWithKey('zelo:service_entry');
const defaultEntriesOf = pathOrWithKey('zelo:shortcut');
const pinnedEntriesOf = pathOrWithKey('zelo:pinnedShortcut');

/**
 * Set anew at each refresh from the answer to the list request, and false before the first. It
 * lives outside the store, so a change to it renders nothing.
 */
let isListRefused = false;
/** Whether the service has no shortcut lists to give; the result of `allShortcuts` doesn't tell. */
export const isShortcutListRefused = () => isListRefused;

export const shortcutApi = createApi({
  reducerPath: 'shortcutApi',
  baseQuery: createServiceBaseQuery({ baseUrlKey: 'REMOTE_CONFIG_API_BASE_URL' }),
  endpoints: (build) => ({
    /** Brings the `shortcut` state up to date; a request that fails leaves what it would have replaced. */
    allShortcuts: build.query<null, void>({
      queryFn: async (_argument, { dispatch, getState }, _options, request) => {
        // A function and not a value, because the state changes between the requests and each read
        // must see the latest.
        const stored = () => (getState() as RootState).shortcut;
        const params = mergeCommonParamsForRemoteConfigApi();

        // `forceRefetch` asks again even if the menu is cached. The answer isn't read here; the
        // steps below take the menu from the state.
        await untilAnswered(
          dispatch(homeMenuApi.endpoints.fetchDynamicMenu.initiate(undefined, { forceRefetch: true })),
        );

        const services = await request({ url: apiPaths.serviceEntry, params, reply: serviceEntryPage });
        if (!services.error) dispatch(updateServiceList(mapServiceResponse(serviceEntriesOf(services.data))));

        const lists = await request({ url: apiPaths.shortcutDefaultList, params, reply: shortcutPage });
        isListRefused = isRefused(lists.error);
        if (!lists.error) {
          const defaults = defaultEntriesOf(lists.data);
          // If the menu or the services failed just now, the ones stored earlier serve for the id
          // lookup.
          dispatch(
            updateDefaultShortcutList(
              mapDefaultShortcutResponse(defaults, stored().services, stored().menus),
            ),
          );
          dispatch(updatePinnedShortcutList(mapPinnedShortcutResponse(pinnedEntriesOf(lists.data))));
        }

        // Read only now: the reader may have saved another list since the first request.
        const { menus, services: storedServices, userList } = stored();
        // Each saved item is swapped for the current one with the same id, so a new title or image
        // shows up while the reader's order stays. An item whose id isn't found is kept as saved,
        // and a null list stays null, which leaves the default list in use.
        const current = getShortcutIdMapping(storedServices, menus);
        dispatch(updateUserShortcutList(userList?.map((item) => current.get(item.id) ?? item) ?? null));
        return { data: null };
      },
    }),
  }),
});

export const { useAllShortcutsQuery, useLazyAllShortcutsQuery } = shortcutApi;
