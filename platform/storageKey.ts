import { getBundleId } from './deviceInfo';
import { secureStore } from './secureStore';

const KEY_BYTES = 16;
const MAX_ATTEMPTS = 5;
const PAUSE_MS = 400;

function createKey(): string {
  const bytes = crypto.getRandomValues(new Uint8Array(KEY_BYTES));
  return Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
}

/** The secure store may be busy for a moment; one that stays unreadable has lost the key. */
async function readKey(service: string): Promise<string | null> {
  for (let attempt = 1; ; attempt++) {
    try {
      return await secureStore.get(service);
    } catch (error) {
      console.warn('The storage key could not be read.', error);
      if (attempt >= MAX_ATTEMPTS) return null;
      await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
    }
  }
}

/** The random text of 32 characters under which this installation's storage is encrypted. */
export async function getStorageKey(): Promise<string> {
  const service = `${getBundleId()}_STORAGE_KEY`;
  const stored = await readKey(service);
  if (stored) return stored;
  const key = createKey();
  await secureStore.set(service, 'STORAGE_KEY', key);
  return key;
}
