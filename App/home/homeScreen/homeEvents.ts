/*
 * Reports tab views and clicks on the home screen to the Tracker. A view goes out as a screen
 * view, a home feed event and a tag manager page view, all carrying the tab's name; a click is one
 * event.
 */
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { APP_GTM_EVENT } from '../../analytics/gtmEvents';
import { Tracker } from '../../analytics/Tracker';
import { MenuActionType, type MenuItem } from '../homeMenu/menuMapping';

/**
 * Only the MY_CONTENT tab adds channel_list. For other tabs the spread value is false, which adds
 * no key.
 */
export function trackTabView({ actionType, name }: MenuItem, followedChannels: readonly string[]): void {
  Tracker.trackScreenView(name);
  Tracker.trackEvent(EVT_CATEGORY.HOME_FEED, EVT_ACTION.VIEW, {
    tab: name,
    ...(actionType === MenuActionType.MY_CONTENT && { channel_list: followedChannels }),
  });
  Tracker.trackGtmEvent(APP_GTM_EVENT.PAGE_VIEW, { ContentType: name, Content: '', ContentID: '' });
}

/**
 * The details are spread last, so a key named tab or button in them replaces the argument.
 */
export const trackHomeClick = (tab: string | undefined, button: string, details: object = {}): void =>
  Tracker.trackEvent(EVT_CATEGORY.HOME_FEED, EVT_ACTION.CLICK, { tab, button, ...details });
