import type { NavigationAction } from '@react-navigation/native';
import type { Action } from 'redux';
import type { NestedScreen } from '../shell/navigation/routeParams';

/** What follows a login: a function to call, or an action for the navigator or the store. */
export type SuccessAction = (() => void) | NavigationAction | Action;

export interface LoginParams {
  title?: string;
  campaign?: string;
  service?: string;
  payload?: object;
  successAction?: SuccessAction;
  unmountCallback?: () => void;
}

/** The screens of the login stack. */
export interface AuthScreens {
  Login: LoginParams | undefined;
  LoginWithPhoneNumber: LoginParams & { isAuthenticateAction?: boolean };
}

declare module '../shell/navigation/routeParams' {
  interface RouteParams {
    Auth: NestedScreen<AuthScreens> | undefined;
    BoundAccounts: undefined;
    EditProfileMenuRow: { screenName?: string; title?: string } & Readonly<Record<string, unknown>>;
    EditProfileText: { screenName?: string; title?: string } & Readonly<Record<string, unknown>>;
    PhoneLogin: Readonly<Record<string, unknown>> | undefined;
    Profile: { campaign?: string; service?: string } | undefined;
  }
}
