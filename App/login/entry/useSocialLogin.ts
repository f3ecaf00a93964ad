/*
 * Joins each outside sign-in to the app's own login. Every function starts the provider's sign-in,
 * and nothing reaches the store or the service until that calls back with its result. The callback
 * then notes the account type in the store and logs in with the result.
 */
import type { NavigationProp } from '@react-navigation/native';
import { useLoginMutation } from '../../session/authApi';
import type { LoginMethod } from '../../session/sessionState';
import { setAppleToken, setFacebookToken, setGoogleToken } from '../../session/sessionState';
import { useAppDispatch } from '../../shell/store/hooks';
import type { AuthScreens } from '../routeParams';
import { accountTypes } from '../socialSignIn/accountTypes';
import { signInWithApple, signInWithFacebook, signInWithGoogle } from '../socialSignIn/socialSignIn';

/** The ways in that start with another company's account. */
export function useSocialLogin(navigation: Pick<NavigationProp<AuthScreens>, 'navigate'>) {
  const dispatch = useAppDispatch();
  const [login] = useLoginMutation();
  // Not awaited: callers get no result, so the outcome has to be followed through the session.
  const logIn = (authId: string, method: LoginMethod) => {
    login({ authId, method });
  };
  return {
    logInWithApple: () =>
      signInWithApple(navigation, (resultText) => {
        // Dispatched ahead of the login request, so the store already knows the account type when
        // the request starts. The same order holds for the other two.
        dispatch(setAppleToken(accountTypes.APPLE));
        logIn(resultText, accountTypes.APPLE);
      }),
    logInWithFacebook: () =>
      signInWithFacebook((accessToken) => {
        dispatch(setFacebookToken(accountTypes.FACEBOOK));
        logIn(accessToken, accountTypes.FACEBOOK);
      }),
    logInWithGoogle: () =>
      signInWithGoogle((_userData, accessToken) => {
        // Google's callback passes user data first; only the access token is used.
        dispatch(setGoogleToken(accountTypes.GOOGLE));
        logIn(accessToken, accountTypes.GOOGLE);
      }),
  };
}
