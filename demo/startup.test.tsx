/*
 * Starts the app's loader twice within one test and checks that both starts send the same requests
 * and events. Spies on fetch and Tracker.trackEvent write into one shared log, which runApp
 * empties, lets fill until the app is quiet, and returns as a copy. Each start gets a new store,
 * and what the first one persisted is there for the second.
 */
import { act, renderAsync, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import buildConfig from 'react-native-config';
import { Provider } from 'react-redux';
import { Tracker } from '../App/analytics/Tracker';
import { commentApi } from '../App/comments/service/commentApi';
import { homeMenuApi } from '../App/home/homeMenu/homeMenuApi';
import { shortcutApi } from '../App/home/shortcut/shortcutApi';
import { InitScreen } from '../App/shell/init/InitScreen';
import { AppLoader } from '../App/shell/startup/AppLoader';
import { createAppStore } from '../App/shell/store/createAppStore';
import { reactionApi } from '../App/stories/reactionApi';
import { startBackendForTests, type TestBackend } from './backend/startForTests';

// The factory is hoisted above the imports and so can't use Text; runApp gives the mock its
// content.
jest.mock('../App/shell/init/InitScreen', () => ({ InitScreen: jest.fn() }));
// Reports a connection as soon as someone subscribes, so nothing waits for the device to tell of
// one.
jest.mock('../platform/netInfo', () => ({
  addNetworkListener: (listener: (report: object) => void) => {
    listener({ type: 'wifi', isConnected: true });
    return () => undefined;
  },
}));

/** Requests and events in the order in which the app sent them. */
const log: string[] = [];
let unanswered = 0;
let backend: TestBackend;

beforeAll(async () => {
  backend = await startBackendForTests();
  Object.assign(buildConfig, backend.buildConfig);
  // Taken before the spy is set, as calling globalThis.fetch from within it would recurse.
  const { fetch } = globalThis;
  jest.spyOn(globalThis, 'fetch').mockImplementation((input, init) => {
    const { method, url } = new Request(input, init);
    log.push(`${method} ${new URL(url).pathname}`);
    unanswered += 1;
    // Counts down after failures too, or runApp would never see the app at rest.
    return fetch(input, init).finally(() => {
      unanswered -= 1;
    });
  });
  jest.spyOn(Tracker, 'trackEvent').mockImplementation((category, action) => {
    log.push(`${category} ${action}`);
  });
});
afterAll(async () => {
  await backend.close();
  // The store gives its last notices with the next frame.
  await new Promise((resolve) => setTimeout(resolve, 100));
});

/** One process of the app, until nothing more is sent. */
async function runApp() {
  jest.mocked(InitScreen).mockImplementation(() => <Text>first screen</Text>);
  log.length = 0;
  Tracker.trackers = [];
  const { persistor, store } = createAppStore();
  await persistor.whenRestored;
  await renderAsync(
    <Provider store={store}>
      <AppLoader />
    </Provider>,
  );
  await screen.findByText('first screen');
  // Starting at -1 forces at least one round. With 5 entries logged, a round that ends with 7, or
  // with a request still open, is followed by another.
  for (let sent = -1; sent !== log.length || unanswered > 0; ) {
    sent = log.length;
    await act(() => new Promise((resolve) => setTimeout(resolve, 300)));
  }
  await persistor.flush();
  await screen.unmountAsync();
  // Ends the timers that would drop unused replies a minute from now.
  for (const api of [commentApi, homeMenuApi, reactionApi, shortcutApi])
    store.dispatch(api.util.resetApiState());
  return [...log];
}

it('asks for the same things at a fresh start and at the second, and reports each start once', async () => {
  const requests = [
    'GET /asp/api/v1/segment/bloomFilter',
    'GET /auth/v2/comment/accessToken',
    'GET /newsfeed/menus/1',
    'GET /newsfeed/menus/2',
    'GET /reaction/configs',
    'GET /remote-content/pages/label/serviceEntry',
    'GET /remote-content/pages/label/shortcut',
    'POST /comment/api',
  ];
  const events = ['Session AppVersion', 'Session user_id', 'Session user_preference'];
  for (const start of ['fresh', 'second']) {
    const sent = await runApp();
    // The name of the start is put in front so that a failure tells which one differed.
    expect([start, ...[...sent].sort()]).toEqual([start, ...requests, ...events]);
    // No event goes out before the audience segments are known.
    const firstEvent = sent.findIndex((entry) => entry.startsWith('Session'));
    expect(firstEvent).toBeGreaterThan(sent.indexOf(requests[0]));
  }
}, 20000);
