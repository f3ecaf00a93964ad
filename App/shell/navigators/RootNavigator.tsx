import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screenNames } from '../../analytics/screenNames';
import { useThemedScreenOptions } from '../../design/header/useThemedScreenOptions';
import { t } from '../../localisation/i18n';
import type { RouteOptions } from '../navigation/routeOptions';
import { AppNavigator } from './AppNavigator';
import {
  AuthNavigator,
  ChangeFontScale,
  CommentContainer,
  FeedbackNavigator,
  PhoneLogin,
  PhotoStoryGrid,
  phoneLoginNavigationOptions,
  VideoSetting,
} from './unbuiltScreens';

const Stack = createNativeStackNavigator();

const fromBottom: RouteOptions = {
  animation: 'slide_from_bottom',
  gestureEnabled: true,
  headerShown: false,
  presentation: 'modal',
};
const fontScaleOptions: RouteOptions = {
  gestureEnabled: true,
  headerShown: false,
  presentation: 'transparentModal',
  screenName: screenNames.CHANGE_FONT_SCALE,
};

/** The app's outermost stack: the main stack, and what opens over everything else. */
export function RootNavigator() {
  const { screenOptions } = useThemedScreenOptions();
  return (
    <Stack.Navigator initialRouteName="AppNavigator">
      <Stack.Screen name="AppNavigator" component={AppNavigator} options={{ headerShown: false }} />
      <Stack.Group
        screenOptions={{
          ...screenOptions,
          animation: 'slide_from_bottom',
          gestureEnabled: false,
          presentation: 'modal',
        }}
      >
        <Stack.Screen name="Comment" component={CommentContainer} options={{ title: t('comment') }} />
        <Stack.Screen name="VideoSetting" component={VideoSetting} />
        <Stack.Screen name="PhotoStoryGrid" component={PhotoStoryGrid} />
        <Stack.Screen name="PhoneLogin" component={PhoneLogin} options={phoneLoginNavigationOptions} />
      </Stack.Group>
      <Stack.Screen name="ChangeFontScale" component={ChangeFontScale} options={fontScaleOptions} />
      <Stack.Group screenOptions={fromBottom}>
        <Stack.Screen name="Auth" component={AuthNavigator} />
        <Stack.Screen name="Feedback" component={FeedbackNavigator} />
      </Stack.Group>
    </Stack.Navigator>
  );
}
