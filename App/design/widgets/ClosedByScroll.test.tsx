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

it('closes once when the list is scrolled away, and not at the little scroll of a touch', async () => {
  await scroll(0, 500);
  const { unmount } = await open();
  await scroll(500, 520, 490);
  expect(close).not.toHaveBeenCalled();
  await scroll(450, 400, 300);
  expect(close).toHaveBeenCalledTimes(1);
  await unmount();
  await open();
  await scroll(300, 310);
  expect(close).toHaveBeenCalledTimes(1);
});

it('is left alone by the lists of other screens', async () => {
  await open();
  await act(async () => navigate('Settings'));
  await scroll(0, 500);
  expect(close).not.toHaveBeenCalled();
  await act(async () => navigationRef.navigate('MainTab', undefined, { pop: true }));
  await scroll(0, 500);
  expect(close).toHaveBeenCalledTimes(1);
});
