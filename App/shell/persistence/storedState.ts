import { isImmutable } from 'immutable';
import type { KeyValueStorage } from '../../../platform/slottedStorage';
import { fromText } from './immutableText';
import type { KeyTransform, PersistConfig } from './persistConfig';

/** The saved text of each key. */
export type KeyTexts = Map<string, string>;

/** One line with the version and each key's length, then the keys' texts: each can be read without the others. */
export function joinEntry(version: number, texts: KeyTexts): string {
  const lengths = Array.from(texts, ([key, text]) => [key, text.length]);
  return `${JSON.stringify({ version, lengths })}\n${[...texts.values()].join('')}`;
}

export function splitEntry(entry: string): { version: number; texts: KeyTexts } {
  const headerEnd = entry.indexOf('\n');
  const header: { version?: number; lengths: [string, number][] } = JSON.parse(entry.slice(0, headerEnd));
  const texts: KeyTexts = new Map();
  let position = headerEnd + 1;
  for (const [key, length] of header.lengths) {
    texts.set(key, entry.slice(position, position + length));
    position += length;
  }
  return { version: header.version ?? -1, texts };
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

export interface StoredState<State> {
  state: Partial<State>;
  /** What was read of the keys whose text can stay as it is; the others are written anew. */
  currentTexts: KeyTexts;
}

/**
 * Reads the saved state, however long that takes. A key that can't be read or migrated is left out.
 * Rejects only when the storage can't be reached.
 */
export async function readStoredState<State extends object>(
  config: PersistConfig<State>,
  storage: KeyValueStorage,
  initialState: State,
): Promise<StoredState<State>> {
  const stored: StoredState<State> = { state: {}, currentTexts: new Map() };
  const entry = await storage.getItem(config.key);
  if (entry === null) return stored;

  let saved: ReturnType<typeof splitEntry>;
  try {
    saved = splitEntry(entry);
  } catch (error) {
    console.warn('The saved state has no readable form.', error);
    await storage.setItem(`${config.key}.unreadable`, entry);
    return stored;
  }
  if (saved.version > config.version) {
    // A newer release wrote it: what this one can't use or would change stays for that release.
    await storage.setItem(`${config.key}.v${saved.version}`, entry);
  }
  for (const key of config.whitelist) {
    const text = saved.texts.get(key);
    if (text === undefined) continue;
    try {
      const value = restoreKey(config, key, text, saved.version) as State[typeof key];
      if (!isSameKind(value, initialState[key]))
        throw new Error('Not the kind of value its reducer works on');
      stored.state[key] = value;
      if (saved.version === config.version) stored.currentTexts.set(key, text);
    } catch (error) {
      console.warn(`The saved "${key}" could not be restored.`, error);
    }
  }
  return stored;
}
