/** A text can hold no views: what stands in it lies over it. */
const IN_TEXT = /^RCT(Text|VirtualText|RawText)$/;
const TOUCH_EVENT = /^on(Click|Pointer|Touch|Responder|StartShould|MoveShould|ShouldBlock)/;
const BORDER = /^border\w*Width$/;

/** A plain view without looks and touches of its own is there for the layout alone. */
const holdsChildren = ({ name, props }) =>
  !IN_TEXT.test(name) &&
  (name !== 'RCTView' ||
    props.collapsable === false ||
    props.accessible === true ||
    Boolean(props.nativeID) ||
    /^(none|box-only)$/.test(props.pointerEvents) ||
    (props.opacity ?? 1) !== 1 ||
    Boolean(props.transform?.length) ||
    props.zIndex != null ||
    /^(hidden|scroll)$/.test(props.overflow) ||
    Boolean(props.elevation) ||
    Object.keys(props).some((key) => props[key] && TOUCH_EVENT.test(key)));

const isNative = (view) =>
  view.name === 'RCTText' ||
  holdsChildren(view) ||
  (view.name === 'RCTView' &&
    (view.props.backgroundColor != null ||
      view.props.focusable === true ||
      Boolean(view.props.testID) ||
      Object.keys(view.props).some((key) => view.props[key] != null && BORDER.test(key))));

/** Screens under others and those of other tabs aren't in the window. */
function childrenInWindow({ name, children }) {
  if (name === 'RNSScreenContainer') return children.filter(({ props }) => props.activityState !== 0);
  if (name !== 'RNSScreenStack') return children.filter(({ props }) => props.display !== 'none');
  const isOpaque = ({ props }) => !/transparent/i.test(props.stackPresentation);
  return children.slice(Math.max(0, children.findLastIndex(isOpaque)));
}

export function* eachInWindow(view) {
  for (const child of childrenInWindow(view)) {
    yield child;
    yield* eachInWindow(child);
  }
}

/** The children that Android gets for a view, the highest last: those of views that it can do without come up. */
export function nativeChildren(view) {
  const collect = (parent) =>
    childrenInWindow(parent).flatMap((child) => [
      ...(isNative(child) ? [child] : []),
      ...(holdsChildren(child) ? [] : collect(child)),
    ]);
  return collect(view).sort((one, other) => (one.props.zIndex ?? 0) - (other.props.zIndex ?? 0));
}
