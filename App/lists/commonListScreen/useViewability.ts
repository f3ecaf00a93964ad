/*
 * Pairs two visibility rules with their callbacks: a quick one that feeds video autoplay and the
 * anchored banner, and one with the tracking limits that feeds the reach times.
 */
import type { FlashListProps } from '@shopify/flash-list';
import { useMemo } from 'react';
import { TRACKING_LIST_CONFIG } from '../../analytics/events';
import type { ViewableRow } from './commonListScreenProps';
import type { ListHost } from './listHost';
import type { ReachTimes } from './reachTimes';
import type { ShownRow } from './shownList';

/**
 * A row counts once 10 % of it has been in view for 500 ms.
 */
const AUTOPLAY_VIEW = { minimumViewTime: 500, itemVisiblePercentThreshold: 10 };
const REACH_VIEW = {
  minimumViewTime: TRACKING_LIST_CONFIG.MINIMUM_VIEW_TIME,
  itemVisiblePercentThreshold: TRACKING_LIST_CONFIG.ITEM_VISIBLE_PERCENT_THRESHOLD,
};

/** The list view's two ways of telling which rows are on screen. */
export function useViewability(
  host: ListHost,
  reach: ReachTimes,
  onViewableRowsChanged: (rows: readonly ViewableRow[]) => void,
) {
  // The pairs keep their identity while the three inputs do; props and list are read through
  // host.now() at the time of the call.
  return useMemo<NonNullable<FlashListProps<ShownRow>['viewabilityConfigCallbackPairs']>>(
    () => [
      {
        viewabilityConfig: AUTOPLAY_VIEW,
        onViewableItemsChanged: ({ viewableItems }) => {
          onViewableRowsChanged(viewableItems as ViewableRow[]);
          host.now().props.shouldAnchorBannerAdRender?.(viewableItems as ViewableRow[]);
        },
      },
      {
        viewabilityConfig: REACH_VIEW,
        onViewableItemsChanged: ({ viewableItems }) => {
          // Rows restored from the cache are not reported as reached, just those the API has
          // delivered.
          if (host.now().list.source === 'API') reach.show(viewableItems.map(({ item }) => item));
        },
      },
    ],
    [host, reach, onViewableRowsChanged],
  );
}
