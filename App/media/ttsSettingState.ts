import { createSlice } from '@reduxjs/toolkit';
import type { RootState } from '../shell/store/rootState';

export const TTSLanguage = { HK: 'zh-HK', CN: 'zh-CN' } as const;
export type TTSLanguageValue = (typeof TTSLanguage)[keyof typeof TTSLanguage];

export type TtsSettingState = { language?: TTSLanguageValue };

export const initialState: TtsSettingState = { language: TTSLanguage.HK };

export const { reducer } = createSlice({ name: 'ttsSetting', initialState, reducers: {} });

export const getTtsLanguageSelector = (state: RootState) => state.ttsSetting.language;
