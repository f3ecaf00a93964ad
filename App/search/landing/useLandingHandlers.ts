/*
 * Supplies the callbacks that the search landing calls when its items are pressed or its rows come
 * into view. Each one sends a tracking event, and the press handlers can also lead to another
 * screen: hot items through a direct push, business cards through a deep link put in the store.
 * Events about an item share one helper that adds the item's description, while section headers
 * report only their title.
 */
import { useMemo } from 'react';
import { EVT_ACTION, EVT_CATEGORY, ITM_TRACK_SEARCH_LANDING_PARAM } from '../../analytics/events';
import {
  getItemId,
  getTrackingItemLabels,
  getTrackingItemSource,
  getTrackingItemType,
  getTrackingUiLabel,
} from '../../analytics/payloads/listItemPayloads';
import { Tracker } from '../../analytics/Tracker';
import type { BuCardListItem, ListItem } from '../../lists/listTypes';
import { updateInternalDeepLink } from '../../shell/deepLink/deepLinkState';
import { push } from '../../shell/navigation/navigation';
import { useAppDispatch } from '../../shell/store/hooks';

/** `tab` is the title of the section that an item stands in; positions count all rows of the landing. */
export interface LandingHandlers {
  onPressHotItems: (
    click_position: 'Text' | 'Image',
    item_position: number,
    item: ListItem,
    tab: string,
  ) => void;
  onPressBuCards: (item_position: number, item: BuCardListItem, tab: string) => void;
  onReachHotItem: (item_position: number, item: ListItem, tab: string) => void;
  onReachSectionHeader: (tab: string) => void;
}

/**
 * The extra fields are spread first, so the fixed fields below win if a name occurs in both.
 */
function trackSearchLandingEvent(item: ListItem, action: string, extra: object) {
  Tracker.trackEvent(EVT_CATEGORY.SEARCH_LANDING, action, {
    ...extra,
    button: 'card_content',
    item_id: getItemId(item),
    item_label: getTrackingItemLabels(item),
    item_source: getTrackingItemSource(item),
    item_type: getTrackingItemType(item),
    ui_label: getTrackingUiLabel(item),
  });
}

/**
 * Articles and video stories share one screen. An item of another type opens nothing here, though
 * its click is still tracked by the caller.
 */
function openHotItem(item: ListItem) {
  const trackingData = ITM_TRACK_SEARCH_LANDING_PARAM;
  // The two screens take the id in different forms: an article gets a string, an issue a number,
  // so '42' becomes 42.
  const id = getItemId(item);
  if (item.type === 'article' || item.type === 'videostory') {
    push('ArticleDetail', { articleId: String(id), trackingData });
  } else if (item.type === 'issue') {
    push('IssueDetail', { issueId: Number(id), trackingData });
  }
}

export function useLandingHandlers(): LandingHandlers {
  const dispatch = useAppDispatch();
  // The object and its functions stay the same while dispatch does, so components that compare
  // props need not render again.
  return useMemo(
    () => ({
      onPressHotItems: (click_position, item_position, item, tab) => {
        openHotItem(item);
        trackSearchLandingEvent(item, EVT_ACTION.CLICK, { click_position, item_position, tab });
      },
      onPressBuCards: (item_position, item, tab) => {
        // A card without data gives undefined for both values, and its click is still tracked,
        // without a button or target.
        const { actionButtonText: button_id, actionLink } = item.data ?? {};
        trackSearchLandingEvent(item, EVT_ACTION.CLICK, {
          button_id,
          click_position: 'Text',
          item_position,
          tab,
          target_url: actionLink,
        });
        // Without a link the store is left alone.
        if (actionLink) dispatch(updateInternalDeepLink(actionLink));
      },
      onReachHotItem: (item_position, item, tab) =>
        trackSearchLandingEvent(item, EVT_ACTION.REACH, { item_position, tab }),
      onReachSectionHeader: (tab) =>
        Tracker.trackEvent(EVT_CATEGORY.SEARCH_LANDING, EVT_ACTION.VIEW, { tab }),
    }),
    [dispatch],
  );
}
