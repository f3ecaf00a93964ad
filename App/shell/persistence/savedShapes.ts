/*
 * Describes what saved fields have to look like, so that a damaged part can be given up while the
 * rest is kept. It is data only: `readStoredState` passes the shapes of its config to `keepFields`
 * after a key's transform and migrations have run, so a shape has to fit today's form of the state
 * and not that of older releases. Shapes nest like the values they describe, with `'*'` for
 * objects whose names aren't fixed, such as days or ids, and `needed` marks the parts without
 * which the object around them is dropped.
 */
import { logins, referral } from '../../session/sessionReplies';
import { needed, type Shape } from '../../utilities/keepShape';
import type { RootState } from '../store/rootState';
import type { FieldShapes } from './keepFields';

/**
 * The `needed` marks work from the inside out: an empty `sourceData` lacks its `linkAction` and so
 * fails, and being needed itself it takes the whole shortcut out of its list.
 */
const shortcut = {
  id: needed('value'),
  title: 'text',
  imagePath: 'text',
  actionLink: 'text',
  sourceData: needed({ linkAction: needed('text'), linkId: 'value' }),
  // A getter because `shortcut` can't be used before its own initializer has ended. It is read
  // only when children are checked, and each read leads one level deeper without end, so code that
  // walks the shape has to be led by the value. The written return type keeps the type from
  // depending on itself.
  get children(): Shape {
    return [shortcut];
  },
} as const satisfies Shape;
/**
 * Shared by five lists of the `shortcut` state, so a field marked as needed above decides about
 * entries in each of them.
 */
const shortcuts = [shortcut] as const;

/**
 * None of the fields spelled out here is needed, so a profile with only a name and a `userJwt` is
 * still kept. `logins` and `referral` have the shapes of the session's replies: a change there
 * also changes what is accepted from the storage.
 */
const profile = {
  userId: 'id',
  authId: 'text',
  accountId: 'number',
  name: 'text',
  firstName: 'text',
  lastName: 'text',
  avatar: 'text',
  phone: { countryCode: 'text', nationalNumber: 'text', isVerified: 'flag' },
  gender: 'text',
  email: { address: 'text', isVerified: 'flag' },
  dob: 'text',
  district: 'text',
  logins,
  isEdmSubscribed: 'flag',
  isNewMember: 'flag',
  userJwt: 'text',
  refreshToken: 'text',
  referral,
  maritalStatus: 'value',
  educationLevel: 'value',
  childUnder18: 'value',
  residence: 'value',
  driverLicense: 'value',
  incomeLevel: 'value',
} as const;

/** Of each list that is saved as it was last shown. */
export const cachedListShapes: FieldShapes = {
  listItemInfos: [{ type: needed('name') }],
  listInfo: {},
  menuItems: [{}],
};

/**
 * By state key. Flags, numbers and texts that have an initial value need no entry.
 */
export const savedShapes: { readonly [Key in keyof RootState]?: FieldShapes } = {
  app: {
    adConfig: {},
    appConfig: {},
    featureIntro: { id: needed('value') },
    shownIntro: ['value'],
    aspSegment: {
      segmentIds: needed(['value']),
      syncedSegmentIds: needed(['value']),
      syncedSegmentWhitelist: needed(['value']),
    },
    appBuildNumber: 'value',
    appConfigError: 'text',
    onboarding: { lastSeenVersion: 'value' },
  },
  splashScreen: {
    imagePath: 'text',
    size: { width: needed('value'), height: needed('value') },
    start: 'value',
    end: 'value',
  },
  bookmarkSlice: { articles: [{ id: needed('id'), type: needed('name') }] },
  homeMenu: {
    menuItemsV2: [{ name: needed('text'), actionType: needed('name'), actionLink: 'value', children: [{}] }],
  },
  browsingHistory: {
    browsingHistories: { '*': ['name'] },
    browsingHistoryDetails: {
      '*': {
        type: needed('name'),
        itemId: needed('id'),
        title: 'text',
        mainImage: { cdnUrl: 'text' },
        mainCategory: 'text',
        publishTime: 'value',
        duration: 'value',
      },
    },
  },
  searchHistory: { searchTerms: ['name'] },
  userSetting: { backgroundTime: 'value' },
  session: {
    accessToken: 'text',
    accountStatus: { accountStatusCode: 'value', errorCode: 'value', forceLogout: needed('flag') },
    appleToken: 'text',
    commentUserJwt: 'text',
    facebookToken: 'text',
    getStreamFeedToken: 'text',
    googleToken: 'text',
    lastLoginMedium: 'text',
    lastUnbindMethod: 'text',
    loginErrorCode: 'value',
    otp: {
      email: needed({ status: needed('name'), errorCode: 'value' }),
      phone: needed({
        authId: 'text',
        status: needed('name'),
        errorCode: needed('value'),
        timestamp: needed('value'),
      }),
    },
    profile,
  },
  hotTags: { tags: ['name'] },
  tokens: { tokens: {}, tokensLastUpdated: 'value', commentAccessToken: 'text' },
  reactions: {
    configs: { '*': { allowedReactions: [{ reactionId: needed('id') }] } },
    myReactions: {
      '*': [{ reactionId: needed('id'), count: 'value', pendingIncrement: 'value', totalCount: 'value' }],
    },
  },
  permission: { latestRequestRecords: { '*': { '*': 'any' } } },
  videoSetting: {
    enableAutoPlay: 'flag',
    enableCellular: 'flag',
    videoTimeCache: [{ '*': { currentTime: needed('value'), sessionId: 'text', sessionTs: 'value' } }],
  },
  shortcut: {
    menus: shortcuts,
    services: shortcuts,
    defaultList: shortcuts,
    pinnedShortCutList: shortcuts,
    userList: shortcuts,
  },
  myContent: { subscriptionList: { '*': ['number'] } },
  debug: { debugMessages: ['text'], debugSplashAdTag: 'text' },
  promptMessage: {
    messages: [{ id: 'value', body: needed('text'), actions: [{}], displayScopes: [{ scopes: [{}] }] }],
    readPromptMessageIds: ['value'],
  },
};
