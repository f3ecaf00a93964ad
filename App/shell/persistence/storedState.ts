import { isImmutable } from 'immutable';
import type { KeyValueStorage } from '../../../platform/slottedStorage';
import { fromText } from './immutableText';
import { keepFields } from './keepFields';
import type { KeyTransform, PersistConfig } from './persistConfig';

/** Where the storage keeps the state of a key. */
export const entryName = ({ key }: { key: string }, stateKey: string): string => `${key}.${stateKey}`;

/** Each key's text goes under the version that wrote it, so each can be read and migrated without the others. */
export const joinEntry = (version: number, text: string): string => `${version}:${text}`;

export function splitEntry(entry: string): { version: number; text: string } {
  const [header, version] = entry.match(/^(-?\d+):/) ?? [];
  if (!header) throw new Error('No version');
  return { version: Number(version), text: entry.slice(header.length) };
}

function restoreKey<State>(
  config: PersistConfig<State>,
  key: string,
  text: string,
  version: number,
): unknown {
  const transform: KeyTransform | undefined = config.transforms[key as keyof State];
  let value = fromText(text, config.records);
  if (transform?.restore) value = transform.restore(value as never);
  for (let next = version + 1; next <= config.version; next++) {
    const migrate = config.migrations[next]?.[key];
    if (migrate) value = migrate(value);
  }
  return value;
}

const isSameKind = (a: unknown, b: unknown) =>
  typeof a === typeof b && (a === null) === (b === null) && isImmutable(a) === isImmutable(b);

interface StoredState<State> {
  state: Partial<State>;
  /** The keys whose text can stay as it is; the others are written anew. */
  currentKeys: string[];
  /**
   * What a newer release wrote, by the names under which it stays for that release: to be written before, or with,
   * what this one puts in its place.
   */
  newerEntries: Map<string, string>;
}

/**
 * Reads the saved state, however long that takes. A key that can't be read or migrated is left out.
 * Rejects only when the storage can't be reached. With `isRecovery`, what the services can send again is left out.
 */
export async function readStoredState<State extends object>(
  config: PersistConfig<State>,
  storage: KeyValueStorage,
  initialState: State,
  isRecovery: boolean,
): Promise<StoredState<State>> {
  const stored: StoredState<State> = { state: {}, currentKeys: [], newerEntries: new Map() };
  const entries = await storage.getItems(config.whitelist.map((key) => entryName(config, key)));

  for (const key of config.whitelist) {
    const entry = entries.get(entryName(config, key));
    if (entry === undefined) continue;
    try {
      const { version, text } = splitEntry(entry);
      if (version > config.version) stored.newerEntries.set(`${entryName(config, key)}.v${version}`, entry);
      const restored = restoreKey(config, key, text, version) as State[typeof key];
      if (!isSameKind(restored, initialState[key]))
        throw new Error('Not the kind of value its reducer works on');
      const value = keepFields(restored, initialState[key], config.shapes[key]);
      const getOwnPart = isRecovery ? config.ownParts[key] : undefined;
      stored.state[key] = getOwnPart ? getOwnPart(value, initialState[key]) : value;
      if (version === config.version && !getOwnPart) stored.currentKeys.push(key);
    } catch (error) {
      console.warn(`The saved "${key}" could not be restored.`, error);
    }
  }
  return stored;
}
