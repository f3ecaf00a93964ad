/*
 * Holds which splash picture is saved, its size and the time window in which it may be shown. The
 * fetched configuration does not change this state by itself: a listener handles the files first
 * and then sends `updateSplashScreen`. The image selector decides at the moment it is called
 * whether there is a picture to show.
 */
import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '../../shell/store/rootState';

/** The splash picture as the remote content service publishes it; the window is in Unix seconds. */
export type SplashScreenConfig = { image?: string; publishStartAt?: number; publishEndAt?: number };

export type SplashScreenState = {
  isEnabled: boolean;
  imagePath?: string;
  size?: { width: number; height: number };
  start?: number;
  end?: number;
};

export const initialState: SplashScreenState = { isEnabled: false };

export const fetchedSplashScreenConfig = createAction<SplashScreenConfig | null>(
  'splashScreen/fetchedSplashScreenConfig',
);

const splashScreenSlice = createSlice({
  name: 'splashScreen',
  initialState,
  reducers: {
    // Returns the payload as the whole new state, so fields left out of it are cleared, not kept.
    updateSplashScreen: (_state, { payload }: PayloadAction<SplashScreenState>) => payload,
  },
});

export const { updateSplashScreen } = splashScreenSlice.actions;
export const { reducer } = splashScreenSlice;

export const splashScreenSelector = (state: RootState) => state.splashScreen;

export function splashScreenImagePathSelector(state: RootState) {
  const { isEnabled, imagePath, size, start, end } = state.splashScreen;
  const nowS = Date.now() / 1000;
  // A missing bound, or one of 0, is open, and the bounds themselves are outside: from 100 to 200,
  // second 100 gives nothing and second 150 gives the picture.
  const isInWindow = (!start || nowS > start) && (!end || nowS < end);
  return isEnabled && isInWindow && imagePath && size ? { imagePath, size } : null;
}
