import { getBundleId } from './deviceInfo';
import { failedStarts } from './failedStarts';
import { NoAnswerError } from './noAnswerError';
import { secureStore } from './secureStore';

const KEY_BYTES = 16;
/** The start waits for the key this long, behind the boot splash. */
const READ_LIMIT_MS = 5000;
const PAUSE_MS = 400;
/** A new key gives up all that was saved under the old one, so only a store that stays unreadable gets one. */
const STARTS_BEFORE_NEW_KEY = 2;

function createKey(): string {
  const bytes = crypto.getRandomValues(new Uint8Array(KEY_BYTES));
  return Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
}

/** The secure store may be busy for a moment. */
async function readKey(service: string): Promise<string | null> {
  const begunAt = Date.now();
  for (;;) {
    try {
      return await secureStore.get(service);
    } catch (error) {
      if (Date.now() - begunAt + PAUSE_MS > READ_LIMIT_MS) throw error;
      await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
    }
  }
}

/**
 * The random text of 32 characters under which this installation's storage is encrypted. Rejects while the key
 * can't be read: the app then runs without its saved state, which stays for the next start.
 */
export async function getStorageKey(): Promise<string> {
  const service = `${getBundleId()}_STORAGE_KEY`;
  let stored: string | null = null;
  try {
    stored = await readKey(service);
  } catch (error) {
    // The key may still be there, and a new one would take its place as soon as the store goes on.
    if (error instanceof NoAnswerError) throw error;
    const failures = failedStarts.read() + 1;
    failedStarts.write(failures);
    if (failures < STARTS_BEFORE_NEW_KEY) throw error;
  }
  if (!stored) {
    stored = createKey();
    await secureStore.set(service, 'STORAGE_KEY', stored);
  }
  if (failedStarts.read() > 0) failedStarts.write(0);
  return stored;
}
