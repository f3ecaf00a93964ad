import isEmpty from 'lodash/isEmpty';
import { useEffect } from 'react';
import { AppState } from '../../../platform/appState';
import { ZELO_COMMENT } from '../../comments/commentIdentity';
import { accessTokenSelector } from '../../comments/commentsSelectors';
import { homeMenuApi } from '../../home/homeMenu/homeMenuApi';
import { isHomeMenuFetchedSelector } from '../../home/homeMenu/homeMenuState';
import { isShortcutListRefused, shortcutApi } from '../../home/shortcut/shortcutApi';
import { getListFromState } from '../../lists/commonListSelectors';
import { ListType } from '../../lists/listTypes';
import { isInternetReachableSelector } from '../../network/networkSelectors';
import { untilAnswered } from '../../network/untilAnswered';
import { COMMENT_ACCESS, endRefusal, mayAskForToken } from '../../session/tokens/tokenPauses';
import { TokenActions } from '../../session/tokens/tokensState';
import { reactionApi } from '../../stories/reactionApi';
import { type AppStore, useAppSelector, useAppStore } from '../store/hooks';
import type { RootState } from '../store/rootState';

const FIRST_PAUSE_MS = 30_000;
const LONGEST_PAUSE_MS = 5 * 60_000;
const ANEW = { forceRefetch: true };

const areShortcutsMissing = (state: RootState) => state.shortcut.defaultList === null;

/** `ask` resolves with whether the service has answered for good: it has nothing to give. */
const FIRST_DATA = [
  {
    isMissing: (state: RootState) => !isHomeMenuFetchedSelector(state),
    ask: async ({ dispatch }: AppStore) => {
      await untilAnswered(dispatch(homeMenuApi.endpoints.getHomeMenu.initiate(undefined, ANEW)));
      // There always is a menu: a refusal, maybe while the service is being replaced, isn't for good.
      return false;
    },
  },
  {
    isMissing: areShortcutsMissing,
    ask: async ({ dispatch }: AppStore) => {
      await untilAnswered(dispatch(shortcutApi.endpoints.allShortcuts.initiate(undefined, ANEW)));
      return isShortcutListRefused();
    },
  },
  {
    isMissing: (state: RootState) => isEmpty(state.reactions.configs),
    ask: async ({ dispatch }: AppStore) => {
      const { error } = await untilAnswered(
        dispatch(reactionApi.endpoints.getConfigs.initiate(undefined, ANEW)),
      );
      return !error;
    },
  },
];
const isAnyMissing = (state: RootState) => FIRST_DATA.some(({ isMissing }) => isMissing(state));

/** A menu or a feed that came, maybe since the reader tried again, tells that an outage is over. */
const hasAnyAnswer = (state: RootState) =>
  isHomeMenuFetchedSelector(state) ||
  getListFromState(state, { listType: ListType.RECOMMEND }).listItemInfos.length > 0;

/** Asks for what is missing and wasn't answered for good, after growing pauses and never in the background. */
function keepAsking(store: AppStore): () => void {
  const answered = new Set<object>();
  let pauseMs = FIRST_PAUSE_MS;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const ask = () => {
    timer = undefined;
    // The return to the app asks then.
    if (AppState.currentState === 'background') return;
    for (const data of FIRST_DATA) {
      if (answered.has(data) || !data.isMissing(store.getState())) continue;
      data.ask(store).then((isAnswered) => isAnswered && answered.add(data));
    }
    timer = setTimeout(ask, pauseMs);
    pauseMs = Math.min(pauseMs * 2, LONGEST_PAUSE_MS);
  };
  const returns = AppState.addEventListener('change', () => {
    if (timer === undefined) ask();
  });
  ask();
  return () => {
    clearTimeout(timer);
    returns.remove();
  };
}

/**
 * After a first start without a connection there is no menu from an earlier one: it comes as soon as it can, and so
 * does the access to the comments, which every start asks for.
 */
export function useMissingFirstData(): void {
  const store = useAppStore();
  const isAwaited = useAppSelector((state) => isAnyMissing(state) && isInternetReachableSelector(state));
  const isServed = useAppSelector(hasAnyAnswer);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the first answer begins the pauses anew
  useEffect(() => (isAwaited ? keepAsking(store) : undefined), [isAwaited, isServed, store]);

  const isAccessAwaited = useAppSelector(
    (state) => !accessTokenSelector(ZELO_COMMENT)(state) && isInternetReachableSelector(state),
  );
  useEffect(() => {
    if (!isAccessAwaited) return;
    const timer = setInterval(() => {
      if (AppState.currentState === 'background' || !mayAskForToken(COMMENT_ACCESS)) return;
      store.dispatch(TokenActions.getCommentAccessTokenRequest());
    }, FIRST_PAUSE_MS);
    return () => clearInterval(timer);
  }, [isAccessAwaited, store]);

  useEffect(() => {
    const returns = AppState.addEventListener('change', (next) => {
      if (next === 'active') endRefusal(COMMENT_ACCESS);
    });
    return () => returns.remove();
  }, []);
}
