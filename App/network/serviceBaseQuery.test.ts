import { createMemberStore } from '../member/memberTestSupport';
import { memberZoneApi } from '../member/zone/memberZoneApi';
import { bookmarkApi } from '../personal/bookmarkApi';

const OFFERS = 'GET /memberzone/recommend';
const BOOKMARK = 'POST /membership/member/bookmark';
const refusal = { status: 503, body: {} };

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  [0, 7_440],
  [0.999, 26_022],
])(
  'tries to load something end after growing pauses that vary by chance (%d)',
  async (chance, endsAfterMs) => {
    jest.spyOn(Math, 'random').mockReturnValue(chance);
    const { dispatch, sent } = await createMemberStore({ [OFFERS]: refusal });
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

test.each([
  ['a late refusal is tried again', 2100, 1],
  ['a service that stays away is soon told of', 0, Number.POSITIVE_INFINITY],
])('of a change, %s', async (_name, firstTakesMs, refusals) => {
  const { count, dispatch, getState } = await createMemberStore({
    [BOOKMARK]: async () => {
      if (count(BOOKMARK) === 1) await wait(firstTakesMs);
      return count(BOOKMARK) <= refusals ? refusal : {};
    },
  });
  const begunAt = Date.now();
  const change = bookmarkApi.endpoints.addBookmark.initiate([{ id: 1, type: 'zelopgc_article' }]);
  const ended = Promise.resolve(dispatch(change)).then(() => Date.now() - begunAt);
  await jest.advanceTimersByTimeAsync(30_000);
  expect((await ended) - firstTakesMs).toBeLessThan(2050);
  expect(count(BOOKMARK)).toBeGreaterThan(1);
  expect(getState().bookmarkSlice.articles).toHaveLength(refusals === 1 ? 1 : 0);
});
