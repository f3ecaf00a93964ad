/*
 * Sets up the stack of login screens, from the choice of method through the email, phone and new
 * member steps to the web views for Apple and the captcha. Each screen is wrapped in LoginStep,
 * and that in the shared screen layout, so what these two do applies to every step without the
 * screens asking for it. Route names and params are checked against AuthScreens.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useThemedScreenOptions } from '../../design/header/useThemedScreenOptions';
import { t } from '../../localisation/i18n';
import { screenLayout } from '../../shell/boundaries/ScreenBoundary';
import { BindEmailScreen } from '../email/BindEmailScreen';
import { EmailPasswordScreen } from '../email/EmailPasswordScreen';
import { bindEmailNavigationOptions, emailPasswordNavigationOptions } from '../email/emailNavigationOptions';
import { LoginScreen } from '../entry/LoginScreen';
import { loginNavigationOptions } from '../entry/loginNavigationOptions';
import { NewMember } from '../newMember/NewMember';
import { newMemberNavigationOptions } from '../newMember/newMemberNavigationOptions';
import { BindPhoneNumber } from '../phone/BindPhoneNumber';
import { bindPhoneNumberNavigationOptions } from '../phone/bindPhoneNumberNavigationOptions';
import { MemberCaptchaWebView } from '../phone/MemberCaptchaWebView';
import { VerifyPhoneNumberScreen } from '../phone/VerifyPhoneNumberScreen';
import { verifyPhoneNumberNavigationOptions } from '../phone/verifyPhoneNumberNavigationOptions';
import type { AuthScreens } from '../routeParams';
import { AppleSignInWebView } from '../socialSignIn/AppleSignInWebView';
import { LoginStep } from './LoginStep';

/**
 * Made once, outside the component: a navigator created during rendering would be a new component
 * type each time, and React would remount the whole stack and lose its place.
 */
const Stack = createNativeStackNavigator<AuthScreens>();

/** Every way into an account; opened at the login screen or at any one of its steps. */
export function AuthNavigator() {
  // Defaults for all the screens below; a screen's own options override them, as the captcha does
  // to hide its header.
  const { screenOptions } = useThemedScreenOptions();
  // initialRouteName counts when the opener names no step. Some options are wrapped in an arrow
  // function because their builders take the route itself, whereas the others accept the
  // navigator's whole argument and can be passed directly. A new step needs an entry here as well
  // as in AuthScreens.
  return (
    <Stack.Navigator
      initialRouteName="Login"
      screenLayout={(step) => screenLayout({ children: <LoginStep {...step} /> })}
      screenOptions={screenOptions}
    >
      <Stack.Screen name="Login" component={LoginScreen} options={loginNavigationOptions} />
      <Stack.Screen
        name="LoginVerifyPhoneNumber"
        component={VerifyPhoneNumberScreen}
        options={({ route }) => verifyPhoneNumberNavigationOptions(route)}
      />
      <Stack.Screen name="LoginWithEmail" component={BindEmailScreen} options={bindEmailNavigationOptions} />
      <Stack.Screen
        name="LoginWithEmailPassword"
        component={EmailPasswordScreen}
        options={emailPasswordNavigationOptions}
      />
      <Stack.Screen
        name="LoginWithPhoneNumber"
        component={BindPhoneNumber}
        options={({ route }) => bindPhoneNumberNavigationOptions(route)}
      />
      <Stack.Screen name="NewMember" component={NewMember} options={newMemberNavigationOptions} />
      <Stack.Screen
        name="AppleSignInWebView"
        component={AppleSignInWebView}
        options={{ title: t('appleLogin') }}
      />
      <Stack.Screen
        name="MemberCaptchaWebView"
        component={MemberCaptchaWebView}
        options={{ headerShown: false }}
      />
    </Stack.Navigator>
  );
}
