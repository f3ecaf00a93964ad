import { importKey, openDatabase, readTexts } from './storageTexts';

/** What the worker answers: the texts, or why the storage can't be reached. */
export type StorageReading = { texts: Map<string, string> } | { error: string };

async function read(): Promise<StorageReading> {
  try {
    const [database, key] = await Promise.all([openDatabase(), importKey(self.name)]);
    return { texts: await readTexts(database, key) };
  } catch (error) {
    return { error: String(error) };
  }
}

read().then((reading) => postMessage(reading));
