/*
 * Walks the views of a window and returns a line for each broken rule: the view's name, then the
 * fault. Views without a frame and those that aren't visible are passed over. The three rules are
 * independent, so one view can be listed several times.
 */
import { neededHeightOf } from '../../tools/android/layout.mjs';
import { eachInWindow } from '../../tools/android/nativeViews.mjs';
import { textOf } from './support.mjs';

/** Sizes are rounded to half a point. */
const ROUNDING = 1;

const CONTROLS = /^(AndroidTextInput|AndroidSwitch|RNCSlider)$/;

const isInside = (view, outer) => view === outer || Boolean(view.parent && isInside(view.parent, outer));
/**
 * Starts at the parent, so a list isn't found around itself; without a match the result is falsy.
 */
const findAround = (view, isIt) =>
  view.parent && (isIt(view.parent) ? view.parent : findAround(view.parent, isIt));
const isList = ({ name }) => name === 'RCTScrollView';
const clips = ({ name, props }) => /^(hidden|scroll)$/.test(props.overflow) || name === 'RNCViewPager';

const isText = (view) => view.name === 'RCTText' && textOf(view).trim() !== '';
const isPressable = ({ props }) => Boolean(props.onClick) && props.focusable !== false;

/**
 * Places that lie apart get size 0, not a negative one: 0 to 10 and 20 to 25 yield 10 - 20 = -10,
 * raised to 0.
 */
function overlap(one, other) {
  const [x, y] = [Math.max(one.x, other.x), Math.max(one.y, other.y)];
  const width = Math.min(one.x + one.width, other.x + other.width) - x;
  const height = Math.min(one.y + one.height, other.y + other.height) - y;
  return { x, y, width: Math.max(0, width), height: Math.max(0, height) };
}

/** What would annoy a reader on the screen as it stands: each fault with the thing that has it. */
export function findScreenFaults({ root, seenPlace, targetAt, isVisible, window, insets }) {
  const screen = { x: 0, y: 0, width: window.width, height: window.height };
  const foot = window.height - insets.bottom;

  function visiblePart(view) {
    let part = overlap(seenPlace(view), screen);
    // Ends at the first ancestor without a frame, so one has to stand above the view.
    for (let outer = view.parent; outer.frame; outer = outer.parent) {
      if (clips(outer)) part = overlap(part, seenPlace(outer));
    }
    return part;
  }

  const lacksRoom = (view) =>
    isText(view) && (view.frame.width < ROUNDING || view.frame.height < neededHeightOf(view) - ROUNDING);

  function isCovered(view) {
    if (!isPressable(view)) return false;
    const { x, y, width, height } = visiblePart(view);
    if (width * height === 0) return false;
    // Just the middle of the visible part is probed; something over an edge goes unnoticed.
    const target = targetAt(x + width / 2, y + height / 2);
    if (target && isInside(target, view)) return false;
    // What a list has brought under something else can be drawn out again.
    const list = findAround(view, isList);
    return !list || (target && isInside(target, list));
  }

  /** How far below its place a thing can still be drawn up. */
  function spareScroll(list) {
    // Content 2000 high in a list of 600, scrolled by 300, leaves 1100.
    const [content] = list.children;
    return Math.max(0, content.frame.height - list.frame.height - list.scroll.y);
  }

  function isUnderButtons(view) {
    if (!isText(view) && !isPressable(view) && !CONTROLS.test(view.name)) return false;
    const { y, height } = seenPlace(view);
    const list = findAround(view, isList);
    const end = y + height - (list ? spareScroll(list) : 0);
    // With a window of 800 and an inset of 48, an end at 780 is reported. One at 753 is within the
    // rounding, and one at 900 is off the screen altogether.
    return end > foot + ROUNDING && end <= window.height + ROUNDING;
  }

  const rules = {
    'has no room for its text': lacksRoom,
    'is covered': isCovered,
    "lies under the system's buttons": isUnderButtons,
  };
  const nameOf = (view) => view.props.accessibilityLabel || view.props.testID || textOf(view) || view.name;
  return [...eachInWindow(root)].flatMap((view) => {
    if (!view.frame || !isVisible(view)) return [];
    return Object.entries(rules).flatMap(([fault, hasIt]) =>
      hasIt(view) ? [`${nameOf(view)} ${fault}`] : [],
    );
  });
}
