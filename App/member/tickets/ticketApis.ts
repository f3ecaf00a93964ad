/*
 * Builds the client for the member's tickets: one GET whose reply is matched against
 * `ticketsReply`. The call is given the event service's token and wrapped with token renewal and a
 * wait for the network, so callers only pass a query and read the result.
 */
import { getBuildConfig } from '../../Config/buildConfig';
import {
  apiGenerator,
  callApiWhenNetworkAvailable,
  callApiWithRenewToken,
  isJwtExpired,
  wrapOperations,
} from '../../network/callWrappers';
import type { HttpClient } from '../../network/httpClient';
import { isTokenExpired } from '../../session/jwt';
import { serviceTokenSelector } from '../../session/tokens/tokenSelectors';
import type { TicketsPage } from './ticketingState';
import { ticketsReply } from './ticketsReply';

export interface TicketsQuery {
  sortBy: 'start';
  sortOrder: 1 | -1;
  /**
   * The sagas set exactly one of the two dates: this one for sessions to come, the other for past
   * ones.
   */
  afterDate?: string;
  onOrBeforeDate?: string;
  /** Counted in sessions. */
  skip?: number;
  limit: number;
}

/** The event ticket gateway. */
export function createTicketApis(baseURL = getBuildConfig('EVENT_API_GATEWAY_BASE_URL') ?? '') {
  // The reply type leaves out `type`, since the gateway's answer doesn't carry it; the saga adds
  // it from what it asked for. A result counts as an expired token when either of the two checks
  // below says so.
  const withClient = apiGenerator({ authTokenSelector: serviceTokenSelector('eventCore'), baseURL });
  return wrapOperations(
    {
      getTicketsByUser: withClient((client: HttpClient, query: TicketsQuery) =>
        client.get<Omit<TicketsPage, 'type'>>('/member/tickets', query, { reply: ticketsReply }),
      ),
    },
    callApiWithRenewToken((result) => isTokenExpired(result) || isJwtExpired(result)),
    callApiWhenNetworkAvailable(),
  );
}
export type TicketApis = ReturnType<typeof createTicketApis>;
