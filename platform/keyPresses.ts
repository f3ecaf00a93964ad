import type { ViewProps } from 'react-native';

interface KeyPress {
  key: string;
  shiftKey: boolean;
}
interface KeyEvent {
  nativeEvent: KeyPress;
  preventDefault(): void;
}

/** Lets a view hear the keyboard while it or something in it is focused; `handler` gives true to keep a press. */
export function keyPresses(handler: (press: KeyPress) => boolean): ViewProps {
  const onKeyDown = (event: KeyEvent) => {
    if (handler(event.nativeEvent)) event.preventDefault();
  };
  // The framework's types don't tell of it.
  return { onKeyDown } as ViewProps;
}
