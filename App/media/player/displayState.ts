export interface DisplayInputs {
  /** Videos may start by themselves now, and this kind of player does. */
  canAutoPlay: boolean;
  /** The caller wants this player to start by itself. */
  isAutoPlayComponent: boolean;
  /** The caller allows this player to play: it is on screen, on the screen in front. */
  isVideoCanPlay: boolean;
  /** The reader's answer on autoplay; null before the first. */
  enableAutoPlay: boolean | null;
  /** Off where the player stands in a list whose videos shall wait. */
  isPlaceAllowed: boolean;
}

export interface DisplayState {
  inputs: DisplayInputs;
  /** The player stands in place of its placeholder, as far as the caller allows. */
  isDisplayed: boolean;
  /** False once the reader started the video. */
  startsItself: boolean;
  /**
   * The settings panel over this player. It counts as closing until the screen below is in front again:
   * the player mustn't go in between.
   */
  panel: 'closed' | 'open' | 'closing';
}

export const createDisplayState = (inputs: DisplayInputs): DisplayState => ({
  inputs,
  isDisplayed: inputs.isAutoPlayComponent && inputs.canAutoPlay,
  startsItself: true,
  panel: 'closed',
});

const isSame = (one: DisplayInputs, other: DisplayInputs) =>
  (Object.keys(one) as (keyof DisplayInputs)[]).every((name) => one[name] === other[name]);

/** The state after a drawing with these inputs; the same object when they are the same. */
export function compareDisplay(state: DisplayState, inputs: DisplayInputs): DisplayState {
  const before = state.inputs;
  if (isSame(before, inputs)) return state;
  if (state.panel !== 'closed') {
    const isBack = state.panel === 'closing' && inputs.isVideoCanPlay;
    return { ...state, inputs, panel: isBack ? 'closed' : state.panel };
  }
  const isAutoPlayChanged = before.canAutoPlay !== inputs.canAutoPlay;
  const isChanged =
    isAutoPlayChanged ||
    before.isAutoPlayComponent !== inputs.isAutoPlayComponent ||
    before.isVideoCanPlay !== inputs.isVideoCanPlay;
  if (!isChanged) return { ...state, inputs };
  // The reader was faster than the caller, who first has to see the player on screen.
  if (state.isDisplayed && !state.startsItself && !before.isVideoCanPlay) return { ...state, inputs };
  // A change of the network neither stops nor starts what is on screen.
  const staysAsItIs = isAutoPlayChanged && before.enableAutoPlay !== null;
  return {
    ...state,
    inputs,
    startsItself: true,
    isDisplayed: staysAsItIs
      ? state.isDisplayed
      : inputs.isAutoPlayComponent && inputs.isPlaceAllowed && inputs.canAutoPlay,
  };
}

export const openPanel = (state: DisplayState): DisplayState => ({
  ...state,
  isDisplayed: true,
  panel: 'open',
});

export const closePanel = (state: DisplayState): DisplayState =>
  state.panel === 'open' ? { ...state, panel: state.inputs.isVideoCanPlay ? 'closed' : 'closing' } : state;
