import type { RefObject } from 'react';
import type { TextInput } from 'react-native';

/** Gives a field the focus with the keyboard: a browser only brings it during a press. */
export const focusField = (input: RefObject<TextInput | null>): void => input.current?.focus();
