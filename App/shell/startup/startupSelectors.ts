/*
 * Reads what the start-up tasks need from the app part of the store. The two load states are
 * joined into one memoized list, so both selectors built on it are worked out again only when a
 * load state changes.
 */
import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '../store/rootState';

export const isIdfaSetSelector = (state: RootState) => state.app.isIdfaSet;
export const isTutorialShownSelector = (state: RootState) => state.app.isTutorialShown;
export const isAppFirstStartSelector = (state: RootState) => state.app.isAppFirstStart;
export const appBuildNumberFromStoreSelector = (state: RootState) => state.app.appBuildNumber;
export const shouldAspApiCalltimeCheckSelector = (state: RootState) =>
  state.app.appConfig.asp?.apiCalltimeCheck ?? false;
export const forceRefreshTokenVersionNumberSelector = (state: RootState) =>
  state.app.appConfig.forceRefreshTokenVersion;

/**
 * With SUCCESS and FAILURE everything counts as loaded, yet remoteConfigFetchedSelector gives
 * false. A load that has not ended makes the first false and leaves the second true.
 */
const configStatesSelector = createSelector(
  (state: RootState) => state.app.appConfigState,
  (state: RootState) => state.app.adConfigState,
  (...states) => states,
);

/** Both configurations have been loaded, or have failed to. */
export const isAllAppConfigLoadedSelector = createSelector(configStatesSelector, (states) =>
  states.every((state) => state === 'SUCCESS' || state === 'FAILURE'),
);

/** Whether no earlier load of a configuration has failed. */
export const remoteConfigFetchedSelector = createSelector(
  configStatesSelector,
  (states) => !states.includes('FAILURE'),
);
