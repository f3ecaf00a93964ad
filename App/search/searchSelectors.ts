/*
 * Derives what the result views need from the submitted search and the remote app configuration.
 * The keyword is split into words and a tag filter, while the time of the search goes into the
 * filters of the tabs, which are then put in order. `searchSelector` joins these parts, and
 * memoising keeps its object the same until one of them changes.
 */
import { createSelector } from '@reduxjs/toolkit';
import { appConfigSelector } from '../Config/configSelectors';
import type { SearchTabConfig } from '../Config/defaultAppConfig';
import type { RootState } from '../shell/store/rootState';
import { searchConfigName } from './searchConstants';
import { extractTagFiltersFromQuery, parse } from './searchQuery';

export const keywordSelector = (state: RootState): string => state.universalSearch.keyword || '';

const searchTimeStampSelector = (state: RootState): number => state.universalSearch.searchTimeStamp;

/**
 * "#typhoon signal" gives the query "signal" and the tag filter "tags:typhoon".
 */
export const querySelector = createSelector(keywordSelector, (keyword) =>
  extractTagFiltersFromQuery(keyword),
);

/**
 * May be undefined, which is why the selectors built on it use `?.` and a fallback.
 */
const searchConfigSelector = (state: RootState) => appConfigSelector(state).universalSearch;

export const algoliaAppIdSelector = (state: RootState): string => searchConfigSelector(state)?.appId || '';

export const algoliaApiTokenSelector = (state: RootState): string => searchConfigSelector(state)?.token || '';

/** The tabs with the moment of the search in their filters. */
export const tabConfigsSelector = createSelector(
  (state: RootState) => searchConfigSelector(state)?.tabConfigs,
  searchTimeStampSelector,
  (tabConfigs, currentTs): SearchTabConfig[] =>
    (Array.isArray(tabConfigs) ? tabConfigs : []).map((tab) => ({
      ...tab,
      filters: parse(tab.filters, { currentTs }),
    })),
);

/** The tabs that the remote order names come first. */
export const makeOrderedTabConfigsSelector = createSelector(
  tabConfigsSelector,
  (state: RootState) => searchConfigSelector(state)?.searchConfigs?.[searchConfigName]?.tabOrder,
  (tabConfigs, tabOrder) => {
    const tabsById = new Map(tabConfigs.map((tab) => [tab.tabId, tab]));
    // A set keeps the place of the first insertion, so named tabs lead and the others follow in
    // their configured order.
    const idsInOrder = new Set([...(Array.isArray(tabOrder) ? tabOrder : []), ...tabsById.keys()]);
    // An id without a tab yields an empty array, which `flatMap` drops.
    return [...idsInOrder].flatMap((tabId) => tabsById.get(tabId) ?? []);
  },
);

/** All that a view of results goes by. */
export const searchSelector = createSelector(
  keywordSelector,
  querySelector,
  searchTimeStampSelector,
  makeOrderedTabConfigsSelector,
  (keyword, query, searchTimeStamp, tabConfigs) => ({ keyword, ...query, searchTimeStamp, tabConfigs }),
);
