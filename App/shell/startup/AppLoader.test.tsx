/*
 * Starts the loader over a real store, with a home menu request that never settles, and checks
 * when the first screen appears. Each test prepares the store as an earlier start would have left
 * it, then moves the faked clock. The first screen is a mock that draws a fixed text, so its
 * presence shows that loading has ended.
 */
import { act, cleanupAsync, renderAsync, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { Tracker } from '../../analytics/Tracker';
import { AppActions } from '../../Config/appState';
import { homeMenuSuccess } from '../../home/homeMenu/homeMenuState';
import { userJwtSelector } from '../../session/sessionSelectors';
import { loginSuccess } from '../../session/sessionState';
import { fakeServices } from '../../session/sessionTestSupport';
import { InitScreen } from '../init/InitScreen';
import { createAppStore } from '../store/createAppStore';
import { AppLoader } from './AppLoader';

// Jest lifts this call above the imports, so the factory makes a bare mock and beforeEach gives it
// something to draw.
jest.mock('../init/InitScreen', () => ({ InitScreen: jest.fn() }));

const FIRST_SCREEN = 'first screen';
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(InitScreen).mockImplementation(() => <Text>{FIRST_SCREEN}</Text>);
  Tracker.trackers = [];
});
afterEach(async () => {
  await cleanupAsync();
  // Until the last unused reply has been dropped.
  await jest.advanceTimersByTimeAsync(70_000);
  jest.useRealTimers();
});

async function startApp(prepare?: (store: ReturnType<typeof createAppStore>['store']) => void) {
  // Neither answers nor fails, so only a stored menu or the time limit can let the loader go on.
  fakeServices({ 'GET /newsfeed/menus/1': () => new Promise(() => {}) });
  const { persistor, store } = createAppStore();
  // Waits for the restore first, so that what prepare dispatches is laid over the restored state.
  await persistor.whenRestored;
  prepare?.(store);
  await renderAsync(
    <Provider store={store}>
      <AppLoader />
    </Provider>,
  );
  return store;
}

it('shows the first screen after 10 s when the home menu never answers', async () => {
  await startApp();
  // 9.9 s and then 10.1 s lie on either side of the 10 s limit.
  await pass(9900);
  expect(screen.queryByText(FIRST_SCREEN)).toBeNull();
  await pass(200);
  expect(screen.getByText(FIRST_SCREEN)).toBeTruthy();
});

it('shows it at once on a later start, with the menu stored by an earlier one', async () => {
  await startApp((store) => store.dispatch(homeMenuSuccess([])));
  await pass(500);
  expect(screen.getByText(FIRST_SCREEN)).toBeTruthy();
});

it('stores the number of a new build and ends the first start', async () => {
  const store = await startApp((before) => {
    before.dispatch(homeMenuSuccess([]));
    // Any number other than the running build's will do; the loader should replace it with 40203.
    before.dispatch(AppActions.setAppBuildNumber(1));
  });
  await pass(500);
  expect(store.getState().app.appBuildNumber).toBe(40203);
  expect(store.getState().app.isAppFirstStart).toBe(false);
});

it('ends an expired login that can no longer be renewed, and reports it once', async () => {
  const trackEvent = jest.spyOn(Tracker, 'trackEvent');
  // Token expiry is given in whole seconds, not milliseconds; this one passed a minute ago.
  const exp = Math.floor(Date.now() / 1000) - 60;
  // Shaped like a JWT: three base64 parts joined by dots, of which only the middle one carries a
  // claim.
  const expired = ['header', { exp }, 'signature'].map((part) => btoa(JSON.stringify(part))).join('.');
  const store = await startApp((before) => {
    before.dispatch(homeMenuSuccess([]));
    // The refresh token has expired as well, which leaves nothing to renew the login with.
    before.dispatch(
      loginSuccess({ accountId: 7, tokens: { member: expired, refreshToken: expired } } as never),
    );
  });
  await pass(500);
  expect(screen.getByText(FIRST_SCREEN)).toBeTruthy();
  // Other events may be tracked during the start, so only the ends of a login are compared; a
  // second one would fail the match.
  const ends = trackEvent.mock.calls.filter(([, action]) => action === 'LoginExpired');
  expect(ends).toEqual([
    ['Session', 'LoginExpired', expect.objectContaining({ accountId: '7', refresh_token_expiry_ts: exp })],
  ]);
  expect(userJwtSelector(store.getState())).toBeNull();
});
