import { createSlottedStorage, type StorageFiles } from './slottedStorage';
import { getStorageKey } from './storageKey';

const DATABASE = 'zelo';
const TABLE = 'storage';
const NONCE_BYTES = 12;

const settled = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

/** A full disk shows only when the whole transaction ends. */
const written = ({ transaction }: IDBRequest) =>
  new Promise<void>((resolve, reject) => {
    if (!transaction) return reject(new Error('Not part of a transaction'));
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
  });

async function openDatabase(): Promise<IDBDatabase> {
  const opening = indexedDB.open(DATABASE, 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore(TABLE);
  return settled(opening);
}

function createFiles(database: IDBDatabase, key: CryptoKey): StorageFiles {
  const table = (mode: IDBTransactionMode) => database.transaction(TABLE, mode).objectStore(TABLE);
  return {
    read: async (name) => {
      const sealed: Uint8Array<ArrayBuffer> | undefined = await settled(table('readonly').get(name));
      if (!sealed) return null;
      try {
        const iv = sealed.subarray(0, NONCE_BYTES);
        const plain = await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, key, sealed.subarray(NONCE_BYTES));
        return new TextDecoder().decode(plain);
      } catch {
        return null;
      }
    },
    write: async (name, text) => {
      const iv = crypto.getRandomValues(new Uint8Array(NONCE_BYTES));
      const cipher = await crypto.subtle.encrypt(
        { name: 'AES-GCM', iv },
        key,
        new TextEncoder().encode(text),
      );
      const sealed = new Uint8Array(NONCE_BYTES + cipher.byteLength);
      sealed.set(iv);
      sealed.set(new Uint8Array(cipher), NONCE_BYTES);
      await written(table('readwrite').put(sealed, name));
    },
  };
}

/** The browser's database, encrypted as on the phone. */
export const storage = createSlottedStorage(async () => {
  // Called first, so that it runs while the scripts are still being evaluated.
  const opening = openDatabase();
  const keyText = new TextEncoder().encode(await getStorageKey());
  const key = await crypto.subtle.importKey('raw', keyText, 'AES-GCM', false, ['encrypt', 'decrypt']);
  return createFiles(await opening, key);
});
