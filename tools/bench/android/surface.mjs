import { createViewManager } from '../../android/viewManager.mjs';

const INSETS = { top: 24, right: 0, bottom: 0, left: 0 };
/** Of a view that neither has a height of its own nor fills the screen: about a card's. */
const VIEW_HEIGHT = 380;

const { setImmediate } = globalThis;

/** Shows the views that the app makes without a layout: each gets a rough size. It draws nothing. */
export function createSurface({ width, height }) {
  const screen = { x: 0, y: 0, width, height };
  const announced = new WeakSet();
  const awaited = new Map();

  function frameOf({ props }) {
    const fillsScreen = props.flex || props.position === 'absolute';
    const ownHeight = props.height ?? (fillsScreen ? height : VIEW_HEIGHT);
    return { x: 0, y: 0, width: props.width ?? width, height: ownHeight };
  }

  function announceFrames(views) {
    for (const view of views) {
      if (!announced.has(view.handle)) {
        announced.add(view.handle);
        const event =
          view.name === 'RNCSafeAreaProvider'
            ? ['topInsetsChange', { insets: INSETS, frame: screen }]
            : view.props.onLayout && ['topLayout', { layout: frameOf(view) }];
        if (event) setImmediate(() => send(view, ...event));
      }
      awaited.get(view.props.accessibilityLabel)?.(view);
      announceFrames(view.children);
    }
  }

  const { manager, send } = createViewManager({
    show: announceFrames,
    frameOf,
    windowFrameOf: frameOf,
    layoutFrameOf: frameOf,
    command() {},
    setNativeProps() {},
  });

  return {
    manager,
    /** Resolves with the first view of that label once it stands on the screen. */
    whenMounted: (label) => new Promise((resolve) => awaited.set(label, resolve)),
    press: (view) => send(view, 'topClick'),
  };
}
