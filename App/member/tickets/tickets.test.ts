/*
 * Runs the reducer, sagas and API together through a member store, with a small gateway that pages
 * like the real query. The tests dispatch requests, let the replies through and then check both
 * what was sent and what the store holds.
 */
import { createGate, flushReplies } from '../../session/sessionTestSupport';
import { createMemberStore } from '../memberTestSupport';
import { TicketsActions } from './ticketingState';

const TICKETS = 'GET /event-gateway/member/tickets';
const TODAY = '2026-05-01T16:00:00.000Z';
const nextPage = () => TicketsActions.ticketsByUserRequest(TODAY, 10);

/**
 * `to` is exclusive: `orders('past', 6, 9)` gives past6, past7 and past8. Since the ids are
 * numbered, a gap or a repetition shows up in the comparison.
 */
const orders = (prefix: string, from: number, to: number) =>
  Array.from({ length: to - from }, (_, index) => ({ sessionId: `${prefix}${from + index}` }));

/** A gateway that holds so many sessions to come and so many of the past. */
const gateway =
  (coming: number, past: number) =>
  ({ query }: { query: Record<string, string> }) => {
    // Only queries for sessions to come carry `afterDate`, so its presence picks the list.
    const [prefix, total] = query.afterDate ? ['coming', coming] : ['past', past];
    const skip = Number(query.skip ?? 0);
    // The range is cut off at the total: skip 6 and limit 10 out of 15 end at 15, and `hasNext` is
    // false.
    const end = Math.min(skip + Number(query.limit), total);
    return { body: { pageInfo: { hasNext: end < total }, data: orders(prefix, skip, end) } };
  };

test('sessions to come are followed by those of the past, without a gap or a repetition', async () => {
  const { dispatch, getState, sent } = await createMemberStore({ [TICKETS]: gateway(4, 15) });
  const calls = () =>
    sent
      .filter(({ call }) => call === TICKETS)
      .map(({ query: { limit, skip, sortOrder } }) => [sortOrder, skip, limit]);
  // The first request brings 4 sessions to come and fills up with 6 past ones. The second skips
  // those 6 and brings the other 9. The third finds the list complete and sends nothing, hence
  // three calls in all.
  for (let page = 0; page < 3; page++) {
    dispatch(nextPage());
    await flushReplies();
  }
  expect(calls()).toEqual([
    ['1', undefined, '10'],
    ['-1', undefined, '6'],
    ['-1', '6', '10'],
  ]);
  const { fetchingTicketsByUser, ticketsByUser } = getState().ticketing.tickets;
  expect(fetchingTicketsByUser).toBe(false);
  expect(ticketsByUser.toArray().flatMap(({ data }) => data)).toEqual([
    ...orders('coming', 0, 4),
    ...orders('past', 0, 15),
  ]);
});

test('a short page that announces another one is not filled up with the past', async () => {
  const { count, dispatch } = await createMemberStore({
    [TICKETS]: { body: { pageInfo: { hasNext: true }, data: orders('coming', 0, 3) } },
  });
  dispatch(nextPage());
  await flushReplies();
  // The page has 3 sessions of the 10 asked for, but more are to come. A top-up would put past
  // sessions in front of them.
  expect(count(TICKETS)).toBe(1);
});

test('a reset ends the load under way; a useless reply ends the waiting', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  const { open, opened } = createGate();
  const answer = gateway(2, 0);
  const { dispatch, getState } = await createMemberStore({
    // The limit tells the two loads apart: the one for 10 waits at the gate, the one for 5 is
    // answered at once with a body that has no `data`.
    [TICKETS]: (request) =>
      request.query.limit === '10' ? opened.then(() => answer(request)) : { body: {} },
  });
  dispatch(nextPage());
  dispatch(TicketsActions.resetTicketsByUser());
  open();
  await flushReplies();
  // The gate opened only after the reset, so the 2 sessions of the held reply must not reach the
  // store.
  expect(getState().ticketing.tickets.ticketsByUser.size).toBe(0);

  dispatch(TicketsActions.ticketsByUserRequest(TODAY, 5));
  expect(getState().ticketing.tickets.fetchingTicketsByUser).toBe(true);
  await flushReplies();
  expect(getState().ticketing.tickets.fetchingTicketsByUser).toBe(false);
  // The one warning comes from the useless reply; the cancelled load never gets as far as reading
  // its result.
  expect(warn).toHaveBeenCalledTimes(1);
});
