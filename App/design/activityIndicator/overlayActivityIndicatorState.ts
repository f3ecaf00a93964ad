/*
 * Holds in the store whether the overlay spinner is shown, and with which text and background.
 * Both actions replace the state as a whole instead of merging into it.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '../../shell/store/rootState';

export type OverlayActivityIndicatorState = {
  isShown: boolean;
  description?: string;
  backgroundColor?: string;
};

export const initialState: OverlayActivityIndicatorState = { isShown: false };

const overlayActivityIndicatorSlice = createSlice({
  name: 'overlayActivityIndicator',
  initialState,
  reducers: {
    // Drops the former text and colour: `{ isShown: true, description: 'a' }` followed by false
    // leaves `{ isShown: false }`.
    setIsActivityIndicatorShown: (_state, { payload }: PayloadAction<boolean>) => ({ isShown: payload }),
    // The payload becomes the state, so a field left out is cleared.
    setIsActivityIndicatorShownWithCustomStyles: (
      _state,
      { payload }: PayloadAction<OverlayActivityIndicatorState>,
    ) => payload,
  },
});

export const { setIsActivityIndicatorShown, setIsActivityIndicatorShownWithCustomStyles } =
  overlayActivityIndicatorSlice.actions;
export const { reducer } = overlayActivityIndicatorSlice;

/**
 * Relies on the reducer being mounted under `ui.overlayActivityIndicator`.
 */
export const overlayActivityIndicatorSelector = (state: RootState) => state.ui.overlayActivityIndicator;
