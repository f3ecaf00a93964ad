/**
 * Keeps texts encrypted with AES-GCM in a table of IndexedDB, under their names. A caller opens
 * the database and imports the key first; texts then pass through seal to writeTexts, and
 * readTexts brings them back deciphered. A stored value is the nonce followed by the cipher text,
 * a layout that seal and unseal must agree on.
 */
const DATABASE = 'zelo';
const VERSION = 2;
const TABLE = 'texts';
const NONCE_BYTES = 12;

/** An encrypted text as it stands in the browser's database. */
export type Sealed = Uint8Array<ArrayBuffer>;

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

export async function openDatabase(): Promise<IDBDatabase> {
  const opening = indexedDB.open(DATABASE, VERSION);
  opening.onupgradeneeded = () => {
    const { result } = opening;
    // A higher VERSION throws away all stored texts; nothing is carried over.
    for (const table of result.objectStoreNames) result.deleteObjectStore(table);
    result.createObjectStore(TABLE);
  };
  return settled(opening);
}

/**
 * The text must come to 16, 24 or 32 bytes in UTF-8, or the import is rejected.
 */
export const importKey = (keyText: string) =>
  crypto.subtle.importKey('raw', new TextEncoder().encode(keyText), 'AES-GCM', false, ['encrypt', 'decrypt']);

export async function seal(key: CryptoKey, text: string): Promise<Sealed> {
  // A nonce must not serve twice under one key, so each text gets a new one.
  const iv = crypto.getRandomValues(new Uint8Array(NONCE_BYTES));
  const cipher = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, new TextEncoder().encode(text));
  // The cipher text includes a tag of 16 bytes: "hello" gives 21 bytes, and 33 with the nonce.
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
    // A wrong key or altered bytes fail the tag check; readTexts leaves such a text out.
    return null;
  }
}

/** All texts that can be deciphered. */
export async function readTexts(database: IDBDatabase, key: CryptoKey): Promise<Map<string, string>> {
  const table = database.transaction(TABLE).objectStore(TABLE);
  // Everything at once is quicker than one request for each key.
  const [names, values] = await Promise.all([settled(table.getAllKeys()), settled<Sealed[]>(table.getAll())]);
  const texts = new Map<string, string>();
  await Promise.all(
    names.map(async (name, index) => {
      // Both lists come in key order from one transaction, so equal positions belong together.
      const text = await unseal(key, values[index]);
      if (text !== null) texts.set(String(name), text);
    }),
  );
  return texts;
}

/**
 * Takes texts already sealed, as a transaction would close during the wait for encryption. Either
 * all entries are stored or none.
 */
export async function writeTexts(database: IDBDatabase, entries: [string, Sealed][]): Promise<void> {
  const transaction = database.transaction(TABLE, 'readwrite');
  for (const [name, sealed] of entries) transaction.objectStore(TABLE).put(sealed, name);
  await completed(transaction);
}
