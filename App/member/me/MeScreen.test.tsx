/*
 * Checks that pressing a member tile opens the expected route. Each case renders the real
 * navigator and the deep link handler for a logged-in member, moves to the Me tab, presses the
 * tile by its accessibility label and reads the active route.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, cleanupAsync, fireEventAsync, screen } from '@testing-library/react-native';
import { loginSuccess } from '../../session/sessionState';
import { loginReply } from '../../session/sessionTestSupport';
import { DeepLinkHandler } from '../../shell/deepLink/DeepLinkHandler';
import { getActiveRoute, navigate, navigationRef } from '../../shell/navigation/navigation';
import { RootNavigator } from '../../shell/navigators/RootNavigator';
import { renderShell } from '../../shell/root/shellTestSupport';

// The home screen is replaced by an empty component, so its content plays no part in these cases.
jest.mock('../../home/homeScreen/HomeScreen', () => ({ HomeScreen: () => null }));
// Keeps the values of the shared mock and overrides one. The factory loads that mock itself
// because Jest hoists this call above the imports.
jest.mock('react-native-config', () => ({
  ...jest.requireActual('../../../__mocks__/react-native-config').default,
  WEBVIEW_BASE_URL: 'https://www.zelo.example',
}));

afterEach(cleanupAsync);

// Each row holds the tile's title, the route name and, for web pages, a part of the address. Rows
// without that part check the route name only.
it.each([
  ['會員專區', 'recommend', undefined],
  ['錢包', 'WalletV2', undefined],
  ['優惠券', 'CouponV2', undefined],
  ['收藏', 'Bookmark', undefined],
  ['訂單', 'WebView', 'http://services.test/web/shop/'],
  ['活動', 'WebView', 'http://services.test/web/events/'],
  ['捐款', 'WebView', 'http://services.test/web/charity/'],
])('the tile %s leads to its page before the remote configuration has come', async (title, name, site) => {
  await renderShell(
    <>
      <NavigationContainer ref={navigationRef}>
        <RootNavigator />
      </NavigationContainer>
      <DeepLinkHandler />
    </>,
    ({ dispatch }) => dispatch(loginSuccess(loginReply(7))),
  );
  // Wrapped in act so that the tab's updates are done before the tile is looked up.
  await act(async () => navigate('MainTab', { screen: 'Me' }));
  await fireEventAsync.press(screen.getByLabelText(`meOperation-item-${title}`));
  const route = getActiveRoute();
  expect(route?.name).toBe(name);
  if (site) expect(route?.params).toEqual({ url: expect.stringContaining(site) });
});
