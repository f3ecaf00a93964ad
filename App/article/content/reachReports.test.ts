/*
 * Checks with mocked callbacks and a seven-row page how scrolling turns into reach reports, and
 * how far down related articles become due.
 */
import type { ArticleRow } from './articleRows';
import { createReachReports, isRelatedListDue } from './reachReports';

const row = (type: ArticleRow['type'], fields: object = {}) =>
  ({ key: `${type} ${JSON.stringify(fields)}`, type, ...fields }) as ArticleRow;
const rows = [
  row('info'),
  row('block', { number: 1 }),
  row('ad', { slot: 'articleAd2' }),
  row('video', { number: 2 }),
  row('bodyEnd'),
  row('comments'),
  row('related', { index: 0 }),
];
const visible = (from: number, to: number) =>
  rows.slice(from, to + 1).map((item, offset) => ({ item, index: from + offset }));

it('reports each place once and the end of the body as it comes and goes', () => {
  const callbacks = {
    onReachArticleBlock: jest.fn(),
    onReachArticleBottom: jest.fn(),
    onReachRelatedArticlesListItem: jest.fn(),
    onTrackCommentEvent: jest.fn(),
  };
  const report = createReachReports(callbacks);
  for (const [from, to] of [
    [0, 3],
    [1, 6],
    [0, 2],
    [2, 6],
  ])
    report(visible(from, to), rows);

  expect(callbacks.onReachArticleBlock.mock.calls).toEqual([[1], [2]]);
  // The last visible indexes are 3, 6, 2 and 6. Measured against `bodyEnd` at index 4 they give
  // false, true, false, true, because this report isn't limited to the first time.
  expect(callbacks.onReachArticleBottom.mock.calls).toEqual([[false], [true], [false], [true]]);
  expect(callbacks.onReachRelatedArticlesListItem.mock.calls).toEqual([[0]]);
  expect(callbacks.onTrackCommentEvent.mock.calls).toEqual([[{ e_a: 'view' }]]);
});

it('asks for related articles the sooner the shorter the page is', () => {
  expect(isRelatedListDue(visible(0, 0), rows.slice(0, 3))).toBe(true);
  // All seven rows differ from their neighbours in section, so the due index is 5: a last row of 3
  // or 4 falls short, 5 is enough.
  expect([3, 4].map((last) => isRelatedListDue(visible(0, last), rows))).toEqual([false, false]);
  expect(isRelatedListDue(visible(0, 5), rows)).toBe(true);
});
