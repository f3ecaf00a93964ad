/*
 * Checks that state written in the saved text form comes back through the real `persistConfig`:
 * whole when it is sound, mended field by field when parts are wrong, and in its present form when
 * an older version number stands before it. Samples are turned into entries, read by
 * `readStoredState` from a storage held in memory, and compared with the samples or with the
 * reducers' initial state. `used` is also the base for the tests with wrong fields, which replace
 * single fields in copies of it, so a change to it reaches them as well.
 */
import { Map as ImmutableMap } from 'immutable';
import omit from 'lodash/omit';
import { StateRecord as AppStateRecord } from '../../Config/appState';
import { CommonListRecord } from '../../lists/commonListState';
import { ListType } from '../../lists/listTypes';
import { StateRecord as MyContentRecord } from '../../personal/myContentState';
import { DEFAULT_OTP } from '../../session/sessionState';
import { rootReducer } from '../store/rootReducer';
import type { RootState } from '../store/rootState';
import { toText } from './immutableText';
import { persistConfig } from './persistConfig';
import { ProfileRecord } from './profileRecord';
import { joinEntry, readStoredState } from './storedState';

/**
 * With `undefined` as the state the reducers give their initial one. It serves both as the
 * `initialState` for reading and as the value expected for what is given up.
 */
const initial = rootReducer(undefined, { type: 'start' });

/**
 * Takes the way of an app start without a store, as a normal run and not as a recovery. Despite
 * the cast to `RootState` the result holds only keys that were passed in and could be restored, so
 * a test may read no others.
 */
async function restore(state: Record<string, unknown>, version = persistConfig.version) {
  // The name has to be the one `entryName` makes from the config's key, here `root`. Under another
  // name the entry would count as not saved, without an error.
  const entries = Object.entries(state).map(
    ([key, value]) => [`root.${key}`, joinEntry(version, toText(value))] as const,
  );
  // Hands over all entries whatever names are asked for; `readStoredState` looks each one up by
  // name itself.
  const storage = { getItems: async () => new Map(entries), setItems: async () => undefined };
  return (await readStoredState(persistConfig, storage, initial, false)).state as RootState;
}

/**
 * Holds what the shape needs: `id`, `sourceData` and its `linkAction`. Rows further down take
 * these away. `children` may be null and has to stay so.
 */
const shortcut = {
  id: 'dynamicMenu_2',
  title: '港聞',
  imagePath: '',
  actionLink: 'zelo://feed?channelId=2',
  sourceData: { linkAction: 'CATEGORY', linkId: '2' },
  type: 'DYNAMIC_MENU',
  children: null,
};
const recommended = CommonListRecord({
  source: 'CACHE',
  listItemInfos: [{ id: '7', type: 'article', data: { title: null } }] as never,
});
/**
 * Nothing in it is under way, `isFetching` included: restoring resets such flags, so a busy sample
 * would not come back equal. `userId` and `accountId` hold the same digits as text and as a
 * number, which the shape tells apart, and the second login has nothing but its method.
 */
const session = {
  ...initial.session,
  accountStatus: { accountStatusCode: 1, errorCode: 0, forceLogout: false, isFetching: false },
  commentUserJwt: 'c.c.c',
  googleToken: 'google',
  lastLoginMedium: 'email',
  loginSuccess: true,
  profile: {
    accountId: 810001,
    userId: '810001',
    name: '樂怡',
    avatar: '',
    dob: '19900412',
    district: null,
    childUnder18: false,
    educationLevel: 3,
    email: { address: 'lokyi@zelo.example', isVerified: true },
    phone: null,
    logins: [{ method: 'email', authId: 'lokyi@zelo.example', verified: true }, { method: 'google' }],
    referral: { code: 'LOKYI8', codeUsedCount: 2, isBeingReferred: false, link: 'https://zelo.example/r' },
    refreshToken: 'r.r.r',
    userJwt: 'm.m.m',
  },
};
/**
 * `mediaId`, `originalWidth` and `caption` are not named in the shape and must come back all the
 * same. `duration` shows that a field that isn't needed may be null.
 */
const history = {
  type: 'article',
  itemId: '60211000',
  title: '觀塘海濱新碼頭',
  mainImage: { mediaId: 9000000, originalWidth: 1600, cdnUrl: 'https://images.example/1', caption: null },
  publishTime: 1798239191,
  isFeatured: false,
  duration: null,
};

/** What a reader's phone holds after some use. */
const used = {
  app: AppStateRecord({
    bucketId: '00017',
    shownIntro: [4],
    featureIntro: { id: 5, description: null, image: null, url: null },
    aspSegment: { ...initial.app.aspSegment, segmentIds: ['a', 12] },
    appBuildNumber: 40203,
    onboarding: { lastSeenVersion: '4.2' },
  }),
  splashScreen: {
    isEnabled: true,
    imagePath: 'a.svg',
    size: { width: 1080, height: 1920 },
    start: 1,
    end: 2,
  },
  bookmarkSlice: {
    articles: [
      { id: '7', type: 'zelopgc_article' },
      { id: '8', type: 'issue' },
    ],
  },
  homeMenu: { isHomeMenuFetchedV2: true, menuItemsV2: initial.homeMenu.menuItemsV2 },
  browsingHistory: {
    browsingHistories: { '2026-12-26': ['article_60211000'], '2026-12-25': [] },
    browsingHistoryDetails: { article_60211000: history },
  },
  searchHistory: { searchTerms: ['碼頭', '2024'] },
  userSetting: { ...initial.userSetting, fontScale: 4, isDarkMode: true, backgroundTime: 1798239723887 },
  session,
  hotTags: { isFetching: false, isHavingError: false, tags: ['人物'] },
  tokens: ImmutableMap<string, unknown>({
    tokens: { comment: { token: 'c.c.c' }, ticketing: null, uid2: { advertising_token: 'u', identity: 1 } },
    isFetching: false,
    error: null,
    tokensLastUpdated: 1798239673000,
    commentAccessToken: 'a.a.a',
  }),
  review: { ...initial.review, lastAppOpenAt: new Date(1798214400000), totalOpenAppDays: 9 },
  commonList: { [ListType.RECOMMEND_CACHE]: recommended.toObject() },
  reactions: {
    configs: { zelopgc: { mode: 'single', allowedReactions: [{ reactionId: '1', reactionName: '讚好' }] } },
    isLoadingMyReactions: false,
    myReactions: {
      'article/7': [{ reactionId: '1', count: 1, pendingIncrement: 1, totalCount: 1 }, { reactionId: '2' }],
      'article/8': [],
    },
  },
  permission: { latestRequestRecords: { photo: { me: new Date(5) }, location: { me: '2024-01-01' } } },
  videoSetting: {
    ...initial.videoSetting,
    enableAutoPlay: false,
    videoTimeCache: [{ v1: { currentTime: 12, sessionId: 's', sessionTs: 3 } }],
  },
  shortcut: {
    ...initial.shortcut,
    menus: [{ ...shortcut, children: [shortcut] }],
    userList: [shortcut],
    userEnteredShortcutScreen: true,
  },
  myContent: MyContentRecord({ subscriptionList: ImmutableMap({ zone: [], category: [12, 22] }) }),
  ttsSetting: { language: 'zh-CN' },
  debug: { ...initial.debug, debugMessages: ['a'], debugSplashAdTag: '/1/tag' },
  promptMessage: {
    messages: [
      {
        id: 3,
        body: '你好',
        actions: [{ action: 'a', title: 't', url: 'u' }],
        displayScopes: [{ type: 'app_start' }, { type: 'article', scopes: [{ id: '2', type: 'zone' }] }],
      },
    ],
    readPromptMessageIds: [1, 'b'],
  },
};

it('loses nothing of what a reader has', async () => {
  // The order counts too: a key added to the whitelist needs a sample at the same place in `used`,
  // or this fails before anything is read.
  expect(Object.keys(used)).toEqual(persistConfig.whitelist);
  // The list changes its form on the way: saved as a plain object under `RECOMMEND_CACHE`, it
  // comes back as a record under `RECOMMEND`, so it can't be compared with its sample like the
  // others.
  const { commonList, ...restored } = await restore(used);
  expect(commonList.get(ListType.RECOMMEND)).toEqual(recommended);
  for (const [key, value] of Object.entries(restored)) {
    expect(value).toEqual(used[key as keyof typeof used]);
  }
});

// A row gives the key, the wrong fields and, where something of them can be kept, what is left;
// without that third part the field's initial value is expected. In the longer `shortcut` row
// three entries go in: the first has no `linkAction` and the last no `sourceData`, so only the
// middle one stays, with its empty `children`. Numeric ids aren't given up but become text: 7
// comes back as '7'.
it.each<[keyof RootState, object, object?]>([
  [
    'bookmarkSlice',
    { articles: [null, { id: 7, type: 'issue' }] },
    { articles: [{ id: '7', type: 'issue' }] },
  ],
  ['bookmarkSlice', { articles: 'none' }],
  ['browsingHistory', { browsingHistories: null }],
  ['browsingHistory', { browsingHistoryDetails: { article_1: null } }],
  ['reactions', { myReactions: null }],
  [
    'reactions',
    { myReactions: { 'article/7': [{ reactionId: 1, count: 1 }] } },
    { myReactions: { 'article/7': [{ reactionId: '1', count: 1 }] } },
  ],
  ['session', { otp: [] }, { otp: DEFAULT_OTP }],
  ['session', { accountStatus: null }],
  ['shortcut', { userList: { 0: shortcut } }],
  [
    'shortcut',
    { userList: [{ ...shortcut, sourceData: {} }, { ...shortcut, children: [] }, { id: 'service_1' }] },
    { userList: [{ ...shortcut, children: [] }] },
  ],
  ['userSetting', { fontScale: {}, isDarkModeFollowSystem: 'no' }],
  ['videoSetting', { videoTimeCache: [{ v1: 3 }] }, { videoTimeCache: [] }],
])('of "%s" with %j only that is given up', async (key, wrong, mended = {}) => {
  const fields = Object.keys(wrong);
  const saved = used[key as keyof typeof used] as object;
  // The wrong fields are spread last, so they replace the sound ones and leave the rest of the
  // sample as it was.
  const restored = (await restore({ [key]: { ...saved, ...wrong } }))[key] as object;
  // A bad field must not cost its neighbours: with an object as `fontScale`, `isDarkMode` is still
  // the sample's true.
  expect(omit(restored, fields)).toEqual(omit(saved, fields));
  expect(restored).toMatchObject(mended);
  // The `userSetting` row has no third part, so both of its fields are compared with what the
  // reducer starts with.
  for (const field of fields)
    if (!(field in mended)) expect(restored).toHaveProperty(field, (initial[key] as never)[field]);
});

it('mends immutable states too', async () => {
  // `merge` and `set` return new states, so `used` stays as it is for the other tests.
  const { app, myContent, tokens } = await restore({
    app: used.app.merge({ onboarding: 'seen', shownIntro: null } as never),
    myContent: used.myContent.set('subscriptionList', ImmutableMap({ zone: null, category: [3] }) as never),
    tokens: used.tokens.set('tokens', null),
  });
  expect(app).toEqual(used.app.merge({ onboarding: initial.app.onboarding, shownIntro: [] }));
  // Only `zone`, which has null for its list, goes; `category` stays.
  expect(myContent.subscriptionList).toEqual(ImmutableMap({ category: [3] }));
  expect(tokens).toEqual(used.tokens.set('tokens', initial.tokens.get('tokens')));
});

// Version 1 lets the migrations numbered from 2 up to the config's version run. The states go in
// as immutable Maps instead of today's forms. `reactions` has to be a plain object by the time
// `isSameKind` compares it with the initial state, or the whole key would be left out.
it('reads immutable states of older releases, whatever their records were called', async () => {
  const lastSoftUpdatePromptShowAt = new Date(1798239723887);
  // One millisecond after the other date, so that neither can pass for the other.
  const refreshTime = new Date(1798239723888);
  const { app, myContent, reactions } = await restore(
    {
      app: ImmutableMap({
        lastSoftUpdatePromptShowAt,
        aspSegment: { ...initial.app.aspSegment, refreshTime },
      }),
      myContent: ImmutableMap({ subscriptionList: ImmutableMap({ category: [12] }) }),
      reactions: ImmutableMap({ myReactions: ImmutableMap({ 'article/7': [{ reactionId: 1, count: 1 }] }) }),
    },
    1,
  );
  expect(app).toMatchObject({ lastSoftUpdatePromptShowAt, aspSegment: { refreshTime } });
  expect(myContent).toEqual(MyContentRecord({ subscriptionList: ImmutableMap({ category: [12] }) }));
  expect(reactions.myReactions).toEqual({ 'article/7': [{ reactionId: '1', count: 1 }] });
});

it('gives what an older release did not know its initial value, and keeps the member logged in', async () => {
  // `splitEntry` accepts the minus sign, and from -1 the loop over the migrations begins at 0. The
  // profile goes in as a record with defaults in all fields but two, and those two have to
  // survive.
  const { session: restored, userSetting } = await restore(
    {
      session: ImmutableMap({ profile: ProfileRecord({ name: '阿明', userJwt: 'm.m.m' } as never) }),
      userSetting: ImmutableMap({ fontScale: 3, channels: [] }),
    },
    -1,
  );
  expect(restored).toMatchObject({ ...initial.session, profile: { name: '阿明', userJwt: 'm.m.m' } });
  // An exact comparison, unlike the one before: a field left over from the older release that the
  // initial state doesn't have would fail here.
  expect(userSetting).toEqual({ ...initial.userSetting, fontScale: 3 });
});
