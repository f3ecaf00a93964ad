/*
 * Sets the toast's state, reports reachability and reads what the listener made of it. False
 * brings in a toast that isn't shown, true sends out one that is, and null leaves it alone.
 */
import { updateNetworkToastState } from '../design/toast/toastrState';
import { createSessionStore } from '../session/sessionTestSupport';
import { updateIsInternetReachable } from './networkState';

it.each([
  ['HIDE', false, 'IN'],
  ['OUT', false, 'IN'],
  ['SHOW', false, 'SHOW'],
  ['IN', true, 'OUT'],
  ['SHOW', true, 'OUT'],
  ['HIDE', true, 'HIDE'],
  ['SHOW', null, 'SHOW'],
] as const)('the network toast goes from %s on a report of %s to %s', (before, isReachable, after) => {
  const store = createSessionStore();
  store.dispatch(updateNetworkToastState(before));
  store.dispatch(updateIsInternetReachable(isReachable));
  expect(store.getState().toastr.networkToastState).toBe(after);
});
