import { NavigationContainer } from '@react-navigation/native';
import { act, renderAsync, screen } from '@testing-library/react-native';
import buildConfig from 'react-native-config';
import { Provider } from 'react-redux';
import { AppActions } from '../App/Config/appState';
import { defaultAppConfig } from '../App/Config/defaultAppConfig';
import { notificationCenterApi } from '../App/engagement/notificationCenter/notificationCenterApi';
import { homeMenuApi } from '../App/home/homeMenu/homeMenuApi';
import { appRemoteConfigApi } from '../App/home/services/appRemoteConfigApi';
import { shortcutApi } from '../App/home/shortcut/shortcutApi';
import { weatherApi } from '../App/home/weather/weatherApi';
import { CommonListActions } from '../App/lists/commonListActions';
import { getCardApi } from '../App/Modules/ConnectAppWidget/getCardApi';
import { currencyApi } from '../App/member/points/currencyApi';
import { TicketsActions } from '../App/member/tickets/ticketingState';
import { memberZoneApi } from '../App/member/zone/memberZoneApi';
import { bookmarkApi } from '../App/personal/bookmarkApi';
import { MyContentActions } from '../App/personal/myContentState';
import { newsFeedApi } from '../App/search/newsFeedApi';
import { searchApi } from '../App/search/searchApi';
import { authApi } from '../App/session/authApi';
import { membershipApi } from '../App/session/membershipApi';
import { navigate, navigationRef } from '../App/shell/navigation/navigation';
import { AppNavigator } from '../App/shell/navigators/AppNavigator';
import { type AppTestStore, createTestStore } from '../App/shell/root/shellTestSupport';
import type { RootState } from '../App/shell/store/rootState';
import { reactionApi } from '../App/stories/reactionApi';
import { startBackendForTests, type TestBackend } from './backend/startForTests';

// Many replies here are failures, and none of them gets better.
jest.mock('../App/network/retryPause', () => ({ pickRetryPauseMs: () => 0 }));

interface Row {
  path: string;
  load: (store: AppTestStore) => unknown;
  /** What the app has of the reply. */
  read: (state: RootState) => unknown;
}

const fresh = { forceRefetch: true } as const;
const feed = 'userfeed';
const offers = { page: 0, portKey: 'shopping_mall_activity' };
const tasks = { page: 0, portKey: 'member_points_earn' };
const articleWithCards = { key: 0, type: 4 };

/** What the app keeps of the services' replies. A new endpoint gets a row. */
const rows: Record<string, Row> = {
  'home menu': {
    path: '/newsfeed/menus/1',
    load: ({ dispatch }) => dispatch(homeMenuApi.endpoints.getHomeMenu.initiate(undefined, fresh)),
    read: ({ homeMenu }) => homeMenu.menuItemsV2,
  },
  'channel menu': {
    path: '/newsfeed/menus/2',
    load: ({ dispatch }) => dispatch(shortcutApi.endpoints.allShortcuts.initiate(undefined, fresh)),
    read: ({ shortcut }) => shortcut.menus,
  },
  'services among the shortcuts': {
    path: '/remote-content/pages/label/serviceEntry',
    load: () => undefined,
    read: ({ shortcut }) => shortcut.services,
  },
  shortcuts: {
    path: '/remote-content/pages/label/shortcut',
    load: () => undefined,
    read: ({ shortcut }) => [shortcut.defaultList, shortcut.pinnedShortCutList],
  },
  'service menu': {
    path: '/remote-content/pages/label/serviceIcon',
    load: ({ dispatch }) => dispatch(appRemoteConfigApi.endpoints.getServiceMenu.initiate(undefined, fresh)),
    read: (state) => [
      state.serviceMenuV2.menuItems,
      appRemoteConfigApi.endpoints.getServiceMenu.select()(state).data,
    ],
  },
  'feature introduction': {
    path: '/remote-content/pages/label/intro',
    load: ({ dispatch }) => dispatch(AppActions.getFeatureIntro()),
    read: ({ app }) => app.featureIntro,
  },
  'audience segments': {
    path: '/asp/api/v1/segment/bloomFilter',
    load: ({ dispatch }) => dispatch(AppActions.getAspSegmentIds({ deviceId: 'device' })),
    read: ({ app }) => app.aspSegment.segmentIds,
  },
  'hot tags': {
    path: '/newsfeed/tags/hot/',
    load: ({ dispatch }) => dispatch(newsFeedApi.endpoints.getHotTags.initiate(undefined, fresh)),
    read: ({ hotTags }) => hotTags.tags,
  },
  'reaction settings': {
    path: '/reaction/configs',
    load: ({ dispatch }) => dispatch(reactionApi.endpoints.getConfigs.initiate(undefined, fresh)),
    read: ({ reactions }) => reactions.configs,
  },
  'popular feed': {
    path: '/newsfeed/feed/hot',
    load: ({ dispatch }) => dispatch(CommonListActions.categoryArticleListRequest('hotArticle', null)),
    read: ({ commonList }) => commonList.get('hotArticles')?.listItemInfos.map(({ id }) => id),
  },
  'search landing': {
    path: '/site-gateway/v2/search/prediction',
    load: ({ dispatch }) => dispatch(searchApi.endpoints.getHotNewsList.initiate(undefined, fresh)),
    read: (state) =>
      searchApi.endpoints.getHotNewsList
        .select()(state)
        .data?.items.map(({ id }) => id),
  },
  weather: {
    path: '/site-gateway/v2/weather',
    load: ({ dispatch }) => dispatch(weatherApi.endpoints.getWeatherInfo.initiate(undefined, fresh)),
    read: (state) => weatherApi.endpoints.getWeatherInfo.select()(state).data,
  },
  'offers for members': {
    path: '/memberzone/recommend',
    load: ({ dispatch }) => dispatch(memberZoneApi.endpoints.getMemberRecommendList.initiate(offers, fresh)),
    read: (state) => memberZoneApi.endpoints.getMemberRecommendList.select(offers)(state).data?.listData,
  },
  'tasks for members': {
    path: '/memberzone/obtain_points',
    load: ({ dispatch }) => dispatch(memberZoneApi.endpoints.getMemberPointList.initiate(tasks, fresh)),
    read: (state) => memberZoneApi.endpoints.getMemberPointList.select(tasks)(state).data?.listData,
  },
  points: {
    path: '/currency/points/balances',
    load: ({ dispatch }) => dispatch(currencyApi.endpoints.getMyMembershipPoint.initiate()),
    read: ({ myMembershipPoint }) => myMembershipPoint.transactions,
  },
  'history of points': {
    path: '/currency/points/transactions',
    load: ({ dispatch }) =>
      dispatch(currencyApi.endpoints.getTransactionList.initiate({ limit: 20, page: 1 })),
    // Every request for the first page empties the list.
    read: ({ transactionList }) => transactionList.fetching,
  },
  tickets: {
    path: '/event-gateway/member/tickets',
    load: ({ dispatch }) => dispatch(TicketsActions.ticketsByUserRequest(new Date().toISOString(), 10)),
    read: ({ ticketing }) => ticketing.tickets.fetchingTicketsByUser,
  },
  profile: {
    path: '/membership/member/profile_extra',
    load: ({ dispatch }) => dispatch(membershipApi.endpoints.getProfile.initiate(undefined, fresh)),
    read: ({ session }) => session.profile,
  },
  bookmarks: {
    path: '/membership/member/bookmark',
    load: ({ dispatch }) => dispatch(bookmarkApi.endpoints.getSimpleBookmarkList.initiate(undefined, fresh)),
    read: ({ bookmarkSlice }) => bookmarkSlice.articles,
  },
  'followed channels': {
    path: '/site-gateway/v2/pgcUserPref',
    load: ({ dispatch }) => dispatch(MyContentActions.getChannelSubscriptionListRequest()),
    read: ({ myContent }) => myContent.subscriptionList.toJS(),
  },
  notifications: {
    path: '/stream/feed/',
    load: ({ dispatch }) =>
      dispatch(notificationCenterApi.endpoints.getGetStreamNotifications.initiate({ feed }, fresh)),
    read: (state) => notificationCenterApi.endpoints.getGetStreamNotifications.select({ feed })(state).data,
  },
  'service cards': {
    path: '/connect-widget/cards/',
    load: ({ dispatch }) => dispatch(getCardApi.endpoints.getCards.initiate(articleWithCards, fresh)),
    read: (state) => getCardApi.endpoints.getCards.select(articleWithCards)(state).data,
  },
};

/** The screens that show them, each with a text of a sound entry. */
const screens = [
  ['Home', '港聞'],
  ['Member', '中環・手沖咖啡體驗班'],
  ['Services', '撲飛'],
  ['Me', '錢包'],
  ['UniversalSearch', '熱門新聞榜'],
  ['NotificationCenter', '咖啡優惠券快將到期'],
  ['ShortCut', '撲飛'],
  ['MyMembershipPoint', '每日簽到'],
  ['TransactionListScreen', '每日簽到'],
  ['MyTicketOrdersScreen', '海濱草地音樂節'],
] as const;

type Json = null | string | number | boolean | Json[] | { [field: string]: Json };

/** A copy in which each list has become what `change` makes of it. */
function changeLists(value: Json, change: (list: Json[]) => Json[]): Json {
  if (Array.isArray(value)) return change(value.map((item) => changeLists(item, change)));
  if (value === null || typeof value !== 'object') return value;
  return Object.fromEntries(
    Object.entries(value).map(([field, inner]) => [field, changeLists(inner, change)]),
  );
}
const withWrongFields = (entry: Json): Json =>
  entry && typeof entry === 'object' && !Array.isArray(entry)
    ? Object.fromEntries(Object.keys(entry).map((field) => [field, { wrong: [null] }]))
    : { wrong: [null] };

let malform = (reply: Json) => reply;
let backend: TestBackend;
let unanswered = 0;
let sent = 0;

beforeAll(async () => {
  backend = await startBackendForTests();
  Object.assign(buildConfig, backend.buildConfig);
  const { fetch } = globalThis;
  const malformed = Object.values(rows).map(({ path }) => path);
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (input, init) => {
    unanswered += 1;
    sent += 1;
    const { method, url } = input instanceof Request ? input : new Request(input, init);
    const reply = await fetch(input, init).finally(() => {
      unanswered -= 1;
    });
    const { pathname } = new URL(url);
    if (!reply.ok || method !== 'GET' || !malformed.some((path) => pathname.startsWith(path))) return reply;
    return new Response(JSON.stringify(malform(await reply.json())), { status: reply.status });
  });
});
afterAll(() => backend.close());

async function settle() {
  for (let before = -1; before !== sent || unanswered > 0; ) {
    before = sent;
    await act(() => new Promise((resolve) => setTimeout(resolve, 300)));
  }
}

async function loadAll(store: AppTestStore) {
  await act(() => Promise.all(Object.values(rows).map(({ load }) => load(store))));
  await settle();
  const state = store.getState() as RootState;
  return Object.fromEntries(Object.entries(rows).map(([name, { read }]) => [name, read(state)]));
}

async function start() {
  malform = (reply) => reply;
  const store = await createTestStore();
  await store.dispatch(
    authApi.endpoints.login.initiate({
      authId: 'lokyi@zelo.example',
      authSecret: 'reading-2024',
      method: 'email',
    }),
  );
  await settle();
  return { store, sound: await loadAll(store) };
}

test.each<[string, typeof malform]>([
  ['a null entry in each list is left out', (reply) => changeLists(reply, (list) => [null, ...list])],
  ['a message in place of the reply', () => ({ message: 'busy' })],
  ['a text in place of the reply', () => 'busy'],
  ['an empty reply', () => null],
])('%s: what was there stays', async (_case, change) => {
  const { store, sound } = await start();
  for (const [name, value] of Object.entries(sound)) expect([name, value]).not.toEqual([name, undefined]);
  malform = change;
  expect(await loadAll(store)).toEqual(sound);
});

/** A copy as many back ends write it: without the lists, as if they were empty. */
function withoutLists(value: Json): Json {
  if (value === null || typeof value !== 'object' || Array.isArray(value)) return value;
  const fields = Object.entries(value).filter(([, inner]) => !Array.isArray(inner));
  return Object.fromEntries(fields.map(([field, inner]) => [field, withoutLists(inner)]));
}

test('a list that is left out is empty, but menus and what a reply has to hold stay', async () => {
  const { store, sound } = await start();
  malform = withoutLists;
  const loaded = await loadAll(store);
  const emptied = [
    'services among the shortcuts',
    'audience segments',
    'hot tags',
    'popular feed',
    'search landing',
    'offers for members',
    'tasks for members',
    'points',
    'bookmarks',
  ];
  for (const name of emptied) expect([name, loaded[name]]).toEqual([name, []]);
  for (const name of ['home menu', 'channel menu', 'weather', 'tickets', 'notifications']) {
    expect([name, loaded[name]]).toEqual([name, sound[name]]);
  }
});

test('entries whose fields are of the wrong kind stop no screen', async () => {
  const { store } = await start();
  store.dispatch(AppActions.loadAppConfigSuccess({ ...defaultAppConfig, isPointSystemEnable: true }));
  malform = (reply) => changeLists(reply, (list) => [...list.slice(0, 1).map(withWrongFields), ...list]);
  await loadAll(store);
  await renderAsync(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <AppNavigator />
      </NavigationContainer>
    </Provider>,
  );
  await settle();
  const blank: string[] = [];
  for (const [route, text] of screens) {
    await act(async () => navigate(route));
    await settle();
    if (screen.queryAllByText(text).length === 0) blank.push(route);
  }
  expect(blank).toEqual([]);
});
