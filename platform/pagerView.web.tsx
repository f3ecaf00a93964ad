/*
 * Stands in for the native pager in a browser: a row of full-width pages in a snapping scroller,
 * which a mouse can draw too. Commands from outside and finished mouse drags go through `setPage`,
 * while touch scrolling is read back from the scroller's position; both tell of a new page through
 * `select`. The `pager` object holds the current page and the flags that tell a held, a moving and
 * a commanded turn apart. It outlives renders and causes none.
 */
import { Children, type ReactNode, type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { motionMs } from './motion';

interface PagerEvent<Fields> {
  nativeEvent: Fields;
}
interface PagerHandle {
  setPage(page: number): void;
  setPageWithoutAnimation(page: number): void;
}
interface PagerViewProps {
  ref?: Ref<PagerHandle>;
  children?: ReactNode;
  initialPage?: number;
  scrollEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
  onPageScroll?: (event: PagerEvent<{ position: number; offset: number }>) => void;
  onPageSelected?: (event: PagerEvent<{ position: number }>) => void;
  onPageScrollStateChanged?: (
    event: PagerEvent<{ pageScrollState: 'idle' | 'dragging' | 'settling' }>,
  ) => void;
}

/** A page counts as reached this close to its place, in parts of its width. */
const REACHED = 0.1;
const DRAG_START_PX = 8;
/** A mouse that lets go at this speed turns the page however far it came. */
const FLICK_PX_PER_MS = 0.3;

/** Pages side by side that the browser itself scrolls and snaps, so that they follow the finger. */
export function PagerView({
  ref,
  children,
  initialPage = 0,
  scrollEnabled = true,
  style,
  ...events
}: PagerViewProps) {
  const viewRef = useRef<View>(null);
  // The scroll listeners are attached once, so they read the newest callbacks and the page from
  // this one object. `initialPage` counts on the first render alone.
  const pager = useRef({
    events,
    page: initialPage,
    isHeld: false,
    isMoving: false,
    isTurning: false,
  }).current;
  const getScroller = () => viewRef.current as unknown as HTMLElement;
  const scrollToPage = (page: number, behavior: ScrollBehavior) => {
    const scroller = getScroller();
    scroller.scrollTo({ left: page * scroller.clientWidth, behavior });
  };
  const isInPlace = (page: number) => {
    const { clientWidth, scrollLeft } = getScroller();
    return Math.abs(scrollLeft - page * clientWidth) < clientWidth * REACHED;
  };
  // Several callers may find the same page during one turn. The page is stored before it is told,
  // and only a change is told, so they cause a single event.
  const select = (page: number) => {
    if (page === pager.page) return;
    pager.page = page;
    pager.events.onPageSelected?.({ nativeEvent: { position: page } });
  };
  const setPage = (page: number, isAnimated = true) => {
    // Set only when an animated turn has a way to go. Until it is cleared, `follow` doesn't select
    // the pages passed on the way: from page 0 to 3, neither 1 nor 2 is reported. The target
    // itself is selected at once, not on arrival.
    pager.isTurning = isAnimated && !isInPlace(page);
    scrollToPage(page, isAnimated && motionMs(1) > 0 ? 'smooth' : 'instant');
    select(page);
  };
  useLayoutEffect(() => {
    pager.events = events;
    // A screen that comes to the front is moved in the document, which loses the place without a word.
    const isAtRest = !pager.isHeld && !pager.isMoving && !pager.isTurning;
    if (isAtRest && !isInPlace(pager.page)) scrollToPage(pager.page, 'instant');
  });
  useImperativeHandle(ref, () => ({
    setPage,
    setPageWithoutAnimation: (page) => setPage(page, false),
  }));

  // In the layout phase, so that no listener outlives the element.
  // biome-ignore lint/correctness/useExhaustiveDependencies: one set of listeners for the pager's life
  useLayoutEffect(() => {
    const scroller = getScroller();
    const listeners = new AbortController();
    const options = { signal: listeners.signal, passive: true };
    const setState = (pageScrollState: 'idle' | 'dragging' | 'settling') =>
      pager.events.onPageScrollStateChanged?.({ nativeEvent: { pageScrollState } });
    // A hand on the pages overrules a commanded turn: with `isTurning` cleared, `settle` no longer
    // forces the target and the position decides again.
    const hold = () => {
      pager.isHeld = true;
      pager.isTurning = false;
    };
    const release = () => {
      pager.isHeld = false;
    };

    const follow = () => {
      // The place in pages: 600 px scrolled at a width of 400 gives 1.5, told as position 1 and
      // offset 0.5. A bounce past the left edge counts as 0, and a width of 0 is replaced by 1 to
      // avoid dividing by it.
      const progress = Math.max(0, scroller.scrollLeft / (scroller.clientWidth || 1));
      const position = Math.floor(progress);
      if (!pager.isMoving && !pager.isTurning) setState('dragging');
      pager.isMoving = true;
      pager.events.onPageScroll?.({ nativeEvent: { position, offset: progress - position } });
      const nearest = Math.round(progress);
      // Once let go, a page is selected shortly before the scroller stops: at 1.93 page 2 is 0.07
      // away and counts, at 1.85 nothing does yet.
      if (!pager.isHeld && !pager.isTurning && Math.abs(progress - nearest) < REACHED) select(nearest);
    };
    const settle = () => {
      if (pager.isHeld) return;
      // The end of an earlier movement may be told after the next turn has begun.
      if (pager.isTurning && !isInPlace(pager.page)) {
        // Sets out for the target again; the `scrollend` of this scroll leads back here.
        scrollToPage(pager.page, 'smooth');
        return;
      }
      pager.isMoving = false;
      pager.isTurning = false;
      // The page comes before 'idle', so whoever waits for rest already knows it.
      select(Math.round(scroller.scrollLeft / (scroller.clientWidth || 1)));
      setState('idle');
    };
    scroller.addEventListener('scroll', follow, options);
    scroller.addEventListener('scrollend', settle, options);
    scroller.addEventListener('touchstart', hold, options);
    scroller.addEventListener('touchend', release, options);
    scroller.addEventListener('touchcancel', release, options);
    const stopMouse = dragByMouse(scroller, {
      onStart: hold,
      onEnd: (turn) => {
        release();
        const last = scroller.children.length - 1;
        // Keeps the target within the pages: a turn of -1 on page 0 stays there. A turn of 0
        // scrolls back to the current page.
        setPage(Math.min(Math.max(pager.page + turn, 0), last));
      },
    });

    // Page places are multiples of the width: when it grows from 400 to 500 px, page 2 moves from
    // 800 to 1000 and the old scrollLeft would lie between pages.
    const resized = new ResizeObserver(() => scrollToPage(pager.page, 'instant'));
    resized.observe(scroller);
    return () => {
      listeners.abort();
      stopMouse();
      resized.disconnect();
    };
  }, []);

  return (
    <View ref={viewRef} style={[styles.pager, !scrollEnabled && styles.fixed, style]}>
      {Children.map(children, (child) => (
        <View style={styles.page}>{child}</View>
      ))}
    </View>
  );
}
export default PagerView;

/** Lets a mouse draw the pages as a finger does; `onEnd` gets -1, 0 or 1 for the page to turn to. */
function dragByMouse(
  scroller: HTMLElement,
  { onStart, onEnd }: { onStart(): void; onEnd(turn: number): void },
) {
  const listeners = new AbortController();
  const { signal } = listeners;
  let start: { x: number; y: number; left: number; time: number } | null = null;
  let isDragging = false;

  scroller.addEventListener(
    'mousedown',
    ({ button, clientX: x, clientY: y, timeStamp: time }) => {
      // Only the main button begins a drag; a press of another one drops the earlier start.
      start = button === 0 ? { x, y, left: scroller.scrollLeft, time } : null;
      isDragging = false;
    },
    { signal },
  );
  // On the window, as the mouse may leave the scroller during a drag or let go outside of it.
  window.addEventListener(
    'mousemove',
    ({ clientX, clientY }) => {
      if (!start) return;
      const aside = start.x - clientX;
      if (!isDragging) {
        // More than 8 px up or down before the drag begins gives it up until the next press. Less
        // than 8 px sideways remains a click.
        if (Math.abs(start.y - clientY) > DRAG_START_PX) start = null;
        if (!start || Math.abs(aside) < DRAG_START_PX) return;
        isDragging = true;
        // Snapping would work against the scrollLeft set with each movement.
        scroller.style.scrollSnapType = 'none';
        onStart();
      }
      scroller.scrollLeft = start.left + aside;
    },
    { signal },
  );
  window.addEventListener(
    'mouseup',
    ({ clientX, timeStamp }) => {
      if (start && isDragging) {
        const aside = start.x - clientX;
        // The average speed since the press: 90 px in 200 ms is 0.45 and turns the page, 90 px in
        // 600 ms is 0.15 and does so only if it is more than half the width.
        const isFlick = Math.abs(aside) / (timeStamp - start.time) > FLICK_PX_PER_MS;
        const isFar = Math.abs(aside) > scroller.clientWidth / 2;
        // A page that was drawn isn't pressed.
        const swallowClick = (event: Event) => event.stopPropagation();
        window.addEventListener('click', swallowClick, { capture: true, once: true });
        // A drag isn't followed by a click in every case. The timer then removes the listener, or
        // it would swallow the next real one.
        setTimeout(() => window.removeEventListener('click', swallowClick, { capture: true }));
        onEnd(isFlick || isFar ? Math.sign(aside) : 0);
        const snapAgain = () => scroller.style.removeProperty('scroll-snap-type');
        // Looked at after `onEnd`, which may have begun a smooth scroll. Snapping returns when
        // that ends, or at once if the scroller already stands on a page, since no `scrollend`
        // would follow.
        const isInPlace = scroller.scrollLeft % scroller.clientWidth === 0;
        if (isInPlace) snapAgain();
        else scroller.addEventListener('scrollend', snapAgain, { once: true, signal });
      }
      start = null;
    },
    { signal },
  );
  return () => listeners.abort();
}

const styles = StyleSheet.create({
  pager: {
    flex: 1,
    flexDirection: 'row',
    overflowX: 'auto',
    overflowY: 'hidden',
    overscrollBehaviorX: 'contain',
    scrollSnapType: 'x mandatory',
  } as ViewStyle,
  fixed: { overflowX: 'hidden' } as ViewStyle,
  page: { width: '100%', flexShrink: 0, scrollSnapAlign: 'start', scrollSnapStop: 'always' } as ViewStyle,
});
