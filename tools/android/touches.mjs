import { eachInWindow, nativeChildren } from './nativeViews.mjs';
import { seenPlace } from './places.mjs';

/** Native views that keep what they hold within their bounds. */
const CLIPPING = /^(RNS|RNC|AndroidSwipe)/;
const EVERY_SIDE = ['left', 'right', 'top', 'bottom'];

const getSlop = ({ hitSlop }) => {
  const sides = typeof hitSlop === 'number' ? () => hitSlop : (side) => hitSlop?.[side] ?? 0;
  return Object.fromEntries(EVERY_SIDE.map((side) => [side, sides(side)]));
};

/** Finds the view that a touch meets, as Android does: of the highest view there, the highest child that takes it. */
export function createTouches({ root, animations }) {
  function isWithin(view, x, y) {
    const place = seenPlace(view, animations);
    const slop = getSlop(view.props);
    return (
      x >= place.x - slop.left &&
      x < place.x + place.width + slop.right &&
      y >= place.y - slop.top &&
      y < place.y + place.height + slop.bottom
    );
  }

  function findTarget(view, x, y) {
    const { pointerEvents = 'auto', overflow } = view.props;
    if (pointerEvents === 'none') return undefined;
    const isHit = isWithin(view, x, y);
    const clips = CLIPPING.test(view.name) || /^(hidden|scroll)$/.test(overflow);
    const target = pointerEvents !== 'box-only' && (isHit || !clips) && findAmongChildren(view, x, y);
    return target || (pointerEvents !== 'box-none' && isHit ? view : undefined);
  }

  function findAmongChildren(view, x, y) {
    for (const child of nativeChildren(view).reverse()) {
      const target = child.name !== 'RCTModalHostView' && findTarget(child, x, y);
      if (target) return target;
    }
  }

  /** A dialog has a window of its own, over the app's. */
  const topWindow = () => [...eachInWindow(root)].findLast(({ name }) => name === 'RCTModalHostView') ?? root;

  return { topWindow, targetAt: (x, y) => findAmongChildren(topWindow(), x, y) };
}
