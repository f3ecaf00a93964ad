import 'react-native-get-random-values';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { createMMKV } from 'react-native-mmkv';
import { createSlottedStorage, type StorageSlot } from './slottedStorage';
import { getStorageKey } from './storageKey';

/** A file of its own for each slot, whose checksum the native side tests when it opens it. */
function openSlot(name: string, encryptionKey: string): StorageSlot {
  const file = createMMKV({
    id: name,
    encryptionKey,
    encryptionType: 'AES-256',
    recoveryStrategy: 'discard-on-error',
  });
  return {
    read: async (key) => file.getString(key) ?? null,
    write: async (key, text) => file.set(key, text),
  };
}

/** The device's key-value storage, encrypted at rest. */
export const storage = createSlottedStorage(async () => {
  const key = await getStorageKey();
  // Files written under a lost key can't be opened with another one, so the name goes with the key.
  const keyMark = bytesToHex(sha256(utf8ToBytes(key))).slice(0, 8);
  return [openSlot(`state-${keyMark}-a`, key), openSlot(`state-${keyMark}-b`, key)];
});
