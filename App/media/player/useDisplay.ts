/*
 * Holds the display state of one player and tells whether it or its placeholder is to be drawn.
 * Each render compares that state with the current settings and placement, and uses the outcome at
 * once. The returned actions feed in what happens outside: a press, a stop, and the settings panel
 * opening or closing.
 */
import { useEffect, useMemo, useState } from 'react';
import { useAppSelector } from '../../shell/store/hooks';
import {
  autoPlaySettingSelector,
  enableAutoPlayInListSelector,
  enableAutoPlaySelector,
} from '../videoSettingState';
import {
  closePanel,
  compareDisplay,
  createDisplayState,
  type DisplayInputs,
  type DisplayState,
  openPanel,
} from './displayState';

const RETURN_TIMEOUT_MS = 1000;

interface Placement extends Pick<DisplayInputs, 'isAutoPlayComponent' | 'isVideoCanPlay'> {
  isFromListing: boolean;
  /** Players of other sources never start by themselves. */
  isInHouse: boolean;
}

/** Decides between the player and its placeholder. */
export function useDisplay({ isFromListing, isInHouse, ...placement }: Placement) {
  const enableAutoPlayInList = useAppSelector(enableAutoPlayInListSelector);
  const inputs: DisplayInputs = {
    ...placement,
    canAutoPlay: useAppSelector(autoPlaySettingSelector) && isInHouse,
    enableAutoPlay: useAppSelector(enableAutoPlaySelector),
    isPlaceAllowed: !isFromListing || enableAutoPlayInList,
  };
  const [state, setState] = useState<DisplayState>(() => createDisplayState(inputs));
  const next = compareDisplay(state, inputs);
  // React renders again at once when state is set during rendering. That ends after one more pass,
  // because compareDisplay returns the same object for unchanged inputs.
  if (next !== state) setState(next);

  const isClosing = next.panel === 'closing';
  // Closing normally ends when the caller allows playing again. If that doesn't happen within a
  // second, the timer ends it, and the player gives way to its placeholder.
  useEffect(() => {
    if (!isClosing) return;
    const timer = setTimeout(() => setState((now) => ({ ...now, panel: 'closed' })), RETURN_TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, [isClosing]);

  // Updater functions work on the newest state, so the actions need no dependencies and stay the
  // same objects across renders.
  const actions = useMemo(
    () => ({
      start: () => setState((now) => ({ ...now, isDisplayed: true, startsItself: false })),
      stop: () => setState((now) => ({ ...now, isDisplayed: false })),
      openPanel: () => setState(openPanel),
      closePanel: () => setState(closePanel),
    }),
    [],
  );
  // An open or closing panel keeps the player shown although its screen has lost the focus;
  // otherwise it would be unmounted and lose its place.
  return {
    ...actions,
    isPlayerShown: next.isDisplayed && (inputs.isVideoCanPlay || next.panel !== 'closed'),
    isAutoPlay: inputs.isVideoCanPlay && next.isDisplayed && next.startsItself,
  };
}
