import type { StorageReading } from './browser/storageReader';
import StorageReader from './browser/storageReader?worker';
import { importKey, openDatabase, type Sealed, seal, writeTexts } from './browser/storageTexts';
import type { DeviceStorage } from './slottedStorage';
import { getStorageKey } from './storageKey';

let storageKey: Promise<string> | undefined;
function getKey() {
  storageKey ??= getStorageKey();
  return storageKey;
}

/** A large state takes long to decipher: a worker does it while the app's scripts are being evaluated. */
async function readAll(): Promise<Map<string, string>> {
  // A message would reach the worker only after those scripts. The name is there from the start.
  const worker = new StorageReader({ name: await getKey() });
  try {
    const reading = await new Promise<StorageReading>((resolve, reject) => {
      worker.onmessage = ({ data }) => resolve(data);
      worker.onerror = () => reject(new Error('The storage could not be read.'));
    });
    if ('error' in reading) throw new Error(reading.error);
    return reading.texts;
  } finally {
    worker.terminate();
  }
}

async function openForWriting() {
  const [database, key] = await Promise.all([openDatabase(), getKey().then(importKey)]);
  return { database, key };
}

let firstReading: Promise<Map<string, string>> | undefined;
let opened: ReturnType<typeof openForWriting> | undefined;

async function write(texts: ReadonlyMap<string, string>): Promise<void> {
  opened ??= openForWriting();
  const { database, key } = await opened;
  const entries = await Promise.all(
    Array.from(texts, async ([name, text]): Promise<[string, Sealed]> => [name, await seal(key, text)]),
  );
  await writeTexts(database, entries);
}

/** In turn: sealing takes longer for some texts than for others. */
let lastWrite: Promise<unknown> = Promise.resolve();

/** The browser's database, encrypted as on the phone. It writes all or nothing by itself. */
export const storage: DeviceStorage = {
  open() {
    firstReading ??= readAll();
    // The first use reports what went wrong.
    firstReading.catch(() => undefined);
  },
  async getItems(keys) {
    const reading = firstReading ?? readAll();
    firstReading = undefined;
    const texts = await reading;
    return new Map([...texts].filter(([name]) => keys.includes(name)));
  },
  setItems(texts) {
    const written = lastWrite.then(() => write(texts));
    lastWrite = written.catch(() => undefined);
    return written;
  },
};
