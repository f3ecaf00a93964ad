/*
 * Builds the results screen: a first tab with the best of all indexes, then one tab for each
 * configured index. The search comes from `useShownSearch`, while one search client and one
 * `ResultEvents` are kept for as long as the screen is mounted and shared by the tabs. Presses,
 * reached rows, further pages and tab changes are passed to `events`, which does the tracking.
 */
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useStore } from 'react-redux';
import { createSearchClient } from '../../../platform/searchClient';
import { EVT_CATEGORY } from '../../analytics/events';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { Tabbar } from '../../design/tabBar/Tabbar';
import { t } from '../../localisation/i18n';
import { screenLayout } from '../../shell/boundaries/ScreenBoundary';
import { navigate } from '../../shell/navigation/navigation';
import { useAppSelector } from '../../shell/store/hooks';
import type { RootState } from '../../shell/store/rootState';
import type { ResultPressHandler, SearchResultSection } from '../resultList/resultSections';
import { algoliaApiTokenSelector, algoliaAppIdSelector } from '../searchSelectors';
import { AlgoliaTabContent } from './AlgoliaTabContent';
import { AllTabResult } from './AllTabResult';
import { ResultEvents } from './ResultEvents';
import { useShownSearch } from './ShownSearch';
import { TabBarLabel } from './TabBarLabel';
import { useOpenResult } from './useOpenResult';

const Tab = createMaterialTopTabNavigator();

/**
 * Can't clash with the route of a configured tab, since those start with `tab-`: a tab with the id
 * `all` becomes `tab-all`.
 */
const ALL_TAB_ROUTE = 'all';
/** Labels come from afar and may be alike, or like that of the tab of all results. */
const getTabRouteName = (tabId = '') => `tab-${tabId}`;

const tabOptions = (label: string) => ({
  title: label,
  tabBarLabel: ({ focused }: { focused: boolean }) => <TabBarLabel label={label} focused={focused} />,
});

/** The results of the submitted keyword, in tabs. */
export function ResultScreen() {
  const { style, screenSize } = useAppDesign(createStyle);
  const store = useStore<RootState>();
  const appId = useAppSelector(algoliaAppIdSelector);
  const apiToken = useAppSelector(algoliaApiTokenSelector);
  const { keyword, query, tagFilters, tabConfigs } = useShownSearch();
  const openResult = useOpenResult();
  // Made once per mount, because the searches depend on the client's identity and another one
  // would start them anew. Without both id and token there is no client, and the tabs draw
  // nothing.
  const [client] = useState(() => (appId && apiToken ? createSearchClient(appId, apiToken) : undefined));
  // Takes `getState` and not the state itself, so each event reads the account and the tab
  // settings as they are when it is sent.
  const [events] = useState(() => new ResultEvents(store.getState));

  // Runs at mount as well. A changed keyword also lets a tab report an empty result once more.
  useEffect(() => events.changeKeyword(keyword), [events, keyword]);

  const onItemPress = useCallback<ResultPressHandler>(
    (row, area, position) => {
      events.click(row, area, position);
      openResult(row);
    },
    [events, openResult],
  );
  // With hits there is nothing to send. Repeats may come through here, as `emptyResult` drops them
  // for the same tab and keyword.
  const onTabResult = useCallback(
    (isEmpty: boolean) => {
      if (isEmpty) events.emptyResult();
    },
    [events],
  );
  const goToTabBySection = ({ header: { text }, tabId }: SearchResultSection) => {
    // Sent before navigating, while the tab of all results is still the one in view; afterwards
    // the event would bear the name of the tab that was opened.
    events.tapMore(text);
    // The name has to be built by the same function as the routes below. `tabId` is there because
    // `getResultSections` sets it on the sections that have a footer to press.
    navigate('UniversalSearch', { screen: getTabRouteName(tabId), screenName: EVT_CATEGORY.HOME_FEED });
  };

  const allTab = t('uniSearchTabAll');
  // With `lazy`, a tab is mounted when it is first opened, so its index isn't searched before
  // that. `backBehavior` is off, so going back leaves the tabs and doesn't step through those seen
  // earlier.
  return (
    <Tab.Navigator
      screenLayout={screenLayout}
      backBehavior="none"
      initialLayout={{ width: screenSize.width }}
      initialRouteName={ALL_TAB_ROUTE}
      tabBar={(tabBar) => <Tabbar {...tabBar} />}
      screenListeners={{
        // The state can change without a move to another tab; `changeTab` drops such calls. The
        // index counts the tab of all results as 0, so the configured tabs must follow it in the
        // order that `ResultEvents` looks them up.
        state: ({ data }) => events.changeTab((data as { state: { index: number } }).state.index),
      }}
      screenOptions={{
        lazy: true,
        sceneStyle: style.scene,
        tabBarScrollEnabled: true,
        tabBarStyle: style.bar,
        tabBarItemStyle: style.item,
        tabBarIndicatorStyle: style.indicator,
      }}
    >
      <Tab.Screen name={ALL_TAB_ROUTE} options={tabOptions(allTab)}>
        {() => (
          <AllTabResult
            key={keyword}
            algoliaClient={client}
            tabConfigs={tabConfigs}
            goToTabBySection={goToTabBySection}
            onItemPress={onItemPress}
            onResult={events.forgetReached}
            onViewableItemsChanged={events.reach}
            trackEmptyResultEvent={events.emptyResult}
            trackLoadMoreEvent={events.loadMore}
          />
        )}
      </Tab.Screen>
      {tabConfigs.map(({ tabId, displayName, index, filters }) => (
        <Tab.Screen key={tabId} name={getTabRouteName(tabId)} options={tabOptions(displayName || tabId)}>
          {() =>
            client && (
              <AlgoliaTabContent
                tabId={tabId}
                displayName={displayName}
                index={index}
                filters={filters}
                keyword={keyword}
                query={query}
                tagFilters={tagFilters}
                searchClient={client}
                handleItemClicked={onItemPress}
                onLoadMore={events.loadMore}
                onResult={onTabResult}
              />
            )
          }
        </Tab.Screen>
      ))}
    </Tab.Navigator>
  );
}

/**
 * Bar and items share the height of 48 and have to change together. The automatic width lets each
 * tab be as wide as its label, which suits a bar that scrolls.
 */
const createStyle = ({ theme: { colors } }: AppDesign) =>
  StyleSheet.create({
    scene: { backgroundColor: colors.background.L1 },
    bar: {
      height: 48,
      elevation: 0,
      borderBottomWidth: 1,
      borderBottomColor: colors.stroke.S1,
      backgroundColor: colors.background.L1,
    },
    item: { width: 'auto', height: 48, minHeight: 0 },
    indicator: { height: 3, backgroundColor: colors.button.P1 },
  });
