/**
 * Makes the views that React Native's renderer asks for. A view never changes: the renderer makes new versions of it
 * and of all around it, and then shows these. `frameOf` gives a view's place in its parent, `windowFrameOf` that in
 * the window, and `layoutFrameOf` that too, but without what has moved it since it was laid out.
 */
export function createViewManager({ show, frameOf, windowFrameOf, layoutFrameOf, command, setNativeProps }) {
  let sendEvent;
  const clone = (view, props, children) => ({ ...view, props: { ...view.props, ...props }, children });
  const toList = ({ x, y, width, height }) => [x, y, width, height];
  const manager = {
    createNode: (tag, name, _root, props, handle) => ({
      tag,
      name,
      props: props ?? {},
      handle,
      children: [],
    }),
    cloneNodeWithNewChildren: (view) => clone(view, {}, []),
    cloneNodeWithNewProps: (view, props) => clone(view, props, view.children),
    cloneNodeWithNewChildrenAndProps: (view, props) => clone(view, props, []),
    createChildSet: () => [],
    appendChild: (parent, child) => void parent.children.push(child),
    appendChildToSet: (children, child) => void children.push(child),
    completeRoot: (_root, views) => show(views),
    registerEventHandler: (handler) => {
      sendEvent = handler;
    },
    findShadowNodeByTag_DEPRECATED: () => null,
    linkRootNode: () => ({}),
    measure(view, report) {
      const { x, y } = frameOf(view);
      const inWindow = windowFrameOf(view);
      report(x, y, inWindow.width, inWindow.height, inWindow.x, inWindow.y);
    },
    measureInWindow: (view, report) => report(...toList(windowFrameOf(view))),
    measureLayout(view, relativeTo, _onFailure, report) {
      const [inner, outer] = [view, relativeTo].map(layoutFrameOf);
      report(inner.x - outer.x, inner.y - outer.y, inner.width, inner.height);
    },
    getBoundingClientRect: (view) => toList(windowFrameOf(view)),
    setNativeProps,
    dispatchCommand: command,
    setIsJSResponder() {},
    unstable_getCurrentEventPriority: () => 0,
  };
  return { manager, send: (view, name, event = {}) => sendEvent(view.handle, name, event) };
}
