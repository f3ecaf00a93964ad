import { hmac } from '@noble/hashes/hmac.js';
import { sha256, sha384, sha512 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { t } from '../localisation/i18n';
import type { ApiResult } from '../network/httpClient';
import { getFormattedDateString } from '../utilities/dateTime';

type JwtPayload = Record<string, unknown> & { exp?: number };

const HASHES = { HS256: sha256, HS384: sha384, HS512: sha512 } as const;

function decodeBase64Url(text: string): string {
  return atob(text.replace(/-/g, '+').replace(/_/g, '/'));
}

function decodeSegment(segment: string): unknown {
  const bytes = decodeBase64Url(segment);
  const percentEncoded = Array.from(
    bytes,
    (char) => `%${char.charCodeAt(0).toString(16).padStart(2, '0')}`,
  ).join('');
  return JSON.parse(decodeURIComponent(percentEncoded));
}

/** The token's claims without a check of its signature; an empty record when they can't be read. */
export function decodeJwt(token: string | null | undefined): JwtPayload {
  try {
    const payload = decodeSegment((token as string).split('.')[1]);
    return typeof payload === 'object' && payload !== null && !Array.isArray(payload)
      ? (payload as JwtPayload)
      : {};
  } catch {
    return {};
  }
}

function isSameText(left: string, right: string): boolean {
  let difference = left.length ^ right.length;
  for (let i = 0; i < left.length; i++) {
    difference |= left.charCodeAt(i) ^ right.charCodeAt(i);
  }
  return difference === 0;
}

/** Whether the token carries a valid HMAC signature made with the key. */
export function verifyJwt(token: string | null | undefined, key: string | null | undefined): boolean {
  if (!token || !key) {
    return false;
  }
  try {
    const [header, payload, signature, ...rest] = token.split('.');
    const { alg } = decodeSegment(header) as { alg?: unknown };
    if (!signature || rest.length > 0 || typeof alg !== 'string' || !Object.hasOwn(HASHES, alg)) {
      return false;
    }
    const hash = HASHES[alg as keyof typeof HASHES];
    const expected = hmac(hash, utf8ToBytes(key), utf8ToBytes(`${header}.${payload}`));
    return isSameText(decodeBase64Url(signature), String.fromCharCode(...expected));
  } catch {
    return false;
  }
}

export function getJwtExpTsInMS(token: string | null | undefined): number | undefined {
  const { exp } = decodeJwt(token);
  return exp ? exp * 1000 : undefined;
}

/** Whether the token's expiry lies ahead. */
export function checkIsTokenValid(token: string | null | undefined): boolean {
  const expiry = getJwtExpTsInMS(token);
  return expiry !== undefined && expiry > Date.now();
}

/** Whether the token tells an expiry that has passed. */
export const isExpired = (token: string | null | undefined): boolean =>
  (getJwtExpTsInMS(token) ?? Number.POSITIVE_INFINITY) <= Date.now();

/** Whether a failed call carried a bearer token that has expired. */
export function isTokenExpired(result: Pick<ApiResult, 'ok' | 'config'>): boolean {
  if (result.ok) {
    return false;
  }
  // The payload is the header value's second dot-separated segment, with "Bearer " or without.
  const { exp } = decodeJwt(result.config?.headers?.Authorization);
  return typeof exp === 'number' && Date.now() / 1000 > exp;
}

export function getTokenExpDateString(token: string | null | undefined): string {
  return getFormattedDateString(decodeJwt(token).exp ?? 0, t('listingDateFormatWithHour'));
}
