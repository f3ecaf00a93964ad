/*
 * Sends the analytics of the channel page: views of a tab or a tag, and clicks. Each function
 * accepts a channel that is not known yet and fills the gaps with defaults, so callers need no
 * check.
 */
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { screenNames } from '../../analytics/screenNames';
import { Tracker } from '../../analytics/Tracker';
import type { ListInfo } from '../../lists/listTypes';
import type { MenuItem } from '../homeMenu/menuMapping';

type Channel = ListInfo | null | undefined;

const DEFAULT_LIST_TYPE = 'ZONE';

/**
 * Records both a screen view and an event. Channel 'News' with tab 'Sport' gives the screen
 * 'News/Sport'; without an item it is 'News/'.
 */
export function trackTabView(channel: Channel, item: MenuItem | undefined): void {
  const { listName = '', listType = DEFAULT_LIST_TYPE } = channel ?? {};
  const { id: list_id = '', name: tab = '' } = item ?? {};
  Tracker.trackScreenView(`${listName}/${tab}`);
  Tracker.trackEvent(EVT_CATEGORY.CHANNEL_PAGE, EVT_ACTION.VIEW, {
    tab,
    list_type: listType,
    list_name: listName,
    list_id,
  });
}

/**
 * Unlike the other two, this leaves an unknown list type empty instead of using DEFAULT_LIST_TYPE.
 */
export function trackViewEventForTag(channel: Channel): void {
  const { listId = '', listName = '', listType = '' } = channel ?? {};
  Tracker.trackScreenView(`${screenNames.CHANNEL_TAG_HOME}/${listId}/${listName}`);
  Tracker.trackEvent(EVT_CATEGORY.CHANNEL_PAGE, EVT_ACTION.VIEW, {
    list_name: listName,
    list_type: listType,
    list_id: listId,
  });
}

/**
 * details are spread last, so an entry with the same name replaces a standard field.
 */
export function trackChannelClick(channel: Channel, tab: string, button: string, details: object = {}): void {
  const { listName = '', listType = DEFAULT_LIST_TYPE } = channel ?? {};
  Tracker.trackEvent(EVT_CATEGORY.CHANNEL_PAGE, EVT_ACTION.CLICK, {
    button,
    list_name: listName,
    list_type: listType,
    tab,
    ...details,
  });
}
