import { DeviceEventEmitter, NativeModules } from 'react-native';

export interface TtsProgressEvent {
  /** "onTtsProgress" in normal work. */
  eventType: string;
  /** One of those in `App/media/speech/ttsState.ts`. */
  state: string;
  /** The share of the text that is spoken, from 0 to 1. */
  position?: number;
}

export interface Speech {
  /** The language is "zh-HK" or "zh-CN". */
  setUtterance(id: string, text: string, language: string, shouldPrepare: boolean): void;
  /** Starts, or goes on from where speech paused. */
  playAudio(): void;
  pauseAudio(): void;
  stopAudio(isLeavingPage: boolean): void;
  changeLanguage(language: string): void;
  isLanguageSupported(): Promise<boolean>;
}

const native = () => NativeModules.RNTts as Speech;

/** The host application's reader; it tells what it does by events only. */
export const speech: Speech = {
  setUtterance: (...utterance) => native().setUtterance(...utterance),
  playAudio: () => native().playAudio(),
  pauseAudio: () => native().pauseAudio(),
  stopAudio: (isLeavingPage) => native().stopAudio(isLeavingPage),
  changeLanguage: (language) => native().changeLanguage(language),
  isLanguageSupported: () => native().isLanguageSupported(),
};

export function addSpeechListener(listener: (event: TtsProgressEvent) => void): void {
  DeviceEventEmitter.addListener('onTtsEvent', listener);
}
