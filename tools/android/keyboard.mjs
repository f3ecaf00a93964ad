const HEIGHT = 280;
/** A closed dialog's window keeps the keys to itself that long. */
const WINDOW_CHANGE_MS = 40;

const { setTimeout, clearTimeout } = globalThis;
const nextFrame = () => new Promise((resolve) => setTimeout(resolve, 16));

const isDialog = ({ name }) => name === 'RCTModalHostView';
const isInDialog = (view) => isDialog(view) || Boolean(view.parent && isInDialog(view.parent));

/** What the app says about a text holds only once it knows of all keys that were pressed. */
const textIn = ({ props, typed = { text: '', eventCount: 0 } }) =>
  (props.mostRecentEventCount ?? 0) < typed.eventCount ? typed.text : (props.text ?? typed.text);

/** Which text field has the focus, and whether the keyboard is there: these are two things on a phone. */
export function createKeyboard({ send, emit, layout, window }) {
  let focused;
  let isOpen = false;
  let hasDialog = false;
  let windowTimer;

  function setOpen(isToOpen) {
    if (isOpen === isToOpen) return;
    isOpen = isToOpen;
    const height = isOpen ? HEIGHT : 0;
    layout.setKeyboardHeight(height);
    const endCoordinates = { screenX: 0, screenY: window.height - height, width: window.width, height };
    emit(isOpen ? 'keyboardDidShow' : 'keyboardDidHide', { endCoordinates, duration: 0, easing: 'keyboard' });
  }

  function leave() {
    const field = focused;
    focused = undefined;
    if (!field) return;
    send(field, 'topEndEditing', { text: field.props.text ?? '', target: field.tag });
    send(field, 'topBlur', { target: field.tag });
  }

  function focus(field) {
    if (focused !== field) {
      leave();
      focused = field;
      send(field, 'topFocus', { target: field.tag });
    }
    if (!hasDialog || isInDialog(field)) setOpen(true);
  }

  function blur(field) {
    if (focused !== field) return;
    leave();
    setOpen(false);
  }

  function press(key) {
    const target = focused.tag;
    const text = textIn(focused) + key;
    const eventCount = (focused.typed?.eventCount ?? 0) + 1;
    focused.typed = { text, eventCount };
    send(focused, 'topKeyPress', { key, target });
    send(focused, 'topChange', { text, eventCount, target });
    const end = text.length;
    send(focused, 'topSelectionChange', { selection: { start: end, end }, target });
  }

  return {
    focus,
    blur,
    /** The focus stays where it was, as after the back key. */
    close: () => setOpen(false),
    isOpen: () => isOpen,
    async type(text) {
      for (const key of text) {
        press(key);
        await nextFrame();
      }
    },
    /**
     * A field that has left the window takes the keyboard with it. So does a dialog that comes, and lets it come back
     * only a moment after it has gone.
     */
    noticeViews(views) {
      if (focused && !views.includes(focused)) blur(focused);
      clearTimeout(windowTimer);
      if (!views.some(isDialog)) {
        windowTimer = setTimeout(() => {
          hasDialog = false;
        }, WINDOW_CHANGE_MS);
      } else if (!hasDialog) {
        hasDialog = true;
        setOpen(false);
      }
    },
  };
}
