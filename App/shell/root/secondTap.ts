import type { NavigationState, PartialState } from '@react-navigation/native';
import type { Tap } from '../../../platform/tapFilter';
import { getFrontScreenKey, getNavigationRootState } from '../navigation/navigation';

const DOUBLE_TAP_MS = 400;
/** How far from the first the second tap of a double one lands. */
const DOUBLE_TAP_REACH = 40;

type AnyState = NavigationState | PartialState<NavigationState>;

const holdsScreen = (state: AnyState | undefined, key: string): boolean =>
  Boolean(state?.routes.some((route) => route.key === key || holdsScreen(route.state, key)));

/** Tells the second tap of a double one that reaches a screen which the first has opened under the finger. */
export function createSecondTapCheck(getState: () => AnyState | undefined = getNavigationRootState) {
  let last: Tap | undefined;
  let stateBefore: AnyState | undefined;
  return (tap: Tap): boolean => {
    const isRepeated =
      last !== undefined &&
      tap.timeInMs - last.timeInMs < DOUBLE_TAP_MS &&
      Math.hypot(tap.x - last.x, tap.y - last.y) < DOUBLE_TAP_REACH;
    last = tap;
    const state = getState();
    const front = getFrontScreenKey(state);
    // Going back shows a screen that was there: a reader may well do that twice in a row.
    if (isRepeated && front && !holdsScreen(stateBefore, front)) return true;
    stateBefore = state;
    return false;
  };
}
