/*
 * Defines an immutable record for a member's ticket pages and a reducer under the key `tickets`.
 * The reducer returns the state it is given for every action, so the slice stays at its defaults:
 * not fetching, and an empty list.
 */
import { combineReducers } from '@reduxjs/toolkit';
import { Record as ImmutableRecord, List, type RecordOf } from 'immutable';
import type { UnknownAction } from 'redux';

export type TicketsPage = { type: 'active' | 'expired'; data: unknown[]; pageInfo?: { hasNext?: boolean } };

type TicketsFields = { fetchingTicketsByUser: boolean; ticketsByUser: List<TicketsPage> };
export type TicketsState = RecordOf<TicketsFields>;
export type TicketingState = { tickets: TicketsState };

export const TicketsStateRecord = ImmutableRecord<TicketsFields>(
  { fetchingTicketsByUser: false, ticketsByUser: List() },
  'TicketsStateRecord',
);

function tickets(state: TicketsState = TicketsStateRecord(), _action: UnknownAction): TicketsState {
  return state;
}

export const reducer = combineReducers({ tickets });
