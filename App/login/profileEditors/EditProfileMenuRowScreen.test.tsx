/*
 * Runs the answer screen in a real navigator and store to check when it closes itself. The profile
 * is changed by dispatching to the store directly, without a tap on a row, since the screen
 * watches the stored value and not its own save.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanupAsync } from '@testing-library/react-native';
import { getProfileSuccess, loginSuccess } from '../../session/sessionState';
import { loginReply } from '../../session/sessionTestSupport';
import { getActiveRoute, navigate, navigationRef } from '../../shell/navigation/navigation';
import { renderShell } from '../../shell/root/shellTestSupport';
import { optionFields } from '../profile/optionFields';
import { EditProfileMenuRowScreen } from './EditProfileMenuRowScreen';

const Stack = createNativeStackNavigator();

afterEach(cleanupAsync);

it('closes once it is in front when the stored value has changed, whatever changed it', async () => {
  const { store } = await renderShell(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Profile">{() => null}</Stack.Screen>
        <Stack.Screen
          name="EditProfileMenuRow"
          component={EditProfileMenuRowScreen as () => React.JSX.Element}
        />
        <Stack.Screen name="Auth">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
    (before) => before.dispatch(loginSuccess(loginReply(7))),
  );
  // Stands in for a profile arriving from the service.
  const receive = (gender: string) =>
    act(async () => store.dispatch(getProfileSuccess({ account_id: 7, gender })));
  await receive('M');
  await act(async () => navigate('EditProfileMenuRow', { ...optionFields.gender, profileKey: 'gender' }));
  // The same value again is no change, so the screen stays open.
  await receive('M');
  expect(getActiveRoute()?.name).toBe('EditProfileMenuRow');
  // Another screen now covers the editor. The change to 'F' must not close anything yet.
  await act(async () => navigate('Auth'));
  await receive('F');
  expect(getActiveRoute()?.name).toBe('Auth');
  // Going back from `Auth` focuses the editor, which sees 'F' against the 'M' it opened with and
  // closes too, leaving `Profile`.
  await act(async () => navigationRef.goBack());
  expect(getActiveRoute()?.name).toBe('Profile');
});
