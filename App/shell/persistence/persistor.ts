import { type Action, createAction, type Reducer, type Store } from '@reduxjs/toolkit';
import type { KeyValueStorage } from '../../../platform/slottedStorage';
import { plainToText, toText } from './immutableText';
import type { KeyTransform, PersistConfig } from './persistConfig';
import { entryName, joinEntry, type KeyTexts, readStoredState } from './storedState';

/** Changes made within this time are written together. */
const WRITE_DELAY_MS = 1000;

const stateRestored = createAction<object>('persist/stateRestored');

/** Lets the saved state take the place of the initial one, key by key. */
export function persistReducer<State extends object>(reducer: Reducer<State>): Reducer<State> {
  return (state, action) =>
    state && stateRestored.match(action) ? { ...state, ...action.payload } : reducer(state, action);
}

export interface Persistor {
  /** Whether the saved state is back. Nothing is written before. */
  isRestored(): boolean;
  whenRestored: Promise<void>;
  subscribe(onRestored: () => void): () => void;
  /** Writes what has changed without waiting. */
  flush(): Promise<void>;
}

export function createPersistor<State extends object>(
  store: Store<State, Action>,
  config: PersistConfig<State>,
  storage: KeyValueStorage,
): Persistor {
  /** Of each key the state that its text was made of, and what the transform had left of it. */
  const sources = new Map<string, { value: unknown; saved?: unknown }>();
  /** The keys whose text isn't in the storage yet. */
  const unwritten = new Set<string>();
  const listeners = new Set<() => void>();
  let texts: KeyTexts = new Map();
  let isRestored = false;
  let canWrite = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  /** Brings the texts up to date with the state. */
  function updateTexts(): void {
    const state = store.getState();
    for (const key of config.whitelist) {
      const value = state[key];
      const previous = sources.get(key);
      if (previous?.value === value) continue;
      sources.set(key, { value });
      const transform: KeyTransform | undefined = config.transforms[key];
      try {
        const saved = transform?.save ? transform.save(value as never) : value;
        sources.set(key, { value, saved });
        if (saved === previous?.saved) continue;
        const text = transform?.isPlain ? plainToText(saved) : toText(saved);
        if (texts.get(key) !== text) unwritten.add(key);
        texts.set(key, text);
      } catch (error) {
        console.warn(`"${key}" could not be saved.`, error);
      }
    }
  }

  async function flush(): Promise<void> {
    clearTimeout(timer);
    timer = undefined;
    if (!canWrite) return;
    updateTexts();
    if (unwritten.size === 0) return;
    const keys = [...unwritten];
    const entries = keys.map(
      (key) => [entryName(config, key), joinEntry(config.version, texts.get(key) ?? '')] as const,
    );
    unwritten.clear();
    try {
      await storage.setItems(new Map(entries));
    } catch (error) {
      for (const key of keys) unwritten.add(key);
      console.warn('The state could not be saved.', error);
    }
  }

  function scheduleWrite() {
    timer ??= setTimeout(flush, WRITE_DELAY_MS);
  }

  async function restore(): Promise<void> {
    try {
      const stored = await readStoredState(config, storage, store.getState());
      texts = stored.currentTexts;
      store.dispatch(stateRestored(stored.state));
      for (const key of texts.keys()) sources.set(key, { value: store.getState()[key as keyof State] });
      canWrite = true;
      store.subscribe(scheduleWrite);
      scheduleWrite();
    } catch (error) {
      // Writing now could replace a saved state that only couldn't be reached.
      console.warn('The saved state could not be reached: this run is not saved.', error);
    }
    isRestored = true;
    for (const listener of listeners) listener();
  }

  return {
    isRestored: () => isRestored,
    whenRestored: restore(),
    subscribe: (listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    flush,
  };
}
