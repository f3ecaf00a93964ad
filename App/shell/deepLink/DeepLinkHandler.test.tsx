/*
 * Runs deep links through the real store, handler and navigators, and checks where the reader ends
 * up. Each test dispatches links as updateDeepLink and then looks at the front route, the main
 * stack or the root routes. Calls that would leave the app are replaced or watched, so a test can
 * tell a link handed on from one followed inside.
 */
import { NavigationContainer, type NavigationState } from '@react-navigation/native';
import { act, cleanupAsync } from '@testing-library/react-native';
import { linking } from '../../../platform/linking';
import { linkService } from '../../../platform/linkService';
import { Tracker } from '../../analytics/Tracker';
import { AppActions } from '../../Config/appState';
import { defaultAppConfig } from '../../Config/defaultAppConfig';
import { homeMenuSuccess } from '../../home/homeMenu/homeMenuState';
import { mappingMenuItems } from '../../home/homeMenu/menuMapping';
import { loginSuccess } from '../../session/sessionState';
import { loginReply } from '../../session/sessionTestSupport';
import { getActiveRoute, getNavigationRootState, navigate, navigationRef } from '../navigation/navigation';
import { RootNavigator } from '../navigators/RootNavigator';
import { type AppTestStore, renderShell } from '../root/shellTestSupport';
import { DeepLinkHandler } from './DeepLinkHandler';
import { type DeepLinkSource, deeplinkSelector, updateDeepLink } from './deepLinkState';

// The home screen's content plays no part here, only its route, so it draws nothing.
jest.mock('../../home/homeScreen/HomeScreen', () => ({ HomeScreen: () => null }));

const withNavigation = (
  <>
    <NavigationContainer ref={navigationRef}>
      <RootNavigator />
    </NavigationContainer>
    <DeepLinkHandler />
  </>
);

/**
 * The async act lets the handler's effects and the navigation that follows settle before the test
 * goes on. Links count as coming from 'linking' unless a test says otherwise.
 */
const open = (store: AppTestStore, link: string, source: DeepLinkSource = 'linking') =>
  act(async () => {
    store.dispatch(updateDeepLink({ link, source }));
  });

/**
 * The first root route is the app navigator, whose nested state is the main stack. What lies over
 * it, such as the comments or the login, shows up among the root routes instead.
 */
const mainStack = () => (navigationRef.getRootState()!.routes[0].state as NavigationState).routes;
/**
 * Leaves out the route's generated key, so that whole objects can be compared.
 */
const front = () => {
  const { name, params } = getActiveRoute() ?? {};
  return { name, params };
};

beforeEach(() => {
  jest.spyOn(Tracker, 'trackEvent');
});
afterEach(cleanupAsync);

it('keeps a link until there is navigation, and follows it once', async () => {
  // The handler is mounted here without a NavigationContainer, so the link has nowhere to go and
  // must stay in the store.
  const { store } = await renderShell(<DeepLinkHandler />);
  await open(store, 'https://zelo.example/news/1');
  expect(deeplinkSelector(store.getState())).not.toBeNull();
  await cleanupAsync();

  const { store: later } = await renderShell(withNavigation, (before) =>
    before.dispatch(updateDeepLink({ link: 'https://zelo.example/news/1', source: 'linking' })),
  );
  expect(front()).toMatchObject({
    name: 'ArticleDetail',
    params: { articleId: '1', deepLinkQuery: { deeplinkSource: 'linking' } },
  });
  // The tabs and one article: the link was followed a single time, and the store is empty again
  // afterwards.
  expect(mainStack()).toHaveLength(2);
  expect(deeplinkSelector(later.getState())).toBeNull();
  expect(Tracker.trackEvent).toHaveBeenCalledTimes(1);
});

// An empty link must not stay waiting in the store, even with no navigation to follow it.
it('takes an empty link for none', async () => {
  const { store } = await renderShell(<DeepLinkHandler />);
  await open(store, '', 'onesignal');
  expect(deeplinkSelector(store.getState())).toBeNull();
});

it('shows an article that is open already again, and its photo story for a picture in it', async () => {
  const { store } = await renderShell(withNavigation);
  await open(store, 'zelo://article?id=1');
  await open(store, 'zelo://article?id=2');
  // Article 1 is already open under article 2. The third link shows it with its new query, and the
  // stack still has three routes and not four.
  await open(store, 'zelo://article?id=1&again=yes');
  expect(mainStack().map(({ name }) => name)).toEqual(['MainTab', 'ArticleDetail', 'ArticleDetail']);
  expect(front().params).toMatchObject({ articleId: '1', deepLinkQuery: { again: 'yes' } });

  // Article 2 is not in front now, so the link first shows the article. The same link again finds
  // it in front, and only then does the picture open in the photo story.
  await open(store, 'zelo://article?id=2#m=5');
  expect(front().name).toBe('ArticleDetail');
  await open(store, 'zelo://article?id=2#m=5');
  expect(front()).toMatchObject({ name: 'PhotoStoryV3', params: { articleId: '2', mediaId: '#m=5' } });
});

it('selects a tab from under the comments and anything else', async () => {
  const { store } = await renderShell(withNavigation, (before) =>
    before.dispatch(
      homeMenuSuccess(
        mappingMenuItems([
          { publishName: '推薦', actionType: 'DEFINED_ACTION', actionLink: 'app_suggest' },
          { publishName: '港聞', actionType: 'CATEGORY', actionLink: '2' },
        ]),
      ),
    ),
  );
  await open(store, 'zelo://article?id=1');
  await act(async () => navigate('Comment', { commentInfo: {} }));
  await open(store, 'zelo://menu?name=港聞');
  // The comments lay over the app navigator in the root, so one remaining root route shows that
  // they were closed; the main stack is back to its tabs as well.
  expect(getNavigationRootState()?.routes).toHaveLength(1);
  expect(mainStack()).toHaveLength(1);
  // The target is the position in the menu given above: the second item has index 1. The timestamp
  // differs at each run, so only its type is checked.
  expect(front()).toEqual({ name: 'Home', params: { targetTab: 1, timestamp: expect.any(Number) } });

  await open(store, 'zelo://tab?name=影片');
  expect(front().name).toBe('Video');
  // A link of an unknown scheme that comes from outside leads to the home tab, here away from the
  // video tab.
  await open(store, 'other://anything');
  expect(front().name).toBe('Home');
  // The route named in an action link is not simply opened: the comments stay closed.
  await open(store, 'zelo://action?action=settings_notification&route=Comment');
  expect(front().name).toBe('Home');
});

it('gives links for the phone to it, and leaves the reader of an article there', async () => {
  // Replaced so that nothing is really opened; the calls are compared at the end.
  const openOutside = jest.spyOn(linking, 'openURL').mockResolvedValue();
  const { store } = await renderShell(withNavigation);
  await open(store, 'zelo://article?id=1');
  // With the source 'internal' the unknown scheme doesn't lead home, unlike in the test before.
  // The reader stays in the article for all three links.
  for (const link of ['tel:+85212345678', 'mailto:a@b.example', 'other://anything']) {
    await open(store, link, 'internal');
    expect(front().name).toBe('ArticleDetail');
  }
  // An exact list, so it also shows that the third link was not passed to the phone.
  expect(openOutside.mock.calls).toEqual([['tel:+85212345678'], ['mailto:a@b.example']]);
});

it('closes what lies over the main stack when the link leads there', async () => {
  const { store } = await renderShell(withNavigation);
  await act(async () => navigate('Auth'));
  await open(store, 'zelo://feedback');
  // Feedback belongs to the root, so it is put on top and the login below it stays open.
  expect(getNavigationRootState()?.routes.map(({ name }) => name)).toEqual([
    'AppNavigator',
    'Auth',
    'Feedback',
  ]);
  await open(store, 'zelo://article?id=1');
  // The article belongs to the main stack, so both screens over it have to go, or it would open
  // out of sight.
  expect(getNavigationRootState()?.routes).toHaveLength(1);
  expect(front().name).toBe('ArticleDetail');
  // The same again for a tab, which lies deeper still.
  await act(async () => navigate('VideoSetting', { mode: 'page' }));
  await open(store, 'zelo://tab?name=影片');
  expect(front().name).toBe('Video');
});

it('opens web pages of allowed sites, and nothing that is no web page', async () => {
  const { store } = await renderShell(withNavigation, (before) =>
    before.dispatch(
      AppActions.loadAppConfigSuccess({ ...defaultAppConfig, domainDeeplinkWebview: ['good.example'] }),
    ),
  );
  // The first has a host that isn't on the list. The other two name the allowed host, so it must
  // be their scheme that keeps them out.
  const refused = ['https://bad.example', 'javascript://good.example/%0aalert(1)', 'file://good.example/etc'];
  for (const url of refused) {
    await open(store, `zelo://webview?url=${encodeURIComponent(url)}`);
    expect(front().name).toBe('Home');
  }
  // The address has to be decoded exactly once. Encoding turns its `%26` into `%2526`, one
  // decoding gives `%26` back, and a second would make it `&` and split the value of x. The
  // fragment has to survive too.
  const page = 'https://good.example/?x=a%26b&y=2#part';
  await open(store, `zelo://webview?url=${encodeURIComponent(page)}`);
  expect(front()).toMatchObject({ name: 'WebView', params: { url: page } });
  // A web link opened directly is shown although its host is not on the list: the list applies to
  // addresses carried inside a webview link.
  await open(store, 'https://elsewhere.example/page');
  expect(front()).toEqual({ name: 'WebView', params: { url: 'https://elsewhere.example/page' } });
});

it('puts member pages behind the login, and opens them after it', async () => {
  const { store } = await renderShell(withNavigation);
  await open(store, 'zelo://point');
  expect(front().name).toBe('Login');
  // No second link is sent. The login alone must take the reader on to the page that was asked
  // for.
  await act(async () => store.dispatch(loginSuccess(loginReply(7))));
  expect(front()).toEqual({ name: 'MyMembershipPoint', params: undefined });
});

it('hands links of other services on', async () => {
  const openOutside = jest.spyOn(linking, 'openURL').mockResolvedValue();
  jest.spyOn(linkService, 'openURL');
  const { store } = await renderShell(withNavigation, (before) =>
    before.dispatch(
      AppActions.loadAppConfigSuccess({ ...defaultAppConfig, domainExternalHandle: ['shop.example'] }),
    ),
  );
  await open(store, 'https://go.zelo.example/abc');
  await open(store, 'https://www.shop.example/item');
  expect(linkService.openURL).toHaveBeenCalledWith('https://go.zelo.example/abc');
  expect(openOutside).toHaveBeenCalledWith('https://www.shop.example/item');
  expect(front().name).toBe('Home');
  // Links that are handed on leave the reader where they were and record no event.
  expect(Tracker.trackEvent).not.toHaveBeenCalled();
});
