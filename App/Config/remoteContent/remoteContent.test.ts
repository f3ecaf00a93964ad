/*
 * Runs the content sagas with real API clients over a replaced fetch, so that the query sent, the
 * retries and the dispatched actions are checked together. A test sets the answer first, then runs
 * a saga and looks at the actions and the last URL.
 */
import { type AnyAction, runSaga } from 'redux-saga';
import type { RootState } from '../../shell/store/rootState';
import { AspApiClient } from './AspApiClient';
import { RemoteConfigApiClient } from './RemoteConfigApiClient';
import { getAspSegmentIds, getFeatureIntro } from './remoteContentSagas';

const fetchMock = jest.spyOn(globalThis, 'fetch');

/**
 * Builds a new Response for each call, because a body can be read only once and a retried request
 * needs a fresh one.
 */
const answer = (body: unknown, status = 200) =>
  fetchMock.mockImplementation(
    async () =>
      new Response(JSON.stringify(body), { status, headers: { 'content-type': 'application/json' } }),
  );

/** What the routine dispatches. */
async function run(saga: typeof getAspSegmentIds | typeof getFeatureIntro, ...args: unknown[]) {
  const actions: AnyAction[] = [];
  // Holds just the network state, set to reachable so that the requests can go out.
  const getState = () => ({ network: { isInternetReachable: true } }) as RootState;
  const io = { dispatch: (action: AnyAction) => actions.push(action), getState };
  await runSaga(io, saga as (...values: unknown[]) => Generator, ...args).toPromise();
  return actions;
}

/**
 * Query values come back as text, which is why an accountId of 7 is expected as '7'.
 */
const sentQuery = () => Object.fromEntries(new URL(String(fetchMock.mock.lastCall?.[0])).searchParams);

test.each([
  [
    { accountId: 7, deviceId: 'd' },
    { isFromApp: '1', accountId: '7' },
  ],
  [{ deviceId: 'd' }, { isFromApp: '1', deviceId: 'd' }],
  [{}, { isFromApp: '1' }],
])('the segments of %j', async (uniqueId, query) => {
  answer({ data: { segmentIds: ['D001'], refreshTime: '2026-01-02T03:04:05+08:00' } });
  const [action] = await run(getAspSegmentIds, AspApiClient.create(), { uniqueId });
  expect(sentQuery()).toEqual(query);
  // The lists missing from the reply become empty ones, and the time is converted to UTC: 03:04:05
  // at +08:00 is 19:04:05 on the day before.
  expect(action.aspSegment).toEqual({
    segmentIds: ['D001'],
    syncedSegmentIds: [],
    syncedSegmentWhitelist: [],
    refreshTime: '2026-01-01T19:04:05.000Z',
    isFetched: true,
  });
});

test('a refused segment request is tried six times, then reported', async () => {
  answer({}, 500);
  const actions = await run(getAspSegmentIds, AspApiClient.create(), { uniqueId: {} });
  expect(fetchMock).toHaveBeenCalledTimes(6);
  expect(actions).toEqual([{ type: 'GET_ASP_SEGMENT_IDS_FAILURE' }]);
});

test('the first intro is kept with its gaps filled; none changes nothing', async () => {
  // Two items are sent to show that only the first is used. Its unknown member is dropped, and the
  // description and url it lacks become null.
  answer({ data: { 'zelo:intro:banner': { items: [{ id: 4, image: 'i.png', extra: 1 }, { id: 5 }] } } });
  const [action] = await run(getFeatureIntro, RemoteConfigApiClient.create());
  expect(sentQuery()).toEqual({ platform: 'android', version: '40203', bucketId: '00000' });
  expect(action.featureIntro).toEqual({ id: 4, description: null, image: 'i.png', url: null });

  answer({ data: {} });
  expect(await run(getFeatureIntro, RemoteConfigApiClient.create())).toEqual([]);
});
