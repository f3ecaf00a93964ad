import { type RefObject, useLayoutEffect } from 'react';

type LayoutListener = (event: object) => void;

/** The elements whose size is followed, each with its latest listener. */
const listeners = new WeakMap<Element, LayoutListener>();

/**
 * All elements of a frame are measured together, while the browser's layout is fresh, and each against its
 * parent only: on the way up to the page every step costs time, and a card stands deep in it.
 */
const observer = new ResizeObserver((entries) => {
  const events = entries.map(({ target }) => {
    const {
      offsetLeft,
      offsetTop,
      offsetWidth: width,
      offsetHeight: height,
      parentElement,
    } = target as HTMLElement;
    const x = offsetLeft + (parentElement?.clientLeft ?? 0);
    const y = offsetTop + (parentElement?.clientTop ?? 0);
    return { target, nativeEvent: { layout: { x, y, width, height }, target }, timeStamp: Date.now() };
  });
  // What a listener changes belongs to the next frame.
  setTimeout(() => {
    for (const { target, ...event } of events) if (target.isConnected) listeners.get(target)?.(event);
  });
});

/** Tells `onLayout` the place and size of an element, now and whenever its size changes. */
export default function useElementLayout(
  ref: RefObject<Element | null>,
  _elementType: string,
  onLayout?: LayoutListener,
) {
  useLayoutEffect(() => {
    if (!ref.current) return;
    if (onLayout) listeners.set(ref.current, onLayout);
    else listeners.delete(ref.current);
  }, [ref, onLayout]);

  const isFollowed = onLayout !== undefined && onLayout !== null;
  useLayoutEffect(() => {
    const element = ref.current;
    if (!element || !isFollowed) return undefined;
    observer.observe(element);
    return () => observer.unobserve(element);
  }, [ref, isFollowed]);
}
