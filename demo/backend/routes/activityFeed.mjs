import { createNotifications } from '../content/notifications.mjs';
import { refusal, route } from '../http.mjs';
import { CODES } from '../members.mjs';
import { readToken } from '../tokens.mjs';

/** @typedef {import('../http.mjs').Context} Context */

/** Only with a token of the feed's own member. @param {(context: Context) => unknown} handler */
const forOwner = (handler) => (/** @type {Context} */ context) => {
  const claims = readToken(context.headers.authorization);
  const isOwner = claims?.kind === 'service' && String(claims.sub) === context.params.id;
  return isOwner ? handler(context) : refusal(403, CODES.tokenInvalid);
};

/** Marks while it reads, as it is told: "true" or a list of ids. @param {Context} context */
function readFeed({ origin, params, query, world }) {
  const { articles, notifications } = world;
  const groups = notifications.get(params.id) ?? createNotifications(origin, articles);
  notifications.set(params.id, groups);
  const isNamed = (/** @type {string} */ mark, /** @type {string} */ id) => {
    const ids = query.get(mark)?.split(',') ?? [];
    return ids[0] === 'true' || ids.includes(id);
  };
  for (const group of groups) {
    group.is_read ||= isNamed('mark_read', group.id);
    group.is_seen ||= isNamed('mark_seen', group.id);
  }
  return { results: groups.slice(0, Number(query.get('limit') ?? 25)) };
}

export const activityFeedRoutes = [
  route('GET', '/activity-feed/feed/userfeed/:id', forOwner(readFeed)),
  route(
    'POST',
    '/activity-feed/feed/promptfeed/:id/following',
    forOwner(() => ({ duration: '1ms' })),
  ),
];
