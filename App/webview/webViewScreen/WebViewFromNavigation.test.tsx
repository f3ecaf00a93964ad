/*
 * Renders the web view screen with a fake `navigation`, feeds it page changes and reads the title
 * and address that the header is given after each.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppProvider } from '../../shell/context/AppProvider';
import { renderShell } from '../../shell/root/shellTestSupport';
import { WebViewFromNavigation } from './WebViewFromNavigation';

// Only the focus hook is replaced, so the screen counts as focused; the rest of the library is
// real.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

const OWN_PAGE = 'https://www.zelo.example/terms';

it('the header tells the address of whoever is in view, unless it is the service itself', async () => {
  const navigation = { setOptions: jest.fn() };
  const route = { params: { url: OWN_PAGE } };
  await renderShell(
    <AppProvider>
      <WebViewFromNavigation navigation={navigation as never} route={route as never} />
    </AppProvider>,
  );
  // Takes the header from the latest `setOptions` call and reads the element's props without
  // rendering it.
  const headerAt = async (url: string, title: string) => {
    const page = { url, title, loading: false, canGoBack: true, canGoForward: false };
    await act(async () => fireEvent(screen.getByTestId('web-view'), 'navigationStateChange', page));
    const header = navigation.setOptions.mock.lastCall?.[0].headerTitle();
    return [header?.props.title, header?.props.url];
  };
  expect(await headerAt(OWN_PAGE, '條款')).toEqual(['條款', undefined]);
  // A foreign page may call itself by the service's name, so its address must show beside the
  // title. The last check returns to the own page, where the address must vanish again.
  expect(await headerAt('https://bad.example/', 'Zelo')).toEqual(['Zelo', 'https://bad.example/']);
  expect(await headerAt('https://bad.example/2', '')).toEqual(['', 'https://bad.example/2']);
  expect(await headerAt(OWN_PAGE, '條款')).toEqual(['條款', undefined]);
});
