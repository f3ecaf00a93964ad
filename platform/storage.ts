import 'react-native-get-random-values';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { createMMKV, existsMMKV, type MMKV } from 'react-native-mmkv';
import { createSlottedStorage } from './slottedStorage';
import { getStorageKey } from './storageKey';

const TEXT = 'text';
/** With so much text a file stays small by itself. */
const SMALL_FILE_BYTES = 4096;

interface OpenFile {
  texts: MMKV;
  /** What it can hold before it has to grow. */
  room: number;
}

/** A trimmed file has the next power of two. */
const getTrimmedSize = ({ byteSize }: MMKV): number =>
  Math.max(SMALL_FILE_BYTES, 2 ** Math.ceil(Math.log2(byteSize)));

/**
 * The device's key-value storage, encrypted at rest. Each text has a file of its own, whose checksum the native
 * side tests when it opens it.
 */
export const storage = createSlottedStorage(async () => {
  const encryptionKey = await getStorageKey();
  // Files written under a lost key can't be opened with another one, so the name goes with the key.
  const keyMark = bytesToHex(sha256(utf8ToBytes(encryptionKey))).slice(0, 8);
  const openFiles = new Map<string, OpenFile>();

  const getId = (name: string) => `state-${keyMark}-${name}`;
  function openFile(id: string): OpenFile {
    const known = openFiles.get(id);
    if (known) return known;
    const texts = createMMKV({
      id,
      encryptionKey,
      encryptionType: 'AES-256',
      recoveryStrategy: 'discard-on-error',
    });
    const file = { texts, room: getTrimmedSize(texts) };
    openFiles.set(id, file);
    return file;
  }

  return {
    read: async (name) => {
      const id = getId(name);
      return existsMMKV(id) ? (openFile(id).texts.getString(TEXT) ?? null) : null;
    },
    write: async (name, text) => {
      const file = openFile(getId(name));
      file.texts.set(TEXT, text);
      // One that has to grow takes ten times what it holds. Trimming waits for the disk, so it's done only then.
      if (file.texts.byteSize > file.room) {
        file.texts.trim();
        file.room = getTrimmedSize(file.texts);
      }
    },
  };
});
