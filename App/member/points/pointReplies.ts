/*
 * Describes the fields of the two points replies for the requests in currencyApi; both share one
 * row shape, in which amount alone is marked as needed.
 */
import { needed } from '../../utilities/keepShape';

const transaction = {
  id: 'value',
  title: 'text',
  amount: needed('value'),
  direction: 'text',
  created_at: 'text',
} as const;

export const balancesReply = {
  balance_amount: 'value',
  recently_expire_at: 'value',
  recently_expire_amount: 'value',
  has_binding_phone: 'flag',
  isWhitelisted: 'flag',
  transactions: [transaction],
} as const;

export const transactionsReply = {
  pagination: { current_page: 'number', last_page: 'number' },
  data: [transaction],
} as const;
