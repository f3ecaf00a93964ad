/*
 * Turns the rows of the points service into the app's own transactions and groups them by month
 * for the history. Entries that are no plain records are dropped, while a row with an unreadable
 * date is kept without a timestamp.
 */
import dayjs from 'dayjs';
import { isPlainRecord } from '../../session/profileDecoders';

export type PointTransaction = {
  amount: number;
  createdAt: string;
  /** Unix seconds; absent when the service's text can't be read as a date. */
  createdAtTs?: number;
  description: string;
  direction: string;
  id: string | number;
};

/** By month ("MM-yyyy"), in the order the months were first met. */
export type TransactionsByMonth = Record<string, PointTransaction[]>;

/** A transaction as the points service sends it. */
interface TransactionReply {
  amount: number;
  created_at: string;
  direction: string;
  id: string | number;
  title: string;
}

export const TransactionDirection = {
  TransactionIn: 'in',
  TransactionOut: 'out',
  TransactionFreezingOut: 'freezing_out',
  TransactionCancelledOut: 'cancelled_out',
} as const;

export function parseTransactionsData(reply: TransactionReply): PointTransaction {
  const { amount, created_at: createdAt, direction, id, title: description } = reply;
  // dayjs takes undefined for the present moment; NaN makes a missing date invalid instead.
  const time = dayjs(createdAt ?? Number.NaN);
  return {
    amount,
    createdAt,
    createdAtTs: time.isValid() ? time.unix() : undefined,
    description,
    direction,
    id,
  };
}

export const parseTransactions = (replies: unknown): PointTransaction[] =>
  Array.isArray(replies)
    ? replies.filter(isPlainRecord).map((reply) => parseTransactionsData(reply as never))
    : [];

const getMonthKey = ({ createdAt }: PointTransaction) => {
  // Cut from the text and not from the parsed date, so no time zone can shift the month:
  // "2026-05-17T10:00:00Z" gives "05-2026", and "soon" gives "-soon".
  const [year, month] = String(createdAt ?? '').split('-');
  return `${month ?? ''}-${year}`;
};

export function groupByMonth(transactions: readonly PointTransaction[]): TransactionsByMonth {
  // Keys such as "05-2026" are no integer indexes, so the object keeps them in insertion order.
  const months: TransactionsByMonth = {};
  for (const transaction of transactions) {
    const key = getMonthKey(transaction);
    months[key] ??= [];
    months[key].push(transaction);
  }
  return months;
}
