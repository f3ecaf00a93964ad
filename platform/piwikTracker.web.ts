/*
 * Records tracker calls instead of sending them. `record` makes a function that puts its
 * operation's name before the arguments: `trackScreen('home')` becomes `recordAnalytics('piwik',
 * 'trackScreen', 'home')`.
 */
import { recordAnalytics } from './analyticsRecorder';
import type { piwikTracker as AndroidPiwikTracker } from './piwikTracker';

const record =
  (operation: string) =>
  (...args: unknown[]) =>
    recordAnalytics('piwik', operation, ...args);

export const piwikTracker: typeof AndroidPiwikTracker = {
  initTracker: record('initTracker'),
  setUserId: record('setUserId'),
  setDispatchInterval: record('setDispatchInterval'),
  setCustomDimension: record('setCustomDimension'),
  trackScreen: record('trackScreen'),
  trackScreenWithUrl: record('trackScreenWithUrl'),
  trackEvent: record('trackEvent'),
  dispatchEvents: record('dispatchEvents'),
  // Answers with a fixed text and leaves no record.
  getInstallationSource: () => 'browser',
};
