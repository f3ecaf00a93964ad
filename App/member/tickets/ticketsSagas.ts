/*
 * Loads the next ticket pages when asked and reports the outcome to the store. For each request
 * the worker reads the loaded pages, lets `findNextTickets` choose what follows, and fetches that
 * page, with a top-up if it is short. Resets share a `takeLatest` with the requests, so one worker
 * runs at a time and a reset stops it. Logging out goes the same way.
 */
import type { SagaIterator } from 'redux-saga';
import { call, put, select, takeEvery, takeLatest } from 'redux-saga/effects';
import type { ApiResult } from '../../network/httpClient';
import { logoutSuccess } from '../../session/sessionState';
import type { RootState } from '../../shell/store/rootState';
import { findNextTickets, hasNextPage } from './nextTickets';
import { createTicketApis, type TicketApis, type TicketsQuery } from './ticketApis';
import {
  type TicketsAction,
  TicketsActions,
  type TicketsPage,
  type TicketsPageType,
  TicketsTypes,
} from './ticketingState';

type TicketsRequest = ReturnType<typeof TicketsActions.ticketsByUserRequest>;

export function* getTicketsByUserAndType(
  api: TicketApis,
  type: TicketsPageType,
  startOfToday: string,
  range: Pick<TicketsQuery, 'limit' | 'skip'>,
): SagaIterator<TicketsPage | undefined> {
  // Sessions to come are sorted with 1 and past ones with -1. Both queries use the same moment as
  // their limit, one after it and the other on or before it, which divides the sessions between
  // them.
  const query: TicketsQuery =
    type === 'active'
      ? { sortBy: 'start', sortOrder: 1, afterDate: startOfToday, ...range }
      : { sortBy: 'start', sortOrder: -1, onOrBeforeDate: startOfToday, ...range };
  const result: ApiResult<Omit<TicketsPage, 'type'>> = yield call(api.getTicketsByUser, query);
  const page = result.data;
  if (!result.ok || !page) {
    // The result itself also holds the token that was sent.
    console.warn('Tickets did not load:', result.status, result.problem);
    return undefined;
  }
  // The type is set after the spread, so the kind that was asked for always stands.
  return { ...page, type };
}

/** A page, filled up with past sessions when it holds the last ones to come. */
export function* getTicketsByUserFlow(
  api: TicketApis,
  next: { type: TicketsPageType; skip?: number },
  { pageSize, startOfTodayDateTime }: TicketsRequest,
): SagaIterator<TicketsPage[]> {
  const range = { skip: next.skip, limit: pageSize };
  const page: TicketsPage | undefined = yield call(
    getTicketsByUserAndType,
    api,
    next.type,
    startOfTodayDateTime,
    range,
  );
  if (!page) return [];
  // With a page size of 10 and 4 sessions received, 6 are missing and the top-up asks for just
  // those. It has no skip because it is the first request for past sessions.
  const missing = pageSize - page.data.length;
  // There is nothing to fill up when the page is already from the past, is full, or is followed by
  // more sessions to come.
  if (page.type === 'expired' || missing <= 0 || hasNextPage(page)) return [page];
  const topUp: TicketsPage | undefined = yield call(
    getTicketsByUserAndType,
    api,
    'expired',
    startOfTodayDateTime,
    { limit: missing },
  );
  // A failed top-up doesn't discard the first page. That page is then the last one stored, so the
  // next request starts on the past with a full page size.
  return topUp ? [page, topUp] : [page];
}

export function* getTicketsByUser(api: TicketApis, action: TicketsAction): SagaIterator<void> {
  // A reset only ends the load under way.
  if (action.type !== TicketsTypes.TICKETS_BY_USER_REQUEST) return;
  try {
    const pages: TicketsPage[] = yield select(({ ticketing }: RootState) =>
      ticketing.tickets.ticketsByUser.toArray(),
    );
    const next = findNextTickets(pages);
    const loaded: TicketsPage[] = next ? yield call(getTicketsByUserFlow, api, next, action) : [];
    // An empty result is a failure only if there was something to ask for. With a complete list it
    // is reported as a success without pages, which ends the fetching.
    const hasFailed = next !== undefined && loaded.length === 0;
    yield put(
      hasFailed ? TicketsActions.ticketsByUserFailure() : TicketsActions.ticketsByUserSuccess(loaded),
    );
  } catch (error) {
    console.error(error);
    // Without this, an unexpected error would leave the fetching flag up, and the screen loads no
    // further pages on scrolling while it is up.
    yield put(TicketsActions.ticketsByUserFailure());
  }
}

/** Nothing of a member, nor of what is still on its way, stays for the next one. */
function* forgetMember(): SagaIterator<void> {
  yield put(TicketsActions.resetTicketsByUser());
}

export function* ticketsWatcher(): SagaIterator<void> {
  // The reset sent on logout is also picked up by the watcher below, so a reply still on its way
  // can't be added to the emptied list.
  yield takeEvery(logoutSuccess.type, forgetMember);
  // A new request also cancels the one before it. Two workers side by side would read the same
  // pages and append the same sessions twice.
  yield takeLatest(
    [TicketsTypes.TICKETS_BY_USER_REQUEST, TicketsTypes.RESET_TICKETS_BY_USER],
    getTicketsByUser,
    createTicketApis(),
  );
}
