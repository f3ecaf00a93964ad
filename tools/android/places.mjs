const NO_SCROLL = { x: 0, y: 0 };

/** A rectangle after the moves and scalings of the view that it lies in. */
function transform(rectangle, steps, { width: outerWidth, height: outerHeight }) {
  if (!Array.isArray(steps)) return rectangle;
  return steps.reduceRight(
    (place, { translateX = 0, translateY = 0, scale = 1, scaleX = scale, scaleY = scale }) => ({
      x: outerWidth / 2 + (place.x - outerWidth / 2) * scaleX + translateX,
      y: outerHeight / 2 + (place.y - outerHeight / 2) * scaleY + translateY,
      width: place.width * scaleX,
      height: place.height * scaleY,
    }),
    rectangle,
  );
}

function placeInWindow(view, { transformOf, scrollOf, pageShift }) {
  let place = { ...view.frame, x: 0, y: 0 };
  for (let at = view; at.frame; at = at.parent) {
    place = transform(place, transformOf(at), at.frame);
    const scroll = scrollOf(at.parent);
    place.x += at.frame.x - scroll.x + pageShift(at);
    place.y += at.frame.y - scroll.y;
    if (at.name === 'RCTModalHostView') break;
  }
  return place;
}

const ownTransform = ({ props }) => props.transform;
const ownScroll = ({ scroll }) => scroll ?? NO_SCROLL;
const none = () => 0;
const pageOf = ({ page, props }) => page ?? props.initialPage ?? 0;

/** Where the app's code is told that a view is: native animations and turned pages aren't known there. */
export const measuredPlace = (view) =>
  placeInWindow(view, { transformOf: ownTransform, scrollOf: ownScroll, pageShift: none });

/** Where the layout has put a view, whatever has moved it since. */
export const laidOutPlace = (view) =>
  placeInWindow(view, { transformOf: none, scrollOf: () => NO_SCROLL, pageShift: none });

/** Where a view is seen; `animations` tells what these have made of its style. */
export const seenPlace = (view, animations) =>
  placeInWindow(view, {
    transformOf: (at) => animations.styleOf(at).transform ?? at.props.transform,
    scrollOf: ownScroll,
    // The pager lays its pages side by side.
    pageShift: (at) =>
      at.parent.name === 'RNCViewPager'
        ? (at.parent.children.indexOf(at) - pageOf(at.parent)) * at.frame.width
        : 0,
  });
