/*
 * Passes analytics calls one to one to the native module ZeloAnalyticsTrackingManager. The module
 * is looked up at each call and not on import, so this can be imported before the module is there.
 */
import { NativeModules } from 'react-native';

interface AnalyticsTrackingModule {
  initTracker(trackingUrl: string, siteId: number): void;
  setUserId(userId: string): void;
  setDispatchInterval(milliseconds: number): void;
  /** Goes with the next event. */
  setCustomDimension(index: number, value: string): void;
  trackScreen(screenName: string): void;
  trackScreenWithUrl(screenName: string, url: string): void;
  trackEvent(category: string, action: string, payloadJson: string): void;
  dispatchEvents(): void;
  /**
   * Typed as unknown, so a caller has to check the value before using it.
   */
  getInstallationSource(): unknown;
}

/** The host's Piwik tracker. It queues hits and sends them on its own thread. */
export const piwikTracker: AnalyticsTrackingModule = {
  initTracker: (trackingUrl, siteId) => native().initTracker(trackingUrl, siteId),
  setUserId: (userId) => native().setUserId(userId),
  setDispatchInterval: (milliseconds) => native().setDispatchInterval(milliseconds),
  setCustomDimension: (index, value) => native().setCustomDimension(index, value),
  trackScreen: (screenName) => native().trackScreen(screenName),
  trackScreenWithUrl: (screenName, url) => native().trackScreenWithUrl(screenName, url),
  trackEvent: (category, action, payloadJson) => native().trackEvent(category, action, payloadJson),
  dispatchEvents: () => native().dispatchEvents(),
  getInstallationSource: () => native().getInstallationSource(),
};

/**
 * May stand below its use, as the methods call it only after the import is done. The cast checks
 * nothing: without the module, a call throws.
 */
const native = () => NativeModules.ZeloAnalyticsTrackingManager as AnalyticsTrackingModule;
