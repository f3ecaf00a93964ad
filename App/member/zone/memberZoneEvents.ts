/*
 * Reports what the reader does in the member zone: tab presses, card presses and cards coming into
 * view. The action is looked up by tab, the payload is built from the item and its position, and
 * both go through `track`. Only the reach tracker holds state, so one has to be kept for the life
 * of its list.
 */
import type { ViewToken } from 'react-native';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { t } from '../../localisation/i18n';
import type { MemberZoneTab } from './memberZone';
import { getItemId, type MemberZoneItem } from './memberZoneItem';

const PRESS_ACTIONS: Record<MemberZoneTab, string> = {
  recommend: EVT_ACTION.MEMBER_ZONE_CLICK_RECOMMEND_ITEM,
  reward: EVT_ACTION.MEMBER_ZONE_CLICK_MALL_ITEM,
  point: EVT_ACTION.MEMBER_ZONE_CLICK_POINT_ITEM,
  event: EVT_ACTION.MEMBER_ZONE_CLICK_ACTIVITY_ITEM,
};
const REACH_ACTIONS: Record<MemberZoneTab, string> = {
  recommend: EVT_ACTION.MEMBER_ZONE_REACH_RECOMMEND_ITEM,
  reward: EVT_ACTION.MEMBER_ZONE_REACH_MALL_ITEM,
  point: EVT_ACTION.MEMBER_ZONE_REACH_POINT_ITEM,
  event: EVT_ACTION.MEMBER_ZONE_REACH_ACTIVITY_ITEM,
};

const track = (action: string, payload: Record<string, unknown>, withTs: boolean) =>
  Tracker.trackEvent(EVT_CATEGORY.ZELO_NOVARA, action, payload, { withTs });

export const getTabTitle = (tab: MemberZoneTab) => t(`memberZoneTab.${tab}`);

export const trackTabPress = (tab: MemberZoneTab) =>
  track(EVT_ACTION.MEMBER_ZONE_CLICK_TAB_LIST, { to_tab: getTabTitle(tab) }, false);

/**
 * The button flag is reported for the recommend tab alone; the point tab sends both price fields
 * as null, and the other two add nothing.
 */
function getTrackExtraParams(tab: MemberZoneTab, isButton: boolean): Record<string, unknown> {
  if (tab === 'recommend') return { control_button: isButton ? 'Y' : 'N' };
  return tab === 'point' ? { point: null, price: null } : {};
}

export function trackCardPress(tab: MemberZoneTab, item: MemberZoneItem, index: number, isButton: boolean) {
  const payload = {
    item_id: getItemId(item),
    item_position: index,
    ...getTrackExtraParams(tab, isButton),
  };
  track(PRESS_ACTIONS[tab], payload, true);
}

/** Reports the cards that come into view, each once for as long as its place stays in view. */
export function createReachTracker(tab: MemberZoneTab) {
  let lastPlaces: (number | null)[] = [];
  return ({ viewableItems }: { viewableItems: ViewToken<MemberZoneItem>[] }) => {
    // An empty report leaves the remembered places alone, so cards that show up again at those
    // places right after it aren't reported twice.
    if (viewableItems.length === 0) return;
    for (const { index, item } of viewableItems) {
      // Places are compared, not items. With 0, 1, 2 in view and then 1, 2, 3, only 3 is reported.
      if (lastPlaces.includes(index)) continue;
      track(REACH_ACTIONS[tab], { item_id: getItemId(item), item_position: index }, true);
    }
    // Replaced rather than added to, so a card that has left the view is reported again when it
    // returns.
    lastPlaces = viewableItems.map(({ index }) => index);
  };
}
