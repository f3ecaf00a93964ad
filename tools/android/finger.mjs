const { setTimeout } = globalThis;
const pause = (ms) => new Promise((resolve) => setTimeout(resolve, ms));

/** No finger lies still, and React Native looks again at what is pressed when it moves. */
const TREMBLE = 1.5;
const MOMENT_MS = 30;

const findAround = (view, isIt) => (isIt(view) ? view : view.parent && findAround(view.parent, isIt));

/** A reader's finger: it meets what is highest at a point, whatever that is. */
export function createFinger({ send, touches, scrolling, keyboard }) {
  function touch(view, kind, x, y) {
    const point = { identifier: 0, target: view.tag, timestamp: performance.now() };
    Object.assign(point, { pageX: x, pageY: y, locationX: x, locationY: y });
    const held = /End|Cancel/.test(kind) ? [] : [point];
    send(view, kind, { ...point, changedTouches: [point], touches: held, targetTouches: held });
  }

  return {
    async tap(x, y) {
      const view = touches.targetAt(x, y);
      if (!view) return;
      touch(view, 'topTouchStart', x, y);
      await pause(MOMENT_MS);
      touch(view, 'topTouchMove', x + TREMBLE, y + TREMBLE);
      await pause(MOMENT_MS);
      touch(view, 'topTouchEnd', x + TREMBLE, y + TREMBLE);
      // These are native, and need no code of the app to react.
      const field = findAround(view, ({ name }) => name === 'AndroidTextInput');
      if (field && field.props.editable !== false) keyboard.focus(field);
      if (view.name === 'AndroidSwitch') send(view, 'topChange', { value: !view.props.on, target: view.tag });
    },
    /** Draws the list at that point up by so many points, or down: it takes the touch over. */
    async scroll(x, y, distance) {
      const view = touches.targetAt(x, y);
      const list = findAround(view, ({ name }) => name === 'RCTScrollView');
      touch(view, 'topTouchStart', x, y);
      await pause(MOMENT_MS);
      touch(view, 'topTouchCancel', x, y);
      await scrolling.drag(list, distance);
    },
  };
}
