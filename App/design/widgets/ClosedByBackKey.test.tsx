import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { useState } from 'react';
import { Dimensions, View } from 'react-native';
import { BackHandler } from '../../../platform/backHandler';
import { navigate, navigationRef } from '../../shell/navigation/navigation';
import { ClosedByBackKey } from './ClosedByBackKey';
import { useAndroidBackHandler } from './useAndroidBackHandler';

const Stack = createNativeStackNavigator();
const closeScreen = jest.fn(() => true);
const closeBar = jest.fn();
/**
 * Replaced on each render of `Page`, to let the test open the bar from outside.
 */
let openBar = () => {};

function Page() {
  const [isBarOpen, setIsBarOpen] = useState(false);
  openBar = () => setIsBarOpen(true);
  useAndroidBackHandler(closeScreen);
  const close = () => {
    closeBar();
    setIsBarOpen(false);
  };
  return isBarOpen ? <ClosedByBackKey onClose={close} /> : null;
}

it('closes what is open on a screen before the screen, unless it is out of sight or on another one', async () => {
  // Newest first, the order in which React Native asks its listeners.
  const listeners: (typeof closeScreen)[] = [];
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_event, listener) => {
    listeners.unshift(listener as typeof closeScreen);
    return { remove: () => listeners.splice(listeners.indexOf(listener as typeof closeScreen), 1) };
  });
  // `some` stops at the first listener that returns true, as a handled press does.
  const pressBack = () => act(async () => listeners.some((listener) => listener()));
  const calls = () => [closeBar.mock.calls.length, closeScreen.mock.calls.length];

  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="MainTab" component={Page} />
        <Stack.Screen name="Settings">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => openBar());
  await act(async () => navigate('Settings'));
  await pressBack();
  expect(calls()).toEqual([0, 0]);
  // `pop` goes back to the page that is already there, with its bar still open, instead of adding
  // a second one.
  await act(async () => navigationRef.navigate('MainTab', undefined, { pop: true }));
  await pressBack();
  expect(calls()).toEqual([1, 0]);
  await pressBack();
  expect(calls()).toEqual([1, 1]);

  const place = jest.spyOn(View.prototype as unknown as HTMLElement, 'getBoundingClientRect');
  // Just above the window, then just below it. The bar closes, but its listener returns false, so
  // the same press reaches the screen too: both counts go to 2, then to 3.
  for (const [count, y] of [-1, Dimensions.get('window').height + 1].entries()) {
    place.mockReturnValue({ y } as DOMRect);
    await act(async () => openBar());
    await pressBack();
    expect(calls()).toEqual([count + 2, count + 2]);
  }
});
