import { useCallback, useEffect, useState } from 'react';

let closeOpen: (() => void) | null = null;

/** Closes the choice of emoticons, whichever comment has it open. */
export function closeOpenBar() {
  closeOpen?.();
  closeOpen = null;
}

/** The choice of emoticons of one comment: at most one comment has it open. */
export function useEmoticonBar() {
  const [isBarOpen, setIsBarOpen] = useState(false);
  const close = useCallback(() => setIsBarOpen(false), []);
  const toggleBar = useCallback(() => {
    const wasOpen = closeOpen === close;
    closeOpenBar();
    if (wasOpen) return;
    closeOpen = close;
    setIsBarOpen(true);
  }, [close]);
  useEffect(
    () => () => {
      if (closeOpen === close) closeOpen = null;
    },
    [close],
  );
  return { isBarOpen, toggleBar };
}
