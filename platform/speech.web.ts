import type { Speech, TtsProgressEvent } from './speech';

export type { TtsProgressEvent };

const SILENT_MS_PER_CHARACTER = 220;

const listeners: ((event: TtsProgressEvent) => void)[] = [];

export function addSpeechListener(listener: (event: TtsProgressEvent) => void): void {
  listeners.push(listener);
}

/** The text is read in sentences: browsers give up on long texts, and can't be relied on to pause. */
let sentences: string[] = [];
let next = 0;
let language = 'zh-HK';
let state = 'INIT';
let stopSentence: () => void = () => undefined;

/** The share of the text that lies before the sentence to be read next. */
function position(): number {
  const lengthOf = (parts: string[]) => parts.join('').length;
  return lengthOf(sentences.slice(0, next)) / (lengthOf(sentences) || 1);
}

function report(newState: string): void {
  state = newState;
  const event = { eventType: 'onTtsProgress', state, position: state === 'FINISH' ? 1 : position() };
  // As on a phone, the answer comes after the call.
  setTimeout(() => {
    for (const listener of listeners) listener(event);
  });
}

const findVoice = () =>
  window.speechSynthesis?.getVoices().find(({ lang }) => lang.replace('_', '-') === language);

/** Reads one sentence with the browser's own voice, or silently in the time it would take. */
function readSentence(text: string, onDone: () => void): () => void {
  const voice = findVoice();
  if (!voice) {
    const timer = setTimeout(onDone, text.length * SILENT_MS_PER_CHARACTER);
    return () => clearTimeout(timer);
  }
  const utterance = new SpeechSynthesisUtterance(text);
  utterance.voice = voice;
  utterance.lang = language;
  utterance.onend = onDone;
  utterance.onerror = onDone;
  window.speechSynthesis.speak(utterance);
  return () => {
    utterance.onend = null;
    utterance.onerror = null;
    window.speechSynthesis.cancel();
  };
}

function readOn(): void {
  if (next >= sentences.length) {
    next = 0;
    report('FINISH');
    return;
  }
  stopSentence = readSentence(sentences[next], () => {
    next += 1;
    readOn();
  });
}

export const speech: Speech = {
  setUtterance(_id, text, newLanguage) {
    speech.stopAudio(false);
    sentences = text.match(/[^。！？!?，,]+[。！？!?，,]*|[。！？!?，,]+/g) ?? [];
    language = newLanguage;
  },
  playAudio() {
    if (state === 'PLAYING') return;
    if (state !== 'PAUSED') {
      report('PREPARING');
      report('PREPARED');
    }
    report('PLAYING');
    readOn();
  },
  pauseAudio() {
    if (state !== 'PLAYING') return;
    stopSentence();
    report('PAUSED');
  },
  stopAudio() {
    if (state !== 'PLAYING' && state !== 'PAUSED') return;
    stopSentence();
    next = 0;
    report('CANCEL');
  },
  changeLanguage(newLanguage) {
    language = newLanguage;
    if (state !== 'PLAYING') return;
    stopSentence();
    readOn();
  },
  isLanguageSupported: async () => true,
};
