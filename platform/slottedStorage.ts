export interface KeyValueStorage {
  /** The texts of those keys that have one. Rejects when the storage can't be reached; damaged texts are left out. */
  getItems(keys: readonly string[]): Promise<Map<string, string>>;
  /** Resolves once all texts are written. An attempt that is cut off leaves the previous ones readable. */
  setItems(texts: ReadonlyMap<string, string>): Promise<void>;
}

export interface DeviceStorage extends KeyValueStorage {
  /** Opens the storage ahead of its first use. */
  open(): void;
}

/** Texts by file name. A file that is absent, damaged or undecipherable reads as null. */
interface StorageFiles {
  read(name: string): Promise<string | null>;
  write(name: string, text: string): Promise<void>;
}

interface Place {
  slot: 0 | 1;
  /** Counts the texts of a key. */
  sequence: number;
}

interface StoredText extends Place {
  text: string;
}

const SLOT_NAMES = ['a', 'b'];
/** Tells where each key's latest text stands, so that a start needn't read the one before. */
const INDEX_FILE = 'index';

/** Each text goes under "sequence:length:", so that one that was cut off is known by its length. */
function parseContent(content: string | null): { sequence: number; text: string } | null {
  const [header, sequence, length] = content?.match(/^(\d+):(\d+):/) ?? [];
  if (!content || !header || content.length !== header.length + Number(length)) return null;
  return { sequence: Number(sequence), text: content.slice(header.length) };
}

function parseIndex(content: string | null): Map<string, Place> {
  try {
    return new Map(JSON.parse(content ?? '[]'));
  } catch {
    return new Map();
  }
}

/** Writes each key's text in turn to one of two files of its own, never over the latest good one. */
export function createSlottedStorage(openFiles: () => Promise<StorageFiles>): DeviceStorage {
  let opening: Promise<{ files: StorageFiles; places: Map<string, Place> }> | undefined;
  let lastWrite: Promise<unknown> = Promise.resolve();

  function open() {
    opening ??= openFiles().then(async (files) => ({
      files,
      places: parseIndex(await files.read(INDEX_FILE)),
    }));
    return opening;
  }

  async function readSlot(key: string, slot: 0 | 1): Promise<StoredText | null> {
    const { files } = await open();
    const stored = parseContent(await files.read(`${key}.${SLOT_NAMES[slot]}`));
    return stored && { ...stored, slot };
  }

  async function readLatest(key: string): Promise<StoredText | null> {
    const { places } = await open();
    const known = places.get(key);
    let latest = known ? await readSlot(key, known.slot) : null;
    if (!latest) {
      const [a, b] = await Promise.all([readSlot(key, 0), readSlot(key, 1)]);
      latest = a && b ? (a.sequence > b.sequence ? a : b) : (a ?? b);
    }
    if (latest) places.set(key, { slot: latest.slot, sequence: latest.sequence });
    return latest;
  }

  async function write(texts: ReadonlyMap<string, string>): Promise<void> {
    const { files, places } = await open();
    const next = new Map(places);
    await Promise.all(
      Array.from(texts, async ([key, text]) => {
        const latest = places.get(key) ?? (await readLatest(key));
        const slot = latest?.slot === 0 ? 1 : 0;
        const sequence = (latest?.sequence ?? 0) + 1;
        await files.write(`${key}.${SLOT_NAMES[slot]}`, `${sequence}:${text.length}:${text}`);
        next.set(key, { slot, sequence });
      }),
    );
    await files.write(INDEX_FILE, JSON.stringify([...next]));
    for (const [key, place] of next) places.set(key, place);
  }

  return {
    // The first use reports what went wrong.
    open: () => void open().catch(() => undefined),
    getItems: async (keys) => {
      await lastWrite;
      const texts = new Map<string, string>();
      const stored = await Promise.all(keys.map(readLatest));
      stored.forEach((latest, index) => {
        if (latest) texts.set(keys[index], latest.text);
      });
      return texts;
    },
    setItems: (texts) => {
      const written = lastWrite.then(() => write(texts));
      lastWrite = written.catch(() => undefined);
      return written;
    },
  };
}
