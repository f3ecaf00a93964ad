import { type Action, createAction, type Reducer, type Store } from '@reduxjs/toolkit';
import isEqual from 'lodash/isEqual';
import { AppState } from '../../../platform/appState';
import type { KeyValueStorage } from '../../../platform/slottedStorage';
import { plainToText, toText } from './immutableText';
import type { KeyTransform, PersistConfig } from './persistConfig';
import { entryName, joinEntry, readStoredState } from './storedState';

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
  /** The saved state is suspected: only what is the reader's own comes back. */
  isRecovery = false,
): Persistor {
  /** Of each key the state that is in the storage or about to be, and what the transform had left of it. */
  const latest = new Map<string, { value: unknown; saved?: unknown }>();
  /** The texts that aren't in the storage yet. */
  const unwritten = new Map<string, string>();
  let newerEntries = new Map<string, string>();
  const listeners = new Set<() => void>();
  let isRestored = false;
  let canWrite = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let lastWrite = Promise.resolve();
  /** One that hasn't begun: it takes along what changes until the one before has ended. */
  let nextWrite: Promise<void> | undefined;
  /** The feeds and their like would take too long with each reply that comes in the background. */
  let nextBigWriteAt = 0;

  /** Finds what has changed. The state shares what hasn't with the one before, so that takes no time. */
  function collectChanges(isWithBigOnes: boolean): void {
    const state = store.getState();
    for (const key of config.whitelist) {
      const value = state[key];
      const previous = latest.get(key);
      const transform: KeyTransform | undefined = config.transforms[key];
      if (previous?.value === value || (transform?.isPlain && !isWithBigOnes)) continue;
      const toSaved = (full: unknown) => (transform?.save ? transform.save(full as never) : full);
      // Stays so when the transform fails.
      latest.set(key, { value, saved: undefined });
      try {
        const saved = toSaved(value);
        latest.set(key, { value, saved });
        const isKept =
          previous && isEqual(saved, 'saved' in previous ? previous.saved : toSaved(previous.value));
        if (isKept) continue;
        unwritten.set(key, transform?.isPlain ? plainToText(saved) : toText(saved));
      } catch (error) {
        console.warn(`"${key}" could not be saved.`, error);
      }
    }
  }

  async function write(): Promise<void> {
    nextWrite = undefined;
    if (!canWrite) return;
    const now = Date.now();
    const isWithBigOnes = now >= nextBigWriteAt;
    if (isWithBigOnes) nextBigWriteAt = now + WRITE_DELAY_MS;
    collectChanges(isWithBigOnes);
    if (unwritten.size === 0) return;
    try {
      if (newerEntries.size > 0) await storage.setItems(newerEntries);
      newerEntries = new Map();
      const entries = Array.from(
        unwritten,
        ([key, text]) => [entryName(config, key), joinEntry(config.version, text)] as const,
      );
      await storage.setItems(new Map(entries));
      unwritten.clear();
    } catch (error) {
      console.warn('The state could not be saved.', error);
    }
  }

  function writeSoon(): Promise<void> {
    nextWrite ??= lastWrite.then(write);
    lastWrite = nextWrite;
    return nextWrite;
  }

  function flush(): Promise<void> {
    clearTimeout(timer);
    timer = undefined;
    nextBigWriteAt = 0;
    return writeSoon();
  }

  function scheduleWrite() {
    // Timers stand still in the background.
    if (AppState.currentState === 'background') writeSoon();
    else timer ??= setTimeout(flush, WRITE_DELAY_MS);
  }

  async function restore(): Promise<void> {
    try {
      const stored = await readStoredState(config, storage, store.getState(), isRecovery);
      newerEntries = stored.newerEntries;
      store.dispatch(stateRestored(stored.state));
      for (const key of stored.currentKeys) latest.set(key, { value: store.getState()[key as keyof State] });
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
