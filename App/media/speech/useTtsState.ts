/*
 * Mirrors the shared player's reports into a component's state, for as long as it is mounted.
 */
import { useEffect, useRef, useState } from 'react';
import { TTSPlayer } from './TTSPlayer';
import type { TTSState } from './ttsState';

/** The state last reported since the control is shown. */
export function useTtsState(onChange?: (state: TTSState) => void): TTSState | undefined {
  const [state, setState] = useState<TTSState>();
  const latestChange = useRef(onChange);
  // Renewed at each render, so the listener, registered once, calls the newest callback without
  // subscribing again.
  latestChange.current = onChange;

  useEffect(() => {
    const listener = {
      emit(_event: string, newState: TTSState) {
        setState(newState);
        latestChange.current?.(newState);
      },
    };
    // The same object is kept for the removal, which goes by identity.
    TTSPlayer.addStateEventEmitter(listener);
    return () => TTSPlayer.removeStateEventEmitter(listener);
  }, []);
  return state;
}
