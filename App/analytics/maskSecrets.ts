import isPlainObject from 'lodash/isPlainObject';
import mapValues from 'lodash/mapValues';

const TOKEN_MARK = '[token]';

/**
 * The character, or its percent-encoded form: a link may travel inside another one, encoded perhaps more than
 * once, and a browser reads also those with single letters encoded.
 */
const encodable = (character: string) =>
  `(?:${character.replace(/[?\\]/, '\\$&')}|%(?:25)*${character.charCodeAt(0).toString(16)})`;
const word = (text: string) => Array.from(text, encodable).join('');

const SLASH = `(?:${encodable('/')}|${encodable('\\')})`;
const QUERY_START = `(?:${encodable('?')}|${encodable('&')})`;
const EQUALS = encodable('=');
const AND = encodable('&');
const VALUE = '(?:(?!%(?:25)*(?:26|23))[^&#\\s])*';

const LOGIN_PATH = new RegExp(
  `(${SLASH}${word('member')}${SLASH}${word('verification')}${SLASH})[^/\\\\?#&\\s]+`,
  'gi',
);
const LOGIN_QUERY = new RegExp(`(${QUERY_START}${word('token')}${EQUALS})${VALUE}`, 'gi');
const WALLET_QUERY = new RegExp(`(${QUERY_START})${word('accountIdToken')}${EQUALS}${VALUE}(${AND})?`, 'gi');

/**
 * What may be tracked of a link: the token of a mailed login link gives way to a fixed mark, and the wallet's
 * account token is left out.
 */
export const maskLink = (link: string): string =>
  link
    .replace(WALLET_QUERY, (_, start: string, next?: string) => (next ? start : ''))
    .replace(LOGIN_PATH, `$1${TOKEN_MARK}`)
    .replace(LOGIN_QUERY, `$1${TOKEN_MARK}`);

/** The parameters of a link may also arrive apart from it, as a record. */
function maskParameters(record: Record<string, unknown>): Record<string, unknown> {
  const { accountIdToken: _, ...rest } = record;
  return mapValues(rest, (value, name) => (name === 'token' && value ? TOKEN_MARK : maskSecrets(value)));
}

/** The same for every text inside a value. */
export function maskSecrets<Value>(value: Value): Value {
  if (typeof value === 'string') {
    return maskLink(value) as Value;
  }
  if (Array.isArray(value)) {
    return value.map(maskSecrets) as Value;
  }
  return isPlainObject(value) ? (maskParameters(value as Record<string, unknown>) as Value) : value;
}
