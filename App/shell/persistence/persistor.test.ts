import { Map as ImmutableMap, Record as ImmutableRecord } from 'immutable';
import { legacy_createStore as createStore } from 'redux';
import type { KeyValueStorage } from '../../../platform/slottedStorage';
import { AppActions, StateRecord as AppStateRecord } from '../../Config/appState';
import { CommonListActions } from '../../lists/commonListActions';
import { cacheDataSelector } from '../../lists/commonListSelectors';
import { ListType } from '../../lists/listTypes';
import { MyContentActions } from '../../personal/myContentState';
import { DEFAULT_OTP } from '../../session/sessionState';
import { rootReducer } from '../store/rootReducer';
import { toText } from './immutableText';
import { persistConfig } from './persistConfig';
import { createPersistor, persistReducer } from './persistor';
import { ProfileRecord } from './profileRecord';
import { joinEntry, splitEntry } from './storedState';

const ADDED_TERMS = { searchTerms: ['天氣'] };

function createDisk(entries: Record<string, string> = {}) {
  const storage: KeyValueStorage = {
    getItem: jest.fn(async (key) => entries[key] ?? null),
    setItem: jest.fn(async (key, text) => {
      entries[key] = text;
    }),
  };
  return { entries, storage };
}

/** A saved state as a release of that version left it. */
const savedEntry = (version: number, state: object) =>
  joinEntry(version, new Map(Object.entries(state).map(([key, value]) => [key, toText(value)])));

function startApp(storage: KeyValueStorage) {
  const store = createStore(persistReducer(rootReducer));
  return { store, persistor: createPersistor(store, persistConfig, storage) };
}

async function restart(storage: KeyValueStorage) {
  const app = startApp(storage);
  await app.persistor.whenRestored;
  return app.store.getState();
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
});
afterEach(() => {
  jest.useRealTimers();
});

it('brings every kind of value back as its reducer expects it', async () => {
  const { storage } = createDisk();
  const { store, persistor } = startApp(storage);
  await persistor.whenRestored;
  const before = store.getState();
  store.dispatch(AppActions.setAppBuildNumber(40203));
  store.dispatch(MyContentActions.getChannelSubscriptionListSuccess({ zone: [3, 5] }));
  store.dispatch({
    type: 'permission/updateRequestRecord',
    payload: { permissionType: 'photo', requester: 'me' },
  });
  const rows = [
    {
      id: '7',
      type: 'article',
      typeId: 'zelopgc_article',
      data: { articleId: '7', $type: 'Photo' },
      labels: [],
    },
  ];
  store.dispatch(
    CommonListActions.categoryListSuccess({ listType: ListType.RECOMMEND }, rows as never, 20, null),
  );
  await persistor.flush();

  const after = await restart(storage);
  const saved = store.getState();
  expect(saved).not.toEqual(before);
  for (const key of persistConfig.whitelist) {
    if (key !== 'commonList') expect(after[key]).toEqual(saved[key]);
  }
  expect(cacheDataSelector(after, ListType.RECOMMEND)).toMatchObject(rows);
  expect(after.myContent.subscriptionList.get('zone')).toEqual([3, 5]);
  expect(after.permission.latestRequestRecords.photo.me).toBeInstanceOf(Date);
});

it('waits for a slow read and writes nothing before it', async () => {
  jest.useFakeTimers();
  const { entries, storage } = createDisk({ root: savedEntry(6, { searchHistory: ADDED_TERMS }) });
  const saved = entries.root;
  let answer = () => {};
  jest.mocked(storage.getItem).mockReturnValueOnce(
    new Promise((resolve) => {
      answer = () => resolve(saved);
    }),
  );
  const { store, persistor } = startApp(storage);
  store.dispatch(AppActions.setAppBuildNumber(1));
  await jest.advanceTimersByTimeAsync(60_000);
  await persistor.flush();
  expect(persistor.isRestored()).toBe(false);
  expect(storage.setItem).not.toHaveBeenCalled();

  answer();
  await persistor.whenRestored;
  expect(store.getState().searchHistory).toEqual(ADDED_TERMS);
  await jest.advanceTimersByTimeAsync(2000);
  expect(splitEntry(entries.root).texts.get('searchHistory')).toContain('天氣');
});

it('opens, but saves nothing over a state that could not be reached', async () => {
  const { entries, storage } = createDisk({ root: savedEntry(6, { searchHistory: ADDED_TERMS }) });
  const saved = entries.root;
  jest.mocked(storage.getItem).mockRejectedValueOnce(new Error('locked'));
  const { store, persistor } = startApp(storage);
  await persistor.whenRestored;
  store.dispatch(AppActions.setAppBuildNumber(1));
  await persistor.flush();
  expect(persistor.isRestored()).toBe(true);
  expect(entries.root).toBe(saved);
});

it.each([
  ['can not be parsed', '{"searchTerms":['],
  ['names an unknown type', '{"$type":"Future","value":1}'],
  ['is of another kind than its reducer works on', toText(ImmutableMap())],
])('loses only the key whose text %s', async (_case, brokenText) => {
  const texts = new Map([
    ['bookmarkSlice', toText({ articles: [{ id: '1', type: 'article' }] })],
    ['searchHistory', brokenText],
    ['hotTags', toText({ isFetching: false, isHavingError: false, tags: ['消費券'] })],
  ]);
  const state = await restart(createDisk({ root: joinEntry(6, texts) }).storage);
  expect(state.bookmarkSlice.articles).toHaveLength(1);
  expect(state.hotTags.tags).toEqual(['消費券']);
  expect(state.searchHistory).toEqual({ searchTerms: [] });
});

it('migrates a state of version 3, in which most keys are immutable and one migration fails', async () => {
  const OldSession = ImmutableRecord({ profile: null, fetching: true, otp: 'old' }, 'SessionRecord');
  const profile = ProfileRecord({ name: '阿明' } as never);
  const { entries, storage } = createDisk({
    root: savedEntry(3, {
      app: AppStateRecord({ appBuildNumber: 12, shownIntro: [4] }),
      session: OldSession({ profile } as never),
      // Neither a collection nor an object, so its migration throws.
      searchHistory: null,
      permission: { latestRequestRecords: {} },
      bookmarkSlice: { articles: [{ id: '1', type: 'article' }] },
    }),
  });
  const { store, persistor } = startApp(storage);
  await persistor.whenRestored;
  const { app, bookmarkSlice, searchHistory, session } = store.getState();
  expect([app.appBuildNumber, app.shownIntro]).toEqual([12, [4]]);
  expect(session).toMatchObject({
    profile: { name: '阿明', logins: [], isNewMember: true },
    otp: DEFAULT_OTP,
  });
  expect(session.fetching).toBe(false);
  expect(searchHistory).toEqual({ searchTerms: [] });
  expect(bookmarkSlice.articles).toHaveLength(1);

  await persistor.flush();
  expect(splitEntry(entries.root).version).toBe(6);
});

it('runs every migration on a state without a version and none on one of the present version', async () => {
  const old = {
    ttsSetting: ImmutableMap({ language: 'zh-CN', speed: 2 }),
    videoSetting: ImmutableMap({ isMigrated: true, muteStatus: false, videoQuality: 'high' }),
    homeMenu: ImmutableMap({ menuItems: [], menuItemsV2: [], isHomeMenuFetchedV2: true }),
    searchHistory: ImmutableMap(),
  };
  const state = await restart(createDisk({ root: savedEntry(-1, old) }).storage);
  expect(state.ttsSetting).toEqual({ language: 'zh-CN' });
  expect(state.videoSetting).toEqual({ muteStatus: true, updateVideoTimeCache: null, videoQuality: 'high' });
  expect(state.homeMenu).toEqual({ menuItemsV2: [], isHomeMenuFetchedV2: true });
  expect(state.searchHistory).toEqual({ searchTerms: [] });

  const present = { ttsSetting: { language: 'zh-CN', speed: 2 } };
  const unchanged = await restart(createDisk({ root: savedEntry(6, present) }).storage);
  expect(unchanged.ttsSetting).toEqual(present.ttsSetting);
});

it('uses what it can of a newer state and keeps the whole of it', async () => {
  const newer = savedEntry(9, {
    searchHistory: ADDED_TERMS,
    reactions: toText('another form'),
    next: { a: 1 },
  });
  const { entries, storage } = createDisk({ root: newer });
  const { store, persistor } = startApp(storage);
  await persistor.whenRestored;
  expect(store.getState().searchHistory).toEqual(ADDED_TERMS);
  await persistor.flush();
  expect(splitEntry(entries.root).version).toBe(6);
  expect(entries['root.v9']).toBe(newer);
});

it('gathers changes, writes once, and serialises only what has changed', async () => {
  jest.useFakeTimers();
  const { storage } = createDisk();
  const { store, persistor } = startApp(storage);
  await persistor.whenRestored;
  await persistor.flush();
  jest.mocked(storage.setItem).mockClear();

  for (let build = 1; build <= 50; build++) store.dispatch(AppActions.setAppBuildNumber(build));
  const stringify = jest.spyOn(JSON, 'stringify');
  await jest.advanceTimersByTimeAsync(1500);
  expect(storage.setItem).toHaveBeenCalledTimes(1);
  // The changed key and the entry's header.
  expect(stringify).toHaveBeenCalledTimes(2);

  // A list that isn't saved costs nothing.
  store.dispatch(CommonListActions.tagListRequest(null, '1'));
  await jest.advanceTimersByTimeAsync(1500);
  expect(stringify).toHaveBeenCalledTimes(2);
  stringify.mockRestore();
});

it('writes again what a failed write has missed', async () => {
  const { entries, storage } = createDisk();
  const { store, persistor } = startApp(storage);
  await persistor.whenRestored;
  store.dispatch(AppActions.setAppBuildNumber(7));
  jest.mocked(storage.setItem).mockRejectedValueOnce(new Error('disk full'));
  await persistor.flush();
  expect(entries.root).toBeUndefined();
  await persistor.flush();
  expect((await restart(storage)).app.appBuildNumber).toBe(7);
});
