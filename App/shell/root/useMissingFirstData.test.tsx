/*
 * Runs the hook over a real store with faked services and faked time, and counts the requests it
 * makes. Most tests let minutes pass in small steps and compare the counts with the growing pauses
 * between rounds. App state changes are played through a captured listener set, and what a test
 * wants present is dispatched before the hook starts.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { Provider } from 'react-redux';
import { homeMenuSuccess } from '../../home/homeMenu/homeMenuState';
import { updateDefaultShortcutList } from '../../home/shortcut/shortcutState';
import { updateIsInternetReachable } from '../../network/networkState';
import { fakeServices } from '../../session/sessionTestSupport';
import { forgetRefusedTokens } from '../../session/tokens/tokenPauses';
import { createTestStore } from './shellTestSupport';
import { useMissingFirstData } from './useMissingFirstData';

const MENU = 'GET /newsfeed/menus/1';
const ACCESS = 'GET /auth/v2/comment/accessToken';
const REACTIONS = 'GET /reaction/configs';
const SHORTCUTS = 'GET /remote-content/pages/label/shortcut';

/** In steps, since replies are read in real time: a long one would run into their time-out. */
async function passMinutes(minutes: number) {
  // Twelve steps of 5 s make a minute. After each, a turn of the real event loop lets pending
  // replies be read.
  for (let step = 0; step < minutes * 12; step += 1) {
    await jest.advanceTimersByTimeAsync(5000);
    await new Promise(setImmediate);
  }
}

function startOnline(store: Awaited<ReturnType<typeof createTestStore>>) {
  // Online before the hook mounts, so the first round falls at minute 0.
  store.dispatch(updateIsInternetReachable(true));
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  return renderHook(useMissingFirstData, { wrapper });
}

const listeners = new Set<(state: AppStateStatus) => void>();
function changeAppState(state: AppStateStatus) {
  // Set before the listeners run, because the hook reads the current state while it handles the
  // change.
  AppState.currentState = state;
  for (const listener of listeners) listener(state);
}
beforeEach(() => {
  // Refusals are kept outside the store, so a new store alone would carry them from one test into
  // the next.
  forgetRefusedTokens();
  // passMinutes awaits setImmediate; if it were faked, that wait would never end.
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_type, listener) => {
    listeners.add(listener as (state: AppStateStatus) => void);
    return { remove: () => listeners.delete(listener as (state: AppStateStatus) => void) } as ReturnType<
      typeof AppState.addEventListener
    >;
  });
});
afterEach(() => {
  AppState.currentState = 'active';
  jest.useRealTimers();
});

test('missing first data is asked for less and less often, whatever the answer, and not in the background', async () => {
  const { count, sent } = fakeServices({
    [MENU]: { status: 404 },
    [REACTIONS]: { status: 403 },
    [SHORTCUTS]: { status: 404 },
  });
  // Each time a request has six tries at most.
  const countRounds = (call: string) => Math.ceil(count(call) / 6);
  const store = await createTestStore();
  const { unmount } = await startOnline(store);
  // An hour holds five rounds up to 7.5 min and ten more from 12.5 to 57.5 min, which makes 15.
  // Reactions are counted undivided, as their 403 gets a single request per round.
  await passMinutes(60);
  // At 0, 30 s, 1.5, 3.5 and 7.5 min, then every 5 min.
  expect([countRounds(MENU), count(REACTIONS)]).toEqual([15, 15]);
  // Not every service has shortcuts to give.
  expect(countRounds(SHORTCUTS)).toBe(1);

  changeAppState('background');
  // Lets requests that are already under way run out before the count is taken.
  await passMinutes(1);
  const before = sent.length;
  await passMinutes(60);
  expect(sent).toHaveLength(before);
  // The timer left over from the foreground has fired meanwhile and set no other, so the return
  // itself asks: round 16.
  changeAppState('active');
  await passMinutes(1);
  expect(countRounds(MENU)).toBe(16);
  await unmount();
});

test('reactions that alone are missing come after an outage, and are asked for once when there are none', async () => {
  const { count } = fakeServices({
    [REACTIONS]: () => (count(REACTIONS) <= 3 ? { status: 503 } : { body: { configs: {} } }),
  });
  const store = await createTestStore();
  // Empty lists count as fetched, so only the reactions are missing.
  store.dispatch(homeMenuSuccess([]));
  store.dispatch(updateDefaultShortcutList([]));
  const { unmount } = await startOnline(store);
  await passMinutes(60);
  // Three failures and one empty answer. The configs are still empty after it, so it is the
  // remembered answer that prevents a fifth request.
  expect(count(REACTIONS)).toBe(4);
  await unmount();
});

test('the first answer after a long outage brings the rest at once', async () => {
  let isDown = true;
  const { count } = fakeServices({
    [MENU]: { status: 503 },
    [REACTIONS]: () => (isDown ? { status: 503 } : { body: { configs: {} } }),
  });
  const store = await createTestStore();
  store.dispatch(updateDefaultShortcutList([]));
  const { unmount } = await startOnline(store);
  await passMinutes(9);
  const before = count(REACTIONS);
  isDown = false;
  // After the round at 7.5 min the next would come at 12.5. The menu's arrival restarts the hook's
  // effect, which asks at once and begins again with the short pause.
  await act(() => store.dispatch(homeMenuSuccess([])));
  await new Promise(setImmediate);
  expect(count(REACTIONS)).toBe(before + 1);
  await unmount();
});

test('an answer that takes long comes in, although the failed one before it is forgotten meanwhile', async () => {
  const { count } = fakeServices({
    [REACTIONS]: async () => {
      if (count(REACTIONS) <= 2) return { status: 503 };
      // This timer is faked too, so the answer arrives only as passMinutes moves the clock.
      await new Promise((resolve) => setTimeout(resolve, 8000));
      return { body: { configs: { like: {} } } };
    },
  });
  const store = await createTestStore();
  store.dispatch(homeMenuSuccess([]));
  store.dispatch(updateDefaultShortcutList([]));
  const { unmount } = await startOnline(store);
  await passMinutes(2);
  expect(store.getState().reactions.configs).toEqual({ like: {} });
  expect(count(REACTIONS)).toBe(3);
  await unmount();
});

test('access to the comments is asked for less and less often; after a refusal, once with each return', async () => {
  let status = 503;
  // Read anew at each request, so the test can turn the outage into a refusal midway.
  const { count } = fakeServices({ [ACCESS]: () => ({ status }) });
  const countRounds = () => count(ACCESS) / 6;
  const store = await createTestStore();
  const { unmount } = await startOnline(store);
  await passMinutes(20);
  const before = countRounds();
  await passMinutes(60);
  // The hook's timer ticks 120 times an hour, yet only 10 to 12 rounds may go out: the other ticks
  // have to be held back.
  expect(countRounds() - before).toBeGreaterThanOrEqual(10);
  expect(countRounds() - before).toBeLessThanOrEqual(12);

  status = 403;
  // Long enough for another round to go out and meet the refusal.
  await passMinutes(6);
  const refused = countRounds();
  await passMinutes(20);
  expect(countRounds()).toBe(refused);
  changeAppState('background');
  // Becoming active ends the refusal, so a later tick asks once more; refused again, it stays
  // silent for the rest of the 20 minutes.
  changeAppState('active');
  await passMinutes(20);
  expect(countRounds()).toBe(refused + 1);
  await unmount();
});
