import { createContext, useContext, useSyncExternalStore } from 'react';

/** The keys of the rows whose videos may play now. */
interface RowsInView {
  videos: readonly string[];
  centredAds: readonly string[];
}

/** Rows ask for themselves: what comes into view redraws nothing else of the page. */
interface RowsInViewStore {
  get(): RowsInView;
  set(rows: RowsInView): void;
  subscribe(listener: () => void): () => void;
}

export function createRowsInView(): RowsInViewStore {
  let current: RowsInView = { videos: [], centredAds: [] };
  const listeners = new Set<() => void>();
  return {
    get: () => current,
    set(rows) {
      current = rows;
      for (const listener of listeners) listener();
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
}

export const RowsInViewContext = createContext(createRowsInView());

export function useIsInView(kind: keyof RowsInView, rowKey: string): boolean {
  const rows = useContext(RowsInViewContext);
  return useSyncExternalStore(rows.subscribe, () => rows.get()[kind].includes(rowKey));
}
