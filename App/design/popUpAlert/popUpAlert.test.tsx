/*
 * Runs the alert against a real store, from the dispatch that opens it to the effects of its
 * buttons, the back key and its timers. Navigation is mocked and tracking and the back key
 * registration are spied on, so the tests can read those calls. Time is faked: the closing and the
 * five second wait pass when a test moves the clock.
 */
import { CommonActions } from '@react-navigation/native';
import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { BackHandler } from '../../../platform/backHandler';
import { Tracker } from '../../analytics/Tracker';
import { sessionReducer } from '../../session/sessionState';
import { dispatch as navigationDispatch } from '../../shell/navigation/navigation';
import { PopUpAlert } from './PopUpAlert';
import { openPopUpAlert, type PopUpAlertProps, reducer } from './popUpAlertState';

// Jest lifts this above the imports, so the navigationDispatch imported here is the mock and no
// navigation container has to be mounted.
jest.mock('../../shell/navigation/navigation', () => ({ dispatch: jest.fn() }));

/**
 * Calls the handler that was registered last and hands back its answer, which says whether the
 * press was consumed. An alert has to be open first: with no registration there is no entry to
 * call.
 */
const pressBack = () => {
  const listeners = jest.mocked(BackHandler.addEventListener).mock.calls;
  return listeners[listeners.length - 1][1]({ type: 'hardwareBackPress', timeStamp: 0 });
};
/**
 * The async form lets promises settle between timers, and act applies the state updates that
 * result.
 */
const pass = (ms: number) => act(async () => jest.advanceTimersByTimeAsync(ms));

/**
 * Mounts the component with no alert and dispatches afterwards, so that it goes through the change
 * from closed to open. The returned isOpen reads the store anew on each call.
 */
async function open(alert: PopUpAlertProps) {
  const store = configureStore({
    reducer: { popUpAlert: reducer, session: sessionReducer },
    // Alerts carry functions in the action and in the state, which the toolkit's serializability
    // check would report.
    middleware: (defaults) => defaults({ serializableCheck: false }),
  });
  await render(
    <Provider store={store}>
      <PopUpAlert />
    </Provider>,
  );
  const show = (next: PopUpAlertProps) => act(async () => store.dispatch(openPopUpAlert(next)));
  await show(alert);
  return { show, isOpen: () => store.getState().popUpAlert.isOpen };
}

// The clock is faked before anything is rendered, so that timers started by the component are
// under the test's control.
beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(Tracker, 'trackEvent').mockImplementation(() => undefined);
  jest.spyOn(BackHandler, 'addEventListener');
});
afterEach(() => jest.useRealTimers());

test('a button runs its function at once and its action after the alert has closed', async () => {
  const func = jest.fn();
  const action = CommonActions.navigate('Me');
  const { isOpen } = await open({
    alertName: 'test',
    message: 'text',
    positiveText: 'yes',
    onPressPositive: { func, action, eventTrackParams: { eventCategory: 'category', eventAction: 'tap' } },
    onShowEventTrackParams: { eventCategory: 'category', eventAction: 'show' },
  });
  expect(Tracker.trackEvent).toHaveBeenCalledWith('category', 'show', { MemberId: undefined });
  expect(screen.queryByLabelText('test-negative-button')).toBeNull();
  expect(screen.queryByLabelText('test-close-button')).toBeNull();

  await fireEvent.press(screen.getByLabelText('test-positive-button'));
  expect(func).toHaveBeenCalledWith('yes');
  expect(isOpen()).toBe(false);
  // The store is closed already, but the action waits for the way out to end, which the 300 ms
  // below cover.
  expect(navigationDispatch).not.toHaveBeenCalled();
  await pass(300);
  expect(navigationDispatch).toHaveBeenCalledWith(action);
  expect(Tracker.trackEvent).toHaveBeenLastCalledWith('category', 'tap', { MemberId: undefined });
  expect(screen.queryByText('text')).toBeNull();
});

test.each([
  [{ cancelable: true }, true],
  [{ isCanCancel: true }, true],
  [{}, false],
])('the back key on an alert with %j: cancelled is %s', async (flags, isCancelled) => {
  const { isOpen } = await open({
    ...flags,
    onCancelEventTrackParams: { eventCategory: 'c' },
  });
  let isConsumed: unknown;
  await act(async () => {
    isConsumed = pressBack();
  });
  // A cancelled alert gives [true, false], an ignored press [false, true]. A category without an
  // action is enough for the event to be sent.
  expect([isConsumed, isOpen()]).toEqual([isCancelled, !isCancelled]);
  expect(Tracker.trackEvent).toHaveBeenCalledTimes(isCancelled ? 1 : 0);
});

test('another alert takes the place of an open one', async () => {
  const { isOpen, show } = await open({ message: 'first' });
  await show({ message: 'second', onShowEventTrackParams: { eventCategory: 'c', eventAction: 'show' } });
  expect(isOpen()).toBe(true);
  expect(screen.getByText('second')).toBeTruthy();
  expect(screen.queryByText('first')).toBeNull();
  // The first alert has nothing to track, so the one call belongs to the second: replacing an open
  // alert counts as showing it.
  expect(Tracker.trackEvent).toHaveBeenCalledTimes(1);
});

test('the result of an account merge answers itself after five seconds', async () => {
  const func = jest.fn();
  const { isOpen } = await open({ alertName: 'accountMergeResultAlert', onPressPositive: { func } });
  await pass(5000);
  expect(func).not.toHaveBeenCalled();
  await pass(400);
  // One call without arguments, unlike a press, which passes the caption. The alert also stays
  // open here.
  expect(func.mock.calls).toEqual([[]]);
  expect(isOpen()).toBe(true);
});
