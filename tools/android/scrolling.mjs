/**
 * Changes the scroll offset or page of a view and sends the events that tell the app so. Lists go
 * through `scrollTo`, whether by command or by `drag`, so the offset stays within the content. The
 * state lies on the view itself, as `scroll` and `page`, where places.mjs reads it.
 */
const { setTimeout } = globalThis;
const nextFrame = () => new Promise((resolve) => setTimeout(resolve, 16));

const STEPS = 10;

/** Moves what scrolls natively: lists, and the pages that lie side by side. */
export function createScrolling({ send, animations }) {
  function describe(view) {
    // The first child counts as the whole content, and it needs a frame, so the view must have
    // been laid out.
    const [content] = view.children;
    const sizeOf = ({ width, height }) => ({ width, height });
    return {
      contentOffset: { ...view.scroll },
      contentSize: sizeOf(content.frame),
      layoutMeasurement: sizeOf(view.frame),
      contentInset: { top: 0, left: 0, bottom: 0, right: 0 },
      velocity: { x: 0, y: 0 },
      zoomScale: 1,
    };
  }

  /** As far as the content goes. */
  function scrollTo(view, x, y) {
    const { contentSize, layoutMeasurement } = describe(view);
    // Content of 1000 in a view of 700 scrolls to 300 at most: 500 becomes 300, and -20 becomes 0.
    // Content shorter than the view stays at 0.
    const limit = (value, side) =>
      Math.min(Math.max(0, value), Math.max(0, contentSize[side] - layoutMeasurement[side]));
    view.scroll = { x: limit(x, 'width'), y: limit(y, 'height') };
    const event = describe(view);
    // Native animations follow the offset before the app hears of it.
    animations.follow(view, 'onScroll', event);
    send(view, 'topScroll', event);
  }

  return {
    scrollTo,
    /** As a finger does that goes the other way. */
    async drag(view, distance) {
      const from = view.scroll.y;
      send(view, 'topScrollBeginDrag', describe(view));
      for (let step = 1; step <= STEPS; step += 1) {
        // Counted from the starting offset, so a distance of 200 gives 20, 40 and so on up to 200.
        scrollTo(view, 0, from + (distance * step) / STEPS);
        await nextFrame();
      }
      send(view, 'topScrollEndDrag', describe(view));
      send(view, 'topMomentumScrollBegin', describe(view));
      send(view, 'topMomentumScrollEnd', describe(view));
    },
    turnTo(pager, page) {
      // Set before the events, so that handlers already find the new page in place.
      pager.page = page;
      send(pager, 'topPageScroll', { position: page, offset: 0 });
      send(pager, 'topPageSelected', { position: page });
      send(pager, 'topPageScrollStateChanged', { pageScrollState: 'idle' });
    },
  };
}
