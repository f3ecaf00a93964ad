import isEmpty from 'lodash/isEmpty';
import { useEffect } from 'react';
import { homeMenuApi } from '../../home/homeMenu/homeMenuApi';
import { isHomeMenuFetchedSelector } from '../../home/homeMenu/homeMenuState';
import { shortcutApi } from '../../home/shortcut/shortcutApi';
import { isInternetReachableSelector } from '../../network/networkSelectors';
import { authApi } from '../../session/authApi';
import {
  allowToRefreshTokenSelector,
  isTokenFetchingSelector,
  isUserJwtExpiredSelector,
} from '../../session/sessionSelectors';
import { reactionApi } from '../../stories/reactionApi';
import { type AppStore, useAppSelector, useAppStore } from '../store/hooks';
import type { RootState } from '../store/rootState';

const RETRY_INTERVAL_MS = 30_000;
const ONCE = { forceRefetch: true, subscribe: false };

const areShortcutsMissing = (state: RootState) => state.shortcut.defaultList === null;
/** Only at the very first start are there no menus from an earlier one. */
const isMenuMissing = (state: RootState) => !isHomeMenuFetchedSelector(state) || areShortcutsMissing(state);

function fetchMissing({ dispatch, getState }: AppStore) {
  const state = getState();
  if (!isHomeMenuFetchedSelector(state)) {
    dispatch(homeMenuApi.endpoints.getHomeMenu.initiate(undefined, ONCE));
  }
  if (areShortcutsMissing(state)) dispatch(shortcutApi.endpoints.allShortcuts.initiate(undefined, ONCE));
  if (isEmpty(state.reactions.configs)) dispatch(reactionApi.endpoints.getConfigs.initiate(undefined, ONCE));
}

/** A member whose tokens are out of date counts as logged out until they are renewed. */
const isLoginToRenew = (state: RootState) =>
  isUserJwtExpiredSelector(state) && allowToRefreshTokenSelector(state);

function renewLogin({ dispatch, getState }: AppStore) {
  if (isTokenFetchingSelector(getState())) return;
  dispatch(authApi.endpoints.requestColdStartRefreshAccount.initiate());
}

/** Tries at once when the network is there, and then again and again. */
function useRetries(isAwaited: (state: RootState) => boolean, run: (store: AppStore) => void): void {
  const store = useAppStore();
  const isDue = useAppSelector((state) => isInternetReachableSelector(state) === true && isAwaited(state));
  useEffect(() => {
    if (!isDue) return;
    run(store);
    const timer = setInterval(() => run(store), RETRY_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [isDue, run, store]);
}

/** Makes up for what a start without a connection, or with a slow one, had to leave out. */
export function useLateStart(): void {
  useRetries(isMenuMissing, fetchMissing);
  useRetries(isLoginToRenew, renewLogin);
}
