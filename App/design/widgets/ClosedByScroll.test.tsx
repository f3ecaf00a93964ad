/*
 * Checks when scrolling closes what lies open in a list. Offsets are fed straight to `noteScroll`,
 * which shares its module's state with the mounted `ClosedByScroll`, so no real list is needed.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { navigate, navigationRef } from '../../shell/navigation/navigation';
import { ClosedByScroll, noteScroll } from './ClosedByScroll';

const Stack = createNativeStackNavigator();
const close = jest.fn();
const scroll = (...offsets: number[]) => act(async () => offsets.forEach(noteScroll));

const open = () =>
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="MainTab">{() => <ClosedByScroll onClose={close} />}</Stack.Screen>
        <Stack.Screen name="Settings">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
beforeEach(() => close.mockClear());

it('closes once when the list is scrolled away, and not by the way of a finger to it', async () => {
  // Nothing is open yet, so these offsets leave no starting point behind.
  await scroll(0, 500);
  const { unmount } = await open();
  // The first offset after opening, 500, is the start: 570 is 70 away and 410 is 90, both within
  // the 100 allowed.
  await scroll(500, 570, 410);
  expect(close).not.toHaveBeenCalled();
  // 650 is 150 away and closes it; 700 then finds nothing open.
  await scroll(550, 650, 700);
  expect(close).toHaveBeenCalledTimes(1);
  await unmount();
  await open();
  await scroll(700, 710);
  expect(close).toHaveBeenCalledTimes(1);
});

it('is left alone by the lists of other screens', async () => {
  await open();
  await act(async () => navigate('Settings'));
  await scroll(0, 500);
  expect(close).not.toHaveBeenCalled();
  await act(async () => navigationRef.navigate('MainTab', undefined, { pop: true }));
  // Focus registers it anew without an offset, so 0 becomes the start and 500 is too far.
  await scroll(0, 500);
  expect(close).toHaveBeenCalledTimes(1);
});
