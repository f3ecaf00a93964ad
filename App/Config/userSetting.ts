/*
 * Holds the reader's settings, together with a few marks about the app's own state, in one Redux
 * slice. Each action changes the slice through an Immer draft, and each field has a memoized
 * selector that reads it back. The reducers store payloads as they come, so the dispatching code
 * answers for their values.
 */
import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '../shell/store/rootState';

export interface UserSettingState {
  /** Milliseconds since the epoch at which the app last left the foreground. */
  backgroundTime?: number;
  /** Text size level of article bodies, 0 to 4. */
  fontScale: number;
  isDarkMode: boolean;
  isDarkModeFollowSystem: boolean;
  /** Mirrors the system's notification permission. */
  isPushEnabled: boolean;
  isReceiveSalesOffers: boolean;
  shouldShowBrowsingHistoryReminder: boolean;
  shouldShowTtsReminder: boolean;
  /** Lists reload: the app came back after a long time in the background. */
  startToReload: boolean;
}

/**
 * A start without stored settings follows the system's theme; backgroundTime is left out until the
 * app has first gone to the background.
 */
export const userSettingInitialState: UserSettingState = {
  fontScale: 1,
  isDarkMode: false,
  isDarkModeFollowSystem: true,
  isPushEnabled: false,
  isReceiveSalesOffers: true,
  shouldShowBrowsingHistoryReminder: true,
  shouldShowTtsReminder: true,
  startToReload: false,
};

const userSettingSlice = createSlice({
  name: 'userSetting',
  initialState: userSettingInitialState,
  reducers: {
    notificationSubscriptionChanged(state, { payload }: PayloadAction<{ isPushEnabled: boolean }>) {
      state.isPushEnabled = payload.isPushEnabled;
    },
    shouldAppReload(state, { payload }: PayloadAction<boolean>) {
      state.startToReload = payload;
    },
    stayInBackground(state, { payload }: PayloadAction<number>) {
      // The time comes in the payload, because a reducer that read the clock itself would no
      // longer be pure.
      state.backgroundTime = payload;
    },
    toggleDarkMode(state, { payload }: PayloadAction<boolean>) {
      state.isDarkMode = payload;
      // A choice by hand ends the following of the system. From the initial state, a payload of
      // true leaves isDarkMode true and isDarkModeFollowSystem false.
      state.isDarkModeFollowSystem = false;
    },
    toggleDarkModeFollowSystem(state) {
      // Flips the flag without taking a value, so two dispatches cancel each other out. isDarkMode
      // keeps its last value meanwhile.
      state.isDarkModeFollowSystem = !state.isDarkModeFollowSystem;
    },
    updateFontScale(state, { payload }: PayloadAction<number>) {
      state.fontScale = payload;
    },
    updateSalesOffersReceiveEnabled(state, { payload }: PayloadAction<boolean>) {
      state.isReceiveSalesOffers = payload;
    },
    updateShouldShowBrowsingHistoryReminder(state, { payload }: PayloadAction<boolean>) {
      state.shouldShowBrowsingHistoryReminder = payload;
    },
    updateShouldShowTtsReminder(state, { payload }: PayloadAction<boolean>) {
      state.shouldShowTtsReminder = payload;
    },
  },
});

export const {
  notificationSubscriptionChanged,
  shouldAppReload,
  stayInBackground,
  toggleDarkMode,
  toggleDarkModeFollowSystem,
  updateFontScale,
  updateSalesOffersReceiveEnabled,
  updateShouldShowBrowsingHistoryReminder,
  updateShouldShowTtsReminder,
} = userSettingSlice.actions;

export const userSettingReducer = userSettingSlice.reducer;

/**
 * The reducer has to be mounted under the key userSetting, or every selector below breaks.
 */
const userSettingSelector = (state: RootState): UserSettingState => state.userSetting;

/**
 * The type parameter ties each selector's result to its field: a number for fontScale, a number or
 * undefined for backgroundTime.
 */
const fieldSelector = <Field extends keyof UserSettingState>(field: Field) =>
  createSelector(userSettingSelector, (setting) => setting[field]);

export const fontScaleSelector = fieldSelector('fontScale');
export const isPushEnabledSelector = fieldSelector('isPushEnabled');
export const getShouldShowTtsReminder = fieldSelector('shouldShowTtsReminder');
export const getShouldShowBrowsingHistoryReminderSelector = fieldSelector(
  'shouldShowBrowsingHistoryReminder',
);
export const isDarkModeSelector = fieldSelector('isDarkMode');
export const isDarkModeFollowSystemSelector = fieldSelector('isDarkModeFollowSystem');
export const isReceiveSalesOffersSelector = fieldSelector('isReceiveSalesOffers');
export const backgroundTimeSelector = fieldSelector('backgroundTime');
export const startToReloadSelector = fieldSelector('startToReload');
