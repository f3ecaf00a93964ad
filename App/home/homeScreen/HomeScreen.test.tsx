/*
 * Drives the home screen through a real store and real navigators, with the feed component
 * replaced by a stub that only writes down what it is told. Each test fills the store, draws the
 * screen, then presses tabs, navigates or dispatches, and reads the log to see which feed loaded,
 * emptied or refreshed, and in what order. The log is one array shared by the tests, so openHome
 * empties it before it draws anything. Timers are real, which is why tab changes are followed by a
 * short wait.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, renderAsync, screen } from '@testing-library/react-native';
import type { Ref } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { AppActions } from '../../Config/appState';
import { defaultAppConfig } from '../../Config/defaultAppConfig';
import type {
  CommonListScreenHandle,
  CommonListScreenProps,
} from '../../lists/commonListScreen/CommonListScreen';
import { t } from '../../localisation/i18n';
import { loginSuccess } from '../../session/sessionState';
import { loginReply } from '../../session/sessionTestSupport';
import { updateDeepLink } from '../../shell/deepLink/deepLinkState';
import { navigationRef } from '../../shell/navigation/navigation';
import { rootReducer } from '../../shell/store/rootReducer';
import { homeMenuSuccess } from '../homeMenu/homeMenuState';
import { mappingMenuItems } from '../homeMenu/menuMapping';
import { updateDefaultShortcutList } from '../shortcut/shortcutState';
import { HomeScreen } from './HomeScreen';

/** Calls to the feeds, each with the tab's name. */
const calls: string[] = [];

// Jest lifts this call above the imports, so the factory fetches React and Text itself. The stub
// never calls shouldAnchorBannerAdRender, so the anchored banner stays out of these tests.
jest.mock('../../lists/commonListScreen/CommonListScreen', () => {
  const { useEffect, useImperativeHandle, useMemo, useRef } = jest.requireActual('react');
  const { Text } = jest.requireActual('react-native');
  return {
    CommonListScreen: ({
      categoryName,
      ref,
      shouldDelayApiLoad,
    }: CommonListScreenProps & { ref: Ref<CommonListScreenHandle> }) => {
      // The ref follows the latest name, so a handle made before a tab was renamed logs the new
      // one.
      const name = useRef(categoryName);
      name.current = categoryName;
      const log = (call: string) => () => calls.push(`${name.current} ${call}`);
      useEffect(() => {
        if (!shouldDelayApiLoad) log('loads')();
      }, []);
      // The handle must stay the same object between draws, because HomeScreenView remembers by
      // identity which feeds it has emptied. It is remade only when the delay ends; a
      // regenerateList that comes too early then shows up as "may not load".
      const handle = useMemo(
        () => ({
          clearList: log('clears'),
          regenerateList: shouldDelayApiLoad ? log('may not load') : log('loads'),
          scrollToTopAndRefresh: log('refreshes'),
        }),
        [shouldDelayApiLoad],
      );
      useImperativeHandle(ref, () => handle);
      return <Text>{`feed of ${categoryName}`}</Text>;
    },
  };
});

const Stack = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();
/**
 * The nesting MainTab, Home, then the pager's own tabs is the path that the navigate calls below
 * and in HomeScreenView go through.
 */
const MainTab = () => (
  <Tabs.Navigator screenOptions={{ headerShown: false }}>
    <Tabs.Screen name="Home" component={HomeScreen} />
  </Tabs.Navigator>
);
const Elsewhere = () => <Text>elsewhere</Text>;

/**
 * Positions count: targetTab 1 means 港聞 and targetTab 3 means 體育 in the tests below.
 */
const menu = mappingMenuItems([
  { publishName: '推薦', actionType: 'DEFINED_ACTION', actionLink: 'app_suggest' },
  { publishName: '港聞', actionType: 'CATEGORY', actionLink: '2' },
  { publishName: '自選', actionType: 'DEFINED_ACTION', actionLink: 'app_my_content' },
  { publishName: '體育', actionType: 'ZONE', actionLink: '3' },
]);
const outsideLink = { link: 'zelo://article/1', source: 'onesignal' as const };

/**
 * Menu and link are dispatched before the first draw, because HomeScreenView decides from the link
 * it is built with whether its feeds have to wait.
 */
async function openHome(deeplink: typeof outsideLink | null = null) {
  calls.length = 0;
  const store = createStore(rootReducer);
  store.dispatch(homeMenuSuccess(menu));
  store.dispatch(updateDeepLink(deeplink));
  await renderAsync(
    <Provider store={store as never}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator>
          <Stack.Screen name="MainTab" component={MainTab} />
          <Stack.Screen name="ArticleDetail" component={Elsewhere} />
          <Stack.Screen name="WebView" component={Elsewhere} />
          <Stack.Screen name="MyContentSubscriptionManagement" component={Elsewhere} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  return store;
}
/**
 * 50 ms outlast the 10 ms that HomeScreenView waits before it selects the tab of a link.
 */
const wait = (ms = 50) => act(() => new Promise((resolve) => setTimeout(resolve, ms)));
const press = async (name: string) => {
  fireEvent.press(screen.getByRole('tab', { name }));
  await wait();
};

test('a tab that is left drops its feed, the one entered loads anew', async () => {
  await openHome();
  await press('港聞');
  await press('推薦');
  await press('推薦');
  // 港聞 loads before 推薦 clears, since a new feed loads as it mounts and the pager reports the
  // change afterwards. Back on 推薦 its feed is still mounted but empty, so it is told to load. The
  // third press hits the tab already in view and refreshes it.
  expect(calls).toEqual([
    '推薦 loads',
    '港聞 loads',
    '推薦 clears',
    '港聞 clears',
    '推薦 loads',
    '推薦 refreshes',
  ]);
});

describe('while an outside link is followed no feed loads', () => {
  test('until the reader comes back', async () => {
    const store = await openHome(outsideLink);
    // The article covers the home screen in the same step that clears the link, so the cleared
    // link alone must not start a load; coming back does.
    await act(async () => {
      navigationRef.navigate('ArticleDetail');
      store.dispatch(updateDeepLink(null));
    });
    expect(calls).toEqual([]);
    await act(async () => navigationRef.goBack());
    expect(calls).toEqual(['推薦 loads']);
  });

  test('but with a notification that has no link', async () => {
    await openHome({ ...outsideLink, link: '' });
    expect(calls).toEqual(['推薦 loads']);
  });

  test('until the link has led nowhere', async () => {
    const store = await openHome(outsideLink);
    // Nothing covers the home screen here, so the change of the link on the 推薦 tab is itself the
    // signal to load.
    await act(async () => store.dispatch(updateDeepLink(null)));
    expect(calls).toEqual(['推薦 loads']);
  });

  test('until the link has led to another tab', async () => {
    const store = await openHome(outsideLink);
    await act(async () => {
      navigationRef.navigate('MainTab', { screen: 'Home', params: { targetTab: 3, timestamp: Date.now() } });
      store.dispatch(updateDeepLink(null));
    });
    await wait();
    expect(calls.at(-1)).toBe('體育 loads');
    // Two paths could load this feed, its own mounting and the release of the delay. Together they
    // may do so only once.
    expect(calls.filter((call) => call === '體育 loads')).toHaveLength(1);
  });
});

test('a link to the tab of a channel on the web ends on its page', async () => {
  const store = await openHome();
  // '2' is the actionLink of 港聞, which turns that tab from a feed into a channel on the web.
  const webViewChannels = { enable: true, channelIds: ['2'], zoneIds: [] };
  await act(async () => {
    store.dispatch(AppActions.loadAppConfigSuccess({ ...defaultAppConfig, webViewChannels }));
    navigationRef.navigate('MainTab', { screen: 'Home', params: { targetTab: 1, timestamp: Date.now() } });
  });
  await wait();
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'WebView', params: { title: '港聞' } });
});

test('a shorter or an empty menu leaves a tab to stand on', async () => {
  const store = await openHome();
  await press('體育');
  // 體育 stood at index 3 and is gone from the two entries left, so the reader lands on 推薦, whose
  // feed was emptied when he left it and has to load again.
  await act(async () => store.dispatch(homeMenuSuccess(menu.slice(0, 2))));
  await wait();
  expect(screen.getByRole('tab', { name: '推薦', selected: true })).toBeTruthy();
  expect(calls.at(-1)).toBe('推薦 loads');
  await act(async () => store.dispatch(homeMenuSuccess([])));
  expect(screen.getByText('feed of 推薦')).toBeTruthy();
  // The store keeps the empty list as it came; the tab still drawn comes from what the screen
  // selects out of it.
  expect(store.getState().homeMenu.menuItemsV2).toEqual([]);
});

test('a menu that inserts and renames tabs leaves the reader where he is, with what is loaded', async () => {
  const store = await openHome();
  await press('體育');
  const [recommended, news, mine, sports] = menu;
  const inserted = { ...news, name: '突發', actionLink: '9' };
  // 體育 moves from index 3 to 4 and changes its name but keeps its actionLink, by which it can
  // still be recognised.
  const changed = [recommended, inserted, news, mine, { ...sports, name: '體壇' }];
  const callsBefore = calls.length;
  await act(async () => store.dispatch(homeMenuSuccess(changed)));
  await wait();
  expect(screen.getByRole('tab', { name: '體壇', selected: true })).toBeTruthy();
  expect(calls).toHaveLength(callsBefore);
  await press('推薦');
  await press('體壇');
  expect(calls.slice(-2)).toEqual(['推薦 clears', '體壇 loads']);
});

test('the tab of followed channels asks a guest to log in; then its feed loads once', async () => {
  const store = await openHome();
  await press('自選');
  expect(screen.getByText('登入')).toBeTruthy();
  await press('推薦');
  await act(async () => store.dispatch(loginSuccess(loginReply(1))));
  await press('自選');
  expect(calls.filter((call) => call === '自選 loads')).toHaveLength(1);
});

test('a shortcut that cannot be drawn leaves the rest of the header and the tabs usable', async () => {
  const store = await openHome();
  // React reports an error caught by a boundary on the console, which would only clutter the
  // output here.
  jest.spyOn(console, 'error').mockImplementation();
  await act(async () => store.dispatch(updateDefaultShortcutList([{ id: 'wrong', title: {} } as never])));
  expect(screen.getByLabelText(t('browsingHistory.title'))).toBeTruthy();
  await press('港聞');
  expect(screen.getByText('feed of 港聞')).toBeTruthy();
});
