/*
 * Carries out what was to follow a login. A function is called, an action with a listed type goes
 * to the navigation, and another action goes to the store; without one, nothing happens.
 */
import type { NavigationAction } from '@react-navigation/native';
import type { Action } from 'redux';
import { dispatch as dispatchNavigation } from '../../shell/navigation/navigation';
import type { AppDispatch } from '../../shell/store/hooks';
import type { SuccessAction } from '../routeParams';

/**
 * Decides by type alone, so a Redux action must not use one of these names.
 */
const NAVIGATION_ACTIONS = [
  'GO_BACK',
  'JUMP_TO',
  'NAVIGATE',
  'POP',
  'POP_TO',
  'POP_TO_TOP',
  'PUSH',
  'REPLACE',
  'RESET',
];

const isNavigationAction = (action: NavigationAction | Action): action is NavigationAction =>
  NAVIGATION_ACTIONS.includes(action.type);

/** Does what the reader logged in for. */
export function runSuccessAction(successAction: SuccessAction | undefined, dispatch: AppDispatch): void {
  if (typeof successAction === 'function') successAction();
  else if (successAction && isNavigationAction(successAction)) dispatchNavigation(successAction);
  else if (successAction) dispatch(successAction);
}
