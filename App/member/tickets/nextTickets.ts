/*
 * Works out the next request from the loaded pages alone: first the sessions to come until they
 * run out, then the past ones. Only the last page decides, so pages must be kept in load order.
 */
import uniqBy from 'lodash/uniqBy';
import type { TicketsPage, TicketsPageType } from './ticketingState';

/**
 * A missing page, a null `pageInfo` and an absent flag all count as no further page.
 */
export const hasNextPage = (page: TicketsPage | undefined) => page?.pageInfo?.hasNext === true;

/** What comes after the loaded pages; nothing once the list is complete. */
export function findNextTickets(pages: TicketsPage[]): { type: TicketsPageType; skip?: number } | undefined {
  const last = pages.at(-1);
  if (!last) return { type: 'active' };
  if (hasNextPage(last)) {
    // Counts distinct sessions of the same type instead of multiplying pages by their size,
    // because pages differ in length. After 4 sessions to come and a top-up of 6 past ones, the
    // next past page skips 6, not 10.
    const loaded = pages.filter(({ type }) => type === last.type).flatMap(({ data }) => data);
    return { type: last.type, skip: uniqBy(loaded, 'sessionId').length };
  }
  // The past starts without a skip; once its last page is loaded, nothing is left.
  return last.type === 'active' ? { type: 'expired' } : undefined;
}
