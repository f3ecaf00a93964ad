/*
 * Follows the promise of `loginForComments` through a login that ends at once, with a real store
 * and faked time. The store has just the slices that the function reads and writes.
 */
import { configureStore } from '@reduxjs/toolkit';
import { reducer as toastr } from '../design/toast/toastrState';
import { sessionReducer } from '../session/sessionState';
import type { AppStore } from '../shell/store/hooks';
import { reducer as comments, updateUserInfo } from './commentsState';
import { loginForComments } from './loginForComments';

const appType = 'zelo';
const userInfo = { userId: 'zelo_42', userToken: 'token' };

/**
 * `leaveLogin` names the callback, among the params of the navigation, that is called right away.
 */
function start(leaveLogin: 'successAction' | 'unmountCallback') {
  const store = configureStore({
    reducer: { comments, session: sessionReducer, toastr },
    middleware: (defaults) => defaults({ immutableCheck: false, serializableCheck: false }),
    // Without batching, subscribers hear of each action at once and don't depend on a timer.
    enhancers: (defaults) => defaults({ autoBatch: false }),
  });
  const navigate = (_name: string, { params }: { params: Record<string, () => void> }) =>
    params[leaveLogin]();
  const outcome = jest.fn();
  loginForComments({ navigate } as never, store as unknown as AppStore, appType).then(
    () => outcome('goes on'),
    () => outcome('ends'),
  );
  return { outcome, store };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('goes on when the service knows the new member, which takes it a moment', async () => {
  const { outcome, store } = start('successAction');
  await jest.advanceTimersByTimeAsync(2000);
  expect(outcome).not.toHaveBeenCalled();
  store.dispatch(updateUserInfo({ appType, userInfo }));
  // No time passes, but the waiting promises get their turn.
  await jest.advanceTimersByTimeAsync(0);
  expect(outcome).toHaveBeenCalledWith('goes on');
});

it.each(['successAction', 'unmountCallback'] as const)(
  'doesn’t wait for ever after %s',
  async (leaveLogin) => {
    const { outcome, store } = start(leaveLogin);
    // Longer than the 10 seconds the function waits for the member.
    await jest.advanceTimersByTimeAsync(15_000);
    expect(outcome).toHaveBeenCalledWith('ends');
    const isTold = store.getState().toastr.currentMessage.message.title !== '';
    // Only a login that succeeded leads to a message; a reader who left it gets none.
    expect(isTold).toBe(leaveLogin === 'successAction');
  },
);
