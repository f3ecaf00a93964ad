const SCREEN = { x: 0, y: 0, width: 393, height: 852 };
const INSETS = { top: 24, right: 0, bottom: 0, left: 0 };
/** Of a view that neither has a height of its own nor fills the screen: about a card's. */
const VIEW_HEIGHT = 380;

const { setImmediate } = globalThis;

function getFrame({ props }) {
  const fillsScreen = props.flex || props.position === 'absolute';
  const height = props.height ?? (fillsScreen ? SCREEN.height : VIEW_HEIGHT);
  return { x: 0, y: 0, width: props.width ?? SCREEN.width, height };
}
const measure = (view) => Object.values(getFrame(view));

/** Keeps the tree of views that the app makes, and tells each view its size. It draws nothing. */
export function createSurface() {
  const announced = new WeakSet();
  const awaited = new Map();
  let sendEvent;

  function announceFrames(views) {
    for (const view of views) {
      if (!announced.has(view.handle)) {
        announced.add(view.handle);
        const event =
          view.name === 'RNCSafeAreaProvider'
            ? ['topInsetsChange', { insets: INSETS, frame: SCREEN }]
            : view.props.onLayout && ['topLayout', { layout: getFrame(view) }];
        if (event) setImmediate(() => sendEvent(view.handle, ...event));
      }
      awaited.get(view.props.accessibilityLabel)?.(view);
      announceFrames(view.children);
    }
  }

  const clone = (view, props, children) => ({ ...view, props: { ...view.props, ...props }, children });
  const manager = {
    createNode: (_tag, name, _root, props, handle) => ({ name, props: props ?? {}, handle, children: [] }),
    cloneNodeWithNewChildren: (view) => clone(view, {}, []),
    cloneNodeWithNewProps: (view, props) => clone(view, props, view.children),
    cloneNodeWithNewChildrenAndProps: (view, props) => clone(view, props, []),
    createChildSet: () => [],
    appendChild: (parent, child) => void parent.children.push(child),
    appendChildToSet: (children, child) => void children.push(child),
    completeRoot: (_root, views) => announceFrames(views),
    registerEventHandler: (handler) => {
      sendEvent = handler;
    },
    linkRootNode: () => ({}),
    measure: (view, callback) => callback(...measure(view), 0, 0),
    measureInWindow: (view, callback) => callback(...measure(view)),
    measureLayout: (view, _relativeTo, _onFailure, callback) => callback(...measure(view)),
    getBoundingClientRect: measure,
    setNativeProps() {},
    dispatchCommand() {},
    setIsJSResponder() {},
    unstable_getCurrentEventPriority: () => 0,
  };

  return {
    manager,
    /** Resolves with the first view of that label once it stands on the screen. */
    whenMounted: (label) => new Promise((resolve) => awaited.set(label, resolve)),
    press: (view) => sendEvent(view.handle, 'topClick', {}),
  };
}
