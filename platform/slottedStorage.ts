export interface KeyValueStorage {
  /** Rejects when the storage can't be reached; an entry that is there but damaged counts as absent. */
  getItem(key: string): Promise<string | null>;
  /** Resolves once the text is written. An attempt that is cut off leaves the previous text readable. */
  setItem(key: string, text: string): Promise<void>;
}

export interface SlottedStorage extends KeyValueStorage {
  /** Opens the storage ahead of its first use. */
  open(): void;
}

/** One place for each key's text. Damaged or undecipherable text reads as null. */
export interface StorageSlot {
  read(key: string): Promise<string | null>;
  write(key: string, text: string): Promise<void>;
}

interface SlotContent {
  slot: 0 | 1;
  sequence: number;
  text: string | null;
}

/** Each text goes under "sequence:length:", so that one that was cut off is known by its length. */
function parseSlot(content: string | null): { sequence: number; text: string } | null {
  const [header, sequence, length] = content?.match(/^(\d+):(\d+):/) ?? [];
  if (!content || !header || content.length !== header.length + Number(length)) return null;
  return { sequence: Number(sequence), text: content.slice(header.length) };
}

/** Writes each key's text in turn to one of two slots, never over the latest good one. */
export function createSlottedStorage(
  openSlots: () => Promise<readonly [StorageSlot, StorageSlot]>,
): SlottedStorage {
  let slots: ReturnType<typeof openSlots> | undefined;
  const latestOf = new Map<string, Omit<SlotContent, 'text'>>();
  let lastWrite: Promise<unknown> = Promise.resolve();

  function getSlots() {
    slots ??= openSlots().catch((error) => {
      slots = undefined;
      throw error;
    });
    return slots;
  }

  async function readLatest(key: string): Promise<SlotContent> {
    const contents = await Promise.all((await getSlots()).map((slot) => slot.read(key)));
    let latest: SlotContent = { slot: 1, sequence: 0, text: null };
    contents.map(parseSlot).forEach((content, index) => {
      if (content && content.sequence > latest.sequence) latest = { ...content, slot: index as 0 | 1 };
    });
    latestOf.set(key, { slot: latest.slot, sequence: latest.sequence });
    return latest;
  }

  async function write(key: string, text: string): Promise<void> {
    const latest = latestOf.get(key) ?? (await readLatest(key));
    const next = { slot: latest.slot === 0 ? 1 : 0, sequence: latest.sequence + 1 } as const;
    await (await getSlots())[next.slot].write(key, `${next.sequence}:${text.length}:${text}`);
    latestOf.set(key, next);
  }

  return {
    // The first use tries again and reports what went wrong.
    open: () => void getSlots().catch(() => undefined),
    getItem: async (key) => {
      await lastWrite;
      return (await readLatest(key)).text;
    },
    setItem: (key, text) => {
      const written = lastWrite.then(() => write(key, text));
      lastWrite = written.catch(() => undefined);
      return written;
    },
  };
}
