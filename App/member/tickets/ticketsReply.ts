/*
 * Describes the parts of a ticket reply that are used, and marks the list and each session id as
 * needed.
 */
import { needed } from '../../utilities/keepShape';

const order = {
  sessionId: needed('value'),
  eventName: 'text',
  imageUrl: 'text',
  start: 'text',
  end: 'text',
  ticketCount: 'value',
} as const;

export const ticketsReply = { data: needed([order]), pageInfo: { hasNext: 'flag' } } as const;
