import { useEffect, useSyncExternalStore } from 'react';

let openDialogs = 0;
const listeners = new Set<() => void>();

function count(change: 1 | -1) {
  openDialogs += change;
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** For a dialog in the app's own window: while it is open, a screen reader hears nothing of what lies behind. */
export function useCoversScreens(isOpen: boolean) {
  useEffect(() => {
    if (!isOpen) return;
    count(1);
    return () => count(-1);
  }, [isOpen]);
}

export const useIsCovered = () => useSyncExternalStore(subscribe, () => openDialogs > 0);
