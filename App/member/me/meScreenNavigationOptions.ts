/*
 * Sets the Me screen's navigator options, with the navigator's header off and an analytics screen
 * name.
 */
import { screenNames } from '../../analytics/screenNames';

export const meScreenNavigationOptions = { headerShown: false, screenName: screenNames.MY_ACCOUNT };
