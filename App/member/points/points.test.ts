/*
 * Runs the two points endpoints against a member store with prepared replies and checks what ends
 * up in the state: pages joined without doubles, outdated replies left out, odd rows and error
 * codes decoded. Gates hold a reply back, so that a test decides when it arrives. The month
 * headings are tested on their own at the end.
 */
import { t } from '../../localisation/i18n';
import { authApi } from '../../session/authApi';
import { createGate, flushReplies } from '../../session/sessionTestSupport';
import { createMemberStore } from '../memberTestSupport';
import { currencyApi } from './currencyApi';
import { getMonthTitle } from './monthTitle';

const { getMyMembershipPoint, getTransactionList } = currencyApi.endpoints;

const BALANCES = 'GET /currency/points/balances';
const TRANSACTIONS = 'GET /currency/points/transactions';

const row = (id: number, created_at: string) => ({
  id,
  title: '簽到',
  amount: 10,
  direction: 'in',
  created_at,
});

test('the history grows page by page; a refresh puts an end to a page on its way', async () => {
  const { open, opened } = createGate();
  const pages: Record<string, ReturnType<typeof row>[]> = {
    1: [row(4, '2026-05-17T10:00:00Z'), row(3, '2026-05-01T10:00:00Z')],
    // A new transaction came in between: the last row of the first page comes again.
    2: [row(3, '2026-05-01T10:00:00Z'), row(2, '2026-05-01T09:00:00Z'), row(1, '2026-04-30T10:00:00Z')],
  };
  // Holds back just the first request for page 2; the second one is answered at once.
  let isHeld = true;
  const { dispatch, getState } = await createMemberStore({
    [TRANSACTIONS]: async ({ query: { page } }) => {
      if (page === '2' && isHeld) {
        isHeld = false;
        await opened;
      }
      return { body: { pagination: { current_page: Number(page), last_page: 2 }, data: pages[page] } };
    },
  });
  const load = (page: number) => dispatch(getTransactionList.initiate({ limit: 20, page }));
  // Lists the ids by month as pairs, so the expectations check the order of the months as well.
  const ids = () =>
    Object.entries(getState().transactionList.transactions).map(([month, rows]) => [
      month,
      rows.map(({ id }) => id),
    ]);

  await load(1);
  expect(getState().transactionList).toMatchObject({ hasNext: true, nextPage: 2 });
  // Not awaited: this page waits at the gate while page 1 is loaded again.
  const late = load(2);
  await load(1);
  open();
  await late;
  // The held page brought rows 3, 2 and 1, but the refresh had become the latest call, so none of
  // them was stored.
  expect(ids()).toEqual([['05-2026', [4, 3]]]);

  // Row 3 comes a second time and is left out, row 2 joins May behind it, and row 1 opens April.
  await load(2);
  expect(ids()).toEqual([
    ['05-2026', [4, 3, 2]],
    ['04-2026', [1]],
  ]);
  expect(getState().transactionList).toMatchObject({ fetching: false, hasNext: false, nextPage: -1 });
});

test("a late reply never reaches the next member's state", async () => {
  const { open, opened } = createGate();
  const { dispatch, getState } = await createMemberStore({
    // Both replies wait for the same gate, which opens after the logout.
    [BALANCES]: () => opened.then(() => ({ body: { balance_amount: 5 } })),
    [TRANSACTIONS]: () => opened.then(() => ({ body: { data: [row(1, '2026-05-01')] } })),
  });
  dispatch(getMyMembershipPoint.initiate());
  dispatch(getTransactionList.initiate({ limit: 20, page: 1 }));
  await dispatch(authApi.endpoints.logout.initiate());
  open();
  await flushReplies();
  // Both requests had raised fetching, so false shows that the logout put the state back and that
  // the late replies did not touch it.
  expect(getState().myMembershipPoint).toMatchObject({ balance: 0, fetching: false });
  expect(getState().transactionList).toMatchObject({ fetching: false, transactions: {} });
});

test('a balance brings the transactions that can be told apart, readable or not', async () => {
  // The first row has an unreadable date but an id and stays; null is no record, and the last row
  // has no id, so both are dropped.
  const transactions = [row(2, 'soon'), null, { ...row(0, '2026-05-01'), id: undefined }];
  const { dispatch, getState } = await createMemberStore({
    [BALANCES]: {
      body: { balance_amount: 1200, has_binding_phone: true, recently_expire_amount: 120, transactions },
    },
  });
  await dispatch(getMyMembershipPoint.initiate());
  const { myMembershipPoint } = getState();
  expect(myMembershipPoint).toMatchObject({ balance: 1200, expiredPoint: 120, isPhoneBinded: true });
  expect(myMembershipPoint.transactions).toMatchObject([{ id: 2, createdAtTs: undefined }]);
});

// 6003 has a text of its own; 6006 has none and gets the general one.
test.each([
  [6003, 'currencyErrorAccountPhoneNotBinded'],
  [6006, 'errorHappenRetry'],
])('a balance refused with %i tells why', async (code, textKey) => {
  jest.useFakeTimers();
  const { dispatch, getState } = await createMemberStore({
    [BALANCES]: { status: 400, body: { errors: [code] } },
  });
  const reply = dispatch(getMyMembershipPoint.initiate());
  // Runs the pending timers out, so the test doesn't wait in real time before the reply settles.
  await jest.runAllTimersAsync();
  await reply;
  jest.useRealTimers();
  expect(getState().myMembershipPoint).toMatchObject({ errorMessage: t(textKey), hasError: true });
});

test.each([
  ['05-2026', { month: '本月' }],
  ['03-2026', { month: '3月' }],
  ['12-2025', { month: '12月', year: '(2025)' }],
  ['-soon', undefined],
])('the month %s is headed %j', (key, title) => {
  // Date counts months from 0, so "now" is 20 May 2026: "05-2026" is this month, and a year other
  // than 2026 is added in brackets.
  expect(getMonthTitle(key, new Date(2026, 4, 20))).toEqual(title);
});
