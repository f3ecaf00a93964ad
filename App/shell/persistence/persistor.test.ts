/*
 * Exercises saving and restoring with the real root reducer, config and text format, on a storage
 * kept in memory. A test usually seeds the disk with entries of some version, starts a store and
 * persistor on it, waits for `whenRestored`, dispatches, and forces a write with `flush`. Starting
 * again on the same disk acts as the next launch. Failures are brought about by letting one
 * storage call reject, and the tests about timing run on a fake clock.
 */
import { Map as ImmutableMap, Record as ImmutableRecord } from 'immutable';
import mapValues from 'lodash/mapValues';
import { legacy_createStore as createStore } from 'redux';
import { AppState } from '../../../platform/appState';
import type { KeyValueStorage } from '../../../platform/slottedStorage';
import { AppActions, StateRecord as AppStateRecord } from '../../Config/appState';
import { CommonListActions } from '../../lists/commonListActions';
import { cacheDataSelector } from '../../lists/commonListSelectors';
import { ListType } from '../../lists/listTypes';
import { initialState } from '../../media/videoSettingState';
import { MyContentActions, StateRecord as MyContentRecord } from '../../personal/myContentState';
import { DEFAULT_OTP } from '../../session/sessionState';
import { persistInboundTransform, updateArticleReactionTotalCount } from '../../stories/reactionsState';
import { rootReducer } from '../store/rootReducer';
import { toText } from './immutableText';
import { persistConfig } from './persistConfig';
import { createPersistor, persistReducer } from './persistor';
import { ProfileRecord } from './profileRecord';
import { joinEntry, splitEntry } from './storedState';

const ADDED_TERMS = { searchTerms: ['天氣'] };

/**
 * The object passed in is the disk itself: writes change it in place, so a test can look at
 * `entries` at any time, but has to copy it first to compare with what was there before.
 */
function createDisk(entries: Record<string, string> = {}) {
  const storage: KeyValueStorage = {
    getItems: jest.fn(async (keys) => new Map(Object.entries(entries).filter(([key]) => keys.includes(key)))),
    setItems: jest.fn(async (texts) => {
      Object.assign(entries, Object.fromEntries(texts));
    }),
  };
  return { entries, storage };
}

/**
 * Takes finished texts, so that a test can also store one that is broken. The prefix has to match
 * `persistConfig.key`.
 */
const savedTexts = (version: number, texts: Record<string, string>): Record<string, string> =>
  Object.fromEntries(Object.entries(texts).map(([key, text]) => [`root.${key}`, joinEntry(version, text)]));

/** A saved state as a release of that version left it. */
const savedState = (version: number, state: Record<string, unknown>) =>
  savedTexts(version, mapValues(state, toText));

/**
 * Returns while the read is still under way: until `whenRestored` settles, the store holds its
 * initial state.
 */
function startApp(storage: KeyValueStorage, isRecovery = false) {
  const store = createStore(persistReducer(rootReducer));
  return { store, persistor: createPersistor(store, persistConfig, storage, isRecovery) };
}

/**
 * Carries nothing over from an earlier store except what has reached the disk.
 */
async function restart(storage: KeyValueStorage) {
  const app = startApp(storage);
  await app.persistor.whenRestored;
  return app.store.getState();
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
});
// Puts the real clock back even after a test that failed halfway.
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
  // `data` has a `$type` member of its own. `tag` wraps such an object as 'Object' with a list of
  // entries; left bare, it would make `untag` take 'Photo' for a saved type and throw.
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
  // Makes sure the actions changed something; otherwise the comparison below could pass on two
  // initial states.
  expect(saved).not.toEqual(before);
  for (const key of persistConfig.whitelist) {
    // The lists can't be equal: saving drops the RECOMMEND list, and restoring fills it from
    // RECOMMEND_CACHE. Its rows are checked through the selector instead.
    if (key !== 'commonList') expect(after[key]).toEqual(saved[key]);
  }
  expect(cacheDataSelector(after, ListType.RECOMMEND)).toMatchObject(rows);
  expect(after.myContent.subscriptionList.get('zone')).toEqual([3, 5]);
  // Plain JSON would have brought the date back as a string.
  expect(after.permission.latestRequestRecords.photo.me).toBeInstanceOf(Date);
});

it('waits for a slow read and writes nothing before it', async () => {
  jest.useFakeTimers();
  const { entries, storage } = createDisk(savedState(6, { searchHistory: ADDED_TERMS }));
  let answer = () => {};
  jest.mocked(storage.getItems).mockReturnValueOnce(
    new Promise((resolve) => {
      // The executor runs at once, so the answer holds what was on the disk before the app
      // started, whatever might be written later.
      const saved = new Map(Object.entries(entries));
      answer = () => resolve(saved);
    }),
  );
  const { store, persistor } = startApp(storage);
  store.dispatch(AppActions.setAppBuildNumber(1));
  // Neither a minute of waiting nor an explicit flush may cause a write here, since it would put
  // initial values over a state that is still being read.
  await jest.advanceTimersByTimeAsync(60_000);
  await persistor.flush();
  expect(persistor.isRestored()).toBe(false);
  expect(storage.setItems).not.toHaveBeenCalled();

  answer();
  await persistor.whenRestored;
  expect(store.getState().searchHistory).toEqual(ADDED_TERMS);
  await jest.advanceTimersByTimeAsync(2000);
  expect(entries['root.searchHistory']).toContain('天氣');
});

it('opens, but saves nothing over a state that could not be reached', async () => {
  const { entries, storage } = createDisk(savedState(6, { searchHistory: ADDED_TERMS }));
  const saved = { ...entries };
  jest.mocked(storage.getItems).mockRejectedValueOnce(new Error('locked'));
  const { store, persistor } = startApp(storage);
  await persistor.whenRestored;
  store.dispatch(AppActions.setAppBuildNumber(1));
  await persistor.flush();
  // `PersistenceGate` draws nothing until this is true, so a failed read has to end the wait as
  // well.
  expect(persistor.isRestored()).toBe(true);
  expect(entries).toEqual(saved);
});

// The third text parses without trouble, but gives an immutable map where the reducer works on a
// plain object. It shows that the kind of a value is checked as well as its syntax.
it.each([
  ['can not be parsed', '{"searchTerms":['],
  ['names an unknown type', '{"$type":"Future","value":1}'],
  ['is of another kind than its reducer works on', toText(ImmutableMap())],
])('loses only the key whose text %s', async (_case, brokenText) => {
  const texts = {
    bookmarkSlice: toText({ articles: [{ id: '1', type: 'article' }] }),
    searchHistory: brokenText,
    hotTags: toText({ isFetching: false, isHavingError: false, tags: ['消費券'] }),
  };
  const state = await restart(createDisk(savedTexts(6, texts)).storage);
  expect(state.bookmarkSlice.articles).toHaveLength(1);
  expect(state.hotTags.tags).toEqual(['消費券']);
  expect(state.searchHistory).toEqual({ searchTerms: [] });
});

it('gives up what the services can send again when it recovers, and nothing else', async () => {
  const picked = { id: '1', title: '撲飛', sourceData: { linkAction: 'SERVICES', linkId: '1' } };
  const own = {
    bookmarkSlice: { articles: [{ id: '1', type: 'article' }] },
    myContent: MyContentRecord({ subscriptionList: ImmutableMap({ zone: [3] }) }),
    searchHistory: ADDED_TERMS,
    session: { profile: { accountId: 7 }, userJwt: 'a' },
  };
  // The nulls lie where lists and objects belong, mixed with the reader's own values in `app`,
  // `reactions` and `shortcut`, so these keys have to be divided and not dropped as a whole.
  const { entries, storage } = createDisk(
    savedState(6, {
      ...own,
      app: AppStateRecord({ appBuildNumber: 12, aspSegment: 'busy' as never }),
      homeMenu: { isHomeMenuFetchedV2: true, menuItemsV2: [null] },
      hotTags: { tags: null },
      reactions: { configs: { article: null }, myReactions: { 'article/1': [] } },
      shortcut: {
        defaultList: [null],
        menus: null,
        userList: [null, picked],
        userEnteredShortcutScreen: true,
      },
    }),
  );
  const { store, persistor } = startApp(storage, true);
  // Taken before the asynchronous read can answer, so these are the reducers' own initial values.
  const initial = store.getState();
  await persistor.whenRestored;
  const state = store.getState();
  expect(state).toMatchObject(own);
  expect([state.homeMenu, state.hotTags]).toEqual([initial.homeMenu, initial.hotTags]);
  expect([state.app.appBuildNumber, state.app.aspSegment]).toEqual([12, initial.app.aspSegment]);
  expect(state.reactions).toEqual({ ...initial.reactions, myReactions: { 'article/1': [] } });
  // `ownParts` passes `userList` on as it is, yet the null in it is gone: values that are kept in
  // a recovery are still mended.
  expect(state.shortcut).toEqual({
    ...initial.shortcut,
    userList: [picked],
    userEnteredShortcutScreen: true,
  });

  // The damaged value has to leave the disk too, or the next start would read it again.
  await persistor.flush();
  expect(entries['root.homeMenu']).not.toContain('null');
});

it('migrates a state of version 3, in which most keys are immutable and one migration fails', async () => {
  // `persistConfig.records` has no factory of this name, so `untag` gives a map of the fields, and
  // migration 5 turns that into a plain object with a new `otp`.
  const OldSession = ImmutableRecord({ profile: null, fetching: true, otp: 'old' }, 'SessionRecord');
  const profile = ProfileRecord({ name: '阿明' } as never);
  const { entries, storage } = createDisk(
    savedState(3, {
      app: AppStateRecord({ appBuildNumber: 12, shownIntro: [4] }),
      session: OldSession({ profile } as never),
      // Neither a collection nor an object, so its migration throws.
      searchHistory: null,
      permission: { latestRequestRecords: {} },
      bookmarkSlice: { articles: [{ id: '1', type: 'article' }] },
    }),
  );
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
  // Entries that no migration changed, and the one whose migration failed, carry the present
  // version too.
  for (const entry of Object.values(entries)) expect(splitEntry(entry).version).toBe(6);
});

it('runs every migration on a state without a version and none on one of the present version', async () => {
  const old = {
    ttsSetting: ImmutableMap({ language: 'zh-CN', speed: 2 }),
    videoSetting: ImmutableMap({ isMigrated: true, muteStatus: false, videoQuality: 'high' }),
    homeMenu: ImmutableMap({ menuItems: [], menuItemsV2: [], isHomeMenuFetchedV2: true }),
    searchHistory: ImmutableMap(),
  };
  // -1 lies below the lowest migration, 0, so the steps 0 to 6 all apply.
  const state = await restart(createDisk(savedState(-1, old)).storage);
  expect(state.ttsSetting).toEqual({ language: 'zh-CN' });
  expect(state.videoSetting).toEqual({ ...initialState, videoQuality: 'high' });
  expect(state.homeMenu).toEqual({ menuItemsV2: [], isHomeMenuFetchedV2: true });
  expect(state.searchHistory).toEqual({ searchTerms: [] });

  // Migration 0 would keep `language` alone, so the surviving `speed` shows that it didn't run.
  const present = { ttsSetting: { language: 'zh-CN', speed: 2 } };
  const unchanged = await restart(createDisk(savedState(6, present)).storage);
  expect(unchanged.ttsSetting).toEqual(present.ttsSetting);
});

it('uses what it can of a newer state and keeps the whole of it', async () => {
  // `savedState` serialises again, so `reactions` reads back as a string, which its reducer can't
  // use. `next` is not on the whitelist.
  const newer = savedState(9, {
    searchHistory: ADDED_TERMS,
    reactions: toText('another form'),
    next: { a: 1 },
  });
  const { entries, storage } = createDisk({ ...newer });
  const { store, persistor } = startApp(storage);
  await persistor.whenRestored;
  expect(store.getState().searchHistory).toEqual(ADDED_TERMS);
  // Nothing takes the place of what could not be kept.
  jest.mocked(storage.setItems).mockRejectedValueOnce(new Error('disk full'));
  await persistor.flush();
  expect(entries).toEqual(newer);
  await persistor.flush();
  // Once a write succeeds, the usable key is at version 6, while the unusable text of version 9 is
  // kept under a name with its version. The unknown key is left as it was.
  expect(splitEntry(entries['root.searchHistory']).version).toBe(6);
  expect(entries['root.reactions.v9']).toBe(newer['root.reactions']);
  expect(entries['root.next']).toBe(newer['root.next']);
});

it('gathers changes, writes once, and serialises only what has changed', async () => {
  jest.useFakeTimers();
  const { storage } = createDisk();
  const { store, persistor } = startApp(storage);
  await persistor.whenRestored;
  // Gets the first write of the whole state out of the way, so that what is counted below comes
  // from the changes alone.
  await persistor.flush();
  jest.mocked(storage.setItems).mockClear();

  for (let build = 1; build <= 50; build++) store.dispatch(AppActions.setAppBuildNumber(build));
  const stringify = jest.spyOn(JSON, 'stringify');
  await jest.advanceTimersByTimeAsync(1500);
  expect(jest.mocked(storage.setItems).mock.calls.map(([texts]) => [...texts.keys()])).toEqual([
    ['root.app'],
  ]);
  expect(stringify).toHaveBeenCalledTimes(1);

  // A list that isn't saved costs nothing.
  store.dispatch(CommonListActions.tagListRequest(null, '1'));
  // The request changes `commonList`, but `saveCachedLists` returns its earlier object when the
  // lists to save are equal. The count therefore stays at the one call from above.
  await jest.advanceTimersByTimeAsync(1500);
  expect(stringify).toHaveBeenCalledTimes(1);
  stringify.mockRestore();
});

it('writes again what a failed write has missed', async () => {
  const { entries, storage } = createDisk();
  const { store, persistor } = startApp(storage);
  await persistor.whenRestored;
  store.dispatch(AppActions.setAppBuildNumber(7));
  jest.mocked(storage.setItems).mockRejectedValueOnce(new Error('disk full'));
  await persistor.flush();
  expect(entries).toEqual({});
  // No action comes between the two flushes: a key must count as written only when its write has
  // succeeded.
  await persistor.flush();
  expect((await restart(storage)).app.appBuildNumber).toBe(7);
});

it('writes at once what comes in the background, where timers stand still, but nothing twice or big each time', async () => {
  jest.useFakeTimers();
  const { entries, storage } = createDisk();
  const { store, persistor } = startApp(storage);
  await persistor.whenRestored;
  await persistor.flush();
  // Changes one small key, `app`, and one marked `isPlain`, `reactions`. Returns the total that
  // the disk holds for the reactions, which may be behind the one just dispatched.
  const receive = async (totalCount: number, leave?: () => void) => {
    jest.mocked(storage.setItems).mockClear();
    store.dispatch(
      updateArticleReactionTotalCount({
        refId: 'article/1',
        reactions: [{ reactionId: 'like', totalCount }],
      }),
    );
    store.dispatch(AppActions.setAppBuildNumber(totalCount));
    leave?.();
    // Moving the clock by 0 lets pending promises finish without reaching any later timer.
    await jest.advanceTimersByTimeAsync(0);
    expect(entries['root.app']).toContain(`["appBuildNumber",${totalCount}]`);
    expect(storage.setItems).toHaveBeenCalledTimes(1);
    return Number(entries['root.reactions'].match(/"totalCount":(\d+)/)?.[1]);
  };
  AppState.currentState = 'background';
  expect(await receive(1, persistor.flush)).toBe(1);
  expect(await receive(2)).toBe(1);
  // Moves the clock without running timers, as in the background. The second total was held back,
  // leaving 1 on the disk; a second later the next change brings 3.
  jest.setSystemTime(Date.now() + 1000);
  expect(await receive(3)).toBe(3);
  AppState.currentState = 'active';
});

it("saves the reader's own reactions and the latest of the others", () => {
  // Only index 1 has a reaction of the reader's. Of the 2002 others the last 2000 stay, so 0 and 2
  // drop out: the saved keys begin with 1 and 3 and number 2001.
  const myReactions = Object.fromEntries(
    Array.from({ length: 2003 }, (_, index) => [
      `article/${index}`,
      [{ reactionId: 'like', totalCount: 5, count: index === 1 ? 1 : 0 }],
    ]),
  );
  const saved = persistInboundTransform({ configs: {}, isLoadingMyReactions: false, myReactions });
  expect(Object.keys(saved.myReactions).slice(0, 2)).toEqual(['article/1', 'article/3']);
  expect(Object.keys(saved.myReactions)).toHaveLength(2001);
});
