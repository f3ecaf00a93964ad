/**
 * Keeps an app's animated nodes in memory and answers for the styles that they give to views,
 * without playing any frames. The app builds and drives the nodes through the returned module; a
 * started animation is just a timer that sets the final value when it runs out. Computed nodes
 * store no result: they are worked out from their inputs at each reading. The other returned
 * functions serve whoever holds the views: they read styles, pass on view events and tell whether
 * something still moves.
 */
const FRAME_MS = 1000 / 60;
/** Of an animation without frames of its own, such as a spring. */
const USUAL_MS = 400;

const { setTimeout, clearTimeout } = globalThis;

/** The numbers or texts between which an input falls, and how far it is from the one to the other. */
function interpolate({ inputRange, outputRange, extrapolateLeft, extrapolateRight }, input) {
  const last = inputRange.length - 1;
  // The search starts at the second limit so that a piece always has a lower end. For limits 0,
  // 100, 200 an input of 150 gives the piece 100 to 200; one below 0 falls to the first piece, one
  // above 200 to the last.
  const above = inputRange.findIndex((limit, index) => index > 0 && input <= limit);
  const end = above === -1 ? last : above;
  const [from, to] = [inputRange[end - 1], inputRange[end]];
  const [first, second] = [outputRange[end - 1], outputRange[end]];
  // Texts aren't blended: the first holds until the input reaches the upper limit.
  if (typeof first !== 'number') return input >= to ? second : first;
  const extrapolate = input < from ? extrapolateLeft : input > to ? extrapolateRight : 'extend';
  if (extrapolate === 'identity') return input;
  // From 0–100 to 0–1, an input of 150 gives 1 when clamped and 1.5 when extended.
  const place = extrapolate === 'clamp' ? Math.min(Math.max(input, from), to) : input;
  // Two equal limits would divide by zero.
  return to === from ? first : first + ((second - first) * (place - from)) / (to - from);
}

/**
 * The % operator keeps the sign of its left side; this result follows the modulus, so -1 by 5
 * gives 4.
 */
const remainder = (value, modulus) => ((value % modulus) + modulus) % modulus;

/**
 * Inputs count in order: subtraction and division start from the first. Types not named here, such
 * as style or transform, have no value of their own.
 */
const computations = {
  value: ({ value, offset }) => value + offset,
  interpolation: (node, [input]) => interpolate(node, input),
  addition: (_node, inputs) => inputs.reduce((a, b) => a + b),
  subtraction: (_node, inputs) => inputs.reduce((a, b) => a - b),
  multiplication: (_node, inputs) => inputs.reduce((a, b) => a * b),
  division: (_node, inputs) => inputs.reduce((a, b) => a / b),
  modulus: ({ modulus }, [input]) => remainder(input, modulus),
  diffclamp: ({ min, max }, [input]) => Math.min(Math.max(input, min), max),
};

/**
 * The module that moves views without the app's code, which doesn't learn where they are: it hears only of values that
 * it listens to, and of each end. A value stays where it was until then.
 */
export function createAnimations(emit) {
  const nodes = new Map();
  // From a view's tag to the tag of its props node.
  const animatedViews = new Map();
  const scrollEvents = new Map();
  const running = new Map();
  const listened = new Set();

  function readValue(tag) {
    const node = nodes.get(tag);
    if (!node) return undefined;
    // An operator names its inputs itself, one or several, while other nodes get a parent when
    // connected; flat makes a list of either, or an empty one.
    const inputs = [node.input ?? node.parent ?? []].flat();
    return computations[node.type]?.(node, inputs.map(readValue));
  }

  function setValue(tag, value) {
    const node = nodes.get(tag);
    if (!node) return;
    node.value = value;
    // Listeners get value and offset apart, unlike readValue, which adds them. Nodes computed from
    // this one send nothing.
    if (listened.has(tag)) emit('onAnimatedValueUpdate', { tag, value, offset: node.offset });
  }

  function end(id, finished) {
    const animation = running.get(id);
    if (!animation) return;
    // Removed before its report is called, so an animation reports its end only once, even if the
    // report stops it again.
    running.delete(id);
    clearTimeout(animation.timer);
    const { value, offset } = nodes.get(animation.tag) ?? { value: 0, offset: 0 };
    animation.report({ finished, value, offset });
  }

  function endAllOf(tag) {
    for (const [id, animation] of running) {
      if (animation.tag === tag) end(id, false);
    }
  }

  const shift = (tag, change) => {
    const node = nodes.get(tag);
    if (node) Object.assign(node, change(node));
  };

  const module = {
    addListener() {},
    removeListeners() {},
    startOperationBatch() {},
    finishOperationBatch() {},
    restoreDefaultValues() {},
    createAnimatedNode: (tag, details) => void nodes.set(tag, { value: 0, offset: 0, ...details }),
    updateAnimatedNodeConfig: (tag, details) => shift(tag, () => details),
    dropAnimatedNode: (tag) => void nodes.delete(tag),
    getValue: (tag, report) => report(readValue(tag)),
    startListeningToAnimatedNodeValue: (tag) => void listened.add(tag),
    stopListeningToAnimatedNodeValue: (tag) => void listened.delete(tag),
    connectAnimatedNodes: (parent, child) => shift(child, () => ({ parent })),
    disconnectAnimatedNodes() {},
    startAnimatingNode(id, tag, { type, frames, iterations, toValue }, report) {
      // One value has one animation at a time: the older one reports finished as false. This must
      // come before the new one is registered, or it would end that too.
      endAllOf(tag);
      const isEndless = iterations === -1;
      // Eighteen frames take 300 ms.
      const timer = setTimeout(
        () => {
          if (isEndless) return;
          // A decay has no target, so its value stays as it was.
          if (type !== 'decay') setValue(tag, toValue);
          end(id, true);
        },
        frames ? frames.length * FRAME_MS : USUAL_MS,
      );
      // An unreferenced timer doesn't keep the process alive.
      running.set(id, { tag, report, isEndless, timer: timer.unref() });
    },
    stopAnimation: (id) => end(id, false),
    setAnimatedNodeValue(tag, value) {
      // Otherwise the timer of a running animation would later overwrite this value.
      endAllOf(tag);
      setValue(tag, value);
    },
    setAnimatedNodeOffset: (tag, offset) => shift(tag, () => ({ offset })),
    // The sum stays the same: value 30 with offset 20 becomes 50 and 0 here, and 0 and 50 in the
    // function below.
    flattenAnimatedNodeOffset: (tag) =>
      shift(tag, (node) => ({ value: node.value + node.offset, offset: 0 })),
    extractAnimatedNodeOffset: (tag) =>
      shift(tag, (node) => ({ value: 0, offset: node.value + node.offset })),
    connectAnimatedNodeToView: (tag, view) => void animatedViews.set(view, tag),
    disconnectAnimatedNodeFromView: (_tag, view) => void animatedViews.delete(view),
    addAnimatedEventToView(view, name, { nativeEventPath, animatedValueTag }) {
      const event = { name, path: nativeEventPath, tag: animatedValueTag };
      scrollEvents.set(view, [...(scrollEvents.get(view) ?? []), event]);
    },
    removeAnimatedEventFromView(view, name, tag) {
      const others = (scrollEvents.get(view) ?? []).filter(
        (event) => event.name !== name || event.tag !== tag,
      );
      scrollEvents.set(view, others);
    },
  };

  // A part with a node tag is animated and read now; another carries its fixed value.
  const transformOf = ({ transforms }) =>
    transforms.map(({ property, nodeTag, value }) => ({
      [property]: nodeTag === undefined ? value : readValue(nodeTag),
    }));

  return {
    module,
    // Endless animations are left out, as waiting for them would never end.
    isMoving: () => [...running.values()].some(({ isEndless }) => !isEndless),
    /** What animations have made of a view's style. */
    styleOf({ tag }) {
      // The way goes from the view to its props node, on to the style node and then to one node
      // for each style name. A break in it gives an empty style.
      const props = nodes.get(animatedViews.get(tag))?.props;
      const entries = Object.entries(nodes.get(props?.style)?.style ?? {});
      return Object.fromEntries(
        entries.map(([name, valueTag]) => {
          const node = nodes.get(valueTag);
          return [name, node?.type === 'transform' ? transformOf(node) : readValue(valueTag)];
        }),
      );
    },
    /** Some values follow an event of their view, such as its scrolling. */
    follow({ tag }, name, event) {
      const events = (scrollEvents.get(tag) ?? []).filter((followed) => followed.name === name);
      for (const followed of events) {
        // The path is walked key by key: contentOffset, then y, gives event.contentOffset.y.
        const value = followed.path.reduce((details, key) => details[key], event);
        setValue(followed.tag, value);
      }
    },
  };
}
