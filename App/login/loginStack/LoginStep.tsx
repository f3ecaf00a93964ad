/*
 * Wraps one screen of the login stack and watches five session flags, comparing them after each
 * change with the values kept in a ref. A flag that goes from false to true means a login, a mail
 * check or a phone binding has just finished, and leadOn then decides where the reader goes.
 * Several screens stay mounted at once and each has its own wrapper, so leadOn first asks
 * isInFront and does nothing on a covered screen. Screens opened for a login go through
 * redirectLoggedInUser; phone screens opened for a binding react to the phone flags alone.
 */
import type { NavigationProp, RouteProp } from '@react-navigation/native';
import { type ReactElement, useEffect, useEffectEvent, useRef } from 'react';
import {
  isLoggedInSelector,
  isNewMemberSelector,
  phoneOtpStatusSelector,
  verifyEmailSuccessSelector,
} from '../../session/sessionSelectors';
import { PhoneOtpStatus } from '../../session/sessionState';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { useMergeResult } from '../phone/useMergeResult';
import type { AuthScreens } from '../routeParams';
import { isInFront, redirectLoggedInUser } from './redirectLoggedInUser';

interface LoginStepProps {
  navigation: NavigationProp<AuthScreens>;
  route: RouteProp<AuthScreens>;
  children: ReactElement;
}

/** The same screens also bind a member's phone or e-mail. */
function isForLogin({ name, params }: RouteProp<AuthScreens>): boolean {
  // These two count as login screens whatever their params say; the others need
  // isAuthenticateAction to be set.
  if (name === 'Login' || name === 'LoginWithEmailPassword') return true;
  // NewMember is opened with the params of the screen before it, so isAuthenticateAction may come
  // along. Without the test of the name it would count as a login screen itself.
  return (
    name !== 'NewMember' && Boolean(params && 'isAuthenticateAction' in params && params.isAuthenticateAction)
  );
}

const takesPhone = ({ name }: RouteProp<AuthScreens>): boolean =>
  name === 'LoginWithPhoneNumber' || name === 'LoginVerifyPhoneNumber';

/**
 * Around each screen of the login stack: the one in front leads on after a login, wherever that was begun, and
 * after the binding of a phone, also when the reader has gone back to the number meanwhile.
 */
export function LoginStep({ children, navigation, route }: LoginStepProps) {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const isNewMember = useAppSelector(isNewMemberSelector);
  const isEmailVerified = useAppSelector(verifyEmailSuccessSelector);
  const phoneStatus = useAppSelector(phoneOtpStatusSelector);
  const isPhoneVerified = phoneStatus === PhoneOtpStatus.validateSuccess;
  const isMerged = phoneStatus === PhoneOtpStatus.mergeSuccess;
  const { showMerged } = useMergeResult(navigation, route);
  const isAuthenticated = useAppSelector(({ session }) => session.loginSuccess);
  // Starts with the values at mount, so a screen opened by a member who is already logged in
  // doesn't take that for a new login.
  const last = useRef({ isAuthenticated, isEmailVerified, isLoggedIn, isMerged, isPhoneVerified });

  // An effect event sees the latest isNewMember, route and navigation without making them
  // dependencies, so a change of those alone leads nowhere.
  const leadOn = useEffectEvent((isPhoneBound: boolean) => {
    if (!isInFront(navigation, route)) return;
    if (isForLogin(route)) redirectLoggedInUser(navigation, route, isNewMember, dispatch);
    else if (isPhoneBound && takesPhone(route)) {
      // A merge hands over to showMerged. A plain binding closes the stack, with false for
      // isNewMember so that it can't end at the NewMember screen.
      if (isMerged) showMerged();
      else redirectLoggedInUser(navigation, route, false, dispatch);
    }
  });
  useEffect(() => {
    const before = last.current;
    // Stored before anything is decided, so each rise counts once. A covered screen uses it up too
    // and won't act on it when it comes to the front later.
    last.current = { isAuthenticated, isEmailVerified, isLoggedIn, isMerged, isPhoneVerified };
    const isPhoneBound = (isPhoneVerified && !before.isPhoneVerified) || (isMerged && !before.isMerged);
    // Flags that rise together, such as isLoggedIn and isEmailVerified, still give one call of
    // leadOn.
    const isCompleted =
      isPhoneBound ||
      (isLoggedIn && !before.isLoggedIn) ||
      // A login over another one.
      (isAuthenticated && !before.isAuthenticated) ||
      (isEmailVerified && !before.isEmailVerified);
    if (isCompleted) leadOn(isPhoneBound);
  }, [isAuthenticated, isEmailVerified, isLoggedIn, isMerged, isPhoneVerified]);

  return children;
}
