import isObject from 'lodash/isObject';
import setWith from 'lodash/setWith';
import type { RemoteConfigValue } from '../../../platform/remoteConfig';

export type RemoteValues = Record<string, RemoteConfigValue>;

/** "true" and "false" are booleans, every text that reads as a number (the empty one too) is a number. */
export function decodeRemoteConfigValue(value: RemoteConfigValue): string | number | boolean {
  try {
    const text = value.asString();
    if (text === 'true' || text === 'false') {
      return value.asBoolean();
    }
    return Number.isNaN(Number(text)) ? text : value.asNumber();
  } catch (error) {
    console.error('A remote configuration value could not be read', error);
    return '';
  }
}

/** Nests the values under their dotted paths; a later path replaces what stands in its way. */
export function extractDotNotation(flat: Record<string, unknown>): Record<string, unknown> {
  const nested: Record<string, unknown> = {};
  for (const [path, value] of Object.entries(flat)) {
    setWith(nested, path.split('.'), value, (existing: unknown) => (isObject(existing) ? existing : {}));
  }
  return nested;
}
