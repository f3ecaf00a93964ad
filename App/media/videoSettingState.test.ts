/*
 * Tests the store of resume times and the decision on autoplay, through the reducer and the
 * selectors alone.
 */
import type { RootState } from '../shell/store/rootState';
import {
  autoPlaySettingSelector,
  getVideoTimeCacheInfoSelector,
  initialState,
  MAX_VIDEO_TIME_CACHE_COUNT,
  reducer,
  toggleVideoTimeCache,
  updateVideoCacheTime,
  type VideoSettingState,
} from './videoSettingState';

/**
 * The session is made from the time, so an expected value shows which write it came from: a write
 * at 10 carries s10.
 */
const write = (state: VideoSettingState, videoId: string, currentTime: number, isFinish = false) =>
  reducer(
    state,
    updateVideoCacheTime({
      videoId,
      currentTime,
      isFinish,
      sessionId: `s${currentTime}`,
      sessionTs: currentTime,
    }),
  );
const read = (videoSetting: VideoSettingState, videoId: string) =>
  getVideoTimeCacheInfoSelector({ videoSetting } as RootState)(videoId);

it('keeps where the latest videos were left, with the session of the first viewing', () => {
  let state = write(initialState, 'first', 10);
  // Adds 49 videos to the first one, which fills the cache to its limit of 50.
  for (let index = 1; index < MAX_VIDEO_TIME_CACHE_COUNT; index += 1) state = write(state, `${index}`, 5);
  state = write(state, 'first', 20);
  // The time is that of the second write, the session that of the first.
  expect(read(state, 'first')).toEqual({ currentTime: 20, sessionId: 's10', sessionTs: 10 });

  state = write(state, 'one more', 7);
  expect(state.videoTimeCache).toHaveLength(MAX_VIDEO_TIME_CACHE_COUNT);
  // Rewriting the first video moved it to the front, so 1 was the oldest entry and made room for
  // the 51st.
  expect(read(state, '1').currentTime).toBe(0);

  // Finishing a video removes its entry, and it reads as never watched.
  state = write(state, 'first', 118, true);
  expect(read(state, 'first').currentTime).toBe(0);
  expect(read(reducer(state, toggleVideoTimeCache(false)), 'one more').currentTime).toBe(0);
});

// An unknown policy follows the reader's preference, and a null choice counts as no. The forced
// policies ignore both choices.
it.each([
  // policy, enableAutoPlay, enableCellular, connection, starts by itself
  ['preference', null, null, 'wifi', false],
  ['preference', true, true, 'cellular', true],
  ['preference', true, false, 'wifi', true],
  ['preference', true, false, 'cellular', false],
  ['a new policy', true, false, 'wifi', true],
  ['enable', null, null, 'cellular', true],
  ['wifi', false, false, 'wifi', true],
  ['wifi', true, true, 'cellular', false],
  ['disable', true, true, 'wifi', false],
])(
  'autoplay under %s with %s and %s on %s: %s',
  (global, enableAutoPlay, enableCellular, connectionType, starts) => {
    // Holds just the parts of the state that the selector reads, hence the cast.
    const state = {
      app: { appConfig: { video: { autoplayConfig: { global } } } },
      network: { connectionType },
      videoSetting: { ...initialState, enableAutoPlay, enableCellular },
    };
    expect(autoPlaySettingSelector(state as unknown as RootState)).toBe(starts);
  },
);
