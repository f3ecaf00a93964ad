/*
 * Fetches the configuration as JSON and keeps its text in localStorage, from which the active
 * values are read. The last fetched values therefore outlive a reload.
 */
import { buildConfig } from './buildConfig';
import type { RemoteConfigValue } from './remoteConfig';

export type { RemoteConfigValue };

const STORAGE_KEY = 'remoteConfig';

const readActive = () => localStorage.getItem(STORAGE_KEY) ?? '{}';

/** Fetches from the server, past every cache. True when values other than the active ones came into force. */
export async function fetchAndActivate(fetchTimeoutMs: number): Promise<boolean> {
  // The path of the base URL is dropped; only its origin counts.
  const { origin } = new URL(buildConfig.REMOTE_CONFIG_API_BASE_URL ?? '');
  const response = await fetch(`${origin}/__remote-config`, {
    cache: 'no-store',
    signal: AbortSignal.timeout(fetchTimeoutMs),
  });
  // Thrown before anything is stored, so the earlier values stay in force.
  if (!response.ok) {
    throw new Error(`The remote configuration answered ${response.status}`);
  }
  const fetched = JSON.stringify(await response.json());
  // Compares texts: the same values in another order count as new.
  const isNew = fetched !== readActive();
  localStorage.setItem(STORAGE_KEY, fetched);
  return isNew;
}

export function getActiveValues(): Record<string, RemoteConfigValue> {
  // Of these texts, '12' gives the number 12 and 'abc' gives 0; only 'true' gives true.
  const values = JSON.parse(readActive()) as Record<string, string>;
  return Object.fromEntries(
    Object.entries(values).map(([key, text]) => [
      key,
      { asString: () => text, asBoolean: () => text === 'true', asNumber: () => Number(text) || 0 },
    ]),
  );
}
