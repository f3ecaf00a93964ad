import { fetchAndActivate as activate, getAll, getRemoteConfig } from '@react-native-firebase/remote-config';

/** A value of the remote configuration: a text with its views. */
export interface RemoteConfigValue {
  asString(): string;
  asBoolean(): boolean;
  asNumber(): number;
}

/** Fetches from the server, past every cache. True when values other than the active ones came into force. */
export async function fetchAndActivate(fetchTimeoutMs: number): Promise<boolean> {
  const remoteConfig = getRemoteConfig();
  remoteConfig.settings = { fetchTimeoutMillis: fetchTimeoutMs, minimumFetchIntervalMillis: 0 };
  return activate(remoteConfig);
}

export function getActiveValues(): Record<string, RemoteConfigValue> {
  return getAll(getRemoteConfig());
}
