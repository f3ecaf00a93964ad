/*
 * Serves a member's points from the account that forMember finds: the balance with a few
 * transactions, or the transactions page by page.
 */
import { route } from '../http.mjs';
import { forMember } from './membership.mjs';

const SHOWN_WITH_BALANCE = 5;
const MONTH_MS = 30 * 86_400_000;

/** The points service. */
export const currencyRoutes = [
  route(
    'GET',
    '/currency/points/balances',
    forMember((_context, account) => {
      // Without a phone login the balance is still told, but the transactions stay empty.
      const hasPhone = account.logins.some(({ method }) => method === 'phone');
      return {
        balance_amount: account.points,
        has_binding_phone: hasPhone,
        isWhitelisted: false,
        recently_expire_amount: account.points > 500 ? 120 : 0,
        recently_expire_at: new Date(Date.now() + MONTH_MS).toISOString().slice(0, 10),
        transactions: hasPhone ? account.transactions.slice(0, SHOWN_WITH_BALANCE) : [],
      };
    }),
  ),
  route(
    'GET',
    '/currency/points/transactions',
    forMember(({ query }, { transactions }) => {
      // A missing, unreadable or negative page becomes 1. With 45 transactions and a limit of 20,
      // last_page is 3 and page 3 holds the last 5.
      const page = Math.max(Number(query.get('page')) || 1, 1);
      const limit = Number(query.get('limit')) || 20;
      return {
        pagination: { current_page: page, last_page: Math.ceil(transactions.length / limit) },
        data: transactions.slice((page - 1) * limit, page * limit),
      };
    }),
  ),
];
