/*
 * Joins engine, layout, keyboard, touches, scrolling and animations around one running app, and
 * returns the handles to operate and observe it. What the app draws comes in through `show`, is
 * laid out, and goes back to it as events. The renderer speaks of versions, so calls from its side
 * are first matched to the lasting views with `layout.find`. The pieces need each other in a
 * circle, which closures solve: they name `host`, `keyboard` and `scrolling` before these exist,
 * and must not be called until then.
 */
import { createAnimations } from './animations.mjs';
import { createEngine } from './engine.mjs';
import { createFinger } from './finger.mjs';
import { installHost } from './host.mjs';
import { createKeyboard } from './keyboard.mjs';
import { createLayout } from './layout.mjs';
import { eachInWindow } from './nativeViews.mjs';
import { laidOutPlace, measuredPlace, seenPlace } from './places.mjs';
import { createScrolling } from './scrolling.mjs';
import { createTouches } from './touches.mjs';
import { createViewManager } from './viewManager.mjs';

const WINDOW = { width: 360, height: 740, scale: 2, fontScale: 1, densityDpi: 320 };
/** The app draws behind the status bar and behind the system's three buttons. */
const INSETS = { top: 24, right: 0, bottom: 48, left: 0 };
const NOWHERE = { x: 0, y: 0, width: 0, height: 0 };
/** Of the components around a fault, so many tell enough. */
const NAMED_COMPONENTS = 5;

/** Starts the app's bundle on a phone without a system: all that it meets there are stand-ins. */
export function startApp({ bundle, origin, files = {}, ownModules }) {
  const errors = [];
  let lastChange = 0;
  const engine = createEngine();
  // `host` is made further down, so it is looked up at the time of the call; `host.emit` itself
  // couldn't be passed on here.
  const emit = (...event) => host.emit(...event);
  const animations = createAnimations(emit);
  const layout = createLayout({
    ...WINDOW,
    insets: INSETS,
    // Put off so that the app's handlers don't run while the layout is still reading frames.
    // `announce` then sends the frame that the view has by that time.
    onFrame: (...frame) => setImmediate(announce, ...frame),
  });

  function announce(view, isNew) {
    const { area } = layout;
    if (view.name === 'RNCSafeAreaProvider') {
      const frame = { x: 0, y: 0, width: WINDOW.width, height: area.height };
      send(view, 'topInsetsChange', { insets: area.insets, frame });
    }
    if (view.props.onLayout) send(view, 'topLayout', { layout: view.frame });
    if (isNew && view.props.autoFocus) keyboard.focus(view);
  }

  const commands = {
    focus: (field) => keyboard.focus(field),
    blur: (field) => keyboard.blur(field),
    scrollTo: (list, x, y) => scrolling.scrollTo(list, x, y),
    // `scrollTo` cuts these down to the end of the content.
    scrollToEnd: (list) => scrolling.scrollTo(list, Number.MAX_VALUE, Number.MAX_VALUE),
    setPage: (pager, page) => scrolling.turnTo(pager, page),
    setPageWithoutAnimation: (pager, page) => scrolling.turnTo(pager, page),
    postMessage(page, text) {
      // A new array each time, so a list of answers taken earlier doesn't grow.
      page.answers = [...(page.answers ?? []), text];
    },
  };

  const whenShown = (getFrame) => (view) => {
    // The app may ask about a view that is no longer there, and gets zeros rather than an error.
    const shown = layout.find(view);
    return shown ? getFrame(shown) : NOWHERE;
  };
  const { manager, send } = createViewManager({
    show(views) {
      lastChange = performance.now();
      layout.show(views);
      // Needs the new tree, so it follows the layout: a field that has left the window loses the
      // focus here.
      keyboard.noticeViews([...eachInWindow(layout.root)]);
    },
    frameOf: whenShown((view) => view.frame),
    windowFrameOf: whenShown(measuredPlace),
    layoutFrameOf: whenShown(laidOutPlace),
    command(view, name, values) {
      const shown = layout.find(view);
      // The view is looked up at once, but the command runs after the current work. Names that
      // aren't in `commands` do nothing.
      if (shown) setImmediate(() => commands[name]?.(shown, ...values));
    },
    setNativeProps(view, props) {
      lastChange = performance.now();
      const shown = layout.find(view);
      if (shown) layout.setDirectProps(shown, props);
    },
  });
  const touches = createTouches({ root: layout.root, animations });
  const scrolling = createScrolling({ send, animations });
  const keyboard = createKeyboard({ send, emit, layout, window: WINDOW });

  const host = installHost({
    globals: engine.globals,
    viewManager: manager,
    window: WINDOW,
    files,
    origin,
    ownModules: {
      ExceptionsManager: {
        // Faults are gathered in `errors` instead of being thrown, with the first lines of the
        // component stack below the message.
        reportException({ message, originalMessage = message, componentStack = '' }) {
          errors.push([originalMessage, ...componentStack.split('\n', NAMED_COMPONENTS)].join('\n'));
        },
      },
      NativeAnimatedModule: animations.module,
      NativeAnimatedTurboModule: animations.module,
      ...ownModules,
    },
  });
  // The bundle has to run first: it registers the `AppRegistry` that `runApp` calls.
  engine.run(bundle);
  host.runApp();

  const { root } = layout;
  // Multiplies up to the root, so 0.5 within 0.5 gives 0.25, and a 0 on any ancestor hides the
  // view. A running animation's value goes before the prop.
  const opacityOf = (view) =>
    view === root
      ? 1
      : (animations.styleOf(view).opacity ?? view.props.opacity ?? 1) * opacityOf(view.parent);

  return {
    errors,
    emit,
    send,
    keyboard,
    root,
    window: WINDOW,
    insets: INSETS,
    finger: createFinger({ send, touches, scrolling, keyboard }),
    targetAt: touches.targetAt,
    isMoving: animations.isMoving,
    lastChange: () => lastChange,
    seenPlace: (view) => seenPlace(view, animations),
    isVisible: (view) => opacityOf(view) > 0,
    /** The middle is on the screen, and not see-through. */
    isSeen(view) {
      // A view at `y` 720 that is 60 high has its middle at 750, below a screen of 740, and isn't
      // seen. With the keyboard open the limit is 460.
      if (!view.frame?.width || !view.frame.height || opacityOf(view) === 0) return false;
      const { x, y, width, height } = seenPlace(view, animations);
      const [middleX, middleY] = [x + width / 2, y + height / 2];
      return middleX > 0 && middleX < WINDOW.width && middleY > 0 && middleY < layout.area.height;
    },
    /** A web page's message to the app; what the app says to the page lies in the view's `answers`. */
    sendFromPage({ props: { messagingModuleName, newSource } }, data) {
      const message = { messagingModuleName, nativeEvent: { data, url: newSource.uri } };
      host.callModule('RNCWebViewMessagingModule', 'onMessage', message);
    },
    /** The system's back key. */
    back() {
      // An open keyboard takes the key first, then the topmost dialog; the app itself hears of it
      // when neither is there.
      const dialog = touches.topWindow();
      if (keyboard.isOpen()) keyboard.close();
      else if (dialog === root) emit('hardwareBackPress');
      else send(dialog, 'topRequestClose');
    },
  };
}
