/*
 * Runs the login screens inside a real navigation container with a real store, and checks which
 * route is in front after presses, store actions and faked service replies. The open helper sets
 * the login state, mounts the root stack and navigates to the screen under test; the tests then
 * drive it through the returned dispatch. Replies that must arrive late are held behind a gate,
 * which the test opens at the moment it wants. Navigation goes through the shared navigationRef,
 * so the container has to be mounted before a test navigates.
 */
import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanupAsync, fireEventAsync, screen } from '@testing-library/react-native';
import { BackHandler } from '../../../platform/backHandler';
import { Tracker } from '../../analytics/Tracker';
import { popUpInfoSelector } from '../../design/popUpAlert/popUpAlertState';
import { t } from '../../localisation/i18n';
import {
  loginError,
  loginSuccess,
  logoutSuccess,
  requestPhoneOtpError,
  requestPhoneOtpSuccess,
  verifyEmailSuccess,
  verifyPhoneOtpError,
  verifyPhoneOtpSuccess,
} from '../../session/sessionState';
import { createGate, fakeServices, flushReplies, loginReply } from '../../session/sessionTestSupport';
import {
  dispatch as dispatchNavigation,
  getActiveRoute,
  navigate,
  navigationRef,
} from '../../shell/navigation/navigation';
import type { RouteName, RouteTarget } from '../../shell/navigation/routeParams';
import { renderShell } from '../../shell/root/shellTestSupport';
import { BoundAccountsScreen } from '../boundAccounts/BoundAccountsScreen';
import { PhoneLogin } from '../phoneModal/PhoneLogin';
import { AuthNavigator } from './AuthNavigator';

const Stack = createNativeStackNavigator();

/**
 * Settles the login state before the first navigation, because the screens compare later changes
 * with what they saw at mount. The returned dispatch wraps each action in act, so effects and the
 * navigation they cause are done when it resolves.
 */
async function open<Name extends RouteName>(isMember: boolean, ...target: RouteTarget<Name>) {
  const { store } = await renderShell(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="AppNavigator">{() => null}</Stack.Screen>
        <Stack.Screen name="Auth" component={AuthNavigator} />
        <Stack.Screen name="BoundAccounts" component={BoundAccountsScreen} />
        <Stack.Screen name="PhoneLogin" component={PhoneLogin as () => React.JSX.Element} />
      </Stack.Navigator>
    </NavigationContainer>,
    // What another test's store has saved may have been restored.
    (before) => before.dispatch(isMember ? loginSuccess(loginReply(7)) : logoutSuccess()),
  );
  await act(async () => navigate(...target));
  return {
    dispatch: (action: Parameters<typeof store.dispatch>[0]) => act(async () => store.dispatch(action)),
    store,
  };
}
/**
 * Gives the innermost route: with Auth open, the name of the login screen inside it, such as
 * 'Login', and not 'Auth'.
 */
const frontName = () => getActiveRoute()?.name;

// The tests share one navigationRef, so the container of one must be gone before the next mounts
// its own.
afterEach(cleanupAsync);

it.each([
  ['Login', t('phoneLogin')],
  ['BoundAccounts', t('bindedPhoneNumber')],
] as const)('%s takes no press by the double tap that opened it', async (name, text) => {
  if (name === 'Login') await open(false, 'Auth', { screen: name });
  else await open(true, name);
  const press = () => fireEventAsync.press(screen.getByText(text));
  // Comes right after the opening, like the second tap of a double tap, and must leave the reader
  // where they are.
  await press();
  expect(frontName()).toBe(name);
  // A real wait of 450 ms, after which the same press has to work.
  await act(() => new Promise((resolve) => setTimeout(resolve, 450)));
  await press();
  expect(frontName()).toBe('LoginWithPhoneNumber');
});

// The same error code arrives twice, so the message can't depend on the code having changed.
// Typing takes the old message away in between, since edit calls clearError.
it('tells each of two equal refusals, and follows no answer to an earlier visit', async () => {
  const { dispatch } = await open(true, 'Auth', { screen: 'LoginWithPhoneNumber' });
  const refusal = t('otp.errorMessage.accountInvalid');
  for (const digits of ['6000-0018', '60000018']) {
    await fireEventAsync.changeText(screen.getByLabelText(t('phoneNumber')), digits);
    expect(screen.queryByText(refusal)).toBeNull();
    await dispatch(requestPhoneOtpError({ errorCode: 40018 }));
    expect(screen.getByText(refusal)).toBeTruthy();
  }
  // No code was asked for on this visit, as the continue button was never pressed, so this success
  // must not open the code screen.
  await dispatch(requestPhoneOtpSuccess());
  expect(frontName()).toBe('LoginWithPhoneNumber');
});

it.each([
  ['a mailed link', ['LoginWithEmail', 'LoginWithEmailPassword'], verifyEmailSuccess],
  ['a late answer to a code', ['LoginWithPhoneNumber'], verifyPhoneOtpSuccess],
])('leads on once from the screen in front after a login by %s', async (_name, screens, succeed) => {
  const successAction = jest.fn();
  const { dispatch } = await open(false, 'Auth', { screen: 'Login', params: { successAction } });
  // Every pushed screen gets the same successAction as the Login below it. If a covered screen led
  // on as well, the function would be called more than once.
  const step = { isAuthenticateAction: true, successAction, title: '' };
  for (const name of screens) await act(async () => dispatchNavigation(StackActions.push(name, step)));
  await dispatch(succeed({ profileData: loginReply(7) }));
  // The whole Auth route is gone from the root stack, and not just its top screen.
  expect(navigationRef.getRootState()?.routes.map(({ name }) => name)).toEqual(['AppNavigator']);
  expect(successAction).toHaveBeenCalledTimes(1);
});

it('opens the code screen only for the number that was asked for last', async () => {
  const { dispatch } = await open(true, 'Auth', { screen: 'LoginWithPhoneNumber' });
  // Holds back the reply for 91234567 until reply.open(), so that a success for another number can
  // be slipped in first.
  const reply = createGate();
  const waitForReply = () => reply.opened.then(() => ({}));
  fakeServices({ 'POST /membership/member/requestOtp/bind': waitForReply });
  await fireEventAsync.changeText(screen.getByLabelText(t('phoneNumber')), '91234567');
  await fireEventAsync.press(screen.getByText(t('continue')));
  // This success names +85298765432, while the reader asked for 91234567 under the preset code
  // 852. The numbers differ, so the screen stays until the gate lets the awaited reply through.
  await dispatch(requestPhoneOtpSuccess({ authId: '+85298765432' }));
  expect(frontName()).toBe('LoginWithPhoneNumber');
  reply.open();
  await act(flushReplies);
  expect(frontName()).toBe('LoginVerifyPhoneNumber');
});

it.each([
  ['LoginWithPhoneNumber', 'phoneNumber', '91234567'],
  ['LoginWithEmail', 'emailAddress', 'a@b.hk'],
] as const)('leads a reader who was logged out from %s to the login, and back', async (name, field, text) => {
  const { dispatch } = await open(true, 'Auth', { screen: name });
  // The login ends while the screen is open. The screen stays, and the loss shows when the reader
  // presses continue.
  await dispatch(logoutSuccess());
  await fireEventAsync.changeText(screen.getAllByPlaceholderText(t(field)).at(-1), text);
  await fireEventAsync.press(screen.getByText(t('continue')));
  expect(frontName()).toBe('Login');
  // LoginStep around Login sees the login, closes the stack and runs the successAction that
  // logInFirst left there, which opens Auth again at the same screen.
  await dispatch(loginSuccess(loginReply(7)));
  expect(frontName()).toBe(name);
});

// The member is logged in from the start and the route has no isAuthenticateAction, so it is the
// verified phone alone that makes LoginStep lead on.
it('goes on after a binding that ends when the reader is back at the number', async () => {
  const params = { successAction: jest.fn() };
  const { dispatch } = await open(true, 'Auth', { screen: 'LoginWithPhoneNumber', params });
  await dispatch(verifyPhoneOtpSuccess({ profileData: loginReply(7) }));
  expect(frontName()).toBe('AppNavigator');
  expect(params.successAction).toHaveBeenCalledTimes(1);
});

it('lets a new member skip the last step by the back key, and goes on', async () => {
  // Must be in place before NewMember is pushed, as the test catches the handler which that screen
  // registers.
  const addListener = jest.spyOn(BackHandler, 'addEventListener');
  const params = { successAction: jest.fn() };
  await open(true, 'Auth', { screen: 'Login' });
  await act(async () => dispatchNavigation(StackActions.push('NewMember', params)));
  await act(async () => {
    // The last registration is taken for that of the screen on top, and its handler is called
    // directly, as the hardware key would do.
    addListener.mock.lastCall?.[1]({ type: 'hardwareBackPress', timeStamp: 0 });
  });
  expect(frontName()).toBe('AppNavigator');
  expect(params.successAction).toHaveBeenCalledTimes(1);
});

it('calls a password wrong only once it was refused on this visit', async () => {
  const params = { email: 'a@b.hk' };
  const { dispatch } = await open(false, 'Auth', { screen: 'LoginWithEmailPassword', params });
  fakeServices({
    'POST /auth/v2/authorize': { body: { accessToken: 'handshake' } },
    'POST /auth/v2/authenticate': { status: 401, body: { errors: [20003] } },
  });
  const refusal = t('invalidEmailOrPasswordMessage');
  // The same code as a wrong password gives, but set before this visit has sent anything, so no
  // message may show.
  await dispatch(loginError({ errorCode: 20003 }));
  expect(screen.queryByText(refusal)).toBeNull();
  await fireEventAsync.changeText(screen.getByPlaceholderText(t('password')), 'right');
  await fireEventAsync.press(screen.getByText(t('loginBtn')));
  await act(flushReplies);
  expect(screen.getByText(refusal)).toBeTruthy();
  // Once an attempt was refused here, the message follows the stored error: with code 0 it
  // disappears.
  await dispatch(loginError({ errorCode: 0 }));
  expect(screen.queryByText(refusal)).toBeNull();
});

it('begins a login by e-mail anew over one that waits for its mail, which can then be sent again', async () => {
  const target = ['LoginWithEmail', { isAuthenticateAction: true, title: '' }] as const;
  await open(false, 'Auth', { screen: target[0], params: target[1] });
  const requestOtp = 'POST /auth/v2/auth/requestOtp';
  // Kept in a variable, because the reply to requestOtp is added later, between two requests.
  const answers: Parameters<typeof fakeServices>[0] = {
    'POST /auth/v2/authorize': { body: { accessToken: 'handshake' } },
  };
  const { count } = fakeServices(answers);
  // Returns the running total of requests and not those of this press, hence the expected 1, 2 and
  // 3.
  const requestMail = async () => {
    await fireEventAsync.press(screen.getByText(t('useOtpEmail')));
    await act(flushReplies);
    return count(requestOtp);
  };
  await fireEventAsync.changeText(screen.getByPlaceholderText(t('emailAddress')), 'a@b.hk');
  expect(await requestMail()).toBe(1);
  // While the screen waits for the mail it shows no address field. The screen pushed next has its
  // own state and starts with an empty one.
  expect(screen.queryByPlaceholderText(t('emailAddress'))).toBeNull();
  await act(async () => dispatchNavigation(StackActions.push(...target)));
  // The covered screen stays mounted, so the last match is taken for the field of the one pushed
  // last.
  expect(screen.getAllByPlaceholderText(t('emailAddress')).at(-1)?.props.value).toBe('');
  await act(async () => dispatchNavigation(StackActions.pop()));
  // The next one opens while this request is on its way.
  const reply = createGate();
  answers[requestOtp] = () => reply.opened.then(() => ({}));
  // Counted as sent although its reply is still held back; the next screen is pushed over it
  // before the gate opens.
  expect(await requestMail()).toBe(2);
  await act(async () => dispatchNavigation(StackActions.push(...target)));
  reply.open();
  await act(flushReplies);
  await act(async () => dispatchNavigation(StackActions.pop()));
  // The reply came in while the screen was covered. A third request proves that it doesn't remain
  // stuck in its loading state.
  expect(await requestMail()).toBe(3);
});

it('keeps what a new member has typed until it is stored', async () => {
  // Empty at first: the profile request has no reply set up, so the first finish stores nothing
  // and the reader stays on the screen.
  const answers: Parameters<typeof fakeServices>[0] = {};
  await open(true, 'Auth', { screen: 'NewMember' });
  const { sent } = fakeServices(answers);
  const finish = async () => {
    await fireEventAsync.press(screen.getByText(t('finish')));
    await act(flushReplies);
  };
  await fireEventAsync.changeText(screen.getByPlaceholderText(t('editProfile.nickName.title')), '新讀者');
  await fireEventAsync.press(screen.getByRole('checkbox'));
  await finish();
  expect(frontName()).toBe('NewMember');
  answers['POST /membership/member/profile_extra'] = { body: { account_id: 7, nickname: '新讀者' } };
  await finish();
  // The second attempt sends what was typed before the first. The ticked box is an objection, so
  // it goes out as promotion: false.
  expect(sent.at(-1)?.fields).toMatchObject({ nickname: '新讀者', promotion: false });
  expect(frontName()).toBe('AppNavigator');
});

it('records the retry of a failed merge once, by the button or by itself', async () => {
  const params = { countryCode: '852', nationalNumber: '91234567', isMergeAction: true };
  const { dispatch, store } = await open(true, 'Auth', { screen: 'LoginVerifyPhoneNumber', params });
  // Spied on after the screen has opened, so the list begins with what the refusal sets off.
  const track = jest.spyOn(Tracker, 'trackEvent');
  await dispatch(verifyPhoneOtpError({ errorCode: 30015 }));
  const { message, onPressPositive } = popUpInfoSelector(store.getState());
  expect(message).toBe(t('accountMerge.errorMessage.alreadyHasPhone'));
  // Called twice on purpose: the second call must not add another 'click_retry'.
  onPressPositive?.func?.();
  onPressPositive?.func?.();
  expect(track.mock.calls.map(([, action]) => action)).toEqual(['merge_account', 'click_retry']);
});

it('takes a code that is still valid after its number was typed again', async () => {
  const successAction = jest.fn();
  // PhoneLogin lies on the root stack itself, not inside Auth, and takes the number and the code
  // on one screen.
  const { dispatch } = await open(true, 'PhoneLogin', { successAction });
  const type = (label: string, text: string) =>
    fireEventAsync.changeText(screen.getByLabelText(t(label)), text);
  await type('phoneNumber', '91234567');
  await type('verificationCode', '12a34567');
  await fireEventAsync.press(screen.getByText(t('newLogin.continueButton')));
  await dispatch(verifyPhoneOtpError({ errorCode: 11003 }));
  expect(screen.getByText(t('accountMerge.errorMessage.accountBanned'))).toBeTruthy();
  // A success that follows a refusal still counts: the screen closes and successAction runs once.
  await dispatch(verifyPhoneOtpSuccess({ profileData: loginReply(7) }));
  expect(successAction).toHaveBeenCalledTimes(1);
  expect(frontName()).toBe('AppNavigator');
});
