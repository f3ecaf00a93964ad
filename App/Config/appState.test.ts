/*
 * Checks how the app state survives a restart, a failed segment fetch and odd bucket names. The
 * cases start from INITIAL_STATE and go through the real transform, reducer and selector, without
 * a store.
 */
import { defaultAdConfig } from '../ads/adConfig';
import type { RootState } from '../shell/store/rootState';
import { isPubmaticAdEnableSelector } from './appSelectors';
import { AppActions, INITIAL_STATE, persistOutboundTransform, reducer } from './appState';

test('a state saved by an older build comes back complete, whether as a record or as a plain object', () => {
  // Leaves shownIntro out, as a build without that field would have saved it.
  const { shownIntro: _, ...saved } = INITIAL_STATE.merge({
    appBuildNumber: 12,
    aspSegment: { ...INITIAL_STATE.aspSegment, segmentIds: ['D001'], isFetched: true },
  }).toObject();
  const { VIDEO: __, ...oldAdConfig } = defaultAdConfig;
  const adConfig = { ...oldAdConfig, APP_OPEN_AD: { article: { adTag: '_A' } }, LIVE_EVENT: 'kept' };
  const plain = { ...saved, adConfig };

  // Storage may hand back either form, so both must give the same result.
  for (const stored of [plain, INITIAL_STATE.merge(plain as never)]) {
    const state = persistOutboundTransform(stored);
    expect(state.appBuildNumber).toBe(12);
    expect(state.shownIntro).toEqual([]);
    // The ids survive, but isFetched starts again at false, as no fetch has ended in the new run.
    expect(state.aspSegment).toMatchObject({ segmentIds: ['D001'], isFetched: false });
    expect(state.adConfig.VIDEO.adTag).toEqual(defaultAdConfig.VIDEO.adTag);
    expect(state.adConfig.APP_OPEN_AD).toEqual({ ...defaultAdConfig.APP_OPEN_AD, article: { adTag: '_A' } });
    expect(state.adConfig.LIVE_EVENT).toBe('kept');
    // Works only if the transform returned a real record, since the reducer calls its set method.
    expect(reducer(state, AppActions.setShownIntro(3)).shownIntro).toEqual([3]);
  }
});

test('a failed segment fetch keeps the segments of the last run', () => {
  const segments = { ...INITIAL_STATE.aspSegment, segmentIds: ['P001'] };
  const state = reducer(INITIAL_STATE.set('aspSegment', segments), AppActions.getAspSegmentIdsFailure());
  expect(state.aspSegment).toEqual({ ...segments, isFetched: true });
});

// '00002' parses to 2 and '00003' to 3, the first bucket to pass; 'default' is not a number and
// counts as 0.
test.each([
  ['00002', false],
  ['00003', true],
  ['default', false],
])('bucket %s: banners from PubMatic %s', (bucketId, expected) => {
  const state = { app: INITIAL_STATE.set('bucketId', bucketId) } as RootState;
  expect(isPubmaticAdEnableSelector(state)).toBe(expected);
});
