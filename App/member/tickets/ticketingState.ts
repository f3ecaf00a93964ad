/*
 * Holds the loaded ticket pages and whether a load is under way, along with the actions that
 * change them. A request only raises the flag; the sagas do the loading and answer with a success
 * or a failure, which lowers it again. A reset returns to the initial record, whatever was going
 * on.
 */
import { combineReducers } from '@reduxjs/toolkit';
import { Record as ImmutableRecord, List, type RecordOf } from 'immutable';

/** What a member holds for one event session. */
export interface TicketOrder {
  sessionId: string;
  eventName?: string;
  imageUrl?: string;
  /** ISO 8601, as `end`. */
  start?: string;
  end?: string;
  ticketCount?: number;
}

/** Sessions to come, and those of the past. */
export type TicketsPageType = 'active' | 'expired';

/**
 * One load result, marked with the kind of session it was asked for. That mark and `pageInfo` on
 * the last page determine what is loaded next.
 */
export type TicketsPage = {
  type: TicketsPageType;
  data: TicketOrder[];
  pageInfo?: { hasNext?: boolean } | null;
};

/**
 * The list is in load order and is only appended to or emptied as a whole. A session may occur in
 * more than one page; readers remove the repetitions.
 */
type TicketsFields = { fetchingTicketsByUser: boolean; ticketsByUser: List<TicketsPage> };
type TicketsState = RecordOf<TicketsFields>;
export type TicketingState = { tickets: TicketsState };

const TicketsStateRecord = ImmutableRecord<TicketsFields>(
  { fetchingTicketsByUser: false, ticketsByUser: List() },
  'TicketsStateRecord',
);

export const TicketsTypes = {
  TICKETS_BY_USER_REQUEST: 'T_TICKETS_TICKETS_BY_USER_REQUEST',
  TICKETS_BY_USER_SUCCESS: 'T_TICKETS_TICKETS_BY_USER_SUCCESS',
  TICKETS_BY_USER_FAILURE: 'T_TICKETS_TICKETS_BY_USER_FAILURE',
  RESET_TICKETS_BY_USER: 'T_TICKETS_RESET_TICKETS_BY_USER',
} as const;

export const TicketsActions = {
  /** Loads the next page. `startOfTodayDateTime` parts the sessions to come from those of the past. */
  ticketsByUserRequest: (startOfTodayDateTime: string, pageSize: number) => ({
    type: TicketsTypes.TICKETS_BY_USER_REQUEST,
    startOfTodayDateTime,
    pageSize,
  }),
  // Takes a list because one request can bring two pages, the last sessions to come and a top-up
  // from the past. An empty list means that there was nothing left to load.
  ticketsByUserSuccess: (data: TicketsPage[]) => ({ type: TicketsTypes.TICKETS_BY_USER_SUCCESS, data }),
  ticketsByUserFailure: () => ({ type: TicketsTypes.TICKETS_BY_USER_FAILURE }),
  resetTicketsByUser: () => ({ type: TicketsTypes.RESET_TICKETS_BY_USER }),
};
export type TicketsAction = ReturnType<(typeof TicketsActions)[keyof typeof TicketsActions]>;

function tickets(
  state: TicketsState = TicketsStateRecord(),
  // The store hands every action to every reducer.
  incoming: { type: string },
): TicketsState {
  // The cast lets the switch narrow each case to its own fields. Foreign actions match no case and
  // return the same state object, so they cause no change.
  const action = incoming as TicketsAction;
  switch (action.type) {
    case TicketsTypes.TICKETS_BY_USER_REQUEST:
      return state.set('fetchingTicketsByUser', true);
    case TicketsTypes.TICKETS_BY_USER_SUCCESS:
      // Immutable's `concat` spreads an array, so [A] with [B, C] becomes [A, B, C]. An empty
      // array leaves the pages as they are and just ends the fetching.
      return state
        .set('fetchingTicketsByUser', false)
        .update('ticketsByUser', (pages) => pages.concat(action.data));
    case TicketsTypes.TICKETS_BY_USER_FAILURE:
      // The loaded pages stay, so the next request asks for the same page again.
      return state.set('fetchingTicketsByUser', false);
    case TicketsTypes.RESET_TICKETS_BY_USER:
      // The flag goes down too. That matters because the same action cancels the running saga,
      // which then sends neither success nor failure.
      return TicketsStateRecord();
    default:
      return state;
  }
}

export const reducer = combineReducers({ tickets });
