import isEmpty from 'lodash/isEmpty';
import { useEffect } from 'react';
import { homeMenuApi } from '../../home/homeMenu/homeMenuApi';
import { isHomeMenuFetchedSelector } from '../../home/homeMenu/homeMenuState';
import { shortcutApi } from '../../home/shortcut/shortcutApi';
import { isInternetReachableSelector } from '../../network/networkSelectors';
import { reactionApi } from '../../stories/reactionApi';
import { type AppStore, useAppSelector, useAppStore } from '../store/hooks';
import type { RootState } from '../store/rootState';

const RETRY_INTERVAL_MS = 30_000;
const ONCE = { forceRefetch: true, subscribe: false };

const areShortcutsMissing = (state: RootState) => state.shortcut.defaultList === null;
const isMenuMissing = (state: RootState) => !isHomeMenuFetchedSelector(state) || areShortcutsMissing(state);

function fetchMissing({ dispatch, getState }: AppStore) {
  const state = getState();
  if (!isHomeMenuFetchedSelector(state)) {
    dispatch(homeMenuApi.endpoints.getHomeMenu.initiate(undefined, ONCE));
  }
  if (areShortcutsMissing(state)) dispatch(shortcutApi.endpoints.allShortcuts.initiate(undefined, ONCE));
  if (isEmpty(state.reactions.configs)) dispatch(reactionApi.endpoints.getConfigs.initiate(undefined, ONCE));
}

/** After a first start without a connection there is no menu from an earlier one: it comes as soon as it can. */
export function useMissingFirstData(): void {
  const store = useAppStore();
  const isAwaited = useAppSelector((state) => isMenuMissing(state) && isInternetReachableSelector(state));
  useEffect(() => {
    if (!isAwaited) return;
    fetchMissing(store);
    const timer = setInterval(() => fetchMissing(store), RETRY_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [isAwaited, store]);
}
