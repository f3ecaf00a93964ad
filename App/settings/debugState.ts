/*
 * Keeps the debug tools' state in one Redux slice: captured log lines, a substitute splash ad tag
 * and several display switches. Screens change it through the exported actions and read it through
 * the selectors. Log lines are accepted only while the debug dialog flag is on, so that flag must
 * be set before lines are added.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { getBuildConfig } from '../Config/buildConfig';
import type { RootState } from '../shell/store/rootState';

export type DebugState = {
  /** The tracker's lines, newest first. */
  debugMessages: string[];
  /**
   * Null means no substitute. The selector for the debug view treats '' the same way.
   */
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

const MAX_DEBUG_MESSAGES = 500;

const debugSlice = createSlice({
  name: 'debug',
  initialState,
  reducers: {
    // New lines go in front in the order given, and the oldest fall off the end. With 498 lines
    // kept and 5 arriving, 503 are joined and the last 3 are cut.
    addDataDebugMessages: (state, { payload }: PayloadAction<string[]>) => {
      if (state.showDebugDialog) {
        state.debugMessages = [...payload, ...state.debugMessages].slice(0, MAX_DEBUG_MESSAGES);
      }
    },
    resetDataDebugMessages: (state) => {
      state.debugMessages = [];
    },
    // Turning the flag off stops the recording but keeps the lines gathered so far.
    setDataDebugDialog: (state, { payload }: PayloadAction<boolean>) => {
      state.showDebugDialog = payload;
    },
    setDebugSplashAdTag: (state, { payload }: PayloadAction<string | null>) => {
      state.debugSplashAdTag = payload;
    },
    setShowAdVastUrlToggle: (state, { payload }: PayloadAction<boolean>) => {
      state.showAdVastUrlToggle = payload;
    },
    setShowApiLogger: (state, { payload }: PayloadAction<boolean>) => {
      state.showApiLogger = payload;
    },
  },
});

export const {
  addDataDebugMessages,
  resetDataDebugMessages,
  setDataDebugDialog,
  setDebugSplashAdTag,
  setShowAdVastUrlToggle,
  setShowApiLogger,
} = debugSlice.actions;
export const { reducer } = debugSlice;

export const dataDebugMessagesSelector = (state: RootState) => state.debug.debugMessages;
export const showDebugDialogSelector = (state: RootState) => state.debug.showDebugDialog;
export const showAdVastToggleSelector = (state: RootState) => state.debug.showAdVastUrlToggle;
export const showApiLoggerSelector = (state: RootState) => state.debug.showApiLogger;
/** Takes the place of every interstitial's ad unit. */
export const debugSplashAdTagSelector = (state: RootState) => state.debug.debugSplashAdTag;
/**
 * Needs both a staging build and a non-empty tag. The tag selector above doesn't look at the
 * environment.
 */
export const showDebugViewSelector = (state: RootState) =>
  getBuildConfig('ENV') === 'staging' && Boolean(debugSplashAdTagSelector(state));
