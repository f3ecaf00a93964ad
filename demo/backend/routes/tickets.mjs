/*
 * Answers with a page of the world's ticket orders, filtered and sorted by start, once the
 * caller's bearer token proves to be a service token for eventCore. The exported token check also
 * serves the wallet's sign route, under another service name.
 */
import { Reply, route } from '../http.mjs';
import { bearer, readToken } from '../tokens.mjs';

/** @typedef {import('../http.mjs').Context} Context */

const TOKEN_EXPIRED = 4006;

/** @param {Context} context @param {string} service */
export function holdsServiceToken({ headers }, service) {
  const claims = readToken(bearer(headers));
  return claims?.kind === 'service' && claims.service === service;
}

/** @param {Context} context */
function listOrders(context) {
  const { query, world } = context;
  if (!holdsServiceToken(context, 'eventCore')) return new Reply(401, { error: { code: TOKEN_EXPIRED } });
  const after = query.get('afterDate');
  const until = query.get('onOrBeforeDate');
  const order = Number(query.get('sortOrder')) || 1;
  const found = world.ticketOrders
    .filter(({ start }) => (!after || start > after) && (!until || start <= until))
    .sort((one, other) => order * one.start.localeCompare(other.start));
  const skip = Number(query.get('skip')) || 0;
  // Skip 10 and limit 10 over 25 orders end at 20: the orders at 10 to 19 go out and hasNext is
  // true.
  const end = skip + (Number(query.get('limit')) || 10);
  return { pageInfo: { hasNext: end < found.length }, data: found.slice(skip, end) };
}

/** The event ticket gateway. */
export const ticketRoutes = [route('GET', '/event-gateway/member/tickets', listOrders)];
