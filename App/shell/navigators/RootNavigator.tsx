/*
 * Lays out the outermost native stack: the main stack at the bottom, a group of modals with the
 * themed header, the transparent font scale screen, and a group of headerless modals. The main
 * stack is imported directly because it is drawn at once; the other screens are required inside
 * getComponent, so their modules needn't be evaluated before the route is first drawn. A request
 * such as the one from navigateToLoginHandler, which names Auth with a nested screen, is carried
 * out here.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screenNames } from '../../analytics/screenNames';
import { useThemedScreenOptions } from '../../design/header/useThemedScreenOptions';
import { t } from '../../localisation/i18n';
import { phoneLoginNavigationOptions } from '../../login/phoneModal/phoneLoginNavigationOptions';
import { videoSettingNavigationOptions } from '../../media/settings/videoSettingNavigationOptions';
import { screenLayout } from '../boundaries/ScreenBoundary';
import type { RouteOptions } from '../navigation/routeOptions';
import { AppNavigator } from './AppNavigator';

const Stack = createNativeStackNavigator();

/**
 * Shared by Auth and Feedback. Auth is opened with a nested screen, so a header of this stack
 * would sit on top of whatever that inner navigator draws. The gesture stays on here, unlike in
 * the modal group above them.
 */
const fromBottom: RouteOptions = {
  animation: 'slide_from_bottom',
  gestureEnabled: true,
  headerShown: false,
  presentation: 'modal',
};
/**
 * A transparent modal keeps the screen below visible, which a plain modal would cover. screenName
 * isn't an option of the native stack itself; RouteOptions adds it for analytics.
 */
const fontScaleOptions: RouteOptions = {
  gestureEnabled: true,
  headerShown: false,
  presentation: 'transparentModal',
  screenName: screenNames.CHANGE_FONT_SCALE,
};

/** The app's outermost stack: the main stack, and what opens over everything else. */
export function RootNavigator() {
  // Only the first modal group takes these themed options, because the other routes hide their
  // header.
  const { screenOptions } = useThemedScreenOptions();
  // Options of a single screen win over those of its group, so the group's values are defaults.
  // The title of Comment is read from t on each render of this component.
  return (
    <Stack.Navigator screenLayout={screenLayout} initialRouteName="AppNavigator">
      <Stack.Screen name="AppNavigator" component={AppNavigator} options={{ headerShown: false }} />
      <Stack.Group
        screenOptions={{
          ...screenOptions,
          animation: 'slide_from_bottom',
          gestureEnabled: false,
          presentation: 'modal',
        }}
      >
        <Stack.Screen
          name="Comment"
          getComponent={() =>
            (
              require('../../comments/modal/CommentContainer') as typeof import('../../comments/modal/CommentContainer')
            ).CommentContainer
          }
          options={{ title: t('comment') }}
        />
        <Stack.Screen
          name="VideoSetting"
          getComponent={() =>
            (
              require('../../media/settings/VideoSetting') as typeof import('../../media/settings/VideoSetting')
            ).VideoSetting
          }
          options={videoSettingNavigationOptions}
        />
        <Stack.Screen
          name="PhotoStoryGrid"
          getComponent={() =>
            (
              require('../../stories/photoStory/PhotoStoryGrid') as typeof import('../../stories/photoStory/PhotoStoryGrid')
            ).PhotoStoryGrid
          }
        />
        <Stack.Screen
          name="PhoneLogin"
          getComponent={() =>
            (
              require('../../login/phoneModal/PhoneLogin') as typeof import('../../login/phoneModal/PhoneLogin')
            ).PhoneLogin
          }
          options={phoneLoginNavigationOptions}
        />
      </Stack.Group>
      <Stack.Screen
        name="ChangeFontScale"
        getComponent={() =>
          (
            require('../../settings/appearance/ChangeFontScale') as typeof import('../../settings/appearance/ChangeFontScale')
          ).ChangeFontScale
        }
        options={fontScaleOptions}
      />
      <Stack.Group screenOptions={fromBottom}>
        <Stack.Screen
          name="Auth"
          getComponent={() =>
            (
              require('../../login/loginStack/AuthNavigator') as typeof import('../../login/loginStack/AuthNavigator')
            ).AuthNavigator
          }
        />
        <Stack.Screen
          name="Feedback"
          getComponent={() =>
            (
              require('../../settings/feedback/FeedbackNavigator') as typeof import('../../settings/feedback/FeedbackNavigator')
            ).FeedbackNavigator
          }
        />
      </Stack.Group>
    </Stack.Navigator>
  );
}
