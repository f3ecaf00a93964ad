/*
 * Holds the reader's video settings and the places where videos were left, and decides whether
 * videos may start by themselves. A resume time is written in two steps:
 * requestUpdateVideoCacheTime names a video, for which isUpdateVideoTimeCacheSelector then turns
 * true, and updateVideoCacheTime stores the time and clears the name. The cache is a list in order
 * of writing, with at most one entry for a video, and the reducer keeps that order and its limit.
 * Autoplay weighs the service's policy first and the reader's choices after it.
 */
import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { appConfigSelector } from '../Config/configSelectors';
import { connectionTypeSelector } from '../network/networkSelectors';
import type { RootState } from '../shell/store/rootState';

/** Where a reader left a video, with the playback session in which it was first watched. */
interface VideoTimeCacheInfo {
  /** Whole seconds. */
  currentTime: number;
  /**
   * The session stays that of the first write for as long as the entry lives.
   */
  sessionId: string;
  sessionTs: number;
}

/** One key, the video's id. */
type VideoTimeCacheEntry = Record<string, VideoTimeCacheInfo>;

export type VideoQuality = 'auto' | 'high' | 'low';
export type VideoSubtitle = 'tc' | 'sc' | 'en' | 'off';

export type VideoSettingState = {
  /** null until the reader has chosen. */
  enableAutoPlay: boolean | null;
  enableAutoPlayInList: boolean;
  /**
   * Whether autoplay may go beyond wifi; null counts as no.
   */
  enableCellular: boolean | null;
  enableVideoSticky: boolean;
  enableVideoTimeCache: boolean;
  muteStatus: boolean;
  /** Id of the video whose resume time is being written. */
  updateVideoTimeCache: string | null;
  videoQuality: VideoQuality;
  videoSubtitle: VideoSubtitle;
  /** Most recently written first. */
  videoTimeCache: VideoTimeCacheEntry[];
};

/**
 * Beyond this the entry written longest ago is dropped.
 */
export const MAX_VIDEO_TIME_CACHE_COUNT = 50;
/** A video left this close to its end counts as finished. */
export const MAX_VIDEO_REMAINING_SECOND = 5;

export const AutoplayConfigOption = {
  USER_PREFERENCE: 'preference',
  FORCE_ENABLE: 'enable',
  FORCE_WIFI_ONLY: 'wifi',
  FORCE_DISABLE: 'disable',
} as const;
export const { USER_PREFERENCE, FORCE_ENABLE, FORCE_WIFI_ONLY, FORCE_DISABLE } = AutoplayConfigOption;

/**
 * With both autoplay choices null, nothing starts by itself under the preference policy.
 */
export const initialState: VideoSettingState = {
  enableAutoPlay: null,
  enableAutoPlayInList: true,
  enableCellular: null,
  enableVideoSticky: true,
  enableVideoTimeCache: true,
  muteStatus: true,
  updateVideoTimeCache: null,
  videoQuality: 'auto',
  videoSubtitle: 'tc',
  videoTimeCache: [],
};

/**
 * The session given here is used just when the video has no entry yet.
 */
interface VideoTimeUpdate extends VideoTimeCacheInfo {
  videoId: string;
  /** The video was watched to its end: it starts from the beginning next time. */
  isFinish: boolean;
}

export const videoSettingSlice = createSlice({
  name: 'videoSetting',
  initialState,
  reducers: {
    toggleAutoPlayAndCellular(
      state,
      { payload }: PayloadAction<{ enableAutoPlay: boolean; enableCellular: boolean }>,
    ) {
      state.enableAutoPlay = payload.enableAutoPlay;
      state.enableCellular = payload.enableCellular;
      // Setting the pair also turns autoplay in lists back on, whatever toggleAutoPlayInList had
      // set.
      state.enableAutoPlayInList = true;
    },
    toggleAutoPlayInList(state, { payload }: PayloadAction<boolean>) {
      state.enableAutoPlayInList = payload;
    },
    toggleVideoSticky(state, { payload }: PayloadAction<boolean>) {
      state.enableVideoSticky = payload;
    },
    toggleVideoTimeCache(state, { payload }: PayloadAction<boolean>) {
      state.enableVideoTimeCache = payload;
      // Emptied in both directions, so switching the feature on again starts without old places.
      state.videoTimeCache = [];
    },
    updateMuteStatus(state, { payload }: PayloadAction<boolean>) {
      state.muteStatus = payload;
    },
    updateVideoQuality(state, { payload }: PayloadAction<VideoQuality>) {
      state.videoQuality = payload;
    },
    updateVideoSubtitle(state, { payload }: PayloadAction<VideoSubtitle>) {
      state.videoSubtitle = payload;
    },
    // Stores no time itself; it marks the video whose time is wanted.
    requestUpdateVideoCacheTime(state, { payload }: PayloadAction<string>) {
      state.updateVideoTimeCache = payload;
    },
    updateVideoCacheTime(state, { payload }: PayloadAction<VideoTimeUpdate>) {
      const { currentTime, isFinish, sessionId, sessionTs, videoId } = payload;
      const cache = state.videoTimeCache;
      // Looks at own keys alone, so an id that is also the name of an inherited property isn't
      // found by mistake.
      const index = cache.findIndex((entry) => Object.hasOwn(entry, videoId));
      // Taking the old entry out keeps the ids unique. The check on the index matters: splice with
      // -1 would remove the last entry, which belongs to another video.
      const [known] = index >= 0 ? cache.splice(index, 1) : [];
      // A finished video gets no new entry, so it starts at 0 next time, and a later viewing
      // brings its own session.
      if (!isFinish) {
        // A video first written at 10 in session s10 and again at 20 in s20 is kept with time 20
        // and session s10.
        const session = known?.[videoId] ?? { sessionId, sessionTs };
        cache.unshift({
          [videoId]: { currentTime, sessionId: session.sessionId, sessionTs: session.sessionTs },
        });
        // Cuts from the end, where the oldest entries are: with 51 the last one goes, with 50 or
        // fewer nothing happens.
        cache.splice(MAX_VIDEO_TIME_CACHE_COUNT);
      }
      // Ends the request for a finished video as well.
      state.updateVideoTimeCache = null;
    },
  },
});

export const {
  toggleAutoPlayAndCellular,
  toggleAutoPlayInList,
  toggleVideoSticky,
  toggleVideoTimeCache,
  updateMuteStatus,
  updateVideoQuality,
  updateVideoSubtitle,
  requestUpdateVideoCacheTime,
  updateVideoCacheTime,
} = videoSettingSlice.actions;
export const { reducer } = videoSettingSlice;

/** Players start muted in every process, and a write that was under way is over. */
export const videoSettingPersistOutboundTransform = (state: VideoSettingState): VideoSettingState => ({
  ...state,
  muteStatus: true,
  updateVideoTimeCache: null,
});

export const enableAutoPlaySelector = (state: RootState) => state.videoSetting.enableAutoPlay;
export const enableAutoPlayInListSelector = (state: RootState) => state.videoSetting.enableAutoPlayInList;
export const enableCellularSelector = (state: RootState) => state.videoSetting.enableCellular;
export const enableVideoStickySelector = (state: RootState) => state.videoSetting.enableVideoSticky;
export const enableVideoTimeCacheSelector = (state: RootState) => state.videoSetting.enableVideoTimeCache;
export const muteStatusSelector = (state: RootState) => state.videoSetting.muteStatus;
export const videoQualitySelector = (state: RootState) => state.videoSetting.videoQuality;
export const videoSubtitleSelector = (state: RootState) => state.videoSetting.videoSubtitle;
export const updateVideoTimeCacheSelector = (state: RootState) => state.videoSetting.updateVideoTimeCache;

/** The service's word on autoplay; it may be one that this version doesn't know. */
export const autoplayConfigSelector = (state: RootState): string =>
  appConfigSelector(state).video?.autoplayConfig?.global ?? USER_PREFERENCE;

/** Whether videos may start by themselves now. */
export const autoPlaySettingSelector = createSelector(
  [autoplayConfigSelector, enableAutoPlaySelector, enableCellularSelector, connectionTypeSelector],
  (policy, enableAutoPlay, enableCellular, connectionType): boolean => {
    // Any other connection, an unknown one included, is treated like cellular.
    const isWifi = connectionType === 'wifi';
    switch (policy) {
      case FORCE_ENABLE:
        return true;
      case FORCE_WIFI_ONLY:
        return isWifi;
      case FORCE_DISABLE:
        return false;
      default:
        // Compared with true because null means not chosen. With autoplay on and cellular off, a
        // video starts on wifi and not elsewhere; with cellular on, the connection doesn't matter.
        return enableAutoPlay === true && (enableCellular === true || isWifi);
    }
  },
);

/**
 * Shared by every video without an entry, so its reference is stable; callers must not change it.
 */
const NOT_WATCHED: VideoTimeCacheInfo = { currentTime: 0, sessionId: '', sessionTs: 0 };

/**
 * Gives a function that takes the id. It is the same function until the switch or the cache
 * changes, so it can serve many videos without recalculating the selector for each. With the cache
 * switched off, every video reads as not watched.
 */
export const getVideoTimeCacheInfoSelector = createSelector(
  [enableVideoTimeCacheSelector, (state: RootState) => state.videoSetting.videoTimeCache],
  (isEnabled, cache) =>
    (videoId: string): VideoTimeCacheInfo =>
      (isEnabled && cache.find((entry) => Object.hasOwn(entry, videoId))?.[videoId]) || NOT_WATCHED,
);

/**
 * Also gives a function of the id, renewed when the requested id changes. While no write is
 * requested it answers false for every video.
 */
export const isUpdateVideoTimeCacheSelector = createSelector(
  [updateVideoTimeCacheSelector],
  (writtenId) =>
    (videoId: string): boolean =>
      writtenId !== null && writtenId === videoId,
);
