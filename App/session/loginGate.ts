import type { NavigationProp, ParamListBase } from '@react-navigation/native';

/**
 * Opens the login stack for an action that needs a member. Resolves once the reader has logged in;
 * fails with "Cancelled" when the login stack is left without a login.
 */
export function navigateToLoginWithPromise(
  navigation: Pick<NavigationProp<ParamListBase>, 'navigate'>,
  onLoggedIn?: () => void,
): Promise<void> {
  return new Promise((resolve, reject) => {
    navigation.navigate('Auth', {
      screen: 'Login',
      params: {
        successAction: () => {
          onLoggedIn?.();
          resolve();
        },
        // Also called after a login, when the promise has settled already.
        unmountCallback: () => reject(new Error('Cancelled')),
      },
    });
  });
}
