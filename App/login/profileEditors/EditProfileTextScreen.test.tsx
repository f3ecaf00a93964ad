/*
 * Runs the text editor with its real header button in a navigator, and holds each save open so
 * that things can happen before it ends. The tests cover a stored text, a refused one and a member
 * who leaves early. Together they fix the rule that the editor closes only on the success of its
 * own save, and only while it is in front.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanupAsync, fireEventAsync, screen } from '@testing-library/react-native';
import { t } from '../../localisation/i18n';
import { getProfileSuccess, loginSuccess } from '../../session/sessionState';
import { loginReply } from '../../session/sessionTestSupport';
import { getActiveRoute, navigate, navigationRef } from '../../shell/navigation/navigation';
import { renderShell } from '../../shell/root/shellTestSupport';
import { appendSeparator } from '../../utilities/dateTime';
import { EditProfileTextScreen } from './EditProfileTextScreen';
import { editProfileTextNavigationOptions } from './editProfileNavigationOptions';

const Stack = createNativeStackNavigator();
const input = () => screen.getByLabelText('editProfile-input-dob');

/** Opens the editor and presses "finish"; gives back what ends the save. */
async function saveText() {
  // Replaced by the promise's `resolve` once the save starts, so a test must press "finish" before
  // it calls `end`.
  let end = (_isStored: boolean) => {};
  const onPressSave = jest.fn(() => new Promise<boolean>((resolve) => (end = resolve)));
  const { store } = await renderShell(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="MainTab">{() => null}</Stack.Screen>
        <Stack.Screen name="Profile">{() => null}</Stack.Screen>
        <Stack.Screen
          name="EditProfileText"
          component={EditProfileTextScreen as () => React.JSX.Element}
          options={editProfileTextNavigationOptions}
        />
      </Stack.Navigator>
    </NavigationContainer>,
    (before) => before.dispatch(loginSuccess(loginReply(7))),
  );
  // `Profile` lies between `MainTab` and the editor, so one step back too many would show up as
  // `MainTab`.
  await act(async () => navigate('Profile'));
  const texts = { title: 'birthday', screenName: 'birthday' };
  await act(async () =>
    navigate('EditProfileText', { ...texts, appendSeparator, onPressSave, profileKey: 'dob' }),
  );
  // Two changes, as in typing, so that `edit` passes each through `appendSeparator`.
  await fireEventAsync.changeText(input(), '1990');
  await fireEventAsync.changeText(input(), '1990/05');
  await fireEventAsync.press(screen.getByText(t('finish')));
  // `end` is wrapped in a function because the variable is reassigned later than the first render;
  // `act` lets the screen react before the test goes on.
  return { end: (isStored: boolean) => act(async () => end(isStored)), onPressSave, store };
}

afterEach(cleanupAsync);

it('closes after a save of its own, not when the profile changes otherwise', async () => {
  const { end, onPressSave, store } = await saveText();
  expect(onPressSave).toHaveBeenCalledWith('1990/05');
  // A profile arriving from elsewhere during the save. The answer screen would compare stored
  // values here; this one doesn't.
  await act(async () => store.dispatch(getProfileSuccess({ account_id: 7 })));
  expect(getActiveRoute()?.name).toBe('EditProfileText');
  await end(true);
  expect(getActiveRoute()?.name).toBe('Profile');
});

it('keeps the text of a refused save', async () => {
  const { end } = await saveText();
  // The save ends with `false`, so the editor stays mounted and its text state survives.
  await end(false);
  expect(input().props.value).toBe('1990/05');
});

it('closes nothing else when the member has left it meanwhile', async () => {
  const { end } = await saveText();
  // The editor is gone before its save ends, and the late `true` must not take `Profile` away as
  // well.
  await act(async () => navigationRef.goBack());
  await end(true);
  expect(getActiveRoute()?.name).toBe('Profile');
});
