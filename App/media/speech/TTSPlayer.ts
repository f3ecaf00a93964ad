/*
 * Passes the controls' wishes to the device's speech module and keeps what the module reports
 * back. Commands such as speak and pause leave the state alone; onAndroidProgress sets it, then
 * tells the registered listeners, then counts starts, resumptions and pauses. setUtteranceParams
 * has to come before playback, because the position and the tracked length are worked out from the
 * text it stores.
 */
import { addSpeechListener, speech, type TtsProgressEvent } from '../../../platform/speech';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { TTSLanguage, type TTSLanguageValue } from '../ttsSettingState';
import { TTSState } from './ttsState';

export const ANDROID_TTS_EVENT = { ON_TTS_EVENT: 'onTtsEvent', ON_TTS_PROGRESS: 'onTtsProgress' } as const;
export const RN_TTS_EVENT = { EVENT_ON_STATE_CHANGED: 'EVENT_ON_STATE_CHANGED' } as const;

/** What a control registers to hear of every report. */
interface TTSStateListener {
  /**
   * Called synchronously, after the player's own state has been set.
   */
  emit(event: typeof RN_TTS_EVENT.EVENT_ON_STATE_CHANGED, state: TTSState): void;
}

/**
 * For checking the raw string that comes from the device.
 */
const STATES = new Set<string>(Object.values(TTSState));

/** Reads the open article aloud. Its state moves only when the device reports. */
class ArticleSpeechPlayer {
  utteranceId: string | number = '';
  utteranceText = '';
  /** Characters already spoken. */
  position = 0;
  language: TTSLanguageValue = TTSLanguage.HK;
  state: TTSState = TTSState.Init;
  /**
   * Replaced and never changed in place, so a listener may add or remove one while a report is
   * being handed round.
   */
  private listeners: TTSStateListener[] = [];

  constructor() {
    // Never unsubscribed: the single instance lives as long as the process.
    addSpeechListener((event) => this.onAndroidProgress(event));
  }

  setUtteranceParams(id: string | number, text: string, language?: TTSLanguageValue): void {
    this.utteranceId = id;
    this.utteranceText = text;
    this.position = 0;
    // Without a language the one chosen last stays in force.
    if (language) this.language = language;
    // A native method takes one kind of value only.
    speech.setUtterance(String(id), text, this.language, true);
  }

  /** The controls' one button for both. */
  playAudio(): void {
    // Every state but Playing leads to speak, Init, Paused and Error included.
    if (this.state === TTSState.Playing) this.pause();
    else this.speak();
  }

  speak(): void {
    speech.playAudio();
  }

  pause(): void {
    speech.pauseAudio();
  }

  /** The flag says that the reader leaves the page. */
  stop(flag = false): void {
    speech.stopAudio(flag);
  }

  /**
   * Tells the device at once, unlike setLanguage.
   */
  switchLanguage(): void {
    this.language = this.language === TTSLanguage.HK ? TTSLanguage.CN : TTSLanguage.HK;
    speech.changeLanguage(this.language);
  }

  isLanguageSupported(): Promise<boolean> {
    return speech.isLanguageSupported();
  }

  addStateEventEmitter(listener: TTSStateListener): void {
    this.listeners = [...this.listeners, listener];
  }

  removeStateEventEmitter(listener: TTSStateListener): void {
    // Compares by identity, so the caller must pass the very object it registered.
    this.listeners = this.listeners.filter((registered) => registered !== listener);
  }

  getState(): TTSState {
    return this.state;
  }

  getLanguage(): TTSLanguageValue {
    return this.language;
  }

  /**
   * Changes the field alone; the device learns of it with the next setUtteranceParams that names
   * no other language.
   */
  setLanguage(language: TTSLanguageValue): void {
    this.language = language;
  }

  private onAndroidProgress({ eventType, position: fraction = 0, state }: TtsProgressEvent): void {
    // The device reports a fraction of the text: 0.45 of 10 characters is 4.5, kept as 4. A report
    // without a position counts as 0.
    this.position = Math.floor(fraction * this.utteranceText.length);
    const isKnown = eventType === ANDROID_TTS_EVENT.ON_TTS_PROGRESS && STATES.has(state);
    // An unknown event type or state becomes Error, which also takes the header button away.
    this.state = isKnown ? (state as TTSState) : TTSState.Error;
    for (const listener of this.listeners) {
      listener.emit(RN_TTS_EVENT.EVENT_ON_STATE_CHANGED, this.state);
    }
    if (state === TTSState.Playing) {
      // Tests the fraction and not the rounded position: 0.05 of 10 characters gives position 0
      // but is still a resumption.
      this.trackEvent(fraction === 0 ? EVT_ACTION.TTS_START : EVT_ACTION.TTS_RESUME);
    } else if (state === TTSState.Paused) {
      this.trackEvent(EVT_ACTION.TTS_PAUSE);
    }
  }

  private trackEvent(action: string): void {
    Tracker.trackEvent(EVT_CATEGORY.TTS, action, {
      item_id: this.utteranceId,
      item_type: 'article',
      language: this.language,
      length: this.utteranceText.length,
      position: this.position,
    });
  }
}

/** The one reader of the process. */
export const TTSPlayer = new ArticleSpeechPlayer();
