import { type RefObject, useLayoutEffect } from 'react';

type LayoutListener = (event: object) => void;
type Layout = Record<'x' | 'y' | 'width' | 'height', number>;

/** Each followed element with its latest listener. */
const listeners = new WeakMap<Element, LayoutListener>();
const toldLayouts = new WeakMap<Element, Layout>();
/** The followed elements inside each element that holds any. */
const followedIn = new Map<Element, Set<HTMLElement>>();

const isSame = (one: Layout, other: Layout | undefined) =>
  one.x === other?.x && one.y === other.y && one.width === other.width && one.height === other.height;

/**
 * All elements of a frame are measured together, while the browser's layout is fresh, and each against its
 * parent only: on the way up to the page every step costs time, and a card stands deep in it.
 */
const observer = new ResizeObserver((entries) => {
  // What changes its size moves what stands beside it and in it.
  const parents = new Set(entries.flatMap(({ target }) => [target, target.parentElement]));
  const elements = [...parents].flatMap((parent) => [...((parent && followedIn.get(parent)) ?? [])]);
  const changes = elements.flatMap((target) => {
    const { offsetLeft, offsetTop, offsetWidth: width, offsetHeight: height, parentElement } = target;
    const x = offsetLeft + (parentElement?.clientLeft ?? 0);
    const y = offsetTop + (parentElement?.clientTop ?? 0);
    const layout = { x, y, width, height };
    if (isSame(layout, toldLayouts.get(target))) return [];
    toldLayouts.set(target, layout);
    return [{ target, nativeEvent: { layout, target }, timeStamp: Date.now() }];
  });
  // What a listener changes belongs to the next frame.
  setTimeout(() => {
    for (const { target, ...event } of changes) if (target.isConnected) listeners.get(target)?.(event);
  });
});

function follow(element: HTMLElement): () => void {
  const parent = element.parentElement ?? element;
  const siblings = followedIn.get(parent) ?? new Set();
  followedIn.set(parent, siblings.add(element));
  observer.observe(parent);
  observer.observe(element);
  return () => {
    siblings.delete(element);
    toldLayouts.delete(element);
    if (siblings.size === 0) followedIn.delete(parent);
    for (const each of [element, parent]) {
      const isNeeded = followedIn.has(each) || followedIn.get(each.parentElement ?? each)?.has(each as never);
      if (!isNeeded) observer.unobserve(each);
    }
  };
}

/** Tells `onLayout` the place and size of an element, now and whenever one of them changes. */
export default function useElementLayout(
  ref: RefObject<HTMLElement | null>,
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
    return element && isFollowed ? follow(element) : undefined;
  }, [ref, isFollowed]);
}
