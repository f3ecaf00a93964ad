/*
 * Runs the drag of a grid cell, from the long press to the drop. lift records where cell, finger
 * and scroll position were; after that finger moves and a timer for scrolling near the edges both
 * lead to follow, which places the held cell and reorders a private copy of the keys. drop ends
 * the drag and reports the move to the host. The owner must keep viewport up to date, since all
 * positions are reckoned from it.
 */
import type { RefObject } from 'react';
import { Animated, Easing, type GestureResponderEvent, PanResponder } from 'react-native';
import { motionMs } from '../../../platform/motion';
import { type GridShape, getCellPlace, getNearestIndex, moveItem, type Point } from './gridOrder';

export interface GridDragHost {
  shape: GridShape;
  keys: readonly string[];
  scrollTo: (offset: number) => void;
  /** Tells which cell the finger holds, and none at the end. */
  onLift: (key: string | null) => void;
  /**
   * from is the index at the lift and to the index at the drop; not called when they are equal.
   */
  onDrop: (from: number, to: number) => void;
}

const GLIDE_MS = 180;
const FRAME_MS = 16;
/** Closer than this to the upper or lower edge a held cell scrolls the list. */
const EDGE_DISTANCE = 72;
/**
 * At one step per 16 ms this comes to about 750 points a second.
 */
const MAX_SCROLL_PER_FRAME = 12;

const getPoint = ({ nativeEvent }: GestureResponderEvent): Point => {
  // When the last finger lifts, touches is empty and the event itself still carries the position.
  const { pageX, pageY } = nativeEvent.touches?.[0] ?? nativeEvent;
  return { x: pageX, y: pageY };
};

/** Moves the cells of a grid: the held one with the finger, the others out of its way. */
export function createGridDrag(host: RefObject<GridDragHost>) {
  const places = new Map<string, Animated.ValueXY>();
  // top is in page coordinates like the finger; offset is how far the list is scrolled.
  const viewport = { top: 0, height: 0, contentHeight: 0, offset: 0 };
  // from, cell, touch and offset stay as they were at the lift, and only order changes during the
  // drag.
  let held: { key: string; order: string[]; from: number; cell: Point; touch: Point; offset: number } | null =
    null;
  let finger: Point = { x: 0, y: 0 };
  // Tells whether the pan responder has taken over the finger, which endPress needs to know.
  let isFollowing = false;
  let scrollTimer: ReturnType<typeof setInterval> | undefined;

  // The index counts only at the first request for a key; later calls return the same animated
  // value wherever it is now.
  const placeOf = (key: string, index: number) => {
    const known = places.get(key);
    if (known) return known;
    const place = new Animated.ValueXY(getCellPlace(index, host.current.shape));
    places.set(key, place);
    return place;
  };

  const glide = (key: string, index: number) =>
    Animated.timing(placeOf(key, index), {
      toValue: getCellPlace(index, host.current.shape),
      duration: motionMs(GLIDE_MS),
      easing: Easing.out(Easing.cubic),
      // Presses are measured by where React has put a cell, of which the native driver doesn't tell.
      useNativeDriver: false,
    }).start();

  const settle = (order: readonly string[], except?: string) =>
    order.forEach((key, index) => {
      if (key !== except) glide(key, index);
    });

  function follow() {
    if (!held) return;
    const { cell, key, offset, touch } = held;
    // Adds the way of the finger and the way of the list to the start. From y 100, a finger 40
    // lower and a list scrolled 40 further give 180.
    const place = {
      x: cell.x + finger.x - touch.x,
      y: cell.y + finger.y - touch.y + viewport.offset - offset,
    };
    // The index 0 has no effect, because the held cell got its place when it was rendered.
    placeOf(key, 0).setValue(place);
    const from = held.order.indexOf(key);
    const to = getNearestIndex(place, host.current.shape, held.order.length);
    if (from === to) return;
    held.order = moveItem(held.order, from, to);
    // The held cell is left out, as gliding would pull it away from the finger.
    settle(held.order, key);
  }

  function scrollNearEdge() {
    const above = viewport.top + EDGE_DISTANCE - finger.y;
    const below = finger.y - (viewport.top + viewport.height - EDGE_DISTANCE);
    // Negative means up, positive down. With a top of 100 and a finger at 136, above is 36, so
    // reach is -36 and the step half the maximum, -6.
    const reach = above > 0 ? -above : Math.max(0, below);
    if (reach === 0) return;
    const step = Math.max(-1, Math.min(1, reach / EDGE_DISTANCE)) * MAX_SCROLL_PER_FRAME;
    // Content shorter than the viewport gives 0, so it never scrolls.
    const end = Math.max(0, viewport.contentHeight - viewport.height);
    const offset = Math.min(Math.max(0, viewport.offset + step), end);
    if (offset === viewport.offset) return;
    viewport.offset = offset;
    host.current.scrollTo(offset);
    // The finger may be still while the list moves beneath it, so the cell must be placed again.
    follow();
  }

  // May be called more than once for a drag: the first call clears held, and later ones return at
  // once.
  function drop() {
    if (!held) return;
    const { from, key, order } = held;
    clearInterval(scrollTimer);
    held = null;
    isFollowing = false;
    const to = order.indexOf(key);
    glide(key, to);
    host.current.onLift(null);
    if (from !== to) host.current.onDrop(from, to);
  }

  const { panHandlers } = PanResponder.create({
    // Capturing takes the moves away from the pressed cell, but only once a cell is held, so
    // ordinary scrolling goes on.
    onMoveShouldSetPanResponderCapture: () => held !== null,
    onPanResponderTerminationRequest: () => held === null,
    onPanResponderGrant: () => {
      isFollowing = true;
    },
    onPanResponderMove: (event) => {
      finger = getPoint(event);
      follow();
    },
    onPanResponderRelease: drop,
    onPanResponderTerminate: drop,
  });

  return {
    panHandlers,
    viewport,
    placeOf,
    settle,
    isHolding: () => held !== null,
    lift(key: string, event: GestureResponderEvent) {
      const { keys, onLift, shape } = host.current;
      const from = keys.indexOf(key);
      finger = getPoint(event);
      held = {
        key,
        order: [...keys],
        from,
        cell: getCellPlace(from, shape),
        touch: finger,
        offset: viewport.offset,
      };
      // Runs until drop or stop clears it.
      scrollTimer = setInterval(scrollNearEdge, FRAME_MS);
      onLift(key);
    },
    /** The cell's own press is over: the finger has left it, or the grid has taken it over. */
    endPress: () =>
      setTimeout(() => {
        // The timeout lets onPanResponderGrant set isFollowing first when the grid takes over the
        // press; without it the drag would end as it begins. After an ordinary tap nothing is
        // held, and drop does nothing.
        if (!isFollowing) drop();
      }),
    stop: () => clearInterval(scrollTimer),
  };
}
