import type { TapPlace } from '../../../platform/tapFilter';
import { getFrontScreenKey } from '../navigation/navigation';

const DOUBLE_TAP_MS = 300;
const DOUBLE_TAP_DISTANCE = 40;

/**
 * Tells the second tap of a double tap whose first one has changed the screen. It would press whatever the new
 * screen has at that place.
 */
export function createSecondTapCheck() {
  let last = { at: Number.NEGATIVE_INFINITY, pageX: 0, pageY: 0, screen: getFrontScreenKey() };
  return ({ pageX, pageY }: TapPlace): boolean => {
    const former = last;
    last = { at: Date.now(), pageX, pageY, screen: getFrontScreenKey() };
    return (
      last.screen !== former.screen &&
      last.at - former.at < DOUBLE_TAP_MS &&
      Math.hypot(pageX - former.pageX, pageY - former.pageY) < DOUBLE_TAP_DISTANCE
    );
  };
}
