/*
 * Turns what readers do in a list into tracker events. The functions that send one work on a
 * snapshot from `host.now()`, so that list type, props and item position in one payload belong to
 * the same moment. Presses on cards run through `trackCardViewPressEvent`, which adds the fields
 * of the item; loading and refreshing run through `trackListEvent`, subscriptions through
 * `trackFollowEvent`. The list type decides which fields an event carries and, for some events,
 * whether it is sent. The module keeps no state of its own.
 */
import { EVT_ACTION } from '../../analytics/events';
import {
  getItemId,
  getTrackingItemLabels,
  getTrackingItemSource,
  getTrackingItemType,
  getTrackingUiLabel,
} from '../../analytics/payloads';
import type { Payload } from '../../analytics/payloads/payloadText';
import { Tracker } from '../../analytics/Tracker';
import { getDeviceId } from '../../Config/deviceIdentity';
import { accountIdSelector } from '../../session/sessionSelectors';
import { type ListItem, ListItemType, ListType } from '../listTypes';
import type { ListHost, ListMoment } from './listHost';
import type { ReachRecord } from './reachTimes';
import { isSameRow } from './shownList';

const { CATEGORY_ARTICLE, HOT_ARTICLE, ISSUE, ISSUE_MORE, OTT_VIDEO, RECOMMEND, TAG, VIDEO, ZONE } = ListType;
const isOneOf = (listType: ListType, ...listTypes: ListType[]) => listTypes.includes(listType);

/** The item's own row, or after a refresh the first one like it; -1 when it is gone. */
export function itemPosition({ list }: ListMoment, item: ListItem): number {
  // The same object is looked for first, since a refresh can bring the item again as a new object,
  // which `indexOf` doesn't find. If the pressed object stood at 4 and its like now stands at 0,
  // the result is 0. Ads in `listItems` count as positions too.
  const ownPosition = list.listItems.indexOf(item);
  return ownPosition >= 0 ? ownPosition : list.listItems.findIndex((row) => isSameRow(row, item));
}

/** What every event of an item says about it. */
export const itemFields = (moment: ListMoment, item: ListItem, position = itemPosition(moment, item)) => ({
  tab: moment.props.categoryName,
  item_source: getTrackingItemSource(item),
  item_type: getTrackingItemType(item),
  item_id: getItemId(item),
  item_position: String(position),
  item_label: getTrackingItemLabels(item),
  ui_label: getTrackingUiLabel(item),
});

function videoFields(moment: ListMoment, item: ListItem, position: number): Payload {
  // `item` isn't narrowed to one type here, so its data is read loosely and each field below needs
  // a fallback.
  const data = (item.data ?? {}) as { host?: string; articleId?: string; videoId?: string };
  return {
    ...itemFields(moment, item, position),
    item_source: 'media_cms',
    account_id: accountIdSelector(moment.state) ?? '',
    anonymous_id: getDeviceId(),
    category: moment.props.categoryName ?? '',
    tap_item: 'BigVideo',
    host: data.host ?? '',
    acticle_id: data.articleId ?? -1,
    video_id: data.videoId ?? '',
    ts: Date.now(),
  };
}

/** An item was on screen for that many seconds. Lists of some types don't report it. */
export function trackReachEvent(host: ListHost, { item, position }: ReachRecord, duration: number) {
  // The tab and the category are those of now, but `position` comes from the record: the item may
  // have moved or gone since it came on screen.
  const moment = host.now();
  const { listType, eventCategory } = moment;
  let payload: Payload;
  if (isOneOf(listType, CATEGORY_ARTICLE, ZONE)) {
    // Custom parameters come last here and replace item fields of the same name; in
    // `trackCardViewPressEvent` the item fields win.
    payload = { ...itemFields(moment, item, position), ...moment.props.customTrackingParams };
  } else if (isOneOf(listType, HOT_ARTICLE, RECOMMEND, ISSUE)) {
    payload = itemFields(moment, item, position);
  } else if (listType === OTT_VIDEO) {
    payload = videoFields(moment, item, position);
  } else {
    // Other types, such as TAG or VIDEO, end here without an event.
    return;
  }
  // A duration of 0 is left out of the payload instead of being sent as 0.
  Tracker.trackEvent(eventCategory, EVT_ACTION.REACH, duration ? { ...payload, duration } : payload);
}

function trackListEvent({ eventCategory, props }: ListMoment, action: string, payload?: Payload) {
  // An event with neither a payload nor custom parameters isn't sent. A MY_CONTENT list, for one,
  // reports loading more only if its host gives `customTrackingParams`.
  if (!payload && !props.customTrackingParams) return;
  Tracker.trackEvent(eventCategory, action, { ...payload, ...props.customTrackingParams });
}

export function trackLoadMoreEvent(host: ListHost) {
  const moment = host.now();
  const { listType, list } = moment;
  // Counts the rows present at the call, ads included.
  const count = { current_count: list.listItems.length };
  if (isOneOf(listType, CATEGORY_ARTICLE, ISSUE, TAG, ZONE, HOT_ARTICLE, RECOMMEND)) {
    trackListEvent(moment, EVT_ACTION.LOAD_MORE_V4, { tab: moment.props.categoryName, ...count });
  } else {
    // These types send the count without a tab; for the rest the payload is undefined, which
    // leaves the decision to `trackListEvent`.
    const hasCount = isOneOf(listType, VIDEO, OTT_VIDEO, ISSUE_MORE);
    trackListEvent(moment, EVT_ACTION.LOAD_MORE_V4, hasCount ? count : undefined);
  }
}

export function trackPullToRefreshEvent(host: ListHost) {
  const moment = host.now();
  // TAG is missing here although it has a payload for loading more: its refresh is sent only with
  // custom parameters.
  const hasPayload = isOneOf(moment.listType, CATEGORY_ARTICLE, ISSUE, HOT_ARTICLE, RECOMMEND, ZONE);
  trackListEvent(
    moment,
    EVT_ACTION.PULL_REFRESH_V4,
    hasPayload ? { tab: moment.props.categoryName, time_stamp: Date.now() } : undefined,
  );
}

/** A press on a card, with what was pressed. */
export function trackCardViewPressEvent(host: ListHost, item: ListItem, extra: Payload) {
  const moment = host.now();
  // Later spreads win: item fields over custom parameters, and those over `extra`. A custom
  // parameter named `button` would therefore replace the button given by the functions below.
  Tracker.trackEvent(moment.eventCategory, EVT_ACTION.CLICK, {
    ...extra,
    ...moment.props.customTrackingParams,
    ...itemFields(moment, item),
  });
}

export const trackCardViewContentPressEvent = (host: ListHost, item: ListItem, clickPosition: string) =>
  trackCardViewPressEvent(host, item, { button: 'card_content', click_position: clickPosition });

export function trackCardViewIdentityPressEvent(host: ListHost, item: ListItem, clickPosition: string) {
  // An empty name and none at all differ: an article without a category sends `button_id: ''`,
  // while a type that has no channel sends no `button_id`.
  const name = channelName(item);
  trackCardViewPressEvent(host, item, {
    button: 'card_identity',
    ...(name !== undefined && { button_id: name }),
    click_position: clickPosition,
  });
}

/** What the card tells of its channel; nothing for a type that has none. */
function channelName(item: ListItem): string | undefined {
  switch (item.type) {
    case ListItemType.ARTICLE:
    case ListItemType.VIDEO_STORY:
      return item.data.mainCategory ?? '';
    case ListItemType.ISSUE:
      return item.data.zonePublishName ?? '';
    case ListItemType.BU_CARD:
      return item.data?.meta?.displayName ?? '';
    default:
      return undefined;
  }
}

export const trackCardViewReactionCountPressEvent = (host: ListHost, item: ListItem) =>
  trackCardViewPressEvent(host, item, { button: 'reaction_list' });

export const trackCardViewCommentCountPressEvent = (host: ListHost, item: ListItem) =>
  trackCardViewPressEvent(host, item, { button: 'comment_list' });

/**
 * A count that isn't known goes out as -1, so that it can't be taken for a real 0.
 */
export const trackCardViewReactionPressEvent = (
  host: ListHost,
  item: ListItem,
  buttonId: string | number,
  count?: number,
) =>
  trackCardViewPressEvent(host, item, {
    button: 'reaction',
    button_id: buttonId,
    reaction_count: count ?? -1,
    button_position: 'footer',
  });

/**
 * `comment_count` has three forms: an article with 12 comments sends 12, one whose count is
 * missing sends -1, and an item of another type sends null.
 */
export const trackCardViewCommentPressEvent = (host: ListHost, item: ListItem) =>
  trackCardViewPressEvent(host, item, {
    button: 'comment_box',
    button_position: 'footer',
    comment_count: item.type === ListItemType.ARTICLE ? (item.data.commentCount ?? -1) : null,
  });

export const trackCardViewBookmarkPressEvent = (host: ListHost, item: ListItem) =>
  trackCardViewPressEvent(host, item, { button: 'bookmark', button_position: 'footer' });

export const trackSharePressEvent = (host: ListHost, item: ListItem) =>
  trackCardViewPressEvent(host, item, { button: 'share', button_position: 'footer' });

export const trackCardViewNotInterestedPressEvent = (host: ListHost, item: ListItem) =>
  trackCardViewPressEvent(host, item, { button: 'not_interested' });

/**
 * Unlike presses on cards, these events carry no item fields, and custom parameters may replace
 * what the caller passes.
 */
const trackFollowEvent = ({ eventCategory, props }: ListMoment, payload: Payload) =>
  Tracker.trackEvent(eventCategory, EVT_ACTION.CLICK, {
    tab: props.categoryName,
    ...payload,
    ...props.customTrackingParams,
  });

export function trackMyContentToggleSubscription(
  host: ListHost,
  item: ListItem,
  button: 'subscribe' | 'unsubscribe',
) {
  // One moment serves both the event and the position, which is -1 when the list no longer holds
  // the item.
  const moment = host.now();
  trackFollowEvent(moment, { button, item_position: itemPosition(moment, item) });
}

export const trackMyContentConfirmRemoveSubscription = (host: ListHost) =>
  trackFollowEvent(host.now(), { button: 'confirm_unsubscribe' });
