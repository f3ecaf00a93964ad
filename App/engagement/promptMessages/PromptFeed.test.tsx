/*
 * Checks when the prompt feed holds a live subscription, by walking one mounted component through
 * changes of session, config, network and app state. The feed client is replaced by a counter of
 * open subscriptions, and the app state listener is captured so that the test can call it. The
 * steps build on each other, so their order matters.
 */
import { act } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from '../../../platform/appState';
import { AppActions } from '../../Config/appState';
import { defaultAppConfig } from '../../Config/defaultAppConfig';
import { updateIsInternetReachable } from '../../network/networkState';
import { loginSuccess } from '../../session/sessionState';
import { loginReply } from '../../session/sessionTestSupport';
import { TokenActions } from '../../session/tokens/tokensState';
import { renderShell } from '../../shell/root/shellTestSupport';
import { activityFeedClient } from '../activityFeed/activityFeedClient';
import { PromptFeed } from './PromptFeed';

test('listens only for a member, online, with the app in use and the feed switched on', async () => {
  // Goes up on subscribing and down on unsubscribing, so a subscription left open would show as 2.
  let listening = 0;
  const subscribe = () => {
    listening += 1;
    return () => {
      listening -= 1;
    };
  };
  const follow = jest.fn(async () => undefined);
  jest.spyOn(activityFeedClient, 'feed').mockImplementation(() => ({ follow, subscribe }) as never);
  // Replaced by the component's own listener once it registers.
  let report: (state: AppStateStatus) => void = () => undefined;
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_type, listener) => {
    report = listener as typeof report;
    return { remove: () => undefined } as ReturnType<typeof AppState.addEventListener>;
  });
  const { store } = await renderShell(<PromptFeed />);
  const configure = (isEnabledSubscription: boolean) => {
    const promptMessage = { ...defaultAppConfig.promptMessage, isEnabledSubscription };
    store.dispatch(AppActions.loadAppConfigSuccess({ ...defaultAppConfig, promptMessage }));
  };
  const setToken = (promptfeed: string) =>
    store.dispatch(TokenActions.generateTokensSuccess({ notificationCenterV8: { promptfeed } }));

  // Each number is the count of open subscriptions after the step. Three conditions are met before
  // 'online' completes the set and gives 1; 'inactive' changes nothing, and a new token swaps one
  // subscription for another.
  const steps: [string, () => unknown, number][] = [
    ['logged in', () => store.dispatch(loginSuccess(loginReply(7))), 0],
    ['token', () => setToken('a'), 0],
    ['switched on', () => configure(true), 0],
    ['online', () => store.dispatch(updateIsInternetReachable(true)), 1],
    ['background', () => report('background'), 0],
    ['back', () => report('active'), 1],
    ['half away', () => report('inactive'), 1],
    ['new token', () => setToken('b'), 1],
    ['switched off', () => configure(false), 0],
  ];
  for (const [name, step, expected] of steps) {
    await act(async () => void step());
    // The name is compared too, so that a failure tells which step it was.
    expect([name, listening]).toEqual([name, expected]);
  }
  // Two follows, for coming online and for the new token; returning from the background renews the
  // subscription but does not follow again.
  expect(follow.mock.calls).toEqual(Array(2).fill(['promptfeed', 'broadcast', { limit: 0 }]));
});
