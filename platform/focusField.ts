import type { RefObject } from 'react';
import { Keyboard, type TextInput } from 'react-native';

/** For so long the window of a sheet that has just closed may still have the focus. */
const WINDOW_CHANGE_MS = 100;

/** Gives a field the focus with the keyboard. Android brings none to a field that has the focus already. */
export function focusField(input: RefObject<TextInput | null>): void {
  if (Keyboard.isVisible()) {
    input.current?.focus();
    return;
  }
  input.current?.blur();
  setTimeout(() => input.current?.focus(), WINDOW_CHANGE_MS);
}
