/*
 * Runs toasts through the real reducer, listeners and ToastrBar on a fake clock, so that the whole
 * loop of animation, report, wait and next state is covered. Tests dispatch an action, let time go
 * by with `pass`, and then look at the store or the screen.
 */
import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { t } from '../../localisation/i18n';
import { listenerMiddleware } from '../../shell/store/listenerMiddleware';
import type { RootState } from '../../shell/store/rootState';
import { ToastrBar } from './ToastrBar';
import {
  addToast,
  currentMessageSelector,
  DisplayState,
  reducer,
  updateNetworkToastState,
  updateQuitAppToastState,
} from './toastrState';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const createStore = () =>
  configureStore({
    reducer: { toastr: reducer },
    // A toast's `cta` carries a function, which the serializability check would complain about.
    // The listener middleware has to be there, or no toast would leave Show by itself.
    middleware: (defaults) => defaults({ serializableCheck: false }).concat(listenerMiddleware.middleware),
  });

/** In steps: what the timers change is drawn after each. */
async function pass(ms: number) {
  // One big jump would not do: a timer changes the store, React has to draw that, and only then
  // does an effect start the next animation. The time is rounded up to whole steps of 100 ms.
  for (let passed = 0; passed < ms; passed += 100) await act(async () => jest.advanceTimersByTimeAsync(100));
}

test('toasts follow each other, however many bars are mounted', async () => {
  const store = createStore();
  const current = () => currentMessageSelector(store.getState() as unknown as RootState);
  // Both bars report the end of each animation, so the reducer gets every report twice and must
  // move on only once.
  await render(
    <Provider store={store}>
      <ToastrBar />
      <ToastrBar />
    </Provider>,
  );
  const callback = jest.fn();
  await act(async () => {
    store.dispatch(
      addToast({ title: 'first', toastrType: 'SUCCESS', cta: { buttonText: 'undo', callback } }),
    );
    store.dispatch(addToast({ title: 'second', toastrType: 'ERROR' }));
  });
  // No time has passed, so the toast is still in In and the press has no effect.
  await fireEvent.press(screen.getAllByText('undo')[0]);
  expect(callback).not.toHaveBeenCalled();

  await pass(400);
  expect(current()).toMatchObject({ displayState: DisplayState.Show, message: { title: 'first' } });
  await fireEvent.press(screen.getAllByText('undo')[0]);
  expect(callback).toHaveBeenCalledTimes(1);

  // With a button the toast stays 6 seconds in Show; the clock is now at 400 + 5200 = 5600 ms, so
  // it is still there.
  await pass(5200);
  expect(current().displayState).toBe(DisplayState.Show);
  // At 6400 ms the first toast has left, and the waiting one has taken its place without another
  // action from the test.
  await pass(800);
  expect(current()).toMatchObject({ displayState: DisplayState.Show, message: { title: 'second' } });
  // The second toast has no button and stays 3 seconds; the remaining half second leaves time for
  // its exit.
  await pass(3500);
  expect(current().displayState).toBe(DisplayState.Hide);
  expect(screen.queryByText('second')).toBeNull();
});

test.each([DisplayState.In, DisplayState.Out])(
  'a bar that mounts while a toast is in state %s sees it through',
  async (displayState) => {
    const store = createStore();
    // Dispatched before the bar exists, so only the effect's run on mount can bring the toast to
    // its end state.
    store.dispatch(updateNetworkToastState(displayState));
    await render(
      <Provider store={store}>
        <ToastrBar />
      </Provider>,
    );
    // The network notice has no timer, so after In it stays in Show.
    await pass(400);
    const end = displayState === DisplayState.In ? DisplayState.Show : DisplayState.Hide;
    expect(store.getState().toastr.networkToastState).toBe(end);
  },
);

test('the quit toast stays two seconds from the latest back press', async () => {
  const store = createStore();
  await render(
    <Provider store={store}>
      <ToastrBar />
    </Provider>,
  );
  await act(async () => store.dispatch(updateQuitAppToastState(DisplayState.In)));
  await pass(1500);
  // Starts the two seconds afresh. The next check comes 3000 ms after the first press but only
  // 1500 ms after this one, so the toast is still visible; 1000 ms later its time is over.
  await act(async () => store.dispatch(updateQuitAppToastState(DisplayState.In)));
  await pass(1500);
  expect(screen.getByText(t('tapBackAgainToQuitApp'))).toBeTruthy();
  await pass(1000);
  expect(screen.queryByText(t('tapBackAgainToQuitApp'))).toBeNull();
});

test('a request that fails offline does not repeat the notice that the device is offline', async () => {
  const store = createStore();
  await render(
    <Provider store={store}>
      <ToastrBar />
    </Provider>,
  );
  const count = () => screen.queryAllByText(t('networkIssue')).length;
  await act(async () => store.dispatch(updateNetworkToastState(DisplayState.In)));
  await pass(300);
  await act(async () => store.dispatch(addToast({ title: t('networkIssue'), toastrType: 'ERROR' })));
  // Both toasts are active in the store, but the bar draws only the message.
  expect(count()).toBe(1);
  await pass(5000);
  // Still one, but now the other: the message has gone after its 3 seconds and the network notice
  // is drawn again.
  expect(count()).toBe(1);
  expect(currentMessageSelector(store.getState() as unknown as RootState).displayState).toBe('HIDE');
});
