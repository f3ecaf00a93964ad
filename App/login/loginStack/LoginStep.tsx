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
import type { AuthScreens } from '../routeParams';
import { isInFront, redirectLoggedInUser } from './redirectLoggedInUser';

interface LoginStepProps {
  navigation: NavigationProp<AuthScreens>;
  route: RouteProp<AuthScreens>;
  children: ReactElement;
}

/** The same screens also bind a member's phone or e-mail, and then say themselves how it goes on. */
function isForLogin({ name, params }: RouteProp<AuthScreens>): boolean {
  if (name === 'Login' || name === 'LoginWithEmailPassword') return true;
  return (
    name !== 'NewMember' && Boolean(params && 'isAuthenticateAction' in params && params.isAuthenticateAction)
  );
}

/** Around each screen of the login stack: the one in front leads on after a login, wherever that was begun. */
export function LoginStep({ children, navigation, route }: LoginStepProps) {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const isNewMember = useAppSelector(isNewMemberSelector);
  const isEmailVerified = useAppSelector(verifyEmailSuccessSelector);
  const isPhoneVerified = useAppSelector(phoneOtpStatusSelector) === PhoneOtpStatus.validateSuccess;
  const isAuthenticated = useAppSelector(({ session }) => session.loginSuccess);
  const last = useRef({ isAuthenticated, isEmailVerified, isLoggedIn, isPhoneVerified });

  const leadOn = useEffectEvent(() => {
    if (isForLogin(route) && isInFront(navigation, route)) {
      redirectLoggedInUser(navigation, route, isNewMember, dispatch);
    }
  });
  useEffect(() => {
    const before = last.current;
    last.current = { isAuthenticated, isEmailVerified, isLoggedIn, isPhoneVerified };
    const isCompleted =
      (isLoggedIn && !before.isLoggedIn) ||
      // A login over another one.
      (isAuthenticated && !before.isAuthenticated) ||
      (isEmailVerified && !before.isEmailVerified) ||
      (isPhoneVerified && !before.isPhoneVerified);
    if (isCompleted) leadOn();
  }, [isAuthenticated, isEmailVerified, isLoggedIn, isPhoneVerified]);

  return children;
}
