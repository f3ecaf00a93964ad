/*
 * Draws a pull-to-refresh spinner and calls `onRefresh` when a pull has gone far enough.
 * `followPull` turns touch and mouse events on the parent element into distances, and `place`
 * writes them straight to the DOM without a render. After that the `refreshing` prop decides: its
 * effect brings the spinner to rest and turns it, or takes it away. The listeners are attached
 * once and read the newest props from `latest`.
 */
import { useEffect, useLayoutEffect, useRef } from 'react';
import { motionMs } from './motion';

export interface RefreshControlProps {
  refreshing: boolean;
  onRefresh?: () => void;
  enabled?: boolean;
  /** How far below the list's top the spinner comes to rest. */
  progressViewOffset?: number;
  colors?: readonly unknown[];
  progressBackgroundColor?: unknown;
}

const SPINNER_SIZE = 40;
const REST_DISTANCE = 24;
/**
 * Measured on the spinner, not the finger: at half the speed, the finger needs 144 px to reach 72,
 * and beyond 224 px the spinner stays at 112.
 */
const TRIGGER_DISTANCE = 72;
const MAX_DISTANCE = 112;
/** The spinner lags behind the finger, so that the pull feels like one on a phone. */
const PULL_RATIO = 0.5;
const SETTLE_MS = 200;
/**
 * The length of the drawn circle, whose radius is 8. It has to change together with `r` in the
 * SVG.
 */
const CIRCUMFERENCE = 2 * Math.PI * 8;

interface Point {
  clientX: number;
  clientY: number;
}

/**
 * Follows a pull by finger or mouse that begins at the top of a scroller. A pull that has begun takes
 * the gesture: the page doesn't scroll and what lies under the finger isn't pressed.
 */
function followPull(scroller: HTMLElement, onPull: (distance: number) => void, onEnd: () => void) {
  const listeners = new AbortController();
  const { signal } = listeners;
  let start: Point | null = null;
  let isPulling = false;

  const begin = (point: Point) => {
    // A press while the list is scrolled down leaves no start, so that whole gesture remains an
    // ordinary scroll.
    start = scroller.scrollTop <= 0 ? { clientX: point.clientX, clientY: point.clientY } : null;
    isPulling = false;
  };
  const move = (point: Point, event: Event) => {
    if (!start) return;
    const down = point.clientY - start.clientY;
    const aside = Math.abs(point.clientX - start.clientX);
    if (!isPulling) {
      // Upward or mainly sideways movement gives the pull up until the next press: 3 px down with
      // 10 aside ends it, 12 down with 10 aside begins it. Under 8 px nothing is decided yet.
      if (down < 0 || aside > Math.max(down, 8)) start = null;
      if (!start || down < 8) return;
      isPulling = true;
      // What was pressed lets go, as it does when a list scrolls.
      scroller.dispatchEvent(new Event('scroll'));
    }
    // A touchmove can't be cancelled any more once the browser has begun to scroll.
    if (event.cancelable) event.preventDefault();
    onPull(Math.min(MAX_DISTANCE, Math.max(0, down) * PULL_RATIO));
  };
  const end = () => {
    if (isPulling) onEnd();
    start = null;
    isPulling = false;
  };

  scroller.addEventListener('touchstart', ({ touches }) => begin(touches[0]), { signal, passive: true });
  // Must not be passive: `preventDefault` would have no effect and the page would scroll along
  // with the pull.
  scroller.addEventListener('touchmove', (event) => move(event.touches[0], event), {
    signal,
    passive: false,
  });
  scroller.addEventListener('touchend', end, { signal });
  scroller.addEventListener('touchcancel', end, { signal });

  scroller.addEventListener('mousedown', begin, { signal });
  // The browser's own dragging of images and links would end the mousemove events in the middle of
  // a pull.
  scroller.addEventListener('dragstart', (event) => event.preventDefault(), { signal });
  window.addEventListener('mousemove', (event) => move(event, event), { signal });
  window.addEventListener(
    'mouseup',
    () => {
      // Read before `end` resets it. Only after a pull is the click that follows swallowed; the
      // timer removes the listener if none comes.
      const wasPulling = isPulling;
      end();
      if (!wasPulling) return;
      const swallowClick = (event: Event) => event.stopPropagation();
      window.addEventListener('click', swallowClick, { capture: true, once: true });
      setTimeout(() => window.removeEventListener('click', swallowClick, { capture: true }));
    },
    { signal },
  );
  return () => listeners.abort();
}

/** Pull to refresh for the browser, drawn as Android draws it. Stands inside the scroller it serves. */
export function RefreshControl(props: RefreshControlProps) {
  const { refreshing, progressViewOffset = 0, colors = [], progressBackgroundColor = '#fff' } = props;
  const anchor = useRef<HTMLDivElement>(null);
  const spinner = useRef<HTMLDivElement>(null);
  const arc = useRef<SVGSVGElement>(null);
  const latest = useRef(props);
  const distance = useRef(0);
  useLayoutEffect(() => {
    latest.current = props;
  });

  // Kept in a ref so that it stays the same function and the effects that depend on it don't
  // attach their listeners again.
  const place = useRef((to: number, isAnimated: boolean) => {
    distance.current = to;
    const { current: node } = spinner;
    if (!node || !arc.current) return;
    node.style.transition = isAnimated
      ? `transform ${motionMs(SETTLE_MS)}ms ease-out, opacity 200ms`
      : 'none';
    // At 0 the spinner lies its full 40 px above its resting line and can't be seen; from 24 on it
    // is opaque.
    node.style.transform = `translate(-50%, ${to - SPINNER_SIZE}px)`;
    node.style.opacity = String(Math.min(1, to / REST_DISTANCE));
    const progress = Math.min(1, to / TRIGGER_DISTANCE);
    // The arc grows to three quarters of the circle: at 36 of 72 px, progress is 0.5 and 37.5 % of
    // it shows.
    arc.current.style.strokeDashoffset = String(CIRCUMFERENCE * (1 - 0.75 * progress));
    arc.current.style.rotate = `${progress * 270}deg`;
  }).current;

  useEffect(() => {
    const scroller = anchor.current?.parentElement;
    if (!scroller) return undefined;
    return followPull(
      scroller,
      (pulled) => {
        const { enabled = true, refreshing: isRefreshing } = latest.current;
        if (enabled && !isRefreshing) place(pulled, false);
      },
      () => {
        // During a refresh the spinner keeps its place, and a further pull doesn't start another
        // one.
        if (latest.current.refreshing) return;
        // Has to be read before `place` sets the distance back to 0.
        const isFarEnough = distance.current >= TRIGGER_DISTANCE;
        place(0, true);
        if (isFarEnough) latest.current.onRefresh?.();
      },
    );
  }, [place]);

  useEffect(() => {
    // 64 while refreshing, which puts the spinner's upper edge 24 px below its resting line.
    place(refreshing ? SPINNER_SIZE + REST_DISTANCE : 0, true);
    const turn = refreshing
      ? arc.current?.animate([{ rotate: '0deg' }, { rotate: '360deg' }], {
          duration: 900,
          iterations: Number.POSITIVE_INFINITY,
        })
      : undefined;
    // The animation has no end of its own, so it is cancelled when `refreshing` changes or the
    // component goes.
    return () => turn?.cancel();
  }, [refreshing, place]);

  return (
    <div ref={anchor} style={{ position: 'sticky', top: 0, height: 0, zIndex: 1, pointerEvents: 'none' }}>
      <div
        ref={spinner}
        role="progressbar"
        aria-hidden={!refreshing}
        style={{
          position: 'absolute',
          top: progressViewOffset,
          left: '50%',
          width: SPINNER_SIZE,
          height: SPINNER_SIZE,
          display: 'grid',
          placeItems: 'center',
          borderRadius: '50%',
          background: String(progressBackgroundColor),
          boxShadow: '0 2px 6px rgb(0 0 0 / 24%)',
          opacity: 0,
        }}
      >
        <svg
          ref={arc}
          aria-hidden="true"
          width="24"
          height="24"
          viewBox="0 0 24 24"
          fill="none"
          stroke={String(colors[0] ?? '#000')}
          strokeWidth="2.5"
          strokeLinecap="round"
          strokeDasharray={CIRCUMFERENCE}
        >
          <circle cx="12" cy="12" r="8" />
        </svg>
      </div>
    </div>
  );
}
