/*
 * Checks the reading, signature and expiry of tokens that Node's crypto signs, so that a mistake
 * in the module's own HMAC or base64url code can't cancel itself out. The sign helper builds a
 * token from a payload, a key and an algorithm name. The expiry tests pin Date.now, which makes
 * the border between valid and expired exact to the second.
 */
import { createHmac } from 'node:crypto';
import type { ApiResult } from '../network/httpClient';
import { checkIsTokenValid, decodeJwt, getTokenExpDateString, isTokenExpired, verifyJwt } from './jwt';

const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');

function sign(payload: unknown, key = 'key', alg = 'HS256'): string {
  const content = `${encode({ alg })}.${encode(payload)}`;
  // Node names the digest differently, so HS256 becomes sha256.
  return `${content}.${createHmac(alg.replace('HS', 'sha'), key).update(content).digest('base64url')}`;
}

test('claims are read as UTF-8; anything else is an empty record', () => {
  expect(decodeJwt(sign({ name: '香港😀', exp: 5 }))).toEqual({ name: '香港😀', exp: 5 });
  // 'text' has no second segment, '!!' isn't base64, and the signed array, text and null are valid
  // JSON but no record.
  for (const token of [undefined, '', 'text', 'a.!!.c', sign([1]), sign('text'), sign(null)]) {
    expect(decodeJwt(token)).toEqual({});
  }
});

test.each(['HS256', 'HS384', 'HS512'])('%s signatures are verified', (alg) => {
  const token = sign({ app: 'a' }, '鑰匙', alg);
  const [header, , signature] = token.split('.');
  expect(verifyJwt(token, '鑰匙')).toBe(true);
  expect(verifyJwt(token, 'other')).toBe(false);
  expect(verifyJwt(`${header}.${encode({ app: 'b' })}.${signature}`, '鑰匙')).toBe(false);
});

test('a token without a signature or a check without a key is refused', () => {
  const unsigned = `${encode({ alg: 'none' })}.${encode({})}.`;
  expect(verifyJwt(unsigned, 'key')).toBe(false);
  // Object literals inherit toString, so a lookup of the name without an own-property check would
  // find a function.
  expect(verifyJwt(`${encode({ alg: 'toString' })}.${encode({})}.AA`, 'key')).toBe(false);
  expect(verifyJwt(sign({}, ''), '')).toBe(false);
  // A missing key turned into text would match this signature.
  expect(verifyJwt(sign({}, 'undefined'), undefined)).toBe(false);
});

describe('expiry', () => {
  const now = 1_700_000_000_000;
  beforeEach(() => jest.spyOn(Date, 'now').mockReturnValue(now));
  afterEach(() => jest.restoreAllMocks());

  const failed = (authorization?: string, ok = false) =>
    ({ ok, config: { headers: authorization ? { Authorization: authorization } : {} } }) as ApiResult;

  test('a token is valid strictly before its expiry', () => {
    expect(checkIsTokenValid(sign({ exp: now / 1000 }))).toBe(false);
    expect(checkIsTokenValid(sign({ exp: now / 1000 + 1 }))).toBe(true);
    expect(checkIsTokenValid(sign({}))).toBe(false);
  });

  test('only a failed call with an expired bearer token asks for a renewal', () => {
    const expired = `Bearer ${sign({ exp: now / 1000 - 1 })}`;
    expect(isTokenExpired(failed(expired))).toBe(true);
    expect(isTokenExpired(failed(expired, true))).toBe(false);
    expect(isTokenExpired(failed())).toBe(false);
    // As text, even a long past 5 isn't taken for an expiry.
    expect(isTokenExpired(failed(`Bearer ${sign({ exp: '5' })}`))).toBe(false);
  });
});

test('no token has the date of second 0', () => {
  // Second 0 still falls on 31 December 1969 in time zones west of Greenwich.
  expect(getTokenExpDateString(undefined)).toMatch(/^19(70|69)\./);
});
