/*
 * Takes the same calls as the native side, but passes them to a recorder under the operation's
 * name.
 */
import { recordAnalytics } from './analyticsRecorder';
import type { AnalyticsParams, firebaseAnalytics as AndroidFirebaseAnalytics } from './firebaseAnalytics';

export type { AnalyticsParams };

/**
 * Fixes the name first: `logEvent('open', {})` records 'firebase', 'logEvent', 'open', {}.
 */
const record =
  (operation: string) =>
  (...args: unknown[]) =>
    recordAnalytics('firebase', operation, ...args);

export const firebaseAnalytics: typeof AndroidFirebaseAnalytics = {
  setUserId: record('setUserId'),
  setUserProperty: record('setUserProperty'),
  logEvent: record('logEvent'),
  logScreenView: record('logScreenView'),
};
