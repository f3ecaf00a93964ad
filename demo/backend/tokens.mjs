import { createHmac, timingSafeEqual } from 'node:crypto';
import { demoBuildConfig } from '../buildConfig.mjs';

const HOUR = 3600;
const DAY = 24 * HOUR;

/** Seconds until a token of a kind runs out, unless the control says otherwise. */
export const TOKEN_LIFETIMES = { handshake: 300, member: HOUR, refresh: 90 * DAY, service: DAY, link: DAY };
/** @typedef {keyof typeof TOKEN_LIFETIMES} TokenKind */

// From a fixed key, so that a login outlives a restart of the back end.
const SIGNING_KEY = `tokens of ${demoBuildConfig('').AUTH_API_SECRET_KEY}`;

const encode = (/** @type {object} */ value) => Buffer.from(JSON.stringify(value)).toString('base64url');

const signature = (/** @type {string} */ content, key = SIGNING_KEY) =>
  createHmac('sha256', key).update(content).digest('base64url');

/**
 * A signed token (HS256).
 * @param {Record<string, unknown>} claims @param {number} lifetime seconds @param {string} [key]
 */
export function signToken(claims, lifetime, key) {
  const now = Math.floor(Date.now() / 1000);
  const content = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode({ ...claims, iat: now, exp: now + lifetime })}`;
  return `${content}.${signature(content, key)}`;
}

/**
 * Claims of a token that this back end has signed; nothing for any other text.
 * @param {unknown} token @param {{allowExpired?: boolean}} [options]
 * @returns {Record<string, unknown> | undefined}
 */
export function readToken(token, { allowExpired = false } = {}) {
  const parts = String(token ?? '').split('.');
  if (parts.length !== 3) return undefined;
  const given = Buffer.from(parts[2]);
  const expected = Buffer.from(signature(`${parts[0]}.${parts[1]}`));
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
  const claims = JSON.parse(Buffer.from(parts[1], 'base64url').toString('utf8'));
  return allowExpired || claims.exp * 1000 > Date.now() ? claims : undefined;
}

/** @param {import('node:http').IncomingHttpHeaders} headers */
export const bearer = ({ authorization }) => /^Bearer (.+)$/i.exec(authorization ?? '')?.[1];
