import 'react-native-get-random-values';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { createMMKV, existsMMKV, type MMKV } from 'react-native-mmkv';
import { createSlottedStorage } from './slottedStorage';
import { getStorageKey } from './storageKey';

const TEXT = 'text';
/** With so much text a file stays small by itself. */
const SMALL_FILE_BYTES = 4096;

/**
 * The device's key-value storage, encrypted at rest. Each text has a file of its own, whose checksum the native
 * side tests when it opens it.
 */
export const storage = createSlottedStorage(async () => {
  const encryptionKey = await getStorageKey();
  // Files written under a lost key can't be opened with another one, so the name goes with the key.
  const keyMark = bytesToHex(sha256(utf8ToBytes(encryptionKey))).slice(0, 8);
  const openFiles = new Map<string, MMKV>();
  const trimmedSizes = new Map<string, number>();

  const getId = (name: string) => `state-${keyMark}-${name}`;
  function openFile(id: string): MMKV {
    const file =
      openFiles.get(id) ??
      createMMKV({ id, encryptionKey, encryptionType: 'AES-256', recoveryStrategy: 'discard-on-error' });
    openFiles.set(id, file);
    return file;
  }

  /**
   * A file that has to grow takes ten times what it holds; trimmed, it has the next power of two. That waits for the
   * disk, so it's done only when the text has outgrown the file.
   */
  function trimGrownFile(id: string) {
    const file = openFile(id);
    const { byteSize } = file;
    if (byteSize > (trimmedSizes.get(id) ?? SMALL_FILE_BYTES)) {
      file.trim();
      trimmedSizes.set(id, 2 ** Math.ceil(Math.log2(byteSize)));
    }
  }

  return {
    read: async (name) => {
      const id = getId(name);
      return existsMMKV(id) ? (openFile(id).getString(TEXT) ?? null) : null;
    },
    write: async (name, text) => {
      const id = getId(name);
      openFile(id).set(TEXT, text);
      trimGrownFile(id);
    },
  };
});
