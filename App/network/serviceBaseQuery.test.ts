/*
 * Drives the retrying of the service base query through real API endpoints, with a store whose
 * service answers are made up. The tests count the requests and measure when a call ends, for
 * loads as well as for changes.
 */
import { createMemberStore } from '../member/memberTestSupport';
import { memberZoneApi } from '../member/zone/memberZoneApi';
import { bookmarkApi } from '../personal/bookmarkApi';

const OFFERS = 'GET /memberzone/recommend';
const BOOKMARK = 'POST /membership/member/bookmark';
const outage = { status: 503, body: {} };

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

// Fake timers replace `Date` too, so the waiting times that the base query measures grow with the
// advanced clock.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// The five pauses double from 2 to 32 times the base, 62 times in all. With chance 0 that is 0.4 *
// 300 * 62 = 7440 ms; a 404 is a refusal and has the short base, so 1.399 * 50 * 62 gives about
// 4337.
test.each([
  [503, 0, 7_440],
  [503, 0.999, 26_022],
  [404, 0.999, 4_337],
])(
  'tries to load something that ends in %d end after growing pauses that vary by chance (%d)',
  async (status, chance, endsAfterMs) => {
    jest.spyOn(Math, 'random').mockReturnValue(chance);
    const { dispatch, sent } = await createMemberStore({ [OFFERS]: { status, body: {} } });
    const loading = dispatch(
      memberZoneApi.endpoints.getMemberRecommendList.initiate({ page: 0, portKey: 'a' }),
    );
    const begunAt = Date.now();
    const ended = loading.then(() => Date.now() - begunAt);
    await jest.advanceTimersByTimeAsync(60_000);
    jest.mocked(Math.random).mockRestore();
    expect(sent.filter(({ call }) => call.includes('memberzone'))).toHaveLength(6);
    expect(Math.abs((await ended) - endsAfterMs)).toBeLessThan(50);
  },
);

test('a service whose answers all take long and fail is not waited for six times', async () => {
  const { count, dispatch } = await createMemberStore({ [OFFERS]: () => wait(20_000).then(() => outage) });
  const isOver = jest.fn();
  const loading = dispatch(
    memberZoneApi.endpoints.getMemberRecommendList.initiate({ page: 0, portKey: 'a' }),
  );
  loading.then(isOver);
  await jest.advanceTimersByTimeAsync(45_000);
  // After the first answer 20 s have been waited, which is under the limit of 25 s; after the
  // second it is 40 s, so no third request goes out.
  expect([count(OFFERS), isOver.mock.calls.length]).toEqual([2, 1]);
});

test('whoever opens the bookmarks is soon told of an outage', async () => {
  const { dispatch } = await createMemberStore({ 'GET /membership/member/bookmark': outage });
  const isOver = jest.fn();
  dispatch(bookmarkApi.endpoints.getBookmarkList.initiate({})).then(isOver);
  // With the long pauses the failure would show after 7.4 s at the earliest.
  await jest.advanceTimersByTimeAsync(2_100);
  expect(isOver).toHaveBeenCalled();
});

test.each([
  ['a late refusal is tried again', 2100, 1],
  ['a service that stays away is soon told of', 0, Number.POSITIVE_INFINITY],
])('of a change, %s', async (_name, firstTakesMs, refusals) => {
  const { count, dispatch, getState } = await createMemberStore({
    [BOOKMARK]: async () => {
      // The count includes the request being answered, so with one refusal the first gets the
      // outage and the second succeeds.
      if (count(BOOKMARK) === 1) await wait(firstTakesMs);
      return count(BOOKMARK) <= refusals ? outage : {};
    },
  });
  const begunAt = Date.now();
  const change = bookmarkApi.endpoints.addBookmark.initiate([{ id: 1, type: 'zelopgc_article' }]);
  const ended = Promise.resolve(dispatch(change)).then(() => Date.now() - begunAt);
  await jest.advanceTimersByTimeAsync(30_000);
  // The limit of 2 s runs from the first answer, not from the sending: a refusal that itself took
  // 2.1 s still gets its retry.
  expect((await ended) - firstTakesMs).toBeLessThan(2050);
  expect(count(BOOKMARK)).toBeGreaterThan(1);
  expect(getState().bookmarkSlice.articles).toHaveLength(refusals === 1 ? 1 : 0);
});
