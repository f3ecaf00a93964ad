import type { NavigationAction } from '@react-navigation/native';
import type { KeyboardTypeOptions, TextStyle } from 'react-native';
import type { Action } from 'redux';
import type { ProfileChanges } from '../session/membershipApi';
import type { NestedScreen } from '../shell/navigation/routeParams';
import type { ProfileOptionSection } from './profile/optionTables';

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

interface EmailPasswordParams {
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

/** The profile fields with a choice of answers. */
export type OptionField =
  | 'gender'
  | 'maritalStatus'
  | 'educationLevel'
  | 'childUnder18'
  | 'residence'
  | 'district'
  | 'driverLicense'
  | 'incomeLevel';

export interface EditProfileMenuRowParams {
  /** The member service's name of the field. */
  dataKey: keyof ProfileChanges;
  dataSource: ProfileOptionSection[];
  profileKey: OptionField;
  screenName: string;
  title: string;
}

export interface EditProfileTextParams {
  profileKey: 'name' | 'dob';
  screenName: string;
  title: string;
  maxLength?: number;
  keyboardType?: KeyboardTypeOptions;
  placeholder?: string;
  shouldShowClearBtn?: boolean;
  /** Drawn under the field. */
  description?: string;
  prefix?: string;
  inputStyle?: TextStyle;
  /** Turns the stored value into the text to start with. */
  dataFieldFormatter?: (stored: string) => string;
  appendSeparator?: (text: string, direction: 'forward' | 'backward', separator: string) => string;
  /** Resolves to whether the text was stored. */
  onPressSave: (text: string) => Promise<boolean>;

  // The screen's own, for its header.
  displayNameIsEmpty?: boolean;
  isHeaderButtonDisabled?: boolean;
  isUpdating?: boolean;
  handleSave?: () => void;
}

declare module '../shell/navigation/routeParams' {
  interface RouteParams {
    Auth: NestedScreen<AuthScreens> | undefined;
    BoundAccounts: undefined;
    EditProfileMenuRow: EditProfileMenuRowParams;
    EditProfileText: EditProfileTextParams;
    PhoneLogin: { successAction?: SuccessAction } | undefined;
    Profile: { campaign?: string; isSkipRequestProfile?: boolean; service?: string } | undefined;
  }
}
