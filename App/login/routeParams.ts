import type { NavigationAction } from '@react-navigation/native';
import type { Action } from 'redux';
import type { NestedScreen } from '../shell/navigation/routeParams';

/** What follows a login: a function to call, or an action for the navigator or the store. */
export type SuccessAction = (() => void) | NavigationAction | Action;

export interface LoginParams {
  title?: string;
  campaign?: string;
  service?: string;
  /** Who asks for the login, for analytics. */
  payload?: object;
  successAction?: SuccessAction;
  /** Called after a login as well as after a cancel. */
  unmountCallback?: () => void;
}

interface LoginStepParams {
  /** Header title. */
  title?: string;
  /** A login or registration; otherwise the member's phone or e-mail is bound or changed. */
  isAuthenticateAction?: boolean;
  backScreenKey?: string;
  successAction?: SuccessAction;
}

export interface PhoneNumberParams extends LoginStepParams {
  /** An event category: pressing continue counts there as well. */
  originateFromView?: string;
  unmountCallback?: () => void;
}

export interface VerifyPhoneNumberParams extends LoginStepParams {
  countryCode: string;
  nationalNumber: string;
  isMergeAction?: boolean;
}

export interface EmailParams extends LoginStepParams {
  /** Only steps back after the new address is verified. */
  changeBindEmail?: boolean;
  isLoggedIn?: boolean;
}

export interface EmailPasswordParams {
  email?: string;
  backScreenKey?: string;
  successAction?: SuccessAction;
}

export interface NewMemberParams extends LoginStepParams {
  handleSubmitEditing?: () => void;
  isHeaderButtonDisabled?: boolean;
}

/** The screens of the login stack. */
export type AuthScreens = {
  AppleSignInWebView: { onSuccess?: (resultText: string) => void };
  Login: LoginParams | undefined;
  LoginVerifyPhoneNumber: VerifyPhoneNumberParams;
  LoginWithEmail: EmailParams | undefined;
  LoginWithEmailPassword: EmailPasswordParams;
  LoginWithPhoneNumber: PhoneNumberParams | undefined;
  MemberCaptchaWebView: { link: string; onSuccess?: (captchaToken: string) => void };
  NewMember: NewMemberParams | undefined;
};

declare module '../shell/navigation/routeParams' {
  interface RouteParams {
    Auth: NestedScreen<AuthScreens> | undefined;
    BoundAccounts: undefined;
    EditProfileMenuRow: { screenName?: string; title?: string } & Readonly<Record<string, unknown>>;
    EditProfileText: { screenName?: string; title?: string } & Readonly<Record<string, unknown>>;
    PhoneLogin: { successAction?: SuccessAction } | undefined;
    Profile: { campaign?: string; service?: string } | undefined;
  }
}
