/*
 * Hosts the feedback form in a native stack of its own, with the themed header options and the
 * shared screen layout around it.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screenNames } from '../../analytics/screenNames';
import { useThemedScreenOptions } from '../../design/header/useThemedScreenOptions';
import { t } from '../../localisation/i18n';
import { screenLayout } from '../../shell/boundaries/ScreenBoundary';
import type { RouteOptions } from '../../shell/navigation/routeOptions';
import type { FeedbackScreens } from '../routeParams';
import { FeedbackScreen } from './FeedbackScreen';

const Stack = createNativeStackNavigator<FeedbackScreens>();

/**
 * Built once when the module loads, so the title is translated then and not at each render.
 */
const formOptions: RouteOptions = { screenName: screenNames.FEEDBACK, title: t('feedback.feedback') };

/**
 * Params passed on navigation are merged over initialParams, so entrance is 'Me' unless the caller
 * names another.
 */
export function FeedbackNavigator() {
  const { screenOptions } = useThemedScreenOptions();
  return (
    <Stack.Navigator screenLayout={screenLayout} screenOptions={screenOptions}>
      <Stack.Screen
        name="FeedbackForm"
        component={FeedbackScreen}
        initialParams={{ entrance: 'Me' }}
        options={formOptions}
      />
    </Stack.Navigator>
  );
}
