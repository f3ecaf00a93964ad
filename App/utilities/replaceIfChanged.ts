import isEqual from 'lodash/isEqual';

/** For what is loaded at each start and seldom changes: an equal value redraws and saves nothing. */
export function replaceIfChanged<State extends object, Key extends keyof State>(
  state: State,
  key: Key,
  value: State[Key],
): void {
  if (!isEqual(state[key], value)) state[key] = value;
}
