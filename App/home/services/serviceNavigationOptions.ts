/*
 * Navigation options that hide the header and carry an analytics screen name.
 */
import { screenNames } from '../../analytics/screenNames';

export const serviceNavigationOptions = { headerShown: false, screenName: screenNames.SERVICE };
