import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { getBuildConfig } from '../Config/buildConfig';
import type { RootState } from '../shell/store/rootState';

export type DebugState = {
  /** The tracker's lines, newest first. */
  debugMessages: string[];
  debugSplashAdTag: string | null;
  showAdVastUrlToggle: boolean;
  showApiLogger: boolean;
  showDebugDialog: boolean;
};

export const initialState: DebugState = {
  debugMessages: [],
  debugSplashAdTag: null,
  showAdVastUrlToggle: false,
  showApiLogger: false,
  showDebugDialog: false,
};

const debugSlice = createSlice({
  name: 'debug',
  initialState,
  reducers: {
    addDataDebugMessages: (state, { payload }: PayloadAction<string[]>) => {
      if (state.showDebugDialog) state.debugMessages.unshift(...payload);
    },
  },
});

export const { addDataDebugMessages } = debugSlice.actions;
export const { reducer } = debugSlice;

export const showDebugDialogSelector = (state: RootState) => state.debug.showDebugDialog;
export const showAdVastToggleSelector = (state: RootState) => state.debug.showAdVastUrlToggle;
export const showApiLoggerSelector = (state: RootState) => state.debug.showApiLogger;
/** Takes the place of every interstitial's ad unit. */
export const debugSplashAdTagSelector = (state: RootState) => state.debug.debugSplashAdTag;
export const showDebugViewSelector = (state: RootState) =>
  getBuildConfig('ENV') === 'staging' && Boolean(debugSplashAdTagSelector(state));
