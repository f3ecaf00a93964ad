/*
 * Keeps one flag in an immutable record, false until SET_IS_OPEN_APP_FROM_PUSH changes it.
 */
import { Record as ImmutableRecord, type RecordOf } from 'immutable';
import type { UnknownAction } from 'redux';

type StartupFields = { isOpenAppFromPush: boolean };
export type StartupState = RecordOf<StartupFields>;

const StartupStateRecord = ImmutableRecord<StartupFields>({ isOpenAppFromPush: false }, 'StartupStateRecord');
export const INITIAL_STATE: StartupState = StartupStateRecord();

export const StartupTypes = {
  STARTUP: 'STARTUP',
  SET_IS_OPEN_APP_FROM_PUSH: 'SET_IS_OPEN_APP_FROM_PUSH',
} as const;

export const setIsOpenAppFromPush = (isOpenAppFromPush: boolean) => ({
  type: StartupTypes.SET_IS_OPEN_APP_FROM_PUSH,
  isOpenAppFromPush,
});

export function reducer(state: StartupState = INITIAL_STATE, action: UnknownAction): StartupState {
  // The action is loosely typed, so the value is forced to a boolean. Any other action, STARTUP
  // included, gives back the same record, and watchers see no change.
  return action.type === StartupTypes.SET_IS_OPEN_APP_FROM_PUSH
    ? state.set('isOpenAppFromPush', Boolean(action.isOpenAppFromPush))
    : state;
}
