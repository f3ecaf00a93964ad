/*
 * Checks that the consent switch ignores touches for a short time after the screen above it
 * closes. A real native stack opens and closes a second screen over the row, because the hold
 * depends on the focus of the row's own screen.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanupAsync, screen } from '@testing-library/react-native';
import { accessibilityLabels } from '../../design/accessibility/accessibilityLabels';
import { DOUBLE_TAP_MS } from '../../design/widgets/useTakesTaps';
import { navigate, navigationRef } from '../../shell/navigation/navigation';
import { renderShell } from '../../shell/root/shellTestSupport';
import { ProfileRow } from './ProfileRow';

const Stack = createNativeStackNavigator();

afterEach(cleanupAsync);

it('gives no consent by the double tap that has closed the list of an answer', async () => {
  await renderShell(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Profile">
          {() => <ProfileRow field="isEdmSubscribed" profile={{}} />}
        </Stack.Screen>
        <Stack.Screen name="EditProfileMenuRow">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Walks up from the switch to the nearest ancestor with `pointerEvents` of 'none'. Reaching the
  // root, where the parent is null, means that nothing blocks the touch.
  const takesTaps = () => {
    let view = screen.getByTestId(accessibilityLabels.PROFILE.EDM_SWITCH).parent;
    while (view && view.props.pointerEvents !== 'none') view = view.parent;
    return view === null;
  };
  // Waits 50 ms beyond the double tap time, inside `act` so that state set by timers is drawn
  // before the next check.
  const pause = () => act(() => new Promise((resolve) => setTimeout(resolve, DOUBLE_TAP_MS + 50)));
  await pause();
  expect(takesTaps()).toBe(true);
  await act(async () => navigate('EditProfileMenuRow', {} as never));
  await pause();
  await act(async () => navigationRef.goBack());
  // Checked with no pause after going back, as this is the moment when the second tap would land.
  expect(takesTaps()).toBe(false);
  await pause();
  expect(takesTaps()).toBe(true);
});
