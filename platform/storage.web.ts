import type { DeviceStorage } from './slottedStorage';
import { getStorageKey } from './storageKey';

const DATABASE = 'zelo';
const VERSION = 2;
const TABLE = 'texts';
const NONCE_BYTES = 12;

type Sealed = Uint8Array<ArrayBuffer>;

const settled = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

/** A full disk shows only when the whole transaction ends. */
const completed = (transaction: IDBTransaction) =>
  new Promise<void>((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
  });

async function openDatabase(): Promise<IDBDatabase> {
  const opening = indexedDB.open(DATABASE, VERSION);
  opening.onupgradeneeded = () => {
    const { result } = opening;
    for (const table of result.objectStoreNames) result.deleteObjectStore(table);
    result.createObjectStore(TABLE);
  };
  return settled(opening);
}

async function seal(key: CryptoKey, text: string): Promise<Sealed> {
  const iv = crypto.getRandomValues(new Uint8Array(NONCE_BYTES));
  const cipher = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, new TextEncoder().encode(text));
  const sealed = new Uint8Array(NONCE_BYTES + cipher.byteLength);
  sealed.set(iv);
  sealed.set(new Uint8Array(cipher), NONCE_BYTES);
  return sealed;
}

async function unseal(key: CryptoKey, sealed: Sealed): Promise<string | null> {
  try {
    const iv = sealed.subarray(0, NONCE_BYTES);
    const plain = await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, key, sealed.subarray(NONCE_BYTES));
    return new TextDecoder().decode(plain);
  } catch {
    return null;
  }
}

async function openStorage() {
  // Called first, so that it runs while the scripts are still being evaluated.
  const opening = openDatabase();
  const keyText = new TextEncoder().encode(await getStorageKey());
  const key = await crypto.subtle.importKey('raw', keyText, 'AES-GCM', false, ['encrypt', 'decrypt']);
  return { database: await opening, key };
}

let opened: ReturnType<typeof openStorage> | undefined;
function getOpened() {
  opened ??= openStorage();
  return opened;
}

async function write(texts: ReadonlyMap<string, string>): Promise<void> {
  const { database, key } = await getOpened();
  const entries = await Promise.all(
    Array.from(texts, async ([name, text]) => [name, await seal(key, text)] as const),
  );
  const transaction = database.transaction(TABLE, 'readwrite');
  for (const [name, sealed] of entries) transaction.objectStore(TABLE).put(sealed, name);
  await completed(transaction);
}

/** In turn: sealing takes longer for some texts than for others. */
let lastWrite: Promise<unknown> = Promise.resolve();

/** The browser's database, encrypted as on the phone. It writes all or nothing by itself. */
export const storage: DeviceStorage = {
  // The first use reports what went wrong.
  open: () => void getOpened().catch(() => undefined),
  async getItems(keys) {
    const { database, key } = await getOpened();
    const table = database.transaction(TABLE).objectStore(TABLE);
    // Everything at once is quicker than one request for each key.
    const [names, values] = await Promise.all([
      settled(table.getAllKeys()),
      settled<Sealed[]>(table.getAll()),
    ]);
    const texts = new Map<string, string>();
    await Promise.all(
      names.map(async (name, index) => {
        const text = keys.includes(String(name)) ? await unseal(key, values[index]) : null;
        if (text !== null) texts.set(String(name), text);
      }),
    );
    return texts;
  },
  setItems(texts) {
    const written = lastWrite.then(() => write(texts));
    lastWrite = written.catch(() => undefined);
    return written;
  },
};
