/*
 * Turns off the navigator's own header and names the screen.
 */
import { screenNames } from '../../analytics/screenNames';

export const ottVideoListNavigationOptions = { headerShown: false, screenName: screenNames.OTT_VIDEO_LIST };
