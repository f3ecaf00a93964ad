/*
 * Keeps the reader's choice of voice language in the store, and reads from the app's configuration
 * whether and on which device brands reading aloud is offered.
 */
import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { appConfigSelector } from '../Config/configSelectors';
import type { RootState } from '../shell/store/rootState';

export const TTSLanguage = { HK: 'zh-HK', CN: 'zh-CN' } as const;
export type TTSLanguageValue = (typeof TTSLanguage)[keyof typeof TTSLanguage];

/**
 * The language may be missing, so users of its selector have to allow for undefined.
 */
export type TtsSettingState = { language?: TTSLanguageValue };

export const initialState: TtsSettingState = { language: TTSLanguage.HK };

const ttsSettingSlice = createSlice({
  name: 'ttsSetting',
  initialState,
  reducers: {
    updateLanguage(state, { payload }: PayloadAction<TTSLanguageValue>) {
      state.language = payload;
    },
  },
});

export const { updateLanguage } = ttsSettingSlice.actions;
export const { reducer } = ttsSettingSlice;

/**
 * One shared array, so a configuration without a list gives the same reference after each
 * recalculation and causes no needless renders.
 */
const NO_BRANDS: string[] = [];

export const getTtsLanguageSelector = (state: RootState) => state.ttsSetting.language;

/**
 * Off unless the configuration turns it on.
 */
export const isTtsEnabledSelector = createSelector(
  [appConfigSelector],
  ({ isTtsEnabled }) => isTtsEnabled ?? false,
);

/** Device brands on which articles can be read aloud. */
export const getTtsWhitelistSelector = createSelector(
  [appConfigSelector],
  ({ ttsWhitelist }) => ttsWhitelist ?? NO_BRANDS,
);
