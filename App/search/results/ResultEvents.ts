/*
 * Turns what happens on the results screen into tracking events, each sent with the account, the
 * bucket, the tab in view and the keyword. The instance holds the tab index and the keyword, so
 * `changeTab` and `changeKeyword` have to come before the events they should apply to. Two sets
 * hold repeats back: reached rows by key until `forgetReached`, empty tabs by name until the next
 * `changeKeyword`.
 */
import type { ViewToken } from 'react-native';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { bucketIdSelector } from '../../Config/appSelectors';
import { t } from '../../localisation/i18n';
import { accountIdSelector } from '../../session/sessionSelectors';
import type { RootState } from '../../shell/store/rootState';
import type { PressedArea, SearchResultRow } from '../resultList/resultSections';
import { makeOrderedTabConfigsSelector } from '../searchSelectors';

function describeRow(row: SearchResultRow, item_position: number) {
  // A row of another type is read as an empty object, so its fields are sent as empty strings and
  // not left out.
  const { navigationParam, trackingData } = row.type === 'item' ? row : {};
  return {
    item_position,
    item_category: navigationParam?.type ?? '',
    item_id: navigationParam?.id ?? '',
    service_name: trackingData?.section ?? '',
  };
}

/** What one view of results reports, and what it has reported already. */
export class ResultEvents {
  /** 0 for the tab with the results of all others. */
  private tabIndex = 0;
  private readonly reachedRows = new Set<string>();
  private readonly emptyTabs = new Set<string>();
  private keyword = '';

  constructor(private readonly getState: () => RootState) {}

  /**
   * An arrow property like the other public methods, so it keeps `this` when handed over as a bare
   * callback.
   */
  changeKeyword = (keyword: string) => {
    this.keyword = keyword;
    this.emptyTabs.clear();
  };

  changeTab = (index: number) => {
    if (index === this.tabIndex) return;
    // Set before sending, so that the event bears the name of the tab just opened.
    this.tabIndex = index;
    this.send(EVT_ACTION.UNIVERSAL_SEARCH_TAP_MENU);
  };

  tapMore = (service_name: string) => this.send(EVT_ACTION.UNIVERSAL_SEARCH_TAP_MORE, { service_name });

  loadMore = (service_name: string) => this.send(EVT_ACTION.UNIVERSAL_SEARCH_LOAD_MORE, { service_name });

  click = (row: SearchResultRow, click_position: PressedArea, position: number) =>
    this.send(EVT_ACTION.UNIVERSAL_SEARCH_CLICK, { click_position, ...describeRow(row, position) });

  reach = ({ viewableItems }: { viewableItems: ViewToken<SearchResultRow>[] }) => {
    for (const { item: row, index } of viewableItems) {
      if (row.type !== 'item' || this.reachedRows.has(row.key)) continue;
      this.reachedRows.add(row.key);
      this.send(EVT_ACTION.UNIVERSAL_SEARCH_REACH, describeRow(row, index ?? 0));
    }
  };

  /** New results can be reached anew. */
  forgetReached = () => this.reachedRows.clear();

  /** Once for each tab and keyword. */
  emptyResult = () => {
    const tabName = this.getTabName();
    if (this.emptyTabs.has(tabName)) return;
    this.emptyTabs.add(tabName);
    this.send(EVT_ACTION.UNIVERSAL_SEARCH_EMPTY_RESULT);
  };

  private getTabName(): string {
    // Index 1 reads the first config. Index 0 reads position -1, which is undefined and so gives
    // the label of all results; a tab without a display name gets that label too.
    const tab = makeOrderedTabConfigsSelector(this.getState())[this.tabIndex - 1];
    return tab?.displayName ?? t('uniSearchTabAll');
  }

  private send(action: string, fields: object = {}) {
    const state = this.getState();
    Tracker.trackEvent(EVT_CATEGORY.UNIVERSAL_SEARCH, action, {
      accountId: accountIdSelector(state),
      bucketId: bucketIdSelector(state),
      listing_page: this.getTabName(),
      searchText: this.keyword,
      ...fields,
    });
  }
}
