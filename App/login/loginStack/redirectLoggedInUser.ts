import {
  CommonActions,
  type NavigationProp,
  type ParamListBase,
  type RouteProp,
  StackActions,
} from '@react-navigation/native';
import type { AppDispatch } from '../../shell/store/hooks';
import type { SuccessAction } from '../routeParams';
import { runSuccessAction } from './runSuccessAction';

/** Pages that a screen opens to finish its own step. */
const PAGES = ['AppleSignInWebView', 'MemberCaptchaWebView'];

/** Of the screens that stay mounted together in the login stack, only the one in front leads on after a login. */
export const isInFront = (
  navigation: Pick<NavigationProp<ParamListBase>, 'getState'>,
  route: { key: string },
): boolean => navigation.getState().routes.findLast(({ name }) => !PAGES.includes(name))?.key === route.key;

/** Closes the whole login stack, however deep the reader is in it and whatever page lies above it. */
export function closeLoginStack(navigation: Pick<NavigationProp<ParamListBase>, 'getParent'>): void {
  const root = navigation.getParent();
  root?.dispatch({ ...StackActions.pop(), target: root.getState().key });
}

/** Leads a new member to the last step; anyone else back to where the login was asked for, to go on there. */
export function redirectLoggedInUser(
  navigation: Pick<NavigationProp<ParamListBase>, 'dispatch' | 'getParent'>,
  route: Pick<RouteProp<ParamListBase>, 'params'>,
  isNewMember: boolean,
  dispatchAction: AppDispatch,
): void {
  if (isNewMember) {
    navigation.dispatch(CommonActions.navigate('NewMember', route.params));
    return;
  }
  closeLoginStack(navigation);
  const { successAction } = (route.params ?? {}) as { successAction?: SuccessAction };
  runSuccessAction(successAction, dispatchAction);
}
