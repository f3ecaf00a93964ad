import type { RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { navigate } from '../../shell/navigation/navigation';
import type { AuthScreens } from '../routeParams';

/** For a screen that binds to an account whose login has ended while it was open: it comes back after a login. */
export function logInFirst(
  navigation: Pick<NativeStackNavigationProp<AuthScreens>, 'replace'>,
  {
    name,
    params,
  }: Pick<RouteProp<AuthScreens, 'LoginWithEmail' | 'LoginWithPhoneNumber'>, 'name' | 'params'>,
): void {
  navigation.replace('Login', { successAction: () => navigate('Auth', { screen: name, params }) });
}
