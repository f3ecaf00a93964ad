/*
 * Slides its children into view, keeps them there for a time and slides them out. One animated
 * value runs from 0 (outside) to 1 (in place) and is mapped to a vertical offset. Showing and
 * closing are driven through the ref, and one timer serves both the delayed start and the
 * automatic close.
 */
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, type LayoutChangeEvent, Pressable, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { motionMs } from '../../../platform/motion';

const PAUSE_BEFORE_SHOWING_AGAIN_MS = 100;

export interface SlideBoxHandle {
  show(): void;
  close(reason?: string): void;
}

interface SlideBoxProps {
  ref?: Ref<SlideBoxHandle>;
  /** On screen this long, in ms; up to 1 it stays until it is closed. */
  closeInterval?: number;
  slideDuration?: number;
  /**
   * Any negative value means just above the window, and any value beyond the window's height means
   * below it; others are used as they are.
   */
  startDelta?: number;
  endDelta?: number;
  /**
   * Called when the closing begins, not when the banner has gone.
   */
  onClose?: () => void;
  children?: ReactNode;
}

/** Where the banner slides from and to, once its height is known: just outside the window, and fully inside. */
function getOffsets(startDelta: number, endDelta: number, height: number, windowHeight: number) {
  // With a banner of 80 in a window of 800, the defaults -100 and 0 give -80 and 0. An end of 780
  // would leave 800 - 780 - 80 = -60, so it becomes 720.
  let start = startDelta;
  if (startDelta < 0) start = -height;
  else if (startDelta > windowHeight) start = windowHeight + height;

  let end = endDelta;
  if (endDelta < 0) end = 0;
  if (endDelta > windowHeight || windowHeight - endDelta - height < 0) end = windowHeight - height;
  return { start, end };
}

/** A banner that slides over the screen and away again. */
export function SlideBox({
  ref,
  closeInterval = 4000,
  slideDuration = 500,
  startDelta = -100,
  endDelta = 0,
  onClose,
  children,
}: SlideBoxProps) {
  const { top } = useSafeAreaInsets();
  const { height: windowHeight } = useWindowDimensions();
  const [isVisible, setIsVisible] = useState(false);
  const [height, setHeight] = useState<number>();
  const [progress] = useState(() => new Animated.Value(0));
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Falls as soon as closing starts, whereas isVisible holds until the slide out has finished.
  const isUp = useRef(false);

  // An interrupted slide reports finished as false and skips its ending, so a slide out that is
  // overtaken by a new showing doesn't hide the banner.
  const slide = (toValue: 0 | 1, onEnd: () => void) =>
    Animated.timing(progress, { toValue, duration: motionMs(slideDuration), useNativeDriver: true }).start(
      ({ finished }) => finished && onEnd(),
    );

  const close = () => {
    // A second close does nothing, so onClose runs once for each showing.
    if (!isUp.current) return;
    isUp.current = false;
    clearTimeout(timer.current);
    slide(0, () => setIsVisible(false));
    onClose?.();
  };

  const show = () => {
    // A banner that is up slides out first: by default the new showing waits 500 + 100 = 600 ms.
    // Otherwise it starts with no added wait.
    const wait = isUp.current ? slideDuration + PAUSE_BEFORE_SHOWING_AGAIN_MS : 0;
    close();
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      isUp.current = true;
      setIsVisible(true);
      slide(1, () => {
        // Counted from the end of the slide in, so the time on screen doesn't include the
        // movement.
        if (closeInterval > 1) timer.current = setTimeout(close, closeInterval);
      });
    }, wait);
  };

  // Renewed at each render, so callers reach functions that use the latest props.
  useImperativeHandle(ref, () => ({ show, close }));
  useEffect(() => () => clearTimeout(timer.current), []);

  if (!isVisible) return null;
  // The height is known only after the first layout; until then the raw deltas serve.
  const offsets =
    height === undefined
      ? { start: startDelta, end: endDelta }
      : getOffsets(startDelta, endDelta, height, windowHeight);
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [offsets.start, offsets.end] });
  return (
    <Animated.View
      style={[styles.banner, { transform: [{ translateY }] }]}
      onLayout={({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height)}
    >
      <Pressable accessible={false} style={[styles.content, { paddingTop: top }]}>
        {children}
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  banner: { position: 'absolute', top: 0, left: 0, right: 0 },
  content: { flexDirection: 'row', justifyContent: 'center' },
});
