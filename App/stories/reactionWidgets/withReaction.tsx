/*
 * Joins reaction controls to the store: the wrapper reads config, counts and session for the
 * target in its props and hands them to the wrapped component, with two functions that change the
 * reader's reaction. The data goes round in a circle. A control calls doAddCount or doReduceCount,
 * these start requests of reactionApi, and the control is drawn anew when the counts in the store
 * have changed.
 */
import hoistNonReactStatics from 'hoist-non-react-statics';
import { type ComponentType, useCallback } from 'react';
import { isLoggedInSelector } from '../../session/sessionSelectors';
import { useAppDispatch, useAppSelector, useAppStore } from '../../shell/store/hooks';
import { reactionApi } from '../reactionApi';
import {
  combineReactionDataSelector,
  findHeldReactionId,
  isLoadingMyReactionsSelector,
  type ReactionCounts,
  reactionConfigWithAppIdSelector,
} from '../reactionSelectors';
import type { ReactionConfig } from '../reactionsState';

export interface ReactionTarget {
  appId?: string;
  refId: string;
}

/** What a reaction control knows of its target and can do to it. */
export interface ReactionData {
  reactionConfig: ReactionConfig;
  myCounts: ReactionCounts;
  totalCounts: ReactionCounts;
  isLoadingMyReactions: boolean;
  isLoggedIn: boolean;
  /** The first allowed reaction. */
  reactionId?: string;
  doAddCount: (reactionId: string, increment: number) => void;
  doReduceCount: (reactionId: string) => void;
}

/** Ties a control to one reaction target. Nothing is drawn before the service has told its reactions. */
export function withReaction<Props extends object>(Component: ComponentType<Props & ReactionData>) {
  // The type keeps callers from passing what ReactionData declares. Those props are set after the
  // spread ones, so the store's values win.
  function WithReaction(props: Omit<Props, keyof ReactionData> & ReactionTarget) {
    const { appId = '', refId } = props;
    const dispatch = useAppDispatch();
    const store = useAppStore();
    const reactionConfig = useAppSelector((state) => reactionConfigWithAppIdSelector(state, { appId }));
    const counts = useAppSelector((state) => combineReactionDataSelector(state, { appId, refId }));
    const isLoadingMyReactions = useAppSelector(isLoadingMyReactionsSelector);
    const isLoggedIn = useAppSelector(isLoggedInSelector);

    const doAddCount = useCallback(
      (reactionId: string, increment: number) => {
        // Read at the moment of the call, not taken from the last render, so that two quick
        // presses each see the latest counts. It also keeps counts out of the dependencies, and
        // the callback stays the same when they change.
        const { myCounts, totalCounts } = combineReactionDataSelector(store.getState(), { appId, refId });
        // With a held and b pressed, reactionId is b and recentReactionId is a. Untracked, the
        // request leaves no entry for its result in the store, as no component reads one.
        const add = reactionApi.endpoints.addReaction.initiate(
          {
            appId,
            increment,
            rawTotalCount: totalCounts[reactionId] ?? 0,
            reactionId,
            recentReactionId: findHeldReactionId(myCounts),
            refId,
          },
          { track: false },
        );
        dispatch(add);
      },
      [appId, dispatch, refId, store],
    );
    const doReduceCount = useCallback(
      (reactionId: string) => {
        const revoke = { appId, reactionId, refId };
        dispatch(reactionApi.endpoints.revokeReaction.initiate(revoke, { track: false }));
      },
      [appId, dispatch, refId],
    );

    // The check stands after the hooks, so their number is the same with and without a config.
    if (!reactionConfig) return null;
    return (
      <Component
        {...(props as unknown as Props)}
        {...counts}
        reactionConfig={reactionConfig}
        isLoadingMyReactions={isLoadingMyReactions}
        isLoggedIn={isLoggedIn}
        reactionId={reactionConfig.allowedReactions?.[0]?.reactionId}
        doAddCount={doAddCount}
        doReduceCount={doReduceCount}
      />
    );
  }
  WithReaction.displayName = 'withReaction';
  // Copies the wrapped component's own statics to the wrapper and returns the wrapper. React's
  // statics such as displayName are not copied, so the name set above stays.
  return hoistNonReactStatics(WithReaction, Component);
}
