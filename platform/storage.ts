import 'react-native-get-random-values';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { createMMKV, existsMMKV, type MMKV } from 'react-native-mmkv';
import { createSlottedStorage } from './slottedStorage';
import { getStorageKey } from './storageKey';

const TEXT = 'text';

/**
 * The device's key-value storage, encrypted at rest. Each text has a file of its own, whose checksum the native
 * side tests when it opens it.
 */
export const storage = createSlottedStorage(async () => {
  const encryptionKey = await getStorageKey();
  // Files written under a lost key can't be opened with another one, so the name goes with the key.
  const keyMark = bytesToHex(sha256(utf8ToBytes(encryptionKey))).slice(0, 8);
  const openFiles = new Map<string, MMKV>();

  const getId = (name: string) => `state-${keyMark}-${name}`;
  function openFile(id: string): MMKV {
    const file =
      openFiles.get(id) ??
      createMMKV({ id, encryptionKey, encryptionType: 'AES-256', recoveryStrategy: 'discard-on-error' });
    openFiles.set(id, file);
    return file;
  }

  return {
    read: async (name) => {
      const id = getId(name);
      return existsMMKV(id) ? (openFile(id).getString(TEXT) ?? null) : null;
    },
    write: async (name, text) => openFile(getId(name)).set(TEXT, text),
  };
});
