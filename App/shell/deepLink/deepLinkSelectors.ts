/*
 * Gathers the store reads that following a link needs, some of them passed on from config, session
 * and link state. The coupon selector is memoised on the app config and gives false when the
 * setting is absent.
 */
import { createSelector } from '@reduxjs/toolkit';
import { appConfigSelector } from '../../Config/configSelectors';
import type { RootState } from '../store/rootState';

export { domainDeeplinkWebviewSelector, domainExternalSelector } from '../../Config/configSelectors';
export { loggedInPhoneSelector as phoneSelector } from '../../session/sessionSelectors';
export { deeplinkSelector } from './deepLinkState';

export const sessionSelector = (state: RootState) => state.session;

export const shortcutsSelector = (state: RootState) => state.shortcut.menus;

/** Whether links to the coupon web pages are followed. */
export const applyCouponWebSelector = createSelector(
  appConfigSelector,
  ({ coupon }): boolean => coupon?.home?.v2?.enabled ?? false,
);
