/*
 * Checks that `allShortcuts` replaces just those parts of the `shortcut` state whose requests
 * succeeded. `refresh` builds a store with the real reducer, seeds it with an old service list and
 * user list, answers `fetch` from `replies` and returns the titles that end up in the state. Each
 * case fails at most one path and names its differences from `fresh`.
 */
import { configureStore } from '@reduxjs/toolkit';
import { rootReducer } from '../../shell/store/rootReducer';
import { homeMenuApi } from '../homeMenu/homeMenuApi';
import { shortcutApi } from './shortcutApi';
import { mapServiceResponse } from './shortcutMapping';
import { updateServiceList, updateUserShortcutList } from './shortcutState';

/**
 * Keyed by URL path, so the order of the requests doesn't matter. A path that isn't listed is
 * answered with an empty object.
 */
const replies: Record<string, unknown> = {
  '/newsfeed/menus/2': {
    data: { items: [{ id: 9, publishName: '新名', actionType: 'ZONE', actionLink: '9' }] },
  },
  '/remote-content/pages/label/serviceEntry': {
    data: { 'zelo:service_entry': { items: [{ id: 3, title: '新服務' }] } },
  },
  '/remote-content/pages/label/shortcut': {
    data: { 'zelo:shortcut': { items: [{ id: 1, title: '預設' }] }, 'zelo:pinnedShortcut': { items: [] } },
  },
};

async function refresh(failingPath?: string) {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (input) => {
    const { pathname } = new URL((input as Request).url);
    // A failing path still sends its usual body, so it is the status that must keep the data out.
    const status = pathname === failingPath ? 500 : 200;
    return new Response(JSON.stringify(replies[pathname] ?? {}), { status });
  });
  const store = configureStore({
    reducer: rootReducer,
    // The middleware of both APIs is needed, because `allShortcuts` starts a request of
    // `homeMenuApi` too.
    middleware: (getDefault) =>
      getDefault({ serializableCheck: false, immutableCheck: false }).concat(
        homeMenuApi.middleware,
        shortcutApi.middleware,
      ),
    enhancers: (getDefault) => getDefault({ autoBatch: { type: 'tick' } }),
  });
  const stored = mapServiceResponse([{ id: 3, title: '舊服務' }]);
  // Its id is in neither the menu nor the services, so it has to come through the refresh
  // unchanged.
  const gone = { ...stored[0], id: 'dynamicMenu_404', title: '已取消' };
  store.dispatch(updateServiceList(stored));
  store.dispatch(updateUserShortcutList([...stored, gone]));

  const request = store.dispatch(
    shortcutApi.endpoints.allShortcuts.initiate(undefined, { subscribe: false }),
  );
  // Fake timers don't move by themselves, so a minute is played through to let timed waits in the
  // requests end before the result is awaited.
  await jest.advanceTimersByTimeAsync(60_000);
  await request;
  const { defaultList, menus, pinnedShortCutList, services, userList } = store.getState().shortcut;
  const titles = (list: { title: string }[] | null) => list?.map(({ title }) => title) ?? null;
  return {
    menus: titles(menus),
    services: titles(services),
    userList: titles(userList),
    defaultList: titles(defaultList),
    pinned: titles(pinnedShortCutList),
  };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The saved service takes the new title because its id `service_3` is found again, while the item
 * with `dynamicMenu_404` keeps its old one.
 */
const fresh = {
  menus: ['新名'],
  services: ['新服務'],
  userList: ['新服務', '已取消'],
  defaultList: ['預設'],
  pinned: [],
};

// `menus: []` and the null lists are the slice's initial values: those parts weren't seeded, so a
// failed request leaves them as they started.
test.each([
  ['every answer comes', undefined, {}],
  ['the menu fails', '/newsfeed/menus/2', { menus: [] }],
  [
    'the services fail',
    '/remote-content/pages/label/serviceEntry',
    { services: ['舊服務'], userList: ['舊服務', '已取消'] },
  ],
  ['the shortcuts fail', '/remote-content/pages/label/shortcut', { defaultList: null, pinned: null }],
])('when %s, only what came is replaced', async (_case, failingPath, kept) => {
  expect(await refresh(failingPath)).toEqual({ ...fresh, ...kept });
});
