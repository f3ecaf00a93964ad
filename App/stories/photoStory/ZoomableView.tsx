/*
 * Lets a child be pinched, panned, double tapped and swiped away within a fixed area.
 * `createGestures` keeps the placement in plain variables and copies it to Animated values, so a
 * moving finger causes no React render. Moves are reckoned from the placement and fingers saved by
 * `begin`, and a release becomes a tap, a swipe down or a settling of the picture. Points are
 * measured from the area's centre, so `setCentre` has to run before touches are read.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Easing, type GestureResponderEvent, PanResponder, StyleSheet, View } from 'react-native';
import { motionMs } from '../../../platform/motion';
import { touchArea } from '../../../platform/touchArea';
import {
  type Fingers,
  follow,
  type Placement,
  type Point,
  readFingers,
  type Size,
  settle,
  WHOLE,
  zoomAt,
} from './zoomMath';

interface ZoomableViewProps {
  area: Size;
  /** The size of the child at scale 1, in the middle of the area. */
  content: Size;
  maxScale: number;
  onSwipeDown: () => void;
  children: ReactNode;
}

const SETTLE_MS = 250;
const DOUBLE_TAP_MS = 300;
const DOUBLE_TAP_SCALE = 2.5;
/** A touch that moves less is a tap. */
const TAP_REACH = 10;
/** How long a moving picture glides on. */
const GLIDE_MS = 150;
/**
 * Either is enough to leave: 110 points of distance, or 0.6 points per millisecond at release.
 */
const SWIPE_DISTANCE = 110;
const SWIPE_SPEED = 0.6;

/** Pinch, pan and double tap as readers know them from their own pictures; a swipe down leaves. */
export function ZoomableView(props: ZoomableViewProps) {
  const { area, children } = props;
  // The gestures are created once and would otherwise keep the first props; through this ref they
  // read the current area, limits and callback.
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });
  const container = useRef<View>(null);
  // A lazy state initialiser gives one responder and one set of values for the component's life,
  // so a render in mid-gesture does not reset it.
  const [gestures] = useState(() => createGestures(latest));
  const { scale, x, y } = gestures.values;
  return (
    <View
      ref={container}
      {...gestures.panHandlers}
      onLayout={() =>
        container.current?.measure((_x, _y, width, height, pageX, pageY) =>
          gestures.setCentre({ x: pageX + width / 2, y: pageY + height / 2 }),
        )
      }
      style={[style.area, area, touchArea]}
    >
      <Animated.View
        pointerEvents="none"
        style={{ transform: [{ translateX: x }, { translateY: y }, { scale }] }}
      >
        {children}
      </Animated.View>
    </View>
  );
}

function createGestures(latest: { current: ZoomableViewProps }) {
  const values = { scale: new Animated.Value(1), x: new Animated.Value(0), y: new Animated.Value(0) };
  let centre = { x: 0, y: 0 };
  // The position that the gestures reckon with. `moveTo` sets it to the goal at once, before the
  // animation has arrived there.
  let placement: Placement = WHOLE;
  let start: { placement: Placement; fingers: Fingers; count: number };
  let hasMoved = false;
  let hasPinched = false;
  let lastTap = { time: 0, x: 0, y: 0 };

  // With an area of 400 by 600 whose top left is at (0, 100), the centre is (200, 400), and a
  // touch at (250, 400) reads as (50, 0).
  const read = ({ nativeEvent }: GestureResponderEvent) =>
    nativeEvent.touches.map(({ pageX, pageY }) => ({ x: pageX - centre.x, y: pageY - centre.y }));

  function begin(touches: readonly Point[]) {
    start = { placement, fingers: readFingers(touches), count: touches.length };
    // Stays true until the next gesture, so lifting one finger of a pinch does not turn the rest
    // into a swipe down.
    hasPinched ||= touches.length > 1;
  }

  function place(next: Placement) {
    placement = next;
    values.scale.setValue(next.scale);
    values.x.setValue(next.x);
    values.y.setValue(next.y);
  }

  function moveTo(next: Placement) {
    placement = next;
    const animate = (value: Animated.Value, toValue: number) =>
      Animated.timing(value, {
        toValue,
        duration: motionMs(SETTLE_MS),
        easing: Easing.out(Easing.cubic),
        useNativeDriver: true,
      });
    Animated.parallel([
      animate(values.scale, next.scale),
      animate(values.x, next.x),
      animate(values.y, next.y),
    ]).start();
  }

  const settled = (next: Placement) => {
    const { area, content, maxScale } = latest.current;
    return settle(next, content, area, maxScale);
  };

  function tap(event: GestureResponderEvent) {
    const { pageX, pageY, timestamp } = event.nativeEvent;
    const point = { x: pageX - centre.x, y: pageY - centre.y };
    // Taps 200 ms and 20 points apart make a pair, being under 300 ms and 40 points.
    const isDouble =
      timestamp - lastTap.time < DOUBLE_TAP_MS &&
      Math.hypot(point.x - lastTap.x, point.y - lastTap.y) < TAP_REACH * 4;
    // A pair clears the memory, so a third quick tap starts a new pair.
    lastTap = isDouble ? { time: 0, x: 0, y: 0 } : { time: timestamp, ...point };
    if (!isDouble) return;
    // The small margin over 1 lets a picture that is whole but for rounding still zoom in.
    moveTo(placement.scale > 1.01 ? WHOLE : settled(zoomAt(placement, DOUBLE_TAP_SCALE, point)));
  }

  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onMoveShouldSetPanResponder: () => true,
    onPanResponderTerminationRequest: () => false,
    // Runs once per gesture and before the start handler, so the flags are cleared before `begin`
    // may set `hasPinched`. The start handler runs again for a further finger.
    onPanResponderGrant: () => {
      hasMoved = false;
      hasPinched = false;
    },
    onPanResponderStart: (event) => begin(read(event)),
    onPanResponderMove: (event, { dx, dy }) => {
      const touches = read(event);
      if (touches.length === 0) return;
      // Another finger came or went: the picture goes on from where it is.
      if (start?.count !== touches.length) begin(touches);
      if (!hasMoved && !hasPinched) {
        if (Math.hypot(dx, dy) < TAP_REACH) return;
        // Starts afresh at the point where the tap reach is passed, or the picture would jump by
        // those 10 points.
        begin(touches);
      }
      hasMoved = true;
      const now = readFingers(touches);
      // A whole picture under one finger follows it only up and down; the sideways part is
      // dropped.
      if (placement.scale <= 1 && !hasPinched) {
        place({ scale: 1, x: 0, y: now.centre.y - start.fingers.centre.y });
      } else {
        place(follow(start.placement, start.fingers, now, latest.current));
      }
    },
    onPanResponderRelease: (event, { dy, vx, vy }) => {
      if (!hasMoved) {
        tap(event);
        return;
      }
      const isWhole = placement.scale <= 1 && !hasPinched;
      // A drag of 120 leaves at any speed, one of 40 leaves at 0.8 but not at 0.3. An upward drag
      // never does.
      if (isWhole && dy > 0 && (dy > SWIPE_DISTANCE || vy > SWIPE_SPEED)) {
        latest.current.onSwipeDown();
        return;
      }
      // At 0.5 points per millisecond the picture aims 75 points further before it is settled;
      // after a pinch it does not glide.
      const glide = hasPinched ? 0 : GLIDE_MS;
      moveTo(settled({ ...placement, x: placement.x + vx * glide, y: placement.y + vy * glide }));
    },
    // When the gesture is taken away, the picture is only settled, with no tap or swipe.
    onPanResponderTerminate: () => moveTo(settled(placement)),
  });

  return {
    values,
    panHandlers,
    setCentre: (point: typeof centre) => {
      centre = point;
    },
  };
}

/**
 * Centring the child makes a shift of 0 mean the middle, in line with points measured from the
 * centre.
 */
const style = StyleSheet.create({
  area: { alignItems: 'center', justifyContent: 'center' },
});
