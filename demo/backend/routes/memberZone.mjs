import { route } from '../http.mjs';

/** @typedef {import('../http.mjs').Context} Context */

const EVENTS_PAGE_LENGTH = 20;

/** @param {unknown[]} rows @param {URLSearchParams} query */
function pageOf(rows, query) {
  const start = Number(query.get('last_record')) || 0;
  return rows.slice(start, start + (Number(query.get('limit')) || 20));
}

/** The member zone, and the events that the news feed keeps for it. */
export const memberZoneRoutes = [
  route('GET', '/memberzone/recommend', ({ query, world: { memberZone } }) => {
    const rows =
      query.get('port_key') === 'shopping_reward_activity' ? memberZone.rewards : memberZone.offers;
    return { data: { count: rows.length, list: pageOf(rows, query) } };
  }),
  route('GET', '/memberzone/obtain_points', ({ query, world: { memberZone } }) => ({
    data: pageOf(memberZone.tasks, query),
  })),
  route('GET', '/newsfeed/feed/category/178', ({ query, world: { memberZone } }) => {
    const offset = Number(query.get('offset')) || 0;
    const end = offset + EVENTS_PAGE_LENGTH;
    return {
      items: memberZone.events.slice(offset, end),
      nextOffset: end < memberZone.events.length ? end : null,
    };
  }),
];
