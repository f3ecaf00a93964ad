import { useEffect, useRef } from 'react';
import { canRevoke, isLike } from '../reactionsState';
import type { ReactionData } from './withReaction';

export interface ReactionPickerProps {
  /** Presses then change nothing and only reach `onPress`. */
  disableCount?: boolean;
  onAddReaction?: (reactionId: string) => void;
  onRevokeReaction?: (reactionId: string) => void;
}

/**
 * To be called with a reaction that a reader picked before logging in: it is given after the login. What it
 * returns forgets the reaction, for a reader who leaves the login.
 */
export type OnLoggedIn = (reactionId: string) => () => void;

/** What the pickers have in common: a press gives or takes back a reaction. */
export function useReactionPicker(props: ReactionPickerProps & ReactionData) {
  const { disableCount = false, isLoggedIn, reactionConfig, myCounts, isLoadingMyReactions } = props;
  const canChange = !disableCount && canRevoke(reactionConfig);
  const armedReactionId = useRef<string | null>(null);
  const wasLoading = useRef(isLoadingMyReactions);

  const add = (reactionId: string) => {
    props.doAddCount(reactionId, 1);
    props.onAddReaction?.(reactionId);
  };

  useEffect(() => {
    const hasLoaded = wasLoading.current && !isLoadingMyReactions;
    wasLoading.current = isLoadingMyReactions;
    const reactionId = armedReactionId.current;
    if (!hasLoaded || reactionId === null) return;
    armedReactionId.current = null;
    if (canChange && !isLike(myCounts[reactionId])) add(reactionId);
  });

  const onLoggedIn: OnLoggedIn = (reactionId) => {
    armedReactionId.current = reactionId;
    return () => {
      armedReactionId.current = null;
    };
  };

  /** Tells whether the press took the reaction back; nothing when it changed nothing. */
  const press = (reactionId: string): boolean | undefined => {
    if (!canChange || !isLoggedIn) return undefined;
    if (!isLike(myCounts[reactionId])) {
      add(reactionId);
      return false;
    }
    props.doReduceCount(reactionId);
    props.onRevokeReaction?.(reactionId);
    return true;
  };

  return { press, onLoggedIn };
}
