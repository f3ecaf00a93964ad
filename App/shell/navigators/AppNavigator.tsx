/*
 * Turns the rows of mainRoutes into the screens of one native stack that starts on the bottom
 * tabs. The themed options are spread first, so the slide from the right and the empty title win
 * over them, and a row's own options win over both. getId is handed a copy of the params, so a
 * route opened without any gives its row an empty object.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useThemedScreenOptions } from '../../design/header/useThemedScreenOptions';
import { screenLayout } from '../boundaries/ScreenBoundary';
import { mainRoutes } from './mainRoutes';
import { usePreloadedScreens } from './usePreloadedScreens';

const Stack = createNativeStackNavigator();

/** Almost every screen of the app, pushed over the bottom tabs. */
export function AppNavigator() {
  const { screenOptions } = useThemedScreenOptions();
  usePreloadedScreens();
  return (
    <Stack.Navigator
      screenLayout={screenLayout}
      initialRouteName="MainTab"
      screenOptions={{ ...screenOptions, animation: 'slide_from_right', title: '' }}
    >
      {mainRoutes.map(({ name, getComponent, options, getId }) => (
        <Stack.Screen
          key={name}
          name={name}
          getComponent={getComponent}
          options={options}
          getId={getId && (({ params }) => getId({ ...params }))}
        />
      ))}
    </Stack.Navigator>
  );
}
