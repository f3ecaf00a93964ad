/*
 * Turns the renderer's versions of views into lasting objects, each found by its tag, and has Yoga
 * work out their frames. `show` runs every version through `update`, which renews styles, children
 * and text parts where they differ; `layOut` then computes the layout and reports changed frames
 * through `onFrame`. Yoga sees a text as a leaf: `breakLines` measures it, and views standing in
 * it are placed in a step of their own. Direct props and the keyboard change a style or the shared
 * `area`, then lay out again without a new version.
 */
import Yoga, { Edge, Errata, MeasureMode } from 'yoga-layout';
import { breakLines, partsOf } from './textLayout.mjs';
import { hasSameLayoutStyle, setLayoutStyle } from './yogaStyle.mjs';

const config = Yoga.Config.create();
// Yoga rounds frames to half points with this, in step with `scale: 2` of the window in phone.mjs.
config.setPointScaleFactor(2);
config.setErrata(Errata.All);

/**
 * These get a measure function, and Yoga allows no child nodes under such a node; `setChildren`
 * therefore leaves their nodes alone.
 */
const IS_TEXT = /^(RCTText|AndroidTextInput)$/;
/**
 * These have no Yoga node at all, so code that handles views of any kind has to check `view.node`
 * first.
 */
const IS_IN_TEXT = /^(RCTVirtualText|RCTRawText)$/;
const SIDES = ['Top', 'Right', 'Bottom', 'Left'];
const FILLING = { position: 'absolute', left: 0, right: 0, top: 0, bottom: 0 };

/**
 * In the undefined mode Yoga's size is no usable number, and `Math.min` would pass that on;
 * infinity leaves the text unlimited.
 */
const limitOf = (size, mode) => (mode === MeasureMode.Undefined ? Number.POSITIVE_INFINITY : size);
const sum = (values) => values.reduce((total, value) => total + value, 0);

/**
 * The views on the screen, laid out as on a phone. While the renderer makes new versions of a view, it stays one
 * object here, with its frame in its parent. `onFrame` hears of each new frame, and whether it is the view's first.
 */
export function createLayout({ width, height, insets, onFrame }) {
  const views = new Map();
  // Changed in place and never replaced, because the object returned below holds this same
  // reference.
  const area = { height, insets };
  const root = { name: 'root', props: {}, children: [], node: Yoga.Node.create(config) };

  /** Sizes that the view's own native code gives it. */
  function nativeStyleOf(name, props) {
    // Other names fall through to undefined, which adds nothing when `setStyle` spreads it.
    switch (name) {
      case 'RCTModalHostView':
        return { position: 'absolute', left: 0, top: 0, width, height };
      case 'RNSScreen':
      case 'RNSModalScreen':
        return FILLING;
      case 'AndroidSwitch':
        return { width: 47, height: 27 };
      case 'RNCSlider':
        return { height: props.height ?? 18 };
      case 'RNCSafeAreaView':
        return Object.fromEntries(SIDES.map((side) => paddingForInset(side, props)));
    }
  }

  // With a `paddingTop` of 10 and an inset of 24, `additive` gives 34, `maximum` 24 and `off` 10.
  // Since the result overrides the view's own padding, that has to be counted in here.
  function paddingForInset(side, props) {
    const kind = props.mode === 'margin' ? 'margin' : 'padding';
    const axis = side === 'Top' || side === 'Bottom' ? 'Vertical' : 'Horizontal';
    // The most specific prop wins, and a 0 counts as given: `paddingTop: 0` beats `padding: 8`.
    const own = props[kind + side] ?? props[kind + axis] ?? props[kind] ?? 0;
    const inset = area.insets[side.toLowerCase()];
    const mode = props.edges?.[side.toLowerCase()] ?? 'additive';
    const room = { off: own, maximum: Math.max(own, inset), additive: own + inset }[mode];
    return [kind + side, room];
  }

  const setStyle = (view) =>
    setLayoutStyle(view.node, { ...view.props, ...nativeStyleOf(view.name, view.props) });

  // Reads `view.parts` when Yoga calls, not when the node is made, so `update` must have set them
  // before any layout. A widest line of 85.3 in a room of 100 gives 86: rounding up leaves the
  // text its room, and the limit still holds.
  const measureText = (view) => (givenWidth, widthMode, givenHeight, heightMode) => {
    const maxWidth = limitOf(givenWidth, widthMode);
    const { lines } = breakLines(view.parts, maxWidth);
    const widest = Math.max(...lines.map((line) => line.width));
    return {
      width: Math.min(maxWidth, Math.ceil(widest)),
      height: Math.min(limitOf(givenHeight, heightMode), heightOf(view, lines)),
    };
  };

  // No props are set yet; `update` knows a new view by that and sets its style for the first time.
  function create({ tag, name, handle }) {
    const view = { tag, name, handle, children: [], directProps: {}, scroll: { x: 0, y: 0 } };
    views.set(tag, view);
    if (IS_IN_TEXT.test(name)) return view;
    view.node = Yoga.Node.create(config);
    if (IS_TEXT.test(name)) view.node.setMeasureFunc(measureText(view));
    return view;
  }

  // Yoga's nodes aren't garbage collected and have to be freed by hand. A removed view must not be
  // laid out or measured again.
  function remove(view) {
    views.delete(view.tag);
    view.children.forEach(remove);
    view.node?.free();
  }

  function setChildren(view, children) {
    const kept = new Set(children);
    const gone = view.children.filter((child) => !kept.has(child));
    if (view.node && !IS_TEXT.test(view.name)) {
      // Yoga orders children by index and takes no node that still has an owner, so the old ones
      // come out before the new row goes in.
      for (const child of view.children) view.node.removeChild(child.node);
      children.forEach((child, index) => {
        view.node.insertChild(child.node, index);
      });
    }
    // Waits until the nodes are detached above, so that none is freed while this view's node still
    // lists it.
    gone.forEach(remove);
    view.children = children;
  }

  /** Brings a view to its latest version. What is the same version as before has nothing new in it either. */
  function update(version, parent) {
    const view = views.get(version.tag) ?? create(version);
    view.parent = parent;
    // Versions are compared by identity, and an unchanged one spares its whole subtree. The parent
    // is set before this, as it may differ all the same.
    if (view.version === version) return view;
    // What was set past the renderer holds until it sets the same anew.
    for (const key of Object.keys(view.directProps)) {
      // An opacity set directly to 0.5 survives versions that go on saying 1, and gives way once
      // one says 0.8. Arrays and objects count as changed when they are new, even with equal
      // contents.
      if (version.props[key] !== view.version.props[key]) delete view.directProps[key];
    }
    view.version = version;
    const before = view.props;
    view.props = { ...version.props, ...view.directProps };
    if (view.node && !(before && hasSameLayoutStyle(before, view.props))) setStyle(view);
    // Children come first: their nodes must exist before `setChildren` inserts them, and `partsOf`
    // reads their texts and sizes.
    const children = version.children.map((child) => update(child, view));
    if (
      children.length !== view.children.length ||
      children.some((child, at) => child !== view.children[at])
    ) {
      setChildren(view, children);
    }
    if (IS_TEXT.test(view.name)) {
      view.parts = partsOf(view);
      // Yoga keeps earlier measurements and can't see that the parts are new; without this the
      // text would keep its old size.
      view.node.markDirty();
    }
    return view;
  }

  // The position is handed in because for a view within a text it comes from the line breaking,
  // not from Yoga.
  function readFrames(view, x, y) {
    const frame = { x, y, width: view.node.getComputedWidth(), height: view.node.getComputedHeight() };
    const old = view.frame;
    const isNew = !old || Object.keys(frame).some((key) => frame[key] !== old[key]);
    if (isNew) {
      view.frame = frame;
      onFrame(view, !old);
    }
    // Without a changed frame or a new layout from Yoga, nothing below can have moved.
    // `markLayoutSeen` resets Yoga's flag; otherwise later passes would walk this branch again.
    if (!isNew && !view.node.hasNewLayout()) return;
    view.node.markLayoutSeen();
    if (IS_TEXT.test(view.name)) return readFramesInText(view);
    for (const child of view.children) {
      readFrames(child, child.node.getComputedLeft(), child.node.getComputedTop());
    }
  }

  function readFramesInText(view) {
    const { lines, places } = breakLines(view.parts, innerWidthOf(view));
    for (const { view: child, x, line } of places) {
      readFrames(child, x, sum(lines.slice(0, line).map((above) => above.height)));
    }
  }

  // The root gets no `frame`, and `placeInWindow` in places.mjs ends its way up on that.
  function layOut() {
    root.node.calculateLayout(width, area.height);
    for (const child of root.children) {
      readFrames(child, child.node.getComputedLeft(), child.node.getComputedTop());
    }
  }

  return {
    area,
    root,
    find: ({ tag }) => views.get(tag),
    show(versions) {
      const children = versions.map((version) => update(version, root));
      setChildren(root, children);
      layOut();
    },
    // Kept in `directProps` too, so that the next version from the renderer doesn't wipe them out.
    // Props that leave the layout style as it was need no new layout.
    setDirectProps(view, props) {
      const before = view.props;
      Object.assign(view.directProps, props);
      view.props = { ...before, ...props };
      if (hasSameLayoutStyle(before, view.props)) return;
      setStyle(view);
      layOut();
    },
    /** Leaves so much of the screen to the keyboard, which lies over the system's buttons. */
    setKeyboardHeight(keyboardHeight) {
      area.height = height - keyboardHeight;
      area.insets = keyboardHeight ? { ...insets, bottom: 0 } : insets;
      // The padding of safe areas was worked out from the old insets, so it is set again before
      // the layout. Providers are told even if their own frame stays the same; the missing second
      // argument means that it isn't their first.
      for (const view of views.values()) {
        if (view.name === 'RNCSafeAreaView') setStyle(view);
        if (view.name === 'RNCSafeAreaProvider') onFrame(view);
      }
      layOut();
    },
  };
}

const innerWidthOf = ({ node }) =>
  node.getComputedWidth() -
  sum([Edge.Left, Edge.Right].map((edge) => node.getComputedPadding(edge) + node.getComputedBorder(edge)));

const shownLines = ({ name, props }, lines) => {
  const isSingle = name === 'AndroidTextInput' && !props.multiline;
  // A `numberOfLines` of 0 means no limit: it becomes undefined, and `slice` then runs to the end.
  return lines.slice(0, isSingle ? 1 : props.numberOfLines || undefined);
};

const heightOf = (view, lines) => sum(shownLines(view, lines).map((line) => line.height));

/** The height that the letters of a text need at its width: under the last line may be less room than it has. */
export function neededHeightOf(view) {
  // Two lines of 20 with letters of 14 need 40 - 6 = 34. Where letters are higher than their line,
  // the `Math.max` keeps the result at the full height.
  const { lines } = breakLines(view.parts, innerWidthOf(view));
  const last = shownLines(view, lines).at(-1);
  return heightOf(view, lines) - Math.max(0, last.height - last.letterHeight);
}
