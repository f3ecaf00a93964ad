import { createSlice } from '@reduxjs/toolkit';
import type { RootState } from '../shell/store/rootState';

export type VideoTimeCacheEntry = Record<
  string,
  { currentTime: number; sessionId: string; sessionTs: number }
>;

export type VideoSettingState = {
  /** null until the reader has chosen. */
  enableAutoPlay: boolean | null;
  enableAutoPlayInList: boolean;
  enableCellular: boolean | null;
  enableVideoSticky: boolean;
  enableVideoTimeCache: boolean;
  muteStatus: boolean;
  /** Id of the video whose resume time is being written. */
  updateVideoTimeCache: string | null;
  videoQuality: 'auto' | 'high' | 'low';
  videoSubtitle: 'tc' | 'sc' | 'en' | 'off';
  videoTimeCache: VideoTimeCacheEntry[];
};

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

export const { reducer } = createSlice({ name: 'videoSetting', initialState, reducers: {} });

/** Players start muted in every process, and a write that was under way is over. */
export const persistOutboundTransform = (state: VideoSettingState): VideoSettingState => ({
  ...state,
  muteStatus: true,
  updateVideoTimeCache: null,
});

export const enableAutoPlaySelector = (state: RootState) => state.videoSetting.enableAutoPlay;
