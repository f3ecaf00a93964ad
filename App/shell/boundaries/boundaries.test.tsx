/*
 * Draws a tab navigator and two overlays whose components throw on demand, and checks that each
 * failure stays where it happens and is reported once. It then repairs them and tries both ways
 * back: the retry button for a screen, a navigation for an overlay.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, renderAsync, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { crashReporter } from '../../../platform/crashReporter';
import { navigationRef } from '../navigation/navigation';
import { OverlayBoundary } from './OverlayBoundary';
import { screenLayout } from './ScreenBoundary';

/**
 * Read at each drawing, so changing the list breaks or repairs components that are already
 * mounted.
 */
let broken: string[];
const draw = (name: string) => () => {
  if (broken.includes(name)) throw new Error(name);
  return <Text>{name}</Text>;
};
const News = draw('news');
const Games = draw('games');
const Alert = draw('alert');
const Hint = draw('hint');
const Tab = createBottomTabNavigator();

it('keeps a failure to the screen or overlay that it happens in', async () => {
  // React logs caught errors to the console, which would clutter the output.
  jest.spyOn(console, 'error').mockImplementation();
  const report = jest.spyOn(crashReporter, 'recordError').mockImplementation();
  const reported = () => report.mock.calls.map(([{ message }]) => message);
  broken = ['news', 'alert'];
  await renderAsync(
    <>
      <NavigationContainer ref={navigationRef}>
        <Tab.Navigator screenLayout={screenLayout}>
          <Tab.Screen name="News" component={News} />
          <Tab.Screen name="Games" component={Games} />
        </Tab.Navigator>
      </NavigationContainer>
      <OverlayBoundary>
        <Alert />
        <Hint />
      </OverlayBoundary>
    </>,
  );
  expect(screen.queryByText('alert')).toBeNull();
  screen.getByText('hint');
  // The siblings of the broken parts are drawn, and each failure is reported exactly once.
  expect(reported()).toEqual(['news', 'alert']);

  broken = [];
  // Retrying the screen doesn't touch the overlay, which is still left out.
  await act(async () => fireEvent.press(screen.getByText('重試')));
  screen.getByText('news');
  // The new navigation state changes the `content` of the overlay boundary, which makes it try the
  // alert again.
  await act(async () => navigationRef.navigate('Games' as never));
  screen.getByText('games');
  screen.getByText('alert');
  // Still the two from before: the recovery added no report.
  expect(reported()).toHaveLength(2);
});
